import { useEffect, useState } from 'react';

/** A double tap is quicker than two decisions. */
const DOUBLE_TAP_MS = 350;

/**
 * True for the moment after a change in which a tap may still be meant for what stood there before, so that a double
 * tap does one thing. Null stands for nothing new.
 */
export function useIsJustNew(change: string | number | null): boolean {
  const [settled, setSettled] = useState<typeof change>(null);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(change), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, [change]);
  return change !== null && change !== settled;
}
