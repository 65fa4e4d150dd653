import { addDaysYmd, parseYmd, toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { useEffect, useState } from 'react';
import { onAppPhaseChange } from '#/platform/app-state/appState';

/** The current calendar day. A screen that stays open over midnight is drawn again. */
export function useToday(): string {
  const [today, setToday] = useState(() => toLocalYmd());
  useEffect(() => {
    const look = () => setToday(toLocalYmd());
    const untilMidnight = parseYmd(addDaysYmd(today, 1)).getTime() - Date.now();
    // Timers may fire a little early, and sleep with the phone.
    const timer = setTimeout(look, Math.max(0, untilMidnight) + 100);
    const stop = onAppPhaseChange(look);
    return () => {
      clearTimeout(timer);
      stop();
    };
  }, [today]);
  return today;
}
