import { getPoopCloseFriends } from '@corvanta/shared/src/api/client/getPoopCloseFriends.generated';
import { setPoopCloseFriends } from '@corvanta/shared/src/api/client/setPoopCloseFriends.generated';
import type { PoopCloseFriends } from '@corvanta/shared/src/drops/PoopLog';
import { getMediaAssetImageUrl } from '@corvanta/shared/src/media/mediaAssetImage';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BottomBar } from '#/components/docked/BottomBar';
import { ErrorState } from '#/components/feedback/ErrorState';
import { Problem } from '#/components/feedback/Problem';
import { ChoiceRow } from '#/components/inputs/ChoiceRow';
import { Avatar } from '#/components/kit/Avatar';
import { Bone } from '#/components/kit/Bone';
import { Button } from '#/components/kit/Button';
import { EmptyState } from '#/components/kit/EmptyState';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { getApiErrorDetails } from '#/lib/client/apiErrors';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRevalidatePoopData } from '../poopData';
import { closePoopPane } from '../poopPane';
import { useCloseFriends } from './useCloseFriends';

type CloseFriend = PoopCloseFriends['friends'][number];

/** Who sees what is for close friends. */
export function CloseFriendsPicker({ accent: _accent }: { accent: string }) {
  const { t } = useLocalization();
  const revalidatePoopData = useRevalidatePoopData();
  const { friends, hasFailed, reload } = useCloseFriends();
  const { guard, isBusy } = useSubmitGuard();
  /** What the person has changed of the stored list. */
  const [changed, setChanged] = useState<ReadonlyMap<string, boolean>>(new Map());
  const [error, setError] = useState<string | null>(null);
  if (hasFailed)
    return <ErrorState title={t('Your friends could not be read')} onRetry={() => void reload()} />;
  if (!friends) return <Skeleton />;
  if (friends.length === 0) {
    return (
      <EmptyState
        icon="people-outline"
        title={t('No friends yet')}
        message={t('Friends are people who follow each other.')}
      />
    );
  }
  const isChosen = ({ isCloseFriend, creatorProfile }: CloseFriend) =>
    changed.get(creatorProfile.creatorProfileId) ?? isCloseFriend;
  const toggle = (friend: CloseFriend) => {
    const { creatorProfileId } = friend.creatorProfile;
    const next = new Map(changed);
    if (!next.delete(creatorProfileId)) next.set(creatorProfileId, !isChosen(friend));
    setChanged(next);
  };
  const save = () =>
    guard(async () => {
      setError(null);
      try {
        // Whoever was taken off on another device must not be back.
        const { data } = await getPoopCloseFriends();
        const chosen = data.friends
          .filter(isChosen)
          .map(({ creatorProfile }) => creatorProfile.creatorProfileId);
        await setPoopCloseFriends({ creatorProfileIds: chosen });
      } catch (failure) {
        setError(getApiErrorDetails(failure).message || t('Could not save your close friends.'));
        return;
      }
      revalidatePoopData();
      haptics.success();
      closePoopPane();
    });
  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        {friends.map((friend) => {
          const { creatorProfileId: id, profilePhoto, displayName, userName } = friend.creatorProfile;
          const name = displayName || userName || '';
          return (
            <ChoiceRow
              key={id}
              role="checkbox"
              picture={
                <Avatar uri={getMediaAssetImageUrl(profilePhoto, 120)} name={name} isNamed size={36} />
              }
              label={name || t('Someone')}
              detail={userName ? `@${userName}` : null}
              selected={isChosen(friend)}
              onPress={() => toggle(friend)}
            />
          );
        })}
      </ScrollView>
      <BottomBar>
        {error && <Problem>{error}</Problem>}
        <Button title={t('Save')} size="lg" loading={isBusy} onPress={save} />
      </BottomBar>
    </>
  );
}

const Skeleton = () => (
  <View style={styles.page}>
    {[0, 1, 2, 3].map((key) => (
      <Bone key={key} height={60} borderRadius={16} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  page: { ...pageColumn, gap: spacing.sm, paddingTop: spacing.lg, paddingBottom: spacing['2xl'] },
});
