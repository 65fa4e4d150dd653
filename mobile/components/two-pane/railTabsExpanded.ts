import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';

/** Whether the rail's folded tabs are opened out, over the actions that stand below them. */
const railTabsExpanded = createExternalStore({ initialValue: false });

export const setRailTabsExpanded = (isExpanded: boolean) => void railTabsExpanded.set(isExpanded);
export const useRailTabsExpanded = () => useExternalStore(railTabsExpanded);
