import { use } from 'react';
import { RAIL_FOLDED_BAR_HEIGHT } from '#/components/tab-bar/tabBarMetrics';
import { MainTabRootContext, useDuoLayout } from '#/components/two-pane/duoContexts';

export const RAIL_GROUP_GAP = 10;

/** Whether the calling screen is the root of a main tab. */
export const useIsMainTabRoot = () => use(MainTabRootContext);

/** Where a main tab's root screen puts its actions when the window has a rail. */
export function useTabRail() {
  const { rail, railTop, railTabsLead } = useDuoLayout();
  const isRoot = useIsMainTabRoot();
  return {
    inRail: isRoot && rail.width > 0,
    rail,
    top: railTabsLead ? railTop + RAIL_FOLDED_BAR_HEIGHT + RAIL_GROUP_GAP : railTop,
  };
}
