import { expect, test } from 'vitest';
import { inEnglish } from '../../localization/phrase.ts';
import type { FoundFood } from '../nutrition/FoundFood.ts';
import type { RecentFood } from '../nutrition/diary/RecentFood.ts';
import { toFoodSnapshot } from '../nutrition/toFoodSnapshot.ts';
import { buildFoodSearchView } from './buildFoodSearchView.ts';
import { compactServingLabel, describeFood } from './describeFood.ts';
import { headNoun, normalizeText, stem } from '../../text/foodWords.ts';
import { matchLocalRecipes } from './matchLocalRecipes.ts';
import { matchesLiveText, matchRecentFoods } from './matchRecentFoods.ts';
import { matchSearchSuggestions } from './matchSearchSuggestions.ts';
import { scoreRelevance } from './scoreRelevance.ts';

test('food names are compared without case, accents, punctuation and plurals', () => {
  expect(normalizeText(" Kellogg's  Crème-brûlée (2% fat) ")).toBe('kelloggs creme brulee 2% fat');
  expect(stem('Berries tomatoes peaches leaves glass hummus eggs')).toBe(
    'berry tomato peach leaf glass hummus egg',
  );
  const nouns = ['Bananas, raw', 'Banana with yoghurt', 'Mac and cheese', 'Fish & chips', 'Chicken breast'];
  expect(nouns.map(headNoun)).toEqual(['banana', 'banana', '', '', 'breast']);
});

const score = (query: string, name: string, rest: FoundFood = {}) => scoreRelevance(query, { name, ...rest });

test('a search prefers the thing itself to what is made of it, and the plain food to a brand', () => {
  // What differs is the match alone: 100 for the name, 72 for the thing, 50 for a name that begins so.
  const branded = { brand: 'Dole' };
  const lengths = (name: string) => Math.min(name.length / 10, 10);
  const bare = ['Banana', 'Bananas, raw', 'Banana bread'].map(
    (name) => score('banana', name, branded) + lengths(name),
  );
  expect(bare.map((value) => Math.round(value))).toEqual([100, 72, 50]);
  expect(score('chocolate milk', 'Milk chocolate')).toBeGreaterThan(
    score('chocolate milk', 'Chocolate milk', { ...branded, isVerified: true }),
  );
  expect(score('milk', 'Milk powder')).toBeLessThan(score('milk', 'Milk shake'));
  expect(score('milk powder', 'Milk powder')).toBeGreaterThan(score('milk powder', 'Milk shake'));
  expect([score('', 'Milk'), score('milk', ' ')]).toEqual([0, -1000]);
});

const titles = (foods: FoundFood[], off: FoundFood[] = []) =>
  buildFoodSearchView('bar', foods, off).sections.map(({ title, items }) => [
    inEnglish(title),
    ...items.map(({ food }) => food.name),
  ]);

test('many results are split into sections, and products from elsewhere only fill up a poor search', () => {
  const bars = Array.from({ length: 5 }, (_, index) => ({
    name: `Bar ${'x'.repeat(index)}`,
    foodItemId: `${index}`,
  }));
  const branded = bars.map((food, index) => (index === 4 ? { ...food, brand: 'Acme' } : food));
  expect(titles(branded, [{ name: 'Bar off' }])).toEqual([
    ['Top results', 'Bar ', 'Bar x', 'Bar xx'],
    ['Common foods', 'Bar xxx'],
    ['Branded products', 'Bar xxxx'],
  ]);
  const off = Array.from({ length: 12 }, (_, index) => ({
    name: 'Bar',
    brand: `Brand ${index}`,
    gtin: `${index}`,
  }));
  const [results, more = []] = titles([{ name: 'Bar', gtin: '0' }], off);
  expect(results).toEqual(['Results', 'Bar']);
  expect(more).toHaveLength(11);
  expect(buildFoodSearchView('bar', []).sections).toEqual([]);
});

test('two results with one barcode are one, the better of them', () => {
  const view = buildFoodSearchView('oat milk', [
    { name: 'Milk', gtin: '1' },
    { name: 'Oat milk', gtin: '1' },
    { name: 'Oat', gtin: '1' },
  ]);
  expect(view.sections.map(({ items }) => items.map(({ food }) => food.name))).toEqual([['Oat milk']]);
});

const row = (food: FoundFood) => {
  const { kcal, kcalBasis, macros, servingText, servingEstimated } = describeFood({ name: 'x', ...food }, 0);
  return [kcal, kcalBasis, macros.p, servingText && inEnglish(servingText), servingEstimated];
};

test('a row shows the energy of the serving that it names', () => {
  const known = { servingSizeG: 30, servingLabel: '1 slice', kcalPer100g: 250, proteinPer100g: 9 };
  expect(row(known)).toEqual([75, 'serving', 2.7, '1 slice', false]);
  expect(row({ ...known, kcalPerServing: 80 })).toEqual([80, 'serving', 2.7, '1 slice', false]);
  expect(row({ kcalPer100g: 250 })).toEqual([250, '100g', null, 'per 100 g', false]);
  expect(row({ kcalPer100g: 200, servingLabel: '1 bar (45 g)' })).toEqual([
    90,
    'serving',
    null,
    '~ 1 bar (45 g)',
    true,
  ]);
  expect(row({ proteinPer100g: 9 })).toEqual([null, null, 9, null, false]);
  const labels = ['1 container (170 g) plain', '1 bowl (200 g)', 'one without separators'];
  expect(labels.map(compactServingLabel)).toEqual([
    '1 container',
    '1 bowl (200 g)',
    'one without separators',
  ]);
});

test('what is typed finds recent foods, suggestions and recipes by the beginnings of their words', () => {
  const recent = (name: string, useCount: number, brand: string | null = null): RecentFood => ({
    key: name,
    food: toFoodSnapshot({ name, brand }),
    lastUsedTime: 0,
    useCount,
    lastServing: null,
  });
  const foods = [
    recent('Roast chicken', 9),
    recent('Chicken breast', 1),
    recent('Chicken soup', 2),
    recent('Rice', 3, 'Chickadee'),
    recent('Milk', 99),
  ];
  expect(matchRecentFoods('chick', foods).map(({ key }) => key)).toEqual([
    'Chicken soup',
    'Chicken breast',
    'Roast chicken',
    'Rice',
  ]);
  expect(matchRecentFoods(' ', foods)).toEqual([]);
  expect(matchSearchSuggestions('ban', ['Ban', 'banana', 'urban', 'Green bananas'])).toEqual([
    'banana',
    'Green bananas',
  ]);
  const recipes = [
    { recipeId: '1', name: 'Red lentil soup' },
    { recipeId: '2', name: ' Lentil soup ', perServingNutrition: { kcal: 200 } },
    { name: 'Lentils' },
  ];
  expect(matchLocalRecipes('lentil s', recipes)).toMatchObject([
    { name: 'Lentil soup', perServing: { kcal: 200, fatG: 0, fiberG: null } },
    { recipeId: '1' },
  ]);
  expect(matchLocalRecipes('l', recipes)).toEqual([]);
  expect([
    matchesLiveText('bananas', { name: 'Banana' }),
    matchesLiveText('kiwi', { name: 'Banana' }),
  ]).toEqual([true, false]);
});

test('the search ranks cooked foods as if their names did not say so', () => {
  const score = (name: string) => scoreRelevance('rice', { name });
  expect(score('White rice, cooked')).toBe(score('White rice'));
});
