import { applyLocalGoalInstanceSyncChanges } from '../goals/goalTables';
import { payloadTables } from '../payloadTables';
import {
  applyProgramProgressSyncChanges,
  getPendingProgramProgressSyncChanges,
  markProgramProgressSynced,
  type ProgressSyncRecord,
} from '../programs/programProgress';
import { localSchema, type PayloadTable, type PushedTable, type PushGroup } from '../schema';
import { applyPulledWorkouts } from '../workouts/applyPulledWorkouts';
import {
  getPendingWorkoutSyncChanges,
  markPendingWorkoutsSynced,
  type WorkoutSyncRecord,
} from '../workouts/workoutSync';
import { createNutritionTableSync } from './createNutritionTableSync';
import { createTableSync } from './createTableSync';
import type { SyncAdaptor } from '../syncTypes';

/** Tables with rules of their own. Every other one is synced as its description says. */
const ownRules: Record<Exclude<PushedTable, PayloadTable>, SyncAdaptor<unknown>> &
  Partial<Record<PayloadTable, SyncAdaptor>> = {
  workouts: createTableSync<WorkoutSyncRecord>({
    tableName: 'workouts',
    idOf: ({ workoutId }) => workoutId,
    toDto: (workout) => ({ ...workout, basis: workout.versionToken }),
    getPendingSyncChanges: getPendingWorkoutSyncChanges,
    applySyncChanges: applyPulledWorkouts,
    markSynced: markPendingWorkoutsSynced,
  }),
  user_program_progress: createTableSync<ProgressSyncRecord>({
    tableName: 'user_program_progress',
    idOf: ({ workoutProgramId }) => workoutProgramId,
    toDto: (progress) => ({ ...progress }),
    getPendingSyncChanges: getPendingProgramProgressSyncChanges,
    applySyncChanges: applyProgramProgressSyncChanges,
    markSynced: markProgramProgressSynced,
    yieldsToNewer: true,
  }),
  goal_instances: createNutritionTableSync('goal_instances', {
    ...payloadTables.goal_instances,
    applySyncChanges: applyLocalGoalInstanceSyncChanges,
  }),
  // An entry may be refused for a value that an older app wrote. It is repaired here and then accepted.
  diary_entries: createNutritionTableSync('diary_entries', payloadTables.diary_entries, ({ reasonCode }) =>
    reasonCode === 'invalid_payload' || reasonCode === 'missing_payload' ? 'retryable' : undefined,
  ),
};

const adaptors: Partial<Record<string, SyncAdaptor<unknown>>> = {
  ...Object.fromEntries(
    Object.entries(payloadTables).map(([table, local]) => [
      table,
      createNutritionTableSync(table as PayloadTable, local),
    ]),
  ),
  ...ownRules,
};

/** The tables of one push, or of all of them. */
export const getPushedTables = (group?: PushGroup): SyncAdaptor<unknown>[] =>
  Object.entries(localSchema.tables).flatMap(([table, description]) => {
    const isWanted = !group || ('push' in description && description.push === group);
    return (isWanted && adaptors[table]) || [];
  });
