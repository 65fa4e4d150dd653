import { findSearchedActivity } from '@corvanta/shared/src/activity/findSearchedActivity';
import { RecordRow } from '#/features/activity/launcher/RecordRow';
import { useLastRecorded } from '#/features/activity/launcher/useLastRecorded';

/** People who look for cycling among the exercises may want to ride. Draws nothing for other searches. */
export function FoundActivity({ search }: { search: string }) {
  const activity = findSearchedActivity(search);
  const lastRecorded = useLastRecorded();
  return activity && <RecordRow activity={activity} lastStartedAt={lastRecorded.get(activity.id)} />;
}
