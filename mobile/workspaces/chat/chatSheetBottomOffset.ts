import {
  TAB_BAR_BOTTOM_MARGIN,
  TAB_BAR_PILL_MIN_HEIGHT,
  TAB_BAR_WORKOUT_OVERHANG,
} from '#/components/tab-bar/tabBarMetrics';

export const ABOVE_TAB_BAR = 6;

/** How far above the window's edge the chat ends: clear of the tab bar, unless there is none (`bare`). */
export function chatSheetBottomOffset(bottomInset: number, bare = false): number {
  const base = Math.max(bottomInset, TAB_BAR_BOTTOM_MARGIN);
  return bare ? base : base + TAB_BAR_PILL_MIN_HEIGHT + TAB_BAR_WORKOUT_OVERHANG + ABOVE_TAB_BAR;
}
