import type { MealPlanCard } from '@corvanta/shared/src/chat/assistantCards';
import type { Translate } from '@corvanta/shared/src/localization/phrase';
import { buildMealPlanRequest, DIET_CHOICES } from '@corvanta/shared/src/meal-plans/buildMealPlanRequest';
import { mealPlanCardSummary } from '@corvanta/shared/src/meal-plans/mealPlanCardSummary';
import type { MealPlanDocument } from '@corvanta/shared/src/meal-plans/MealPlanDocument';
import { normalizeSpoken } from '@corvanta/shared/src/voice/phrases/normalizeSpoken';
import { toEnglishFood } from '../../spanish/toEnglishFood.ts';
import { isFood, openPlanner } from '../../meal-plans/openPlanner.ts';
import type { Answer } from '../Answer.ts';
import type { Asker } from '../Asker.ts';

const MOST_DAYS = 14;
const WORDS_FOR_DAYS: readonly (readonly [words: RegExp, days: number])[] = [
  [/\b(?:2|two) weeks?\b|\bfortnight\b/, 14],
  [/\bweekend\b/, 2],
  [/\bweek\b/, 7],
  [/\b(?:today|tomorrow)\b/, 1],
];

const LEFT_OUT =
  /\b(without|no|allergic to|intolerant to|can not (?:eat|have)|not (?:eat|eating|like)|avoid(?:ing)?)\s+(.+?)(?=\s+(?:for|please|under|of|make|give|plan|i|because|so|a)\b|$)/g;

/** "I have a nut allergy." */
const ALLERGY = /\b(\w+) (?:allergy|allergies|intolerance|intolerant)\b(?! to)/g;
/** Nobody calls these foods. */
const MEANT: readonly (readonly [words: RegExp, said: string])[] = [
  [/\b(?:(?:have|got) )?co?eliac(?: disease)?\b/g, 'allergic to gluten'],
  [/\blactose\b/g, 'dairy'],
];

/** Foods that the plan has to do without, and those that nobody here knows. */
function readLeftOut(text: string, language: Asker['language']) {
  const said = MEANT.reduce(
    (rest, [words, meant]) => rest.replace(words, meant),
    normalizeSpoken(text),
  ).replace(ALLERGY, 'allergic to $1');
  const named = [...said.matchAll(LEFT_OUT)].flatMap(([, how = '', foods = '']) =>
    foods
      .split(/\b(?:and|or|nor|any|to|no|without)\b/)
      .map((food) => ({ food: food.trim(), isGrave: /^(?:allergic|intolerant|can)/.test(how) }))
      .filter(({ food }) => food),
  );
  const known = named.map(({ food, isGrave }) => {
    const name = (language === 'es' && toEnglishFood(food)) || food;
    return { food, isGrave, name: isFood(name) ? name.toLowerCase() : null };
  });
  return {
    leftOut: known.flatMap(({ name }) => name ?? []),
    unknown: known.filter(({ name, isGrave }) => !name && isGrave).map(({ food }) => food),
  };
}

/** A plan for the days ahead, made by what the person says about it. */
export function planMeals(asker: Asker, sentence: string): Answer {
  const { context, rows, userId, today, t, language } = asker;
  const text = sentence.toLowerCase().replace(/-/g, ' ');
  if (/\bwhat\b.*\bon\b.*\bplan\b|\bshow\b.*\bplan\b|\bmy (?:current )?(?:meal )?plan\??$/.test(text)) {
    const plan = rows.readAll(userId, 'meal_plans').find(({ isActive }) => isActive);
    if (plan) return { text: t('This is the plan that you follow.'), cards: [toCard(plan, t)] };
  }
  const days =
    Number(/\b(\d+) days?\b/.exec(text)?.[1]) || WORDS_FOR_DAYS.find(([words]) => words.test(text))?.[1] || 7;
  const { leftOut, unknown } = readLeftOut(text, language);
  if (unknown.length > 0) {
    return {
      text: t("I don't know {foods}, so I can't keep it out of a plan. Please choose dishes yourself.", {
        foods: unknown.join(', '),
      }),
    };
  }
  const { mealPlanId, message } = openPlanner(context, asker).ask(
    userId,
    buildMealPlanRequest({
      mode: 'build',
      notes: '',
      diets: DIET_CHOICES.filter(({ wording }) => text.includes(wording)).map(({ key }) => key),
      days: Math.min(MOST_DAYS, days),
      kcal: Number(/\b(\d{3,5}) ?(?:k?cal|calories)/.exec(text)?.[1]) || null,
      maxMinutes: Number(/\b(\d+) ?min/.exec(text)?.[1]) || null,
    }),
    undefined,
    leftOut,
  );
  const made = rows.read(userId, 'meal_plans', mealPlanId);
  if (!made) return { text: message };
  const plan = { ...made, startDate: today };
  rows.put(userId, 'meal_plans', mealPlanId, JSON.stringify(plan));
  return { text: message, cards: [toCard(plan, t)] };
}

function toCard(plan: MealPlanDocument, t: Translate): MealPlanCard {
  const { dayCount, perDay, meals, imageUrl } = mealPlanCardSummary(plan);
  return {
    id: plan.mealPlanId,
    type: 'mealPlan',
    mealPlanId: plan.mealPlanId,
    title: plan.name,
    dayCount,
    calories: Math.round(perDay?.kcal ?? 0),
    imageUrl,
    meals: meals.map((meal) => ({
      name: t(meal.name),
      title: meal.title ?? t(meal.name),
      imageUrl: meal.imageUrl,
    })),
  };
}
