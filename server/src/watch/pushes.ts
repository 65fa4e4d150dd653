/*
 * Stores in SQLite what each person sent to a watch, one row per item. The statements are prepared
 * when the store is opened and shared by its methods. Each of them that reads or deletes is bound
 * to a user id, so a call reaches the rows of one person only. Times are kept as epoch
 * milliseconds from the server's clock and become ISO text in the list.
 */
import { randomUUID } from 'node:crypto';
import type { GarminPush } from '@corvanta/shared/src/health/GarminSend';
import type { ServerContext } from '../context.ts';
import { oncePerServer } from '../database/oncePerServer.ts';

export const pushesSchema = `
  CREATE TABLE IF NOT EXISTS garmin_pushes (
    push_id TEXT PRIMARY KEY,
    user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    kind TEXT NOT NULL,
    entity_id TEXT NOT NULL,
    pushed_at INTEGER NOT NULL,
    content TEXT NOT NULL,
    UNIQUE (user_id, kind, entity_id)
  ) STRICT;`;

export type PushedItem = Pick<GarminPush, 'kind' | 'entityId'>;

/** What people have sent to their watch, each item once. */
export const openPushes = oncePerServer(({ database, now }: ServerContext) => {
  const list = database.prepare(
    `SELECT push_id, kind, entity_id, pushed_at FROM garmin_pushes WHERE user_id = ? ORDER BY pushed_at DESC`,
  );
  const findContent = database.prepare(
    'SELECT content FROM garmin_pushes WHERE user_id = ? AND kind = ? AND entity_id = ?',
  );
  // The values follow the column order of the table, so a change there must be made here too.
  // Sending an item again deletes its old row by the UNIQUE rule and inserts one with a new id and
  // time: the old id is no longer found, and the item counts once in the hour.
  const put = database.prepare('INSERT OR REPLACE INTO garmin_pushes VALUES (?, ?, ?, ?, ?, ?)');
  const remove = database.prepare('DELETE FROM garmin_pushes WHERE user_id = ? AND push_id = ?');
  // A push made exactly at the given time is left out.
  const listSince = database.prepare(
    'SELECT pushed_at FROM garmin_pushes WHERE user_id = ? AND pushed_at > ? ORDER BY pushed_at',
  );
  const removeAll = database.prepare('DELETE FROM garmin_pushes WHERE user_id = ?');

  return {
    list: (userId: string): GarminPush[] =>
      list.all(userId).map((row) => ({
        garminPushId: String(row.push_id),
        kind: row.kind as GarminPush['kind'],
        entityId: String(row.entity_id),
        pushedAt: new Date(Number(row.pushed_at)).toISOString(),
      })),
    // Without a row this compares undefined with a text and gives false, so a first send is never
    // taken for unchanged.
    isThere: (userId: string, { kind, entityId }: PushedItem, content: string) =>
      findContent.get(userId, kind, entityId)?.content === content,
    keep: (userId: string, { kind, entityId }: PushedItem, content: string) =>
      void put.run(randomUUID(), userId, kind, entityId, now(), content),
    /** In epoch milliseconds, the earliest first. */
    timesSince: (userId: string, since: number) =>
      listSince.all(userId, since).map(({ pushed_at: pushedAt }) => Number(pushedAt)),
    /** False when there was none. */
    remove: (userId: string, pushId: string) => Number(remove.run(userId, pushId).changes) > 0,
    removeAll: (userId: string) => void removeAll.run(userId),
  };
});
