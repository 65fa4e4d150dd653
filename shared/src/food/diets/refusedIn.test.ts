import { expect, test } from 'vitest';
import { inEnglish } from '../../localization/phrase.ts';
import { AVOIDANCES } from '../nutrition/avoidances.table.ts';
import { FOOD_NAMES } from './foodNames.table.ts';
import { sortAvoidedFoods } from './readAvoidedFoods.ts';
import { type Eater, isPicky, refusedIn } from './refusedIn.ts';

const refusedBy = (eater: Eater, ...names: string[]) =>
  refusedIn({ name: '', madeOf: names }, eater).map((label) => inEnglish(label));

test.each<[avoided: string, served: string[], fine: string[]]>([
  [
    'Pork',
    ['Bacon', 'Smoked ham', 'Spaghetti carbonara', 'Hot dog', 'Gammon', 'BLT'],
    ['Turkey bacon', 'Beef sausage', 'Champagne'],
  ],
  ['Beef', ['Steak', 'Meatballs', 'Beef jerky'], ['Burger bun', 'Salmon steak', 'Chicken meatballs']],
  ['Beans', ['Chickpeas', 'Red lentils', 'Hummus'], ['Green beans', 'Vanilla bean', 'Soy sauce']],
  ['Onions', ['Onion', 'Green onions', 'Shallot', 'Vegetable stock'], ['Garlic']],
  ['Bell peppers', ['Bell pepper', 'Red pepper strips'], ['Black pepper', 'Red pepper flakes']],
  ['Gluten', ['Rolled oats', 'Barley', 'Soy sauce'], ['Gluten-free oats', 'Rice noodles', 'Corn tortilla']],
  ['Dairy', ['Greek yogurt'], ['Coconut milk', 'Peanut butter']],
  ['Coconut', ['Coconut milk'], ['Whole milk']],
  ['Alcohol', ['White wine', 'Tiramisu'], ['Red wine vinegar', 'Ginger beer']],
  ['nuts', ['Peanuts', 'Almond milk'], ['Nutmeg', 'Butternut squash']],
  ['strawberry', ['Strawberries'], ['Raspberries']],
  // What people type may be anything.
  ['constructor', [], ['Rice']],
  ['🥜', [], ['Rice']],
])('whoever avoids %s gets none of %j', (food, served, fine) => {
  const eater = { avoidFoods: [food] };
  expect(served.filter((name) => refusedBy(eater, name).length === 0)).toEqual([]);
  expect(fine.filter((name) => refusedBy(eater, name).length > 0)).toEqual([]);
});

test.each<[avoided: string, dishes: string[], fine: string[]]>([
  [
    'MILK',
    [
      'Cheesecake',
      'Chocolate bar',
      'Leche entera',
      'Vegetarian lasagna',
      'Casein',
      'Lactose-free milk',
      'Greek salad',
    ],
    ['Dark chocolate', 'Leche de coco', 'Vegan cheese', 'Dairy-free butter', 'Apple butter'],
  ],
  [
    'EGGS',
    ['Spanish omelette', 'Quiche', 'Tortilla de patatas', 'Gluten-free pancakes', 'Eggnog', 'Shakshuka'],
    ['Tortilla de maíz', 'Vegan pancakes', 'Egg-free mayonnaise'],
  ],
  [
    'PEANUTS',
    ['Kung pao chicken', 'Crema de cacahuate', 'Maní', 'Crunchy vegan peanut butter bar'],
    ['Almonds', 'Mango'],
  ],
  ['SOY', ['Soy milk', 'Leche de soya', 'Gluten-free soy sauce', 'Soybeans', 'Tamari'], ['Oat milk']],
  [
    'WHEAT',
    ['Chicken nuggets', 'Udon', 'Pan integral', 'Bagels', 'Panko', 'Vegan pancakes', 'Easy vegan pasta'],
    ['Rice noodles', 'Sheet-pan salmon', 'Almond flour', 'Gluten-free bread'],
  ],
  ['FISH', ['Catfish', 'Pollock', 'Gluten-free fish fingers'], ['Chicken']],
  ['SHELLFISH', ['Octopus', 'Camarones', 'Seafood mix'], ['Salmon', 'Oyster mushrooms']],
  ['TREE_NUTS', ['Baklava', 'Nueces', 'Chestnuts'], ['Nutmeg', 'Nuez moscada', 'Water chestnuts']],
])('who can’t have %s is warned of %j by their names alone', (allergen, dishes, fine) => {
  const isRefused = (name: string) => refusedIn({ name }, { avoidAllergens: [allergen] }).length > 0;
  expect(dishes.filter((name) => !isRefused(name))).toEqual([]);
  expect(fine.filter(isRefused)).toEqual([]);
});

