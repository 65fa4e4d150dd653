import type { LatLng } from '../geo/routeGeometry.ts';
import { projectOntoStretch, type RouteGeometry } from './routeGeometry.ts';

/** Where somebody is on the route that they follow. */
export interface RouteProgress {
  completedM: number;
  isOff: boolean;
  /** Since when they have been beside the route. Null while they are on it. */
  besideSince: number | null;
}

export interface RouteProgressSnapshot {
  offRoute: boolean;
  distanceFromRouteM: number;
  completedM: number;
}

/** So near, somebody is on the route: paths are drawn a little off, and so are positions. */
const ON_ROUTE_M = 25;
/** Farther away, a position no longer tells where on the route somebody is. */
export const OFF_ROUTE_FAR_M = 40;
/** A single position may lie. */
const OFF_AFTER_MS = 8000;
/** How far somebody may come between two positions. */
const AHEAD_M = 250;
const BEHIND_M = 30;

export const startOfRoute: RouteProgress = { completedM: 0, isOff: false, besideSince: null };

/**
 * Routes cross themselves and come back the way they went. So the person is looked for near their last place, at the first
 * one that fits, or the way back would count before its turn. Only
 * once they have left the route, it is the rest of it. What lies behind them is never taken.
 */
export function advanceRouteProgress(
  { completedM, isOff, besideSince }: RouteProgress,
  { geometry, position, now }: { geometry: RouteGeometry; position: LatLng; now: number },
): { state: RouteProgress; snapshot: RouteProgressSnapshot } {
  const near = projectOntoStretch(
    geometry,
    position,
    completedM - BEHIND_M,
    completedM + AHEAD_M,
    ON_ROUTE_M,
  );
  const isBeside = near.distanceM > (isOff ? ON_ROUTE_M : OFF_ROUTE_FAR_M);
  const since = isBeside ? (besideSince ?? now) : null;
  const hasLeft = since !== null && (isOff || now - since >= OFF_AFTER_MS);
  // Somebody may have taken a short cut.
  const ahead = hasLeft
    ? projectOntoStretch(geometry, position, completedM, geometry.totalM, ON_ROUTE_M)
    : near;
  const isBack = hasLeft && ahead.distanceM <= ON_ROUTE_M;
  const isOn = !isBeside || isBack;
  const state: RouteProgress = {
    completedM: isOn ? Math.max(completedM, ahead.alongM) : completedM,
    isOff: hasLeft && !isBack,
    besideSince: isOn ? null : since,
  };
  return {
    state,
    snapshot: {
      offRoute: state.isOff,
      distanceFromRouteM: Math.min(near.distanceM, ahead.distanceM),
      completedM: state.completedM,
    },
  };
}
