import type { DiaryEntry, Macros } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import { buildDiaryDay } from '@corvanta/shared/src/food/nutrition/diary/buildDiaryDay';
import type { NutrientKey } from '@corvanta/shared/src/food/nutrition/nutrients';
import { getEnergyUnitLabel } from '@corvanta/shared/src/units/energyUnit';
import { amountText, wholeText } from '@corvanta/shared/src/units/numberText';
import { readMeal } from '../../../food/foods/readMeal.ts';
import type { Answer, FiguresAsked } from '../Answer.ts';
import type { Asker } from '../Asker.ts';
import { sayFood, sayWeight, toEntries } from './logFood.ts';
import { findNutrient, nutrientOf } from './nutrients.ts';

/** The nutrients of a food that nobody has eaten. */
export function tellFoodFacts(asker: Asker, { foods, text }: { foods: string; text: string }): Answer {
  const { t, language } = asker;
  const { title, totalMacros, totalGrams, ingredients } = readMeal(foods, language);
  if (ingredients.length === 0) return { text: t("I don't know that food, so I can't say.") };
  const asked: FiguresAsked = { about: 'figures', foods, nutrient: findNutrient(text)?.key ?? null };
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

/** The figure that is asked for of foods that somebody only asks about. Null for what is no food. */
export function tellFiguresOf(asker: Asker, asked: FiguresAsked): Answer | null {
  const { ingredients } = readMeal(asked.foods, asker.language);
  const entries = toEntries(
    asker,
    ingredients,
    { messageId: '', meal: 'SNACK', date: asker.today },
    'AI_DESCRIBE',
  );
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
