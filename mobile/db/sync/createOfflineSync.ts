import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
const THROTTLE_MS = 10_000;

interface Surroundings {
  getUserId: () => string | undefined;
  isInForeground: () => boolean;
  isOnline: () => boolean;
  now: () => number;
  syncDatabase: (options: Record<string, never>) => Promise<void>;
  /** Asks the server again for everything that the cached queries hold. */
  revalidateQueries: () => Promise<unknown>;
}

interface RunOptions {
  /** Also shortly after the last run. */
  force?: boolean;
  /** The cached queries are asked again after the sync; remembered when this run cannot go through. */
  refreshRemote?: boolean;
}

/**
 * Syncs while a person is signed in and uses the app online, and refreshes the cached queries afterwards. Several
 * requests for that share one refresh after the next successful sync.
 */
export function createOfflineSync(surroundings: Surroundings) {
  const { getUserId, isInForeground, isOnline, now, syncDatabase, revalidateQueries } = surroundings;
  let lastRunAt = 0;
  // Requests for a refresh are numbered. These are the numbers of the last one requested, synced for and done.
  let requested = 0;
  let synced = 0;
  let revalidated = 0;
  let revalidation: Promise<unknown> | null = null;

  async function run({ force = false, refreshRemote = false }: RunOptions): Promise<void> {
    const userId = getUserId();
    if (!userId) return;
    if (refreshRemote) requested += 1;
    if (!isInForeground() || !isOnline()) return;
    // If the clock was set back, the time since the last run is unknown.
    const sinceLastRun = now() - lastRunAt;
    if (!force && sinceLastRun >= 0 && sinceLastRun < THROTTLE_MS) return;
    lastRunAt = now();

    const wanted = requested;
    const isSameUser = () => getUserId() === userId;
    await syncDatabase({});
    if (!isSameUser()) return;
    synced = Math.max(synced, wanted);
    while (revalidation) await revalidation;
    if (!isSameUser() || !isInForeground() || revalidated >= wanted) return;

    const covered = synced;
    revalidation = revalidateQueries().finally(() => (revalidation = null));
    await revalidation;
    if (isSameUser()) revalidated = Math.max(revalidated, covered);
  }

  /** Never fails, because the next run tries again. */
  return (options: RunOptions = {}): Promise<void> => run(options).catch(reportUnexpected);
}
