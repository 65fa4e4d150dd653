import { CheeredPage } from '#/features/training/workout-detail/CheeredPage';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { ActivityPostView } from './ActivityPostView';

export function ActivityPostScreen() {
  const { fitnessActivityId, openComments } = useRootRouteParams<'ActivityPost'>();
  return (
    <CheeredPage>
      <ActivityPostView
        key={fitnessActivityId}
        fitnessActivityId={fitnessActivityId}
        // A link may bring the parameter as text.
        openComments={openComments === true}
      />
    </CheeredPage>
  );
}
