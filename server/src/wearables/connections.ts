import type { ServerContext } from '../context.ts';

export const connectionsSchema = `
  CREATE TABLE IF NOT EXISTS garmin_connections (
    user_id TEXT PRIMARY KEY REFERENCES accounts ON DELETE CASCADE,
    connected_at INTEGER NOT NULL
  ) STRICT;
  CREATE TABLE IF NOT EXISTS garmin_deletions (
    user_id TEXT PRIMARY KEY REFERENCES accounts ON DELETE CASCADE,
    done_at INTEGER NOT NULL
  ) STRICT;`;

/** How long the service takes to remove what it has sent. */
const DELETION_MS = 20_000;

/** Who lets us read their wearable. */
export function openConnections({ database, now }: ServerContext) {
  const find = database.prepare('SELECT connected_at FROM garmin_connections WHERE user_id = ?');
  const put = database.prepare('INSERT OR REPLACE INTO garmin_connections VALUES (?, ?)');
  const remove = database.prepare('DELETE FROM garmin_connections WHERE user_id = ?');
  const findDeletion = database.prepare('SELECT done_at FROM garmin_deletions WHERE user_id = ?');
  const putDeletion = database.prepare('INSERT OR REPLACE INTO garmin_deletions VALUES (?, ?)');

  return {
    connect: (userId: string) => void put.run(userId, now()),
    disconnect: (userId: string) => void remove.run(userId),
    /** In epoch milliseconds. */
    findConnectedAt: (userId: string): number | null => {
      const row = find.get(userId);
      return row ? Number(row.connected_at) : null;
    },
    beginDeletion: (userId: string) => void putDeletion.run(userId, now() + DELETION_MS),
    isDeleting: (userId: string) => Number(findDeletion.get(userId)?.done_at ?? 0) > now(),
  };
}
