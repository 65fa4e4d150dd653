import { mergeWeightEntries } from '@corvanta/shared/src/body/weightHistory';
import type { WeightLogEntry } from '@corvanta/shared/src/body/WeightLogEntry';
import { useEffect, useMemo, useState } from 'react';
import { mirrorServerRecord } from '#/db/createLocalNutritionTable';
import { deleteLocalWeightLog, localWeightLog } from '#/db/nutrition/nutritionTables';
import { useSyncTrigger } from '#/db/sync/useSyncTrigger';
import { useLocalWeightLogsState } from '#/features/food/diary/useLocalNutrition';
import { useGetCreatorProfileWeightLog } from '#/lib/api/hooks/useGetCreatorProfileWeightLog.generated';
import { markWeightLogDeletedLocallyAndSync } from './weightLogDeletionPersistence';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const NONE: ReadonlySet<string> = new Set();

/** The person's weigh-ins, the newest first, also those that this device hasn't pulled yet. */
export function useWeightEntries() {
  const { weightLogs, ready } = useLocalWeightLogsState();
  const { data, isLoading, mutate } = useGetCreatorProfileWeightLog('me');
  const [deletedIds, setDeletedIds] = useState(NONE);
  const triggerSync = useSyncTrigger();
  const hide = (ids: readonly string[]) => setDeletedIds((hidden) => new Set([...hidden, ...ids]));

  // What was deleted without a network is still in the server's list.
  useEffect(() => {
    localWeightLog.getPendingSyncChanges().then(
      ({ deleted }) => hide(deleted),
      () => {},
    );
  }, []);

  const server = data?.data;
  const entries = useMemo(
    () => mergeWeightEntries(server ?? [], weightLogs, deletedIds),
    [deletedIds, server, weightLogs],
  );
  return {
    entries,
    isLoading: !ready || (isLoading && entries.length === 0),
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
      hide([id]);
      // The kept answer would bring it back where the server can't be asked, or not yet.
      const without = (answer: typeof data) =>
        answer && { ...answer, data: answer.data.filter((one) => one.id !== id) };
      mutate(without, { revalidate: false }).catch(reportUnexpected);
    },
  };
}
