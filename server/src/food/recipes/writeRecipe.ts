/*
 * Makes a recipe from a short text without any model, out of tables of dishes and swaps and the
 * food catalogue. `findDish` picks the dish, then its base is fitted to what the person eats, and
 * the foods they named, or else usual ones, are put in. Amounts are for one serving until `scale`
 * multiplies them, and diets are worked out from the finished ingredients. Last, the steps get the
 * names of the foods in place of their braces. The result is `undefined` if the text names nothing
 * known or something can't be replaced.
 */
import { phraseKey } from '@corvanta/shared/src/text/phraseKey';
import { foodKeysIn } from '@corvanta/shared/src/food/meals/guessAisle';
import type { RecipeIngredient, RecipeInstruction } from '@corvanta/shared/src/food/meals/Recipe';
import { RECIPE_DIETS } from '@corvanta/shared/src/food/meals/recipeDiets';
import type { RecipePreview } from '@corvanta/shared/src/food/meals/RecipePreview';
import { parseServingCount } from '@corvanta/shared/src/food/nutrition/parseServingCount';
import { contentsOf } from '@corvanta/shared/src/food/diets/foodContents';
import type { FoodContent } from '@corvanta/shared/src/food/diets/foodContents.table';
import { type Eater, refusedIn } from '@corvanta/shared/src/food/diets/refusedIn';
import { type DishKind, type DishName, DISHES } from '../../../../content/plates/dishes.table.ts';
import { FOR_EVERYBODY, SWAPS } from '../../../../content/plates/swaps.table.ts';
import { findFoodsNamed } from '../foods/findFoods.ts';
import { findIngredientFood } from './ingredientFoods.ts';
import { workOutFacts } from './recipeFacts.ts';
import { toIngredient } from './recipeLibrary.ts';
import { joinNames } from '@corvanta/shared/src/text/joinNames';

const USUAL_SERVINGS = 2;
/**
 * The first limit is for foods that were asked for, the second for those filled in when none were.
 */
const MOST_FOODS = 5;
const MOST_USUAL = 3;
const USUAL_GRAMS = 80;
/** What follows goes with the dish, and isn't it: "curry with rice". */
const BESIDE = /\b(?:with|and|on|over|from|for|in|of)\b/i;

const kinds = Object.entries<DishKind>(DISHES) as [DishName, DishKind][];
/**
 * Words go through `phraseKey` like the prompt, or they wouldn't match. A word that is listed for
 * two dishes belongs to the later one.
 */
const KIND_OF = new Map(
  kinds.flatMap(([kind, { words }]) => words.split(',').map((word) => [phraseKey(word), kind] as const)),
);

/** The kind of dish that a text speaks of: the last one that is named before what goes with it, else any. */
export function findDish(text: string): DishName | undefined {
  // "curry with rice" is cut to "curry", so the rice can't win by being last. The whole text is
  // tried only if no dish is named before the first such word.
  const [head = ''] = text.split(BESIDE);
  return lastNamed(head) ?? lastNamed(text);
}

function lastNamed(text: string) {
  // The spaces around key and word let only whole words match: "ham" isn't found in "hamburger".
  // They also make the first and last word match.
  const key = ` ${phraseKey(text)} `;
  const named = [...KIND_OF].map(([word, kind]) => ({ word, kind, place: key.lastIndexOf(` ${word} `) }));
  // The word that starts furthest to the right wins. Two that start at the same place keep the
  // order of the table, as the sort is stable.
  const [last] = named.filter(({ place }) => place >= 0).toSorted((a, b) => b.place - a.place);
  return last?.kind;
}

/**
 * This server can't cook: it fills one of a dozen dishes with the foods that are named. What the person avoids is only
 * in it when they ask for it, and what they refuse for this dish never is.
 */
