import type { PartnerPresenceStore } from '@corvanta/shared/src/training/partner-session/PartnerPresenceStore';
import { useCallback, useSyncExternalStore } from 'react';

/** Each draws again only when its own part of the store has changed. */

export function useStoreCellState(store: PartnerPresenceStore, cellKey: string) {
  const subscribe = useCallback(
    (listener: () => void) => store.subscribeCell(cellKey, listener),
    [cellKey, store],
  );
  return useSyncExternalStore(subscribe, () => store.getCellState(cellKey));
}

export const useStorePartners = (store: PartnerPresenceStore) =>
  useSyncExternalStore(store.subscribeGlobal, store.getPartners);

export const useStorePartnerSides = (store: PartnerPresenceStore) =>
  useSyncExternalStore(store.subscribeGlobal, store.getPartnerSides);
