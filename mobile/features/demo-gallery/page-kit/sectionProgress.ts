export interface SectionView {
  scrollY: number;
  viewportHeight: number;
  contentHeight: number;
}

/** Where a section's top stands in the window, in shares of its height, when its entrance begins and ends. */
export interface RevealRange {
  from: number;
  to: number;
}

/** How far a section has come into view, from 0 to 1. What can't be scrolled any further is complete. */
export function sectionProgress(
  top: number,
  { scrollY, viewportHeight, contentHeight }: SectionView,
  { from, to }: RevealRange,
): number {
  'worklet';
  // Browsers round the last offset that they reach.
  const lastOffset = contentHeight - viewportHeight - 1;
  const start = top - from * viewportHeight;
  const end = Math.min(top - to * viewportHeight, lastOffset);
  if (scrollY >= end) return 1;
  return Math.max(0, (scrollY - start) / (end - start));
}
