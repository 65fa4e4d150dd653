import { StyleSheet, View } from 'react-native';
import { WorkoutCardBones } from '#/components/poster/WorkoutCardBones';
import { WorkoutPosterCard } from '#/components/poster/WorkoutPosterCard';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import type { Workout } from '@corvanta/shared/src/workout/Workout';
import { useMadeWorkout } from './useMadeWorkout';

interface TodaysWorkoutCardProps {
  isStarting: boolean;
  onStart: (workout: Workout) => void;
}

/** A workout that is ready for today, made from what the person has logged. */
export function TodaysWorkoutCard({ isStarting, onStart }: TodaysWorkoutCardProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { made } = useMadeWorkout();
  const change = () => navigation.navigate('MakeWorkout');
  if (made && !made.workout.workoutData?.length) return null;
  return (
    <View style={styles.block}>
      <View style={styles.head}>
        <Text variant="h4">{t('Made for today')}</Text>
        <PressableOpacity onPress={change} hitSlop={12} accessibilityRole="button">
          <Text variant="label" color="primaryText">
            {t('Change')}
          </Text>
        </PressableOpacity>
      </View>
      {made ? (
        <WorkoutPosterCard
          variant="list"
          title={made.workout.workoutTitle ?? ''}
          description={t('About {minutes} minutes', { minutes: made.minutes })}
          workoutData={made.workout.workoutData}
          isStarting={isStarting}
          onPress={change}
          onStartPress={() => onStart(made.workout)}
        />
      ) : (
        <WorkoutCardBones lines={2} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: spacing.md, marginTop: spacing.md },
  head: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between' },
});
