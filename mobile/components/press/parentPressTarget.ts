import { createContext, use, useCallback, useEffect, useState } from 'react';

/** Called by a press target inside another one. It may return how to take the announcement back. */
export type AnnouncePressTarget = () => (() => void) | void;

export const PressTargetParentContext = createContext<AnnouncePressTarget | null>(null);

/** Tells the press surface around this target, if there is one, that the target is there. */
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
