import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { WorkoutDetailView } from './WorkoutDetailView';

export function WorkoutDetailScreen() {
  const { workoutId, importId, openComments } = useRootRouteParams<'WorkoutDetail'>();
  // A link may bring the parameter as text.
  const showsComments = openComments === true;
  return <WorkoutDetailView key={workoutId} {...{ workoutId, importId }} openComments={showsComments} />;
}
