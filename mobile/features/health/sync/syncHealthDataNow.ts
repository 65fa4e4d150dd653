import { optional } from '#/db/optional';
import { isHealthConnected, refreshHealthPermissionSnapshotFromPlatform } from '../access/healthAccess';
import { reportHealthSyncFailure } from '../access/reportHealthSyncFailure';
import { OwnerChangedError, requireHealthOwner } from '../access/healthOwner';
import { type HealthSyncResult, notRun, syncHealthData } from './healthSync';
import { syncNutritionHealth } from './nutritionHealthSync';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

let running: { creatorProfileId: string; result: Promise<HealthSyncResult> } | null = null;
let lastAttemptAt = 0;

/** When the last sync began, in epoch milliseconds. 0 before the first. */
export const getLastHealthSyncAttemptAt = () => lastAttemptAt;

/** Brings the phone's health platform and the app into step. Who asks during a sync of the same person joins it. */
export async function syncHealthDataNow(creatorProfileId: string): Promise<HealthSyncResult> {
  while (running) {
    if (running.creatorProfileId === creatorProfileId) return running.result;
    await running.result.catch(reportUnexpected); // it stops before its next write
  }
  const result = run(creatorProfileId).finally(() => {
    running = null;
  });
  running = { creatorProfileId, result };
  return result;
}

async function run(creatorProfileId: string): Promise<HealthSyncResult> {
  lastAttemptAt = Date.now();
  if (!isHealthConnected(await refreshHealthPermissionSnapshotFromPlatform())) return notRun('no-permission');
  try {
    await syncDatabase('pre-health-database-sync');
    requireHealthOwner(creatorProfileId);
    await syncNutritionHealth(creatorProfileId);
    const result = await syncHealthData(creatorProfileId);
    await syncDatabase('post-health-database-sync');
    return result;
  } catch (error) {
    if (error instanceof OwnerChangedError) return notRun('account-changed');
    throw error;
  }
}

/** What is on the device can be brought into step without the server. */
const syncDatabase = (stage: string) =>
  optional.syncDatabase().catch((error: unknown) => reportHealthSyncFailure(stage, error));
