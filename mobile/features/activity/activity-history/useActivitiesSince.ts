import type { PastActivity } from '@corvanta/shared/src/activity/pastActivities';
import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { useEffect } from 'react';
import { useLatest } from '#/hooks/useLatest';
import { usePastActivities } from './usePastActivities';

interface ActivitiesSince {
  activities: readonly PastActivity[];
  /** Until the server has answered, only what this device has recorded is there. */
  isKnown: boolean;
}

/** The person's activities, the latest first, read back to this day. */
export function useActivitiesSince(day: string): ActivitiesSince {
  const { activities, hasMore, loadMore, isSettled, hasFailed } = usePastActivities();
  const earliest = activities.at(-1);
  const isShort = hasMore && (!earliest || toLocalYmd(new Date(earliest.activity.startedAt)) >= day);
  const readOn = useLatest(loadMore);
  // Each page that arrives may still not reach far enough.
  useEffect(() => {
    if (isShort) readOn.current();
  }, [activities.length, day, isShort, readOn]);
  return { activities, isKnown: isSettled && !hasFailed };
}
