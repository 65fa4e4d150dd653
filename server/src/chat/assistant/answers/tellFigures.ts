import type { DiaryEntry, Macros } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import { entryMacros } from '@corvanta/shared/src/food/nutrition/diary/entryMacros';
import { buildDiaryDay } from '@corvanta/shared/src/food/nutrition/diary/buildDiaryDay';
import type { NutrientKey } from '@corvanta/shared/src/food/nutrition/nutrients';
import { getEnergyUnitLabel } from '@corvanta/shared/src/units/energyUnit';
import { amountText, wholeText } from '@corvanta/shared/src/units/numberText';
import { readMeal } from '../../../food/foods/readMeal.ts';
import type { Answer, FiguresAsked } from '../Answer.ts';
import type { Asker } from '../Asker.ts';
import { onlyFoods } from '../understand/onlyFoods.ts';
import type { Said } from '../understand.ts';
import { readMealName, sayFood, sayWeight, toEntries } from './logFood.ts';
import { kcalLeft, sayEnergy, suggestDishes } from './suggestDishes.ts';
import { findNutrient, nutrientOf } from './nutrients.ts';

/** The nutrients of a food that nobody has eaten. */
export function tellFoodFacts(asker: Asker, { foods, text }: { foods: string; text: string }): Answer {
  const { t, language } = asker;
  const { title, totalMacros, totalGrams, ingredients } = readMeal(foods, language);
  const asked: FiguresAsked = { about: 'figures', foods, nutrient: findNutrient(text)?.key ?? null };
  if (ingredients.length === 0)
    return { text: t("I don't know that food, so I can't say."), leaves: [asked] };
  return {
    text: t(
      "{food} ({weight}): {energy}, with {protein} protein, {carbs} carbs and {fat} fat. I haven't logged it.",
      {
        food: title ?? '',
        weight: sayWeight(totalGrams ?? 0, asker.system),
        ...sayMacros(asker, totalMacros ?? {}),
      },
    ),
    leaves: [asked],
  };
}

const MAY_EAT = /^(?:can|may|could|should|shall) (?:i|we) (?:still )?(?:have|eat|drink)\b/i;
/** In Britain it is a meal. */
const TEA = /\bfor (?:my |our )?tea\b/i;

/** Dishes for whoever asks what to eat, and figures for whoever asks whether they may eat something. */
export function answerDishes(asker: Asker, { own, text }: Said, refused: readonly string[] = []): Answer {
  const foods = MAY_EAT.test(text) ? readFoods(asker, onlyFoods(text.replace(MAY_EAT, ''))) : [];
  if (foods.length === 0) {
    const said = own.replace(TEA, 'for dinner');
    return suggestDishes(asker, [...refused, said], { meal: readMealName(text.replace(TEA, 'for dinner')) });
  }
  const left = kcalLeft(asker);
  const each = foods.map((food) => `${sayFood(asker, food)}: ${sayEnergy(asker, entryMacros(food).kcal)}.`);
  const rest =
    left !== null && left > 0 ? [asker.t('{energy} are left.', { energy: sayEnergy(asker, left) })] : [];
  return { text: [...each, ...rest].join(' ') };
}

/** Foods as the diary would have them. */
const readFoods = (asker: Asker, foods: string) =>
  toEntries(
    asker,
    readMeal(foods, asker.language).ingredients,
    { messageId: '', meal: 'SNACK', date: asker.today },
    'AI_DESCRIBE',
  );

/** The figure that is asked for of foods that somebody only asks about. Null for what is no food. */
export function tellFiguresOf(asker: Asker, asked: FiguresAsked): Answer | null {
  const entries = readFoods(asker, asked.foods);
  return entries.length > 0 ? { text: sayFigures(asker, entries, asked.nutrient), leaves: [asked] } : null;
}

/** One nutrient of some foods, or what they have in all. */
export function sayFigures(asker: Asker, foods: readonly DiaryEntry[], nutrient: NutrientKey | null): string {
  const { t } = asker;
  const food = foods.map((entry) => sayFood(asker, entry)).join('; ');
  const { totals } = buildDiaryDay(foods);
  const asked = nutrientOf(nutrient);
  if (!asked) {
    const values = { food, ...sayMacros(asker, totals) };
    return t('{food}: {energy}, with {protein} protein, {carbs} carbs and {fat} fat.', values);
  }
  const isKnown = foods.some(({ macroSnapshot }) => typeof macroSnapshot?.[asked.key] === 'number');
  if (!isKnown) return t('{food}: that isn’t known.', { food });
  const amount = totals[asked.key];
  return t('{food}: {nutrient}.', { food, nutrient: asked.say(amountText(amount, amount < 10 ? 1 : 0)) });
}

function sayMacros({ system }: Asker, { kcal, proteinG, carbG, fatG }: Macros) {
  const grams = (amount: number | null | undefined) => `${wholeText(amount ?? 0)} g`;
  return {
    energy: `${wholeText(kcal ?? 0)} ${getEnergyUnitLabel(system)}`,
    protein: grams(proteinG),
    carbs: grams(carbG),
    fat: grams(fatG),
  };
}
