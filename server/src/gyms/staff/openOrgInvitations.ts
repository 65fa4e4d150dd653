/*
 * Stores invitations to gyms and follows each from sending to its answer. An invitation is for an
 * account or for a mail address, and is found by its token, by its gym or by the person it waits
 * for. Running out is never written to the table: each read passes through toStored, which works
 * it out from the time of sending. Sending again and settling write without looking at the present
 * status, so a caller has to check that first. Two further methods shape a stored invitation for
 * the invited person and for the team.
 */
import { randomBytes, randomUUID } from 'node:crypto';
import type { MyOrgInvitationStatusEnum } from '@corvanta/shared/src/api/valueSets/myOrgInvitationStatusEnum.generated';
import type { OrgInvitationKindEnum } from '@corvanta/shared/src/api/valueSets/orgInvitationKindEnum.generated';
import type { OrgRoleEnum } from '@corvanta/shared/src/api/valueSets/orgRoleEnum.generated';
import type { OrgInvitation } from '@corvanta/shared/src/gyms/LiveOrg';
import type { SentOrgInvitation } from '@corvanta/shared/src/gyms/team/OrgTeam';
import { openAccess } from '../../access/access.ts';
import { type Account, findAccount, toCreatorProfile } from '../../account/accounts.ts';
import type { ServerContext } from '../../context.ts';
import { openGyms, toGymOrg } from '../openGyms.ts';
import { onceStored } from '../../database/inTransaction.ts';
import { oncePerServer } from '../../database/oncePerServer.ts';
import { textOrNull } from '../../utils/textOrNull.ts';

/**
 * Deleting the gym or the invited account deletes the invitation, while deleting the inviter or
 * the answerer only empties that column. The status column holds SENT or one of the three answers
 * that settle accepts.
 */
export const orgInvitationsSchema = `
  CREATE TABLE IF NOT EXISTS gym_invitations (
    invitation_id TEXT PRIMARY KEY,
    org_id TEXT NOT NULL REFERENCES gyms ON DELETE CASCADE,
    token TEXT NOT NULL UNIQUE,
    -- For an account, or else for whoever has the mail.
    user_id TEXT REFERENCES accounts ON DELETE CASCADE,
    email TEXT,
    kind TEXT NOT NULL,
    role TEXT NOT NULL,
    title TEXT,
    message TEXT,
    status TEXT NOT NULL,
    invited_by TEXT REFERENCES accounts ON DELETE SET NULL,
    answered_by TEXT REFERENCES accounts ON DELETE SET NULL,
    created_at INTEGER NOT NULL,
    sent_at INTEGER NOT NULL
  ) STRICT;
  CREATE INDEX IF NOT EXISTS gym_invitations_by_org ON gym_invitations (org_id);
  CREATE INDEX IF NOT EXISTS gym_invitations_by_user ON gym_invitations (user_id);
  CREATE INDEX IF NOT EXISTS gym_invitations_by_email ON gym_invitations (email);`;

/**
 * 14 days, or 1,209,600,000 ms, counted from the last sending and not from the creation.
 */
const LIFETIME_MS = 14 * 86_400_000;

export interface StoredOrgInvitation {
  invitationId: string;
  orgId: string;
  token: string;
  /**
   * An invitation made by add has either this or email, and the other is null.
   */
  userId: string | null;
  email: string | null;
  kind: OrgInvitationKindEnum;
  role: OrgRoleEnum;
  title: string | null;
  message: string | null;
  /** An open one that has run out is expired. */
  status: MyOrgInvitationStatusEnum;
  invitedBy: string | null;
  /**
   * Null while unanswered, and also after a settle that names nobody. Sending again clears it.
   */
  answeredBy: string | null;
  createdAt: number;
  sentAt: number;
}

/**
 * The union makes the caller say whom the invitation is for, so one for neither an account nor an
 * address doesn't compile.
 */
type NewInvitation = Pick<
  StoredOrgInvitation,
  'orgId' | 'kind' | 'role' | 'title' | 'message' | 'invitedBy'
> &
  ({ userId: string } | { email: string });

const toIso = (ms: number) => new Date(ms).toISOString();

