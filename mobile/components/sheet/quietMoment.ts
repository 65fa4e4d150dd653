import { useEffect, useState } from 'react';
import { isTyping } from '#/platform/keyboard/keyboard';
import { isAnySheetOpen } from './openSheets';

const LOOK_MS = 500;

/** Whether something that nobody asked for may open now. What answers a press needn't ask. */
export const isQuietMoment = () => !isAnySheetOpen() && !isTyping();

/** True from the next quiet moment on, for as long as something wants to open by itself. */
export function useQuietMoment(isWanted: boolean): boolean {
  const [hasCome, setCome] = useState(false);
  useEffect(() => {
    if (!isWanted) return undefined;
    const timer = setInterval(() => {
      if (!isQuietMoment()) return;
      clearInterval(timer);
      setCome(true);
    }, LOOK_MS);
    return () => {
      clearInterval(timer);
      setCome(false);
    };
  }, [isWanted]);
  return isWanted && hasCome;
}
