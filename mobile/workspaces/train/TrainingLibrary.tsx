import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { EmptyState } from '#/components/kit/EmptyState';
import { ComingPart } from '#/components/lazy/ComingPart';
import { createLazyPart } from '#/components/lazy/createLazyPart';
import { TileGrid } from '#/components/lists/TileGrid';
import { WorkoutPosterCard } from '#/components/poster/WorkoutPosterCard';
import { AddButton } from '#/components/press/AddButton';
import { SectionTitle } from '#/components/rows/SectionTitle';
import { useDuoPaneSplit } from '#/components/two-pane/DuoScene';
import { spacing } from '#/components/type/tokens';
import { useDiscoverPickActions } from '#/features/training/discover/useDiscoverPickActions';
import { ProgramListCard } from '#/features/training/programs/ProgramListCard';
import { openStartedWorkout } from '#/features/training/start-workout/openStartedWorkout';
import { StartDialogs } from '#/features/training/start-workout/StartDialogs';
import { useStartWorkoutFromTemplate } from '#/features/training/start-workout/useStartWorkoutFromTemplate';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { DetailHost } from '#/shell/workspace-shell/DetailHost';
import { CoachAssignsCard } from './CoachAssignsCard';
import { TrainChrome } from './TrainChrome';
import { useLibraryPick } from './useLibraryPick';
import { useTrainingLibrary } from './useTrainingLibrary';

// A phone has no room for it, and Train is what people wait for at the start.
const LibraryPage = createLazyPart(
  async () => (await import('./LibraryPage')).LibraryPage,
  () => <ComingPart />,
);

/** The person's own programs and workouts. Where there is room, the chosen one's page stands beside them. */
export function TrainingLibrary() {
  const split = useDuoPaneSplit();
  const library = useTrainingLibrary();
  const { shown } = library;
  const hasPageBeside = split !== null && shown !== null;
  return (
    <>
      <View style={hasPageBeside ? { width: split.first, flex: 1 } : styles.fill}>
        <TrainChrome>
          {library.isEmpty && !library.isLoading && !library.openCoach ? (
            <EmptyLibrary />
          ) : (
            <LibraryList library={library} hasPageBeside={hasPageBeside} />
          )}
        </TrainChrome>
      </View>
      {hasPageBeside && <DetailHost render={() => <LibraryPage item={shown} />} />}
    </>
  );
}

function EmptyLibrary() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  return (
    <WorkspaceScroll wide contentStyle={styles.empty}>
      <EmptyState
        icon="albums-outline"
        title={t('Nothing here yet')}
        message={t('Programs that you follow and workouts that you make stand here.')}
        actionLabel={t('Find a program')}
        onAction={() => navigation.navigate('FindProgram')}
      />
      <Button
        title={t('Write a workout')}
        icon="add"
        variant="secondary"
        onPress={() => navigation.navigate('CreateWorkout')}
      />
      <Button
        title={t('Write a program')}
        icon="calendar-outline"
        variant="secondary"
        onPress={() => navigation.navigate('CreateProgram')}
      />
      <AllExercises />
      <Button
        title={t('Import a plan')}
        icon="document-text-outline"
        variant="secondary"
        onPress={() => navigation.navigate('ImportProgram')}
      />
    </WorkspaceScroll>
  );
}

interface LibraryListProps {
  library: ReturnType<typeof useTrainingLibrary>;
  hasPageBeside: boolean;
}

function LibraryList({ library, hasPageBeside }: LibraryListProps) {
  const { t } = useLocalization();
  const { programs, workouts, openCoach, shown } = library;
  const navigation = useRootStackNavigation();
  const { openDiscover } = useDiscoverPickActions();
  const pick = useLibraryPick(hasPageBeside);
  const { startWorkoutFromTemplate, isStarting, ...dialogs } = useStartWorkoutFromTemplate({
    onStarted: () => openStartedWorkout(navigation),
  });
  const [chosenId, setChosenId] = useState<string>();
  const start = (workout: Workout) => {
    if (isStarting) return;
    setChosenId(workout.workoutId);
    void startWorkoutFromTemplate(workout);
  };
  const ownProfileId = useAuth().authData?.userInfo.creatorProfileId;
  // Whose it is matters where a coach or somebody else has made it.
  const isOwn = ({ creatorProfile }: Workout) => creatorProfile?.creatorProfileId === ownProfileId;
  const isShown = (id: string | undefined) => hasPageBeside && shown?.id === id;
  return (
    <WorkspaceScroll wide contentStyle={styles.content}>
      {openCoach && (
        <CoachAssignsCard kind={programs.length > 0 ? 'programs' : 'workouts'} onOpenCoach={openCoach} />
      )}
      <SectionTitle
        title={t('Your programs')}
        action={
          <AddButton
            accessibilityLabel={t('Write a program')}
            onPress={() => navigation.navigate('CreateProgram')}
          />
        }
      />
      {programs.length === 0 && !openCoach && (
        <Button
          variant="secondary"
          icon="compass-outline"
          title={t('Find a program')}
          onPress={() => navigation.navigate('FindProgram')}
        />
      )}
      <TileGrid leastWidth={300}>
        {programs.map((program) => (
          <ProgramListCard
            key={program.workoutProgramId}
            program={program}
            isChosen={isShown(program.workoutProgramId)}
            onPress={() => pick({ kind: 'program', id: program.workoutProgramId ?? '' })}
          />
        ))}
      </TileGrid>
      <SectionTitle
        title={t('Your workouts')}
        action={
          <AddButton
            accessibilityLabel={t('Write a workout')}
            onPress={() => navigation.navigate('CreateWorkout')}
          />
        }
      />
      <TileGrid leastWidth={300}>
        {workouts.map((workout) => (
          <WorkoutPosterCard
            key={workout.workoutId}
            variant="list"
            title={workout.workoutTitle || t('Untitled Workout')}
            description={workout.workoutDescription}
            image={workout.workoutBackgroundImage}
            workoutData={workout.workoutData}
            muscleUsage={workout.muscleUsage}
            creatorProfile={isOwn(workout) ? null : workout.creatorProfile}
            sourceCreatorProfile={workout.workoutSource?.sourceCreatorProfile}
            isChosen={isShown(workout.workoutId)}
            isUnsent={library.unsentIds.has(workout.workoutId)}
            onPress={() => pick({ kind: 'workout', id: workout.workoutId ?? '' })}
            isStarting={isStarting && workout.workoutId === chosenId}
            onStartPress={() => start(workout)}
          />
        ))}
      </TileGrid>
      {!openCoach && (
        <Button
          title={t('Find more in Discover')}
          icon="compass-outline"
          variant="secondary"
          onPress={openDiscover}
        />
      )}
      <AllExercises />
      <Button
        title={t('Import a plan')}
        icon="document-text-outline"
        variant="secondary"
        onPress={() => navigation.navigate('ImportProgram')}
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

function AllExercises() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  return (
    <Button
      title={t('All exercises')}
      icon="list-outline"
      variant="secondary"
      onPress={() => navigation.navigate('MainTabs', { screen: 'DududaruTab' })}
    />
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { gap: spacing.md },
  empty: { justifyContent: 'center', gap: spacing.md },
});
