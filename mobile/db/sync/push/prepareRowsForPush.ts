import {
  clearEmptyActiveNoopWorkoutSyncRows,
  deduplicateLocalWorkouts,
  discardEmptyCompletedLocalWorkouts,
  reportStaleUnsyncedCompletedWorkouts,
} from '../../workouts/workoutMaintenance';
import { repairLegacyPhotoDiaryEntries } from '../repairLegacyPhotoDiaryEntries';

let areOldRowsMended = false;

/** Repairs or removes rows that the server would refuse. */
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
