import { foodLineSpec } from '@corvanta/shared/src/food/nutrition/foodLineSpec';
import type { QuickAddLineSpec } from '@corvanta/shared/src/food/nutrition/MealLine';
import { toFoodSnapshot } from '@corvanta/shared/src/food/nutrition/toFoodSnapshot';
import { beforeEach, expect, test } from 'vitest';
import { database } from '#/db/database';
import { localDiaryEntry } from '#/db/nutrition/nutritionTables';
import { changeSession } from '#/lib/session/sessionState';
import { commitMealQueue } from './commitMealQueue';
import { mealQueue } from './mealQueue';
import { trayMeal } from './trayMeal';
import { writeQueuedLines } from './writeQueuedLines';

const rice = toFoodSnapshot({ foodItemId: 'rice', name: 'rice', kcalPer100g: 130 });
const typed = (lineKey: string): QuickAddLineSpec => ({
  kind: 'quickAdd',
  lineKey,
  name: lineKey,
  loggedVia: 'QUICK_ADD',
  perUnit: { kcal: 100, proteinG: 1, carbG: 2, fatG: 3 },
});
const DINNER = {
  mealSlot: 'DINNER',
  date: '2026-03-02',
  loggedAt: new Date(2026, 2, 2, 19).toISOString(),
} as const;

const inDiary = async () => {
  const entries = await localDiaryEntry.fetchWhere([]);
  return entries.map(({ macroSnapshot }) => `${macroSnapshot?.name} ${macroSnapshot?.kcal}`);
};
const inTray = () => mealQueue.snapshot().items.map(({ lineKey, quantity }) => `${quantity} ${lineKey}`);

/** The device has room for one more entry. */
async function whileFull(work: () => Promise<void>) {
  await database.write(() =>
    database.execute(
      `CREATE TRIGGER full BEFORE INSERT ON diary_entries WHEN (SELECT count(*) FROM diary_entries) > 0
       BEGIN SELECT RAISE(ABORT, 'full'); END`,
    ),
  );
  await work();
  await database.write(() => database.execute('DROP TRIGGER full'));
}

beforeEach(async () => {
  changeSession({ authData: { accessToken: '', userInfo: { userId: 'ada' } } });
  for (const { id } of mealQueue.snapshot().items) mealQueue.remove(id);
  await database.write(() => database.execute('DELETE FROM diary_entries'));
});

test('a tray is logged as one meal, in the amounts that people said', async () => {
  mealQueue.bump(foodLineSpec(rice, 'g', 150, '150 g'), 1, DINNER);
  mealQueue.bump(typed('soup'), 2);
  mealQueue.bump({ ...typed('stew'), kind: 'recipe', recipeId: 'stew' }, 1.5);
  await commitMealQueue('me', 'ada');
  expect(inTray()).toEqual([]);
  const entries = await localDiaryEntry.fetchWhere([]);
  const meal = { entryDate: '2026-03-02', mealSlot: 'DINNER' };
  expect(entries).toMatchObject([
    {
      ...meal,
      loggedAt: DINNER.loggedAt,
      quantityGrams: 150,
      servingQuantity: 150,
      servingUnit: 'g',
      macroSnapshot: { kcal: 195 },
    },
    { ...meal, quickAddMacros: { kcal: 200, fatG: 6 } },
    { ...meal, recipeId: 'stew', servingQuantity: 1.5, macroSnapshot: { kcal: 150 } },
  ]);
});

test('whoever asks while a meal is being logged waits for the same, and for what was added meanwhile', async () => {
  mealQueue.bump(typed('soup'), 1);
  const first = commitMealQueue('me', 'ada');
  mealQueue.bump(typed('soup'), 2);
  mealQueue.bump(typed('tea'), 1);
  await Promise.all([first, commitMealQueue('me', 'ada'), commitMealQueue('me', 'ada')]);
  expect(await inDiary()).toEqual(['Soup 100', 'Soup 200', 'Tea 100']);
  expect(inTray()).toEqual([]);
});

test('what is added while a meal is logged by itself stays in the tray', async () => {
  mealQueue.bump(typed('soup'), 1);
  const logging = commitMealQueue('me', 'ada');
  mealQueue.bump(typed('soup'), 2);
  mealQueue.bump(typed('tea'), 1);
  await logging;
  expect(await inDiary()).toEqual(['Soup 100']);
  expect(inTray()).toEqual(['2 soup', '1 tea']);
});

test('a meal that the device refuses stays in the tray as a whole, and can be logged later', async () => {
  mealQueue.bump(typed('soup'), 1);
  mealQueue.bump(typed('tea'), 1);
  await whileFull(async () => {
    await expect(commitMealQueue('me', 'ada')).rejects.toThrow('full');
    expect([await inDiary(), inTray()]).toEqual([[], ['1 soup', '1 tea']]);
  });
  await commitMealQueue('me', 'ada');
  expect(await inDiary()).toEqual(['Soup 100', 'Tea 100']);
});

test('an app that ends before the tray is emptied logs nothing twice', async () => {
  mealQueue.bump(typed('soup'), 1);
  const target = trayMeal(DINNER, new Date());
  await writeQueuedLines(
    'ada',
    mealQueue.snapshot().items.map((line) => ({ line, target: { ...target, diaryEntryId: line.id } })),
  );
  await commitMealQueue('me', 'ada');
  expect([await inDiary(), inTray()]).toEqual([['Soup 100'], []]);
});

test("nobody logs another person's tray", async () => {
  mealQueue.bump(typed('soup'), 1);
  changeSession({ authData: { accessToken: '', userInfo: { userId: 'bob' } } });
  await commitMealQueue('me', 'bob');
  expect(await inDiary()).toEqual([]);
  changeSession({ authData: { accessToken: '', userInfo: { userId: 'ada' } } });
  expect(inTray()).toEqual(['1 soup']);
});

test('a meal belongs to the day on which it was eaten', () => {
  const now = new Date(2026, 2, 3, 0, 5);
  const lateAt = new Date(2026, 2, 2, 23, 58);
  const loggedAt = lateAt.toISOString();
  expect(trayMeal({ mealSlot: 'SNACK', date: null, loggedAt }, now).date).toEqual(lateAt);
  expect(trayMeal({ mealSlot: 'SNACK', date: '2026-02-28' }, now).date).toEqual(new Date(2026, 1, 28, 0, 5));
  expect(trayMeal(null, now)).toEqual({ mealSlot: 'SNACK', date: now });
});
