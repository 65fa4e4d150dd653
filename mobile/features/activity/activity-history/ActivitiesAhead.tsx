import { useCallback, useState } from 'react';
import { useAwaitsFirstSync } from '#/db/sync/useAwaitsFirstSync';
import { useFetchAhead } from '#/hooks/useFetchAhead';
import { useLatestActivities } from './useLatestActivities';

/**
 * Asks for the latest activities once the app is at rest, so that a history that is opened has them. It draws nothing:
 * the screen around it isn't drawn anew for them.
 */
export function ActivitiesAhead() {
  const [isAtRest, setAtRest] = useState(false);
  const ask = useCallback(async () => setAtRest(true), []);
  useFetchAhead(ask, !useAwaitsFirstSync());
  useLatestActivities(isAtRest);
  return null;
}
