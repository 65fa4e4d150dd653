import type { Workout } from '@corvanta/shared/src/workout/Workout';
import {
  getCountableWorkoutExercises,
  workoutExerciseDisplayName,
} from '@corvanta/shared/src/workout/workoutDataTypes';
import { StyleSheet, View } from 'react-native';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { startEmptyWorkout } from '#/features/active-workout/startEmptyWorkout';
import { useExercisePicker } from '#/features/active-workout/useExercisePicker';
import { useStartWorkoutFromTemplate } from '#/features/start-workout/useStartWorkoutFromTemplate';
import { useLocalWorkouts } from '#/hooks/useLocalWorkouts';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
import { TrainChrome } from './TrainChrome';

/** Where a workout begins: with nothing, or with one that is planned already. */
export function WorkoutLaunch() {
  const { t } = useLocalization();
  const { items: templates } = useLocalWorkouts({ includeLogs: false });
  const {
    startWorkoutFromTemplate,
    isStarting,
    alertInfo,
    clearAlert,
    confirmInfo,
    clearConfirm,
    handleConfirm,
  } = useStartWorkoutFromTemplate();
  const openPicker = useExercisePicker();
  const startEmpty = () => {
    void startEmptyWorkout();
    // Its first step is always the same.
    openPicker();
  };
  return (
    <TrainChrome>
      <WorkspaceScroll contentStyle={styles.content}>
        <Button
          size="lg"
          icon="add"
          title={t('Start an empty workout')}
          disabled={isStarting}
          onPress={startEmpty}
        />
        {templates.length > 0 && (
          <Text variant="h4" style={styles.heading}>
            {t('Start from a template')}
          </Text>
        )}
        {templates.map(({ workout }) => (
          <TemplateCard
            key={workout.workoutId}
            workout={workout}
            onPress={() => void (isStarting || startWorkoutFromTemplate(workout))}
          />
        ))}
      </WorkspaceScroll>
      <AlertDialog
        open={alertInfo !== null}
        title={alertInfo?.title ?? ''}
        description={alertInfo?.description}
        onClose={clearAlert}
      />
      <ConfirmDialog
        open={confirmInfo !== null}
        title={confirmInfo?.title ?? ''}
        description={confirmInfo?.description}
        confirmText={confirmInfo?.confirmText}
        destructive={confirmInfo?.destructive}
        onConfirm={handleConfirm}
        onClose={clearConfirm}
      />
    </TrainChrome>
  );
}

function TemplateCard({ workout, onPress }: { workout: Workout; onPress: () => void }) {
  const { t } = useLocalization();
  const title = workout.workoutTitle || t('Untitled Workout');
  const names = getCountableWorkoutExercises(workout.workoutData ?? []).map((entry) =>
    workoutExerciseDisplayName(entry),
  );
  return (
    <Card accessibilityLabel={`${t('Start')} ${title}`} onPress={onPress} style={styles.card}>
      <View style={styles.texts}>
        <Text variant="h4">{title}</Text>
        <Text variant="bodySmall" color="textSecondary" numberOfLines={2}>
          {names.join(', ')}
        </Text>
      </View>
      <Icon name="play-circle" size={34} color="primary" />
    </Card>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12 },
  heading: { marginTop: 12 },
  card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 4 },
});
