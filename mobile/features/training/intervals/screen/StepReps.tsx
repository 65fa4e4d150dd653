import {
  getIntervalStepPlannedReps,
  setIntervalRepsOnExercise,
} from '@corvanta/shared/src/training/intervals/intervalResults';
import type { IntervalStep } from '@corvanta/shared/src/training/intervals/intervalSteps';
import { getExerciseDisplayName } from '@corvanta/shared/src/training/workout/entryMedia';
import { StyleSheet, View } from 'react-native';
import { NumberStepper } from '#/components/pickers/NumberStepper';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useEntry } from '#/features/training/active-workout/WorkoutEntries';
import { updateSets } from '#/features/training/active-workout/workoutActions';
import { useLocalization } from '#/lib/localization/useLocalization';

/** During a rest there is time to say how many repetitions the work came to. */
export function StepReps({ step }: { step: IntervalStep }) {
  const { t } = useLocalization();
  const { entryKey, setNumber } = step;
  const exercise = useEntry(entryKey);
  if (!exercise) return null;
  const name = getExerciseDisplayName(exercise, t);
  return (
    <View style={styles.row}>
      <Text color="textSecondary" numberOfLines={1} style={styles.name}>
        {t('Reps of {exercise}', { exercise: name })}
      </Text>
      <NumberStepper
        accessibilityLabel={t('Reps of {exercise}', { exercise: name })}
        value={getIntervalStepPlannedReps({ ...step, exercise }) ?? 0}
        max={999}
        onChange={(reps) =>
          updateSets(entryKey, (entry) => setIntervalRepsOnExercise(entry, setNumber, reps))
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 48 },
  name: { flex: 1 },
});
