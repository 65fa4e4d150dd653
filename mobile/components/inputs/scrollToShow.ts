import type { SegmentBox } from './useSegmentIndicator';

const MARGIN = 24;

/** The offset that brings a segment into view, or nothing when it is there already. */
export function scrollToShow(
  { x, width }: SegmentBox,
  offset: number,
  viewWidth: number,
): number | undefined {
  const left = x - MARGIN;
  const right = x + width + MARGIN;
  if (left < offset) return Math.max(0, left);
  return right > offset + viewWidth ? right - viewWidth : undefined;
}
