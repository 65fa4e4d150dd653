import { getCreatorProfileDiaryDay } from '@corvanta/shared/src/api/client/getCreatorProfileDiaryDay.generated';
import { diaryDaySeedRecords } from '#/db/nutrition/diaryDaySeedRecords';
import { localDiaryEntry, localNutritionTarget } from '#/db/nutrition/nutritionTables';
import { optional } from '#/db/optional';
import { hasPulledEverything } from '#/db/sync/pull/pullChanges';
import { assertSyncNotInvalidated, getSyncGeneration, type SyncGeneration } from '#/db/sync/syncGeneration';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** Whether the device has the person's diary and plan. Only "ready" says that what is missing doesn't exist. */
export type NutritionRestoreStatus = 'unknown' | 'restoring' | 'unreachable' | 'ready';

interface Restore {
  /** Ends when another person signs in, of whom nothing is known yet. */
  generation: SyncGeneration;
  status: NutritionRestoreStatus;
}

const state = createExternalStore<Restore>({
  initialValue: { generation: getSyncGeneration(), status: 'unknown' },
});

export function getNutritionRestoreStatus(): NutritionRestoreStatus {
  const { generation, status } = state.getSnapshot();
  return generation.aborted ? 'unknown' : status;
}

/** Returns a function that ends it. */
export const subscribeNutritionRestore = (listener: (status: NutritionRestoreStatus) => void) =>
  state.subscribe(() => listener(getNutritionRestoreStatus()));

let running: { generation: SyncGeneration; done: Promise<void> } | null = null;

/**
 * Resolves when the device has the person's diary and plan, on most days at once. A new device gets the current day
 * first, since years of meals take a while.
 */
export function ensureNutritionRestored(today: string): Promise<void> {
  const generation = getSyncGeneration();
  if (running?.generation === generation) return running.done;
  const done = restore(today, generation).finally(() => {
    if (running?.done === done) running = null;
  });
  running = { generation, done };
  return done;
}

async function restore(today: string, generation: SyncGeneration) {
  const tell = (status: NutritionRestoreStatus) => {
    if (!generation.aborted && getNutritionRestoreStatus() !== status) state.set({ generation, status });
  };
  if (!(await hasPulledEverything())) {
    tell('restoring');
    try {
      await fetchDay(today, generation).catch(reportUnexpected); // the sync brings it, too
      await optional.syncDatabase({});
    } catch (error) {
      tell('unreachable');
      afterNextSync(() => tell('ready'));
      throw error;
    }
  }
  tell('ready');
}

async function fetchDay(day: string, generation: SyncGeneration) {
  const { data } = await getCreatorProfileDiaryDay('me', { date: day }, { signal: generation });
  const { targets, entries } = diaryDaySeedRecords(data);
  assertSyncNotInvalidated(generation);
  await Promise.all([localNutritionTarget.insertMissing(targets), localDiaryEntry.insertMissing(entries)]);
}

let stopWaiting = () => {};

/** Whoever asks for it, a sync that succeeds brings everything. */
function afterNextSync(done: () => void) {
  stopWaiting();
  stopWaiting = optional.subscribeSyncState(({ kind }) => {
    if (kind !== 'synced') return;
    stopWaiting();
    done();
  });
}
