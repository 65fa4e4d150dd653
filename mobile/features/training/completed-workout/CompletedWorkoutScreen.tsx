import { useShowTrainHistory } from '#/shell/navigation/useShowTrainHistory';
import { CompletedWorkout } from './screen/CompletedWorkout';
import { CompletedWorkoutBoundary } from './screen/CompletedWorkoutBoundary';

/** What a workout came to, right after it was finished. */
export function CompletedWorkoutScreen() {
  const leave = useShowTrainHistory();
  return (
    <CompletedWorkoutBoundary onContinue={leave}>
      <CompletedWorkout onLeave={leave} />
    </CompletedWorkoutBoundary>
  );
}
