import type { LngLat } from '@corvanta/shared/src/activity/geo/geoJson';
import { type Overview, toPlace, worldWidth } from './camera';

/** About so many points apart, when the whole route is seen. */
const CELL = 44;
const REACH = 16;

/** Where maps are plain, fine lines let people see that the ground moves: so many cells around the route. */
export function groundLines({ middle, zoom }: Overview): LngLat[][] {
  const cell = CELL / worldWidth(zoom);
  const ends = [-REACH * cell, REACH * cell] as const;
  return Array.from({ length: 2 * REACH + 1 }, (_none, line) => (line - REACH) * cell).flatMap((offset) => [
    ends.map((end) => toPlace({ x: middle.x + offset, y: middle.y + end })),
    ends.map((end) => toPlace({ x: middle.x + end, y: middle.y + offset })),
  ]);
}
