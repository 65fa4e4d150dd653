import { type Phrase, phrase } from '../../localization/phrase.ts';
import { agoLabel, untilLabel } from '../agoLabel.ts';
import type { OrgRoleEnum } from '../../api/valueSets/orgRoleEnum.generated.ts';
import type { OrgInvitation, OrgViewer } from '../LiveOrg.ts';
import { ORG_ROLES } from './orgRoles.table.ts';
import type { SentOrgInvitation } from './OrgTeam.ts';

type Invitation = Pick<OrgInvitation, 'kind' | 'role' | 'title' | 'invitedBy' | 'expiresAt' | 'maskedEmail'>;

const SEATS = {
  OWNER: { asInvited: phrase('as the owner'), seat: phrase('You’re the owner here') },
  ADMIN: { asInvited: phrase('as an admin'), seat: phrase('You’re an admin here') },
  COACH: { asInvited: phrase('as a coach'), seat: phrase('You’re a coach here') },
  FRONT_DESK: { asInvited: phrase('to run the front desk'), seat: phrase('You run the front desk here') },
} satisfies Record<OrgRoleEnum, { asInvited: Phrase; seat: Phrase }>;

/** A role that a newer server has made up reads as a coach. */
const known = (role: OrgRoleEnum) => (Object.hasOwn(SEATS, role) ? role : 'COACH');

/** Which seat somebody has at a gym. */
export const staffSeatLine = ({ role }: Pick<OrgViewer, 'role'>): Phrase =>
  role ? SEATS[known(role)].seat : phrase('You can open it as a Corvanta admin');

/** Where an invitation stands, for those who sent it. */
export function staffInvitationLine(
  sent: Pick<SentOrgInvitation, 'status' | 'createdAt' | 'lastSentAt' | 'expiresAt' | 'invitedBy'>,
  now = Date.now(),
): Phrase {
  if (sent.status === 'DECLINED') return phrase('Said no thanks');
  if (sent.status === 'EXPIRED') {
    return phrase('Expired {ago}. Send it again to reopen it.', { ago: agoLabel(sent.expiresAt, now) });
  }
  const ago = agoLabel(sent.lastSentAt ?? sent.createdAt, now);
  const until = untilLabel(sent.expiresAt, now);
  return sent.invitedBy
    ? phrase('Sent {ago} by {name} · expires {until}', { ago, name: sent.invitedBy, until })
    : phrase('Sent {ago} · expires {until}', { ago, until });
}

/** What it is about, on Today. */
export function todayInvitationLine({ kind, role, invitedBy }: Invitation): Phrase {
  const name = invitedBy?.displayName;
  if (kind === 'OWNERSHIP') {
    return name
      ? phrase('{name} wants to hand the gym to you', { name })
      : phrase('The gym is offered to you');
  }
  const as = SEATS[known(role)].asInvited;
  return name
    ? phrase('{name} wants you on the team {as}', { name, as })
    : phrase('You’re invited onto the team {as}', { as });
}

/** The sentence that begins with whoever invites. */
export function invitationAsk({ kind, role, title, invitedBy }: Invitation): Phrase {
  const name = invitedBy?.displayName ?? phrase('The gym');
  if (kind === 'OWNERSHIP') return phrase('{name} wants to hand the gym over to you.', { name });
  const as = SEATS[known(role)].asInvited;
  return title
    ? phrase('{name} invited you {as}, {title}.', { name, as, title })
    : phrase('{name} invited you {as}.', { name, as });
}

/** What accepting means. */
export function invitationSmallPrint({ kind, role, invitedBy }: Invitation): Phrase {
  if (kind === 'OWNERSHIP') {
    return phrase('{name} stays on as an admin once you accept.', {
      name: invitedBy?.displayName ?? phrase('The current owner'),
    });
  }
  const { never } = ORG_ROLES[known(role)];
  return never
    ? phrase('{never} Joining never shares your own training with the gym.', { never })
    : phrase('Joining never shares your own training with the gym.');
}

/** Why an invitation can't be answered any more. Null while it can. */
export function invitationOverLine({ status }: Pick<OrgInvitation, 'status'>): Phrase | null {
  switch (status) {
    case 'ACCEPTED':
      return phrase('This invitation has been accepted already.');
    case 'CANCELLED':
      return phrase('The gym has taken this invitation back.');
    case 'DECLINED':
      return phrase('This invitation was declined. The gym can send it again.');
    case 'EXPIRED':
      return phrase('This invitation has run out. The gym can send it again.');
    case 'SENT':
    case undefined:
  }
  return null;
}

export function invitationFootnote({ expiresAt, maskedEmail }: Invitation, now = Date.now()): Phrase {
  const until = untilLabel(expiresAt, now);
  return maskedEmail
    ? phrase('Expires {until} · Sent to {address}', { until, address: maskedEmail })
    : phrase('Expires {until}', { until });
}
