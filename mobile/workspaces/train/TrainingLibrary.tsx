import type { Workout } from '@corvanta/shared/src/workout/Workout';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '#/components/kit/Button';
import { EmptyState } from '#/components/kit/EmptyState';
import { TileGrid } from '#/components/lists/TileGrid';
import { WorkoutPosterCard } from '#/components/poster/WorkoutPosterCard';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useDiscoverPickActions } from '#/features/training/discover/useDiscoverPickActions';
import { ProgramListCard } from '#/features/training/programs/ProgramListCard';
import { useLocalProgramProgress } from '#/features/training/programs/useProgram';
import { openStartedWorkout } from '#/features/training/start-workout/openStartedWorkout';
import { StartDialogs } from '#/features/training/start-workout/StartDialogs';
import { useStartWorkoutFromTemplate } from '#/features/training/start-workout/useStartWorkoutFromTemplate';
import { useLocalWorkouts } from '#/hooks/useLocalWorkouts';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

/** The person's own programs and workouts. */
export function TrainingLibrary() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { openDiscover } = useDiscoverPickActions();
  const { progress } = useLocalProgramProgress();
  const { items: workouts, isLoading } = useLocalWorkouts({ includeLogs: false });
  const { startWorkoutFromTemplate, isStarting, ...dialogs } = useStartWorkoutFromTemplate({
    onStarted: () => openStartedWorkout(navigation),
  });
  const [chosenId, setChosenId] = useState<string>();
  const start = (workout: Workout) => {
    if (isStarting) return;
    setChosenId(workout.workoutId);
    void startWorkoutFromTemplate(workout);
  };
  const programs = progress.flatMap((one) => one.workoutProgram ?? []);
  if (!isLoading && programs.length === 0 && workouts.length === 0) {
    return (
      <WorkspaceScroll contentStyle={styles.empty}>
        <EmptyState
          icon="albums-outline"
          title={t('Nothing here yet')}
          message={t('Programs that you follow and workouts that you make stand here.')}
          actionLabel={t('Find a program')}
          onAction={openDiscover}
        />
      </WorkspaceScroll>
    );
  }
  return (
    <WorkspaceScroll contentStyle={styles.content}>
      {programs.length > 0 && (
        <>
          <Text variant="h4">{t('Your programs')}</Text>
          <TileGrid leastWidth={300}>
            {programs.map((program) => (
              <ProgramListCard key={program.workoutProgramId} program={program} />
            ))}
          </TileGrid>
        </>
      )}
      {workouts.length > 0 && <Text variant="h4">{t('Your workouts')}</Text>}
      <TileGrid leastWidth={300}>
        {workouts.map(({ workout }) => (
          <WorkoutPosterCard
            key={workout.workoutId}
            variant="list"
            title={workout.workoutTitle || t('Untitled Workout')}
            image={workout.workoutBackgroundImage}
            workoutData={workout.workoutData}
            onPress={() => navigation.navigate('WorkoutDetail', { workoutId: workout.workoutId ?? '' })}
            isStarting={isStarting && workout.workoutId === chosenId}
            onStartPress={() => start(workout)}
          />
        ))}
      </TileGrid>
      <Button
        title={t('Find more in Discover')}
        icon="compass-outline"
        variant="secondary"
        onPress={openDiscover}
      />
      <Button
        title={t('Import your workouts')}
        icon="download-outline"
        variant="secondary"
        onPress={() => navigation.navigate('ImportWorkouts')}
      />
      <StartDialogs {...dialogs} />
    </WorkspaceScroll>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.md },
  empty: { justifyContent: 'center' },
});
