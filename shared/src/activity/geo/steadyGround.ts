import { roundTo } from '../../units/numberText.ts';
import { distanceM } from './distanceM.ts';
import { followGround, type Ground } from './followGround.ts';
import { followShake, type Shake, SHAKY, turnFor } from './heightShake.ts';

interface Place {
  latitude: number;
  longitude: number;
  altitude?: number | null;
}

/** Whether a way's heights come from a barometer, or from a map: those of satellites shake. */
export function hasCalmHeights(points: readonly Place[]): boolean {
  let shake: Shake | undefined;
  let last: Place | null = null;
  let metres = 0;
  for (const point of points) {
    metres += last ? distanceM(last, point) : 0;
    last = point;
    if (typeof point.altitude !== 'number') continue;
    shake = followShake(shake, point.altitude, metres);
    metres = 0;
  }
  return shake !== undefined && turnFor(shake) < SHAKY.turnM;
}

/** A way with the heights of its ground: from one turn to the next it only rises, or only falls. */
export function steadyGround<Point extends Place>(points: readonly Point[], isExact = false): Point[] {
  const steady = [...points];
  const setHeight = (place: number, height: number) => {
    const point = points[place];
    if (point) steady[place] = { ...point, altitude: roundTo(height, 1) };
  };
  let ground: Ground | null = null;
  let last: Place | null = null;
  let metres = 0;
  /** Since the highest or lowest place so far. */
  let since: { place: number; smoothM: number }[] = [];
  for (const [place, point] of points.entries()) {
    metres += last ? distanceM(last, point) : 0;
    last = point;
    if (typeof point.altitude !== 'number') continue;
    const before: Ground | null = ground;
    const next = followGround(before, point.altitude, metres, isExact);
    metres = 0;
    if (before && next.isRising !== before.isRising) {
      const furthest = next.isRising ? Math.max : Math.min;
      let height = before.heightM;
      for (const passed of since) setHeight(passed.place, (height = furthest(height, passed.smoothM)));
    }
    setHeight(place, next.heightM);
    since = next.heightM === next.smoothM ? [] : [...since, { place, smoothM: next.smoothM }];
    ground = next;
  }
  return steady;
}
