import { isSetReadyToAutoComplete } from '../../measurements/enteredValue.ts';
import type { ExerciseSet, MeasurementValue, WorkoutDataEntry } from '../../measurements/WorkoutDataEntry.ts';
import { completeSets, reopenSets } from '../sets/completeSets.ts';
import { addSet, changeSet, enterMeasurement } from '../sets/editSets.ts';
import { joinWorkouts } from '../joining/joinWorkouts.ts';
import type { Workout } from '../Workout.ts';
import { orderEntries, takeUpEntries } from '../workoutEntries.ts';

/**
 * Corrections to a finished log. It holds what was done, so a set stands for itself: ticking one leaves those above as
 * they are, and nothing is planned after it.
 */

/** The entries of a finished log, ready to be corrected. A set that doesn't say so was done. */
export const takeUpLog = (entries: readonly WorkoutDataEntry[]): WorkoutDataEntry[] =>
  takeUpEntries(
    orderEntries(entries).map((entry) =>
      entry.exerciseData
        ? { ...entry, exerciseData: entry.exerciseData.map((set) => ({ setCompleted: true, ...set })) }
        : entry,
    ),
  );

/** Writes what was really done. A set that was left out counts as done once it is whole. */
export const correctMeasurement = (
  entry: WorkoutDataEntry,
  setNumber: number,
  code: string,
  entered: MeasurementValue,
): WorkoutDataEntry =>
  changeSet(enterMeasurement(entry, setNumber, code, entered), setNumber, (set) =>
    !set.setCompleted && isSetReadyToAutoComplete(set.setMeasurements) ? { ...set, setCompleted: true } : set,
  );

/** Counts a set as done, or no longer. Notes and videos have no set until they are ticked. */
export function toggleLoggedSet(entry: WorkoutDataEntry, setNumber: number): WorkoutDataEntry {
  if (!entry.exerciseData?.length) return completeSets(entry, { upTo: 'all' });
  return changeSet(entry, setNumber, (set) =>
    changeAlone(set, (one) => (set.setCompleted ? reopenSets(one, 0) : completeSets(one, { upTo: 'all' }))),
  );
}

/** A set that was forgotten: done like the last one, until something else is typed. */
export function addForgottenSet(entry: WorkoutDataEntry): WorkoutDataEntry {
  const added = addSet(entry);
  const last = added.exerciseData?.at(-1)?.setNumber ?? 0;
  const wasDone = entry.exerciseData?.at(-1)?.setCompleted === true;
  return wasDone ? toggleLoggedSet(added, last) : added;
}

/**
 * Lays a correction over the log as it is stored by now, beside what another device has changed since the log was read.
 * The server's sums and records are those of the sets before, and come anew with the next sync.
 */
export function withCorrection(
  stored: Workout,
  read: Workout,
  corrected: Pick<Workout, 'workoutTitle' | 'workoutData'>,
  nowMs: number,
): Workout {
  const changedAt = Math.max(nowMs, (Date.parse(stored.updatedAt ?? '') || 0) + 1);
  const updatedAt = new Date(changedAt).toISOString();
  return {
    ...joinWorkouts(read, stored, { ...read, ...corrected, updatedAt }),
    workoutSummary: null,
    workoutAchievements: null,
    muscleUsage: null,
  };
}

const changeAlone = (set: ExerciseSet, change: (entry: WorkoutDataEntry) => WorkoutDataEntry): ExerciseSet =>
  change({ exerciseData: [set] }).exerciseData?.[0] ?? set;
