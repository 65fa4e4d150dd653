import { FoodEngine } from '@corvanta/shared/src/food-engine/FoodEngine';
import { expect, test } from 'vitest';
import { FRESH_MEALS, LATER_MEALS, MEALS, UNKNOWN_BRANDS } from './meals.table.ts';
import { toFoodNodes } from './pack/toFoodPack.ts';
import { readFoodRows } from './readFoodRows.ts';

const engine = new FoodEngine(toFoodNodes(readFoodRows()));
const linesOf = (table: string) => table.trim().split('\n');

/** What a line adds up to, and whether the person sees that the app isn't sure: it asks, or looks something up. */
function read(text: string) {
  const { items, session } = engine.interpret(text);
  return {
    kcal: items.reduce((sum, { nutrients }) => sum + (nutrients.kcal ?? 0), 0),
    isMarked:
      items.some(({ questions }) => questions.length > 0) ||
      session.items.some((spec) => engine.requestFor(spec, text)),
    known: items.filter(
      ({ nutrients }, index) =>
        nutrients.kcal !== null && !engine.requestFor(session.items[index] ?? { key: '', origin: 'ai' }),
    ),
  };
}

test.each([
  ['of the first meals', MEALS, 0.85],
  ['of the later meals', LATER_MEALS, 0.8],
  ['of the fresh meals', FRESH_MEALS, 0.8],
])('%s, most have the calories that were expected, and none is far off unmarked', (_, meals, share) => {
  const wrong = linesOf(meals).flatMap((line) => {
    const [text = '', told = ''] = line.split(' | ');
    const { kcal, isMarked } = read(text);
    const wanted = Number(told);
    if (Math.abs(kcal - wanted) <= Math.max(10, wanted * 0.2)) return [];
    return { text, wanted, kcal, isHidden: !isMarked && (kcal > wanted * 2 || kcal < wanted / 2) };
  });
  expect(1 - wrong.length / linesOf(meals).length).toBeGreaterThanOrEqual(share);
  expect(wrong.filter(({ isHidden }) => isHidden)).toEqual([]);
});

test.each(linesOf(UNKNOWN_BRANDS))('"%s" is taken for nothing else', (text) => {
  const { isMarked, known } = read(text);
  expect(isMarked).toBe(true);
  expect(known.map(({ label }) => label).filter((label) => label !== 'Toast')).toEqual([]);
});
