import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { WorkoutDetailView } from './WorkoutDetailView';

export function WorkoutDetailScreen() {
  const { workoutId, openComments } = useRootRouteParams<'WorkoutDetail'>();
  // A link may bring the parameter as text.
  return <WorkoutDetailView key={workoutId} workoutId={workoutId} openComments={openComments === true} />;
}
