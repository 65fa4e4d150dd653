import { getExerciseThumbLookup, nameEntry } from '@corvanta/shared/src/training/workout/entryMedia';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { getCountableWorkoutExercises } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { PillBadge } from '#/components/pill/PillBadge';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { EntryPicture } from '#/components/thumbnails/EntryPicture';
import { useLocalization } from '#/lib/localization/useLocalization';

interface WorkoutDayCardProps {
  day: Workout;
  dayIndex: number;
  isCompleted: boolean;
  isCurrent: boolean;
  isSkipped: boolean;
  /** Absent for a day without a workout of its own. */
  onPress: (() => void) | undefined;
}

const MOST_PICTURES = 4;

/** A day of a program with its exercises. */
export function WorkoutDayCard({ day, dayIndex, onPress, ...state }: WorkoutDayCardProps) {
  const { t } = useLocalization();
  const colors = useThemeColors();
  const exercises = getCountableWorkoutExercises(day.workoutData ?? []);
  const title = day.workoutTitle?.trim() || t('Workout');
  const dayLabel = t('Day {n}', { n: day.dayNumber ?? dayIndex + 1 });
  return (
    <Card
      onPress={onPress}
      accessibilityLabel={onPress && `${dayLabel}. ${title}`}
      style={state.isCurrent && { borderColor: colors.primaryButton, borderWidth: 2 }}
    >
      <View style={styles.head}>
        <View style={styles.texts}>
          <Text variant="caption" color="textTertiary">
            {dayLabel}
          </Text>
          <Text variant="h4" numberOfLines={2}>
            {title}
          </Text>
        </View>
        <DayMark {...state} />
      </View>
      {exercises.length > 0 && (
        <View style={styles.exercises}>
          {exercises.slice(0, MOST_PICTURES).map((entry, index) => (
            <EntryPicture
              key={`${entry.exerciseCode}-${index}`}
              lookup={getExerciseThumbLookup(entry)}
              pending={false}
              size={40}
            />
          ))}
          <Text variant="bodySmall" color="textSecondary" numberOfLines={2} style={styles.texts}>
            {exercises.map((entry) => nameEntry(entry, t)).join(', ')}
          </Text>
        </View>
      )}
    </Card>
  );
}

function DayMark({
  isCompleted,
  isCurrent,
  isSkipped,
}: Omit<WorkoutDayCardProps, 'day' | 'dayIndex' | 'onPress'>) {
  const { t } = useLocalization();
  if (isSkipped) return <PillBadge label={t('Skipped')} />;
  if (isCompleted) return <Icon name="checkmark-circle" size={24} color="success" />;
  return isCurrent ? <PillBadge label={t('Next')} /> : null;
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.md },
  texts: { flex: 1 },
  exercises: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs, marginTop: spacing.md },
});
