import { GROUP_TYPE_NAMES } from '@corvanta/shared/src/training/workout/groupTypeNames';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { getNetExerciseCount } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ExerciseCard } from './exercises/ExerciseCard';
import { type ExerciseItem, toExerciseItems } from './exercises/exerciseItems';

/** What a workout is made of. */
export function ExerciseList({ workout }: { workout: Workout }) {
  const { t } = useLocalization();
  const items = useMemo(() => toExerciseItems(workout), [workout]);
  const count = getNetExerciseCount(
    items.flatMap((item) => (item.type === 'group' ? item.entries : item.entry)),
  );
  const isWorkoutLog = workout.workoutType === 'Log';
  if (items.length === 0) return null;
  return (
    <View style={styles.list}>
      {count > 0 && (
        <Text variant="labelSmall" color="textSecondary">
          {count === 1 ? t('1 EXERCISE') : t('{count} EXERCISES', { count })}
        </Text>
      )}
      {items.map((item) =>
        item.type === 'group' ? (
          <ExerciseGroupCard key={item.key} group={item} isWorkoutLog={isWorkoutLog} />
        ) : (
          <ExerciseCard key={item.key} entry={item.entry} isWorkoutLog={isWorkoutLog} />
        ),
      )}
    </View>
  );
}

interface ExerciseGroupCardProps {
  group: Extract<ExerciseItem, { type: 'group' }>;
  isWorkoutLog: boolean;
}

/** Exercises that are done together, along one line. */
function ExerciseGroupCard({ group, isWorkoutLog }: ExerciseGroupCardProps) {
  const { t } = useLocalization();
  const { primary } = useThemeColors();
  const { groupName, groupType, entries } = group;
  return (
    <View style={[styles.group, { borderColor: primary }]}>
      <View style={styles.groupHead}>
        <Icon name="link" size={18} color="primary" />
        <Text variant="label" numberOfLines={1}>
          {groupName ?? t(GROUP_TYPE_NAMES[groupType])} · {entries.length}
        </Text>
      </View>
      {entries.map((entry, index) => (
        <ExerciseCard key={index} entry={entry} isWorkoutLog={isWorkoutLog} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: spacing.md },
  group: { gap: spacing.md, paddingLeft: spacing.md, borderLeftWidth: 3, borderRadius: 3 },
  groupHead: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
});