export function writeRecipe(
  prompt: string,
  servings = USUAL_SERVINGS,
  eater: Eater | null = null,
  refused: Required<Pick<Eater, 'diets' | 'avoidFoods'>> = { diets: [], avoidFoods: [] },
): RecipePreview | undefined {
  const dish = findDish(prompt);
  // The word for the dish itself is no ingredient. A word for another dish stays, such as one
  // named beside it.
  const asked = foodKeysIn(prompt).filter((key) => !dish || KIND_OF.get(key) !== dish);
  if (!dish && asked.length === 0) return undefined;
  // Foods without a dish become a grain bowl.
  const kind: DishKind = DISHES[dish ?? 'grainBowl'];
  // Two degrees: what was asked for by name only has to pass `isWelcome`, while what is filled in
  // unasked has to pass `suits`, which also heeds what the person avoids in general.
  const isWelcome = (name: string) => refusedIn({ name }, refused).length === 0;
  const suits = (name: string) => isWelcome(name) && refusedIn({ name }, eater).length === 0;
  const forEverybody = foodKeysIn(FOR_EVERYBODY).flatMap(toFood);
  // A base food that doesn't suit gives way to its first fitting swap, else to a food for
  // everybody. If neither is found it drops out, and the shorter base makes the function give up
  // below.
  const base = Object.entries(kind.base).flatMap((usual) => {
    // The name that the steps use, kept from before the swap, so that they still find what took
    // its place.
    const said = toSaid(usual[0]);
    if (suits(usual[0])) return { said, ingredient: toIngredient(usual) };
    const swap = SWAPS[usual[0]]?.find(([name]) => suits(name));
    const other = swap ? toIngredient([...swap]) : forEverybody.find(({ name }) => suits(name));
    return other ? { said, ingredient: other } : [];
  });
  const isInBase = (key: string) =>
    base.some(({ ingredient }) => ` ${phraseKey(ingredient.name)} `.includes(` ${key} `));
  // What the base already has isn't added a second time.
  const wanted = asked.filter((key) => !isInBase(key)).slice(0, MOST_FOODS);
  const usual = [foodKeysIn(kind.usual).flatMap(toFood), forEverybody];
  // The dish's usual foods come first; those for everybody are used only if none of them is left
  // after the filter.
  const [fitting = []] = usual
    .map((list) => list.filter(({ name }) => suits(name) && !isInBase(phraseKey(name))))
    .filter(isFilled);
  const named = wanted.flatMap(toFood).filter(({ name }) => isWelcome(name));
  // Also the way out when each food that was asked for is unknown, refused or already in the base.
  const foods = named.length > 0 ? named : fitting.slice(0, MOST_USUAL);
  // There is nothing that this person eats in the place of something.
  if (foods.length === 0 || base.length < Object.keys(kind.base).length) return undefined;

  // Multiplied once and here: 80 g for one serving become 240 g for three. The facts below need
  // these totals together with `servings`.
  const ingredients = [...foods, ...base.map(({ ingredient }) => ingredient)].map((ingredient) =>
    scale(ingredient, servings),
  );
  const { rolledDietFlags } = workOutFacts({ ingredients, servings }, (ingredient) =>
    findIngredientFood(ingredient, () => undefined),
  );
  const names = foods.map(({ name }) => name);
  const [prepMinutes, cookMinutes] = kind.minutes;
  return {
    name: kind.name.replace('{foods}', joinNames(names.slice(0, 2).map(toTitle))),
    description: kind.description,
    servings,
    cuisine: kind.cuisine,
    prepMinutes,
    cookMinutes,
    dietTags: RECIPE_DIETS.map(({ source }) => source).filter((diet) => rolledDietFlags?.includes(diet)),
    ingredients,
    steps: withRawFoods(kind, names).map((step) => toStep(step, names, base)),
  };
}

