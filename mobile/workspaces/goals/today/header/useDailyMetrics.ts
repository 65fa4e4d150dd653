import type { DailyMetrics } from '@corvanta/shared/src/health/DailyActivity';
import { useMemo } from 'react';
import { observeLocalDailyActivityByDate } from '#/db/dailyActivities';
import { useLive } from '#/hooks/useLive';

const NOTHING: DailyMetrics = {};

/** What was counted on a day: by the phone, by a watch, or by hand. */
export function useDailyMetrics(day: string) {
  const live = useMemo(() => observeLocalDailyActivityByDate(day), [day]);
  const { value, isLoading } = useLive(live);
  return { metrics: value?.activity ?? NOTHING, ready: !isLoading };
}
