import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';

const isOpen = createExternalStore({ initialValue: false });

/** Whether the tray's content is on show. */
export const mealTrayUi = {
  snapshot: isOpen.getSnapshot,
  set: (open: boolean) => void isOpen.set(open),
  toggle: () => void isOpen.update((open) => !open),
  subscribe: isOpen.subscribe,
};

export const useMealTrayOpen = () => useExternalStore(isOpen);
