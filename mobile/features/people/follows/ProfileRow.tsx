import type { PublicProfile } from '@corvanta/shared/src/account/PublicProfile';
import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import { formatFollowerCount } from '@corvanta/shared/src/units/formatters';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { FollowButton } from './FollowButton';
import { PersonRow } from './PersonRow';
import { useFollow } from './useFollow';

/** Somebody with how many follow them, and the way to join these. */
export function ProfileRow({ person }: { person: PublicProfile }) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { creatorProfileId, profilePhoto, userName } = person;
  const name = getCreatorDisplayName(person, t('Somebody'));
  const { added } = useFollow(person);
  const followers = formatFollowerCount(person.followerCount == null ? null : person.followerCount + added);
  return (
    <PersonRow
      name={name}
      avatarUrl={profilePhoto?.fileUrl}
      thumbHash={profilePhoto?.thumbHash}
      isVerified={person.creatorProfileType === 'verified'}
      subtitle={[userName && `@${userName}`, followers && t(followers)].filter(Boolean).join(' · ')}
      onPress={() => navigation.push('CreatorProfile', { creatorProfileId, initialProfile: person })}
    >
      <FollowButton person={person} name={name} />
    </PersonRow>
  );
}
