import { randomUUID } from 'node:crypto';
import { relations } from '../access/relations.table.ts';
import type { ServerContext } from '../context.ts';
import type { Page } from '../api/paging.ts';
import { idOfTry } from '../utils/idOfTry.ts';
import { oncePerServer } from '../database/oncePerServer.ts';

export const commentsSchema = `
  CREATE TABLE IF NOT EXISTS feed_comments (
    comment_id TEXT PRIMARY KEY,
    feed_item_id TEXT NOT NULL,
    user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    client_comment_id TEXT NOT NULL,
    created_at INTEGER NOT NULL,
    text TEXT NOT NULL,
    UNIQUE (user_id, client_comment_id)
  ) STRICT;
  CREATE INDEX IF NOT EXISTS feed_comments_by_item ON feed_comments (feed_item_id, created_at);`;

export interface StoredComment {
  commentId: string;
  feedItemId: string;
  userId: string;
  createdAt: string;
  text: string;
}

/** Under somebody's workout, nobody reads who is apart from them: they couldn't delete it themselves. */
const OF_ITEM = `feed_item_id = :item AND NOT ${relations.apart.replaceAll(':caller', 'feed_comments.user_id')}`;

/** What people say about each other's workouts, activities and posts. */
export const openComments = oncePerServer(({ database, now }: ServerContext) => {
  const findById = database.prepare('SELECT * FROM feed_comments WHERE comment_id = ?');
  const insert = database.prepare(
    `INSERT INTO feed_comments VALUES (?1, ?2, ?3, ?1, ?4, ?5)
     ON CONFLICT (comment_id) DO UPDATE SET text = excluded.text`,
  );
  const remove = database.prepare('DELETE FROM feed_comments WHERE comment_id = ?');
  const list = database.prepare(
    `SELECT * FROM feed_comments WHERE ${OF_ITEM} ORDER BY created_at, rowid LIMIT :size OFFSET :offset`,
  );
  const findOthers = database.prepare(
    'SELECT DISTINCT user_id FROM feed_comments WHERE feed_item_id = ? AND user_id <> ?',
  );
  const count = database.prepare(`SELECT count(*) AS count FROM feed_comments WHERE ${OF_ITEM}`);

  const toComment = (row: Record<string, unknown>): StoredComment => ({
    commentId: String(row.comment_id),
    feedItemId: String(row.feed_item_id),
    userId: String(row.user_id),
    createdAt: new Date(Number(row.created_at)).toISOString(),
    text: String(row.text),
  });

  return {
    find(commentId: string): StoredComment | undefined {
      const row = findById.get(commentId);
      return row && toComment(row);
    },
    count: (item: string, owner: string) => Number(count.get({ item, owner })?.count),
    /** Oldest first, as people read a talk. */
    list: (item: string, owner: string, { size, offset }: Page) =>
      list.all({ item, owner, size, offset }).map(toComment),
    /** Who has written something there, besides this person. */
    listOthers: (feedItemId: string, userId: string) =>
      findOthers.all(feedItemId, userId).map((row) => String(row.user_id)),
    remove: (commentId: string) => void remove.run(commentId),

    /** A further try with the same id changes the comment that is there, unless it has stood for a while. */
    add(userId: string, feedItemId: string, text: string, triedId: string = randomUUID()) {
      const known = findById.get(triedId);
      const commentId = idOfTry(
        triedId,
        known && { isSame: known.text === text, madeAt: Number(known.created_at) },
        now(),
      );
      const isNew = !known || commentId !== triedId;
      insert.run(commentId, feedItemId, userId, now(), text);
      return { comment: toComment({ ...findById.get(commentId) }), isNew };
    },
  };
});
