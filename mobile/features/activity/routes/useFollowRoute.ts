import { activityGlyphName } from '@corvanta/shared/src/activity/activityTypes';
import { decodePolyline } from '@corvanta/shared/src/activity/geo/polyline';
import { isLoop } from '@corvanta/shared/src/activity/routes/isLoop';
import { toLngLat } from '@corvanta/shared/src/activity/routes/routeGeometry';
import type { RouteDetails } from '@corvanta/shared/src/activity/routes/SavedRoute';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { setFollowRouteTarget } from '../route-guidance/followRouteTarget';

type Followed = Pick<RouteDetails, 'routeId' | 'name' | 'polyline' | 'pacing' | 'activityType'>;

/** Begins a recording that follows a route. */
export function useFollowRoute() {
  const navigation = useRootStackNavigation();
  return ({ routeId, name, polyline, pacing, activityType }: Followed) => {
    const points = decodePolyline(polyline);
    setFollowRouteTarget({
      routeId,
      name,
      coordinates: points.map(toLngLat),
      isLoop: isLoop(points),
      pacing,
    });
    navigation.navigate('RecordActivity', { activityId: activityGlyphName(activityType) });
  };
}
