import {
  getExerciseDisplayName,
  getExerciseThumbLookup,
} from '@corvanta/shared/src/training/workout/entryMedia';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { getResolvedWorkoutExerciseCode } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { StyleSheet } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { MovingPicture } from './MovingPicture';

interface StepExerciseProps {
  exercise: WorkoutDataEntry;
  /** It comes after the rest or the countdown. */
  isNext: boolean;
  pictureSize: number;
}

/** The exercise that the clock is for. A press tells more of it, while the clock runs on. */
export function StepExercise({ exercise, isNext, pictureSize }: StepExerciseProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const name = getExerciseDisplayName(exercise, t);
  const exerciseCode = getResolvedWorkoutExerciseCode(exercise);
  return (
    <PressableOpacity
      disabled={!exerciseCode}
      onPress={() =>
        exerciseCode && navigation.navigate('ExerciseDetail', { exerciseCode, exerciseName: name })
      }
      style={styles.exercise}
    >
      <MovingPicture exerciseCode={getExerciseThumbLookup(exercise).exerciseCode} size={pictureSize} />
      <Text variant="h2" numberOfLines={2} style={styles.name}>
        {isNext ? t('Up next: {exercise}', { exercise: name }) : name}
      </Text>
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  exercise: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  name: { flexShrink: 1 },
});
