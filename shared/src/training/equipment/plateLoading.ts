import type { EquipmentCode } from './equipment.table.ts';
import type { Exercise } from '../exercises/Exercise.ts';

/** "barbell" has plates on both ends, "single" on one. "none" has no plates. */
export type PlateLoadingMode = 'none' | 'barbell' | 'single';
export type BarKind = 'standard' | 'ez' | 'trap' | 'smith' | 'machine';

interface PlateLoading {
  mode: PlateLoadingMode;
  barKind: BarKind;
}

const NO_PLATES: PlateLoading = { mode: 'none', barKind: 'standard' };

const LOADED: ReadonlyMap<string, PlateLoading> = new Map<EquipmentCode, PlateLoading>([
  ['LANDMINE_ATTACHMENT', { mode: 'single', barKind: 'standard' }],
  ['SMITH_MACHINE', { mode: 'barbell', barKind: 'smith' }],
  ['LEG_PRESS_MACHINE', { mode: 'barbell', barKind: 'machine' }],
  ['HACK_SQUAT_MACHINE', { mode: 'barbell', barKind: 'machine' }],
  ['SLED', { mode: 'single', barKind: 'machine' }],
  ['TRAP_BAR', { mode: 'barbell', barKind: 'trap' }],
  ['EZ_CURL_BAR', { mode: 'barbell', barKind: 'ez' }],
  ['BARBELL', { mode: 'barbell', barKind: 'standard' }],
]);

/** The usual piece of each group of alternatives counts, and an attachment before the bar that it holds. */
function getPlateLoading(exercise: Exercise | null | undefined): PlateLoading {
  const usual = new Set(exercise?.exerciseEquipment?.required?.map(([first]) => first));
  for (const [equipmentCode, loading] of LOADED) if (usual.has(equipmentCode)) return loading;
  return NO_PLATES;
}

export const resolvePlateLoadingMode = (exercise: Exercise | null | undefined) =>
  getPlateLoading(exercise).mode;

export const resolveBarKind = (exercise: Exercise | null | undefined) => getPlateLoading(exercise).barKind;
