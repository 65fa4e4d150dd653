import { expect, test } from 'vitest';
import { matchedMenuValues } from './matchedMenuValues.ts';
import {
  menuConstraintSearchText,
  menuFamilyFor,
  namedMenuConstraints,
  satisfiesMenuConstraints,
} from './menuConstraints.ts';
import { menuPhraseMatches } from './menuText.ts';
import { searchMenu } from '../restaurants/searchMenu.ts';

test.each([
  ['Jalapeño® Crème', 'jalapeno creme', true],
  ["Farmer's plate", 'farmers', true],
  ['Hamburger', 'ham', false],
])('"%s" and "%s"', (text, phrase, matches) => expect(menuPhraseMatches(text, phrase)).toBe(matches));

test.each([
  ['chicken burrito', 'chicken'],
  ['a plate with pollo', 'chicken'],
  ['turkey bacon club', 'bacon'],
  ['turkey bacon and turkey club', 'turkey bacon'],
  ['hard boiled eggs in a taco', 'boiled'],
  ['crispy tacos', 'hard'],
  ['crispy chicken taco', 'chicken crispy'],
  ['crispy chicken burger', 'chicken crispy'],
  ['soft taco with fish', 'fish soft'],
  ['soft bread with fish', 'fish'],
])('"%s" asks for: %s', (text, named) =>
  expect(
    namedMenuConstraints(text)
      .map(({ optionId }) => optionId)
      .join(' '),
  ).toBe(named),
);

test.each([
  ['taco salad', 'taco salad'],
  ['burrito and a taco', 'taco'],
  ['something', undefined],
])('the dish in "%s" is %s', (text, alias) => {
  const families = ['taco', 'taco salad', 'burrito'].map((one) => ({ aliases: [one], traits: [] }));
  expect(menuFamilyFor(text, families)?.aliases[0]).toBe(alias);
});

test.each([
  ['chicken burrito', 'Grilled chicken burrito', true],
  ['chicken burrito', 'Beef burrito', false],
  ['chicken burrito', 'Burrito', false],
  ['chicken club', 'Chicken and bacon club', false],
  ['chicken and bacon club', 'Chicken and bacon club', true],
  ['hard taco', 'Soft taco', false],
])('"%s" takes "%s": %s', (asked, dish, takes) =>
  expect(satisfiesMenuConstraints(dish, namedMenuConstraints(asked))).toBe(takes),
);

test.each([
  ['hard shell taco with carnitas', 'taco with pork crunchy'],
  ['Burrito with prawns', 'burrito with shrimp'],
  ['bacon and chicken burger', 'and burger chicken bacon'],
])('"%s" is searched as "%s"', (text, search) =>
  expect(menuConstraintSearchText(text, namedMenuConstraints(text))).toBe(search),
);

test('a longer name swallows only what lies within it', () => {
  const values = ['bean', 'bean soup'].map((alias) => ({ id: alias, label: '', aliases: [alias] }));
  expect(matchedMenuValues('bean soup', values).map(({ id }) => id)).toEqual(['bean soup']);
  expect(matchedMenuValues('bean soup with bean', values)).toHaveLength(2);
});

test.each([
  ['beef burr', 'Steak burrito'],
  ['tacos', 'Carnitas taco'],
  ['pork', 'Carnitas taco'],
  ['', 'Steak burrito, Carnitas taco'],
  ['pizza', ''],
])('"%s" finds: %s', (text, found) => {
  const dishes = [{ name: 'Steak burrito' }, { name: 'Carnitas taco' }];
  expect(
    searchMenu(dishes, text)
      .map(({ name }) => name)
      .join(', '),
  ).toBe(found);
});
