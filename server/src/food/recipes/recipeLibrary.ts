/*
 * Turns the hand-written tables into full recipes the first time that somebody asks, and keeps
 * them in memory from then on. Foods are read first, then the steps, which refer to them in
 * braces, and the steps in turn set the order of the ingredients. Nutrients and diets are worked
 * out in the same way as for people's own recipes. An entry that can't be read throws, and then
 * nothing is kept.
 */
import type { Recipe, RecipeIngredient, RecipeInstruction } from '@corvanta/shared/src/food/meals/Recipe';
import type { HandWrittenRecipe } from '../../../../content/recipes/HandWrittenRecipe.ts';
import { RECIPES } from '../../../../content/recipes/recipes.ts';
import { FOOD_NAMES } from '../../../../content/recipes/foodNames.table.ts';
import { getFoodCatalogue } from '../foods/foodCatalogue.ts';
import { AUTHORS } from '../../account/authors.ts';
import { findIngredientFood } from './ingredientFoods.ts';
import { workOutFacts } from './recipeFacts.ts';
import { toRecipeId, toRecipePicture } from './writtenRecipes.ts';

type LibraryRecipe = Recipe & { recipeId: string; slug: string };

/** When the recipes were last worked on. */
const UPDATED_AT = '2026-01-05T08:00:00.000Z';
const AUTHOR_NAMES = ['maya', 'theo', 'ines'] as const;

/**
 * All callers share these objects, so whoever wants to change a recipe has to copy it first.
 */
let recipes: readonly LibraryRecipe[] | undefined;

/** The recipes that are open to all people. */
export const getRecipeLibrary = () => (recipes ??= Object.entries(RECIPES).map(toRecipe));

export const findLibraryRecipe = (identifier: string): LibraryRecipe | undefined =>
  getRecipeLibrary().find(({ recipeId, slug }) => recipeId === identifier || slug === identifier);

/**
 * The place in the table decides the author and the ratings: place 4 gives 'theo', 9.6 and 160. A
 * recipe put in between shifts those of all that follow.
 */
function toRecipe([slug, written]: [string, HandWrittenRecipe], place: number): LibraryRecipe {
  const { name, description, meals, servings, minutes, cuisine, foods, steps } = written;
  const [prepMinutes, cookMinutes] = minutes;
  const listed = Object.entries(foods).map(toIngredient);
  const instructions = steps.map((step) => toInstruction(step, listed));
  // In the order of their use, so that those of a step stand together.
  const order = instructions.flatMap(({ ingredientNames = [] }) => ingredientNames);
  // The first use counts. An ingredient that no step names has the index -1 and goes to the front.
  const ingredients = listed.toSorted((a, b) => order.indexOf(a.name) - order.indexOf(b.name));
  // Library ingredients have no custom food, so there is none to read.
  const facts = workOutFacts({ ingredients, servings }, (ingredient) =>
    findIngredientFood(ingredient, () => undefined),
  );
  // The remainder is always a valid index. The fallback is there for the type alone.
  const { id, userName, displayName } = AUTHORS[AUTHOR_NAMES[place % AUTHOR_NAMES.length] ?? 'maya'];
  return {
    recipeId: toRecipeId(slug),
    slug,
    name,
    description,
    servings,
    cuisine,
    prepMinutes,
    cookMinutes,
    mealSlots: meals,
    dietTags: (facts.rolledDietFlags ?? []).filter((diet) => TAGS.includes(diet)),
    visibility: 'PUBLIC',
    ...facts,
    instructions,
    mediaAssets: [toRecipePicture(slug)],
    isStickerImage: false,
    creatorProfileId: id,
    creatorProfile: { userName, displayName },
    ratingAverage: 8 + (place % 5) * 0.4,
    ratingCount: 12 + ((place * 37) % 190),
    createdAt: UPDATED_AT,
    updatedAt: UPDATED_AT,
  };
}

/** Diets that people look for by name. The others follow from what is counted. */
const TAGS = ['Vegan', 'Vegetarian', 'Gluten-free', 'Dairy-free', 'High-protein', 'Keto'];

/**
 * "150 g = 2 cups" gives 150 grams, shown as 2 cups. "30 g" has no second part and is shown in
 * grams.
 */
const AMOUNT = /^([\d.]+) g(?: = ([\d.]+) (.+))?$/;

/** Reads an ingredient and its amount as the tables write them. */
export function toIngredient([name, text]: [string, string]): RecipeIngredient {
  // The catalogue's name has to match exactly, after the table of names has translated it where it
  // has an entry. The recipe goes on showing the name that was written.
  const food = getFoodCatalogue().find((known) => known.food.name === (FOOD_NAMES[name] ?? name))?.food;
  const [, grams, amount, unit] = AMOUNT.exec(text) ?? [];
  if (!food || !grams) throw new Error(`The recipes need "${name}: ${text}", which can't be read.`);
  return {
    name,
    quantityGrams: Number(grams),
    displayQuantity: amount ? Number(amount) : Number(grams),
    displayUnit: unit ?? 'g',
    foodItemId: food.foodItemId,
    offFoodId: null,
    customFoodId: null,
  };
}

function toInstruction(line: string, ingredients: readonly RecipeIngredient[]): RecipeInstruction {
  // A line without a sign doesn't match, and then the whole line is the text of a plain step.
  const [, sign, rest = line] = /^(# |Tip: )(.*)$/.exec(line) ?? [];
  const ingredientNames = [...rest.matchAll(/\{(.+?)\}/g)].map(([, said = '']) => {
    const names = ingredients.map(({ name }) => name);
    // An exact name goes first: with "Rice" and "Rice vinegar" in the list, "{rice}" would
    // otherwise fit both and throw.
    const exact = names.filter((name) => toWords(name).join() === toWords(said).join());
    const [only, ...others] = exact.length > 0 ? exact : names.filter((name) => isNamed(said, name));
    if (!only || others.length > 0) {
      throw new Error(`It isn't clear which ingredient "${said}" is in "${line}".`);
    }
    return only;
  });
  return {
    type: sign === '# ' ? 'section' : sign ? 'tip' : 'step',
    text: rest.replaceAll(/[{}]/g, ''),
    ingredientNames,
  };
}

/** "The eggs" are the ingredient "Egg", and "rice" is "White rice". */
function isNamed(said: string, name: string) {
  // Only the words in braces must all be in the name, not the other way round: "rice" finds "White
  // rice", but "white rice" doesn't find "Rice".
  const words = toWords(name);
  return toWords(said).every((word) => words.includes(word));
}

/**
 * Cuts plurals roughly: "tomatoes" becomes "tomato" and "eggs" becomes "egg". "Hummus" turns into
 * "hummu", which does no harm as long as both sides of a comparison come through here.
 */
const toWords = (text: string) =>
  text
    .toLowerCase()
    .split(/[^a-z]+/)
    .filter(Boolean)
    .map((word) => word.replace(/(oe)?s$/, (end) => (end === 'oes' ? 'o' : '')));
