import { useEffect, useState } from 'react';
import { serverNow } from './serverClock';

/** The server's time in epoch milliseconds, read again and again while it is enabled. */
export function useNow(isEnabled: boolean, everyMs = 1000): number {
  return useSampled(serverNow, isEnabled, everyMs);
}

/** A value that time changes. Its user is only drawn again when it is another one. */
export function useSampled<Value extends string | number | boolean | null>(
  read: () => Value,
  isEnabled: boolean,
  everyMs: number,
): Value {
  const [value, setValue] = useState(read);
  useEffect(() => {
    const look = () => setValue(read);
    look();
    if (!isEnabled) return undefined;
    const timer = setInterval(look, everyMs);
    return () => clearInterval(timer);
  }, [everyMs, isEnabled, read]);
  return value;
}
