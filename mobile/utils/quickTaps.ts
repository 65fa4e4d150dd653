export const LOGIN_DEBUG_TAPS_REQUIRED = 5;
export const LOGIN_DEBUG_TAP_WINDOW_MS = 1500;

export interface QuickTaps {
  count: number;
  lastTapAt: number;
}

export const NO_TAPS: QuickTaps = { count: 0, lastTapAt: 0 };

/** Counts taps that follow each other quickly. Nobody taps five times by accident. */
export function countQuickTap(
  { count, lastTapAt }: QuickTaps,
  now: number,
): { state: QuickTaps; isEnough: boolean } {
  const taps = now - lastTapAt <= LOGIN_DEBUG_TAP_WINDOW_MS ? count + 1 : 1;
  return taps >= LOGIN_DEBUG_TAPS_REQUIRED
    ? { state: NO_TAPS, isEnough: true }
    : { state: { count: taps, lastTapAt: now }, isEnough: false };
}
