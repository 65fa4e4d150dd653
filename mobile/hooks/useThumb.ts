import { useEffect, useState } from 'react';
import { getMade, isMade, requestThumb } from '#/lib/idle/thumbQueue';
import { useLatest } from './useLatest';

/**
 * A value that takes its time to make, such as a drawing. It is made when the screen has nothing else to do, and null until
 * then. Whoever asks for the same key again has it at once.
 */
export function useThumb<Value>(key: string, make: () => Value): Value | null {
  const latest = useLatest(make);
  const [received, setReceived] = useState<{ key: string; value: unknown } | null>(null);
  useEffect(
    () =>
      isMade(key)
        ? undefined
        : requestThumb(
            key,
            () => latest.current(),
            (value) => setReceived({ key, value }),
          ),
    [key, latest],
  );
  if (received?.key === key) return received.value as Value;
  return isMade(key) ? (getMade(key) as Value) : null;
}
