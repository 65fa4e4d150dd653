/** A restaurant that doesn't exist, with the families of dishes on its menu. */
export interface RestaurantSource {
  /**
   * The name in full, with its capitals and signs. The key in RESTAURANTS is a separate string
   * that nothing derives from it: 'Fern & Kettle' stands under 'fern-and-kettle', so changing one
   * leaves the other as it was.
   */
  name: string;
  /**
   * Other forms of the name, such as a shorter one ('Brasa') or one without the ampersand ('Fern
   * and Kettle'). Patty Lane has none and leaves the field out, so code that reads it has to
   * expect undefined as well as a list.
   */
  also?: string[];
  /**
   * Families are written in lower case with hyphens, unlike the dish names in the menu. The type
   * is plain string, so a misspelt family still compiles. The list needn't cover the whole menu:
   * Patty Lane names 'hamburger' and 'hot-dog', yet also sells fries and a shake.
   */
  serves: string[];
  /** Its colours: the ground and the letters of its sign. */
  colors: [ground: string, letters: string];
  /**
   * Name · grams · energy, protein, carbohydrates, fat, fiber, sugar, saturated fat and sodium of all of it · its
   * ingredients, in words that tell people with allergies all they have to know.
   */
  menu: string;
}

/**
 * Menu rows are plain text, so the compiler checks neither their columns nor their numbers. The
 * eight values are known by position alone, and leaving one out shifts those after it; a zero has
 * to be written, as for the fiber of a latte. Values are for the whole dish: the Lane burger's 520
 * belongs to its 210 grams, which makes about 248 per 100 grams. Energy can be checked roughly
 * from protein, carbohydrates and fat: 4 × 27 + 4 × 41 + 9 × 27 = 515. Each menu begins and ends
 * with a line break, so splitting it into lines also gives blank ones.
 */
export const RESTAURANTS: Record<string, RestaurantSource> = {
  'casa-brasa': {
    name: 'Casa Brasa',
    also: ['Brasa'],
    serves: ['burrito', 'taco', 'quesadilla', 'nachos'],
    colors: ['#B4451F', '#FFF4E4'],
    menu: `
Chicken burrito | 520 | 965 52 112 34 14 7 13 2180 | flour tortilla, chicken, rice, black beans, tomato salsa, cheese, sour cream
Steak burrito | 520 | 985 49 112 37 14 7 14 2140 | flour tortilla, beef, rice, black beans, tomato salsa, cheese, sour cream
Bean and cheese burrito | 420 | 745 28 104 25 19 6 11 1650 | flour tortilla, rice, black beans, tomato salsa, cheese, sour cream
Breakfast burrito | 380 | 790 34 62 44 5 4 17 1590 | flour tortilla, egg, pork sausage, potato, cheese
Chicken bowl | 540 | 670 48 65 24 13 7 9 1720 | chicken, rice, black beans, tomato salsa, cheese, lettuce
Steak bowl | 540 | 690 45 65 27 13 7 10 1680 | beef, rice, black beans, tomato salsa, cheese, lettuce
Carnitas taco | 115 | 215 13 18 10 3 2 4 420 | corn tortilla, pork, onion, cilantro
Chicken taco | 115 | 195 14 18 7 3 2 3 400 | corn tortilla, chicken, onion, cilantro
Fish taco | 130 | 240 12 23 11 3 3 3 430 | corn tortilla, fish, wheat flour, cabbage, mayonnaise
Cheese quesadilla | 210 | 610 26 48 35 3 3 19 1240 | flour tortilla, cheese, sour cream
Nachos grande | 430 | 1040 33 96 59 14 6 20 1780 | corn tortilla, beef, black beans, tomato salsa, cheese, sour cream
Chips and guacamole | 200 | 570 8 57 36 13 3 5 540 | corn tortilla, avocado, onion, cilantro
`,
  },
  'patty-lane': {
    name: 'Patty Lane',
    serves: ['hamburger', 'hot-dog'],
    colors: ['#1F4D3A', '#F7D774'],
    menu: `
Lane burger | 210 | 520 27 41 27 2 8 10 870 | sesame bun, beef, mayonnaise, ketchup, pickles, onion
Lane cheeseburger | 235 | 615 32 42 35 2 9 15 1130 | sesame bun, beef, cheddar, mayonnaise, ketchup, pickles, onion
Double cheeseburger | 320 | 890 53 43 56 2 9 25 1580 | sesame bun, beef, cheddar, mayonnaise, ketchup, pickles, onion
Bacon cheeseburger | 255 | 705 38 42 42 2 9 18 1420 | sesame bun, beef, pork, bacon, cheddar, mayonnaise, ketchup, pickles
Crispy chicken burger | 225 | 560 28 52 27 3 7 5 1090 | sesame bun, chicken, wheat flour, buttermilk, mayonnaise, lettuce
Veggie burger | 230 | 470 18 56 19 8 9 4 960 | sesame bun, black beans, oats, lettuce, tomato, ketchup
Hot dog | 150 | 380 14 32 21 1 6 8 1010 | bun, pork sausage, mustard, ketchup, onion
Small fries | 95 | 290 4 37 14 4 0 2 240 | potato
Large fries | 170 | 520 7 66 25 6 1 4 430 | potato
Onion rings | 130 | 430 6 51 22 3 6 4 560 | onion, wheat flour, milk
Vanilla shake | 400 | 620 14 88 24 0 72 15 290 | milk, cream, sugar
Side salad | 120 | 40 2 7 1 3 4 0 30 | lettuce, tomato, cucumber
`,
  },
  'fern-and-kettle': {
    name: 'Fern & Kettle',
    also: ['Fern and Kettle', 'Fern Kettle'],
    serves: ['latte', 'sandwich', 'oatmeal', 'avocado-toast'],
    colors: ['#2E5E4E', '#F3EFE2'],
    menu: `
Latte | 360 | 190 12 18 7 0 17 4.5 150 | coffee, milk
Oat latte | 360 | 210 4 31 8 2 14 1 160 | coffee, oat drink
Cappuccino | 300 | 120 8 11 5 0 10 3 100 | coffee, milk
Mocha | 380 | 340 13 43 13 2 36 8 160 | coffee, milk, chocolate
Turkey and avocado sandwich | 290 | 560 33 49 26 8 6 6 1240 | sourdough, turkey, avocado, mayonnaise, lettuce, tomato
Ham and cheese toastie | 210 | 510 28 41 26 2 4 13 1380 | bread, ham, pork, cheese, butter
Tomato mozzarella panini | 230 | 540 23 52 27 3 6 11 980 | bread, mozzarella, tomato, pesto
Avocado toast | 180 | 320 9 35 17 9 3 2.5 520 | sourdough, avocado, olive oil
Oatmeal with berries | 300 | 270 8 48 6 8 18 1 130 | oats, milk, berries, honey
Blueberry muffin | 120 | 430 6 59 19 2 32 4 380 | wheat flour, egg, butter, milk, sugar, blueberries
Butter croissant | 70 | 290 6 31 16 1 6 9 310 | wheat flour, butter, milk, egg
Tomato soup | 350 | 210 5 27 9 4 15 4 920 | tomato, onion, cream, olive oil
`,
  },
};
