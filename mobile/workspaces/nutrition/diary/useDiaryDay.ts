import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { useLayoutEffect, useState } from 'react';
import { onDiaryDayRequested, takePendingDiaryDay } from '#/shell/requests/diaryDay';

/** The day that the diary shows: today at first, then what the person or another screen chooses. */
export function useDiaryDay() {
  const [day, setDay] = useState(() => toLocalYmd());
  // Before anything is drawn, since the diary rested on another day.
  useLayoutEffect(() => {
    const open = (requested: string) => setDay(requested);
    const waiting = takePendingDiaryDay();
    if (waiting) open(waiting);
    return onDiaryDayRequested(open);
  }, []);
  return [day, setDay] as const;
}
