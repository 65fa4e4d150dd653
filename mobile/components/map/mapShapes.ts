import type { FeatureCollection, LngLat } from '@corvanta/shared/src/activity/geo/geoJson';
import { joinLine } from '@corvanta/shared/src/activity/geo/lngNear';

type Way = readonly (readonly LngLat[])[];

/** One line for each stretch; a single place draws nothing. */
export const toLines = (way: Way): FeatureCollection => ({
  type: 'FeatureCollection',
  features: way
    .filter((line) => line.length > 1)
    .map((line) => ({
      type: 'Feature',
      properties: {},
      geometry: { type: 'LineString', coordinates: joinLine(line) },
    })),
});

export const toPoint = (place: LngLat | null | undefined): FeatureCollection => ({
  type: 'FeatureCollection',
  features: place
    ? [{ type: 'Feature', properties: {}, geometry: { type: 'Point', coordinates: place } }]
    : [],
});
