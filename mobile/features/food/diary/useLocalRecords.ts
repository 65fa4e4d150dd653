import { useEffect, useMemo } from 'react';
import type { Live } from '#/db/record/live';
import { useLive } from '#/hooks/useLive';

interface RecordsState<Value> {
  value: Value;
  /** Whether the value has been read, or can't be. */
  ready: boolean;
}

/**
 * Follows an observation that belongs to a day, an entry or a person. While another one is read, and after a failure,
 * the value is the empty one: never that of the day before.
 */
export function useLocalRecords<Value>(
  live: Live<Value>,
  empty: Value,
  failureText: string,
): RecordsState<Value> {
  const { value, isLoading, error } = useLive(live);
  useEffect(() => {
    if (error) console.warn(failureText, error);
  }, [error, failureText]);
  return useMemo(
    () => ({ value: isLoading || error || value === undefined ? empty : value, ready: !isLoading }),
    [value, isLoading, error, empty],
  );
}
