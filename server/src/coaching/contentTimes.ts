import type { ServerContext } from '../context.ts';
import { digestOf } from '../utils/digestOf.ts';
import { oncePerServer } from '../database/oncePerServer.ts';

export const contentTimesSchema = `
  CREATE TABLE IF NOT EXISTS coached_content_times (
    client_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    kind TEXT NOT NULL,
    digest TEXT NOT NULL,
    changed_at INTEGER NOT NULL,
    PRIMARY KEY (client_id, kind)
  ) STRICT;`;

/**
 * When something was last changed that is put together from several records, whoever changed one of them: a coach's save
 * on an older copy is recognised by it.
 */
export const openContentTimes = oncePerServer(({ database, now }: ServerContext) => {
  const find = database.prepare('SELECT * FROM coached_content_times WHERE client_id = ? AND kind = ?');
  const write = database.prepare('INSERT OR REPLACE INTO coached_content_times VALUES (?, ?, ?, ?)');
  return (clientId: string, kind: 'profile' | 'targets', content: unknown): string => {
    const digest = digestOf(JSON.stringify(content));
    const known = find.get(clientId, kind);
    if (known?.digest === digest) return new Date(Number(known.changed_at)).toISOString();
    const changedAt = Math.max(now(), Number(known?.changed_at ?? 0) + 1);
    write.run(clientId, kind, digest, changedAt);
    return new Date(changedAt).toISOString();
  };
});
