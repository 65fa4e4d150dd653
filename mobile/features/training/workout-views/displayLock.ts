import { useEffect } from 'react';
import { createStoredSwitch } from '#/lib/stores/createStoredSwitch';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { keepAwake } from '#/platform/keep-awake/keepAwake';

/** Whether the screen stays on while a timer runs. */
export const displayLock = createStoredSwitch('display-lock-enabled', true, ['1', '0']);

/** Keeps the display awake while the setting is on and this holder needs it. Holders are told apart by their tags. */
export function useDisplayLock(tag: string, isActive: boolean) {
  const isHeld = useExternalStore(displayLock) && isActive;
  useEffect(() => (isHeld ? keepAwake(tag) : undefined), [isHeld, tag]);
}
