import { useEffect, useState } from 'react';
import { createExternalStore } from '#/lib/stores/createExternalStore';

/** One part often follows another. */
const STILL_MS = 300;

const bonesShown = createExternalStore({ initialValue: 0 });

/** Counts a bone until the returned function is called. */
export function countBone() {
  bonesShown.update((count) => count + 1);
  return () => void bonesShown.update((count) => count - 1);
}

/** Whether everything that was on its way has come once. What explains a page waits for it. */
export function useIsPageDrawn(): boolean {
  const [isDrawn, setDrawn] = useState(false);
  useEffect(() => {
    if (isDrawn) return undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const look = () => {
      clearTimeout(timer);
      if (bonesShown.getSnapshot() === 0) timer = setTimeout(() => setDrawn(true), STILL_MS);
    };
    look();
    const stop = bonesShown.subscribe(look);
    return () => {
      clearTimeout(timer);
      stop();
    };
  }, [isDrawn]);
  return isDrawn;
}
