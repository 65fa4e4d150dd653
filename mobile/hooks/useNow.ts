import { useEffect, useState } from 'react';

const MINUTE_MS = 60_000;

/** The current time, read again every minute or as often as it is told. */
export function useNow(everyMs = MINUTE_MS): Date {
  const [now, setNow] = useState(() => new Date());
  useEffect(() => {
    // What was hidden for hours still has the time of then.
    const shown = setTimeout(() =>
      setNow((last) => (Date.now() - last.getTime() < everyMs ? last : new Date())),
    );
    const timer = setInterval(() => setNow(new Date()), everyMs);
    return () => {
      clearTimeout(shown);
      clearInterval(timer);
    };
  }, [everyMs]);
  return now;
}