/** One serving of a food of the catalogue. */
function toFood(key: string): RecipeIngredient[] {
  // A key that the catalogue doesn't know gives an empty list, which `flatMap` leaves out.
  const [food] = findFoodsNamed(key, 1);
  if (!food) return [];
  const grams = food.servingSizeG ?? USUAL_GRAMS;
  // If the label can't be read as a count, the amount is shown in grams. A food without a serving
  // size then shows as 80 g.
  const counted = parseServingCount(food.servingLabel, grams);
  return [
    {
      name: food.name,
      quantityGrams: grams,
      displayQuantity: counted?.count ?? grams,
      displayUnit: counted?.unit ?? 'g',
      foodItemId: food.foodItemId,
      offFoodId: null,
      customFoodId: null,
    },
  ];
}

/** A step cooks "the pasta", however it is sold. */
const toSaid = (name: string) => name.replace(/^Canned |, dry$/g, '').toLowerCase();

const isFilled = (list: readonly unknown[]) => list.length > 0;

const RAW: readonly FoodContent[] = ['RED_MEAT', 'POULTRY', 'FISH', 'SHELLFISH'];
/**
 * Names that say it needs no frying. Whole words only, so "uncooked" still counts as raw.
 */
const IS_READY = /\b(cooked|roasted|grilled|smoked|canned|cured|deli|ham|salami|prosciutto)\b/i;

/** Whoever only follows the steps must not eat raw meat. */
function withRawFoods({ steps, cooksThrough = false }: DishKind, foods: readonly string[]): string[] {
  const raw = foods.filter((name) => {
    const contents = contentsOf([name]);
    return !IS_READY.test(name) && RAW.some((content) => contents.has(content));
  });
  // Dishes marked `cooksThrough` keep their own steps, and so does one without raw food.
  if (raw.length === 0 || cooksThrough) return steps;
  // The braces are for `toStep`, which fills them in and lists the food with the step. It compares
  // in lower case, hence the lower case here.
  const named = joinNames(raw.map((name) => `{${name.toLowerCase()}}`));
  return [
    `Cut the ${named} into pieces and fry it in a little oil for 8 to 10 minutes, until it is cooked through and nothing inside is pink or glassy. Add it with the rest.`,
    ...steps,
  ];
}

/**
 * Gives a new object, so the foods passed in keep their amounts for one serving.
 */
const scale = (ingredient: RecipeIngredient, servings: number): RecipeIngredient => ({
  ...ingredient,
  quantityGrams: ingredient.quantityGrams * servings,
  displayQuantity: (ingredient.displayQuantity ?? 0) * servings,
});

/**
 * The first letter stays as it is: "Sweet potato" becomes "Sweet Potato".
 */
const toTitle = (name: string) => name.replace(/(?<=\s)\p{Ll}/gu, (letter) => letter.toUpperCase());

/**
 * Fills the braces of a step and notes which ingredients it uses. If pasta was swapped for "Rice
 * noodles, dry", then "{pasta}" reads "rice noodles", while `ingredientNames` gets the full name,
 * as it stands in the list of ingredients.
 */
function toStep(
  line: string,
  foods: readonly string[],
  base: readonly { said: string; ingredient: RecipeIngredient }[],
): RecipeInstruction {
  const ingredientNames: string[] = [];
  // The match is lazy, so two pairs of braces in one line are filled separately.
  const text = line.replace(/\{(.+?)\}/g, (_braces, said: string) => {
    const name = base.find((one) => one.said === said)?.ingredient.name ?? said;
    // `{foods}` stands for all the foods of the dish. Another word may be one of them in lower
    // case, as the frying step writes it, and gets its proper name back here.
    const used = said === 'foods' ? foods : [foods.find((food) => food.toLowerCase() === said) ?? name];
    ingredientNames.push(...used);
    return said === 'foods' ? joinNames(foods).toLowerCase() : toSaid(name);
  });
  // The mark only sets the type; its five characters, with the space, are cut off.
  const isTip = text.startsWith('Tip: ');
  return { type: isTip ? 'tip' : 'step', text: isTip ? text.slice(5) : text, ingredientNames };
}
