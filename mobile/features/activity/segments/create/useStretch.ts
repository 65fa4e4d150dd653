import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import {
  measureStretch,
  type Stretch,
  toPickableWay,
} from '@corvanta/shared/src/activity/segments/pickStretch';
import { LEAST_SEGMENT_M } from '@corvanta/shared/src/activity/segments/Segment';
import { useMemo } from 'react';
import useSWR from 'swr';
import { useDebounce } from '#/hooks/useDebounce';
import { useGetFitnessActivityById } from '#/lib/api/hooks/useGetFitnessActivityById.generated';
import { AS_IT_CAME } from '#/lib/query/asItCame';
import { previewSegment } from '../segmentCalls';

/** A stretch of an activity as somebody picks it. What the server says of it comes once the handles rest. */
export function useStretch(
  { fitnessActivityId, routePolyline, ...listed }: FitnessActivity,
  picked: Stretch | null,
) {
  const known = useGetFitnessActivityById(fitnessActivityId).data?.data;
  // Lists leave the heights out.
  const heights = known?.elevationProfile ?? listed.elevationProfile;
  const way = useMemo(() => toPickableWay(routePolyline, heights), [heights, routePolyline]);
  const stretch = useMemo(() => picked ?? middleOf(way.points.length), [picked, way]);
  const isAtRest = useDebounce(stretch) === stretch;

  const { startDistanceMeters, endDistanceMeters, ...figures } = measureStretch(way, stretch);
  const isLongEnough = figures.distanceMeters >= LEAST_SEGMENT_M;
  const cut = { fitnessActivityId, startDistanceMeters, endDistanceMeters };
  const { data, error, mutate } = useSWR(
    isLongEnough && isAtRest ? ['segment-preview', cut] : null,
    () => previewSegment(cut),
    AS_IT_CAME,
  );
  return {
    way,
    stretch,
    figures,
    isLongEnough,
    cut,
    preview: isAtRest && !error ? data : null,
    refusal: isAtRest ? error : undefined,
    lookAgain: () => mutate(),
  };
}

/** Where people begin to look for their stretch. */
const middleOf = (count: number): Stretch => ({
  start: Math.floor(count * 0.35),
  end: Math.floor(count * 0.65),
});
