import type { ServerContext } from '../context.ts';
import { Refusal } from '../api/refusal.ts';
import { type Account, findAccount } from './accounts.ts';
import { openPreparedProfiles } from './preparedProfiles.ts';

/** Whoever has taken over a prepared profile is found by its old id, too. */
function findClaimer(context: ServerContext, creatorProfileId: string): Account | undefined {
  const value = openPreparedProfiles(context).find(creatorProfileId)?.claimedBy;
  return value ? findAccount(context, { column: 'user_id', value }) : undefined;
}

export const unknownProfile = () => new Refusal(404, 'This person is not there.', 'unknown_profile');

/**
 * Finds somebody by their profile's id, their own id, or their handle, with or without "@". "me" is the caller. Who
 * hasn't confirmed a contact counts as missing.
 */
export function requirePerson(context: ServerContext, callerId: string, identifier: string): Account {
  const person =
    identifier === 'me'
      ? findAccount(context, { column: 'user_id', value: callerId })
      : (findAccount(context, { column: 'creator_profile_id', value: identifier }) ??
        findAccount(context, { column: 'user_id', value: identifier }) ??
        findAccount(context, { column: 'user_name', value: identifier.replace(/^@/, '') }) ??
        findClaimer(context, identifier));
  if (!person?.isConfirmed) throw unknownProfile();
  return person;
}
