import type { MealSlotEnum } from '@corvanta/shared/src/api/valueSets/mealSlotEnum.generated';
import { refusedIn } from '@corvanta/shared/src/food/diets/refusedIn';
import { snapshotRecipe } from '@corvanta/shared/src/food/meal-plans/planSnapshots';
import type { DiaryEntry, Macros } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import { resizeEntry } from '@corvanta/shared/src/food/nutrition/diary/resizeEntry';
import { toRecipeEntry } from '@corvanta/shared/src/food/nutrition/diary/toRecipeEntry';
import type { MealSlotKey } from '@corvanta/shared/src/food/nutrition/mealSlots';
import { dishName } from '@corvanta/shared/src/localization/phrase';
import { daysBetween, parseYmd } from '@corvanta/shared/src/utils/localDay';
import { nameBasedUuid } from '@corvanta/shared/src/utils/nameBasedUuid';
import { readRefusals } from '../../../food/meal-plans/readRefusals.ts';
import { type KnownRecipe, openRecipeBox } from '../../../food/recipes/recipeBox.ts';
import { toLink } from '../../../utils/toLink.ts';
import type { Answer, Logged } from '../Answer.ts';
import type { Asker } from '../Asker.ts';
import type { Said } from '../understand.ts';
import { readPortion } from '../understand/readPortion.ts';
import { foodsOf } from './changeMeal.ts';
import { tellLogged } from './logFood.ts';
import { kcalOf, sayEnergy } from './suggestDishes.ts';

const DAY_MS = 86_400_000;
const NAMESPACE = '0d3f6c1b8a5e4d27b94c7e2f1a6d8b35';

const readDish = ({ context, userId }: Asker, recipeId: string): KnownRecipe =>
  openRecipeBox(context).requireShown(userId, recipeId);

/** The dish's page. Nobody has eaten it yet. */
export function showDish(asker: Asker, recipeId: string, meal: MealSlotKey): Answer {
  const recipe = readDish(asker, recipeId);
  const name = asker.t(dishName(recipe.name ?? ''));
  return {
    text: asker.t('{dish}, {energy} a serving. Tell me when you have eaten it, and I log it. {link}', {
      dish: name,
      energy: sayEnergy(asker, kcalOf(recipe)),
      link: toLink('recipes', recipe.slug ?? recipeId),
    }),
    leaves: [{ about: 'dish', recipeId, name, meal }],
  };
}

interface Eaten {
  meal: MealSlotEnum;
  date?: string;
  servings: number;
  /** Foods that were left out of it. */
  without: readonly string[];
  messageId: string;
}

/** Writes a dish into the diary, as its page does. */
export function eatDish(
  asker: Asker,
  recipeId: string,
  { meal, date = asker.today, servings, without, messageId }: Eaten,
): Answer {
  const { rows, userId, today, askedAt, t } = asker;
  const recipe = readDish(asker, recipeId);
  const { perServing, imageUrl } = snapshotRecipe(recipe);
  const { ingredients = [] } = recipe;
  const leftOut = ingredients.filter(
    ({ name }) => refusedIn({ name }, { avoidAllergens: [], avoidFoods: [...without] }).length > 0,
  );
  const portions = Math.max(1, recipe.servings ?? 1);
  const lessOf = (macro: keyof Macros) =>
    Math.max(
      0,
      (perServing?.[macro] ?? 0) -
        leftOut.reduce((sum, { macros }) => sum + (macros?.[macro] ?? 0), 0) / portions,
    );
  const dish = t(dishName(recipe.name ?? ''));
  const entry: DiaryEntry = {
    ...toRecipeEntry({
      diaryEntryId: nameBasedUuid(NAMESPACE, messageId),
      date: parseYmd(date),
      mealSlot: meal,
      name:
        leftOut.length > 0
          ? t('{dish} without {foods}', {
              dish,
              foods: without.join(', ').toLowerCase(),
            })
          : dish,
      recipeId,
      imageUrl,
      servings,
      perServing: {
        ...perServing,
        kcal: lessOf('kcal'),
        proteinG: lessOf('proteinG'),
        carbG: lessOf('carbG'),
        fatG: lessOf('fatG'),
      },
    }),
    loggedAt: new Date(askedAt - daysBetween(date, today) * DAY_MS).toISOString(),
  };
  rows.put(userId, 'diary_entries', entry.diaryEntryId, JSON.stringify(entry));
  return tellLogged(asker, { meal, date }, [entry]);
}

/** "Only half", "without the rice", said of a dish that is in the diary. Null for other foods, and for anything else. */
export function changeDish(
  asker: Asker,
  meal: Logged,
  { own, text }: Said,
  messageId: string,
): Answer | null {
  const [entry, ...others] = foodsOf(asker, meal);
  const { recipeId, servingQuantity } = entry ?? {};
  if (!entry || !recipeId || others.length > 0) return null;
  const { foods: without } = readRefusals(own);
  const servings = readPortion(text, servingQuantity ?? 1);
  if (without.length === 0 && servings === null) return null;
  const { mealSlot: slot, entryDate: date } = entry;
  if (without.length === 0 && servings !== null) {
    const resized = resizeEntry(entry, servings);
    asker.rows.put(asker.userId, 'diary_entries', entry.diaryEntryId, JSON.stringify(resized));
    return tellLogged(asker, { meal: slot, date }, [resized]);
  }
  asker.rows.remove(asker.userId, 'diary_entries', entry.diaryEntryId);
  const eaten = { meal: slot, date, servings: servings ?? servingQuantity ?? 1, without, messageId };
  return eatDish(asker, recipeId, eaten);
}