/** Invitations onto the teams of gyms, and offers to take a gym over. */
export const openOrgInvitations = oncePerServer((context: ServerContext) => {
  const { database, now } = context;
  const gyms = openGyms(context);
  // The values follow the table's column order. Status starts as SENT and answered_by as NULL, so
  // neither is a parameter.
  const insert = database.prepare(
    `INSERT INTO gym_invitations VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?, 'SENT', ?, NULL, ?, ?)`,
  );
  const ofGym = database.prepare(
    'SELECT * FROM gym_invitations WHERE org_id = ? ORDER BY created_at DESC, rowid DESC',
  );
  // In SQL, email = NULL is true of no row. So when listFor passes null for an unconfirmed
  // address, the account finds only invitations made to its own id, and nobody sees another's by
  // merely claiming their address.
  const toPerson = database.prepare(
    'SELECT * FROM gym_invitations WHERE user_id = ? OR email = ? ORDER BY created_at DESC, rowid DESC',
  );
  const byToken = database.prepare('SELECT * FROM gym_invitations WHERE token = ?');
  const settle = database.prepare(
    'UPDATE gym_invitations SET status = ?, answered_by = ? WHERE invitation_id = ?',
  );
  // Opens an invitation again whatever became of it: the old answer is cleared and the 14 days
  // start anew. The token stays, so the one handed out before still finds it.
  const send = database.prepare(
    "UPDATE gym_invitations SET status = 'SENT', answered_by = NULL, sent_at = ? WHERE invitation_id = ?",
  );

  const toStored = (row: Record<string, unknown>): StoredOrgInvitation => {
    const sentAt = Number(row.sent_at);
    // Only an open invitation can run out: an accepted one stays accepted however old it is. One
    // sent at time 0 is still open at 1,209,599,999 ms and expired at 1,209,600,000.
    const isOver = row.status === 'SENT' && sentAt + LIFETIME_MS <= now();
    return {
      invitationId: String(row.invitation_id),
      orgId: String(row.org_id),
      token: String(row.token),
      userId: textOrNull(row.user_id),
      email: textOrNull(row.email),
      kind: row.kind as OrgInvitationKindEnum,
      role: row.role as OrgRoleEnum,
      title: textOrNull(row.title),
      message: textOrNull(row.message),
      status: isOver ? 'EXPIRED' : (row.status as MyOrgInvitationStatusEnum),
      invitedBy: textOrNull(row.invited_by),
      answeredBy: textOrNull(row.answered_by),
      createdAt: Number(row.created_at),
      sentAt,
    };
  };
  // Hides an invitation from somebody who is kept apart from its inviter. With no inviter left
  // there is nobody to be apart from, so it stays visible.
  const isApart = (userId: string, inviterId: string | null) =>
    inviterId !== null && openAccess(context).is('apart', userId, inviterId);
  const list = (orgId: string) => ofGym.all(orgId).map(toStored);
  // Null both for no id and for an id without an account, so the readers below have to do without
  // a name.
  const personOf = (userId: string | null) => {
    const account = userId ? findAccount(context, { column: 'user_id', value: userId }) : undefined;
    if (!account) return null;
    const { displayName, profilePhoto } = toCreatorProfile(account);
    return { displayName: displayName ?? '', photoUrl: profilePhoto?.fileUrl ?? null };
  };

  // The two views differ in what they withhold. The invited person gets the token, but the address
  // only as its first letter, dots and the domain. The team gets no token, but sees the whole
  // address when no account is known.
  return {
    list,
    // An expired or settled invitation is found too, so the caller must look at its status before
    // acting on it.
    findByToken: (token: string) => {
      const row = byToken.get(token);
      return row && toStored(row);
    },
    // Searching only the gym's own list means that an id from another gym finds nothing.
    find: (orgId: string, invitationId: string) =>
      list(orgId).find((one) => one.invitationId === invitationId),
    /** What waits for somebody's answer. */
    listFor: ({ userId, email, isConfirmed }: Account) =>
      toPerson
        .all(userId, isConfirmed ? email : null)
        .map(toStored)
        .filter(({ status, invitedBy }) => status === 'SENT' && !isApart(userId, invitedBy)),

    add(invitation: NewInvitation): StoredOrgInvitation {
      const { orgId, kind, role, title, message, invitedBy } = invitation;
      // 18 random bytes make 24 characters of base64url, with no padding and nothing that needs
      // escaping in a URL.
      const token = randomBytes(18).toString('base64url');
      // Exactly one of the two is filled. An invitation by mail has no account id, so nobody is
      // told live about it below.
      const [userId, email] = 'userId' in invitation ? [invitation.userId, null] : [null, invitation.email];
      insert.run(
        randomUUID(),
        orgId,
        token,
        userId,
        email,
        kind,
        role,
        title,
        message,
        invitedBy,
        now(),
        now(),
      );
      // It stands on their Today at once.
      if (userId) onceStored(context, () => context.live.tell(userId, { type: 'gym', orgId }));
      // Read back by its token, so the result has the same form as any later read.
      return toStored(byToken.get(token) ?? {});
    },
    sendAgain: ({ invitationId }: StoredOrgInvitation) => void send.run(now(), invitationId),
    // EXPIRED isn't accepted here, since it follows from the time alone. Leaving out userId stores
    // null as the answerer.
    settle: (
      { invitationId }: StoredOrgInvitation,
      status: 'ACCEPTED' | 'DECLINED' | 'CANCELLED',
      userId: string | null = null,
    ) => void settle.run(status, userId, invitationId),

    /** As the invited person reads it. */
    toInvitation: (one: StoredOrgInvitation): OrgInvitation => ({
      invitationId: one.invitationId,
      token: one.token,
      kind: one.kind,
      status: one.status,
      role: one.role,
      title: one.title,
      message: one.message,
      invitedBy: personOf(one.invitedBy),
      expiresAt: toIso(one.sentAt + LIFETIME_MS),
      maskedEmail: one.email?.replace(/^(.)[^@]*/, '$1•••') ?? null,
      org: toGymOrg(gyms.require(one.orgId)),
    }),
    /** As the team reads it: without the token, by which anybody could accept. */
    toSent: (one: StoredOrgInvitation, staffId: string | null = null): SentOrgInvitation => {
      // Null for an invitation by mail. The name then falls back to the address, and the photo to
      // null.
      const invited = personOf(one.userId);
      // Only DECLINED and EXPIRED are passed on as they are; any other status, ACCEPTED and
      // CANCELLED included, reads as SENT. lastSentAt is given only when the sending is later than
      // the creation.
      return {
        invitationId: one.invitationId,
        kind: one.kind,
        role: one.role,
        title: one.title,
        status: one.status === 'DECLINED' || one.status === 'EXPIRED' ? one.status : 'SENT',
        name: invited?.displayName ?? one.email ?? '',
        photoUrl: invited?.photoUrl ?? null,
        staffId,
        createdAt: toIso(one.createdAt),
        lastSentAt: one.sentAt > one.createdAt ? toIso(one.sentAt) : null,
        expiresAt: toIso(one.sentAt + LIFETIME_MS),
        invitedBy: personOf(one.invitedBy)?.displayName ?? null,
      };
    },
  };
});
