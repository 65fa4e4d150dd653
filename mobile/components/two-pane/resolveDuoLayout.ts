import { type DuoBox, type DuoLayout, type DuoRail, NO_RAIL } from './duoTypes';

const RAIL_WIDTH = 84;
const RAIL_FROM_WIDTH = 600;
const TWO_COLUMNS_FROM_WIDTH = 720;
/** Below this height, five tabs and a column of actions do not fit one below the other. */
const TABS_AND_ACTIONS_HEIGHT = 560;
const RAIL_TOP_MARGIN = 12;

/** The rail of a window. It stands on the side that the camera's cutout leaves free. */
export function railOfWindow(width: number, insets: { left: number; right: number }): DuoRail {
  if (width < RAIL_FROM_WIDTH) return NO_RAIL;
  const side = insets.left > insets.right ? 'right' : 'left';
  return { width: RAIL_WIDTH + insets[side], side };
}

export function resolveDuoLayout({ width, height, rail, topInset = 0 }: DuoBox): DuoLayout {
  const hasRail = rail.width > 0;
  return {
    twoColumn: width - rail.width >= TWO_COLUMNS_FROM_WIDTH,
    rail,
    railTop: topInset + RAIL_TOP_MARGIN,
    railTabBar: hasRail,
    railTabsLead: hasRail && height - topInset < TABS_AND_ACTIONS_HEIGHT,
  };
}
