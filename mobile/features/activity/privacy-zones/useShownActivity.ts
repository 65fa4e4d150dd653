import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import { hideZones } from '@corvanta/shared/src/activity/routes/hideZones';
import { toHiddenZone } from '@corvanta/shared/src/activity/routes/toHiddenZone';
import { useMemo } from 'react';
import { useGetPrivacyZones } from '#/lib/api/hooks/useGetPrivacyZones.generated';
import { useAuth } from '#/lib/session/useAuth';

/**
 * An activity for what is made to be shown around, such as films and cards: without what the person's privacy zones hide.
 * Until they are known, it has no way.
 */
export function useShownActivity<Shown extends FitnessActivity | null | undefined>(
  activity: Shown,
): Shown | FitnessActivity {
  const ownId = useAuth().authData?.userInfo?.creatorProfile?.creatorProfileId;
  // Those of others come from the server as they show them, and what waits here for its upload may name nobody yet.
  const isOwn = !activity?.creatorProfileId || activity.creatorProfileId === ownId;
  const hasWay = isOwn && Boolean(activity?.routePolyline);
  const { data } = useGetPrivacyZones({ shouldFetch: hasWay });
  const zones = data?.data;
  return useMemo(() => {
    if (!activity || !hasWay) return activity;
    return zones
      ? hideZones(activity, zones.map(toHiddenZone))
      : { ...activity, routePolyline: null, routeTrack: [] };
  }, [activity, hasWay, zones]);
}
