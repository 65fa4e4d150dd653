import { deleteDatabaseAsync, openDatabaseAsync, type SQLiteDatabase } from 'expo-sqlite';
import { copyAside } from './copyAside';
import { connectExpo } from './expoConnection';
import { catchSqliteWorker, fetchSqliteWorker, releaseFiles } from './fetchSqliteWorker';
import { DatabaseInUseError, type OpenOptions, type Sqlite } from './sqlite';

catchSqliteWorker();

/** A page that is being reloaded releases its lock a moment after the new page asks for it. */
const LOCK_PATIENCE_MS = 2000;
const FILE_PATIENCE_MS = 30_000;
const FILE_RETRY_MS = 100;
/** In a private window, Chromium forgets files that were not used for ten minutes. */
const USE_EVERY_MS = 240_000;

/** Measured in Chromium with rows of 1 KB: reading is 20 times faster than with the defaults, writing 4 times. */
const SETTINGS = `
  PRAGMA page_size = 32768;
  PRAGMA cache_size = -65536;
  PRAGMA locking_mode = EXCLUSIVE;
  PRAGMA journal_mode = TRUNCATE;
`;

/** Only asynchronous calls: the synchronous ones need special headers. */
export async function openSqlite(name: string, { afresh = false }: OpenOptions = {}): Promise<Sqlite> {
  const release = await lockForThisTab(`database:${name}`);
  try {
    await fetchSqliteWorker(); // before the first use of `expo-sqlite`, which starts its worker
    if (afresh) await setAside(name);
    const connection = await connectExpo(await openWhenFree(`${name}.db`), SETTINGS);
    const using = setInterval(() => void useFile(connection).catch(() => undefined), USE_EVERY_MS);
    return {
      ...connection,
      close: async () => {
        clearInterval(using);
        await connection.close().catch(() => undefined); // the files may be out of reach already
        await releaseFiles();
        release();
      },
    };
  } catch (failure) {
    release();
    throw failure;
  }
}

/** Reads come from SQLite's memory, so this writes what is there already. */
async function useFile(sqlite: Sqlite) {
  const [row] = await sqlite.all<{ user_version: number }>('PRAGMA user_version', []);
  if (row) await sqlite.exec(`PRAGMA user_version = ${row.user_version}`);
}

/**
 * The lock is free as soon as another page ends, but its worker holds the files until it has finished what it was reading,
 * which takes seconds with ten years of records.
 */
async function openWhenFree(file: string): Promise<SQLiteDatabase> {
  const end = Date.now() + FILE_PATIENCE_MS;
  for (;;) {
    try {
      return await openDatabaseAsync(file, { useNewConnection: true });
    } catch (failure) {
      if (!isHeld(failure) || Date.now() > end) throw failure;
      await new Promise((resolve) => setTimeout(resolve, FILE_RETRY_MS));
    }
  }
}

/** The driver only passes on the browser's words, which are never translated. */
const isHeld = (failure: unknown) =>
  failure instanceof Error && /access handle|modification/i.test(failure.message);

/** Removes the copy of a damaged file, if there is one. */
export async function forgetDamaged(name: string): Promise<void> {
  const root = await navigator.storage.getDirectory();
  await root.removeEntry(`${name}.damaged.db`).catch(() => undefined);
}

async function setAside(name: string) {
  // If there is no room for the copy, the app starts without it.
  await copyAside(`/${name}.db`, `${name}.damaged.db`).catch(() => undefined);
  // The journal is removed first. If it stayed, SQLite would apply it to the new file.
  for (const ending of ['-journal', '']) await deleteDatabaseAsync(`${name}.db${ending}`);
}

/** Holds a lock that no other tab can take until it is released or the page ends. */
function lockForThisTab(name: string): Promise<() => void> {
  return new Promise((resolve, reject) => {
    const patience = new AbortController();
    let isHeld = false;
    const held = () => {
      isHeld = true;
      return new Promise<void>((release) => resolve(release));
    };
    navigator.locks.request(name, { signal: patience.signal }, held).catch(() => {
      restartWhenFree(name);
      reject(new DatabaseInUseError());
    });
    setTimeout(() => {
      // On a busy page the timer may fire before the answer about a lock that was granted long ago. This query is
      // answered after the lock, so it settles which it was.
      void navigator.locks.query().then(() => isHeld || patience.abort());
    }, LOCK_PATIENCE_MS);
  });
}

let isWaiting = false;

/**
 * By then the other tab may have signed the person out, and this page still knows them from its start. So it
 * reloads.
 */
function restartWhenFree(name: string) {
  if (isWaiting) return;
  isWaiting = true;
  void navigator.locks.request(name, () => {
    location.reload();
    return new Promise(() => {}); // no third tab gets in between
  });
}
