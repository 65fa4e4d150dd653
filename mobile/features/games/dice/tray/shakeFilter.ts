import type { Acceleration } from '#/platform/motion/motion';

/** What lasts longer than this in the sensor's readings is no shake. */
const SMOOTHING_S = 0.25;

/** How the phone is shaken, in metres a second, each second. */
export interface ShakeFilter {
  x: number;
  y: number;
  strength: number;
  slowX: number;
  slowY: number;
  slowZ: number;
  hasRead: boolean;
}

export const STILL_PHONE: ShakeFilter = {
  x: 0,
  y: 0,
  strength: 0,
  slowX: 0,
  slowY: 0,
  slowZ: 0,
  hasRead: false,
};

/** Takes a reading into the filter. */
export function filterShake(filter: ShakeFilter, { x, y, z }: Acceleration, seconds: number) {
  'worklet';
  const share = filter.hasRead ? 1 - Math.exp(-seconds / SMOOTHING_S) : 1;
  filter.hasRead = true;
  filter.slowX += (x - filter.slowX) * share;
  filter.slowY += (y - filter.slowY) * share;
  filter.slowZ += (z - filter.slowZ) * share;
  filter.x = x - filter.slowX;
  filter.y = y - filter.slowY;
  filter.strength = Math.hypot(filter.x, filter.y, z - filter.slowZ);
}
