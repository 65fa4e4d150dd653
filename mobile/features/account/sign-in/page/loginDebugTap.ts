import { countQuickTap, NO_TAPS, type QuickTaps } from '#/utils/quickTaps';

const TAPPED_LIGHT = 'pink';

/** Five quick taps on one light open the page's particulars, for whoever helps somebody that can't sign in. */
export function recordLoginDebugTap(
  taps: QuickTaps,
  colorId: string,
  now: number,
): { state: QuickTaps; shouldOpen: boolean } {
  if (colorId !== TAPPED_LIGHT) return { state: NO_TAPS, shouldOpen: false };
  const { state, isEnough } = countQuickTap(taps, now);
  return { state, shouldOpen: isEnough };
}
