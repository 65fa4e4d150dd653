import { useEffect } from 'react';
import { useLatest } from './useLatest';

const DELAY_MS = 500;

/**
 * Saves what is typed shortly after the last key, and when its field goes away: the app may be closed before the field
 * is left. Nothing is saved while there is no text.
 */
export function useSaveSoon(typed: string | null | undefined, save: () => void) {
  const latest = useLatest({ typed, save });
  useEffect(() => {
    if (typed == null) return undefined;
    const timer = setTimeout(() => latest.current.save(), DELAY_MS);
    return () => clearTimeout(timer);
  }, [latest, typed]);
  useEffect(
    () => () => {
      if (latest.current.typed != null) latest.current.save();
    },
    [latest],
  );
}
