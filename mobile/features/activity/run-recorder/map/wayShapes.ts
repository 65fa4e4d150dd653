import type { LngLat } from '@corvanta/shared/src/activity/geo/geoJson';
import { toLines } from '#/components/map/mapShapes';

type Way = readonly (readonly LngLat[])[];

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
