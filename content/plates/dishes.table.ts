/** A kind of dish that the local server can write and serve. */
export interface DishKind {
  /** What people call it. */
  words: string;
  /** Its name, where {foods} are those that were asked for. */
  name: string;
  description: string;
  cuisine: string;
  /** To prepare, then to cook. */
  minutes: [number, number];
  /** What one serving always needs, as in the recipes. */
  base: Record<string, string>;
  /** What goes in when nobody names anything. */
  usual: string;
  /** Braces name what a step uses; {foods} are those that were asked for. */
  steps: string[];
  /** Its steps cook whatever goes in until it is done. */
  cooksThrough?: boolean;
  /** Up to five drawings of the icon set, or of the recipes' own. */
  picture: string[];
  /** The colour of soup or sauce below them. */
  filling?: string;
}

export const DISHES = {
  pasta: {
    words: 'pasta, spaghetti, penne, macaroni, linguine, lasagne, carbonara, bolognese',
    name: '{foods} Pasta',
    description: 'Saucy, quick and all in one pan at the end.',
    cuisine: 'Italian',
    minutes: [10, 15],
    base: {
      'Pasta, dry': '80 g',
      'Olive oil': '9 g = 2 tsp',
      Garlic: '3 g = 1 clove',
      Parmesan: '10 g = 2 tbsp',
    },
    usual: 'tomato, basil',
    steps: [
      'Boil the {pasta} in salted water for 10 minutes. Keep a cup of the water.',
      'Warm the {olive oil} in a wide pan, and fry the sliced {garlic} for 1 minute.',
      'Add the {foods} and cook for 6 to 8 minutes.',
      'Toss the pasta with a splash of its water in the pan, and serve it with the {parmesan}.',
    ],
    picture: ['spaghetti', 'tomato', 'herb', 'cheese-wedge'],
  },
  stirFry: {
    words: 'stir fry, stir-fry, wok, fried rice, rice, noodles, teriyaki',
    name: '{foods} Stir-Fry',
    description: 'High heat, short minutes, crisp vegetables.',
    cuisine: 'Chinese',
    minutes: [12, 10],
    base: {
      'White rice, dry': '60 g = 0.33 cup',
      'Soy sauce': '16 g = 1 tbsp',
      'Sesame oil': '4.5 g = 1 tsp',
      Ginger: '5 g = 1 tsp',
    },
    usual: 'chicken, broccoli, carrot',
    steps: [
      'Cook the {white rice} for 12 minutes.',
      'Cut the {foods} into pieces of the same size.',
      'Heat the {sesame oil} in a wok and fry everything with the {ginger} for 6 minutes. Keep it moving.',
      'Pour in the {soy sauce}, let it bubble for 1 minute and serve it over the rice.',
    ],
    picture: ['noodles', 'broccoli', 'bell-pepper', 'shrimp', 'carrot'],
  },
  curry: {
    words: 'curry, masala, korma, dal, dhal',
    name: '{foods} Curry',
    description: 'Mild, creamy and even better tomorrow.',
    cuisine: 'Indian',
    minutes: [10, 25],
    base: {
      'White rice, dry': '60 g = 0.33 cup',
      'Coconut milk': '100 g = 0.5 cup',
      'Curry powder': '6.3 g = 1 tbsp',
      Onion: '55 g = 0.5 medium',
    },
    usual: 'chickpeas, spinach',
    steps: [
      'Cook the {white rice} for 12 minutes.',
      'Soften the chopped {onion} for 5 minutes, then stir in the {curry powder} for 1 minute.',
      'Add the {foods} and the {coconut milk}, and simmer for 15 minutes.',
      'Serve it with the rice.',
    ],
    cooksThrough: true,
    picture: ['rice-mound', 'chickpeas', 'leafy-green', 'hot-pepper'],
    filling: '#d99a35',
  },
  soup: {
    words: 'soup, stew, broth, chowder, chili, ramen, minestrone',
    name: '{foods} Soup',
    description: 'A pot that warms the kitchen.',
    cuisine: 'French',
    minutes: [10, 25],
    base: {
      'Vegetable stock': '300 g = 1.25 cup',
      Onion: '55 g = 0.5 medium',
      'Olive oil': '4.5 g = 1 tsp',
    },
    usual: 'carrot, potato, celery',
    steps: [
      'Soften the chopped {onion} in the {olive oil} for 5 minutes.',
      'Add the {foods} in small pieces and the {vegetable stock}.',
      'Simmer for 20 minutes, until everything is soft.',
      'Tip: Blend half of it for a creamy soup without cream.',
    ],
    cooksThrough: true,
    picture: ['carrot', 'herb', 'potato'],
    filling: '#d9773a',
  },
  salad: {
    words: 'salad, slaw, caprese, nicoise',
    name: '{foods} Salad',
    description: 'Crisp, with a dressing that clings.',
    cuisine: 'Mediterranean',
    minutes: [12, 0],
    base: {
      'Mixed greens': '72 g = 2 cup',
      'Olive oil': '9 g = 2 tsp',
      'Lemon juice': '10 g = 2 tsp',
      Mustard: '5 g = 1 tsp',
    },
    usual: 'tomato, cucumber, feta',
    steps: [
      'Whisk the {olive oil}, {lemon juice} and {mustard} in a large bowl.',
      'Cut the {foods} into bites.',
      'Toss the {mixed greens} in the dressing and lay the rest on top.',
    ],
    picture: ['leafy-green', 'tomato', 'cucumber', 'half-egg', 'olive'],
  },
  grainBowl: {
    words: 'bowl, poke, buddha',
    name: '{foods} Bowl',
    description: 'Grains below, colours above.',
    cuisine: 'American',
    minutes: [15, 15],
    base: { 'Quinoa, dry': '57 g = 0.33 cup', Tahini: '15 g = 1 tbsp', 'Lemon juice': '10 g = 2 tsp' },
    usual: 'avocado, edamame, carrot',
    steps: [
      'Rinse the {quinoa} and simmer it in twice as much water for 15 minutes.',
      'Prepare the {foods}: roast, slice or leave them raw, as you like them.',
      'Stir the {tahini} with the {lemon juice} and a little water until it runs.',
      'Fill the bowls and pour the sauce over them.',
    ],
    picture: ['avocado', 'salmon', 'chickpeas', 'carrot', 'leafy-green'],
    filling: '#efe2bf',
  },
  omelet: {
    words: 'omelet, omelette, scramble, scrambled eggs, frittata, shakshuka, eggs',
    name: '{foods} Omelet',
    description: 'Soft inside, done in minutes.',
    cuisine: 'French',
    minutes: [5, 6],
    base: { Egg: '150 g = 3 large', Butter: '7 g = 0.5 tbsp' },
    usual: 'cheese, spinach',
    steps: [
      'Whisk the {egg}s with a pinch of salt.',
      'Cook the {foods} in the {butter} for 2 minutes.',
      'Pour in the eggs, pull the edges inwards and let them set for 3 minutes.',
      'Fold the omelet and serve it at once.',
    ],
    picture: ['fried-egg', 'leafy-green', 'cheese-wedge'],
  },
  tacos: {
    words: 'taco, tacos, burrito, fajita, quesadilla, wrap, tortilla',
    name: '{foods} Tacos',
    description: 'Everybody fills their own.',
    cuisine: 'Mexican',
    minutes: [15, 10],
    base: { 'Corn tortilla': '72 g = 3 small', Salsa: '32 g = 2 tbsp', Lime: '17 g = 0.25 medium' },
    usual: 'beef, corn, avocado',
    steps: [
      'Fry the {foods} over high heat for 8 minutes, and season them well.',
      'Warm the {corn tortilla}s in a dry pan for 30 seconds on each side.',
      'Fill them, spoon on the {salsa} and squeeze the {lime} over them.',
    ],
    picture: ['taco', 'avocado', 'lime', 'hot-pepper'],
  },
  sandwich: {
    words: 'sandwich, toast, panini, toastie, bagel, baguette',
    name: '{foods} Sandwich',
    description: 'Toasted outside, generous inside.',
    cuisine: 'American',
    minutes: [8, 4],
    base: { 'Whole wheat bread': '64 g = 2 slice', Mustard: '5 g = 1 tsp', Lettuce: '24 g = 0.5 cup' },
    usual: 'turkey, cheese, tomato',
    steps: [
      'Toast the {whole wheat bread} for 2 minutes.',
      'Spread it with the {mustard} and lay the {lettuce} on one slice.',
      'Pile up the {foods}, close the sandwich and cut it across.',
    ],
    picture: ['toast', 'tomato', 'leafy-green', 'bacon'],
  },
  burger: {
    words: 'burger, cheeseburger, hamburger, slider',
    name: '{foods} Burger',
    description: 'Juicy, and better than the one that is delivered.',
    cuisine: 'American',
    minutes: [15, 10],
    base: { 'Burger bun': '44 g = 1 piece', 'Lean beef': '120 g', Lettuce: '24 g = 0.5 cup' },
    usual: 'cheese, tomato, onion',
    steps: [
      'Shape the {lean beef} into patties that are a little wider than the buns.',
      'Fry them in a hot pan for 3 to 4 minutes on each side.',
      'Toast the {burger bun}s, and stack them with the {lettuce}, the patties and the {foods}.',
    ],
    picture: ['hamburger', 'potato', 'tomato'],
  },
  pizza: {
    words: 'pizza, flatbread, focaccia, calzone',
    name: '{foods} Pizza',
    description: 'A thin base with a short list on top.',
    cuisine: 'Italian',
    minutes: [15, 12],
    base: {
      'Flour tortilla': '96 g = 2 medium',
      'Chopped tomatoes': '60 g = 0.25 cup',
      Mozzarella: '56 g = 2 slice',
      Oregano: '1 g = 1 tsp',
    },
    usual: 'mushroom, basil',
    steps: [
      'Heat the oven as hot as it gets, with the tray inside.',
      'Spread the {chopped tomatoes} on the {flour tortilla}s, and top them with the {mozzarella} and the {foods}.',
      'Bake them for 10 to 12 minutes, and finish with the {oregano}.',
    ],
    picture: ['pizza', 'brown-mushroom', 'herb', 'tomato'],
  },
  pancakes: {
    words: 'pancake, pancakes, crepe, waffle, french toast',
    name: '{foods} Pancakes',
    description: 'A small stack for a slow morning.',
    cuisine: 'American',
    minutes: [8, 10],
    base: {
      'Rolled oats': '54 g = 0.67 cup',
      Egg: '50 g = 1 large',
      'Skim milk': '60 g = 0.25 cup',
      'Baking powder': '2.3 g = 0.5 tsp',
    },
    usual: 'banana, blueberry',
    steps: [
      'Blend the {rolled oats}, {egg}, {skim milk} and {baking powder}, and let the batter rest for 5 minutes.',
      'Bake small rounds in a buttered pan for 2 minutes on each side.',
      'Serve them with the {foods}.',
    ],
    picture: ['pancakes', 'blueberries', 'banana', 'honey-pot'],
  },
  porridge: {
    words: 'porridge, oatmeal, oats, muesli, granola, overnight oats, yogurt',
    name: '{foods} Porridge',
    description: 'Five quiet minutes at the stove.',
    cuisine: 'Scottish',
    minutes: [2, 6],
    base: { 'Rolled oats': '54 g = 0.67 cup', 'Skim milk': '240 g = 1 cup', Cinnamon: '1.3 g = 0.5 tsp' },
    usual: 'apple, walnut',
    steps: [
      'Bring the {rolled oats} and {skim milk} to a simmer, and stir for 5 minutes.',
      'Stir in the {cinnamon}.',
      'Top it with the {foods}.',
    ],
    picture: ['berries', 'banana', 'honey-pot'],
    filling: '#efdcb5',
  },
  roast: {
    words: 'roast, traybake, tray bake, sheet pan, baked, grilled, dinner',
    name: 'Roasted {foods}',
    description: 'One tray, no watching.',
    cuisine: 'British',
    minutes: [12, 35],
    base: { Potatoes: '200 g = 1 medium', 'Olive oil': '13.5 g = 1 tbsp', Rosemary: '1 g = 1 sprig' },
    usual: 'chicken, carrot, onion',
    steps: [
      'Heat the oven to 200 °C.',
      'Cut the {potatoes} and the {foods} into pieces, and turn them in the {olive oil} with the {rosemary}.',
      'Roast everything for 35 minutes. Turn it once in between.',
    ],
    cooksThrough: true,
    picture: ['steak', 'potato', 'carrot', 'garlic', 'herb'],
  },
} satisfies Record<string, DishKind>;

export type DishName = keyof typeof DISHES;
