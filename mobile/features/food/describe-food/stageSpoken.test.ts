import type { EditOp } from '@corvanta/shared/src/food/food-engine/types';
import type { TrayContext } from '@corvanta/shared/src/food/nutrition/MealLine';
import { beforeEach, expect, test } from 'vitest';
import { changeSession } from '#/lib/session/sessionState';
import { getFoodEngine } from '../food-look-ups/getFoodEngine';
import { readLines } from '../food-look-ups/readLines';
import { mealQueue } from '../meal-tray/mealQueue';
import { followStaged, stageSpoken, undoStaged } from './stageSpoken';

const LUNCH: TrayContext = { mealSlot: 'LUNCH', date: '2026-03-02' };

let people = 0;

/** Everybody has a tray of their own, so a new person's is empty. */
function signInAnew() {
  people += 1;
  changeSession({ authData: { accessToken: '', userInfo: { userId: `person ${people}` } } });
}
beforeEach(signInAnew);

const read = (text: string, edits: readonly EditOp[] = []) =>
  readLines([{ id: 'line', text }], { line: edits });
const inTray = () =>
  mealQueue.snapshot().items.map(({ name, quantity, loggedVia, ...line }) => {
    const grams = line.kind === 'food' ? Math.round(line.servingGrams * quantity) : 0;
    return `${name} ${grams} g ${loggedVia}`;
  });

/** Two eggs and toast, said into the tray. */
function stage(text = '2 eggs and toast') {
  const reading = read(text);
  const staged = stageSpoken(reading.items, 'meal', 'VOICE', LUNCH);
  return { reading, staged, followed: followStaged({}, reading, 'meal', getFoodEngine()) };
}
const follow = (followed: Parameters<typeof followStaged>[0], reading: ReturnType<typeof read>) =>
  followStaged(followed, reading, 'meal', getFoodEngine());

test('a described food comes into the tray once', () => {
  expect(stage().staged).toHaveLength(2);
  expect(stage().staged).toEqual([]);
  expect(inTray()).toEqual(['Egg 100 g VOICE', 'Toast 25 g VOICE']);
  expect(mealQueue.snapshot().ctx).toMatchObject(LUNCH);
});

test('another amount changes its line, and taking it back takes out the changed one', () => {
  const { reading, staged, followed } = stage();
  const key = reading.items[0]?.key ?? '';
  const more = read('2 eggs and toast', [{ op: 'quantity', key, qty: { amount: 150, unit: 'g' } }]);
  const now = follow(followed, more);
  expect(inTray()).toEqual(['Egg 150 g AI_DESCRIBE', 'Toast 25 g VOICE']);
  undoStaged(staged, followed, now);
  expect(inTray()).toEqual([]);
});

test('a food that can no longer be logged waits outside the tray, but not for the next meal', () => {
  const { reading, followed } = stage();
  const [egg] = reading.items;
  if (egg) mealQueue.bump(stageSpecOf(egg.key, followed), 1);
  const none = read('2 eggs and toast', [
    { op: 'quantity', key: egg?.key ?? '', qty: { amount: 0, unit: 'piece' } },
  ]);
  const waiting = follow(followed, none);
  expect(inTray()).toEqual(['Toast 25 g VOICE']);
  expect(follow(waiting, none)).toEqual(waiting);
  follow(waiting, reading);
  expect(inTray()).toEqual(['Toast 25 g VOICE', 'Egg 200 g VOICE']);

  signInAnew();
  expect(follow(waiting, reading)).toEqual({});
  expect(inTray()).toEqual([]);
});

test('another food in its place leaves the line of the first', () => {
  const { followed } = stage('2 eggs');
  expect(follow(followed, read('2 bananas'))).toEqual({});
  expect(inTray()).toEqual(['Egg 100 g VOICE']);
});

function stageSpecOf(key: string, followed: Parameters<typeof followStaged>[0]) {
  const line = mealQueue.snapshot().items.find(({ lineKey }) => lineKey === followed[key]?.lineKey);
  if (!line) throw new Error('It is not in the tray.');
  return line;
}
