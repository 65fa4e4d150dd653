import {
  furtherChoices,
  kindChoice,
  partChoice,
  sizeChoice,
} from '@corvanta/shared/src/food/food-engine/choicesOf';
import { expect, test } from 'vitest';
import { getFoodEngine } from '../food-look-ups/getFoodEngine';

const engine = getFoodEngine();
const told = (text: string) => {
  const { session, items } = engine.interpret(text);
  const [item] = items;
  if (!item) throw new Error(`"${text}" is no food.`);
  return { session, item };
};

test('a tap changes the size and a part that were said, and adds what a dish can also have', () => {
  const { session, item } = told('large latte with oat milk');
  const { ontology } = engine;
  const size = sizeChoice(item, ontology);
  expect(size?.question).toMatchObject({ value: 'large', kind: 'size' });
  const milk = item.components.find(({ food }) => food === 'oat-milk');
  if (!size || !milk) throw new Error('A latte has a size and its milk.');
  const { question } = partChoice(item, milk, ontology);
  expect(question.options.map(({ value }) => value)).toEqual(
    expect.arrayContaining(['oat-milk', 'whole-milk', 'soy-milk']),
  );
  const [syrup] = furtherChoices(item, ontology);
  if (!syrup) throw new Error('A latte can have syrup.');

  const smaller = engine.answer(session, size.question, 'small');
  const whole = engine.edit(smaller, { op: 'food', key: milk.key, food: 'whole-milk' });
  const sweet = engine.edit(whole, { op: 'add', key: item.key, slot: syrup.slot, food: 'honey' });
  const [changed] = engine.realizeAll(sweet);
  expect(changed?.size).toBe('small');
  expect(changed?.components.flatMap(({ food }) => food ?? [])).toEqual(['espresso', 'whole-milk', 'honey']);
});

test('a plain food can be another one of its kind, and what was weighed has no size', () => {
  const { item } = told('oat milk');
  expect(kindChoice(item, engine.ontology)?.question.options[1]?.value).toBe('whole-milk');
  expect(sizeChoice(told('200 g rice').item, engine.ontology)).toBeUndefined();
});
