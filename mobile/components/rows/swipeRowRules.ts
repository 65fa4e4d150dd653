/** Where a swipe row may go, and when it acts. Distances in points; right is positive. Runs on the UI thread. */
export interface SwipeLimits {
  left: boolean;
  right: boolean;
  leftThreshold: number;
  rightThreshold: number;
  /** 0 without a button to reveal. */
  revealWidth: number;
}

export type SwipeEnd = 'swipeRight' | 'swipeLeft' | 'reveal' | 'close';

const FURTHEST = 160;
const REVEAL_SHARE = 0.35;

export function limitSwipe(x: number, { left, right }: SwipeLimits): number {
  'worklet';
  return Math.max(left ? -FURTHEST : 0, Math.min(right ? FURTHEST : 0, x));
}

export function isSwipeArmed(
  x: number,
  { left, right, leftThreshold, rightThreshold }: SwipeLimits,
): boolean {
  'worklet';
  return (right && x >= rightThreshold) || (left && x <= -leftThreshold);
}

export function swipeProgress(x: number, { leftThreshold, rightThreshold }: SwipeLimits): number {
  'worklet';
  return Math.min(Math.abs(x) / (x > 0 ? rightThreshold : leftThreshold), 1);
}

export function endOfSwipe(x: number, limits: SwipeLimits): SwipeEnd {
  'worklet';
  const { left, right, leftThreshold, rightThreshold, revealWidth } = limits;
  if (right && x >= rightThreshold) return 'swipeRight';
  if (left && x <= -leftThreshold) return 'swipeLeft';
  return left && revealWidth > 0 && x <= -REVEAL_SHARE * revealWidth ? 'reveal' : 'close';
}
