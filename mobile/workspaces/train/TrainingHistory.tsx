import type { Workout } from '@corvanta/shared/src/workout/Workout';
import { lazy, Suspense, useMemo, useState } from 'react';
import { View } from 'react-native';
import { useDuoPaneSplit } from '#/components/two-pane/DuoScene';
import { optional } from '#/db/optional';
import { usePastWorkouts } from '#/features/training/workout-history/usePastWorkouts';
import { WorkoutHistory } from '#/features/training/workout-history/WorkoutHistory';
import { useLive } from '#/hooks/useLive';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { DetailHost } from '#/shell/workspace-shell/DetailHost';
import { TrainChrome } from './TrainChrome';

// A phone has no room for it, and Train is what people wait for at the start.
const WorkoutDetailView = lazy(async () => ({
  default: (await import('#/features/training/workout-detail/WorkoutDetailView')).WorkoutDetailView,
}));

/** What was trained. Where there is room, the chosen workout's page stands beside the list. */
export function TrainingHistory() {
  const split = useDuoPaneSplit();
  const navigation = useRootStackNavigation();
  const [picked, setPicked] = useState<Workout | null>(null);
  const { workouts } = usePastWorkouts(1);
  const isDeleted = useIsDeleted(picked?.workoutId);
  const shown = split && ((isDeleted ? null : picked) ?? workouts?.[0]);
  const open = (workout: Workout) => {
    if (split) setPicked(workout);
    else if (workout.workoutId) navigation.navigate('WorkoutDetail', { workoutId: workout.workoutId });
  };
  return (
    <>
      <View style={shown ? { flex: 1, width: split.first } : { flex: 1 }}>
        <TrainChrome>
          <WorkoutHistory onOpen={open} chosenId={shown?.workoutId} />
        </TrainChrome>
      </View>
      {shown?.workoutId && (
        <Suspense fallback={null}>
          <DetailHost
            render={() => (
              <WorkoutDetailView
                key={shown.workoutId}
                workoutId={shown.workoutId ?? ''}
                preview={shown}
                isPane
              />
            )}
          />
        </Suspense>
      )}
    </>
  );
}

/** Its page would have nothing to show. */
function useIsDeleted(workoutId: string | undefined): boolean {
  const live = useMemo(
    () => (workoutId ? optional.observeLocalWorkoutById(workoutId) : undefined),
    [workoutId],
  );
  const { value, isLoading } = useLive(live);
  return Boolean(live) && !isLoading && !value?.workout;
}
