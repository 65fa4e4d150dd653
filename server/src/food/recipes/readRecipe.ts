/*
 * Merges the body of a request into a recipe and checks the fields that were sent on the way. The
 * result is a new object, and the known recipe stays untouched, because the last step compares the
 * two to see whether a copy has become another dish. Nothing is stored here, and the facts that
 * follow from the ingredients aren't worked out again here either.
 */
import { recipeInstructionItemTypeEnum } from '@corvanta/shared/src/api/valueSets/recipeInstructionItemTypeEnum.generated';
import { recipeMealSlotsEnum } from '@corvanta/shared/src/api/valueSets/recipeMealSlotsEnum.generated';
import { recipeVisibilityEnum } from '@corvanta/shared/src/api/valueSets/recipeVisibilityEnum.generated';
import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import type { RecipeIngredient, RecipeInstruction } from '@corvanta/shared/src/food/meals/Recipe';
import {
  badInput,
  readAmount,
  readChoice,
  readList,
  readOptionalText,
  readRecord,
  readText,
} from '../../api/input.ts';
import type { KnownRecipe } from './recipeBox.ts';

type Body = Record<string, unknown>;

/** Each one that was typed is looked for among all foods. */
const MOST_INGREDIENTS = 100;

/** The recipe as it will be: what the body doesn't tell stays as it was. */
export function readRecipe(
  known: KnownRecipe,
  body: Body,
  findPicture: (mediaAssetId: string) => MediaAsset,
): KnownRecipe {
  // Null counts as sent. Only a field that is missing from the body keeps its old value.
  const isSent = (name: string) => body[name] !== undefined;
  const next: KnownRecipe = { ...known };
  if (isSent('name') || !known.name) next.name = readText(body, 'name').trim();
  for (const name of ['description', 'sourceUrl', 'cuisine'] as const) {
    if (isSent(name)) next[name] = readOptionalText(body, name) ?? null;
  }
  for (const name of ['prepMinutes', 'cookMinutes'] as const) {
    // Null clears a time, and any other amount is rounded to whole minutes.
    if (isSent(name)) next[name] = body[name] === null ? null : Math.round(readAmount(body, name));
  }
  // An amount of 0 becomes 1, since nutrients are divided by the servings later.
  if (isSent('servings') || !known.servings) next.servings = readAmount(body, 'servings', 1) || 1;
  if (isSent('visibility')) {
    const sent = readChoice(body, 'visibility', Object.values(recipeVisibilityEnum));
    // Forms know "public" and "private" alone, and those who have the link keep it.
    next.visibility = sent === 'PRIVATE' && known.visibility === 'UNLISTED' ? 'UNLISTED' : sent;
  }
  if (isSent('dietTags')) next.dietTags = readTexts(body, 'dietTags');
  if (isSent('mealSlots')) {
    const slots = Object.values(recipeMealSlotsEnum);
    // Slots that the enum doesn't have are dropped without an error.
    next.mealSlots = readTexts(body, 'mealSlots').filter((slot) => slots.some((one) => one === slot));
  }
  if (isSent('ingredients')) {
    const ingredients = readList(body, 'ingredients');
    if (ingredients.length > MOST_INGREDIENTS) throw badInput('ingredients', 'has too many lines');
    next.ingredients = ingredients.map(readIngredient);
  }
  if (isSent('instructions')) next.instructions = readList(body, 'instructions').map(readInstruction);
  if (isSent('mediaAssetIds')) next.mediaAssets = readTexts(body, 'mediaAssetIds').map(findPicture);
  // Only a literal true sets the mark. If it wasn't sent, a new first picture clears it, while
  // changes to later pictures leave it alone.
  if (isSent('isStickerImage')) {
    next.isStickerImage = body.isStickerImage === true;
  } else if (next.mediaAssets?.[0]?.mediaAssetId !== known.mediaAssets?.[0]?.mediaAssetId) {
    // Nobody has said that the new picture is cut out as well.
    next.isStickerImage = false;
  }
  // The mark is only set here and not taken back: 200 g of flour changed to 250 g and then back to
  // 200 g leaves a changed copy.
  if (known.originalRecipeId && !hasSameFood(known, next)) next.isChangedCopy = true;
  return next;
}

const hasSameFood = (known: KnownRecipe, next: KnownRecipe) => foodOf(known) === foodOf(next);

/**
 * Names, grams and servings make the dish. Grams are rounded, so 100.4 g and 100 g are the same,
 * but two ingredients that swap places count as a change. New steps or pictures don't.
 */
const foodOf = ({ servings, ingredients = [] }: KnownRecipe) =>
  JSON.stringify([servings, ingredients.map(({ name, quantityGrams }) => [name, Math.round(quantityGrams)])]);

const readTexts = (body: Body, name: string) =>
  readList(body, name).map((value) => {
    if (typeof value !== 'string') throw badInput(name, 'must be a list of texts');
    return value;
  });

function readIngredient(value: unknown): RecipeIngredient {
  const sent = readRecord(value);
  const readId = (name: string) => readOptionalText(sent, name) ?? null;
  // Takes over these fields alone, so macros that a client sends back are dropped and have to come
  // from the food again.
  return {
    name: readText(sent, 'name').trim(),
    quantityGrams: readAmount(sent, 'quantityGrams', 0),
    displayQuantity: sent.displayQuantity == null ? null : readAmount(sent, 'displayQuantity'),
    displayUnit: readId('displayUnit'),
    foodItemId: readId('foodItemId'),
    offFoodId: readId('offFoodId'),
    customFoodId: readId('customFoodId'),
  };
}

function readInstruction(value: unknown): RecipeInstruction {
  const sent = readRecord(value);
  // Without names in the body the key is left out altogether. Names aren't compared with the
  // recipe's ingredients here.
  return {
    type: readChoice(sent, 'type', Object.values(recipeInstructionItemTypeEnum)),
    text: readText(sent, 'text').trim(),
    ...(sent.ingredientNames !== undefined && { ingredientNames: readTexts(sent, 'ingredientNames') }),
  };
}
