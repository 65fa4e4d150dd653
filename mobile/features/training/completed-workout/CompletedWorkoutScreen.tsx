import { CorvantaTourProvider } from '#/features/tours/guided-tours/CorvantaTourProvider';
import { completedWorkoutTour } from '#/features/tours/guided-tours/tourRegistry';
import { useShowFeed } from '#/shell/navigation/useShowFeed';
import { CompletedWorkout } from './screen/CompletedWorkout';
import { CompletedWorkoutBoundary } from './screen/CompletedWorkoutBoundary';

/** What a workout came to, right after it was finished. */
export function CompletedWorkoutScreen() {
  const leave = useShowFeed();
  return (
    <CompletedWorkoutBoundary onContinue={leave}>
      <CorvantaTourProvider tour={completedWorkoutTour}>
        <CompletedWorkout onLeave={leave} />
      </CorvantaTourProvider>
    </CompletedWorkoutBoundary>
  );
}
