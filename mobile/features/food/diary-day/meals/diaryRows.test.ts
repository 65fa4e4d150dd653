import type { MealSlotEnum } from '@corvanta/shared/src/api/valueSets/mealSlotEnum.generated';
import type { DiaryEntry } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import { expect, test } from 'vitest';
import { buildDiaryRows, type DayMeal, mealAfterDrop } from './diaryRows';

const entry = (diaryEntryId: string, ...time: [hour?: number, minute?: number]): DiaryEntry => ({
  diaryEntryId,
  entryDate: '2026-03-02',
  mealSlot: 'BREAKFAST',
  loggedAt: time.length > 0 ? new Date(2026, 2, 2, ...time).toISOString() : null,
  macroSnapshot: { kcal: 100.4 },
});
const meal = (mealSlot: MealSlotEnum, entries: DiaryEntry[] = [], photos: string[] = []): DayMeal => ({
  mealSlot,
  entries,
  scans: photos.map((id) => ({ id, photoUris: [], status: 'reading' })),
  dayBefore: [],
});

test('a meal has its foods with the hours in which they were eaten, then its photos', () => {
  const eaten = [entry('a', 8, 10), entry('b', 8, 40), entry('c'), entry('d', 8, 50), entry('e', 9, 5)];
  const rows = buildDiaryRows([meal('BREAKFAST', eaten, ['p']), meal('LUNCH', [], ['q']), meal('DINNER')]);
  const marks = rows.map((row) => {
    if (row.type === 'heading') return `${row.id} ${row.kcal} ${row.hour}h`;
    return row.type === 'food' && row.isFirstOfHour ? `${row.id} ${row.hour}h` : row.id;
  });
  expect(marks).toEqual([
    'm:BREAKFAST 502 8h',
    'f:a',
    'f:b',
    'f:c',
    'f:d 8h',
    'f:e 9h',
    's:p',
    'm:LUNCH 0 -1h',
    's:q',
    'e:DINNER',
  ]);
});

test('a dropped food belongs to the meal above it, or below it at the very top', () => {
  const rows = buildDiaryRows([meal('BREAKFAST', [entry('a')]), meal('LUNCH', [entry('b')]), meal('DINNER')]);
  const to = (...order: string[]) => mealAfterDrop(rows, 'f:a', order);
  expect(to('m:BREAKFAST', 'f:a', 'm:LUNCH', 'f:b', 'e:DINNER')).toBe('BREAKFAST');
  expect(to('m:BREAKFAST', 'm:LUNCH', 'f:a', 'f:b', 'e:DINNER')).toBe('LUNCH');
  expect(to('m:BREAKFAST', 'm:LUNCH', 'f:b', 'e:DINNER', 'f:a')).toBe('DINNER');
  expect(to('f:a', 'm:BREAKFAST', 'm:LUNCH', 'f:b', 'e:DINNER')).toBe('BREAKFAST');
});
