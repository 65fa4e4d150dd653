import type { ServerContext } from '../context.ts';
import { randomUUID } from 'node:crypto';
import { createMealPlan } from '@corvanta/shared/src/meal-plans/createMealPlan';
import {
  targetsFromNutritionTarget,
  targetsFromSplit,
  USUAL_TARGETS,
} from '@corvanta/shared/src/meal-plans/macroSplit';
import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import type { PlanAssistantAnswer } from '@corvanta/shared/src/meal-plans/mealPlanAnswers';
import type { MealPlanDocument, MealPlanMeal } from '@corvanta/shared/src/meal-plans/MealPlanDocument';
import { withChange } from '@corvanta/shared/src/meal-plans/planChanges';
import { leftOutFor, planEater } from '@corvanta/shared/src/meal-plans/planEater';
import { inTransaction } from '../inTransaction.ts';
import { choosePhoto } from '../recipes/choosePhoto.ts';
import { openRecipeBox } from '../recipes/recipeBox.ts';
import { getRecipeLibrary } from '../recipes/recipeLibrary.ts';
import { type Speaker, speakerFor } from '../spanish/speakerFor.ts';
import { toSpanishFood } from '../spanish/toEnglishFood.ts';
import { toEnglishWish } from '../spanish/toEnglishWish.ts';
import { openSyncRows } from '../sync/syncRows.ts';
import { eaterOf, plannedRecipe, suits } from './eaters.ts';
import { type FillOptions, fillPlan, isFilled } from './fillPlan.ts';
import { openPlanStore } from './planStore.ts';
import { isKnownDiet, readPlanChange } from './readPlanChange.ts';
import { type PlanWishes, readWishes } from './readWishes.ts';
import { writeMissingRecipes } from './writeMissingRecipes.ts';

const NOBODY = { diets: [], avoidAllergens: [], avoidFoods: [] };

/** Whether leaving it out changes anything. */
export const isFood = (name: string): boolean =>
  getRecipeLibrary().some((recipe) => !suits(recipe, { ...NOBODY, avoidFoods: [name] }));

