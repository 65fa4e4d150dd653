import type { Phrase } from '../../localization/phrase.ts';
import type { RecipeIngredient } from '../meals/Recipe.ts';
import { dietKey } from './dietKey.ts';
import { contentsOfDish } from './foodContents.ts';
import type { FoodContent } from './foodContents.table.ts';
import { sortAvoidedFoods } from './readAvoidedFoods.ts';
import { type Eater, refusedIn } from './refusedIn.ts';

/** What a recipe, or a plan's copy of one, tells about what is in it. */
export interface RecipeContents {
  name: string;
  ingredients: readonly { name: string }[];
  /** Worked out by the server. They also count the foods behind the ingredients' names. */
  allergens: readonly string[] | null | undefined;
}

/** What a dish has that somebody doesn't eat. */
export function refusedInRecipe(
  { name, ingredients, allergens }: RecipeContents,
  eater: Eater | null,
): Phrase[] {
  const madeOf = ingredients.map((ingredient) => ingredient.name);
  const contains = [...contentsOfDish(name, madeOf), ...((allergens ?? []) as FoodContent[])];
  return refusedIn({ name, madeOf, contains }, eater);
}

/** Whether a food's name tells what it is. Of "Crunchy bar" nobody can say what is in it. */
export const tellsContents = (name: string): boolean => sortAvoidedFoods([name]).known.length > 0;

type Source = Pick<RecipeIngredient, 'foodItemId' | 'offFoodId' | 'customFoodId'>;
type Listed = Source & Pick<RecipeIngredient, 'name' | 'macros'>;

/** The catalogue's foods bear plain names. A package may bear any. */
export const isPacked = ({ foodItemId, offFoodId, customFoodId }: Source) =>
  Boolean(offFoodId || customFoodId || foodItemId?.startsWith('product-'));

/** What is in a dish without anybody here knowing what it is made of. All of it, where no ingredients are told. */
export const unknownFoods = (name: string, ingredients: readonly Listed[]): string[] =>
  ingredients.length === 0
    ? [name]
    : ingredients
        .filter((one) => (one.macros === null || isPacked(one)) && !tellsContents(one.name))
        .map((one) => one.name);

interface MarkedRecipe extends Omit<RecipeContents, 'name'> {
  /** What its author says that it suits. */
  dietTags: readonly string[];
  /** The diets that it fits, as worked out by the server. None when it doesn't know an ingredient. */
  dietFlags: readonly string[] | null | undefined;
}

/** Diets that are a matter of amounts, which only the server has added up. */
const MEASURED = new Set(['Keto', 'Low-carb', 'High-protein'].map(dietKey));

/** The author's marks, such as "Vegan" and "Peanut-free", without those that the contents contradict. */
export function truthfulMarks({ dietTags, ingredients, allergens, dietFlags }: MarkedRecipe): string[] {
  const fitting = new Set((dietFlags ?? []).map(dietKey));
  return dietTags.filter((mark) => {
    if (MEASURED.has(dietKey(mark)) && fitting.size > 0) return fitting.has(dietKey(mark));
    const freeOf = /^(.+)[ -]free$/i.exec(mark.trim())?.[1];
    const eater = { diets: [mark], avoidFoods: freeOf ? [freeOf] : [] };
    return refusedInRecipe({ name: '', ingredients, allergens }, eater).length === 0;
  });
}
