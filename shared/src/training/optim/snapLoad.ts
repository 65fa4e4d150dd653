import { snapToStandardDumbbellWeight, standardDumbbellLoadsKg } from '../equipment/dumbbells.ts';
import { kettlebellLoadsKg } from '../equipment/kettlebells.ts';
import { loadAbove, loadAtMost, type LoadSteps } from '../progression/loadSteps.ts';
import { convertGymLbsToKg } from '../../units/pounds.ts';
import { EMPTY_BAR_KG } from './estimateMax.ts';
import type { OptimExerciseProfile } from './profiles.ts';
import type { OptimDemoInputs } from './types.ts';

/** What is a little too heavy is lifted a few times less. */
const NEARLY = 0.75;

/** Hardly anybody needs less than 2 kg, and half of it would be a long step down. */
const SMALL_KG = { least: 1.2, usual: 2 };

/** The highest weight that the equipment allows up to the wanted one, or null if even the lightest is too heavy. */
export function snapLoad(
  exercise: OptimExerciseProfile,
  wantedKg: number,
  inputs: OptimDemoInputs,
): number | null {
  const { leastKg, atMost } = loadsFor(exercise, inputs);
  const load = atMost(wantedKg);
  if (load < leastKg) return wantedKg >= leastKg * NEARLY ? leastKg : null;
  return load || null;
}

/** The next heavier weight that there is, or null after the heaviest. */
export function nextLoad(
  exercise: OptimExerciseProfile,
  loadKg: number,
  inputs: OptimDemoInputs,
): number | null {
  const { leastKg, steps } = loadsFor(exercise, inputs);
  const next = Math.max(leastKg, loadAbove(loadKg, steps));
  return next > loadKg ? next : null;
}

interface Loads {
  leastKg: number;
  steps: LoadSteps;
  atMost: (wantedKg: number) => number;
}

const inSteps = (steps: LoadSteps, leastKg: number): Loads => ({
  leastKg,
  steps,
  atMost: (wantedKg) => loadAtMost(wantedKg, steps),
});

function loadsFor(exercise: OptimExerciseProfile, inputs: OptimDemoInputs): Loads {
  const system = inputs.executableLoadMeasurementSystem ?? 'metric';
  const isInPounds = system === 'imperial';
  if (!inputs.executableLoadsEnabled) {
    return inSteps({ incrementKg: isInPounds ? convertGymLbsToKg(1) : 0.5 }, 0);
  }
  const pieces = piecesFor(exercise, inputs);
  if (pieces.includes('KETTLEBELLS')) {
    const availableLoadsKg = kettlebellLoadsKg(system);
    return inSteps({ availableLoadsKg }, availableLoadsKg[0] ?? 0);
  }
  if (pieces.includes('DUMBBELLS')) {
    const availableLoadsKg = standardDumbbellLoadsKg(system);
    return {
      leastKg: availableLoadsKg[0] ?? 0,
      steps: { availableLoadsKg },
      atMost: (wantedKg) =>
        snapToStandardDumbbellWeight(
          wantedKg > SMALL_KG.least ? Math.max(SMALL_KG.usual, wantedKg) : wantedKg,
          system,
          'atOrBelow',
        ) ?? 0,
    };
  }
  const emptyBarKg = isInPounds ? convertGymLbsToKg(45) : EMPTY_BAR_KG;
  const curlBarKg = isInPounds ? convertGymLbsToKg(15) : 7.5;
  return inSteps(
    { incrementKg: isInPounds ? convertGymLbsToKg(5) : 2.5 },
    pieces.includes('BARBELL') ? emptyBarKg : pieces.includes('EZ_CURL_BAR') ? curlBarKg : 0,
  );
}

/** What the person will take of each choice: the usual piece, or the one that there is. */
export const piecesFor = ({ equipmentChoices }: OptimExerciseProfile, inputs: OptimDemoInputs) =>
  equipmentChoices.flatMap(
    (choice) => choice.find((code) => inputs.availableEquipmentCodes.includes(code)) ?? choice[0] ?? [],
  );

const BARBELLS = ['BARBELL', 'TRAP_BAR', 'SAFETY_SQUAT_BAR'];

export const usesBarbell = (exercise: OptimExerciseProfile, inputs: OptimDemoInputs) =>
  piecesFor(exercise, inputs).some((piece) => BARBELLS.includes(piece));
