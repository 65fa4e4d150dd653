import { wrapMinute } from '@corvanta/shared/src/utils/clockTime';

/** A whole turn is a day. */
const MINUTES_PER_DEGREE = 4;
export const DIAL_SNAP_MINUTES = 15;
/** Nothing is dragged from the middle, as a share of the dial's size. */
const DEAD_ZONE = 0.22;

/** Straight up is midnight, and the day goes round clockwise. */
export const toDialAngle = (minutes: number) => minutes / MINUTES_PER_DEGREE;

const angleAt = (x: number, y: number, size: number) =>
  (Math.atan2(y - size / 2, x - size / 2) * 180) / Math.PI + 90;

export interface DialDrag {
  lastTouchDeg: number;
  /** Goes on past midnight, so that the dial never spins back. */
  continuousMinutes: number;
}

/** Null for a touch near the middle: it moves nothing, wherever the finger goes. */
export function beginDialDrag(x: number, y: number, size: number, minutes: number): DialDrag | null {
  const distance = Math.hypot(x - size / 2, y - size / 2);
  if (distance <= DEAD_ZONE * size) return null;
  return { lastTouchDeg: angleAt(x, y, size), continuousMinutes: minutes };
}

export function moveDialDrag(drag: DialDrag, x: number, y: number, size: number): DialDrag {
  const angle = angleAt(x, y, size);
  const moved = angle - drag.lastTouchDeg;
  const shortest = moved > 180 ? moved - 360 : moved < -180 ? moved + 360 : moved;
  return {
    lastTouchDeg: angle,
    continuousMinutes: drag.continuousMinutes + shortest * MINUTES_PER_DEGREE,
  };
}

const toSnap = (minutes: number) => Math.round(minutes / DIAL_SNAP_MINUTES) * DIAL_SNAP_MINUTES;

/** Where a drag comes to rest, and which time of the day that is. */
export const restOf = ({ continuousMinutes }: DialDrag) => {
  const rest = toSnap(continuousMinutes);
  return { rest, minutes: wrapMinute(rest) };
};
