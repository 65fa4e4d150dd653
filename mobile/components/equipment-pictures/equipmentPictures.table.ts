// Written by content/equipment/drawEquipment.ts.
import type { EquipmentCode } from '@corvanta/shared/src/training/equipment/equipment.table';
import barbell from './BARBELL.webp';
import ezCurlBar from './EZ_CURL_BAR.webp';
import trapBar from './TRAP_BAR.webp';
import weightPlates from './WEIGHT_PLATES.webp';
import squatRack from './SQUAT_RACK.webp';
import landmineAttachment from './LANDMINE_ATTACHMENT.webp';
import dumbbells from './DUMBBELLS.webp';
import kettlebells from './KETTLEBELLS.webp';
import singleCableMachine from './SINGLE_CABLE_MACHINE.webp';
import dualCableMachine from './DUAL_CABLE_MACHINE.webp';
import latPulldownMachine from './LAT_PULLDOWN_MACHINE.webp';
import seatedRowMachine from './SEATED_ROW_MACHINE.webp';
import smithMachine from './SMITH_MACHINE.webp';
import chestPressMachine from './CHEST_PRESS_MACHINE.webp';
import pecDeckMachine from './PEC_DECK_MACHINE.webp';
import shoulderPressMachine from './SHOULDER_PRESS_MACHINE.webp';
import assistedPullUpMachine from './ASSISTED_PULL_UP_MACHINE.webp';
import legPressMachine from './LEG_PRESS_MACHINE.webp';
import hackSquatMachine from './HACK_SQUAT_MACHINE.webp';
import legExtensionMachine from './LEG_EXTENSION_MACHINE.webp';
import legCurlMachine from './LEG_CURL_MACHINE.webp';
import hipMachine from './HIP_MACHINE.webp';
import calfRaiseMachine from './CALF_RAISE_MACHINE.webp';
import sled from './SLED.webp';
import flatBench from './FLAT_BENCH.webp';
import adjustableBench from './ADJUSTABLE_BENCH.webp';
import inclineBench from './INCLINE_BENCH.webp';
import declineBench from './DECLINE_BENCH.webp';
import preacherBench from './PREACHER_BENCH.webp';
import hyperextensionBench from './HYPEREXTENSION_BENCH.webp';
import plyometricBox from './PLYOMETRIC_BOX.webp';
import pullUpBar from './PULL_UP_BAR.webp';
import dipBars from './DIP_BARS.webp';
import pushUpBars from './PUSH_UP_BARS.webp';
import resistanceBands from './RESISTANCE_BANDS.webp';
import miniLoopBands from './MINI-LOOP_BANDS.webp';
import gymnasticRings from './GYMNASTIC_RINGS.webp';
import suspensionTrainer from './SUSPENSION_TRAINER.webp';
import medicineBall from './MEDICINE_BALL.webp';
import bosuOrBalanceBall from './BOSU_OR_BALANCE_BALL.webp';
import treadmill from './TREADMILL.webp';
import stationaryBike from './STATIONARY_BIKE.webp';
import rowingMachine from './ROWING_MACHINE.webp';
import elliptical from './ELLIPTICAL.webp';
import stairClimber from './STAIR_CLIMBER.webp';
import cardioSkiMachine from './CARDIO_SKI_MACHINE.webp';
import abRoller from './AB_ROLLER.webp';
import ankleWeights from './ANKLE_WEIGHTS.webp';
import battleRopes from './BATTLE_ROPES.webp';
import chair from './CHAIR.webp';
import exerciseMat from './EXERCISE_MAT.webp';
import foamRoller from './FOAM_ROLLER.webp';
import jumpRope from './JUMP_ROPE.webp';
import towel from './TOWEL.webp';
import weightedVest from './WEIGHTED_VEST.webp';
import yogaBlock from './YOGA_BLOCK.webp';
import barbellDark from './dark/BARBELL.webp';
import ezCurlBarDark from './dark/EZ_CURL_BAR.webp';
import trapBarDark from './dark/TRAP_BAR.webp';
import weightPlatesDark from './dark/WEIGHT_PLATES.webp';
import squatRackDark from './dark/SQUAT_RACK.webp';
import landmineAttachmentDark from './dark/LANDMINE_ATTACHMENT.webp';
import dumbbellsDark from './dark/DUMBBELLS.webp';
import kettlebellsDark from './dark/KETTLEBELLS.webp';
import singleCableMachineDark from './dark/SINGLE_CABLE_MACHINE.webp';
import dualCableMachineDark from './dark/DUAL_CABLE_MACHINE.webp';
import latPulldownMachineDark from './dark/LAT_PULLDOWN_MACHINE.webp';
import seatedRowMachineDark from './dark/SEATED_ROW_MACHINE.webp';
import smithMachineDark from './dark/SMITH_MACHINE.webp';
import chestPressMachineDark from './dark/CHEST_PRESS_MACHINE.webp';
import pecDeckMachineDark from './dark/PEC_DECK_MACHINE.webp';
import shoulderPressMachineDark from './dark/SHOULDER_PRESS_MACHINE.webp';
import assistedPullUpMachineDark from './dark/ASSISTED_PULL_UP_MACHINE.webp';
import legPressMachineDark from './dark/LEG_PRESS_MACHINE.webp';
import hackSquatMachineDark from './dark/HACK_SQUAT_MACHINE.webp';
import legExtensionMachineDark from './dark/LEG_EXTENSION_MACHINE.webp';
import legCurlMachineDark from './dark/LEG_CURL_MACHINE.webp';
import hipMachineDark from './dark/HIP_MACHINE.webp';
import calfRaiseMachineDark from './dark/CALF_RAISE_MACHINE.webp';
import sledDark from './dark/SLED.webp';
import flatBenchDark from './dark/FLAT_BENCH.webp';
import adjustableBenchDark from './dark/ADJUSTABLE_BENCH.webp';
import inclineBenchDark from './dark/INCLINE_BENCH.webp';
import declineBenchDark from './dark/DECLINE_BENCH.webp';
import preacherBenchDark from './dark/PREACHER_BENCH.webp';
import hyperextensionBenchDark from './dark/HYPEREXTENSION_BENCH.webp';
import plyometricBoxDark from './dark/PLYOMETRIC_BOX.webp';
import pullUpBarDark from './dark/PULL_UP_BAR.webp';
import dipBarsDark from './dark/DIP_BARS.webp';
import pushUpBarsDark from './dark/PUSH_UP_BARS.webp';
import resistanceBandsDark from './dark/RESISTANCE_BANDS.webp';
import miniLoopBandsDark from './dark/MINI-LOOP_BANDS.webp';
import gymnasticRingsDark from './dark/GYMNASTIC_RINGS.webp';
import suspensionTrainerDark from './dark/SUSPENSION_TRAINER.webp';
import medicineBallDark from './dark/MEDICINE_BALL.webp';
import bosuOrBalanceBallDark from './dark/BOSU_OR_BALANCE_BALL.webp';
import treadmillDark from './dark/TREADMILL.webp';
import stationaryBikeDark from './dark/STATIONARY_BIKE.webp';
import rowingMachineDark from './dark/ROWING_MACHINE.webp';
import ellipticalDark from './dark/ELLIPTICAL.webp';
import stairClimberDark from './dark/STAIR_CLIMBER.webp';
import cardioSkiMachineDark from './dark/CARDIO_SKI_MACHINE.webp';
import abRollerDark from './dark/AB_ROLLER.webp';
import ankleWeightsDark from './dark/ANKLE_WEIGHTS.webp';
import battleRopesDark from './dark/BATTLE_ROPES.webp';
import chairDark from './dark/CHAIR.webp';
import exerciseMatDark from './dark/EXERCISE_MAT.webp';
import foamRollerDark from './dark/FOAM_ROLLER.webp';
import jumpRopeDark from './dark/JUMP_ROPE.webp';
import towelDark from './dark/TOWEL.webp';
import weightedVestDark from './dark/WEIGHTED_VEST.webp';
import yogaBlockDark from './dark/YOGA_BLOCK.webp';

