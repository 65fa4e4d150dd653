import { randomInt } from 'node:crypto';
import type { ServerContext } from '../context.ts';
import { Refusal } from '../refusal.ts';

const LIFETIME = 10 * 60 * 1000;
const MOST_TRIES = 5;
const MOST_CODES = 5; // more codes in one lifetime would allow endless guesses

/** What would go out as mail and text messages. Tests and developers read the codes here. */
export const outboxSchema = `
  CREATE TABLE IF NOT EXISTS outbox (
    id INTEGER PRIMARY KEY,
    contact TEXT NOT NULL,
    purpose TEXT NOT NULL,
    code TEXT NOT NULL,
    sent_at INTEGER NOT NULL,
    tries INTEGER NOT NULL DEFAULT 0,
    is_spent INTEGER NOT NULL DEFAULT 0
  ) STRICT;
  CREATE INDEX IF NOT EXISTS outbox_by_contact ON outbox (contact, purpose);`;

export type CodePurpose = 'signup' | 'login' | 'recovery' | 'email_change' | 'phone_change';

/**
 * Sends a code by mail or text message. Only the newest one for each purpose is valid. `toLink` makes a link of it, for
 * whoever doesn't want to type.
 */
export function sendCode(
  { database, now }: ServerContext,
  contact: string,
  purpose: CodePurpose,
  toLink?: (code: string) => string,
) {
  const recent = database
    .prepare('SELECT count(*) AS count FROM outbox WHERE contact = ? AND sent_at > ? AND purpose <> ?')
    .get(contact, now() - LIFETIME, INVITATION);
  if (Number(recent?.count) >= MOST_CODES) {
    throw new Refusal(429, 'Too many codes were sent. Please try again in a few minutes.', 'too_many_codes');
  }
  const code = String(randomInt(1_000_000)).padStart(6, '0');
  database
    .prepare('INSERT INTO outbox (contact, purpose, code, sent_at) VALUES (?, ?, ?, ?)')
    .run(contact, purpose, code, now());
  console.log(
    `[Outbox] ${contact}: your Corvanta code is ${code} (${purpose})${toLink ? `, or open ${toLink(code)}` : ''}`,
  );
}

const INVITATION = 'invitation';

/** An invitation goes out by mail. It counts as no code. */
export const keepMailedLink = ({ database, now }: ServerContext, email: string, link: string) =>
  void database
    .prepare('INSERT INTO outbox (contact, purpose, code, sent_at) VALUES (?, ?, ?, ?)')
    .run(email, INVITATION, link, now());

/** Whether this code was the last that the contact's owner has used, a moment ago. */
export function wasSpent(
  { database, now }: ServerContext,
  contact: string,
  purpose: CodePurpose,
  code: string,
) {
  const newest = database
    .prepare('SELECT * FROM outbox WHERE contact = ? AND purpose = ? ORDER BY id DESC LIMIT 1')
    .get(contact, purpose);
  return newest?.is_spent === 1 && newest.code === code && Number(newest.sent_at) + LIFETIME > now();
}

/** Whether this is the contact's newest code. Each wrong one counts as a try. */
export function isGoodCode(
  { database, now }: ServerContext,
  contact: string,
  purpose: CodePurpose,
  code: string,
) {
  const newest = database
    .prepare('SELECT * FROM outbox WHERE contact = ? AND purpose = ? ORDER BY id DESC LIMIT 1')
    .get(contact, purpose);
  if (!newest || newest.is_spent || Number(newest.tries) >= MOST_TRIES) return false;
  if (Number(newest.sent_at) + LIFETIME <= now()) return false;
  if (newest.code === code) return true;
  database.prepare('UPDATE outbox SET tries = tries + 1 WHERE id = ?').run(newest.id ?? null);
  return false;
}

/** As `isGoodCode`, and refuses the request otherwise. The code cannot be used again. */
export function spendCode(context: ServerContext, contact: string, purpose: CodePurpose, code: string) {
  if (!isGoodCode(context, contact, purpose, code)) {
    throw new Refusal(400, 'That code is incorrect or has expired.', 'bad_code');
  }
  context.database
    .prepare('UPDATE outbox SET is_spent = 1 WHERE contact = ? AND purpose = ?')
    .run(contact, purpose);
}

export function forgetCodes({ database }: ServerContext, contacts: readonly (string | null)[]) {
  const forget = database.prepare('DELETE FROM outbox WHERE contact = ?');
  for (const contact of contacts) forget.run(contact);
}
