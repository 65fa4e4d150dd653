import type { LngLat } from '@corvanta/shared/src/geo/geoJson';
import { decodePolyline } from '@corvanta/shared/src/geo/polyline';
import {
  type BuilderPoint,
  drawnDistanceM,
  type LegMode,
  MOST_BUILDER_POINTS,
  type SnappedRoute,
} from '@corvanta/shared/src/routes/drawnRoute';
import { toLngLat } from '@corvanta/shared/src/routes/routeGeometry';
import { useEffect, useMemo, useState } from 'react';
import { snapRoute } from './snapRoute';

type Points = readonly BuilderPoint[];

/** A route as it is drawn, tap by tap, along real ways where they are known. */
export function useDrawing() {
  const [points, setPoints] = useState<Points>([]);
  const [mode, setMode] = useState<LegMode>('walking');
  const [found, setFound] = useState<{ points: Points; snapped: SnappedRoute | null } | null>(null);
  useEffect(() => {
    const modes = points.slice(1).map((point) => point.mode);
    // No service knows what lies beside the ways.
    if (modes.includes('offroad')) return;
    const asking = new AbortController();
    const profile = modes.includes('cycling') ? 'cycling' : 'walking';
    const places = points.map(({ c }) => c);
    snapRoute(places, profile, asking.signal).then(
      (snapped) => setFound({ points, snapped }),
      () => undefined, // the route goes straight
    );
    return () => asking.abort();
  }, [points]);
  // A line that was found before the last tap leads elsewhere.
  const snapped = found?.points === points ? found.snapped : null;
  const line = useMemo(
    () => (snapped ? decodePolyline(snapped.polyline).map(toLngLat) : points.map(({ c }) => c)),
    [points, snapped],
  );
  return {
    points,
    snapped,
    line,
    mode,
    setMode,
    distanceM: snapped?.distanceM ?? drawnDistanceM(points),
    isFull: points.length >= MOST_BUILDER_POINTS,
    add: (c: LngLat) =>
      setPoints((before) => (before.length < MOST_BUILDER_POINTS ? [...before, { c, mode }] : before)),
    undo: () => setPoints((before) => before.slice(0, -1)),
  };
}
