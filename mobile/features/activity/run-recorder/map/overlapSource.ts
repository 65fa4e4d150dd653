import type { LngLat } from '@corvanta/shared/src/activity/geo/geoJson';
import { joinLine } from '@corvanta/shared/src/activity/geo/lngNear';
import { overlapFeatureCollection, overlapLayers } from '@corvanta/shared/src/activity/routes/overlapStyle';
import { analyzeRouteOverlap } from '@corvanta/shared/src/activity/routes/routeOverlap';
import type { MapSource } from '#/platform/map/mapModel';

/** The way in colours that tell how often its ground was passed. Null for a way that passes everywhere once. */
export function toOverlapSource(way: readonly (readonly LngLat[])[], isDark: boolean) {
  const analysis = analyzeRouteOverlap(way.map(joinLine));
  const mostPasses = Math.max(1, ...analysis.runs.map(({ passes }) => passes));
  if (mostPasses < 2) return null;
  const source: MapSource = {
    id: 'overlap',
    data: overlapFeatureCollection(analysis),
    layers: overlapLayers(!isDark).map(({ id, paint }) => ({
      id: `overlap-${id}`,
      type: 'line',
      paint,
      layout: { 'line-cap': 'round', 'line-join': 'round' },
    })),
  };
  return { source, mostPasses };
}
