import { createHeldMaximum } from '#/lib/stores/createHeldMaximum';
import { useExternalStore } from '#/lib/stores/useExternalStore';

const cover = createHeldMaximum();
const hiddenTabs = createHeldMaximum();
const lead = createHeldMaximum();

export const useRailCovered = () => useExternalStore(cover.maximum) > 0;

export const useRailTabsHidden = () => useExternalStore(hiddenTabs.maximum) > 0;

export const useRailLead = () => useExternalStore(lead.maximum);
