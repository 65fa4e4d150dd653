import { expect, test } from 'vitest';
import { Lexicon } from './Lexicon.ts';
import { Ontology, specificity } from './Ontology.ts';
import { decodePack, encodePack, type OntologyPack, portionString } from './pack.ts';
import { foldShelves, unfoldShelves } from './packShelves.ts';
import { tokenize } from '../../text/tokenize.ts';
import type { FoodNode, Quantity, SlotDef } from './types.ts';

const g = (amount: number): Quantity => ({ amount, unit: 'g' });
const food = (id: string, more: Partial<FoodNode> = {}): FoodNode => ({
  id,
  kind: 'food',
  name: id,
  ...more,
});
const kind = (id: string, more: Partial<FoodNode> = {}): FoodNode => ({
  id,
  kind: 'class',
  name: `${id} (kind)`,
  ...more,
});

const filling: SlotDef = { id: 'filling', accepts: ['meats'], defaults: [{ food: 'beef', qty: g(150) }] };
const nodes: FoodNode[] = [
  kind('meats', { default: 'poultry' }),
  kind('poultry', { isA: ['meats'], default: 'chicken' }),
  food('beef', { isA: ['meats'], rank: 2 }),
  food('chicken', { isA: ['poultry'], rank: 5 }),
  food('duck', { isA: ['poultry'], rank: 2, aliases: ['duckling'] }),
  food('turnip'),
  {
    id: 'wrap',
    kind: 'dish',
    name: 'wrap',
    slots: [filling, { id: 'sauce', accepts: ['turnip'], include: 'optional' }],
  },
  {
    id: 'double-wrap',
    kind: 'dish',
    name: 'double wrap',
    extends: 'wrap',
    presets: { filling: [{ food: 'chicken' }, { food: 'duck' }], sauce: [{ food: 'turnip' }], other: [] },
  },
  food('hen', { isA: ['egg'] }),
  food('egg', { isA: ['hen'], extends: 'hen' }),
];
const ontology = new Ontology(nodes, 3);

test('foods of a class come by popularity, then by how many names they have, without classes', () => {
  expect(ontology.members('meats')).toEqual(['chicken', 'duck', 'beef']);
  expect(ontology.classDefault('meats')).toBe('chicken');
  expect([...ontology.ancestors('nobody')]).toEqual(['nobody']);
});

test('circles in a pack end', () => {
  expect(ontology.isA('hen', 'egg')).toBe(true);
  expect(ontology.family('egg')).toBe('hen');
  expect(ontology.inherited('egg', 'brand')).toBeUndefined();
  expect(ontology.slots('egg')).toEqual([]);
});

test('a variant inherits slots, its foods borrow the amount, and an optional slot that it fills counts', () => {
  expect(ontology.slots('double-wrap')).toEqual([
    {
      ...filling,
      defaults: [
        { food: 'chicken', qty: g(150) },
        { food: 'duck', qty: g(150) },
      ],
    },
    { id: 'sauce', accepts: ['turnip'], include: 'default', defaults: [{ food: 'turnip' }] },
  ]);
  expect(ontology.slots('wrap')[1]).toMatchObject({ include: 'optional' });
  expect(ontology.candidates(filling)).toEqual(['beef', 'chicken', 'duck']);
  expect(['beef', 'chicken', 'turnip'].map((id) => specificity(ontology, filling, id))).toEqual([
    50,
    10 - 3 / 50,
    0,
  ]);
});

test('a looked-up food is found by its name, but never for a word that was known before', () => {
  const own = new Ontology(nodes);
  const lexicon = new Lexicon(own);
  const find = (text: string) => lexicon.match(tokenize(text), 0)?.candidates.map(({ id }) => id);
  for (const name of ['Chicken', 'Duck wrap', 'Dragon bowl']) {
    const id = `ext:ai:${name}`;
    own.addExternal(food(id, { name, isA: ['meats'] }));
    lexicon.index(id);
  }
  expect(find('chicken')).toEqual(['chicken']);
  expect(find('duck wrap')).toEqual(['duck']);
  expect(find('dragon bowls')).toEqual(['ext:ai:Dragon bowl']);
  expect(own.members('meats')).toContain('ext:ai:Chicken');
});

test('a pack survives its journey', () => {
  const full = food('full', {
    plural: 'fulls',
    aliases: ['all', 'everything'],
    nutrition: { per100g: { kcal: 52, fatG: 3 }, status: 'verified', source: { kind: 'lab' } },
    portions: [
      { unit: 'slice', grams: 28.4, size: 'large', default: true },
      { unit: 'cup', grams: 240, default: true },
      { unit: 'tsp', grams: 5 },
    ],
    serving: { amount: 2, unit: 'slice' },
    roles: { topping: g(30) },
    adjuncts: false,
    implicit: true,
    units: { slice: 0.125 },
  });
  const pack = encodePack([...nodes, full], 7);
  expect(decodePack(JSON.parse(JSON.stringify(pack)) as OntologyPack)).toEqual([...nodes, full]);
  expect(decodePack(unfoldShelves(foldShelves(pack)))).toEqual([...nodes, full]);
  expect(() => decodePack({ ...pack, v: 2 })).toThrow('unsupported ontology pack cvf-ontology@2');
});

test('what a pack leaves out or spells oddly has its meaning', () => {
  const keys = ['kcal', 'proteinG', 'carbG', 'fatG'];
  const pack = { format: 'cvf-ontology', v: 1, revision: 1, keys };
  const decoded = decodePack({
    ...pack,
    nodes: [
      { i: 'a', n: 'A', k: 'x', r: 0, aj: 1, v: '2' },
      { i: 'b', n: 'B', u: ['0', 52, null, 'x', 3] },
      { i: 'c', n: 'C', u: [9, 100] },
    ],
  });
  expect(decoded).toEqual([
    food('a', { name: 'A', serving: { amount: 2, unit: 'serving' } }),
    food('b', { name: 'B', nutrition: { per100g: { kcal: 52, fatG: 3 }, status: 'verified' } }),
    food('c', { name: 'C', nutrition: { per100g: { kcal: 100 }, status: 'reference' } }),
  ]);
  const weights = [28.35, 1234.5, 0.00012, 0, Number.NaN];
  expect(weights.map((grams) => portionString({ unit: 'g', grams }))).toEqual([
    'g:28.4',
    'g:1235',
    'g:0.0001',
    'g:0',
    'g:0',
  ]);
});
