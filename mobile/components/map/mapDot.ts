import type { MapLayer } from '#/platform/map/mapModel';

/** A place as a dot with a white ring. */
export const mapDot = (id: string, color: string, radius: number): MapLayer => ({
  id,
  type: 'circle',
  paint: {
    'circle-color': color,
    'circle-radius': radius,
    'circle-stroke-color': '#ffffff',
    'circle-stroke-width': 3,
  },
});
