import type { HeartRateTarget } from '../../health/HeartRateTarget.ts';
import { isRecord } from '../../utils/isRecord.ts';
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { parseAdditionalData } from './workoutDataTypes.ts';

const PHASES = ['Warmup', 'Work', 'Cooldown'] as const;
export type IntervalPhase = (typeof PHASES)[number];

/** What the interval player shows for an exercise. It is stored in the entry's additional data. */
export interface ExerciseIntervalTargets {
  phase: IntervalPhase | null;
  heartRateTarget: HeartRateTarget | null;
  restHeartRateTarget: HeartRateTarget | null;
  restLabel: string | null;
}

export const EMPTY_INTERVAL_TARGETS: ExerciseIntervalTargets = {
  phase: null,
  heartRateTarget: null,
  restHeartRateTarget: null,
  restLabel: null,
};

/** Shown for a rest without a label, and therefore never stored. */
export const DEFAULT_REST_LABEL = 'Rest';

type Entry = WorkoutDataEntry | null | undefined;

const read = (entry: Entry, key: string) => (entry ? parseAdditionalData(entry)?.[key] : undefined);

export const getExerciseIntervalPhase = (entry: Entry): IntervalPhase | null =>
  PHASES.find((phase) => phase === read(entry, 'intervalPhase')) ?? null;

export const getExerciseHeartRateTarget = (entry: Entry) =>
  normalizeHeartRateTarget(read(entry, 'heartRateTarget'));

export const getExerciseRestHeartRateTarget = (entry: Entry) =>
  normalizeHeartRateTarget(read(entry, 'restHeartRateTarget'));

export const getExerciseRestLabel = (entry: Entry) => normalizeRestLabel(read(entry, 'restLabel'));

export const getExerciseIntervalTargets = (entry: Entry): ExerciseIntervalTargets => ({
  phase: getExerciseIntervalPhase(entry),
  heartRateTarget: getExerciseHeartRateTarget(entry),
  restHeartRateTarget: getExerciseRestHeartRateTarget(entry),
  restLabel: getExerciseRestLabel(entry),
});

export const hasIntervalTargets = (entry: Entry) =>
  Object.values(getExerciseIntervalTargets(entry)).some((target) => target !== null);

/** The target with percentages as numbers, or null if they are no range between 0 and 100. */
export function normalizeHeartRateTarget(target: unknown): HeartRateTarget | null {
  if (!isRecord(target)) return null;
  const { minPercent, maxPercent } = target;
  const [min, max] = [percentOf(minPercent), percentOf(maxPercent)];
  return min >= 0 && max <= 100 && min <= max ? { minPercent: min, maxPercent: max } : null;
}

/** Stored texts are read as numbers, but an empty one must not become 0. */
const percentOf = (value: unknown) =>
  typeof value === 'number' || (typeof value === 'string' && value.trim()) ? Number(value) : Number.NaN;

export const normalizeRestLabel = (label: unknown): string | null =>
  typeof label === 'string' ? label.trim() || null : null;

export function setExerciseIntervalTargets<E extends WorkoutDataEntry>(
  entry: E,
  targets: Partial<ExerciseIntervalTargets>,
): E {
  const {
    intervalPhase: _phase,
    heartRateTarget: _work,
    restHeartRateTarget: _rest,
    restLabel: _label,
    ...others
  } = parseAdditionalData(entry) ?? {};
  const heartRateTarget = normalizeHeartRateTarget(targets.heartRateTarget);
  const restHeartRateTarget = normalizeHeartRateTarget(targets.restHeartRateTarget);
  const restLabel = normalizeRestLabel(targets.restLabel);
  return {
    ...entry,
    additionalData: {
      ...others,
      ...(targets.phase && { intervalPhase: targets.phase }),
      ...(heartRateTarget && { heartRateTarget }),
      ...(restHeartRateTarget && { restHeartRateTarget }),
      ...(restLabel && restLabel !== DEFAULT_REST_LABEL && { restLabel }),
    },
  };
}
