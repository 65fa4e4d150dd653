import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { useCallback } from 'react';
import { useSWRConfig } from 'swr';

/** What was read of runs, rides and sessions: lists of them as well as single ones. Some keys name no address. */
const isFitnessActivitiesKey = (key: unknown) =>
  Array.isArray(key) && String(toRecord(key[0]).url).includes('/fitness-activities');

/** Reads open lists of activities anew, after others than the app's own recorders have changed them. */
export function useRefreshActivities(): () => void {
  const { mutate } = useSWRConfig();
  return useCallback(() => void mutate(isFitnessActivitiesKey), [mutate]);
}
