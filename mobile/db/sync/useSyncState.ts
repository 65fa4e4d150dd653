import { useSyncExternalStore } from 'react';
import { optional } from '../optional';
import type { SyncState } from './syncState';

const NEVER: SyncState = { kind: 'never' };

/** How the sync stands; the screen is drawn again when that changes. */
export const useSyncState = (): SyncState => useSyncExternalStore(subscribe, getSnapshot, getSnapshot);

const getSnapshot = () => optional.getSyncState?.() ?? NEVER;
const subscribe = (listener: () => void) => optional.subscribeSyncState?.(listener) ?? (() => {});
