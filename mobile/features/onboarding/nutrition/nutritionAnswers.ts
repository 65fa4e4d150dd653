import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { DEFAULT_MEAL_DIET_KEY, MEAL_DIETS } from '@corvanta/shared/src/food/nutrition/dietOptions.table';
import { FASTING_PLANS } from '@corvanta/shared/src/food/nutrition/fasting/fastingPlans';
import { MEALS_PER_DAY } from '#/features/food/dietary-profile/mealPlannerDefaults';
import { FASTING_REMINDERS, type FastingReminder } from '#/features/notifications/reminders/fastingReminders';

/** What a person answers about their eating, besides what their target follows from. */
export interface NutritionAnswers {
  additionalGoals: string[];
  mealsPerDay: number;
  /** The usual first meal. */
  eatStartHour: number;
  eatStartMin: number;
  /** The usual last meal. */
  eatEndHour: number;
  eatEndMin: number;
  /** Null until it is answered. */
  wantsFasting: boolean | null;
  /** Hours without food. */
  fastingPlan: number;
  /** The end of the plan's eating window. Null means the usual last meal. */
  planEatEndMinutes: number | null;
  fastingNotify: FastingReminder;
  /** "home", "delivery", "out". */
  eatPlaces: string[];
  diet: string;
  avoidances: string[];
  /** Foods that are not offered, as the person wrote them. */
  customAvoidances: string[];
  water: string | null;
  personalizingSeen: boolean;
}

export const createNutritionAnswers = (): NutritionAnswers => ({
  additionalGoals: [],
  mealsPerDay: 3,
  eatStartHour: 9,
  eatStartMin: 0,
  eatEndHour: 21,
  eatEndMin: 0,
  wantsFasting: null,
  fastingPlan: 16,
  planEatEndMinutes: null,
  fastingNotify: 'both',
  eatPlaces: [],
  diet: DEFAULT_MEAL_DIET_KEY,
  avoidances: [],
  customAvoidances: [],
  water: null,
  personalizingSeen: false,
});

/** Stored answers, as far as they make sense. One bad answer costs that answer alone. */
export function readNutritionAnswers(stored: unknown): NutritionAnswers {
  const fresh = createNutritionAnswers();
  if (!isRecord(stored)) return fresh;
  const whole = (
    name: 'mealsPerDay' | `eat${'Start' | 'End'}${'Hour' | 'Min'}`,
    low: number,
    high: number,
  ) => {
    const value = stored[name];
    return Number.isInteger(value) ? clamp(value as number, low, high) : fresh[name];
  };
  const end = stored.planEatEndMinutes;
  return {
    additionalGoals: toTexts(stored.additionalGoals),
    mealsPerDay: whole('mealsPerDay', MEALS_PER_DAY.min, MEALS_PER_DAY.max),
    eatStartHour: whole('eatStartHour', 0, 23),
    eatStartMin: whole('eatStartMin', 0, 59),
    eatEndHour: whole('eatEndHour', 0, 23),
    eatEndMin: whole('eatEndMin', 0, 59),
    wantsFasting: typeof stored.wantsFasting === 'boolean' ? stored.wantsFasting : null,
    fastingPlan: FASTING_PLANS.find(({ fast }) => fast === stored.fastingPlan)?.fast ?? fresh.fastingPlan,
    planEatEndMinutes: Number.isInteger(end) ? clamp(end as number, 0, 1439) : null,
    fastingNotify:
      FASTING_REMINDERS.find((reminder) => reminder === stored.fastingNotify) ?? fresh.fastingNotify,
    eatPlaces: toTexts(stored.eatPlaces),
    diet: MEAL_DIETS.find(({ key }) => key === stored.diet)?.key ?? fresh.diet,
    avoidances: toTexts(stored.avoidances),
    customAvoidances: toTexts(stored.customAvoidances),
    water: typeof stored.water === 'string' ? stored.water : null,
    personalizingSeen: stored.personalizingSeen === true,
  };
}

const toTexts = (list: unknown) =>
  Array.isArray(list) ? list.filter((item) => typeof item === 'string') : [];
