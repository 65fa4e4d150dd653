/*
 * Presents a finished workout with its summary, a card that leads to its detail page, and a button
 * that starts it. Starting runs through useStartWorkoutFromTemplate, whose remaining values feed
 * StartDialogs at the bottom; once the workout has started, openStartedWorkout takes over the
 * navigation.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { WorkoutPosterCard } from '#/components/poster/WorkoutPosterCard';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { SavedInjuries } from '#/features/training/made-workout/InjuryNote';
import { openStartedWorkout } from '#/features/training/start-workout/openStartedWorkout';
import { StartDialogs } from '#/features/training/start-workout/StartDialogs';
import { useStartWorkoutFromTemplate } from '#/features/training/start-workout/useStartWorkoutFromTemplate';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import type { GenerationResult } from '../useWorkoutGeneration';

/**
 * Builds on GenerationResult, so a result of useWorkoutGeneration fits these props as it is.
 * Without onUndo there is no undo button.
 */
interface GeneratedResultProps extends GenerationResult {
  /** Brings back the workout as it was before the change. */
  onUndo?: () => Promise<void>;
}

/** The finished workout: to look at, to change and to start. */
export function GeneratedResult({ workout, workoutId, summary, onUndo }: GeneratedResultProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  // What is left after the two named values goes to StartDialogs. Both must come from the same
  // call of the hook, or the dialogs would not belong to the start that the button set off.
  const { startWorkoutFromTemplate, isStarting, ...dialogs } = useStartWorkoutFromTemplate({
    onStarted: () => openStartedWorkout(navigation),
  });
  // The summary is a live region, so Android's screen reader announces it when it changes. The
  // title falls back with || and not ??, so an empty title is replaced too.
  return (
    <View style={styles.result}>
      <Text accessibilityLiveRegion="polite">{summary}</Text>
      <WorkoutPosterCard
        variant="list"
        title={workout.workoutTitle || t('Untitled Workout')}
        workoutData={workout.workoutData}
        onPress={() => navigation.navigate('WorkoutDetail', { workoutId })}
      />
      <SavedInjuries />
      <Button
        size="lg"
        icon="play"
        title={t('Start workout')}
        loading={isStarting}
        onPress={() => void startWorkoutFromTemplate(workout)}
      />
      {onUndo && <Button variant="secondary" icon="arrow-undo" title={t('Undo')} onPress={onUndo} />}
      <StartDialogs {...dialogs} />
    </View>
  );
}

const styles = StyleSheet.create({ result: { gap: spacing.md } });
