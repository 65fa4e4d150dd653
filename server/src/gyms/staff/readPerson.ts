import { findAccount, toCreatorProfile } from '../../account/accounts.ts';
import type { ServerContext } from '../../context.ts';

/** Somebody as a gym's staff see them: by name and public picture, and nothing else of their account. */
export function readPerson(context: ServerContext, userId: string | null) {
  const account = userId ? findAccount(context, { column: 'user_id', value: userId }) : undefined;
  if (!account) return null;
  const { displayName, userName, profilePhoto } = toCreatorProfile(account);
  return {
    displayName: displayName?.trim() || userName || 'Somebody',
    photoUrl: profilePhoto?.fileUrl ?? null,
  };
}
