import { expect, test } from 'vitest';
import type { Change } from './Change.ts';
import { inTransaction, onceStored } from './inTransaction.ts';
import { start } from '../start.ts';
import { openSyncRows } from '../sync/syncRows.ts';
import { signedIn } from '../testing/signedIn.ts';

test('who follows records is told once for a transaction, of what it came to, and of none that failed', async () => {
  const server = await start();
  const { context } = server;
  const { userId } = signedIn(server, 'mia');
  const rows = openSyncRows(context);
  const told: (readonly Change[])[] = [];
  context.followers.push({
    quick_tasks(_userId, changes) {
      told.push(changes);
      // What a follower changes is told as well.
      if (changes.length > 1) rows.put(userId, 'quick_tasks', 'sum', `${changes.length}`);
    },
  });
  const put = (id: string, text: string) => rows.put(userId, 'quick_tasks', id, text);
  const events: string[] = [];
  const fail = () =>
    inTransaction(context, () => {
      put('a', '0');
      onceStored(context, () => events.push('failed'));
      throw new Error('no');
    });
  expect(fail).toThrow('no');
  inTransaction(context, () => {
    put('a', '1');
    onceStored(context, () => events.push(`told ${told.length} times before`));
    inTransaction(context, () => put('a', '2'));
    put('b', '3');
  });
  put('a', '2');
  rows.remove(userId, 'quick_tasks', 'b');
  expect(told).toEqual([
    [
      { id: 'a', before: null, after: '2' },
      { id: 'b', before: null, after: '3' },
    ],
    [{ id: 'sum', before: null, after: '2' }],
    [{ id: 'b', before: '3', after: null }],
  ]);
  expect(events).toEqual(['told 2 times before']);
  await server.close();
});

test('a write that fails on a full disk says so, and leaves nothing behind', async () => {
  const { context, close } = await start();
  const { database } = context;
  const pages = Number(database.prepare('PRAGMA page_count').get()?.page_count);
  database.exec(`CREATE TABLE notes (text TEXT); PRAGMA max_page_count = ${pages + 5}`);
  const write = database.prepare('INSERT INTO notes VALUES (?)');
  const writeMuch = () => {
    write.run('first');
    for (let count = 0; count < 100; count += 1) write.run('x'.repeat(10_000));
  };
  expect(() => inTransaction(context, writeMuch)).toThrow('full');
  inTransaction(context, () => write.run('later'));
  expect(database.prepare('SELECT text FROM notes').all()).toEqual([{ text: 'later' }]);
  await close();
});
