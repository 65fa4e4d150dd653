import { useEffect, useState } from 'react';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { createWarmWindow } from './warmWindow';

export function useWarmWindow() {
  const [warmWindow] = useState(createWarmWindow);
  useEffect(() => warmWindow.cancel, [warmWindow]);
  return { ...useExternalStore(warmWindow), warmWindow };
}
