import { type Claps, MOST_CLAPS_PER_PERSON } from '@corvanta/shared/src/reactions/Claps';
import type { ServerContext } from '../context.ts';
import { oncePerServer } from '../database/oncePerServer.ts';

export const clapsSchema = `
  CREATE TABLE IF NOT EXISTS claps (
    target_id TEXT NOT NULL,
    user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    count INTEGER NOT NULL,
    clapped_at INTEGER NOT NULL,
    PRIMARY KEY (target_id, user_id)
  ) STRICT;`;

/** The high fives that people give each other's workouts, activities and posts. */
export const openClaps = oncePerServer(({ database, now }: ServerContext) => {
  const add = database.prepare(
    `INSERT INTO claps VALUES (?, ?, ?, ?) ON CONFLICT (target_id, user_id)
     DO UPDATE SET count = min(count + excluded.count, ${MOST_CLAPS_PER_PERSON}), clapped_at = excluded.clapped_at`,
  );
  const sumUp = database.prepare(
    'SELECT sum(count) AS total, sum(count) FILTER (WHERE user_id = ?) AS own FROM claps WHERE target_id = ?',
  );
  const list = database.prepare(
    'SELECT user_id, count FROM claps WHERE target_id = ? ORDER BY clapped_at DESC LIMIT ? OFFSET ?',
  );
  const countPeople = database.prepare('SELECT count(*) AS count FROM claps WHERE target_id = ?');

  return {
    read(targetId: string, userId: string): Claps {
      const sums = sumUp.get(userId, targetId);
      return { userClaps: Number(sums?.own), totalClaps: Number(sums?.total) };
    },
    give: (targetId: string, userId: string, count: number) =>
      add.run(targetId, userId, Math.min(count, MOST_CLAPS_PER_PERSON), now()),

    /** The people who clapped, newest first. */
    list: (targetId: string, { size, offset }: { size: number; offset: number }) =>
      list
        .all(targetId, size, offset)
        .map((row) => ({ userId: String(row.user_id), count: Number(row.count) })),
    countPeople: (targetId: string) => Number(countPeople.get(targetId)?.count),
  };
});
