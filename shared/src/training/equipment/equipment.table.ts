/*
 * Describes each piece of equipment in a compact row of name and group under its code, and unfolds
 * the rows once, at load, into the objects that other modules read. The keys also give the type of
 * the codes. The lookup in equipment.ts is built from the finished list, so a code without a row
 * here is dropped from what an exercise shows.
 */
import type { MediaAsset } from '../../media/MediaAsset.ts';
import type { EquipmentGroupCode } from './equipmentGroups.table.ts';

/**
 * Codes are matched exactly, hyphens included, as in MINI-LOOP_BANDS. The satisfies clause rejects
 * an unknown group while the keys stay literal; a plain Record annotation would widen them to
 * string. The rules in impliedEquipment.ts hold codes as plain text, so the compiler won't point
 * there after a rename.
 */
const ROWS = {
  BARBELL: ['Barbell', 'BARBELLS'],
  EZ_CURL_BAR: ['EZ Curl Bar', 'BARBELLS'],
  TRAP_BAR: ['Trap Bar', 'BARBELLS'],
  WEIGHT_PLATES: ['Weight Plates', 'BARBELLS'],
  SQUAT_RACK: ['Squat Rack', 'BARBELLS'],
  LANDMINE_ATTACHMENT: ['Landmine', 'BARBELLS'],
  DUMBBELLS: ['Dumbbells', 'DUMBBELLS'],
  KETTLEBELLS: ['Kettlebells', 'KETTLEBELLS'],
  SINGLE_CABLE_MACHINE: ['Cable Machine', 'CABLES'],
  DUAL_CABLE_MACHINE: ['Cable Crossover', 'CABLES'],
  LAT_PULLDOWN_MACHINE: ['Lat Pulldown Machine', 'CABLES'],
  SEATED_ROW_MACHINE: ['Seated Row Machine', 'CABLES'],
  SMITH_MACHINE: ['Smith Machine', 'MACHINES'],
  CHEST_PRESS_MACHINE: ['Chest Press Machine', 'MACHINES'],
  PEC_DECK_MACHINE: ['Pec Deck', 'MACHINES'],
  SHOULDER_PRESS_MACHINE: ['Shoulder Press Machine', 'MACHINES'],
  ASSISTED_PULL_UP_MACHINE: ['Assisted Pull-Up Machine', 'MACHINES'],
  LEG_PRESS_MACHINE: ['Leg Press', 'MACHINES'],
  HACK_SQUAT_MACHINE: ['Hack Squat Machine', 'MACHINES'],
  LEG_EXTENSION_MACHINE: ['Leg Extension Machine', 'MACHINES'],
  LEG_CURL_MACHINE: ['Leg Curl Machine', 'MACHINES'],
  HIP_MACHINE: ['Hip Abduction / Adduction Machine', 'MACHINES'],
  CALF_RAISE_MACHINE: ['Calf Raise Machine', 'MACHINES'],
  SLED: ['Sled', 'MACHINES'],
  FLAT_BENCH: ['Flat Bench', 'BENCHES'],
  ADJUSTABLE_BENCH: ['Adjustable Bench', 'BENCHES'],
  INCLINE_BENCH: ['Incline Bench', 'BENCHES'],
  DECLINE_BENCH: ['Decline Bench', 'BENCHES'],
  PREACHER_BENCH: ['Preacher Bench', 'BENCHES'],
  HYPEREXTENSION_BENCH: ['Back Extension Bench', 'BENCHES'],
  PLYOMETRIC_BOX: ['Plyo Box', 'BENCHES'],
  PULL_UP_BAR: ['Pull-Up Bar', 'BARS'],
  DIP_BARS: ['Dip Bars', 'BARS'],
  PUSH_UP_BARS: ['Push-Up Bars', 'BARS'],
  RESISTANCE_BANDS: ['Resistance Bands', 'BANDS'],
  'MINI-LOOP_BANDS': ['Mini Bands', 'BANDS'],
  GYMNASTIC_RINGS: ['Gymnastic Rings', 'STRAPS'],
  SUSPENSION_TRAINER: ['Suspension Trainer', 'STRAPS'],
  MEDICINE_BALL: ['Medicine Ball', 'BALLS'],
  BOSU_OR_BALANCE_BALL: ['Balance Ball', 'BALLS'],
  TREADMILL: ['Treadmill', 'CARDIO'],
  STATIONARY_BIKE: ['Stationary Bike', 'CARDIO'],
  ROWING_MACHINE: ['Rowing Machine', 'CARDIO'],
  ELLIPTICAL: ['Elliptical', 'CARDIO'],
  STAIR_CLIMBER: ['Stair Climber', 'CARDIO'],
  CARDIO_SKI_MACHINE: ['Ski Machine', 'CARDIO'],
  AB_ROLLER: ['Ab Wheel', 'SMALL_GEAR'],
  ANKLE_WEIGHTS: ['Ankle Weights', 'SMALL_GEAR'],
  BATTLE_ROPES: ['Battle Ropes', 'SMALL_GEAR'],
  CHAIR: ['Chair', 'SMALL_GEAR'],
  EXERCISE_MAT: ['Exercise Mat', 'SMALL_GEAR'],
  FOAM_ROLLER: ['Foam Roller', 'SMALL_GEAR'],
  JUMP_ROPE: ['Jump Rope', 'SMALL_GEAR'],
  TOWEL: ['Towel', 'SMALL_GEAR'],
  WEIGHTED_VEST: ['Weighted Vest', 'SMALL_GEAR'],
  YOGA_BLOCK: ['Yoga Block', 'SMALL_GEAR'],
} as const satisfies Record<string, readonly [name: string, group: EquipmentGroupCode]>;

/**
 * Grows with the rows. The map in plateLoading.ts is typed with it, so a renamed code fails to
 * compile there.
 */
export type EquipmentCode = keyof typeof ROWS;

export interface Equipment {
  /**
   * Plain text, since Object.entries gives up the literal type of the keys.
   */
  equipmentCode: string;
  equipmentName: string;
  /**
   * The rows below don't set it, so readers must allow for its absence.
   */
  equipmentThumbnail?: MediaAsset;
  equipmentGroupCode?: string;
}

/**
 * BARBELL becomes equipmentCode BARBELL, equipmentName Barbell and equipmentGroupCode BARBELLS.
 */
export const EQUIPMENT: readonly Equipment[] = Object.entries(ROWS).map(
  ([equipmentCode, [equipmentName, equipmentGroupCode]]) => ({
    equipmentCode,
    equipmentName,
    equipmentGroupCode,
  }),
);
