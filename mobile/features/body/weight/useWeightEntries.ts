import { mergeWeightEntries } from '@corvanta/shared/src/body/weightHistory';
import type { WeightLogEntry } from '@corvanta/shared/src/health/WeightLogEntry';
import { useMemo } from 'react';
import { mirrorServerRecord } from '#/db/createLocalNutritionTable';
import {
  deleteLocalWeightLog,
  localWeightLog,
  observeDeletedWeightLogs,
} from '#/db/nutrition/nutritionTables';
import { useSyncTrigger } from '#/db/sync/useSyncTrigger';
import { useLocalWeightLogsState } from '#/features/food/diary/useLocalNutrition';
import { useLive } from '#/hooks/useLive';
import { useGetCreatorProfileWeightLog } from '#/lib/api/hooks/useGetCreatorProfileWeightLog.generated';
import { markWeightLogDeletedLocallyAndSync } from './weightLogDeletionPersistence';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** The person's weigh-ins, the newest first, also those that this device hasn't pulled yet. */
export function useWeightEntries() {
  const { weightLogs, ready } = useLocalWeightLogsState();
  const { data, isLoading, mutate } = useGetCreatorProfileWeightLog('me');
  const deleted = useLive(useMemo(() => observeDeletedWeightLogs(), [])).value;
  const triggerSync = useSyncTrigger();

  const server = data?.data;
  // The server's list may be an old one, so nothing of it shows before it is known what was deleted since.
  const entries = useMemo(
    () => mergeWeightEntries((deleted && server) || [], weightLogs, deleted ?? new Set()),
    [deleted, server, weightLogs],
  );
  return {
    entries,
    isLoading: !ready || !deleted || (isLoading && entries.length === 0),
    refresh: () => mutate(),
    remove: async ({ id, weightKg, recordedAt, notes = null, source }: WeightLogEntry) => {
      const entry = { id, weightKg, recordedAt, notes, ...(source && { source }) };
      await markWeightLogDeletedLocallyAndSync(entry, {
        isMirroredLocally: weightLogs.some((local) => local.id === id),
        // It counts as sent, so that no sync between the two writes takes it for a new one.
        mirrorLocalWeightLog: (mirrored) => mirrorServerRecord(localWeightLog, mirrored),
        markLocalWeightLogDeleted: deleteLocalWeightLog,
        syncDatabase: triggerSync,
      });
      // The kept answer would bring it back where the server can't be asked, or not yet.
      const without = (answer: typeof data) =>
        answer && { ...answer, data: answer.data.filter((one) => one.id !== id) };
      mutate(without, { revalidate: false }).catch(reportUnexpected);
    },
  };
}
