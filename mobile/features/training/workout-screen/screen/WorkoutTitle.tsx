import {
  DEFAULT_WORKOUT_TITLE,
  deriveFallbackWorkoutTitle,
} from '@corvanta/shared/src/training/workout/workoutTitle';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useActiveWorkout } from '#/features/training/active-workout/useActiveWorkout';

/** The workout's own name, else one after its exercises. */
export function WorkoutTitle() {
  const { t } = useLocalization();
  const title = useActiveWorkout(
    (workout) => workout?.workoutTitle?.trim() || deriveFallbackWorkoutTitle(workout?.workoutData ?? [], t),
  );
  return (
    <Text variant="h2" numberOfLines={2}>
      {title === DEFAULT_WORKOUT_TITLE ? t(title) : title}
    </Text>
  );
}
