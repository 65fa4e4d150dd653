import type { DiaryEntry } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import { useMemo } from 'react';
import {
  observeLocalDiaryEntriesByDate,
  observeLocalDiaryEntriesInRange,
  observeLocalDiaryEntryById,
} from '#/db/nutrition/nutritionTables';
import { useLocalRecords } from './useLocalRecords';

const NO_ENTRIES: DiaryEntry[] = [];

/** The entries of a day, kept up to date. */
export function useLocalDiaryEntriesState(day: string) {
  const live = useMemo(() => observeLocalDiaryEntriesByDate(day), [day]);
  const failure = '[useLocalDiaryEntriesState] diary observation failed';
  const { value: entries, ready } = useLocalRecords<DiaryEntry[]>(live, NO_ENTRIES, failure);
  return { entries, ready };
}

export const useLocalDiaryEntries = (day: string) => useLocalDiaryEntriesState(day).entries;

/** The entries of all days from the first to the last. */
export function useLocalDiaryRangeState(first: string, last: string) {
  const live = useMemo(() => observeLocalDiaryEntriesInRange(first, last), [first, last]);
  const failure = '[useLocalDiaryRangeState] diary observation failed';
  const { value: entries, ready } = useLocalRecords<DiaryEntry[]>(live, NO_ENTRIES, failure);
  return { entries, ready };
}

export const useLocalDiaryRange = (first: string, last: string) =>
  useLocalDiaryRangeState(first, last).entries;

/** One entry, or null when the diary doesn't have it. */
export function useLocalDiaryEntry(diaryEntryId: string) {
  const live = useMemo(() => observeLocalDiaryEntryById(diaryEntryId), [diaryEntryId]);
  const failure = '[useLocalDiaryEntry] diary observation failed';
  const { value: entry, ready } = useLocalRecords<DiaryEntry | null>(live, null, failure);
  return { entry, ready };
}
