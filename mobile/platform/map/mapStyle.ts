import type { StyleSpecification } from 'maplibre-gl';
import countries from './countries.json';
import type { MapColors } from './mapModel';
import { SERVED_STYLE } from './servedStyle';

export const toMapStyle = (colors: MapColors): string | StyleSpecification =>
  SERVED_STYLE || plainStyle(colors);

/** The coasts are too coarse for a town, so from here on there is land everywhere. */
const NEAR = 7;

const plainStyle = (colors: MapColors): StyleSpecification => ({
  version: 8,
  sources: { countries: { type: 'geojson', data: countries as GeoJSON.GeometryCollection } },
  layers: [
    {
      id: 'water',
      type: 'background',
      paint: {
        'background-color': ['interpolate', ['linear'], ['zoom'], NEAR - 1, colors.water, NEAR, colors.land],
      },
    },
    {
      id: 'land',
      type: 'fill',
      source: 'countries',
      maxzoom: NEAR,
      paint: { 'fill-color': colors.land, 'fill-outline-color': colors.borders },
    },
  ],
});
