import { useEffect, useState } from 'react';

const MINUTE_MS = 60_000;

/** The current time, read again every minute or as often as it is told. */
export function useNow(everyMs = MINUTE_MS): Date {
  const [now, setNow] = useState(() => new Date());
  useEffect(() => {
    const timer = setInterval(() => setNow(new Date()), everyMs);
    return () => clearInterval(timer);
  }, [everyMs]);
  return now;
}
