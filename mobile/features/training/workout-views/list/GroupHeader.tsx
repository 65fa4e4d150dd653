import {
  buildIntervalSessionBlueprint,
  formatIntervalSummary,
} from '@corvanta/shared/src/training/intervals/blueprint';
import { StyleSheet, View } from 'react-native';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useWorkoutEntries } from '#/features/training/active-workout/WorkoutEntries';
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
  const summary = useIntervalSummary(groupId);
  if (groupId === null) return null;
  return (
    <View style={styles.header}>
      <Icon name="link" size={18} color={groupColor ?? 'text'} />
      <View style={styles.name}>
        <Text variant="label" numberOfLines={1}>
          {groupName} · {groupExerciseCount}
        </Text>
        {summary && (
          <Text variant="bodySmall" color="textSecondary">
            {summary}
          </Text>
        )}
      </View>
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

/** How a group with timed sets goes, such as "8 × 0:40 · 0:20 rest · 10 min". */
function useIntervalSummary(groupId: number | null): string | null {
  const { t } = useLocalization();
  return useWorkoutEntries((entries) => {
    const group = entries.filter(({ exerciseGroupId }) => exerciseGroupId === groupId);
    const blueprint = buildIntervalSessionBlueprint(group, null, group[0]?.exerciseGroupType);
    return blueprint && t(formatIntervalSummary(blueprint));
  });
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
