import type { DiaryEntry } from '@corvanta/shared/src/nutrition/diary/DiaryEntry';
import { toFoodSnapshot } from '@corvanta/shared/src/nutrition/toFoodSnapshot';
import { beforeEach, expect, test, vi } from 'vitest';
import { database } from '#/db/database';
import { localDiaryEntry, upsertLocalDiaryEntry } from '#/db/nutrition/nutritionTables';
import { readFavoriteFoods, readRecentFoods } from '#/db/nutrition/recentFoods';
import { crashReporter } from '#/platform/crash-reporter/crashReporter';
import { copyDiaryEntriesToDate } from './copyDiaryEntriesToDate';
import { deleteDiaryEntry } from './deleteDiaryEntry';
import { logFood } from './logFood';
import { logRecipeEntry } from './logRecipeEntry';
import { moveLocalDiaryEntryToSlot } from './moveLocalDiaryEntryToSlot';
import { quickAddFood } from './quickAddFood';

const OATS = toFoodSnapshot({
  foodItemId: 'oats',
  name: 'rolled oats',
  kcalPer100g: 380,
  proteinPer100g: 13,
});
const AT_LUNCH = { date: new Date(), mealSlot: 'LUNCH' } as const;

const fetchEntry = async (id: string): Promise<DiaryEntry | undefined> =>
  (await localDiaryEntry.fetchWhere([])).find(({ diaryEntryId }) => diaryEntryId === id);

beforeEach(() => database.write(() => database.execute('DELETE FROM diary_entries')));

test('a food is stored with the nutrients of the amount, and is known as recent and as a favourite', async () => {
  const log = () =>
    logFood('me', 'ana', OATS, {
      ...AT_LUNCH,
      grams: 50,
      quantity: 1,
      unit: 'serving',
      servingLabel: '1 cup',
    });
  const id = await log();
  expect(await fetchEntry(id)).toMatchObject({
    mealSlot: 'LUNCH',
    foodItemId: 'oats',
    quantityGrams: 50,
    servingUnit: 'cup',
    macroSnapshot: { name: 'Rolled oats', kcal: 190, proteinG: 6.5, fatG: null },
    loggedVia: 'SEARCH',
  });
  expect(await readFavoriteFoods('ana')).toEqual([]);
  await log();
  await log();
  expect(await readFavoriteFoods('ana')).toEqual([OATS]);
  const serving = { grams: 50, quantity: 1, unit: 'serving', servingLabel: '1 cup' };
  expect(await readRecentFoods('ana')).toMatchObject([
    { key: 'food:oats', food: OATS, useCount: 3, lastServing: serving },
  ]);
});

test('a meal that is stored counts as logged although the recent foods can not be written', async () => {
  const reports = vi.spyOn(crashReporter, 'captureException');
  await database.write(() => database.execute('ALTER TABLE recent_foods RENAME TO away'));
  try {
    const id = await logFood('me', 'ben', OATS, { ...AT_LUNCH, grams: 50 });
    expect(await fetchEntry(id)).toBeDefined();
    expect(reports).toHaveBeenCalledOnce();
  } finally {
    await database.write(() => database.execute('ALTER TABLE away RENAME TO recent_foods'));
  }
});

test('the recent foods of a new device come from the diary', async () => {
  await logFood('me', null, OATS, {
    ...AT_LUNCH,
    grams: 50,
    quantity: 2,
    unit: 'serving',
    servingLabel: '1 cup',
  });
  await quickAddFood('me', { ...AT_LUNCH, kcal: 100, proteinG: 0, carbG: 0, fatG: 0 });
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
  await logFood('me', 'cleo', OATS, { ...AT_LUNCH, grams: 60 });
  expect(await readRecentFoods('cleo')).toMatchObject([{ food: OATS, useCount: 2 }]);
});

test('recipes count at least one serving, and typed calories have a name', async () => {
  const perServing = { kcal: 123.4, fiberG: 2.33, sodiumMg: null };
  const soup = { ...AT_LUNCH, name: 'soup', perServing };
  const recipe = async (servings: number) => fetchEntry(await logRecipeEntry({ ...soup, servings }));
  const first = await recipe(1.5);
  expect(first?.macroSnapshot).toEqual({
    name: 'soup',
    imageUrl: null,
    kcal: 185,
    proteinG: 0,
    carbG: 0,
    fatG: 0,
    fiberG: 3.5,
  });
  expect(await recipe(0)).toMatchObject({ servingQuantity: 1, macroSnapshot: { kcal: 123 } });

  const typed = { ...AT_LUNCH, kcal: 300, proteinG: 1, carbG: 2, fatG: 3 };
  const unnamed = await fetchEntry(await quickAddFood('me', { ...typed, name: ' ' }));
  expect(unnamed).toMatchObject({ macroSnapshot: { name: 'Quick add', kcal: 300 }, note: null });
  const named = await fetchEntry(await quickAddFood('me', { ...typed, name: 'canteen' }));
  expect(named).toMatchObject({
    macroSnapshot: { name: 'Canteen' },
    note: 'Canteen',
    loggedVia: 'QUICK_ADD',
  });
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
