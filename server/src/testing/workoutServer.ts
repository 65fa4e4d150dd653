import { parentPort, workerData } from 'node:worker_threads';
import { inTransaction } from '../database/inTransaction.ts';
import { start } from '../start.ts';
import { openSyncRows } from '../sync/syncRows.ts';
import { signedIn } from './signedIn.ts';

/** Runs on a thread of its own: a local server with one person, who has these workouts by id. */
const server = await start();
const account = signedIn(server, 'mia');
const rows = openSyncRows(server.context);
inTransaction(server.context, () => {
  for (const [id, workout] of Object.entries(workerData as Record<string, string>)) {
    rows.put(account.userId, 'workouts', id, workout);
  }
});
parentPort?.postMessage({ url: server.url, account });
