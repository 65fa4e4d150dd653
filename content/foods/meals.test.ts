import { FoodEngine } from '@corvanta/shared/src/food/food-engine/FoodEngine';
import { ENGLISH } from '@corvanta/shared/src/food/food-engine/language/english';
import { SPANISH } from '@corvanta/shared/src/food/food-engine/language/spanish';
import { expect, test } from 'vitest';
import {
  CHANGED_FOODS,
  FRESH_MEALS,
  LATER_MEALS,
  MEALS,
  ORDINARY_MEALS,
  TIMES_AND_COUNTS,
  UNKNOWN_BRANDS,
} from './meals.table.ts';
import { toFoodNodes } from './pack/toFoodPack.ts';
import { readFoodRows } from './readFoodRows.ts';
import {
  CHANGED_SPANISH_FOODS,
  LATEST_SPANISH_MEALS,
  MORE_SPANISH_MEALS,
  ORDINARY_SPANISH_MEALS,
  SPANISH_MEALS,
  SPANISH_TIMES_AND_COUNTS,
} from './spanishMeals.table.ts';

const nodes = toFoodNodes(readFoodRows());
const english = new FoodEngine(nodes);
const spanish = new FoodEngine(nodes, 0, [SPANISH, ENGLISH]);
const linesOf = (table: string) => table.trim().split('\n');

/** What a line adds up to, and whether the person sees that the app isn't sure: it asks, or looks something up. */
function read(text: string, reader: FoodEngine) {
  const { items, session } = reader.interpret(text);
  return {
    kcal: items.reduce((sum, { nutrients }) => sum + (nutrients.kcal ?? 0), 0),
    isMarked:
      items.some(({ questions }) => questions.length > 0) ||
      session.items.some((spec) => reader.requestFor(spec, text)),
    known: items.filter(
      ({ nutrients }, index) =>
        nutrients.kcal !== null && !reader.requestFor(session.items[index] ?? { key: '', origin: 'ai' }),
    ),
  };
}

test.each([
  ['of the first meals', MEALS, { share: 0.85, within: 0.2, reader: english }],
  ['of the later meals', LATER_MEALS, { share: 0.8, within: 0.2, reader: english }],
  ['of the fresh meals', FRESH_MEALS, { share: 0.8, within: 0.2, reader: english }],
  ['of ordinary meals', ORDINARY_MEALS, { share: 0.8, within: 0.35, reader: english }],
  ['of ordinary Spanish meals', ORDINARY_SPANISH_MEALS, { share: 0.8, within: 0.35, reader: spanish }],
  ['with times and counts', TIMES_AND_COUNTS, { share: 1, within: 0.35, reader: english }],
  ['of changed foods', CHANGED_FOODS, { share: 1, within: 0.25, reader: english }],
  ['of changed Spanish foods', CHANGED_SPANISH_FOODS, { share: 1, within: 0.25, reader: spanish }],
  ['with Spanish times and counts', SPANISH_TIMES_AND_COUNTS, { share: 1, within: 0.35, reader: spanish }],
  ['of the Spanish meals', SPANISH_MEALS, { share: 0.9, within: 0.25, reader: spanish }],
  ['of more Spanish meals', MORE_SPANISH_MEALS, { share: 0.85, within: 0.25, reader: spanish }],
  ['of the latest Spanish meals', LATEST_SPANISH_MEALS, { share: 0.8, within: 0.25, reader: spanish }],
])('%s, most have the calories that were expected, and none is far off unmarked', (_, meals, wish) => {
  const wrong = linesOf(meals).flatMap((line) => {
    const [text = '', told = ''] = line.split(' | ');
    const { kcal, isMarked } = read(text, wish.reader);
    const wanted = Number(told);
    if (Math.abs(kcal - wanted) <= Math.max(10, wanted * wish.within)) return [];
    return { text, wanted, kcal, isHidden: !isMarked && (kcal > wanted * 2 || kcal < wanted / 2) };
  });
  expect(1 - wrong.length / linesOf(meals).length).toBeGreaterThanOrEqual(wish.share);
  expect(wrong.filter(({ isHidden }) => isHidden)).toEqual([]);
});

test.each(linesOf(UNKNOWN_BRANDS))('"%s" is taken for nothing else', (text) => {
  const { isMarked, known } = read(text, english);
  expect(isMarked).toBe(true);
  expect(known.map(({ label }) => label).filter((label) => label !== 'Toast')).toEqual([]);
});
