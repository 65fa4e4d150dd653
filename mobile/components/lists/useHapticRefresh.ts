import { useCallback, useState } from 'react';
import { useLatest } from '#/hooks/useLatest';
import { haptics } from '#/lib/haptics/haptics';
import { createHapticRefresh } from './createHapticRefresh';

/** The handler to give to a pull-to-refresh control. */
export function useHapticRefresh(refresh: () => unknown, { notifyOnComplete = true } = {}) {
  const [run] = useState(() => createHapticRefresh(haptics));
  const latest = useLatest({ refresh, notifyOnComplete });
  return useCallback(
    () => run(() => latest.current.refresh(), latest.current.notifyOnComplete),
    [latest, run],
  );
}
