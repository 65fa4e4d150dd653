import { useCallback } from 'react';
import { useSWRConfig } from 'swr';
import type { QueryKey } from '#/lib/api/apiQuery';

/** What was read of runs, rides and sessions: lists of them as well as single ones. */
const isFitnessActivitiesKey = (key: unknown) =>
  Array.isArray(key) && (key as QueryKey)[0].url.includes('/fitness-activities');

/** Reads open lists of activities anew, after others than the app's own recorders have changed them. */
export function useRefreshActivities(): () => void {
  const { mutate } = useSWRConfig();
  return useCallback(() => void mutate(isFitnessActivitiesKey), [mutate]);
}
