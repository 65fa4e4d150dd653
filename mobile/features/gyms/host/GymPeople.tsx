import { gymPeople } from '@corvanta/shared/src/people/friendSuggestions';
import { Text } from '#/components/type/Text';
import { chatStore } from '#/features/chat/store/chatStore';
import { PeopleSkeleton } from '#/features/people/friends/PeopleSkeleton';
import { ProfileRow } from '#/features/people/follows/ProfileRow';
import { useStorePart } from '#/hooks/useStorePart';
import { useGetBuddyLeaderboard } from '#/lib/api/hooks/useGetBuddyLeaderboard.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';

/** Some of those who train in the same gym, to follow them. */
export function GymPeople() {
  const { t } = useLocalization();
  const ownId = useAuth().authData?.userInfo?.creatorProfileId ?? null;
  const blockedIds = useStorePart(chatStore, ({ blockedUserIds }) => blockedUserIds);
  const { data, error } = useGetBuddyLeaderboard({ period: 'week', feedType: 'gym' });
  if (!data && !error) return <PeopleSkeleton count={2} />;
  const others = data?.data.filter(({ userId }) => !userId || !blockedIds.includes(userId));
  const people = gymPeople(others, ownId);
  if (people.length === 0) {
    return <Text color="textSecondary">{t('Nobody else from your gym is here yet.')}</Text>;
  }
  return people.map((person) => <ProfileRow key={person.creatorProfileId} person={person} />);
}
