import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import {
  getExerciseListAdditionalData,
  isCountableWorkoutExercise,
  isExerciseList,
} from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { hasOpenSet } from '@corvanta/shared/src/training/workout/workoutEntries';

type Entries = readonly WorkoutDataEntry[];

export const isTabletopEntry = (entry: WorkoutDataEntry) =>
  isCountableWorkoutExercise(entry) && Boolean(entry.exerciseData?.length);

/** The person has yet to say which exercise of the list it is. */
export const isUnpickedChoice = (entry: WorkoutDataEntry) =>
  isExerciseList(entry) && !getExerciseListAdditionalData(entry)?.selectedExerciseCode;

/**
 * The exercise to show: the preferred one if it has an open set, otherwise the next one that has. Null when all are
 * done.
 */
export function tabletopExerciseIndex(entries: Entries, preferredIndex?: number | null): number | null {
  const start = preferredIndex && preferredIndex > 0 && preferredIndex < entries.length ? preferredIndex : 0;
  const order = entries.map((_, step) => (start + step) % entries.length);
  return order.find((index) => hasOpenSet(entries[index])) ?? null;
}

/** After a set, a superset or circuit moves on to its next exercise. Other exercises stay. */
export function anchorAfterLog(entries: Entries, loggedIndex: number): number {
  const groupId = entries[loggedIndex]?.exerciseGroupId ?? null;
  if (groupId === null) return loggedIndex;
  const members = entries.flatMap((entry, index) => (entry.exerciseGroupId === groupId ? index : []));
  const place = members.indexOf(loggedIndex);
  const others = [...members.slice(place + 1), ...members.slice(0, place)];
  return others.find((index) => hasOpenSet(entries[index])) ?? loggedIndex;
}
