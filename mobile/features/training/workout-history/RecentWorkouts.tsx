/*
 * Offers the latest workouts as cards that can be opened or repeated. Opening is handled here by
 * navigation, while repeating goes to the parent, which reports back through startingId which
 * workout is being started. The cards are memoised, so the functions handed to them should keep
 * their identity.
 */
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { memo, useCallback } from 'react';
import { Chip } from '#/components/inputs/Chip';
import { TileGrid } from '#/components/lists/TileGrid';
import { SectionTitle } from '#/components/rows/SectionTitle';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { usePastWorkouts } from './usePastWorkouts';
import { WorkoutHistoryCard } from './WorkoutHistoryCard';

interface RecentWorkoutsProps {
  /** The workout that is being started again. */
  startingId: string | undefined;
  /**
   * Should be the same function from render to render, or the memo of the cards has no effect.
   */
  onRepeat: (workout: Workout) => void;
}

/**
 * How many workouts usePastWorkouts is asked for.
 */
const COUNT = 2;

/** The last workouts, to do them again. Before the first one, nothing is shown. */
export function RecentWorkouts({ startingId, onRepeat }: RecentWorkoutsProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  // Workouts that are not read yet count as none, so the section, title included, appears only
  // when there is something in it.
  const { workouts = [] } = usePastWorkouts(COUNT);
  const open = useCallback(
    ({ workoutId }: Workout) => {
      // The id is optional in a workout, and the detail page cannot be addressed without it.
      if (workoutId) navigation.navigate('WorkoutDetail', { workoutId });
    },
    [navigation],
  );
  if (workouts.length === 0) return null;
  return (
    <>
      <SectionTitle title={t('Do it again')} />
      <TileGrid leastWidth={300}>
        {workouts.map((workout) => (
          <RepeatableWorkout
            key={workout.workoutId}
            workout={workout}
            isStarting={startingId === workout.workoutId}
            onOpen={open}
            onRepeat={onRepeat}
          />
        ))}
      </TileGrid>
    </>
  );
}

interface RepeatableWorkoutProps {
  workout: Workout;
  /**
   * A flag and not the startingId itself: when that goes from none to one workout, the props of
   * the other card stay equal and it is not drawn again.
   */
  isStarting: boolean;
  onOpen: (workout: Workout) => void;
  onRepeat: (workout: Workout) => void;
}

/**
 * Draws again when one of its props is a different value or object. The chip is disabled while its
 * workout is starting, so a second press does not start it twice.
 */
const RepeatableWorkout = memo(function RepeatableWorkout({
  workout,
  isStarting,
  onOpen,
  onRepeat,
}: RepeatableWorkoutProps) {
  const { t } = useLocalization();
  return (
    <WorkoutHistoryCard
      workout={workout}
      onPress={onOpen}
      trailing={
        <Chip
          icon="repeat-outline"
          label={t('Repeat')}
          accessibilityLabel={t('Repeat workout')}
          disabled={isStarting}
          onPress={() => onRepeat(workout)}
        />
      }
    />
  );
});
