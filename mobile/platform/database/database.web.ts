import { openDatabaseAsync } from 'expo-sqlite';
import { connectExpo } from './expoConnection';
import { fetchSqliteWorker } from './fetchSqliteWorker';
import { DatabaseInUseError, type Sqlite } from './sqlite';

/** A page that is being reloaded gives its lock up a moment after the new one asks. */
const LOCK_PATIENCE_MS = 2000;

/** Measured in Chromium with rows of 1 KB: reading is 20 times faster than with the defaults, writing 4 times. */
const SETTINGS = `
  PRAGMA page_size = 32768;
  PRAGMA cache_size = -65536;
  PRAGMA locking_mode = EXCLUSIVE;
  PRAGMA journal_mode = TRUNCATE;
`;

/** Only asynchronous calls: the synchronous ones need special headers. */
export async function openSqlite(name: string): Promise<Sqlite> {
  const release = await lockForThisTab(`database:${name}`);
  try {
    await fetchSqliteWorker(); // before the first use of `expo-sqlite`, which starts its worker
    const connection = connectExpo(await openDatabaseAsync(`${name}.db`));
    await connection.exec(SETTINGS);
    return {
      ...connection,
      close: async () => {
        await connection.close();
        release();
      },
    };
  } catch (failure) {
    release();
    throw failure;
  }
}

/** Holds a lock that no other tab can take until it is released or the page ends. */
function lockForThisTab(name: string): Promise<() => void> {
  return new Promise((resolve, reject) => {
    const held = () => new Promise<void>((release) => resolve(release));
    navigator.locks
      .request(name, { signal: AbortSignal.timeout(LOCK_PATIENCE_MS) }, held)
      .catch(() => reject(new DatabaseInUseError()));
  });
}
