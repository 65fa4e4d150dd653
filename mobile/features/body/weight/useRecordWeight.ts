import type { WeightLogEntry } from '@corvanta/shared/src/health/WeightLogEntry';
import { upsertLocalWeightLog } from '#/db/nutrition/nutritionTables';
import { optional } from '#/db/optional';
import { useSyncTrigger } from '#/db/sync/useSyncTrigger';
import { resyncLocalReminders } from '#/features/notifications/reminders/resyncLocalReminders';
import { useAddCreatorProfileWeightLog } from '#/lib/api/hooks/useAddCreatorProfileWeightLog.generated';
import { triggerBackgroundSync } from '#/lib/connectivity/connectivity';

export interface WeighIn {
  id: string;
  weightKg: number;
  recordedAt: string;
  notes: string | null;
  mediaAssetIds: readonly string[];
}

/** Stores a weigh-in: on this device, or at once on the server when it has photos. Only the storing can fail. */
export function useRecordWeight() {
  const { trigger } = useAddCreatorProfileWeightLog('me');
  const triggerSync = useSyncTrigger();
  return async ({ mediaAssetIds, ...weighIn }: WeighIn) => {
    if (mediaAssetIds.length > 0) {
      await trigger({ ...weighIn, mediaAssetIds });
      // The reminder looks at the device's own records, which get this one with the next pull.
      triggerBackgroundSync(async (options) => {
        await optional.syncDatabase(options);
        await resyncLocalReminders('weight-logged');
      });
      return;
    }
    const entry: WeightLogEntry = { ...weighIn, source: 'MANUAL' };
    await upsertLocalWeightLog(entry);
    triggerSync();
    void resyncLocalReminders('weight-logged');
  };
}
