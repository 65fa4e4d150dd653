import type { DiaryEntry } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import { foodLineSpec } from '@corvanta/shared/src/food/nutrition/foodLineSpec';
import type { MealLineSpec } from '@corvanta/shared/src/food/nutrition/MealLine';
import { toFoodSnapshot } from '@corvanta/shared/src/food/nutrition/toFoodSnapshot';
import { beforeEach, expect, test, vi } from 'vitest';
import { database } from '#/db/database';
import { localDiaryEntry, upsertLocalDiaryEntry } from '#/db/nutrition/nutritionTables';
import { readRecentFoods } from '#/db/nutrition/recentFoods';
import { crashReporter } from '#/platform/crash-reporter/crashReporter';
import { copyDiaryEntriesToDate } from './copyDiaryEntriesToDate';
import { deleteDiaryEntry } from './deleteDiaryEntry';
import { moveLocalDiaryEntryToSlot } from './moveLocalDiaryEntryToSlot';
import { newDiaryEntryId } from './storeDiaryEntry';
import { writeQueuedLines } from '../meal-tray/writeQueuedLines';

const OATS = toFoodSnapshot({
  foodItemId: 'oats',
  name: 'rolled oats',
  kcalPer100g: 380,
  proteinPer100g: 13,
});

async function log(userId: string | null, spec: MealLineSpec, quantity = 1): Promise<string> {
  const diaryEntryId = newDiaryEntryId();
  const target = { diaryEntryId, date: new Date(), mealSlot: 'LUNCH' } as const;
  await writeQueuedLines(userId, [{ line: { ...spec, id: diaryEntryId, quantity }, target }]);
  return diaryEntryId;
}

const logOats = (userId: string | null, cupGrams = 50, cups = 1) =>
  log(userId, foodLineSpec(OATS, 'serving', cupGrams, '1 cup'), cups);

const fetchEntry = async (id: string): Promise<DiaryEntry | undefined> =>
  (await localDiaryEntry.fetchWhere([])).find(({ diaryEntryId }) => diaryEntryId === id);

beforeEach(() => database.write(() => database.execute('DELETE FROM diary_entries')));

test('a food is stored with the nutrients of the amount, and is known as recent', async () => {
  const id = await logOats('ana');
  expect(await fetchEntry(id)).toMatchObject({
    mealSlot: 'LUNCH',
    foodItemId: 'oats',
    quantityGrams: 50,
    servingUnit: 'cup',
    macroSnapshot: { name: 'Rolled oats', kcal: 190, proteinG: 6.5, fatG: null },
    loggedVia: 'SEARCH',
  });
  await logOats('ana');
  const serving = { grams: 50, quantity: 1, unit: 'serving', servingLabel: '1 cup' };
  await vi.waitFor(async () =>
    expect(await readRecentFoods('ana')).toMatchObject([
      { key: 'food:oats', food: OATS, useCount: 2, lastServing: serving },
    ]),
  );
});

test('a meal that is stored counts as logged although the recent foods can not be written', async () => {
  const reports = vi.spyOn(crashReporter, 'captureException');
  await database.write(() => database.execute('ALTER TABLE recent_foods RENAME TO away'));
  try {
    expect(await fetchEntry(await logOats('ben'))).toBeDefined();
    await vi.waitFor(() => expect(reports).toHaveBeenCalledOnce());
  } finally {
    await database.write(() => database.execute('ALTER TABLE away RENAME TO recent_foods'));
  }
});

test('the recent foods of a new device come from the diary', async () => {
  await logOats(null, 25, 2);
  const perUnit = { kcal: 100, proteinG: 0, carbG: 0, fatG: 0 };
  await log(null, { kind: 'quickAdd', lineKey: 'typed', name: '', loggedVia: 'QUICK_ADD', perUnit });
  expect(await readRecentFoods('cleo')).toMatchObject([
    {
      key: 'food:oats',
      food: {
        name: 'Rolled oats',
        kcalPer100g: 380,
        fatPer100g: null,
        servingSizeG: 25,
        servingLabel: '1 cup',
      },
      useCount: 1,
      lastServing: { grams: 50, quantity: 2, unit: 'serving', servingLabel: '1 cup' },
    },
  ]);
  // What this device logs itself comes on top of what it found there.
  await logOats('cleo');
  await vi.waitFor(async () =>
    expect(await readRecentFoods('cleo')).toMatchObject([{ food: OATS, useCount: 2 }]),
  );
});

test('a copy has the time of day of its source and nothing of the health platform', async () => {
  const source: DiaryEntry = {
    diaryEntryId: 'source',
    entryDate: '2026-03-02',
    mealSlot: 'BREAKFAST',
    macroSnapshot: { kcal: 90, healthSource: 'x', healthExternalId: 'y', healthMissingNutrients: ['fatG'] },
    loggedAt: new Date(2026, 2, 2, 8, 15).toISOString(),
    createdAt: 'then',
  };
  await copyDiaryEntriesToDate([source], '2026-03-05');
  const [copy, ...others] = await localDiaryEntry.fetchWhere([]);
  expect(others).toEqual([]);
  expect(copy).toEqual({
    diaryEntryId: expect.not.stringMatching('source'),
    entryDate: '2026-03-05',
    mealSlot: 'BREAKFAST',
    macroSnapshot: { kcal: 90, healthMissingNutrients: ['fatG'] },
    loggedVia: 'COPY',
    loggedAt: new Date(2026, 2, 5, 8, 15).toISOString(),
    serverUpdatedAt: null,
  });
});

test('moving an entry changes its meal alone, whatever the screen still shows; then it can be deleted', async () => {
  const shown: DiaryEntry = { diaryEntryId: 'a', entryDate: '2026-03-02', mealSlot: 'LUNCH', note: 'old' };
  await upsertLocalDiaryEntry({ ...shown, note: 'new' });
  await moveLocalDiaryEntryToSlot(shown, 'DINNER');
  expect(await fetchEntry('a')).toMatchObject({ mealSlot: 'DINNER', note: 'new' });
  await deleteDiaryEntry(shown);
  expect(await fetchEntry('a')).toBeUndefined();
});
