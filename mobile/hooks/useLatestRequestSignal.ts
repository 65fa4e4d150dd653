import { useEffect, useRef, useState } from 'react';

/** Whether a request ended because nobody waits for it any more. */
export const isAbortError = (failure: unknown) => failure instanceof Error && failure.name === 'AbortError';

/** Gives a new signal for each request, and ends the one before it: only the newest counts. */
export function useLatestRequestSignal() {
  const controller = useRef<AbortController | null>(null);
  useEffect(() => () => controller.current?.abort(), []);
  const [getSignal] = useState(() => () => {
    controller.current?.abort();
    controller.current = new AbortController();
    return controller.current.signal;
  });
  return getSignal;
}
