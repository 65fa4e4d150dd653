import type { LngLat } from '@corvanta/shared/src/activity/geo/geoJson';
import type { PacingSample } from '@corvanta/shared/src/activity/routes/ghostPacing';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';

/** A saved route as a recording follows it. */
export interface FollowRouteTarget {
  routeId: string;
  name: string;
  coordinates: readonly LngLat[];
  /** It ends where it starts, so people may join it anywhere. */
  isLoop?: boolean;
  /** An earlier attempt, to run against. */
  pacing?: readonly PacingSample[];
}

const target = createExternalStore<FollowRouteTarget | null>({
  initialValue: null,
  equals: () => false, // who chooses the same route again means the next recording
});

/** The next recording will follow this route. */
export const setFollowRouteTarget = (route: FollowRouteTarget) => void target.set(route);
export const clearFollowRouteTarget = () => void target.set(null);
export const useFollowRouteTarget = () => useExternalStore(target);
