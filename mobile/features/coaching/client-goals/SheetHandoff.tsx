import { useEffect } from 'react';

/** As long as a sheet takes to leave. */
const SETTLED_MS = 260;

/** Lets one sheet go before the next comes. */
export function SheetHandoff({ active, onSettled }: { active: boolean; onSettled: () => void }) {
  useEffect(() => {
    if (!active) return undefined;
    const timer = setTimeout(onSettled, SETTLED_MS);
    return () => clearTimeout(timer);
  }, [active, onSettled]);
  return null;
}
