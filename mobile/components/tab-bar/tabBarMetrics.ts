/** Kept free below content that scrolls under the bar. */
export const TAB_BAR_HEIGHT = 82;
export const TAB_BAR_PILL_MIN_HEIGHT = 74;
/** The smallest gap below the pill. A larger bottom inset replaces it. */
export const TAB_BAR_BOTTOM_MARGIN = 10;
export const TAB_BAR_HORIZONTAL_MARGIN = 10;
export const TAB_BAR_ROW_SIDE_PADDING = 6;
export const TAB_BAR_GLASS_RADIUS = TAB_BAR_PILL_MIN_HEIGHT / 2;
/** What a workout in progress adds above the pill: nothing so far. */
export const TAB_BAR_WORKOUT_OVERHANG = 0;
export const SYSTEM_TAB_BAR_HEIGHT = 49;

export const RAIL_BAR_WIDTH = 60;
export const RAIL_TAB_HEIGHT = 52;
export const RAIL_BAR_PADDING = 4;
/** The rail's bar while it shows the active tab only. */
export const RAIL_FOLDED_BAR_HEIGHT = RAIL_TAB_HEIGHT + 2 * RAIL_BAR_PADDING;

type BarForm = 'rail' | 'system' | 'floating';

/** The bottom padding that lets content scroll clear of the bar. */
export function tabBarPadding(form: BarForm, bottomInset: number, extra: number): number {
  switch (form) {
    case 'rail':
      return Math.max(bottomInset, TAB_BAR_BOTTOM_MARGIN) + extra;
    case 'system':
      return SYSTEM_TAB_BAR_HEIGHT + bottomInset + extra;
    case 'floating':
      return TAB_BAR_HEIGHT + bottomInset + extra;
  }
}

/** How far above the bottom edge a floating button stands. */
export function tabBarFloatOffset(form: BarForm, bottomInset: number, extra: number): number {
  if (form !== 'floating') return tabBarPadding(form, bottomInset, extra);
  const margin = Math.max(bottomInset, TAB_BAR_BOTTOM_MARGIN);
  return margin + TAB_BAR_PILL_MIN_HEIGHT + TAB_BAR_WORKOUT_OVERHANG + extra;
}
