import { useCallback, useRef } from 'react';
import { DOUBLE_TAP_MS } from './useIsJustNew';

/** Tells whether a tap is the second of a double tap, which would take back the first. Ask once for each. */
export function useIsSecondTap(): () => boolean {
  const tappedAt = useRef(-Infinity);
  return useCallback(() => {
    const now = performance.now();
    if (now - tappedAt.current < DOUBLE_TAP_MS) return true;
    tappedAt.current = now;
    return false;
  }, []);
}
