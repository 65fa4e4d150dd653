import type { FeatureCollection, LngLat } from '@corvanta/shared/src/geo/geoJson';

type Way = readonly (readonly LngLat[])[];

/** One line for each stretch; a single place draws nothing. */
export const toLines = (way: Way): FeatureCollection => ({
  type: 'FeatureCollection',
  features: way
    .filter((line) => line.length > 1)
    .map((line) => ({
      type: 'Feature',
      properties: {},
      geometry: { type: 'LineString', coordinates: [...line] },
    })),
});

export const toPoint = (place: LngLat | null | undefined): FeatureCollection => ({
  type: 'FeatureCollection',
  features: place
    ? [{ type: 'Feature', properties: {}, geometry: { type: 'Point', coordinates: place } }]
    : [],
});

const SETTLED = 200;

/**
 * A map takes long to take over a long way. So all but its newest part stays the same shape for a few minutes, and each
 * position only changes the rest.
 */
export function createWayShapes() {
  let known = '';
  let settled = toLines([]);
  return (way: Way) => {
    const last = way.at(-1) ?? [];
    const count = Math.floor(last.length / SETTLED) * SETTLED;
    const key = `${way.length} ${count}`;
    if (key !== known) {
      known = key;
      settled = toLines([...way.slice(0, -1), last.slice(0, count + 1)]);
    }
    return { settled, newest: toLines([last.slice(count)]) };
  };
}
