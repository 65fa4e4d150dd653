import { describeSuggestionReason } from '@corvanta/shared/src/people/friendSuggestions';
import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SearchInput } from '#/components/inputs/SearchInput';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { FollowButton } from '#/features/people/follows/FollowButton';
import { PersonRow } from '#/features/people/follows/PersonRow';
import { PeopleSkeleton } from '#/features/people/friends/PeopleSkeleton';
import { useFriendSuggestions } from '#/features/people/friends/useFriendSuggestions';
import { usePeopleSearch } from '#/features/people/friends/usePeopleSearch';
import { useGetCreatorProfiles } from '#/lib/api/hooks/useGetCreatorProfiles.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { StyledCard } from '../../kit/StyledCard';

const MOST_ROWS = 8;

/** People to train with: those whom the person may know, and others by their name. */
export function FriendsStep() {
  const { t } = useLocalization();
  const ownId = useAuth().authData?.userInfo.creatorProfileId ?? null;
  const [text, setText] = useState('');
  const search = usePeopleSearch(text);
  const { suggestions } = useFriendSuggestions({ enabled: true, ownCreatorProfileId: ownId });
  const { data: everybody, error } = useGetCreatorProfiles({ pageSize: 30 });
  const isSearch = text.trim() !== '';

  // Who is followed stays where they are: nothing jumps away under the finger.
  const known = isSearch ? [] : suggestions;
  const knownIds = new Set([ownId, ...known.map(({ match }) => match.creatorProfileId)]);
  const others = (isSearch ? search.people : (everybody?.data ?? [])).filter(
    ({ creatorProfileId }) => !knownIds.has(creatorProfileId),
  );
  const isWaiting = isSearch ? search.isSearching : !everybody && !error;
  return (
    <View style={styles.step}>
      <SearchInput value={text} onChangeText={setText} placeholder={t('Name or @handle')} />
      <StyledCard style={styles.people}>
        {known.slice(0, MOST_ROWS).map((suggestion) => {
          const { match, followsYou } = suggestion;
          const reason = describeSuggestionReason(suggestion);
          return (
            <PersonRow
              key={match.creatorProfileId}
              name={match.displayName}
              avatarUrl={match.avatarUrl}
              isVerified={match.isVerified}
              subtitle={reason ? t(reason) : undefined}
            >
              <FollowButton
                person={{ creatorProfileId: match.creatorProfileId, followsYou }}
                name={match.displayName}
              />
            </PersonRow>
          );
        })}
        {others.slice(0, MOST_ROWS - Math.min(MOST_ROWS, known.length)).map((person) => {
          const name = getCreatorDisplayName(person, t('Somebody'));
          return (
            <PersonRow
              key={person.creatorProfileId}
              name={name}
              avatarUrl={person.profilePhoto?.fileUrl}
              thumbHash={person.profilePhoto?.thumbHash}
              isVerified={person.creatorProfileType === 'verified'}
              subtitle={person.userName ? `@${person.userName}` : undefined}
            >
              <FollowButton person={person} name={name} />
            </PersonRow>
          );
        })}
        {known.length + others.length === 0 &&
          (isWaiting ? (
            <PeopleSkeleton />
          ) : (
            <Text color="textSecondary" align="center" style={styles.nobody}>
              {isSearch
                ? t('Nobody is called that.')
                : t('Nobody is here yet. You can invite friends from your profile.')}
            </Text>
          ))}
      </StyledCard>
    </View>
  );
}

const styles = StyleSheet.create({
  step: { gap: spacing.md },
  people: { paddingHorizontal: spacing.md },
  nobody: { paddingVertical: spacing.xl },
});
