import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { SessionRecorder } from './SessionRecorder';

export function StudioSessionRecorderScreen() {
  const { activityId } = useRootRouteParams<'StartActivitySession'>();
  return <SessionRecorder key={activityId} activityId={activityId} />;
}
