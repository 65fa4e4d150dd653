import { buildDiaryDay } from '@corvanta/shared/src/nutrition/buildDiaryDay';
import { useMemo } from 'react';
import { useLocalDiaryEntries } from './useLocalDiary';

/** A day with its meals and sums. */
export function useLocalDiaryDay(day: string) {
  const entries = useLocalDiaryEntries(day);
  return useMemo(() => buildDiaryDay(entries), [entries]);
}
