/*
 * Stores what a pull brings for workout programs, exercises and the user's exercise data. Two of
 * the tables pass their records on as they came. Exercises are first turned into `Exercise`
 * objects, and one that can't be read is left out without stopping the others.
 */
import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { readExercise } from '@corvanta/shared/src/training/exercises/readExercise';
import type { TableChangeSet } from '@corvanta/shared/src/sync/protocol';
import { applyExerciseUserDataSyncChanges } from '../../exercises/exerciseUserData';
import { deleteExercisesByCodes } from '../../exercises/localExercises';
import { upsertExercises } from '../../exercises/upsertExercises';
import { applyWorkoutProgramSyncChanges } from '../../programs/workoutPrograms';
import {
  applyPulledChanges,
  applyPulledRecordTableChanges,
  decodePulledRecord,
} from './applyPulledRecordTableChanges';

type Changes = Partial<TableChangeSet> | undefined;

export const applyPulledWorkoutProgramChanges = (changes: Changes) =>
  applyPulledRecordTableChanges('workout_programs', changes, applyWorkoutProgramSyncChanges);

export const applyPulledExerciseUserDataChanges = (changes: Changes) =>
  applyPulledRecordTableChanges('exercise_user_data', changes, applyExerciseUserDataSyncChanges);

/** Exercise codes are compared in upper case. */
export async function applyPulledExerciseChanges(changes: Changes) {
  await applyPulledChanges<Exercise>(
    'exercises',
    changes,
    async ({ updated, deleted }) => {
      // Either list can be empty: after a failed attempt, the halves come without deletions, and
      // the deletions then come without records.
      if (updated.length > 0) await upsertExercises(updated);
      if (deleted.length > 0) await deleteExercisesByCodes(deleted);
    },
    (record) => {
      // The code is put in upper case in both the record and its payload before they are compared,
      // so ab1 and AB1 match.
      const { id, payload } = decodePulledRecord('exercises', record, (code) => code.toUpperCase());
      return readExercise(payload, id);
    },
  );
  // Counts what the server sent, including repeated ids and records that were left out.
  return {
    created: changes?.created?.length ?? 0,
    updated: changes?.updated?.length ?? 0,
    deleted: changes?.deleted?.length ?? 0,
  };
}
