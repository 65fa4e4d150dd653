import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { ActivityPostView } from './ActivityPostView';

export function ActivityPostScreen() {
  const { fitnessActivityId } = useRootRouteParams<'ActivityPost'>();
  return <ActivityPostView key={fitnessActivityId} fitnessActivityId={fitnessActivityId} />;
}
