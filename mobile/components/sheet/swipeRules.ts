const CLAIM_DISTANCE = 8;
const UPWARD_SHARE = 0.2;
const FLICK_SPEED = 0.5; // points per millisecond

/** Only a clear move downwards is a swipe, so that taps and inner scrolling work. */
export const claimsSwipe = (dx: number, dy: number) => dy > CLAIM_DISTANCE && dy > Math.abs(dx) * 1.5;

/** The panel goes down with the finger and resists an upward pull. */
export const followFinger = (dy: number) => (dy > 0 ? dy : dy * UPWARD_SHARE);

export const isDismissal = (dy: number, speed: number, threshold: number) =>
  dy > threshold || speed > FLICK_SPEED;