/** The shipped picture of each piece of equipment. */
export const EQUIPMENT_PICTURES: Readonly<Record<EquipmentCode, number>> = {
  BARBELL: barbell,
  EZ_CURL_BAR: ezCurlBar,
  TRAP_BAR: trapBar,
  WEIGHT_PLATES: weightPlates,
  SQUAT_RACK: squatRack,
  LANDMINE_ATTACHMENT: landmineAttachment,
  DUMBBELLS: dumbbells,
  KETTLEBELLS: kettlebells,
  SINGLE_CABLE_MACHINE: singleCableMachine,
  DUAL_CABLE_MACHINE: dualCableMachine,
  LAT_PULLDOWN_MACHINE: latPulldownMachine,
  SEATED_ROW_MACHINE: seatedRowMachine,
  SMITH_MACHINE: smithMachine,
  CHEST_PRESS_MACHINE: chestPressMachine,
  PEC_DECK_MACHINE: pecDeckMachine,
  SHOULDER_PRESS_MACHINE: shoulderPressMachine,
  ASSISTED_PULL_UP_MACHINE: assistedPullUpMachine,
  LEG_PRESS_MACHINE: legPressMachine,
  HACK_SQUAT_MACHINE: hackSquatMachine,
  LEG_EXTENSION_MACHINE: legExtensionMachine,
  LEG_CURL_MACHINE: legCurlMachine,
  HIP_MACHINE: hipMachine,
  CALF_RAISE_MACHINE: calfRaiseMachine,
  SLED: sled,
  FLAT_BENCH: flatBench,
  ADJUSTABLE_BENCH: adjustableBench,
  INCLINE_BENCH: inclineBench,
  DECLINE_BENCH: declineBench,
  PREACHER_BENCH: preacherBench,
  HYPEREXTENSION_BENCH: hyperextensionBench,
  PLYOMETRIC_BOX: plyometricBox,
  PULL_UP_BAR: pullUpBar,
  DIP_BARS: dipBars,
  PUSH_UP_BARS: pushUpBars,
  RESISTANCE_BANDS: resistanceBands,
  'MINI-LOOP_BANDS': miniLoopBands,
  GYMNASTIC_RINGS: gymnasticRings,
  SUSPENSION_TRAINER: suspensionTrainer,
  MEDICINE_BALL: medicineBall,
  BOSU_OR_BALANCE_BALL: bosuOrBalanceBall,
  TREADMILL: treadmill,
  STATIONARY_BIKE: stationaryBike,
  ROWING_MACHINE: rowingMachine,
  ELLIPTICAL: elliptical,
  STAIR_CLIMBER: stairClimber,
  CARDIO_SKI_MACHINE: cardioSkiMachine,
  AB_ROLLER: abRoller,
  ANKLE_WEIGHTS: ankleWeights,
  BATTLE_ROPES: battleRopes,
  CHAIR: chair,
  EXERCISE_MAT: exerciseMat,
  FOAM_ROLLER: foamRoller,
  JUMP_ROPE: jumpRope,
  TOWEL: towel,
  WEIGHTED_VEST: weightedVest,
  YOGA_BLOCK: yogaBlock,
};

