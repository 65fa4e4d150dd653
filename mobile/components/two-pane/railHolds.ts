import { createHeldMaximum } from '#/lib/stores/createHeldMaximum';
import { useExternalStore } from '#/lib/stores/useExternalStore';

const cover = createHeldMaximum();
const hiddenTabs = createHeldMaximum();
const lead = createHeldMaximum();

/** A screen that covers the rail holds this until it has gone. Returns the release. */
export const holdRailCover = () => cover.hold(1);
export const isRailCovered = () => cover.maximum.getSnapshot() > 0;
export const useRailCovered = () => useExternalStore(cover.maximum) > 0;

/** Leaves the rail's actions and takes its tabs away. Returns the release. */
export const holdRailTabsHidden = () => hiddenTabs.hold(1);
export const isRailTabsHidden = () => hiddenTabs.maximum.getSnapshot() > 0;
export const useRailTabsHidden = () => useExternalStore(hiddenTabs.maximum) > 0;

/**
 * Moves the rail's content down by this many points. Of several holds the largest counts. Returns a function that
 * releases it.
 */
export const holdRailLead = (points: number) => lead.hold(points);
export const useRailLead = () => useExternalStore(lead.maximum);
