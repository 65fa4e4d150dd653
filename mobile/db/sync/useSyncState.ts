import { useSyncExternalStore } from 'react';
import { optional } from '../optional';
import type { SyncState } from './syncState';

/** How the sync stands; the screen is drawn again when that changes. */
export const useSyncState = (): SyncState =>
  useSyncExternalStore(optional.subscribeSyncState, optional.getSyncState, optional.getSyncState);
