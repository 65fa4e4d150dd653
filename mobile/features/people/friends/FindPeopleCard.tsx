import {
  currentStep,
  describeSuggestionReason,
  type FindPeopleStep,
  nextStep,
  previousStep,
  shouldShowFindPeople,
  stepsFor,
} from '@corvanta/shared/src/people/friendSuggestions';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useGetBuddyLeaderboard } from '#/lib/api/hooks/useGetBuddyLeaderboard.generated';
import { useGetCreatorProfiles } from '#/lib/api/hooks/useGetCreatorProfiles.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { FollowButton } from '../follows/FollowButton';
import { PersonRow } from '../follows/PersonRow';
import { ProfileRow } from '../follows/ProfileRow';
import { findPeopleGym } from './findPeopleGym';
import { findPeopleRecord } from './findPeopleRecord';
import { dismissedPeople } from './friendSuggestions';
import { InviteSheet } from './InviteSheet';
import { useFriendSuggestions } from './useFriendSuggestions';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const MOST_SHOWN = 3;

/** Whoever follows as many has found their way. */
const FEW_FRIENDS = 3;
const WEEK = { period: 'week', feedType: 'following' };

/** Whether the feed still leads the person to others. */
export function useIsFindingPeople(onMainFeed: boolean): boolean {
  const record = useExternalStore(findPeopleRecord);
  const { gymsReady } = findPeopleGym.use();
  // The board has the person and all whom they follow, and the feed has read it anyway.
  const people = useGetBuddyLeaderboard(WEEK).data?.data;
  const isAlone = people !== undefined && people.length - 1 < FEW_FRIENDS;
  return isAlone && shouldShowFindPeople({ record, onMainFeed, gymsReady });
}

/** Leads new people to others, a step at a time. */
export function FindPeopleCard() {
  const { t } = useLocalization();
  const record = useExternalStore(findPeopleRecord);
  const { GymPeople } = findPeopleGym.use();
  if (!record) return null;
  const steps = stepsFor({ hasGym: GymPeople !== undefined });
  const step = currentStep(record, steps) ?? 'people';
  const goTo = (next: FindPeopleStep | null) =>
    void findPeopleRecord
      .update(() => ({ status: next ? 'pending' : 'done', step: next ?? step }))
      .catch(reportUnexpected);
  const before = previousStep(step, steps);
  const after = nextStep(step, steps);
  const titles = {
    gym: t('People from your gym'),
    invite: t('Bring a friend along'),
    people: t('People you may know'),
  };
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <Text variant="h4" style={styles.grow}>
          {titles[step]}
        </Text>
        <IconHitboxButton accessibilityLabel={t('Not now')} onPress={() => goTo(null)}>
          <Icon name="close" size={20} color="textTertiary" />
        </IconHitboxButton>
      </View>
      {step === 'gym' && GymPeople && <GymPeople />}
      {step === 'invite' && <InviteStep />}
      {step === 'people' && <PeopleStep />}
      <View style={styles.foot}>
        {before && (
          <PressableOpacity onPress={() => goTo(before)} style={styles.word}>
            <Text variant="label" color="textSecondary">
              {t('Back')}
            </Text>
          </PressableOpacity>
        )}
        <View style={styles.grow} />
        <PressableOpacity onPress={() => goTo(after)} style={styles.word}>
          <Text variant="label" color="primaryText">
            {after ? t('Next') : t('Done')}
          </Text>
        </PressableOpacity>
      </View>
    </Card>
  );
}

function InviteStep() {
  const { t } = useLocalization();
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Text color="textSecondary">{t('It is easier to keep going when somebody notices.')}</Text>
      <Button
        variant="secondary"
        icon="share-outline"
        title={t('Invite friends')}
        onPress={() => setIsOpen(true)}
      />
      <InviteSheet contact={null} visible={isOpen} onClose={() => setIsOpen(false)} />
    </>
  );
}

function PeopleStep() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const ownCreatorProfileId = useAuth().authData?.userInfo?.creatorProfileId;
  const { suggestions } = useFriendSuggestions({ enabled: true, ownCreatorProfileId });
  const isNobodyKnown = suggestions.length === 0;
  const everybody = useGetCreatorProfiles({ pageSize: 30 }, { shouldFetch: isNobodyKnown }).data?.data ?? [];
  const dismissed = useExternalStore(dismissedPeople);
  const strangers = everybody.filter(
    ({ creatorProfileId, isFollowing }) =>
      creatorProfileId !== ownCreatorProfileId && !isFollowing && !dismissed.includes(creatorProfileId),
  );
  return (
    <>
      {suggestions.slice(0, MOST_SHOWN).map((suggestion) => {
        const { match, followsYou } = suggestion;
        const { creatorProfileId, displayName } = match;
        const reason = describeSuggestionReason(suggestion);
        return (
          <PersonRow
            key={creatorProfileId}
            name={displayName}
            avatarUrl={match.avatarUrl}
            isVerified={match.isVerified}
            subtitle={reason ? t(reason) : undefined}
            onPress={() => navigation.navigate('CreatorProfile', { creatorProfileId })}
          >
            <FollowButton person={{ creatorProfileId, followsYou }} name={displayName} />
          </PersonRow>
        );
      })}
      {isNobodyKnown &&
        strangers
          .slice(0, MOST_SHOWN)
          .map((person) => <ProfileRow key={person.creatorProfileId} person={person} />)}
      <Button
        variant="secondary"
        icon="search-outline"
        title={t('Find friends')}
        onPress={() => navigation.navigate('FindFriends')}
      />
    </>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  head: { flexDirection: 'row', alignItems: 'center' },
  foot: { flexDirection: 'row', marginBottom: -spacing.sm },
  grow: { flex: 1 },
  word: { minHeight: 44, minWidth: 44, justifyContent: 'center' },
});
