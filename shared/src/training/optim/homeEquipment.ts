import { normalizeCode } from '../../utils/normalizeCode.ts';

/** What people have at home. Codes of one group mean the same thing. */
const HOME_EQUIPMENT_GROUPS: readonly (readonly string[])[] = [
  ['AB_ROLLER'],
  ['ANKLE_WEIGHTS'],
  ['ADJUSTABLE_BENCH', 'EXERCISE_BENCH', 'FLAT_BENCH', 'INCLINE_BENCH'],
  ['BOX', 'PLYOMETRIC_BOX'],
  ['CHAIR'],
  ['DIP_BARS'],
  ['DUMBBELLS'],
  ['EXERCISE_MAT', 'YOGA_MAT'],
  ['FOAM_ROLLER'],
  ['GYMNASTIC_RINGS'],
  ['JUMP_ROPE'],
  ['KETTLEBELLS'],
  ['MEDICINE_BALL'],
  ['MINI-LOOP_BANDS'],
  ['CHIN_UP_BAR', 'PULL_UP_BAR'],
  ['PUSH_UP_BARS'],
  ['RESISTANCE_BANDS'],
  ['SUSPENSION_TRAINER', 'SUSPENSION_TRAINER_OR_TRX', 'TRX'],
  ['TOWEL'],
  ['WEIGHTED_VEST'],
  ['YOGA_BLOCK'],
];

const groupByCode = new Map(
  HOME_EQUIPMENT_GROUPS.flatMap((codes) => codes.map((code) => [code, codes] as const)),
);

export const isOptimHomeEquipmentCode = (equipmentCode: string) =>
  groupByCode.has(normalizeCode(equipmentCode));

/** The code and those that stand for the same thing. */
export const sameEquipment = (equipmentCode: string): readonly string[] =>
  groupByCode.get(equipmentCode) ?? [equipmentCode];
