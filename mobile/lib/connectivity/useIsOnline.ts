import { useSyncExternalStore } from 'react';
import { isOnline, subscribeOnline } from './connectivity';

export const useIsOnline = (): boolean => useSyncExternalStore(subscribeOnline, isOnline);
