import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { getNetExerciseCount } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { WorkoutFaces } from '#/components/poster/WorkoutFaces';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface DayCardProps {
  day: Workout;
  /** Opens its exercises. */
  onWrite: () => void;
  /** Gives a free day something to do. */
  onPlan: () => void;
  onOptions: () => void;
}

/** A day of the program that is written: what is done on it, or that it is free. */
export function DayCard({ day, onWrite, onPlan, onOptions }: DayCardProps) {
  const { t } = useLocalization();
  const dayLabel = t('Day {n}', { n: day.dayNumber ?? 1 });
  const isRest = day.programDayType === 'Rest';
  const count = getNetExerciseCount(day.workoutData);
  const isFree = isRest || day.programDayType === 'Empty' || (count === 0 && !day.workoutTitle?.trim());
  const name = day.workoutTitle?.trim();
  const title = isRest ? t('Rest') : name || (isFree ? t('Plan a workout') : t('Workout'));
  return (
    <Card
      padding="p-3"
      hasButtons
      variant={isFree && !isRest ? 'outline' : 'filled'}
      accessibilityLabel={`${dayLabel}. ${title}`}
      onPress={isRest ? onOptions : isFree ? onPlan : onWrite}
    >
      <View style={styles.head}>
        {isFree && (
          <View style={styles.mark}>
            <Icon name={isRest ? 'moon-outline' : 'add'} size={20} color="textTertiary" />
          </View>
        )}
        <View style={styles.texts}>
          <Text variant="caption" color="textTertiary">
            {dayLabel}
          </Text>
          <Text
            variant={isFree ? 'bodyLarge' : 'h4'}
            color={isFree ? 'textSecondary' : 'text'}
            numberOfLines={2}
          >
            {title}
          </Text>
        </View>
        <IconHitboxButton
          accessibilityLabel={t('Options of day {n}', { n: day.dayNumber ?? 1 })}
          onPress={onOptions}
          style={styles.options}
        >
          <Icon name="ellipsis-horizontal" color="textSecondary" />
        </IconHitboxButton>
      </View>
      {!isFree && count > 0 && (
        <View style={styles.content}>
          <WorkoutFaces workoutData={day.workoutData ?? []} />
          <Text variant="bodySmall" color="textSecondary">
            {t('{count} exercises', { count })}
          </Text>
        </View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  mark: { width: 24, alignItems: 'center' },
  texts: { flex: 1 },
  options: { width: 44, height: 44 },
  content: { gap: spacing.sm, marginTop: spacing.sm },
});
