import { expect, test } from 'vitest';
import { inTransaction } from './inTransaction.ts';
import { start } from './start.ts';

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
