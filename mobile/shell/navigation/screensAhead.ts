import { useCallback } from 'react';
import { useFetchAhead } from '#/hooks/useFetchAhead';
import { createSlot } from '#/lib/stores/createSlot';
import type { RootStackParams } from './rootStackParams';

type ScreenName = Exclude<keyof RootStackParams, 'MainTabs'>;

/** How the code of a screen is fetched. The route table knows. */
export const screenCode = createSlot<{ fetchAhead?: (name: ScreenName) => Promise<unknown> }>({});

/**
 * Fetches screens that are likely next once the page is at rest. A press then shows them at once, and no empty page in
 * between. `names` stays the same.
 */
export function useScreensAhead(names: readonly ScreenName[]) {
  const { fetchAhead } = screenCode.use();
  const fetchAll = useCallback(
    () => Promise.all(names.map(async (name) => fetchAhead?.(name))),
    [fetchAhead, names],
  );
  useFetchAhead(fetchAll, fetchAhead !== undefined);
}
