import { useEffect } from 'react';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';

const takers = createExternalStore({ initialValue: 0 });

/** On a screen that is shaken for a reason of its own, no tools come up. */
export function useTakesShakes(isShown: boolean) {
  useEffect(() => {
    if (!isShown) return;
    takers.update((count) => count + 1);
    return () => void takers.update((count) => count - 1);
  }, [isShown]);
}

export const useAreShakesTaken = () => useExternalStore(takers) > 0;
