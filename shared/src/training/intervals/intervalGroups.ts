import { getExerciseIntervalPhase, hasIntervalTargets } from '../workout/intervalTargets.ts';
import type { ExerciseGroupType, ExerciseSet, WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { getSetDurationMeasurement } from './intervalSets.ts';
import type { IntervalOrderMode } from './intervalSteps.ts';

const isTimed = (set: ExerciseSet) => getSetDurationMeasurement(set) !== null;

export function canExerciseHaveIntervalTargets(entry: WorkoutDataEntry): boolean {
  const sets = entry.exerciseData ?? [];
  return (sets.length > 0 && sets.every(isTimed)) || hasIntervalTargets(entry);
}

/** Whether the interval timer can lead through the group: all of it is made of timed work. */
export const canStartIntervalWorkoutGroup = (entries: readonly WorkoutDataEntry[]): boolean =>
  entries.every(canExerciseHaveIntervalTargets) && entries.some((entry) => entry.exerciseData?.some(isTimed));

/** Whether the group has a warm-up, work or a cool-down by name: then each is done to its end before the next. */
const hasPhases = (entries: readonly WorkoutDataEntry[]) =>
  entries.some((entry) => getExerciseIntervalPhase(entry) !== null);

/** Supersets and circuits go round by round, everything else exercise by exercise. */
export const getDefaultIntervalOrderMode = (
  groupType: ExerciseGroupType | null | undefined,
  entries: readonly WorkoutDataEntry[],
): IntervalOrderMode =>
  groupType === 'SUPERSET' || groupType === 'CIRCUIT' ? getPlayedOrderMode(entries) : 'circuit';

/** A group that is played goes round by round, whatever its type. */
export const getPlayedOrderMode = (entries: readonly WorkoutDataEntry[]): IntervalOrderMode =>
  hasPhases(entries) ? 'circuit' : 'superset';
