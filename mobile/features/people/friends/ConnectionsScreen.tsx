import { getCreatorProfileFollowers } from '@corvanta/shared/src/api/client/getCreatorProfileFollowers.generated';
import { getCreatorProfileFollowing } from '@corvanta/shared/src/api/client/getCreatorProfileFollowing.generated';
import { removeFollower } from '@corvanta/shared/src/api/client/removeFollower.generated';
import type { PublicProfile } from '@corvanta/shared/src/account/PublicProfile';
import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import { useMemo, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { useAlertDialog } from '#/components/dialog/useAlertDialog';
import { ErrorState } from '#/components/feedback/ErrorState';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { EmptyState } from '#/components/kit/EmptyState';
import { LongList } from '#/components/lists/LongList';
import { Separator } from '#/components/rows/Separator';
import { SwipeActionRow } from '#/components/rows/SwipeActionRow';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { getCreatorProfileFollowersQueryKey } from '#/lib/api/hooks/useGetCreatorProfileFollowers.generated';
import { getCreatorProfileFollowingQueryKey } from '#/lib/api/hooks/useGetCreatorProfileFollowing.generated';
import { usePages } from '#/lib/api/usePages';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { ProfileRow } from '../follows/ProfileRow';
import { PeopleSkeleton } from './PeopleSkeleton';

type Side = 'followers' | 'following';

const PAGE_SIZE = 50;
const READERS = {
  followers: { read: getCreatorProfileFollowers, key: getCreatorProfileFollowersQueryKey },
  following: { read: getCreatorProfileFollowing, key: getCreatorProfileFollowingQueryKey },
};

/** Who follows somebody, and whom they follow. */
export function ConnectionsScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const { creatorProfileId, side: opened } = useRootRouteParams<'Connections'>();
  const [side, setSide] = useState<Side>(opened === 'following' ? 'following' : 'followers');
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title={side === 'followers' ? t('Followers') : t('Following')} />
      <View style={styles.tabs}>
        <SegmentedControl
          items={[
            { value: 'followers', label: t('Followers') },
            { value: 'following', label: t('Following') },
          ]}
          value={side}
          onChange={(value) => setSide(value as Side)}
        />
      </View>
      <ConnectionList key={side} creatorProfileId={creatorProfileId} side={side} />
    </View>
  );
}

function ConnectionList({ creatorProfileId, side }: { creatorProfileId: string; side: Side }) {
  const { t } = useLocalization();
  const colors = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  const navigation = useRootStackNavigation();
  const ownId = useAuth().authData?.userInfo?.creatorProfileId;
  const { alertProps, showAlert } = useAlertDialog();
  const { people, isSettled, hasFailed, loadMore, refresh } = useConnections(creatorProfileId, side);
  const [removed, setRemoved] = useState<ReadonlySet<string>>(new Set());
  const [asked, setAsked] = useState<PublicProfile | null>(null);
  const canRemove = side === 'followers' && creatorProfileId === ownId;
  const shown = people.filter((person) => !removed.has(person.creatorProfileId));

  const remove = async ({ creatorProfileId: id }: PublicProfile) => {
    setAsked(null);
    setRemoved((ids) => new Set(ids).add(id));
    try {
      await removeFollower(id);
      await refresh();
    } catch (failure) {
      reportUnexpected(failure);
      setRemoved((ids) => new Set([...ids].filter((one) => one !== id)));
      showAlert({
        title: t('Error'),
        description: t('Could not remove this follower. Please try again.'),
      });
      void refresh();
    }
  };

  const nothing = !isSettled ? (
    <PeopleSkeleton />
  ) : hasFailed ? (
    <ErrorState title={t('The list could not be read')} onRetry={() => void refresh()} />
  ) : (
    <EmptyState
      icon="people-outline"
      title={side === 'followers' ? t('No followers yet') : t('Follows nobody yet')}
      {...(creatorProfileId === ownId && {
        actionLabel: t('Find friends'),
        onAction: () => navigation.navigate('FindFriends'),
      })}
    />
  );

  return (
    <>
      <LongList
        data={shown}
        keyExtractor={(person) => person.creatorProfileId}
        renderItem={({ item }) => {
          const name = getCreatorDisplayName(item, t('Somebody'));
          return (
            <SwipeActionRow
              disabled={!canRemove}
              onSwipeLeft={() => setAsked(item)}
              revealLabel={t('Remove {name}', { name })}
              renderRevealButton={() => (
                <View style={[styles.remove, { backgroundColor: colors.error }]}>
                  <Icon name="trash-outline" size={20} color="onError" />
                  <Text variant="labelSmall" color="onError">
                    {t('Remove')}
                  </Text>
                </View>
              )}
              renderRightIndicator={() => (
                <View style={[styles.removed, { backgroundColor: colors.error }]}>
                  <Icon name="trash" size={20} color="onError" />
                </View>
              )}
              contentBackground={colors.background}
              style={styles.row}
            >
              <ProfileRow person={item} />
            </SwipeActionRow>
          );
        }}
        ItemSeparatorComponent={ConnectionSeparator}
        ListEmptyComponent={<View style={styles.row}>{nothing}</View>}
        contentContainerStyle={{ paddingBottom: bottom + spacing['2xl'] }}
        onEndReached={loadMore}
        onRefresh={refresh}
      />
      <ConfirmDialog
        open={asked !== null}
        title={t('Remove follower?')}
        description={t('This will remove @{name} from your followers.', {
          name: asked?.userName || getCreatorDisplayName(asked, ''),
        })}
        confirmText={t('Remove')}
        destructive
        onConfirm={() => asked && remove(asked)}
        onClose={() => setAsked(null)}
      />
      <AlertDialog {...alertProps} />
    </>
  );
}

const ConnectionSeparator = () => <Separator mx={spacing.lg} />;

/** Page after page; nobody stands twice. */
function useConnections(creatorProfileId: string, side: Side) {
  const { read, key } = READERS[side];
  const {
    pages: { data, error, mutate },
    loadMore,
  } = usePages(
    (page) => key(creatorProfileId, { page, pageSize: PAGE_SIZE }),
    ([, query]) => read(creatorProfileId, query),
  );
  const people = useMemo(() => {
    const all = (data ?? []).flatMap((page) => page.data ?? []);
    return [...new Map(all.map((person) => [person.creatorProfileId, person])).values()];
  }, [data]);
  return {
    people,
    isSettled: data !== undefined || error !== undefined,
    hasFailed: error !== undefined,
    refresh: () => mutate(),
    loadMore,
  };
}

const column: ViewStyle = { ...pageColumn, alignSelf: 'center' };
const styles = StyleSheet.create({
  screen: { flex: 1 },
  tabs: { ...column, paddingBottom: spacing.sm },
  row: column,
  removed: { flex: 1, justifyContent: 'center', alignItems: 'flex-end', paddingRight: spacing.lg },
  remove: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.xs },
});
