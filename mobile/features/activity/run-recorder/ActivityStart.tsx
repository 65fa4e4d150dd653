import { clearFollowRouteTarget, useFollowRouteTarget } from '../route-guidance/followRouteTarget';
import { RunRecorder, type RunRecorderProps } from './RunRecorder';

type ActivityStartProps = Pick<RunRecorderProps, 'accent' | 'initialActivityId' | 'guidedRun'>;

/** Where a recording with a route begins, along the route that the person has chosen. */
export function ActivityStart(props: ActivityStartProps) {
  const route = useFollowRouteTarget();
  return (
    <RunRecorder {...props} routeToFollow={route} onClearRoute={route ? clearFollowRouteTarget : undefined} />
  );
}
