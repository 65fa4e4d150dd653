import { getRecoveryCompanions } from '@corvanta/shared/src/training/workout/recoveryEntries';
import { exportActivitiesToHealth } from './healthExport';

type Arguments = Parameters<typeof getRecoveryCompanions>;

/** Writes the recoveries of a finished workout as sessions of their own. Never rejects. */
export async function exportRecoveryToHealth(
  workoutId: Arguments[0] | undefined,
  entries: Arguments[1],
  log: Arguments[2],
): Promise<void> {
  if (!workoutId) return;
  await exportActivitiesToHealth(
    getRecoveryCompanions(workoutId, entries, log).map(({ activity, seconds, ...session }) => ({
      ...session,
      activityType: 'OTHER',
      source: 'MANUAL',
      activityId: activity.activityId,
      title: activity.label.source,
      durationSeconds: seconds,
      showInFeed: false,
    })),
  );
}
