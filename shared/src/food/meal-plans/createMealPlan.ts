/*
 * Builds new plans, copies of plans, and empty days and meals. createMealPlan settles the
 * preferences first, because emptyDay takes its meals from them through defaultMealsForDay and
 * emptyMeal. duplicatePlan starts from an existing plan and gives its meals new ids through
 * copyMeal. Both read the time once, so that createdAt and updatedAt begin equal.
 */
import type { MealSlotEnum } from '../../api/valueSets/mealSlotEnum.generated.ts';
import { clamp } from '../../utils/clamp.ts';
import { isYmd } from '../../utils/localDay.ts';
import { copyMeal } from './copyMeal.ts';
import { MAX_MEALS_PER_DAY, MAX_PLAN_DAYS, MEAL_PLAN_SCHEMA_VERSION } from './limits.ts';
import type {
  MealPlanDay,
  MealPlanDocument,
  MealPlanMeal,
  MealPlanOrigin,
  MealPlanPreferences,
  PlanTargets,
} from './MealPlanDocument.ts';
import {
  DEFAULT_MEAL_PLAN_PREFERENCES,
  enabledMeals,
  preferencesWithTemplate,
  templateOf,
} from './mealTemplate.ts';
import { newMealPlanId } from './newMealPlanId.ts';
import { emptyOption } from './parts/parseDays.ts';

interface NewPlan {
  /** A UUID, since it is a record of its own. */
  mealPlanId: string;
  name?: string;
  dayCount?: number;
  startDate?: string | null;
  preferences?: MealPlanPreferences;
  targets?: PlanTargets | null;
  createdBy?: MealPlanOrigin['createdBy'];
  source?: string | null;
}

/**
 * A blank name becomes "My week", and a start date that isYmd turns down becomes null. The day
 * count loses its fraction and is then held to the limits, so 0 still gives one day.
 */
export function createMealPlan(
  {
    mealPlanId,
    name,
    dayCount = 7,
    startDate,
    targets = null,
    createdBy = 'USER',
    source = null,
    ...input
  }: NewPlan,
  now = new Date(),
): MealPlanDocument {
  // What is given wins over the defaults, even a key that is set to undefined. The template is
  // then read from the merged wishes and stored with them, so that the plan's days and its
  // preferences come from the same rows.
  const wishes = { ...DEFAULT_MEAL_PLAN_PREFERENCES, ...input.preferences };
  const preferences = preferencesWithTemplate(wishes, templateOf(wishes));
  const createdAt = now.toISOString();
  return {
    mealPlanId,
    schemaVersion: MEAL_PLAN_SCHEMA_VERSION,
    name: name?.trim() || 'My week',
    notes: null,
    startDate: isYmd(startDate) ? startDate : null,
    repeat: 'NONE',
    isActive: true,
    visibility: 'PRIVATE',
    dietTags: [],
    days: Array.from({ length: clamp(Math.trunc(dayCount), 1, MAX_PLAN_DAYS) }, (_value, dayIndex) =>
      emptyDay(dayIndex, preferences),
    ),
    library: { recipes: {}, foods: {} },
    targets,
    preferences,
    origin: { createdBy, source, duplicatedFromMealPlanId: null },
    createdAt,
    updatedAt: createdAt,
  };
}

interface Copied {
  mealPlanId: string;
  name?: string;
  startDate?: string | null;
}

/** A plan of one's own with the same food: not followed, not begun, nothing eaten. */
export function duplicatePlan(
  plan: MealPlanDocument,
  { mealPlanId, name, startDate }: Copied,
  now = new Date(),
): MealPlanDocument {
  // What is not replaced below, such as the library, targets and preferences, stays the same
  // object in both plans, so neither may be changed in place. The copied items keep their snapshot
  // keys and find their recipes and foods in that shared library.
  const createdAt = now.toISOString();
  return {
    ...plan,
    mealPlanId,
    name: name?.trim() || `${plan.name} (copy)`,
    startDate: isYmd(startDate) ? startDate : null,
    isActive: false,
    days: plan.days.map((day) => ({ ...day, meals: day.meals.map((meal) => copyMeal(meal)) })),
    origin: { ...plan.origin, duplicatedFromMealPlanId: plan.mealPlanId },
    createdAt,
    updatedAt: createdAt,
  };
}

type TemplateMeal = Pick<MealPlanMeal, 'slot' | 'customName' | 'time'>;

/** The meals of a new day. */
export function defaultMealsForDay(preferences: MealPlanPreferences): TemplateMeal[] {
  // Disabled rows go before the cut, so they use up none of the day's places.
  const rows = enabledMeals(templateOf(preferences)).slice(0, MAX_MEALS_PER_DAY);
  return rows.map(({ slot, name, time }) => ({ slot, customName: name, time }));
}

export const emptyMeal = (
  slot: MealSlotEnum,
  order: number,
  { customName = null, time = null }: Partial<TemplateMeal> = {},
): MealPlanMeal => {
  // The only option is also the selected one, and the meal's items are its very array, so readers
  // of either see the same food.
  const option = emptyOption();
  return {
    id: newMealPlanId(),
    slot,
    customName,
    time,
    order,
    options: [option],
    selectedOptionId: option.id,
    items: option.items,
    notes: null,
    logged: null,
  };
};

/**
 * A meal's place in the template becomes its order, counted from 0.
 */
export const emptyDay = (dayIndex: number, preferences: MealPlanPreferences): MealPlanDay => ({
  dayIndex,
  label: null,
  notes: null,
  targets: null,
  meals: defaultMealsForDay(preferences).map((meal, order) => emptyMeal(meal.slot, order, meal)),
});
