import { useEffect, useState } from 'react';

/** Two taps within this time are one double tap. */
export const DOUBLE_TAP_MS = 350;

/**
 * True for a moment after a change, while a tap may still be meant for what stood there before. This keeps a double
 * tap from doing two things. Null means that nothing has changed.
 */
export function useIsJustNew(change: string | number | null): boolean {
  const [settled, setSettled] = useState<typeof change>(null);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(change), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, [change]);
  return change !== null && change !== settled;
}
