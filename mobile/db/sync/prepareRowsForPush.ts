import {
  clearEmptyActiveNoopWorkoutSyncRows,
  deduplicateLocalWorkouts,
  discardEmptyCompletedLocalWorkouts,
  reportStaleUnsyncedCompletedWorkouts,
} from '../workouts/workoutMaintenance';
import { repairLegacyPhotoDiaryEntries } from './repairLegacyPhotoDiaryEntries';

let areOldRowsMended = false;

/** Mends and drops rows that are not worth a request, or would be refused. */
export async function prepareRowsForPush(): Promise<void> {
  if (!areOldRowsMended) {
    await deduplicateLocalWorkouts();
    await repairLegacyPhotoDiaryEntries();
    areOldRowsMended = true;
  }
  await discardEmptyCompletedLocalWorkouts({ onlyPending: true });
  await clearEmptyActiveNoopWorkoutSyncRows();
  await reportStaleUnsyncedCompletedWorkouts();
}
