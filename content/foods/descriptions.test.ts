import { FoodEngine } from '@corvanta/shared/src/food-engine/FoodEngine';
import { decodePack, encodePack } from '@corvanta/shared/src/food-engine/pack';
import type { RealizedItem } from '@corvanta/shared/src/food-engine/types';
import { expect, test } from 'vitest';
import { DESCRIPTIONS } from './descriptions.table.ts';
import { PACK_REVISION, toFoodNodes } from './pack/toFoodPack.ts';
import { readFoodRows } from './readFoodRows.ts';

const nodes = toFoodNodes(readFoodRows());
const engine = new FoodEngine(decodePack(encodePack(nodes, PACK_REVISION)));

const weigh = ({ label, grams, nutrients }: RealizedItem) =>
  `${label} ${nutrients.kcal === null ? '?' : `${Math.round(grams)} g`}`;

const cases = DESCRIPTIONS.trim()
  .split('\n')
  .map((line) => line.split(' | '));

test.each(cases)('"%s" is %s', (text = '', items = '', asked = '') => {
  const [first = '', ...further] = text.split(' / ');
  const reading = further.reduce(
    ({ session }, line) => engine.interpret(line, session),
    engine.interpret(first),
  );
  expect(reading.items.map(weigh).join('; ')).toBe(items);
  expect(reading.questions.map(({ id }) => id.split('|')[1]).join(', ')).toBe(asked);
});

test('every food that the tables name is there, and every slot id can be numbered', () => {
  const named = nodes.flatMap(
    ({ isA = [], default: usual, extends: base, pairsWith = [], slots = [], presets = {}, serves = [] }) => [
      ...isA,
      ...pairsWith,
      ...serves,
      ...(usual ? [usual] : []),
      ...(base ? [base] : []),
      ...slots.flatMap(({ accepts, defaults = [] }) => [...accepts, ...defaults.map(({ food }) => food)]),
      ...Object.values(presets).flatMap((fills) => fills.map(({ food }) => food)),
    ],
  );
  expect([...new Set(named)].filter((id) => !engine.ontology.get(id))).toEqual([]);
  expect(new Set(nodes.map(({ id }) => id)).size).toBe(nodes.length);
  expect(nodes.flatMap(({ slots = [] }) => slots.map(({ id }) => id)).filter((id) => /\d$/.test(id))).toEqual(
    [],
  );
});
