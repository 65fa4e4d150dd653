import type { HeadMotionSample } from '../headphoneMotionSession';

export const HEAD_GESTURE_TYPES = ['nod', 'shake', 'tilt'] as const;
export type HeadGestureType = (typeof HEAD_GESTURE_TYPES)[number];

const LEAST = 1;
const MOST = 5;
export const HEAD_GESTURE_SENSITIVITY_DEFAULT = 3;

/** Whole steps: 1 wants a wide movement, 5 takes a hint of one. */
export const clampHeadGestureSensitivity = (value: number) =>
  Number.isFinite(value)
    ? Math.min(MOST, Math.max(LEAST, Math.round(value)))
    : HEAD_GESTURE_SENSITIVITY_DEFAULT;

const ANGLES = { nod: 'pitch', shake: 'yaw', tilt: 'roll' } as const satisfies Record<
  HeadGestureType,
  keyof HeadMotionSample
>;

/** How far the head has to go and come back, in radians, by sensitivity. */
const REACHES = [0.5, 0.4, 0.3, 0.22, 0.15];
/** A slower way back is a look at something. */
const LONGEST_SECONDS = 0.8;
/** One gesture logs one set. */
const PAUSE_SECONDS = 1.5;
/** How fast the resting position follows the head. */
const FOLLOWING = 0.04;

/** Tells when a sample completes the gesture: out by the reach, and back again at once. */
export function createHeadGestureDetector(gesture: HeadGestureType, sensitivity: number) {
  const angle = ANGLES[gesture];
  const reach = REACHES[clampHeadGestureSensitivity(sensitivity) - 1] ?? 0.3;
  let rest: number | null = null;
  let leftAt: number | null = null;
  let recognisedAt = -Infinity;

  return {
    push: (sample: HeadMotionSample): boolean => {
      const { timestamp } = sample;
      rest ??= sample[angle];
      const deflection = Math.abs(turnBetween(rest, sample[angle]));
      if (leftAt === null) {
        if (deflection >= reach) leftAt = timestamp;
        else rest += FOLLOWING * turnBetween(rest, sample[angle]);
        return false;
      }
      if (timestamp - leftAt > LONGEST_SECONDS) {
        rest = sample[angle];
        leftAt = null;
        return false;
      }
      if (deflection > reach / 2) return false;
      leftAt = null;
      if (timestamp - recognisedAt < PAUSE_SECONDS) return false;
      recognisedAt = timestamp;
      return true;
    },
  };
}

/** Angles begin again after half a turn. */
const turnBetween = (from: number, to: number) => Math.atan2(Math.sin(to - from), Math.cos(to - from));
