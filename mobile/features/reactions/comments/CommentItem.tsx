/*
 * Renders one comment as a row: the writer's picture, name and time above the text, and a delete
 * button where the comment allows it. The row changes nothing itself; it passes the comment or the
 * writer's id up to its parent. Times and labels follow the chosen language.
 */
import type { FeedComment } from '@corvanta/shared/src/reactions/FeedComment';
import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import { historyTimestamp } from '@corvanta/shared/src/training/workout/historyWeeks';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { toDeviceLocale } from '#/lib/localization/locales';
import { useLocalization } from '#/lib/localization/useLocalization';

/**
 * Both callbacks should keep their identity between renders: `memo` compares props shallowly, and
 * a new function would render each row again.
 */
interface CommentItemProps {
  comment: FeedComment;
  onDelete: (comment: FeedComment) => void;
  onOpenProfile: (creatorProfileId: string) => void;
}

export const CommentItem = memo(function CommentItem({ comment, onDelete, onOpenProfile }: CommentItemProps) {
  const { t, language } = useLocalization();
  const { creatorProfile, createdAt, text, canDelete } = comment;
  // Can be empty, in which case the picture stays but can't be pressed. The check inside `onPress`
  // also narrows the type for `onOpenProfile`.
  const { creatorProfileId } = creatorProfile;
  // Used for the label, the picture and the heading alike, so a writer without a name is
  // "Somebody" in all three.
  const name = getCreatorDisplayName(creatorProfile, t('Somebody'));
  return (
    <View style={styles.row}>
      <PressableOpacity
        accessibilityLabel={t("Open {name}'s profile", { name })}
        disabled={!creatorProfileId}
        hitSlop={4}
        onPress={() => creatorProfileId && onOpenProfile(creatorProfileId)}
        style={styles.face}
      >
        <Avatar
          uri={creatorProfile.profilePhoto?.fileUrl}
          thumbHash={creatorProfile.profilePhoto?.thumbHash}
          name={name}
          isNamed
          size={36}
        />
      </PressableOpacity>
      <View style={styles.texts}>
        <View style={styles.head}>
          <Text variant="labelSmall" numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          <Text variant="bodySmall" color="textTertiary">
            {historyTimestamp(createdAt, t, toDeviceLocale(language))}
          </Text>
        </View>
        <Text>{text}</Text>
      </View>
      {canDelete && (
        <IconHitboxButton accessibilityLabel={t('Delete comment')} onPress={() => onDelete(comment)}>
          <Icon name="trash-outline" size={18} color="textTertiary" />
        </IconHitboxButton>
      )}
    </View>
  );
});

/**
 * `texts` takes the width that is left, which keeps the delete button at the edge. Only `name` may
 * shrink, so a long one is cut to its single line before the time is pushed out. `face` stays at
 * the top beside a long comment.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.md, paddingVertical: spacing.sm },
  face: { alignSelf: 'flex-start' },
  texts: { flex: 1, gap: 2 },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  name: { flexShrink: 1 },
});
