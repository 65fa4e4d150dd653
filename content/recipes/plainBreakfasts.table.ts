import type { HandWrittenRecipe } from './HandWrittenRecipe.ts';

/** Without nuts, soy and anything from animals: whoever avoids all of it has more than fruit in the morning. */
export const PLAIN_BREAKFASTS: Record<string, HandWrittenRecipe> = {
  'banana-sunflower-porridge': {
    name: 'Banana Sunflower Porridge',
    description: 'Creamy from the banana, with a crunch on top.',
    meals: ['breakfast'],
    servings: 2,
    minutes: [3, 8],
    cuisine: 'British',
    foods: {
      'Rolled oats': '120 g',
      'Oat milk': '480 g = 2 cup',
      Banana: '236 g = 2 medium',
      Cinnamon: '2.6 g = 1 tsp',
      'Sunflower seeds': '32 g = 4 tbsp',
    },
    steps: [
      'Mash one {banana} in a pot and add the {rolled oats}, {oat milk} and {cinnamon}.',
      'Bring it to the boil and simmer for 6 minutes, stirring now and then.',
      'Slice the other banana over the bowls and scatter the {sunflower seeds}.',
    ],
    picture: { in: 'bowl', filling: '#e6d2a8', foods: ['banana', 'seeds', 'banana'] },
  },
  'chickpea-avocado-toast': {
    name: 'Chickpea Avocado Toast',
    description: 'Avocado toast that lasts until lunch.',
    meals: ['breakfast', 'lunch'],
    servings: 2,
    minutes: [8, 3],
    cuisine: 'American',
    foods: {
      'Canned chickpeas': '254 g = 1 can',
      Avocado: '150 g = 1 medium',
      'Lemon juice': '15 g = 1 tbsp',
      Paprika: '2.3 g = 1 tsp',
      'Rye bread': '128 g = 4 slice',
      Tomato: '123 g = 1 medium',
    },
    steps: [
      'Drain the {canned chickpeas} and mash them roughly with the {avocado}, the {lemon juice} and the {paprika}.',
      'Toast the {rye bread} and spread it thickly.',
      'Lay the sliced {tomato} on top.',
    ],
    picture: { in: 'plate', foods: ['toast', 'avocado', 'chickpeas'] },
  },
  'white-bean-breakfast-pan': {
    name: 'White Bean Breakfast Pan',
    description: 'Tomatoes and beans, to mop up with bread or not.',
    meals: ['breakfast', 'dinner'],
    servings: 2,
    minutes: [5, 12],
    cuisine: 'Spanish',
    foods: {
      'Canned white beans': '393 g',
      Tomato: '246 g = 2 medium',
      Spinach: '120 g',
      Garlic: '6 g = 2 clove',
      'Olive oil': '13.5 g = 1 tbsp',
      Paprika: '2.3 g = 1 tsp',
      Salt: '1.5 g = 0.25 tsp',
    },
    steps: [
      'Fry the sliced {garlic} and the {paprika} in the {olive oil} for 1 minute.',
      'Add the chopped {tomato} and the {salt} and cook for 5 minutes.',
      'Stir in the drained {canned white beans} and the {spinach} for 4 minutes, until all is hot.',
    ],
    picture: { in: 'pan', filling: '#c9573a', foods: ['beans', 'leafy-green', 'tomato'] },
  },
};
