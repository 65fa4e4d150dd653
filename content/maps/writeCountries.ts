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
const countries = feature(world, world.objects.countries).features.map(({ geometry }) =>
  geometry.type === 'Polygon'
    ? { ...geometry, coordinates: geometry.coordinates.map(acrossTheDateLine) }
    : geometry.type === 'MultiPolygon'
      ? { ...geometry, coordinates: geometry.coordinates.map((polygon) => polygon.map(acrossTheDateLine)) }
      : geometry,
);

/** A coast that crosses the date line goes on beyond 180 degrees: else its line would run back around the world. */
function acrossTheDateLine(ring: number[][]): number[][] {
  let turns = 0;
  return ring.map(([longitude = 0, latitude = 0], place) => {
    const [before = longitude] = ring[place - 1] ?? [];
    const isAtPole = latitude < -89; // Antarctica is closed there
    if (!isAtPole && Math.abs(longitude - before) > 180) turns += longitude < before ? 1 : -1;
    return [longitude + turns * 360, latitude];
  });
}

// A hundredth of a degree is a kilometre, and the shapes are no better than that.
const round = (_: string, value: unknown) =>
  typeof value === 'number' ? Math.round(value * 100) / 100 : value;

writeFileSync(
  join(root, 'mobile/platform/map/countries.json'),
  JSON.stringify({ type: 'GeometryCollection', geometries: countries }, round),
);
