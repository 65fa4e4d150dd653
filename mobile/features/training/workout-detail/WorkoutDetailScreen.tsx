import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { CheeredPage } from './CheeredPage';
import { WorkoutDetailView } from './WorkoutDetailView';

export function WorkoutDetailScreen() {
  const { workoutId, importId, openComments } = useRootRouteParams<'WorkoutDetail'>();
  // A link may bring the parameter as text.
  const showsComments = openComments === true;
  return (
    <CheeredPage>
      <WorkoutDetailView key={workoutId} {...{ workoutId, importId }} openComments={showsComments} />
    </CheeredPage>
  );
}