test('names that only sound like meat, milk or wheat warn nobody', () => {
  const vegetarian = { diets: ['Vegetarian'], avoidFoods: ['Pork'] };
  const fine = [
    'Impossible Burger',
    'Hot dog buns',
    'Tofu hot dog',
    'Steak fries',
    'Hamburguesa vegetariana',
  ];
  expect(refusedBy(vegetarian, ...fine)).toEqual([]);
  expect(refusedBy(vegetarian, 'Hot dog')).toEqual(['Meat', 'Pork']);
  const picky = { avoidAllergens: ['MILK', 'WHEAT'], diets: ['Gluten-free'] };
  expect(refusedBy(picky, 'Rice milk', 'Root beer', 'Tortilla chips')).toEqual([]);
  expect(refusedBy(picky, 'Hamburguesa vegetariana')).toEqual(['Wheat', 'Gluten']);
});

test('a dish whose ingredients are known has what they have', () => {
  const risotto = { name: 'Quinoa risotto', madeOf: ['Quinoa', 'Mushrooms', 'Vegetable stock'] };
  expect(refusedIn(risotto, { avoidAllergens: ['MILK'] })).toEqual([]);
});

test('what is refused is named once, as the person knows it', () => {
  const eater = { diets: ['Vegetarian'], avoidAllergens: ['WHEAT'], avoidFoods: ['Gluten', 'wheat'] };
  expect(refusedBy(eater, 'Flour tortilla', 'Chicken breast', 'Bacon')).toEqual(['wheat', 'Meat', 'Gluten']);
  expect(isPicky({ avoidFoods: ['Onions'] })).toBe(true);
  expect(isPicky({ diets: ['Keto'] })).toBe(false);
});

test.each<[typed: string, served: string[], fine: string[]]>([
  ['Peanuts and sesame', ['Peanut butter', 'Hummus', 'Sesame oil'], ['Almonds']],
  ['cacahuetes y marisco', ['Peanuts', 'Shrimp', 'Crema de cacahuate', 'Camarones'], ['Salmon']],
  ['groundnuts, soya or cheese', ['Peanuts', 'Tofu', 'Feta', 'Mozzarella'], ['Greek yogurt', 'Coconut milk']],
  ['no como huevo ni lácteos', ['Egg', 'Egg noodles', 'Cheddar'], ['Eggplant', 'Soy milk']],
  ['soy alérgica a los frutos secos', ['Walnuts', 'Peanuts'], ['Tofu', 'Coconut', 'Nutmeg']],
  ['all dairy', ['Butter'], ['Butternut squash', 'Oat milk']],
  ['legumes & cerdo', ['Red lentils', 'Hummus', 'Bacon'], ['Turkey bacon']],
  ['salmon', ['Smoked salmon'], ['Tuna']],
  ['fresas', ['Strawberries'], ['Raspberries']],
  ['penut butter', ['Peanuts'], ['Butter', 'Almonds']],
  ['shell fish, egg plant', ['Shrimp', 'Eggplant'], ['Salmon', 'Egg']],
  ['uevos, mantekilla', ['Egg', 'Butter'], ['Greek yogurt']],
  ['nightshades', ['Potatoes', 'Tomato paste', 'Paprika'], ['Sweet potatoes', 'Black pepper']],
])('whoever typed "%s" gets none of %j', (typed, served, fine) => {
  const isRefused = (name: string) => refusedBy({ avoidFoods: [typed] }, name).length > 0;
  expect(served.filter((name) => !isRefused(name))).toEqual([]);
  expect(fine.filter(isRefused)).toEqual([]);
  expect(sortAvoidedFoods([typed]).unknown).toEqual([]);
});

test('nobody is promised to go without a food that nobody knows', () => {
  const { known, unknown } = sortAvoidedFoods(['Peanuts, kryptonite', 'peanuts', 'flumbles']);
  expect(known).toEqual(['peanuts']);
  expect(unknown).toEqual(['kryptonite', 'flumbles']);
  expect(sortAvoidedFoods(['Diary', 'raw fresh eggs'])).toEqual({ known: ['Dairy', 'eggs'], unknown: [] });
  const offered = AVOIDANCES.map(({ label }) => label.source);
  expect(sortAvoidedFoods(offered)).toEqual({ known: offered, unknown: [] });
});

test('a food is found by each of its names', () => {
  for (const [food, others] of Object.entries(FOOD_NAMES)) {
    const names = [food, ...others.split(', ')].filter(Boolean);
    const missed = names.filter((name) => refusedBy({ avoidFoods: [food] }, name).length === 0);
    expect([food, ...missed]).toEqual([food]);
  }
});

test('dishes with Spanish names, and what suits whoever avoids salt', () => {
  const isRefused = (avoided: string) => (name: string) =>
    refusedBy({ avoidFoods: [avoided] }, name).length > 0;
  expect(['Lasaña', 'Malteada', 'Pastel de papa', 'Crema de champiñones'].every(isRefused('Dairy'))).toBe(
    true,
  );
  expect(['Chocolate spread', 'Crema de cacao'].every(isRefused('Tree nuts'))).toBe(true);
  expect(['Wheat crackers, low salt', 'Butter, without salt'].filter(isRefused('salt'))).toEqual([]);
});
