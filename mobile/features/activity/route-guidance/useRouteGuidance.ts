import { detectTurns } from '@corvanta/shared/src/activity/routes/detectTurns';
import { buildRouteGeometry } from '@corvanta/shared/src/activity/routes/routeGeometry';
import { useEffect } from 'react';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { getActiveRunDraftSnapshot, useActiveRunDraft } from '../recording/activeRunDraft';
import { followedRoute } from './followedRoute';
import { beginRouteGuidance, endRouteGuidance } from './routeGuidance';

/** The route that the recording under way follows. */
export function useFollowedRoute() {
  const route = useExternalStore(followedRoute);
  const followedRouteId = useActiveRunDraft()?.followedRouteId;
  return route && route.routeId === followedRouteId ? route : null;
}

/** Guides along the route for as long as it is followed, whatever is on screen. */
export function useRouteGuidance() {
  const route = useFollowedRoute();
  useEffect(() => {
    const draft = getActiveRunDraftSnapshot();
    const geometry = route && buildRouteGeometry(route.coordinates);
    if (!draft || !geometry) return;
    const { turnCues } = route;
    beginRouteGuidance({ geometry, turns: detectTurns(geometry), units: draft.units, turnCues }, draft);
    return endRouteGuidance;
  }, [route]);
}
