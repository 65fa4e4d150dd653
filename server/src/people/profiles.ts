import type { PublicProfile } from '@corvanta/shared/src/creator/PublicProfile';
import { type Account, findAccount, toCreatorProfile } from '../account/accounts.ts';
import type { ServerContext } from '../context.ts';
import { Refusal } from '../refusal.ts';
import { openFollows } from './follows.ts';

/** People as others see them. */
export function openProfiles(context: ServerContext) {
  const follows = openFollows(context);

  return {
    /** Finds a person. "me" is the caller. People who haven't confirmed their contact count as missing. */
    requirePerson(userId: string, creatorProfileId: string): Account {
      const person =
        creatorProfileId === 'me'
          ? findAccount(context, { column: 'user_id', value: userId })
          : findAccount(context, { column: 'creator_profile_id', value: creatorProfileId });
      if (!person?.isConfirmed) throw new Refusal(404, 'This person is not there.', 'unknown_profile');
      return person;
    },

    toPublicProfile: (userId: string, person: Account): PublicProfile => ({
      ...toCreatorProfile(person),
      creatorProfileId: person.creatorProfileId,
      userId: person.userId,
      followerCount: follows.count(person.userId, 'followers'),
      followingCount: follows.count(person.userId, 'following'),
      isFollowing: follows.isFollowing(userId, person.userId),
      followsYou: follows.isFollowing(person.userId, userId),
    }),
  };
}
