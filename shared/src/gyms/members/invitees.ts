import { isEmailAddress } from '../../account/contact.ts';
import type { InvitationFailure } from '../team/OrgTeam.ts';

/** Somebody who is about to be invited: an account, or an address. */
export type Invitee =
  | { key: string; kind: 'user'; userId: string; name: string; photoUrl: string | null }
  | { key: string; kind: 'email'; email: string };

export const emailInvitee = (address: string): Invitee => {
  const email = address.trim().toLowerCase();
  return { key: `email:${email}`, kind: 'email', email };
};

export const inviteeLabel = (invitee: Invitee) => (invitee.kind === 'user' ? invitee.name : invitee.email);

export const addInvitee = (invitees: readonly Invitee[], added: Invitee): Invitee[] =>
  invitees.some(({ key }) => key === added.key) ? [...invitees] : [...invitees, added];

export const removeInvitee = (invitees: readonly Invitee[], key: string) =>
  invitees.filter((invitee) => invitee.key !== key);

export const failureFor = (invitee: Invitee, failures: readonly InvitationFailure[]): string | null =>
  failures.find(({ userId, email }) =>
    invitee.kind === 'user' ? userId === invitee.userId : email?.toLowerCase() === invitee.email,
  )?.reason ?? null;

/** Those who weren't invited. An address that stood in the field and failed joins them, so that it isn't lost with the text. */
export function keepFailed(
  invitees: readonly Invitee[],
  query: string,
  failures: readonly InvitationFailure[],
): Invitee[] {
  const all = isEmailAddress(query) ? addInvitee(invitees, emailInvitee(query)) : invitees;
  return all.filter((invitee) => failureFor(invitee, failures) !== null);
}

export const summarizeInvitees = (invitees: readonly Invitee[]) => ({
  count: invitees.length,
  emails: invitees.flatMap((invitee) => (invitee.kind === 'email' ? [invitee.email] : [])),
  userIds: invitees.flatMap((invitee) => (invitee.kind === 'user' ? [invitee.userId] : [])),
});
