import { createContext, use, useCallback, useEffect, useState } from 'react';

/** A press target calls this if it is inside another one. It may return a function that undoes it. */
export type AnnouncePressTarget = () => (() => void) | void;

export const PressTargetParentContext = createContext<AnnouncePressTarget | null>(null);

/** Tells the press target around this one, if there is one, that it contains another. */
export function useAnnounceToParentPressTarget() {
  const announce = use(PressTargetParentContext);
  useEffect(() => announce?.(), [announce]);
}

/** For a surface that holds other press targets: how many there are, and the function that they announce to. */
export function useInnerPressTargets() {
  const [count, setCount] = useState(0);
  const announce = useCallback(() => {
    setCount((current) => current + 1);
    return () => setCount((current) => current - 1);
  }, []);
  return { count, announce };
}
