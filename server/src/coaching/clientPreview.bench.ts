import { get } from 'node:http';
import type { BenchJob } from '../../../scripts/benchJob.ts';
import { inTransaction } from '../database/inTransaction.ts';
import { foodHistory } from '../seeds/foodHistory.ts';
import { trainingHistory } from '../seeds/trainingHistory.ts';
import { start } from '../start.ts';
import { openSyncRows } from '../sync/syncRows.ts';
import { signedIn } from '../testing/signedIn.ts';
import { openCoaching } from './openCoaching.ts';

const LOGS = 1500;

/** What a coach's phone gets of a client who has trained for years, and how long it waits for it. */
async function measure(): Promise<{ ms: number; kB: number }> {
  const server = await start({});
  try {
    const { context } = server;
    const [coach, client] = [signedIn(server, 'cara'), signedIn(server, 'lee')];
    const rows = openSyncRows(context);
    const nowMs = context.now();
    inTransaction(context, () => {
      const { relationships, accept } = openCoaching(context);
      relationships.saveCoach(coach.userId, 'cara', null);
      accept(relationships.ask(coach.userId, client.userId));
      const logs = trainingHistory({ sessions: LOGS, daysBetween: 1.4, workouts: 5, gained: 1.2, nowMs });
      for (const log of logs) rows.put(client.userId, 'workouts', log.workoutId, JSON.stringify(log));
      const { entries } = foodHistory({ days: 365, startKg: 80, lostKg: 4, nowMs });
      for (const one of entries)
        rows.put(client.userId, 'diary_entries', one.diaryEntryId, JSON.stringify(one));
    });
    const url = `${server.url}/api/coaching/clients/${client.creatorProfileId}/preview`;
    const headers = { Authorization: `Bearer ${coach.accessToken}`, 'Accept-Encoding': 'gzip, br' };
    const ask = () =>
      new Promise<number>((resolve, reject) => {
        get(url, { headers }, (response) => {
          let bytes = 0;
          response.on('data', (part: Buffer) => (bytes += part.length));
          response.on('end', () => resolve(bytes));
        }).on('error', reject);
      });
    await ask();
    const asked = performance.now();
    const bytes = await ask();
    return { ms: performance.now() - asked, kB: bytes / 1000 };
  } finally {
    await server.close();
  }
}

export const jobs: BenchJob[] = [
  {
    name: 'preview of a client with 1,500 logs, in ms',
    atMost: 300,
    run: async () => (await measure()).ms,
  },
  {
    name: 'preview of a client with 1,500 logs as it is sent, in kB',
    atMost: 300,
    run: async () => (await measure()).kB,
  },
];