/** Fills people's plans with meals, and makes and changes plans by what they write. */
export function openPlanner(context: ServerContext, { t, language }: Speaker = speakerFor(undefined)) {
  const store = openPlanStore(context);
  const rows = openSyncRows(context);
  const recipeBox = openRecipeBox(context);

  /** Fills a plan for this person, with their own recipes and everybody's. */
  function fill(userId: string, plan: MealPlanDocument, options: FillOptions & { writesNew?: boolean }) {
    const profile = rows.readAll(userId, 'dietary_profiles').find(({ isActive }) => isActive);
    const target = rows.readAll(userId, 'nutrition_targets').find(({ isActive }) => isActive);
    const known = [...recipeBox.listOwn(userId), ...getRecipeLibrary()];
    const eater = eaterOf(profile, plan.preferences);
    const written = (options.writesNew ? writeMissingRecipes(plan, known, eater) : []).map((recipe) =>
      recipeBox.save(userId, { ...recipe, recipeId: randomUUID(), mediaAssets: [choosePhoto(recipe)] }),
    );
    const filled = fillPlan(plan, [...written, ...known], eater, options, {
      targets: targetsFromNutritionTarget(target) ?? USUAL_TARGETS,
      t,
    });
    return { ...filled, generatedRecipeCount: written.length };
  }

  const nameFood = (food: Phrase) => {
    const name = t(food);
    return ((language === 'es' && name === food.source && toSpanishFood(name)) || name).toLowerCase();
  };

  const readChange = (words: string) =>
    readPlanChange(language === 'es' ? toEnglishWish(words) : words, isFood);

  /** What a plan was made without, such as "pork, onions and gluten". */
  const leftOut = (userId: string, { preferences }: MealPlanDocument) => {
    const profile = rows.readAll(userId, 'dietary_profiles').find(({ isActive }) => isActive);
    const foods = leftOutFor(planEater(profile, preferences)).map(nameFood);
    return new Intl.ListFormat(language).format(foods);
  };

  const MUCH_VARIETY = { replace: 'ALL', optionsPerMeal: 2, varietyBias: 1 } as const;

  function makePlan(userId: string, wishes: PlanWishes, avoidFoods: readonly string[]): PlanAssistantAnswer {
    const known = wishes.diets.filter(isKnownDiet);
    const { preferences } = readChange(wishes.rest) ?? {};
    const left = [
      ...wishes.diets.filter((diet) => !known.includes(diet)),
      ...(preferences ? [] : [wishes.rest]),
    ].filter(Boolean);
    const begun = createMealPlan({
      mealPlanId: randomUUID(),
      name: t('A plan made for you'),
      dayCount: wishes.days,
      createdBy: 'CLAUDE',
      preferences: {
        diets: [...known, ...(preferences?.diets ?? [])],
        avoidFoods: [...avoidFoods, ...(preferences?.avoidFoods ?? [])],
        maxPrepMinutes: wishes.maxMinutes ?? preferences?.maxPrepMinutes ?? null,
        ...(wishes.mealsPerDay && { mealTemplate: [], mealsPerDay: wishes.mealsPerDay }),
      },
      targets: wishes.kcal
        ? targetsFromSplit(wishes.kcal, { proteinPct: 30, carbPct: 40, fatPct: 30 })
        : null,
    });
    const { plan, filledMealCount, warnings } = fill(userId, begun, MUCH_VARIETY);
    const { mealPlanId } = store.follow(userId, plan);
    const foods = leftOut(userId, plan);
    const done = foods
      ? t('Planned {count} meals without {foods}.', { count: filledMealCount, foods })
      : t('Planned {count} meals.', { count: filledMealCount });
    const unmet =
      left.length > 0 ? t("I couldn't take this into account: {wishes}.", { wishes: left.join(', ') }) : '';
    return { mealPlanId, message: [done, ...warnings, unmet].filter(Boolean).join(' ') };
  }

  /** Gives other dishes to the meals that a wish is about. Those that people chose or measured themselves stay. */
  function changePlan(userId: string, plan: MealPlanDocument, words: string): PlanAssistantAnswer {
    const { mealPlanId } = plan;
    const change = readChange(words);
    if (!change) {
      const message = t(
        'I didn\'t understand "{words}", so your plan is as it was. I can make it more varied, quicker to cook or vegetarian, or leave a food out.',
        { words },
      );
      return { mealPlanId, message, isUnchanged: true };
    }
    const { diets = [], avoidFoods = [], maxPrepMinutes } = change.preferences;
    const changed = withChange(plan, {
      preferences: {
        ...plan.preferences,
        ...(maxPrepMinutes && { maxPrepMinutes }),
        diets: [...(plan.preferences.diets ?? []), ...diets],
        avoidFoods: [...(plan.preferences.avoidFoods ?? []), ...avoidFoods],
      },
    });
    const eater = eaterOf(undefined, changed.preferences);
    const fits = ({ options }: MealPlanMeal) =>
      options
        .flatMap(({ items }) => items)
        .every(({ snapshotKey }) => {
          const recipe = plan.library.recipes[snapshotKey ?? ''];
          return !recipe || suits(plannedRecipe(recipe), eater);
        });
    const mealIds = plan.days
      .flatMap(({ meals }) => meals)
      .filter((meal) => isFilled(meal) && (change.isVaried || !fits(meal)))
      .map(({ id }) => id);
    const filled = fill(userId, changed, { ...MUCH_VARIETY, mealIds });
    store.save(userId, filled.plan);
    const done = t('Changed {count} meals. Those that you chose yourself stayed.', {
      count: filled.filledMealCount,
    });
    return { mealPlanId, message: [done, ...filled.warnings].join(' ') };
  }

  return {
    fill,

    /**
     * The sheet in the meal plans and the assistant's conversation both ask this. A new plan does without `avoidFoods`,
     * in English.
     */
    ask(
      userId: string,
      request: string,
      mealPlanId: string | undefined,
      avoidFoods: readonly string[] = [],
    ): PlanAssistantAnswer {
      const wishes = readWishes(request);
      const { change } = wishes;
      return inTransaction(context, () =>
        change === null
          ? makePlan(userId, wishes, avoidFoods)
          : changePlan(userId, store.require(userId, mealPlanId ?? ''), change),
      );
    },
  };
}
