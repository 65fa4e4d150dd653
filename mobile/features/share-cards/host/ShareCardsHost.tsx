import { useEffect } from 'react';
import { completedWorkoutPlaces } from '#/features/training/completed-workout/completedWorkoutPlaces';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

/** Lets people make a card of a workout right after it. */
export function ShareCardsHost() {
  const navigation = useRootStackNavigation();
  useEffect(
    () =>
      completedWorkoutPlaces.fill({
        openStudio: ({ workoutId }) => navigation.navigate('CreateVavi', { workoutId }),
      }),
    [navigation],
  );
  return null;
}
