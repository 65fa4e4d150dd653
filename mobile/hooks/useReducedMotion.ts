import { useEffect, useState } from 'react';
import { getReducedMotion, onReducedMotionChange } from '#/platform/accessibility/accessibility';

/** True while the system asks for less motion; false until it has answered. */
export function useReducedMotion(): boolean {
  const [isReduced, setReduced] = useState(false);
  useEffect(() => {
    let isMounted = true;
    getReducedMotion().then(
      (answer) => isMounted && setReduced(answer),
      () => {},
    );
    const stop = onReducedMotionChange(setReduced);
    return () => {
      isMounted = false;
      stop();
    };
  }, []);
  return isReduced;
}
