import type { Workout } from '@corvanta/shared/src/workout/Workout';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { TileGrid } from '#/components/lists/TileGrid';
import { WorkoutListBones } from '#/components/poster/WorkoutListBones';
import { WorkoutPosterCard } from '#/components/poster/WorkoutPosterCard';
import { useDuoPaneSplit } from '#/components/two-pane/DuoScene';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useAwaitsFirstSync } from '#/db/sync/useAwaitsFirstSync';
import { DiscoverPicksColumn } from '#/features/training/discover/DiscoverPicksColumn';
import { DiscoverPullPanel } from '#/features/training/discover/DiscoverPullPanel';
import { TodaysWorkoutCard } from '#/features/training/made-workout/TodaysWorkoutCard';
import { StartDialogs } from '#/features/training/start-workout/StartDialogs';
import { useStartWorkoutFromTemplate } from '#/features/training/start-workout/useStartWorkoutFromTemplate';
import { RecentWorkouts } from '#/features/training/workout-history/RecentWorkouts';
import { DescribeWorkoutCard } from '#/features/training/workout-generator/DescribeWorkoutCard';
import { useLocalWorkouts } from '#/hooks/useLocalWorkouts';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
import { DetailHost } from '#/shell/workspace-shell/DetailHost';
import { NextProgramDays } from './NextProgramDays';
import { TrainChrome } from './TrainChrome';
import { useEmptyWorkoutStart } from './useEmptyWorkoutStart';

/** Where a workout begins: with nothing, or with one that is planned already. */
export function WorkoutLaunch() {
  const { t } = useLocalization();
  const split = useDuoPaneSplit();
  const { items: templates, isLoading } = useLocalWorkouts({ includeLogs: false });
  const isOnItsWay = useAwaitsFirstSync() || isLoading;
  const { startWorkoutFromTemplate, isStarting, ...dialogs } = useStartWorkoutFromTemplate();
  const [chosen, setChosen] = useState<Workout | null>(null);
  const startEmpty = useEmptyWorkoutStart();
  const startFrom = (template: Workout) => {
    if (isStarting) return;
    setChosen(template);
    void startWorkoutFromTemplate(template);
  };
  return (
    <TrainChrome>
      <View style={split ? { width: split.first, flex: 1 } : styles.fill}>
        <WorkspaceScroll contentStyle={styles.content}>
          <Button
            size="lg"
            icon="add"
            title={t('Start an empty workout')}
            disabled={isStarting}
            onPress={startEmpty}
          />
          <NextProgramDays />
          <TodaysWorkoutCard />
          <DescribeWorkoutCard />
          {!split && <DiscoverPullPanel />}
          <RecentWorkouts startingId={isStarting ? chosen?.workoutId : undefined} onRepeat={startFrom} />
          {(templates.length > 0 || isOnItsWay) && (
            <Text variant="h4" style={styles.heading}>
              {t('Start from a template')}
            </Text>
          )}
          {templates.length === 0 && isOnItsWay && <WorkoutListBones />}
          <TileGrid leastWidth={300}>
            {templates.map(({ workout }) => (
              <WorkoutPosterCard
                key={workout.workoutId}
                variant="list"
                title={workout.workoutTitle || t('Untitled Workout')}
                image={workout.workoutBackgroundImage}
                workoutData={workout.workoutData}
                isStarting={isStarting && workout.workoutId === chosen?.workoutId}
                onStartPress={() => startFrom(workout)}
              />
            ))}
          </TileGrid>
        </WorkspaceScroll>
      </View>
      {split && <DetailHost render={() => <DiscoverPicksColumn />} />}
      <StartDialogs {...dialogs} />
    </TrainChrome>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { gap: spacing.md },
  heading: { marginTop: spacing.md },
});
