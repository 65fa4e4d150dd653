import type { LngLat } from '@corvanta/shared/src/activity/geo/geoJson';
import { useMemo } from 'react';
import { toLines } from '#/components/map/mapShapes';
import { isServedMap } from '#/platform/map/servedStyle';

/** In degrees: a cell has ten lines each way, about 100 metres apart. */
const CELL = 0.01;
const LINES = 10;
const STEP = CELL / LINES;

export const GRID_PAINT = {
  'line-width': 1,
  'line-opacity': ['interpolate', ['linear'], ['zoom'], 13.5, 0, 15.5, 1],
};

/** Without streets nobody would see that they move. So fine lines lie on the ground around them. */
export function useGroundGrid(place: LngLat | null) {
  const [column, row] = place && !isServedMap ? place.map((degrees) => Math.floor(degrees / CELL)) : [];
  return useMemo(
    () => toLines(column === undefined || row === undefined ? [] : linesAround(column, row)),
    [column, row],
  );
}

/** The lines of a cell and its neighbours, which stay the same while somebody moves within it. */
function linesAround(column: number, row: number): LngLat[][] {
  const [west, south] = [(column - 1) * CELL, (row - 1) * CELL];
  const [east, north] = [west + 3 * CELL, south + 3 * CELL];
  return Array.from({ length: 3 * LINES + 1 }, (_none, line) => line * STEP).flatMap((offset) => [
    [
      [west + offset, south],
      [west + offset, north],
    ],
    [
      [west, south + offset],
      [east, south + offset],
    ],
  ]);
}
