import { randomUUID } from 'node:crypto';
import type { ServerContext } from '../context.ts';
import { oncePerServer } from '../database/oncePerServer.ts';

export const invitesSchema = `
  CREATE TABLE IF NOT EXISTS goal_invites (
    goal_invite_id TEXT PRIMARY KEY,
    goal_instance_id TEXT NOT NULL,
    inviter_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    invited_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    status TEXT NOT NULL DEFAULT 'PENDING',
    created_at INTEGER NOT NULL,
    UNIQUE (goal_instance_id, invited_id)
  ) STRICT;`;

export interface Invite {
  goalInviteId: string;
  goalInstanceId: string;
  inviterId: string;
  invitedId: string;
}

/** Who has been asked to keep a goal together with its owner. */
export const openInvites = oncePerServer(({ database, now }: ServerContext) => {
  const add = database.prepare(
    `INSERT INTO goal_invites (goal_invite_id, goal_instance_id, inviter_id, invited_id, created_at)
     VALUES (?, ?, ?, ?, ?)
     ON CONFLICT (goal_instance_id, invited_id) DO UPDATE SET status = 'PENDING', created_at = excluded.created_at`,
  );
  const pending = database.prepare(
    `SELECT * FROM goal_invites WHERE invited_id = ? AND status = 'PENDING' ORDER BY created_at DESC`,
  );
  const forget = database.prepare(
    'DELETE FROM goal_invites WHERE (inviter_id, invited_id) IN ((:one, :other), (:other, :one))',
  );
  const close = database.prepare(
    "DELETE FROM goal_invites WHERE goal_instance_id = ? AND status = 'PENDING'",
  );
  const answer = database.prepare('UPDATE goal_invites SET status = ? WHERE goal_invite_id = ?');

  const listPending = (userId: string): Invite[] =>
    pending.all(userId).map((row) => ({
      goalInviteId: String(row.goal_invite_id),
      goalInstanceId: String(row.goal_instance_id),
      inviterId: String(row.inviter_id),
      invitedId: String(row.invited_id),
    }));

  return {
    listPending,
    invite: (goalInstanceId: string, inviterId: string, invitedId: string) =>
      add.run(randomUUID(), goalInstanceId, inviterId, invitedId, now()),
    /** Two people no longer ask each other. */
    part: (one: string, other: string) => void forget.run({ one, other }),
    /** Whoever was asked and hasn't answered isn't asked any more. */
    close: (goalInstanceId: string) => void close.run(goalInstanceId),
    settle: (goalInviteId: string, isAccepted: boolean) =>
      answer.run(isAccepted ? 'ACCEPTED' : 'DECLINED', goalInviteId),
  };
});
