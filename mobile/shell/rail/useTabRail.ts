import { use } from 'react';
import { MIC_DOCK_SIZE } from '#/components/docked/micMetrics';
import { RAIL_FOLDED_BAR_HEIGHT } from '#/components/tab-bar/tabBarMetrics';
import { MainTabRootContext, useDuoLayout } from '#/components/two-pane/duoContexts';
import { spacing } from '#/components/type/tokens';

export const RAIL_GROUP_GAP = 10;
/** The folded tabs with the microphone below them. */
const LEAD_HEIGHT = RAIL_FOLDED_BAR_HEIGHT + spacing.sm + MIC_DOCK_SIZE;

/** Whether the calling screen is the root of a main tab. */
export const useIsMainTabRoot = () => use(MainTabRootContext);

/** Where a main tab's root screen puts its actions when the window has a rail. */
export function useTabRail() {
  const { rail, railTop, railTabsLead } = useDuoLayout();
  const isRoot = useIsMainTabRoot();
  return {
    inRail: isRoot && rail.width > 0,
    rail,
    top: railTabsLead ? railTop + LEAD_HEIGHT + RAIL_GROUP_GAP : railTop,
  };
}
