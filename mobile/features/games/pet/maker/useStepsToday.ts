/*
 * Follows the daily activities stored on the phone and gives the steps of today's entry, or 0
 * while there is none.
 */
import { useMemo } from 'react';
import { observeLocalDailyActivitiesDetailed } from '#/db/dailyActivities';
import { useLive } from '#/hooks/useLive';
import { useToday } from '#/hooks/useToday';

/** What the phone has counted since midnight. */
export function useStepsToday(): number {
  const today = useToday();
  const live = useMemo(() => observeLocalDailyActivitiesDetailed(), []);
  const { value: days = [] } = useLive(live);
  return days.find(({ activity }) => activity.activityDate === today)?.activity.steps ?? 0;
}
