import type { PastActivity } from '@corvanta/shared/src/activity/pastActivities';
import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { useEffect } from 'react';
import { useLatest } from '#/hooks/useLatest';
import { usePastActivities } from './usePastActivities';

/** The person's activities, the latest first, read back to this day. */
export function useActivitiesSince(day: string): readonly PastActivity[] {
  const { activities, hasMore, loadMore } = usePastActivities();
  const earliest = activities.at(-1);
  const isShort = hasMore && (!earliest || toLocalYmd(new Date(earliest.activity.startedAt)) >= day);
  const readOn = useLatest(loadMore);
  // Each page that arrives may still not reach far enough.
  useEffect(() => {
    if (isShort) readOn.current();
  }, [activities.length, day, isShort, readOn]);
  return activities;
}
