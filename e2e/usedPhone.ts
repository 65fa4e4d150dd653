import { cp, mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { BrowserContext, Page } from 'playwright-core';
import type { RunningServer } from '../server/src/start.ts';
import { leaveOutQuestions } from './leaveOutQuestions.ts';
import { openSignedIn } from './openSignedIn.ts';

export interface UsedPhones {
  /** A copy of the phone, and its person's records for a new server. */
  take: (server: RunningServer) => Promise<BrowserContext>;
  drop: () => Promise<void>;
}

/**
 * Phones on which "runa" has used the app before. A first start takes as long as many tests do: it fetches the code of
 * all screens, the exercises with their pictures and the run coach's voice. So it is done once, and each test gets a copy
 * of the phone. What a browser keeps belongs to an address: all servers must have the same.
 */
export async function keepUsedPhones(
  openPhone: (folder: string) => Promise<BrowserContext>,
): Promise<UsedPhones> {
  const folder = await mkdtemp(join(tmpdir(), 'corvanta-phones-'));
  const [original, records] = [join(folder, 'original'), join(folder, 'server.db')];
  let taken = 0;
  return {
    take: async (server) => {
      const { database } = server.context;
      if (taken === 0) {
        // A first try that failed may have left half a phone.
        await rm(original, { recursive: true, force: true });
        const phone = await openPhone(original);
        await startOnce(phone, server).finally(() => phone.close());
        database.exec(`VACUUM INTO '${records}'`);
      } else {
        fill(database, records);
        leaveOutQuestions(server); // for whoever joins in
      }
      const copy = join(folder, String((taken += 1)));
      await cp(original, copy, { recursive: true });
      return openPhone(copy);
    },
    drop: () => rm(folder, { recursive: true, force: true }),
  };
}

async function startOnce(phone: BrowserContext, server: RunningServer) {
  const [app = await phone.newPage()] = phone.pages();
  await openSignedIn(app, server);
  await app.waitForFunction(() => localStorage.getItem('code-at-hand'), null, { timeout: FETCHED_WITHIN_MS });
  await comeToRest(app);
  await app.reload(); // only now does the browser keep the scripts compiled
  await comeToRest(app);
}

/** All screens, also while other tests do the same. */
const FETCHED_WITHIN_MS = 80_000;
const REST_MS = 1000;

/** Waits until the app asks for nothing more. */
async function comeToRest(app: Page) {
  let last = performance.now();
  app.on('request', () => (last = performance.now()));
  while (performance.now() - last < REST_MS) await app.waitForTimeout(REST_MS / 10);
}

/** Gives a new server what another one had stored. */
function fill(database: RunningServer['context']['database'], records: string) {
  database.exec(`PRAGMA foreign_keys = OFF; ATTACH '${records}' AS kept;`);
  const tables = database.prepare("SELECT name FROM kept.sqlite_master WHERE type = 'table'").all();
  for (const table of tables) {
    const name = String(table['name']);
    database.exec(`DELETE FROM main."${name}"; INSERT INTO main."${name}" SELECT * FROM kept."${name}";`);
  }
  database.exec('DETACH kept; PRAGMA foreign_keys = ON;');
}
