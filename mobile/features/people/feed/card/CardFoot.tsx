import type { FeedItem } from '@corvanta/shared/src/people/FeedItem';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ClapButton } from '#/features/reactions/claps/ClapButton';
import { useFeedClaps } from '#/features/reactions/claps/useFeedClaps';
import { useShareFeedItem } from './useShareFeedItem';

interface CardFootProps {
  feedItem: FeedItem;
  isOwner: boolean;
  /** Nobody can cheer what the server doesn't have. */
  isWaiting: boolean;
  onOpenComments: () => void;
}

const KINDS = { WORKOUT: 'workout', ACTIVITY: 'activity' } as const;

/** To cheer, to talk and to pass it on. */
export function CardFoot({ feedItem, isOwner, isWaiting, onOpenComments }: CardFootProps) {
  const { t } = useLocalization();
  const colors = useThemeColors();
  const { feedItemId = '', feedItemType, userClaps = 0, totalClaps = 0, commentCount = 0 } = feedItem;
  const share = useShareFeedItem(feedItem);
  const claps = useFeedClaps({
    clapTargetId: feedItemId,
    clapKind: feedItemType === 'WORKOUT' || feedItemType === 'ACTIVITY' ? KINDS[feedItemType] : 'post',
    initialUserClaps: userClaps,
    initialTotalClaps: totalClaps,
    canClap: !isOwner && !isWaiting && feedItemId !== '',
  });
  return (
    <View style={styles.row}>
      <ClapButton
        claps={claps}
        idleColor={colors.textSecondary}
        activeColor={colors.primary}
        accessibilityLabel={t('Give a high five. {count} so far', { count: claps.totalClaps })}
      />
      <PressableOpacity
        accessibilityLabel={t('Comments: {count}', { count: commentCount })}
        disabled={isWaiting || feedItemId === ''}
        onPress={onOpenComments}
        style={styles.button}
      >
        <Icon name="chatbubble-outline" size={20} color="textSecondary" />
        {commentCount > 0 && (
          <Text variant="labelSmall" color="textSecondary">
            {commentCount}
          </Text>
        )}
      </PressableOpacity>
      <View style={styles.room} />
      {share && (
        <PressableOpacity accessibilityLabel={t('Share')} onPress={share} style={styles.button}>
          <Icon name="share-outline" size={20} color="textSecondary" />
        </PressableOpacity>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    paddingHorizontal: spacing.sm,
    paddingBottom: spacing.sm,
  },
  button: {
    minWidth: 44,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 10,
  },
  room: { flex: 1 },
});
