import { useEffect } from 'react';
import { useAwaitsFirstSync } from '#/db/sync/useAwaitsFirstSync';
import { createStoredSwitch } from '#/lib/stores/createStoredSwitch';
import { useExternalStore } from '#/lib/stores/useExternalStore';

const hasRecords = createStoredSwitch('cv-device-filled', false);

/**
 * On a new device the records arrive one after another. What is counted from a part of them is wrong, and what is drawn
 * moves, so both wait until all are there.
 */
export function useIsDeviceFilling(): boolean {
  const awaitsSync = useAwaitsFirstSync();
  useEffect(() => {
    if (!awaitsSync) hasRecords.set(true);
  }, [awaitsSync]);
  return !useExternalStore(hasRecords) && awaitsSync;
}
