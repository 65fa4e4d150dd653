/*
 * Hands the pulled changes of workout programs, exercises and the user's exercise data to the
 * functions that store them. Exercises take a longer way: their records are decoded and given a
 * normalized code before they are written.
 */
import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import type { TableChangeSet } from '@corvanta/shared/src/sync/protocol';
import { applyExerciseUserDataSyncChanges } from '../exercises/exerciseUserData';
import { deleteExercisesByCodes } from '../exercises/localExercises';
import { upsertExercises } from '../exercises/upsertExercises';
import { applyWorkoutProgramSyncChanges } from '../programs/workoutPrograms';
import {
  applyPulledRecordTableChanges,
  decodePulledRecord,
  readPulledChanges,
} from './applyPulledRecordTableChanges';

type Changes = Partial<TableChangeSet> | undefined;

export const applyPulledWorkoutProgramChanges = (changes: Changes) =>
  applyPulledRecordTableChanges('workout_programs', changes, applyWorkoutProgramSyncChanges);

export const applyPulledExerciseUserDataChanges = (changes: Changes) =>
  applyPulledRecordTableChanges('exercise_user_data', changes, applyExerciseUserDataSyncChanges);

/** Exercise codes are compared in upper case. */
export async function applyPulledExerciseChanges(changes: Changes) {
  if (!changes) return { created: 0, updated: 0, deleted: 0 };
  const { records, deleted } = readPulledChanges('exercises', changes);
  // Every record is decoded before the first write, so an error thrown here leaves the stored
  // exercises as they were.
  const exercises = records.map((record) => {
    const { id, payload } = decodePulledRecord('exercises', record, (code) => code.toUpperCase());
    // The id has to follow the spread, so that it replaces the payload's own spelling of the code.
    return { ...(payload as unknown as Exercise), exerciseCode: id };
  });
  if (exercises.length > 0) await upsertExercises(exercises);
  if (deleted.length > 0) await deleteExercisesByCodes(deleted);
  // These are the lengths of the lists as they came in the answer, not the number of rows written.
  // A list that is missing counts as 0.
  return {
    created: changes.created?.length ?? 0,
    updated: changes.updated?.length ?? 0,
    deleted: changes.deleted?.length ?? 0,
  };
}
