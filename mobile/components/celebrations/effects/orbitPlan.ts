import { clamp } from '@corvanta/shared/src/utils/clamp';

/** A day that flies in to its place on the ring. Angles are in radians, times in milliseconds. */
export interface OrbitingDay {
  key: number;
  slot: number;
  sweep: number;
  /** Its distance from the middle at the start. */
  r0: number;
  delay: number;
  dur: number;
  size: number;
}

const MOST_DAYS = 24;
const LAUNCH_MS = 380;
const RADIAN = Math.PI / 180;

export function planOrbit(streakDays: number, windowSize: number) {
  const count = clamp(streakDays, 1, MOST_DAYS);
  const stagger = Math.min(150, Math.max(46, 1100 / Math.max(count - 1, 1)));
  const between = (low: number, high: number) => low + Math.random() * (high - low);
  const dots = Array.from({ length: count }, (_, index): OrbitingDay => {
    // Today's is the last to come, and on the longest way.
    const isToday = count > 1 && index === count - 1;
    return {
      key: index,
      slot: (-90 + (360 / count) * index) * RADIAN,
      sweep: (isToday ? between(260, 300) : between(120, 210)) * RADIAN,
      r0: 0.62 * windowSize * between(0.86, 1.16),
      delay: index * stagger + (isToday ? 180 : between(0, 36)),
      dur: isToday ? 800 : between(560, 730),
      size: between(0.85, 1.2),
    };
  });
  const landings = dots.map(({ delay, dur }) => delay + dur);
  const total = Math.max(...landings);
  const firstLand = LAUNCH_MS + Math.min(...landings);
  const finalLand = LAUNCH_MS + total;
  const outro = Math.max(finalLand + 980, 2150);
  return {
    dots,
    timeline: {
      launch: LAUNCH_MS,
      total,
      firstLand,
      finalLand,
      mid: (firstLand + finalLand) / 2,
      outro,
      done: outro + 470,
    },
  };
}
