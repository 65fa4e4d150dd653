import type { FoodNode } from '@corvanta/shared/src/food/food-engine/types';

type FoodClass = Omit<FoodNode, 'id' | 'kind'>;

const SAVOURY = ['protein-foods', 'vegetables', 'cheeses', 'potatoes'];
const SWEET = ['fruits', 'nuts', 'seeds', 'sweeteners', 'spreads', 'seasonings', 'chocolate', 'vegetables'];

/**
 * Groups of foods. `default` is the food of those who name only the group, and its first names are the words for it.
 * Groups that nobody names bear a name that nobody types.
 */
export const CLASSES: Record<string, FoodClass> = {
  'protein-foods': {
    name: 'Protein foods',
    default: 'chicken-breast',
    roles: { soups: { amount: 60, unit: 'g' } },
  },
  meats: { name: 'Meat', isA: ['protein-foods'], default: 'ground-beef', density: 0.58 },
  poultry: { name: 'Poultry', isA: ['meats'], default: 'chicken-breast' },
  chickens: { name: 'Chicken', isA: ['poultry'], default: 'chicken-breast' },
  turkeys: { name: 'Turkey', isA: ['poultry'], default: 'turkey-breast' },
  beefs: { name: 'Beef', isA: ['meats'], default: 'ground-beef' },
  lambs: { name: 'Lamb', isA: ['meats'], default: 'lamb-chop' },
  porks: { name: 'Pork', isA: ['meats'], default: 'pork-chop' },
  fishes: { name: 'Fish', isA: ['protein-foods'], default: 'cod', density: 0.6 },
  seafoods: { name: 'Seafood', isA: ['protein-foods'], default: 'shrimp', density: 0.6 },
  eggs: { name: 'Eggs', isA: ['protein-foods'], default: 'egg', density: 0.6 },
  'plant-proteins': { name: 'Plant protein', isA: ['protein-foods'], default: 'tofu', density: 0.7 },
  beans: { name: 'Beans', isA: ['plant-proteins'], default: 'black-beans', density: 0.75 },

  // As it was weighed before it was cooked. "White rice, dry" belongs to "White rice".
  uncooked: { name: 'Not cooked yet', density: 0.75 },

  fruits: { name: 'Fruit', default: 'apple', density: 0.65 },
  berries: { name: 'Berries', isA: ['fruits'], default: 'mixed-berries' },
  vegetables: {
    name: 'Vegetables',
    aliases: ['veggies', 'veg', 'greens and vegetables'],
    default: 'mixed-vegetables',
    density: 0.55,
    pairsWith: ['dressings', 'spreads', 'dips'],
  },
  'leafy-greens': { name: 'Salad leaves', isA: ['vegetables'], default: 'mixed-greens', density: 0.12 },
  potatoes: {
    name: 'Potatoes',
    default: 'baked-potato',
    density: 0.65,
    pairsWith: ['spreads', 'cheeses', 'sauces', 'dips', 'bacon', 'beans', 'tuna', 'chili'],
  },

  breads: {
    name: 'Bread',
    default: 'white-bread',
    density: 0.2,
    pairsWith: ['spreads', 'cheeses', 'honey', 'maple-syrup', 'avocado', 'smoked-salmon'],
  },
  tortillas: { name: 'Tortilla', default: 'flour-tortilla', density: 0.2 },
  grains: { name: 'Grains', default: 'quinoa', density: 0.75 },
  rices: { name: 'Rice', isA: ['grains'], default: 'white-rice', density: 0.66, pairsWith: ['sauces'] },
  pastas: {
    name: 'Pasta',
    aliases: ['noodles'],
    isA: ['grains'],
    default: 'spaghetti',
    density: 0.58,
    pairsWith: ['sauces', 'cheeses'],
  },
  cereals: {
    name: 'Cereal',
    aliases: ['breakfast cereal'],
    default: 'corn-flakes',
    density: 0.15,
    pairsWith: ['milks', 'yogurts', 'fruits'],
  },

  cheeses: { name: 'Cheese', default: 'cheddar', defaultIn: { es: 'white-cheese' }, density: 0.47 },
  milks: { name: 'Milk', default: 'whole-milk', density: 1.03, tags: ['creamer'] },
  creamers: { name: 'Coffee whitener', tags: ['creamer'], density: 1 },
  yogurts: {
    name: 'Yogurt',
    kinds: ['fruits'],
    aliases: ['yoghurt'],
    default: 'plain-yogurt',
    density: 1.02,
    pairsWith: ['fruits', 'sweeteners', 'cereals', 'nuts', 'seeds'],
  },

  nuts: { name: 'Nuts', default: 'mixed-nuts', density: 0.6 },
  seeds: { name: 'Seeds', default: 'pumpkin-seeds', density: 0.6, tags: ['topping'] },
  spreads: { name: 'Spread', default: 'butter', density: 0.95, tags: ['spread'] },
  sweeteners: { name: 'Sweet additions', default: 'sugar', density: 0.85, tags: ['sweetener'] },
  sauces: { name: 'Sauce', default: 'tomato-sauce', density: 1.05, tags: ['sauce'] },
  dips: { name: 'Dip', default: 'hummus', density: 1, tags: ['sauce'] },
  dressings: {
    name: 'Dressing',
    aliases: ['salad dressing'],
    default: 'vinaigrette',
    density: 0.95,
    tags: ['dressing'],
  },
  seasonings: { name: 'Seasoning', default: 'salt', density: 0.5, tags: ['seasoning'] },
  toppings: { name: 'Topping', default: 'pickles', tags: ['topping'] },

  soups: {
    name: 'Soup',
    default: 'chicken-noodle-soup',
    density: 1,
    pairsWith: ['cheeses', 'dips', 'protein-foods'],
    kinds: [...SAVOURY, 'seasonings'],
  },
  meals: { name: 'Meals as they are sold', density: 0.9, kinds: SAVOURY },
  snacks: {
    name: 'Things to nibble',
    density: 0.2,
    pairsWith: ['dips', 'sauces'],
    kinds: ['fruits', 'nuts', 'chocolate'],
  },
  // "Crisps cheese and onion", "pot noodle chicken": a food behind its name is its flavour.
  packets: { name: 'Packets with a flavour' },
  desserts: {
    name: 'Dessert',
    default: 'ice-cream',
    density: 0.55,
    pairsWith: ['whipped-cream', 'berries'],
    kinds: SWEET,
  },
  'baked-goods': {
    name: 'Baked goods',
    density: 0.4,
    pairsWith: ['spreads', 'sweeteners', 'fruits', 'whipped-cream'],
    kinds: [...SWEET, 'cheeses'],
  },

  drinks: { name: 'Drinks', default: 'black-coffee', density: 1 },
  coffees: {
    name: 'Coffee',
    isA: ['drinks'],
    default: 'black-coffee',
    pairsWith: ['milks', 'creamers', 'sweeteners'],
  },
  teas: { name: 'Teas', isA: ['drinks'], default: 'tea', pairsWith: ['milks', 'sweeteners', 'lemon'] },
  juices: { name: 'Juice', isA: ['drinks'], default: 'orange-juice' },
  sodas: { name: 'Soda', aliases: ['soft drink', 'fizzy drink'], isA: ['drinks'], default: 'cola' },
  waters: { name: 'Waters', isA: ['drinks'], default: 'water', pairsWith: ['lemon', 'lime'] },
  alcohols: { name: 'Alcohol', isA: ['drinks'], default: 'beer' },
  wines: { name: 'Wine', isA: ['alcohols'], default: 'red-wine' },
};
