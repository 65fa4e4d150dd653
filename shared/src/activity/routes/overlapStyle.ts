/*
 * Turns overlap runs into lines for a map and into the paint that colours, widens and shifts them.
 * The features keep all of a run but its coordinates as properties, and the expressions read heat
 * and lane back from there by name. Renaming either in OverlapRun therefore breaks the paint
 * without a type error.
 */
import type { FeatureCollection } from '../geo/geoJson.ts';
import type { OverlapRun } from './routeOverlap.ts';

/** From what was passed once to what was passed most. */
export const OVERLAP_HEAT_STOPS: readonly (readonly [heat: number, color: string])[] = [
  [0, '#3B82F6'],
  [0.35, '#8B5CF6'],
  [0.6, '#EC4899'],
  [0.85, '#F97316'],
  [1, '#FBBF24'],
];

export const overlapFeatureCollection = ({ runs }: { runs: readonly OverlapRun[] }): FeatureCollection => ({
  type: 'FeatureCollection',
  features: runs.map(({ coordinates, ...properties }) => ({
    type: 'Feature',
    properties,
    geometry: { type: 'LineString', coordinates },
  })),
});

/** An expression of the map's style language. */
type Expression = readonly unknown[];

/**
 * At each stop a lane is about one and a half times as wide as a line, so passes side by side
 * leave a gap: 5.2 - 3.4 = 1.8 at zoom 14.
 */
const ZOOM_STOPS = [
  { zoom: 11, width: 2.4, lane: 3.6 },
  { zoom: 14, width: 3.4, lane: 5.2 },
  { zoom: 17, width: 5.5, lane: 8.5 },
];

/**
 * The style language takes the zoom only as input of the outermost interpolation, so whatever
 * depends on a property has to sit inside the stops.
 */
const byZoom = (value: (stop: (typeof ZOOM_STOPS)[number]) => unknown): Expression => [
  'interpolate',
  ['linear'],
  ['zoom'],
  ...ZOOM_STOPS.flatMap((stop) => [stop.zoom, value(stop)]),
];

const byHeat = (...stops: readonly unknown[]): Expression => [
  'interpolate',
  ['linear'],
  ['get', 'heat'],
  ...stops,
];

export const overlapHeatColorExpression = (): Expression => byHeat(...OVERLAP_HEAT_STOPS.flat());
/**
 * Scale comes before base: at zoom 14 the glow is 3.4 + 14 = 17.4 wide and the core 3.4 * 0.34,
 * about 1.16.
 */
export const overlapLineWidthExpression = (base = 0, scale = 1): Expression =>
  byZoom(({ width }) => width * scale + base);
/**
 * Lane 0 stays on the way itself; lane 2 at zoom 14 moves aside by 2 * 5.2 = 10.4.
 */
export const overlapLaneOffsetExpression = (): Expression =>
  byZoom(({ lane }) => ['*', ['get', 'lane'], lane]);

interface OverlapLayer {
  id: 'glow' | 'halo' | 'casing' | 'line' | 'core';
  paint: Record<string, unknown>;
}

/** The layers of the heat, the lowest first. */
export function overlapLayers(light: boolean): OverlapLayer[] {
  const heat = overlapHeatColorExpression();
  const layer = (
    id: OverlapLayer['id'],
    color: unknown,
    width: Expression,
    paint: object = {},
  ): OverlapLayer => ({
    id,
    paint: {
      'line-color': color,
      'line-width': width,
      'line-offset': overlapLaneOffsetExpression(),
      ...paint,
    },
  });
  return [
    layer('glow', heat, overlapLineWidthExpression(14), {
      'line-opacity': light ? byHeat(0, 0.04, 1, 0.16) : byHeat(0, 0.06, 1, 0.32),
      'line-blur': 12,
    }),
    layer('halo', heat, overlapLineWidthExpression(5), {
      'line-opacity': byHeat(0, 0.18, 1, 0.5),
      'line-blur': 3,
    }),
    layer('casing', light ? '#FFFFFF' : '#05070B', overlapLineWidthExpression(2.2), {
      'line-opacity': light ? 0.95 : 0.7,
    }),
    layer('line', heat, overlapLineWidthExpression()),
    layer('core', '#FFFBEB', overlapLineWidthExpression(0, 0.34), {
      'line-opacity': light ? 0 : byHeat(0.6, 0, 1, 0.55),
    }),
  ];
}
