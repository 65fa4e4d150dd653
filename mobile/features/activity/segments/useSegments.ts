import type { GetSegmentLeaderboardQueryParamsTimeframeEnum } from '@corvanta/shared/src/api/valueSets/getSegmentLeaderboardQueryParamsTimeframeEnum.generated';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { useSWRConfig } from 'swr';
import { queryKey, useApiQuery } from '#/lib/api/apiQuery';
import { getActivitySegmentEfforts, getSegmentById, getSegmentLeaderboard } from './segmentCalls';

// These answers are not those of the generated hooks, so they stand under names of their own.

export const useSegment = (segmentId: string) =>
  useApiQuery(queryKey({ url: 'segment', params: { segmentId } }), () => getSegmentById(segmentId), {});

export const useSegmentLeaderboard = (
  segmentId: string,
  timeframe: GetSegmentLeaderboardQueryParamsTimeframeEnum,
) =>
  useApiQuery(
    queryKey({ url: 'segment-leaderboard', params: { segmentId } }, { timeframe }),
    () => getSegmentLeaderboard(segmentId, { timeframe, pageSize: 100 }),
    {},
  );

export const useActivityEfforts = (fitnessActivityId: string) =>
  useApiQuery(
    queryKey({ url: 'segment-efforts', params: { fitnessActivityId } }),
    () => getActivitySegmentEfforts(fitnessActivityId),
    {},
  );

/** Reads anew what is on screen about segments, after one came or went. */
export function useRefreshSegments() {
  const { mutate } = useSWRConfig();
  return () => mutate((key) => Array.isArray(key) && String(toRecord(key[0]).url).startsWith('segment'));
}
