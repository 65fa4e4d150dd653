import { StyleSheet, View } from 'react-native';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { PlayGroupButton } from '../PlayGroupButton';
import type { GroupContext } from './sortableItems';

interface GroupHeaderProps {
  context: GroupContext;
  showIntervalStart: boolean;
  onToggleGroupCollapsed: (groupId: number, isCollapsed: boolean) => void;
  onStartIntervalGroup: (groupId: number) => void;
}

/** Names a group above its first exercise, plays it and folds its cards. */
export function GroupHeader({
  context: { groupId, groupName, groupColor, groupExerciseCount, isCollapsed },
  showIntervalStart,
  onToggleGroupCollapsed,
  onStartIntervalGroup,
}: GroupHeaderProps) {
  const { t } = useLocalization();
  if (groupId === null) return null;
  return (
    <View style={styles.header}>
      <Icon name="link" size={18} color={groupColor ?? 'text'} />
      <Text variant="label" numberOfLines={1} style={styles.name}>
        {groupName} · {groupExerciseCount}
      </Text>
      {showIntervalStart && <PlayGroupButton onPress={() => onStartIntervalGroup(groupId)} />}
      <IconHitboxButton
        accessibilityLabel={isCollapsed ? t('Unfold the group') : t('Fold the group')}
        accessibilityState={{ expanded: !isCollapsed }}
        onPress={() => onToggleGroupCollapsed(groupId, !isCollapsed)}
        style={styles.fold}
      >
        <Icon name={isCollapsed ? 'chevron-down' : 'chevron-up'} size={20} color="textSecondary" />
      </IconHitboxButton>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.sm,
    paddingBottom: spacing.sm,
  },
  name: { flex: 1 },
  fold: { width: 32, height: 36 },
});
