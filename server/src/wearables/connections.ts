import type { ServerContext } from '../context.ts';

export const connectionsSchema = `
  CREATE TABLE IF NOT EXISTS garmin_connections (
    user_id TEXT PRIMARY KEY REFERENCES accounts ON DELETE CASCADE,
    connected_at INTEGER NOT NULL
  ) STRICT;`;

/** Who lets us read their wearable. */
export function openConnections({ database, now }: ServerContext) {
  const find = database.prepare('SELECT connected_at FROM garmin_connections WHERE user_id = ?');
  const put = database.prepare('INSERT OR REPLACE INTO garmin_connections VALUES (?, ?)');

  return {
    connect: (userId: string) => void put.run(userId, now()),
    /** In epoch milliseconds. */
    findConnectedAt: (userId: string): number | null => {
      const row = find.get(userId);
      return row ? Number(row.connected_at) : null;
    },
  };
}