/** The same by the light picture, for the dark appearance. */
export const DARK_EQUIPMENT_PICTURES: ReadonlyMap<number, number> = new Map([
  [barbell, barbellDark],
  [ezCurlBar, ezCurlBarDark],
  [trapBar, trapBarDark],
  [weightPlates, weightPlatesDark],
  [squatRack, squatRackDark],
  [landmineAttachment, landmineAttachmentDark],
  [dumbbells, dumbbellsDark],
  [kettlebells, kettlebellsDark],
  [singleCableMachine, singleCableMachineDark],
  [dualCableMachine, dualCableMachineDark],
  [latPulldownMachine, latPulldownMachineDark],
  [seatedRowMachine, seatedRowMachineDark],
  [smithMachine, smithMachineDark],
  [chestPressMachine, chestPressMachineDark],
  [pecDeckMachine, pecDeckMachineDark],
  [shoulderPressMachine, shoulderPressMachineDark],
  [assistedPullUpMachine, assistedPullUpMachineDark],
  [legPressMachine, legPressMachineDark],
  [hackSquatMachine, hackSquatMachineDark],
  [legExtensionMachine, legExtensionMachineDark],
  [legCurlMachine, legCurlMachineDark],
  [hipMachine, hipMachineDark],
  [calfRaiseMachine, calfRaiseMachineDark],
  [sled, sledDark],
  [flatBench, flatBenchDark],
  [adjustableBench, adjustableBenchDark],
  [inclineBench, inclineBenchDark],
  [declineBench, declineBenchDark],
  [preacherBench, preacherBenchDark],
  [hyperextensionBench, hyperextensionBenchDark],
  [plyometricBox, plyometricBoxDark],
  [pullUpBar, pullUpBarDark],
  [dipBars, dipBarsDark],
  [pushUpBars, pushUpBarsDark],
  [resistanceBands, resistanceBandsDark],
  [miniLoopBands, miniLoopBandsDark],
  [gymnasticRings, gymnasticRingsDark],
  [suspensionTrainer, suspensionTrainerDark],
  [medicineBall, medicineBallDark],
  [bosuOrBalanceBall, bosuOrBalanceBallDark],
  [treadmill, treadmillDark],
  [stationaryBike, stationaryBikeDark],
  [rowingMachine, rowingMachineDark],
  [elliptical, ellipticalDark],
  [stairClimber, stairClimberDark],
  [cardioSkiMachine, cardioSkiMachineDark],
  [abRoller, abRollerDark],
  [ankleWeights, ankleWeightsDark],
  [battleRopes, battleRopesDark],
  [chair, chairDark],
  [exerciseMat, exerciseMatDark],
  [foamRoller, foamRollerDark],
  [jumpRope, jumpRopeDark],
  [towel, towelDark],
  [weightedVest, weightedVestDark],
  [yogaBlock, yogaBlockDark],
]);
