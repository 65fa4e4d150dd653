import { useCallback, useEffect, useRef, useState } from 'react';
import type { IconName } from '#/components/type/Icon';

const TOAST_MS = 2200;

export interface StudioToastState {
  id: number;
  message: string;
  icon: IconName | null;
}

/** One short notice at a time. A new one takes the place of the last, and stays its full time. */
export function useStudioToast() {
  const [toast, setToast] = useState<StudioToastState | null>(null);
  const timer = useRef<ReturnType<typeof setTimeout> | undefined>(undefined);
  const lastId = useRef(0);
  useEffect(() => () => clearTimeout(timer.current), []);
  const show = useCallback((message: string, icon: IconName | null = 'checkmark-circle') => {
    clearTimeout(timer.current);
    lastId.current += 1;
    setToast({ id: lastId.current, message, icon });
    timer.current = setTimeout(() => setToast(null), TOAST_MS);
  }, []);
  return { toast, show };
}
