import { randomInt } from 'node:crypto';
import type { ServerContext } from '../../context.ts';
import { openSharedDocuments } from './sharedDocuments.ts';

/** Without 0, O, 1 and I, which people mistake for one another. */
const SIGNS = '23456789ABCDEFGHJKLMNPQRSTUVWXYZ';
const CODE_SIGNS = 6;
/** Longer than a code is shown, since people send it by message. */
const VALID_MS = 10 * 60 * 1000;

const MOST_WRONG = 10;
const WRONG_WITHIN_MS = 60 * 1000;

export const sessionCodesSchema = `CREATE TABLE IF NOT EXISTS session_codes (
  code TEXT PRIMARY KEY,
  session_id TEXT NOT NULL,
  made_at INTEGER NOT NULL
);`;

/** The short codes with which people join a workout. */
export function openSessionCodes(context: ServerContext) {
  const { database, now } = context;
  const documents = openSharedDocuments(context);
  const add = database.prepare('INSERT INTO session_codes VALUES (?, ?, ?)');
  const find = database.prepare('SELECT session_id FROM session_codes WHERE code = ? AND made_at > ?');
  const sweep = database.prepare('DELETE FROM session_codes WHERE made_at <= ?');
  const wrong = new Map<string, number[]>();

  const listWrong = (caller: string) =>
    (wrong.get(caller) ?? []).filter((triedAt) => triedAt > now() - WRONG_WITHIN_MS);

  return {
    /** A new code for a session, or null when there is no such session. */
    mint(sessionId: string): string | null {
      if (!documents.exists('session', sessionId)) return null;
      sweep.run(now() - VALID_MS);
      let code: string;
      do {
        code = Array.from({ length: CODE_SIGNS }, () => SIGNS[randomInt(SIGNS.length)]).join('');
      } while (find.get(code, 0));
      add.run(code, sessionId, now());
      return code;
    },

    /** Whoever names too many wrong codes hears nothing for a while. */
    isGuessing: (caller: string) => listWrong(caller).length >= MOST_WRONG,

    /** The session of a code, or null when there is none that goes on. */
    resolve(code: string, caller: string): string | null {
      const sessionId = find.get(code, now() - VALID_MS)?.session_id;
      if (typeof sessionId === 'string' && documents.exists('session', sessionId)) return sessionId;
      for (const other of wrong.keys()) if (listWrong(other).length === 0) wrong.delete(other);
      wrong.set(caller, [...listWrong(caller), now()]);
      return null;
    },
  };
}
