import { useEffect, useState } from 'react';

/** By a slow line the app's code takes longer than any answer. */
const LATE_MS = 2000;

/** Whether somebody has been waiting for so long that they should hear of it. */
export function useIsLate(isWaiting = true, lateMs = LATE_MS): boolean {
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    if (!isWaiting) return undefined;
    const timer = setTimeout(setLate, lateMs, true);
    return () => {
      clearTimeout(timer);
      setLate(false);
    };
  }, [isWaiting, lateMs]);
  return isLate;
}
