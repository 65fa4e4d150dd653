import { setClient } from '@corvanta/shared/src/api/client';
import type { TrayContext } from '@corvanta/shared/src/food/nutrition/MealLine';
import { readFoodAnswer } from '@corvanta/shared/src/voice/phrases/food/readFoodAnswer';
import { beforeEach, expect, test, vi } from 'vitest';
import { changeSession } from '#/lib/session/sessionState';
import { answerNetworkReads } from '#/platform/network/network.node';
import { mealQueue } from '../meal-tray/mealQueue';
import { changeTold, describedMeal, newLine, openDescribedMeal, stageMeal } from './describedMeal';
import { answerSpoken, describeSpoken } from './describeSpoken';
import { changeLine, editItem } from './useDescription';

const LUNCH: TrayContext = { mealSlot: 'LUNCH', date: '2026-03-02' };
let people = 0;
let isShown = true;

/** Runs while the catalogue is searched. */
let duringSearch = () => {};

beforeEach(() => {
  people += 1;
  changeSession({ authData: { accessToken: '', userInfo: { userId: `person ${people}` } } });
  openDescribedMeal();
  isShown = true;
  answerNetworkReads(() => Promise.resolve({ isConnected: true }));
  vi.stubGlobal('fetch', () => Promise.reject(new Error('no restaurants')));
  duringSearch = () => {};
  setClient(async () => {
    duringSearch();
    const food = {
      foodItemId: 'p',
      name: 'Zorbian',
      kcalPer100g: 200,
      servingSizeG: 120,
      servingLabel: '1 piece',
    };
    return { data: { data: { results: [food] } } };
  });
});

const say = (heard: string, mode: 'add' | 'change' = 'add') =>
  describeSpoken(heard, mode, { ctx: () => LUNCH, isOnline: () => true, isShown: () => isShown });
const inTray = () => mealQueue.snapshot().items.map(({ name }) => name);

test('spoken foods join the described meal, are changed by further words, and can be taken back', async () => {
  const added = await say('please add two eggs and toast with butter');
  expect(added).toMatchObject({ names: ['Egg', 'Toast with butter'], changed: false });
  const changed = await say('make it wheat', 'change');
  expect(changed).toMatchObject({ names: ['Whole wheat bread with butter'], changed: true });
  expect(inTray()).toEqual(['Egg', 'Whole wheat bread with butter']);
  expect(mealQueue.snapshot().ctx).toMatchObject(LUNCH);
  changed?.undo();
  expect(inTray()).toEqual(['Egg', 'Toast with butter']);
  added?.undo();
  expect(inTray()).toEqual([]);
  await expect(say('two or three', 'change')).rejects.toThrow('Say one amount or choice at a time.');
  expect(await say('please')).toBeUndefined();
});

test('what is said after a meal was logged begins another one', async () => {
  const told = () => describedMeal.getSnapshot().lines.map(({ text }) => text);
  await say('two eggs');
  await say('toast');
  expect(told()).toEqual(['two eggs', 'toast']);
  for (const { id } of mealQueue.snapshot().items) mealQueue.remove(id);
  await say('a banana');
  expect(told()).toEqual(['a banana']);
});

test('an answer changes the food in the tray as a press on the choice does, and can be taken back', async () => {
  const added = await say('a large cappuccino');
  const [question] = added?.questions ?? [];
  expect(question?.prompt).toBe('Which milk?');
  const answer = question && readFoodAnswer(question, 'oat milk');
  const answered = question && answer && answerSpoken(question, answer, LUNCH);
  expect(answered).toMatchObject({ names: ['Cappuccino with oat milk'], changed: true });
  expect(inTray()).toEqual(['Cappuccino with oat milk']);
  expect(question && answer && answerSpoken(question, answer, LUNCH)).toBeUndefined();
  answered?.undo();
  expect(inTray()).toEqual(['Cappuccino']);
});

test('an unknown food is looked up first, and comes too late for a meal that has changed', async () => {
  expect(await say('2 zorbians')).toMatchObject({ names: ['Zorbian'] });
  openDescribedMeal();
  duringSearch = () => changeTold((told) => ({ ...told, lines: [newLine('coffee')] }));
  expect(await say('3 qualbits')).toBeUndefined();
  duringSearch = () => (isShown = false);
  expect(await say('3 qualbits')).toBeUndefined();
  expect(inTray()).toEqual(['Zorbian']);
});

test('what somebody took out of the tray does not come back with the next food', () => {
  changeTold((told) => ({ ...told, lines: [newLine('2 eggs and toast')] }));
  stageMeal('AI_DESCRIBE', LUNCH);
  const egg = mealQueue.snapshot().items.find(({ name }) => name === 'Egg');
  if (egg) mealQueue.remove(egg.id);
  openDescribedMeal('a banana');
  stageMeal('AI_DESCRIBE');
  expect(inTray()).toEqual(['Toast', 'Banana']);
  const { lines } = describedMeal.getSnapshot();
  for (const [place, { id }] of lines.entries()) changeLine(id, place === 0 ? 'coffee' : '');
  expect(inTray()).toEqual(['Toast', 'Banana']);
  stageMeal('AI_DESCRIBE');
  expect(inTray()).toEqual(['Black coffee']);
});

test('a food that was corrected or taken out stays so while its line is typed on', () => {
  const items = () => describedMeal.getSnapshot().reading.items;
  const names = () => items().map(({ label, qty }) => `${qty.amount} ${label}`);
  const keyOf = (name: string) => items().find(({ label }) => label === name)?.key ?? '';
  const line = describedMeal.getSnapshot().lines[0]?.id ?? '';
  changeLine(line, '2 eggs, toast and a latte');
  editItem(keyOf('Egg'), { op: 'remove', key: keyOf('Egg') });
  editItem(keyOf('Toast'), { op: 'quantity', key: keyOf('Toast'), qty: { amount: 3, unit: 'piece' } });
  changeLine(line, 'banana, 2 eggs, toast and a latte with oat milk');
  expect(names()).toEqual(['1 Banana', '3 Toast', '1 Latte with oat milk']);
  changeLine(line, 'banana, 2 toasts');
  expect(names()).toEqual(['1 Banana', '2 Toast']);
});

test('a pasted list has a line for each food, however long it is in all', () => {
  const foods = Array.from({ length: 60 }, (_, count) => `${count + 1} bananas`);
  const line = () => describedMeal.getSnapshot().lines[0]?.id ?? '';
  changeLine(line(), `coffee\r\n\r\n${foods.join('\n ')}\n${'x'.repeat(501)}`);
  const texts = describedMeal.getSnapshot().lines.map(({ text }) => text);
  expect(texts).toEqual(['coffee', ...foods, 'x'.repeat(500)]);
});

test('a food is taken back by words, and stays in the tray when that is undone', async () => {
  await say('two eggs and toast');
  const removed = await say('no toast', 'change');
  expect(removed).toMatchObject({ names: ['Toast'], changed: true });
  expect(inTray()).toEqual(['Egg']);
  removed?.undo();
  expect(inTray()).toEqual(['Egg', 'Toast']);
});
