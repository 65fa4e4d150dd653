export const LOGIN_DEBUG_TAPS_REQUIRED = 5;
export const LOGIN_DEBUG_TAP_WINDOW_MS = 1500;
const TAPPED_LIGHT = 'pink';

export interface LoginDebugTaps {
  count: number;
  lastTapAt: number;
}

export const NO_TAPS: LoginDebugTaps = { count: 0, lastTapAt: 0 };

/** Five quick taps on one light open the page's particulars, for whoever helps somebody that can't sign in. */
export function recordLoginDebugTap(
  { count, lastTapAt }: LoginDebugTaps,
  colorId: string,
  now: number,
): { state: LoginDebugTaps; shouldOpen: boolean } {
  if (colorId !== TAPPED_LIGHT) return { state: NO_TAPS, shouldOpen: false };
  const taps = now - lastTapAt <= LOGIN_DEBUG_TAP_WINDOW_MS ? count + 1 : 1;
  return taps >= LOGIN_DEBUG_TAPS_REQUIRED
    ? { state: NO_TAPS, shouldOpen: true }
    : { state: { count: taps, lastTapAt: now }, shouldOpen: false };
}
