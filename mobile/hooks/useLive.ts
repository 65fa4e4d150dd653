import { useEffect, useMemo, useState } from 'react';
import type { Live } from '#/db/record/live';

interface LiveState<Value> {
  /** The last value that was told, also of the observation before this one. */
  value: Value | undefined;
  isLoading: boolean;
  error: unknown;
}

/**
 * Follows an observation of the local database. Pass the same one until you want another. Without one, loading has
 * ended.
 */
export function useLive<Value>(live: Live<Value> | undefined): LiveState<Value> {
  const [told, setTold] = useState<{ by?: Live<Value>; value: Value | undefined; error: unknown }>({
    value: undefined,
    error: null,
  });
  useEffect(
    () =>
      live?.subscribe(
        (value) => setTold({ by: live, value, error: null }),
        (error) => setTold(({ value }) => ({ by: live, value, error })),
      ),
    [live],
  );
  return useMemo(() => {
    const isLoading = live !== undefined && told.by !== live;
    return { value: told.value, isLoading, error: isLoading ? null : told.error };
  }, [live, told]);
}
