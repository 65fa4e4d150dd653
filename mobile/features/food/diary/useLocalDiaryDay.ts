import { buildDiaryDay } from '@corvanta/shared/src/food/nutrition/diary/buildDiaryDay';
import { useMemo } from 'react';
import { useLocalDiaryEntriesState } from './useLocalDiary';

/** A day with its meals and sums. */
export function useLocalDiaryDay(day: string) {
  const { entries, ready } = useLocalDiaryEntriesState(day);
  return useMemo(() => ({ ...buildDiaryDay(entries), ready }), [entries, ready]);
}
