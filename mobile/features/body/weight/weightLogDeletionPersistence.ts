import type { WeightLogEntry } from '@corvanta/shared/src/health/WeightLogEntry';
import { triggerBackgroundSync } from '#/lib/connectivity/connectivity';

interface DeletionOptions {
  /** The device has a row for it already. */
  isMirroredLocally: boolean;
  mirrorLocalWeightLog: (entry: WeightLogEntry) => Promise<void>;
  markLocalWeightLogDeleted: (id: string) => Promise<void>;
  syncDatabase: () => unknown;
}

/** Deletes an entry on this device, from where the sync takes it to the others. Doesn't wait for that. */
export async function markWeightLogDeletedLocallyAndSync(
  entry: WeightLogEntry,
  { isMirroredLocally, mirrorLocalWeightLog, markLocalWeightLogDeleted, syncDatabase }: DeletionOptions,
) {
  const id = entry.id.trim();
  if (!id) throw new Error('Weight log id is required');
  if (!isMirroredLocally) await mirrorLocalWeightLog({ ...entry, id });
  await markLocalWeightLogDeleted(id);
  triggerBackgroundSync(async () => syncDatabase());
}
