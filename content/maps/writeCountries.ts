// Draws the countries for maps without a map server: `node content/maps/writeCountries.ts` writes what the app ships.
import { readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { feature } from 'topojson-client';
import type { GeometryCollection, Topology } from 'topojson-specification';
import { root } from '../../scripts/tools.ts';

const atlas = createRequire(import.meta.url).resolve('world-atlas/countries-110m.json');
const world = JSON.parse(readFileSync(atlas, 'utf8')) as Topology<{ countries: GeometryCollection }>;

// Each country by itself: map libraries fill whole continents wrongly where a tile cuts them.
const countries = feature(world, world.objects.countries).features.map(({ geometry }) => geometry);

// A hundredth of a degree is a kilometre, and the shapes are no better than that.
const round = (_: string, value: unknown) =>
  typeof value === 'number' ? Math.round(value * 100) / 100 : value;

writeFileSync(
  join(root, 'mobile/platform/map/countries.json'),
  JSON.stringify({ type: 'GeometryCollection', geometries: countries }, round),
);
