import type {
  ExerciseSet,
  WorkoutDataEntry,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { StyleSheet, View } from 'react-native';
import { Stepper } from '#/components/pickers/Stepper';
import { spacing } from '#/components/type/tokens';
import { useExerciseEditor } from '#/features/training/active-workout/ExerciseEditor';
import { useLoadIncrement } from '#/features/training/progression/useLoadIncrement';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { repsStepper, storedWeight, weightStepper } from './steppers';

interface SetSteppersProps {
  entryKey: string;
  exercise: WorkoutDataEntry;
  set: ExerciseSet;
  /** One above the other, beside the rest. */
  isStacked: boolean;
}

/** Corrects the next set by a press. What is not pressed is not written: a tick logs it as planned. */
export function SetSteppers({ entryKey, exercise, set, isStacked }: SetSteppersProps) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const editor = useExerciseEditor();
  const weight = weightStepper(set, useLoadIncrement(exercise), measurementSystem);
  const reps = repsStepper(set);
  const write = (code: string, value: number) =>
    editor?.handleUpdateSet(entryKey, set.setNumber ?? 0, code, value);
  if (!weight && !reps) return null;
  return (
    <View style={isStacked ? styles.stack : styles.row}>
      {weight && (
        <View style={styles.grow}>
          <Stepper
            size="lg"
            label={t('Weight')}
            text={String(weight.value)}
            unit={weight.unit || t('Weight')}
            onStep={(direction) => {
              const value = Math.min(weight.max, Math.max(0, weight.value + direction * weight.step));
              write(weight.code, storedWeight(weight.code, value, measurementSystem));
            }}
          />
        </View>
      )}
      {reps && (
        <View style={styles.grow}>
          <Stepper
            size="lg"
            label={t('Reps')}
            text={reps.range ?? String(reps.value)}
            unit={t('Reps')}
            onStep={(direction) => write('REPS', Math.max(0, reps.value + direction))}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  grow: { flexGrow: 1 },
  row: { flexDirection: 'row', gap: spacing.md, alignSelf: 'stretch' },
  stack: { width: 200, gap: spacing.sm },
});
