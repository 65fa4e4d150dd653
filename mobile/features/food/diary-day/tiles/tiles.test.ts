import type { DiaryEntry } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import { diaryWeek } from '@corvanta/shared/src/food/nutrition/diary/diaryWeek';
import { noMacros } from '@corvanta/shared/src/food/nutrition/diary/entryMacros';
import { expect, test } from 'vitest';
import { macroColumns } from './macroColumns';
import { nutrientTileFor } from './nutrientTileFor';
import { buildProfilePrefsPayload, normalizePrefs } from './tilePreferences';

const defaults = normalizePrefs(null);

test.each([
  ['nothing', undefined, {}],
  ['a later version', { version: 3, visible: ['kcal'] }, {}],
  [
    'the first version',
    { version: 1, visible: ['sodium', 'kcal'] },
    { visible: ['kcal', 'sodium', 'fiber'] },
  ],
  ['the first version without a list', { version: 1, visible: 'all', fiberTargetG: 3 }, { fiberTargetG: 5 }],
  [
    'an unknown nutrient',
    { version: 2, visible: ['fat', 'ash'], order: ['ash', 'fat'] },
    { visible: ['fat'], order: ['fat', 'kcal', 'protein', 'carb', 'fiber', 'sugar', 'satfat', 'sodium'] },
  ],
  ['a fiber goal of 140', { version: 2, fiberTargetG: 140 }, { fiberTargetG: 100 }],
  ['a fiber goal of 27.6', { version: 2, fiberTargetG: 27.6 }, { fiberTargetG: 28 }],
  ['a fiber goal in words', { version: 2, fiberTargetG: 'much' }, {}],
])('stored preferences with %s', (_what, stored, expected) => {
  expect(normalizePrefs(stored)).toEqual({ ...defaults, ...expected });
});

test('a day shows as high as its part of the goal, and what was logged always a little', () => {
  const eat = (entryDate: string, kcal: number): DiaryEntry => ({
    diaryEntryId: entryDate,
    entryDate,
    mealSlot: 'LUNCH',
    macroSnapshot: { kcal, proteinG: 0 },
  });
  const today = '2026-03-04';
  const week = diaryWeek(
    ['2026-03-02', '2026-03-03', today, '2026-03-05'],
    [eat('2026-03-02', 1000), eat(today, 1), eat('2026-03-05', 9000)],
    { today, selected: today },
  );
  const heights = (amount: 'kcal' | 'proteinG') =>
    macroColumns(week, { today, amount, goal: 2000 }).columns.map(({ height }) => height);
  expect(heights('kcal')).toEqual([56, 0, 4, 0]);
  expect(heights('proteinG')).toEqual([4, 0, 4, 0]);
});

test('saving the tiles sends nothing else of a profile, and makes an empty one only for people without', () => {
  const known = { dietaryProfileId: 'p', avoidAllergens: ['PEANUT'] };
  expect(buildProfilePrefsPayload(known, defaults)).toEqual({
    dietaryProfileId: 'p',
    isActive: true,
    macroDisplay: defaults,
  });
  expect(buildProfilePrefsPayload(null, defaults, () => 'new')).toMatchObject({
    dietaryProfileId: 'new',
    avoidAllergens: [],
    strictness: 'WARN',
  });
});

test('a tile has a goal where the plan has one above 0', () => {
  const totals = { ...noMacros(), kcal: 1449.6, sodiumMg: 900 };
  const target = { dailyKcal: 2100, proteinG: 0, carbG: null };
  const told = (key: string) => {
    const tile = nutrientTileFor(key, totals, target, 30, '#123456');
    return tile && `${tile.value}/${tile.goal}${tile.unit}`;
  };
  expect(['kcal', 'protein', 'carb', 'fat', 'fiber', 'sodium', 'constructor'].map(told)).toEqual([
    '1450/2100',
    '0/nullg',
    '0/nullg',
    '0/nullg',
    '0/30g',
    '900/nullmg',
    null,
  ]);
});
