import { useEffect } from 'react';
import { useLatest } from './useLatest';

const DELAY_MS = 500;

/**
 * Saves what is typed shortly after the last key, in a field whose `onLeave` saves it, too: what follows from it shows
 * meanwhile. Nothing is saved while there is no text.
 */
export function useSaveSoon(typed: string | null | undefined, save: () => void) {
  const latest = useLatest({ typed, save });
  useEffect(() => {
    if (typed == null) return undefined;
    const timer = setTimeout(() => latest.current.save(), DELAY_MS);
    return () => clearTimeout(timer);
  }, [latest, typed]);
}
