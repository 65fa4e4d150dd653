import type { LngLat } from '@corvanta/shared/src/activity/geo/geoJson';
import type { PacingSample } from '@corvanta/shared/src/activity/routes/ghostPacing';
import { orientRoute } from '@corvanta/shared/src/activity/routes/orientRoute';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { createPersonalStore } from '#/lib/stores/createPersonalStore';
import { personalJson } from '#/lib/stores/personalJson';
import type { FollowRouteTarget } from './followRouteTarget';

/** The route of the recording under way, as the person runs it. */
export interface FollowedRoute {
  routeId: string;
  name: string;
  coordinates: readonly LngLat[];
  turnCues: boolean;
  /** The ghost's attempt; empty without one. */
  pacing: readonly PacingSample[];
}

export interface FollowOptions {
  reversed: boolean;
  turnCues: boolean;
  ghost: boolean;
}

/** It is kept with the recording, so that guidance goes on after the app was closed. */
export const followedRoute = createPersonalStore<FollowedRoute | null>(
  null,
  personalJson('cv-followed-route', (stored) => {
    const { routeId, coordinates } = toRecord(stored);
    return typeof routeId === 'string' && Array.isArray(coordinates) ? (stored as FollowedRoute) : null;
  }),
);

/** A loop begins where the person joins it. */
export function toFollowedRoute(
  { routeId, name, coordinates, isLoop = false, pacing = [] }: FollowRouteTarget,
  { reversed, turnCues, ghost }: FollowOptions,
  joinAt: LngLat | null,
): FollowedRoute {
  return {
    routeId,
    name,
    coordinates: orientRoute(coordinates, { reversed, isLoop, ...(joinAt && { joinAt }) }),
    turnCues,
    pacing: ghost && !reversed ? pacing : [],
  };
}
