import type { LngLat } from '@corvanta/shared/src/activity/geo/geoJson';
import { decodePolyline } from '@corvanta/shared/src/activity/geo/polyline';
import {
  type BuilderPoint,
  drawnDistanceM,
  type LegMode,
  MOST_BUILDER_POINTS,
  type SnappedRoute,
} from '@corvanta/shared/src/activity/routes/drawnRoute';
import { toLngLat } from '@corvanta/shared/src/activity/routes/routeGeometry';
import { useEffect, useMemo, useState } from 'react';
import { useDraft } from '#/components/draft/useDraft';
import { snapRoute } from './snapRoute';

type Points = readonly BuilderPoint[];

const EMPTY = { points: [] as Points, name: '', isPublic: false };

/** A route as it is drawn, tap by tap, along real ways where they are known. */
export function useDrawing() {
  const { fields, change, ...draft } = useDraft('route', EMPTY);
  const { points } = fields;
  const [mode, setMode] = useState<LegMode>('walking');
  const [found, setFound] = useState<{ way: string; snapped: SnappedRoute | null } | null>(null);
  const way = JSON.stringify(points);
  useEffect(() => {
    const drawn = JSON.parse(way) as Points;
    const modes = drawn.slice(1).map((point) => point.mode);
    // No service knows what lies beside the ways.
    if (modes.includes('offroad')) return;
    const asking = new AbortController();
    const profile = modes.includes('cycling') ? 'cycling' : 'walking';
    const places = drawn.map(({ c }) => c);
    snapRoute(places, profile, asking.signal).then(
      (snapped) => setFound({ way, snapped }),
      () => undefined, // the route goes straight
    );
    return () => asking.abort();
  }, [way]);
  // A line that was found before the last tap leads elsewhere.
  const snapped = found?.way === way ? found.snapped : null;
  const line = useMemo(
    () => (snapped ? decodePolyline(snapped.polyline).map(toLngLat) : points.map(({ c }) => c)),
    [points, snapped],
  );
  return {
    ...draft,
    ...fields,
    change,
    snapped,
    line,
    mode,
    setMode,
    distanceM: snapped?.distanceM ?? drawnDistanceM(points),
    isFull: points.length >= MOST_BUILDER_POINTS,
    add: (c: LngLat) =>
      change(({ points: before }) =>
        before.length < MOST_BUILDER_POINTS ? { points: [...before, { c, mode }] } : {},
      ),
    undo: () => change(({ points: before }) => ({ points: before.slice(0, -1) })),
  };
}
