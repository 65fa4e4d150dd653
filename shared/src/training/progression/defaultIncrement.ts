import type { Exercise } from '../exercises/Exercise.ts';
import { resolveBarKind, resolvePlateLoadingMode } from '../equipment/plateLoading.ts';
import { standardDumbbellLoadsKg } from '../equipment/dumbbells.ts';
import { kettlebellLoadsKg } from '../equipment/kettlebells.ts';
import { getOptimNameImpliedEquipmentCode } from '../equipment/impliedEquipment.ts';
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import { convertGymLbsToKg } from '../../units/pounds.ts';
import { normalizeCode } from '../../utils/normalizeCode.ts';

type EquipmentKind = 'barbell' | 'smith' | 'machine' | 'dumbbell' | 'unknown';

/** How much the weight of an exercise increases at a time. */
export interface IncrementChoice {
  incrementKg: number;
  equipment: EquipmentKind;
  /** Where it comes from: the person's choice for this exercise, its equipment, or their general setting. */
  source: 'override' | 'equipment' | 'account';
  /** Dumbbells and kettlebells come in given loads. */
  availableLoadsKg?: number[];
}

const BARS: readonly string[] = ['BARBELL', 'EZ_CURL_BAR', 'HAMMER_CURL_BAR', 'SAFETY_SQUAT_BAR', 'TRAP_BAR'];

/** Larger steps are typing errors. */
const MOST_KG = 25;

interface IncrementOptions {
  incrementOverridesKg?: Readonly<Record<string, number>> | null | undefined;
  accountIncrementKg?: number | null | undefined;
}

export function defaultIncrementForExercise(
  exercise: Partial<Exercise>,
  system: MeasurementSystem,
  { incrementOverridesKg, accountIncrementKg }: IncrementOptions = {},
): IncrementChoice {
  const equipment = equipmentKind(exercise);
  const code = exercise.exerciseCode ?? '';
  const override = incrementOverridesKg?.[normalizeCode(code)] ?? incrementOverridesKg?.[code];
  const loads =
    equipment === 'dumbbell'
      ? { availableLoadsKg: standardDumbbellLoadsKg(system) }
      : equipment === 'unknown' && codesOf(exercise).includes('KETTLEBELLS')
        ? { availableLoadsKg: kettlebellLoadsKg(system) }
        : {};
  if (override && override > 0 && override <= MOST_KG) {
    return { incrementKg: override, equipment, source: 'override', ...loads };
  }
  const step = (metricKg: number, pounds: number) =>
    system === 'imperial' ? convertGymLbsToKg(pounds) : metricKg;
  if (equipment !== 'unknown') {
    const incrementKg = equipment === 'machine' ? step(5, 10) : step(2.5, 5);
    return { incrementKg, equipment, source: 'equipment', ...loads };
  }
  const isSet = accountIncrementKg && accountIncrementKg > 0 && Number.isFinite(accountIncrementKg);
  return { incrementKg: isSet ? accountIncrementKg : step(2.5, 5), equipment, source: 'account', ...loads };
}

function codesOf({ exerciseEquipment, exerciseName, exerciseCode }: Partial<Exercise>): string[] {
  const { required, optional } = exerciseEquipment ?? {};
  const implied = getOptimNameImpliedEquipmentCode(exerciseName, exerciseCode);
  return [...(required ?? []).flat(), ...(optional ?? []).flat(), implied].map(normalizeCode).filter(Boolean);
}

function equipmentKind(exercise: Partial<Exercise>): EquipmentKind {
  const codes = codesOf(exercise);
  const record = exercise as Exercise;
  const mode = resolvePlateLoadingMode(record);
  if (resolveBarKind(record) === 'smith') return 'smith';
  if (mode === 'none' && codes.includes('DUMBBELLS')) return 'dumbbell';
  if (mode === 'barbell' || codes.some((code) => BARS.includes(code))) return 'barbell';
  if (mode === 'single' || codes.some((code) => /MACHINE|CABLE/.test(code))) return 'machine';
  return 'unknown';
}
