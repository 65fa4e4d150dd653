/*
 * Keeps a coach's invitations by email address in one SQLite table, with one row for each pair of
 * coach and address. Rows pass through toStored on their way out, which turns the stored
 * milliseconds into an ISO time, and toInvitation then cuts them down to the shared record. An
 * invitation begins as SENT; settle later finds it by its token and notes the outcome.
 */
import { randomBytes, randomUUID } from 'node:crypto';
import type { CoachEmailInvitation } from '@corvanta/shared/src/coaching/CoachingRecords';
import type { ServerContext } from '../context.ts';
import { oncePerServer } from '../database/oncePerServer.ts';
import { textOrNull } from '../utils/textOrNull.ts';

/**
 * The UNIQUE pair of coach and address is what the ON CONFLICT clause of write refers to; without
 * it that statement can't be prepared.
 */
export const emailInvitationsSchema = `
  CREATE TABLE IF NOT EXISTS coaching_email_invitations (
    invitation_id TEXT PRIMARY KEY,
    coach_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    email TEXT NOT NULL,
    token TEXT NOT NULL UNIQUE,
    status TEXT NOT NULL,
    created_at INTEGER NOT NULL,
    accepted_by TEXT REFERENCES accounts ON DELETE CASCADE,
    UNIQUE (coach_id, email)
  ) STRICT;`;

export interface StoredInvitation extends Omit<CoachEmailInvitation, 'status'> {
  coachId: string;
  token: string;
  status: 'SENT' | 'DECLINED' | 'ACCEPTED';
  acceptedBy: string | null;
}

/** Invitations to people of whom a coach knows only the address. The token in each link serves one person. */
export const openEmailInvitations = oncePerServer(({ database, now }: ServerContext) => {
  // Accepted invitations are left out here, while the lookups by address, token and id still find
  // them.
  const ofCoach = database.prepare(
    `SELECT * FROM coaching_email_invitations WHERE coach_id = ? AND status <> 'ACCEPTED' ORDER BY created_at DESC, rowid DESC`,
  );
  const byEmail = database.prepare(
    'SELECT * FROM coaching_email_invitations WHERE coach_id = ? AND email = ?',
  );
  const byToken = database.prepare('SELECT * FROM coaching_email_invitations WHERE token = ?');
  const byId = database.prepare(
    'SELECT * FROM coaching_email_invitations WHERE coach_id = ? AND invitation_id = ?',
  );
  // Inviting the same address again reuses the row: the new token replaces the old one, so the
  // earlier link finds nothing any more, and a declined or accepted invitation is SENT again.
  const write = database.prepare(`INSERT INTO coaching_email_invitations VALUES (?, ?, ?, ?, 'SENT', ?, NULL)
    ON CONFLICT (coach_id, email) DO UPDATE SET
      token = excluded.token, status = 'SENT', created_at = excluded.created_at, accepted_by = NULL`);
  const settle = database.prepare(
    'UPDATE coaching_email_invitations SET status = ?, accepted_by = ? WHERE token = ?',
  );
  const remove = database.prepare(
    'DELETE FROM coaching_email_invitations WHERE coach_id = ? AND invitation_id = ?',
  );
  const find = (row: Record<string, unknown> | undefined) => row && toStored(row);

  return {
    list: (coachId: string) => ofCoach.all(coachId).map(toStored),
    findByEmail: (coachId: string, email: string) => find(byEmail.get(coachId, email)),
    findByToken: (token: string) => find(byToken.get(token)),
    findById: (coachId: string, id: string) => find(byId.get(coachId, id)),
    add(coachId: string, email: string): StoredInvitation {
      write.run(randomUUID(), coachId, email, randomBytes(18).toString('base64url'), now());
      // On a repeated invitation the new UUID is dropped and the row keeps its first id, so the
      // row is read back instead of being put together from the arguments.
      return toStored(byEmail.get(coachId, email) ?? {});
    },
    settle: (token: string, status: StoredInvitation['status'], userId: string | null) =>
      void settle.run(status, userId, token),
    remove: (coachId: string, id: string) => void remove.run(coachId, id),
  };
});

/**
 * Token, coach and accepting account stay behind. ACCEPTED comes out as SENT, too.
 */
export const toInvitation = ({ id, email, status, createdAt }: StoredInvitation): CoachEmailInvitation => ({
  id,
  email,
  status: status === 'DECLINED' ? 'DECLINED' : 'SENT',
  createdAt,
});

const toStored = (row: Record<string, unknown>): StoredInvitation => ({
  id: String(row.invitation_id),
  coachId: String(row.coach_id),
  email: String(row.email),
  token: String(row.token),
  status: row.status as StoredInvitation['status'],
  createdAt: new Date(Number(row.created_at)).toISOString(),
  acceptedBy: textOrNull(row.accepted_by),
});
