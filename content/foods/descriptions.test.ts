import { FoodEngine } from '@corvanta/shared/src/food/food-engine/FoodEngine';
import { decodePack, encodePack } from '@corvanta/shared/src/food/food-engine/pack';
import { ENGLISH } from '@corvanta/shared/src/food/food-engine/language/english';
import { SPANISH } from '@corvanta/shared/src/food/food-engine/language/spanish';
import type { RealizedItem } from '@corvanta/shared/src/food/food-engine/types';
import { expect, test } from 'vitest';
import { DESCRIPTIONS } from './descriptions.table.ts';
import { PACK_REVISION, toFoodNodes } from './pack/toFoodPack.ts';
import { readFoodRows } from './readFoodRows.ts';
import { SPANISH_DESCRIPTIONS } from './spanishDescriptions.table.ts';

const nodes = toFoodNodes(readFoodRows());
const packed = decodePack(encodePack(nodes, PACK_REVISION));
const engine = new FoodEngine(packed);
const spanish = new FoodEngine(packed, 0, [SPANISH, ENGLISH]);

const weigh = ({ label, grams, nutrients }: RealizedItem) =>
  `${label} ${nutrients.kcal === null ? '?' : `${Math.round(grams)} g`}`;

const casesOf = (table: string, reader: FoodEngine) =>
  table
    .trim()
    .split('\n')
    .map((line) => {
      const [text = '', items = '', asked = ''] = line.split(' | ');
      return { text, items, asked, reader };
    });

test.each([...casesOf(DESCRIPTIONS, engine), ...casesOf(SPANISH_DESCRIPTIONS, spanish)])(
  '"$text" is $items',
  ({ text, items, asked, reader }) => {
    const [first = '', ...further] = text.split(' / ');
    const reading = further.reduce(
      ({ session }, line) => reader.interpret(line, session),
      reader.interpret(first),
    );
    expect(reading.items.map(weigh).join('; ')).toBe(items);
    expect(reading.questions.map(({ id }) => id.split('|')[1]).join(', ')).toBe(asked);
  },
);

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
