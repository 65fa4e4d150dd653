import { clamp } from '@corvanta/shared/src/utils/clamp';

const MIN_CAROUSEL_WIDTH = 280;
const MAX_CAROUSEL_WIDTH = 460;
/** Of the neighbours a little shows on both sides. */
const SIDES = 64;

export const getComparisonCardWidth = (available: number) =>
  clamp(available - SIDES, MIN_CAROUSEL_WIDTH, MAX_CAROUSEL_WIDTH);

/** The card that a scrolled strip has come to; null between its ends. */
export function getComparisonSnapIndex(offset: number, interval: number, count: number): number | null {
  if (interval <= 0) return null;
  const index = Math.round(offset / interval);
  return index >= 0 && index < count ? index : null;
}
