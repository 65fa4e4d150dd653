import type { ServerContext } from '../../context.ts';
import { oncePerServer } from '../../database/oncePerServer.ts';

export const storyMarksSchema = `
  CREATE TABLE IF NOT EXISTS story_views (
    feed_item_id TEXT NOT NULL,
    user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    viewed_at INTEGER NOT NULL,
    PRIMARY KEY (feed_item_id, user_id)
  ) STRICT;
  CREATE TABLE IF NOT EXISTS hidden_stories (
    feed_item_id TEXT PRIMARY KEY,
    user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE
  ) STRICT;`;

/** Who has looked at which story, and which of them their owners have hidden. */
export const openStoryMarks = oncePerServer(({ database, now }: ServerContext) => {
  const see = database.prepare('INSERT OR IGNORE INTO story_views VALUES (?, ?, ?)');
  const listViews = database.prepare(
    'SELECT user_id, viewed_at FROM story_views WHERE feed_item_id = ? ORDER BY viewed_at DESC, user_id LIMIT ?',
  );
  const hide = database.prepare('INSERT OR IGNORE INTO hidden_stories VALUES (?, ?)');
  const show = database.prepare('DELETE FROM hidden_stories WHERE feed_item_id = ?');
  const findHidden = database.prepare('SELECT 1 FROM hidden_stories WHERE feed_item_id = ?');
  return {
    /** A second look changes nothing. */
    see: (feedItemId: string, userId: string, at = now()) => see.run(feedItemId, userId, at),
    /** The latest first. */
    listViews: (feedItemId: string, most: number) =>
      listViews.all(feedItemId, most).map((row) => ({
        userId: String(row.user_id),
        viewedAt: new Date(Number(row.viewed_at)).toISOString(),
      })),
    isHidden: (feedItemId: string) => findHidden.get(feedItemId) !== undefined,
    setHidden: (feedItemId: string, userId: string, isHidden: boolean) =>
      isHidden ? hide.run(feedItemId, userId) : show.run(feedItemId),
  };
});
