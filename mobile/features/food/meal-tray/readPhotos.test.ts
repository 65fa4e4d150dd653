import { setClient } from '@corvanta/shared/src/api/client';
import { beforeEach, expect, test, vi } from 'vitest';
import { database } from '#/db/database';
import { localDiaryEntry } from '#/db/nutrition/nutritionTables';
import { changeSession } from '#/lib/session/sessionState';
import { commitMealQueue } from './commitMealQueue';
import { mealQueue } from './mealQueue';
import { photoScans, trayScans } from './photoScans';
import { readAgain, readPhotos } from './readPhotos';

const LUNCH = { mealSlot: 'LUNCH', date: '2026-03-02' } as const;
const PLATE = [{ uri: 'data:image/png;base64,AAAA', width: 1, height: 1 }];
const SOUP = {
  kind: 'quickAdd',
  lineKey: 'soup',
  name: 'soup',
  loggedVia: 'QUICK_ADD',
  perUnit: { kcal: 100, proteinG: 1, carbG: 2, fatG: 3 },
} as const;
const RICE = { requestedName: 'Rice', quantityGrams: 150, macros: { kcal: 195 } };

const signIn = (userId: string) => changeSession({ authData: { accessToken: '', userInfo: { userId } } });
const inTray = () => mealQueue.snapshot().items.map(({ name }) => name);
const waiting = () => trayScans(photoScans.snapshot()).map(({ status }) => status);
const inDiary = async () =>
  (await localDiaryEntry.fetchWhere([])).map(
    ({ mealSlot, macroSnapshot }) => `${mealSlot} ${macroSnapshot?.name}`,
  );

/** Sends a photo to a server that takes its time. */
async function photograph(read: () => Promise<void> = () => readPhotos(PLATE)) {
  const { promise: answered, resolve } = Promise.withResolvers<{ data: unknown }>();
  const server = vi.fn<() => typeof answered>(() => answered);
  setClient(server);
  const done = read();
  await vi.waitFor(() => expect(server).toHaveBeenCalled());
  return async (...ingredients: object[]) => {
    resolve({ data: { data: { ingredients } } });
    await done;
  };
}

beforeEach(async () => {
  signIn('ada');
  for (const { id } of mealQueue.snapshot().items) mealQueue.remove(id);
  for (const scan of photoScans.snapshot()) photoScans.remove(scan);
  mealQueue.setContext(LUNCH);
  await database.write(() => database.execute('DELETE FROM diary_entries'));
});

test('the foods of a photo take its place in the tray', async () => {
  const answer = await photograph();
  expect([waiting(), inTray()]).toEqual([['reading'], []]);
  await answer(RICE, { ...RICE, requestedName: 'Beans' });
  expect([waiting(), inTray()]).toEqual([[], ['Rice', 'Beans']]);
});

test('a photo that is read after its meal was logged brings its foods into that meal', async () => {
  const answer = await photograph();
  await commitMealQueue('me', 'ada');
  mealQueue.setContext({ ...LUNCH, mealSlot: 'DINNER' });
  expect([waiting(), photoScans.snapshot().length]).toEqual([[], 1]);
  await answer(RICE);
  expect([await inDiary(), inTray(), photoScans.snapshot()]).toEqual([['LUNCH Rice'], [], []]);
});

test('a photo without food stays in the tray, and can be tried again for the meal that was logged', async () => {
  const answer = await photograph();
  await commitMealQueue('me', 'ada');
  await answer();
  expect(waiting()).toEqual(['failed']);
  const [failed] = photoScans.snapshot();
  const answerAgain = await photograph(async () => failed && readAgain(failed));
  await answerAgain(RICE);
  expect(await inDiary()).toEqual(['LUNCH Rice']);
});

test('a photo that could not be read keeps its meal, whatever comes next', async () => {
  const readLater = async (goOn: () => unknown) => {
    const findNothing = await photograph();
    await findNothing();
    expect(mealQueue.isEmpty()).toBe(false);
    await goOn();
    expect([waiting(), mealQueue.isEmpty()]).toEqual([['failed'], true]);
    const [failed] = photoScans.snapshot();
    const answer = await photograph(async () => failed && readAgain(failed));
    await answer(RICE);
  };
  await readLater(() => mealQueue.beginMeal({ ...LUNCH, mealSlot: 'DINNER' }));
  await readLater(() => {
    mealQueue.bump(SOUP, 1);
    return commitMealQueue('me', 'ada');
  });
  expect((await inDiary()).toSorted()).toEqual(['DINNER Rice', 'DINNER Soup', 'LUNCH Rice']);
});

test('whoever leaves meanwhile finds the foods in their own tray, and a removed photo brings none', async () => {
  const answer = await photograph();
  signIn('bob');
  await answer(RICE);
  expect(inTray()).toEqual([]);
  signIn('ada');
  expect(inTray()).toEqual(['Rice']);

  const answerRemoved = await photograph();
  for (const scan of photoScans.snapshot()) photoScans.remove(scan);
  await answerRemoved(RICE);
  expect(mealQueue.snapshot().items[0]?.quantity).toBe(1);
});

test('a photo without a signal can still be read after a restart, when its address leads nowhere', async () => {
  setClient(() => Promise.reject(new Error('There is no connection.')));
  await readPhotos(PLATE);
  const [failed] = photoScans.snapshot();
  const answer = await photograph(async () => failed && readAgain({ ...failed, photoUris: ['blob:gone'] }));
  await answer(RICE);
  expect([waiting(), inTray()]).toEqual([[], ['Rice']]);
});
