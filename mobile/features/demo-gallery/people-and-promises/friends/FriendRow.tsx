/*
 * Shows one friend with avatar, contact name, latest activity and a follow pill, and adds a note
 * while that friend is followed. The row holds no follow state: a press goes up through onToggle
 * and comes back as the followed prop. Entering and layout animations are left out when reduced
 * motion is on.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeInDown, LinearTransition } from 'react-native-reanimated';
import { Avatar } from '#/components/kit/Avatar';
import { RecordBadge } from '#/components/pill/RecordBadge';
import { Separator } from '#/components/rows/Separator';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { ACCENT_FRIENDS } from './accents';
import { FollowPill } from './FollowPill';
import type { MockFriend } from './friends.table';

interface FriendRowProps {
  friend: MockFriend;
  /**
   * Zero-based position in the list, which staggers the entrance by 45 ms a row: index 0 starts at
   * once, and index 4 waits 180 ms and finishes at 460 ms.
   */
  index: number;
  followed: boolean;
  /**
   * Leaves out the separator, so that no line is drawn under the final row.
   */
  isLast: boolean;
  onToggle: () => void;
}

export function FriendRow({ friend, index, followed, isLast, onToggle }: FriendRowProps) {
  // When this is true, the spreads below add nothing, and rows and notes appear in place.
  // Otherwise the layout transition also smooths the shift of the rows beneath when a note opens
  // or closes.
  const reducedMotion = useReducedMotion();
  // A friend without a streak has undefined here, and that alone hides it on the avatar; a streak
  // of 0 would still count as present.
  const { name, uri, contact, mutuals, activity, activityIcon, isPR, streak } = friend;
  return (
    <Animated.View
      {...(!reducedMotion && {
        entering: FadeInDown.delay(45 * index).duration(280),
        layout: LinearTransition.duration(220),
      })}
    >
      <View style={styles.row}>
        <Avatar
          name={name}
          uri={uri}
          isNamed
          size={46}
          showStreak={streak !== undefined}
          streakCount={streak}
        />
        <View style={styles.grow}>
          <Text variant="label" numberOfLines={1}>
            {name}
          </Text>
          <Text variant="caption" color="textSecondary" numberOfLines={2}>
            In your contacts as {contact} · {mutuals} mutual
          </Text>
          <View style={styles.activity}>
            <Icon name={activityIcon} size={14} color={followed ? ACCENT_FRIENDS : 'textTertiary'} />
            <Text variant="bodySmall" numberOfLines={1} style={styles.shrink}>
              {activity}
            </Text>
            {isPR && <RecordBadge />}
          </View>
        </View>
        <FollowPill followed={followed} name={name} onPress={onToggle} />
      </View>
      {followed && (
        <Animated.View {...(!reducedMotion && { entering: FadeIn.duration(200) })} style={styles.note}>
          <Icon name="arrow-forward" size={14} color={ACCENT_FRIENDS} />
          <Text variant="bodySmall" color="textSecondary">
            Their next session lands in your feed.
          </Text>
        </Animated.View>
      )}
      {!isLast && <Separator />}
    </Animated.View>
  );
}

/**
 * The note's left padding repeats the avatar size of 46 plus the row gap, which lines the note up
 * with the name. Change it together with either of those.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 84,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingVertical: spacing.sm,
  },
  grow: { flex: 1, gap: 2 },
  activity: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  shrink: { flexShrink: 1 },
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    paddingLeft: 46 + spacing.md,
    paddingBottom: spacing.md,
  },
});
