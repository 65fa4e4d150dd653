import { interpolateAtDistance } from '@corvanta/shared/src/activity/geo/routeGeometry';
import { elapsedSecondsForDraft } from '@corvanta/shared/src/activity/recording/runDraft';
import { ghostDistanceAt, ghostGapSeconds } from '@corvanta/shared/src/activity/routes/ghostPacing';
import { buildRouteGeometry, toLngLat } from '@corvanta/shared/src/activity/routes/routeGeometry';
import { useMemo } from 'react';
import { toPoint } from '#/components/map/mapShapes';
import { useNow } from '#/hooks/useNow';
import type { MapSource } from '#/platform/map/mapModel';
import { useActiveRunDraft } from '../../recording/activeRunDraft';
import type { FollowedRoute } from '../../route-guidance/followedRoute';
import { useRouteGuidanceView } from '../../route-guidance/routeGuidance';
import { useFollowedRoute } from '../../route-guidance/useRouteGuidance';

const GHOST = '#FFD51A';

/** An earlier attempt at the route that runs along: its place on the map, and the seconds between it and the person. */
export function useGhost(): { sources: MapSource[]; gapSeconds: number | null } {
  const route = useFollowedRoute();
  const draft = useActiveRunDraft();
  const alongM = useRouteGuidanceView()?.alongM;
  const now = useNow(1000).getTime();
  const seconds = draft ? elapsedSecondsForDraft(draft, now) : 0;
  const sources = useMemo(() => toSources(route, seconds), [route, seconds]);
  const isRunning = sources.length > 0 && alongM !== undefined;
  return { sources, gapSeconds: isRunning ? ghostGapSeconds(route?.pacing ?? [], alongM, seconds) : null };
}

function toSources(route: FollowedRoute | null, seconds: number): MapSource[] {
  const geometry = route && route.pacing.length > 0 ? buildRouteGeometry(route.coordinates) : null;
  if (!geometry) return [];
  const metres = ghostDistanceAt(route?.pacing ?? [], seconds);
  const place = toLngLat(interpolateAtDistance(geometry.points, geometry.cum, metres));
  return [{ id: 'ghost-runner', data: toPoint(place), layers: [GHOST_DOT] }];
}

const GHOST_DOT: MapSource['layers'][number] = {
  id: 'ghost-runner-dot',
  type: 'circle',
  paint: {
    'circle-radius': 8,
    'circle-color': '#ffffff',
    'circle-stroke-width': 3,
    'circle-stroke-color': GHOST,
  },
};
