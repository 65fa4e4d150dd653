import { createHmac, randomBytes } from 'node:crypto';
import type { ServerContext } from '../context.ts';

export const secretSchema = `
  CREATE TABLE IF NOT EXISTS signing_secret (only_one INTEGER PRIMARY KEY CHECK (only_one = 1), value BLOB NOT NULL) STRICT;`;

/** What access tokens are signed with: made at the first start, and different on every server. */
export function signingSecret({ database }: ServerContext): Uint8Array {
  const read = () => database.prepare('SELECT value FROM signing_secret').get()?.value;
  const existing = read();
  if (existing instanceof Uint8Array) return existing;
  const made = randomBytes(32);
  database.prepare('INSERT INTO signing_secret (only_one, value) VALUES (1, ?)').run(made);
  return made;
}

/** So long that it needs no salt: its digest tells nothing, and can be looked up. */
export const randomToken = () => randomBytes(32).toString('base64url');

/** The same for an account each time, and nothing that others can work out. */
export const toPrivateId = (context: ServerContext, userId: string) =>
  createHmac('sha256', signingSecret(context)).update(`private id of ${userId}`).digest('hex').slice(0, 32);
