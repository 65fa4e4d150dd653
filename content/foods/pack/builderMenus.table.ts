/** How a dish of a restaurant's menu is put together. */
export interface BuilderSource {
  restaurant: string;
  /** As the menu calls it. */
  dish: string;
  itemType: string;
  /** The ingredient that people change most. */
  base: string;
  /** How it can be served: what that does to the portion. */
  baseModifiers: Record<string, { factor: number; onTheSide?: boolean }>;
  groups: { name: string; least?: number; most?: number; defaults: string[]; others: string[] }[];
  /**
   * Name · grams · energy, protein, carbohydrates, fat, fiber, sugar, saturated fat and sodium of a portion · what it is
   * made of where the name doesn't say so. What no group offers is always in it. All that belongs to the dish adds up
   * to its line on the menu.
   */
  ingredients: string;
}

const PORTIONS = { Double: { factor: 2 }, 'On the side': { factor: 1, onTheSide: true } };

export const BUILDERS: readonly BuilderSource[] = [
  {
    restaurant: 'casa-brasa',
    dish: 'Chicken burrito',
    itemType: 'Burrito',
    base: 'Grilled chicken',
    baseModifiers: PORTIONS,
    groups: [
      { name: 'Rice', most: 1, defaults: ['White rice'], others: ['Brown rice', 'Cauliflower rice'] },
      { name: 'Beans', most: 1, defaults: ['Black beans'], others: ['Pinto beans'] },
      { name: 'Salsa', most: 2, defaults: ['Tomato salsa'], others: ['Corn salsa', 'Hot green salsa'] },
      {
        name: 'Extras',
        defaults: ['Cheese', 'Chipotle cream'],
        others: ['Guacamole', 'Lettuce', 'Grilled peppers'],
      },
    ],
    ingredients: `
Grilled chicken | 115 | 180 27 1 6 0 0 2 430
Flour tortilla | 105 | 310 8 50 8 3 1 3 600
White rice | 110 | 160 3 34 2 1 0 0 260
Brown rice | 110 | 155 3 31 2 2 0 0 240
Cauliflower rice | 110 | 40 2 5 2 3 2 0 280
Black beans | 80 | 100 6 18 1 7 1 0 240
Pinto beans | 80 | 105 6 18 1 6 1 0 250
Tomato salsa | 50 | 20 1 4 0 2 3 0 350
Corn salsa | 60 | 60 2 11 1 2 3 0 220
Hot green salsa | 40 | 15 0 3 0 1 2 0 190
Cheese | 30 | 120 7 1 10 0 0 6 220
Chipotle cream | 30 | 75 0 4 7 1 2 2 80 | sour cream, chipotle
Guacamole | 60 | 110 1 6 10 4 1 1 170 | avocado, onion, cilantro
Lettuce | 20 | 3 0 1 0 0 0 0 2
Grilled peppers | 40 | 20 1 4 0 1 2 0 90 | bell peppers
`,
  },
  {
    restaurant: 'patty-lane',
    dish: 'Lane burger',
    itemType: 'Burger',
    base: 'Beef patty',
    baseModifiers: { Double: { factor: 2 } },
    groups: [
      { name: 'Bun', least: 1, most: 1, defaults: ['Sesame bun'], others: ['Pretzel bun', 'Lettuce wrap'] },
      { name: 'Cheese', most: 2, defaults: [], others: ['Cheddar', 'Swiss cheese', 'Blue cheese'] },
      { name: 'Sauce', most: 3, defaults: ['Lane sauce'], others: ['Ketchup', 'Mustard', 'Mayonnaise'] },
      {
        name: 'Toppings',
        defaults: ['Pickles', 'Golden onions'],
        others: ['Tomato', 'Lettuce', 'Bacon', 'Fried egg'],
      },
    ],
    ingredients: `
Beef patty | 110 | 280 21 0 21 0 0 8 330
Sesame bun | 60 | 160 5 30 2 1 4 1 300
Pretzel bun | 70 | 200 6 38 3 1 3 1 420
Lettuce wrap | 40 | 6 0 1 0 1 0 0 5
Cheddar | 25 | 95 5 1 8 0 1 5 260
Swiss cheese | 25 | 95 7 1 7 0 0 4 50
Blue cheese | 25 | 90 5 1 7 0 0 5 290
Lane sauce | 15 | 50 0 3 4 0 2 1 140 | mayonnaise, ketchup, pickles
Ketchup | 15 | 17 0 4 0 0 3 0 135
Mustard | 10 | 7 0 1 0 0 0 0 110
Mayonnaise | 15 | 105 0 0 12 0 0 1 95
Pickles | 10 | 5 0 1 0 0 1 0 90
Golden onions | 15 | 25 1 7 0 1 1 0 10
Tomato | 30 | 5 0 1 0 0 1 0 2
Lettuce | 15 | 2 0 0 0 0 0 0 1
Bacon | 20 | 90 6 1 7 0 0 3 420 | pork, bacon
Fried egg | 50 | 95 6 0 7 0 0 2 100
`,
  },
];
