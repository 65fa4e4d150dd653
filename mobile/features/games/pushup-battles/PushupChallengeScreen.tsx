import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { PushupChallengeRoom } from './room/PushupChallengeRoom';

/** Another room is another screen. */
export function PushupChallengeScreen() {
  const params = useRootRouteParams<'PushupChallenge'>();
  return <PushupChallengeRoom key={params.roomId} params={params} />;
}
