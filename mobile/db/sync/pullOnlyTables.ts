import type { TableChangeSet } from '@corvanta/shared/src/sync/protocol';
import { applyWorkoutProgramSyncChanges } from '../programs/workoutPrograms';
import {
  applyPulledRecordTableChanges,
  decodePulledRecord,
  type PulledTableChanges,
  readPulledChanges,
} from './applyPulledRecordTableChanges';

type Changes = Partial<TableChangeSet> | undefined;

/** What the exercise tables do with what the server sends. */
export interface ExerciseStore {
  upsertExercises: (exercises: { exerciseCode: string }[]) => Promise<unknown>;
  deleteExercisesByCodes?: (codes: string[]) => Promise<unknown>;
  applyExerciseUserDataSyncChanges: (changes: PulledTableChanges) => Promise<void>;
}

let exerciseStore: ExerciseStore | undefined;

/** Called once at start, by whoever keeps the exercise tables. */
export const registerExerciseStore = (store: ExerciseStore) => {
  exerciseStore = store;
};

export const applyPulledWorkoutProgramChanges = (changes: Changes) =>
  applyPulledRecordTableChanges('workout_programs', changes, applyWorkoutProgramSyncChanges);

export async function applyPulledExerciseUserDataChanges(changes: Changes): Promise<void> {
  if (!changes) return;
  const store = requireExerciseStore();
  await applyPulledRecordTableChanges('exercise_user_data', changes, store.applyExerciseUserDataSyncChanges);
}

/** Exercise codes are compared in upper case. */
export async function applyPulledExerciseChanges(changes: Changes) {
  if (!changes) return { created: 0, updated: 0, deleted: 0 };
  const store = requireExerciseStore();
  const { records, deleted } = readPulledChanges('exercises', changes);
  const exercises = records.map((record) => {
    const { id, payload } = decodePulledRecord('exercises', record, (code) => code.toUpperCase());
    return { ...payload, exerciseCode: id };
  });
  if (exercises.length > 0) await store.upsertExercises(exercises);
  if (deleted.length > 0) await store.deleteExercisesByCodes?.(deleted);
  return {
    created: changes.created?.length ?? 0,
    updated: changes.updated?.length ?? 0,
    deleted: changes.deleted?.length ?? 0,
  };
}

function requireExerciseStore(): ExerciseStore {
  // To go on without one would lose what was pulled.
  if (!exerciseStore)
    throw new Error('Pulled exercises need a store: call registerExerciseStore() at start.');
  return exerciseStore;
}
