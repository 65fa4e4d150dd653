export const MIN_STEP_HEIGHT = 92;

/** How high the steps' pager is between two pages of different heights. */
export function pagerHeight(
  scrollX: number,
  pageWidth: number,
  heights: readonly (number | undefined)[],
): number {
  'worklet';
  if (heights.length === 0 || pageWidth <= 0) return MIN_STEP_HEIGHT;
  const last = heights.length - 1;
  const offset = Math.min(Math.max(scrollX / pageWidth, 0), last);
  const from = Math.floor(offset);
  const blend = offset - from;
  const height = (heights[from] ?? 0) * (1 - blend) + (heights[Math.min(from + 1, last)] ?? 0) * blend;
  return Math.max(MIN_STEP_HEIGHT, height);
}
