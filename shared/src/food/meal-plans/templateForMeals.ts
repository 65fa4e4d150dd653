import type { MealSlotEnum } from '../../api/valueSets/mealSlotEnum.generated.ts';
import { clamp } from '../../utils/clamp.ts';
import type { MealTemplateRow } from './MealPlanDocument.ts';
import { DEFAULT_MEAL_TEMPLATE, MAX_TEMPLATE_MEALS, normalizeShares } from './mealTemplate.ts';

type Meal = readonly [slot: MealSlotEnum, sharePct: number, name?: string];

const MORNING: Meal = ['SNACK', 10, 'Morning snack'];
const AFTERNOON: Meal = ['SNACK', 10, 'Afternoon snack'];
const EVENING: Meal = ['SNACK', 10, 'Evening snack'];

/** The meals of those who have one, two, three … a day, as the day brings them. */
const DAYS: readonly (readonly Meal[])[] = [
  [['DINNER', 100]],
  [
    ['LUNCH', 45],
    ['DINNER', 55],
  ],
  [
    ['BREAKFAST', 30],
    ['LUNCH', 35],
    ['DINNER', 35],
  ],
  DEFAULT_MEAL_TEMPLATE.map(({ slot, sharePct }) => [slot, sharePct] as const),
  [['BREAKFAST', 25], MORNING, ['LUNCH', 30], AFTERNOON, ['DINNER', 25]],
  [['BREAKFAST', 20], MORNING, ['LUNCH', 25], AFTERNOON, ['DINNER', 25], EVENING],
];

/** The template of a new plan for somebody who has so many meals a day, without those that they skip. */
export function templateForMeals(
  mealsPerDay: number | null | undefined,
  skipped: readonly MealSlotEnum[] = [],
): MealTemplateRow[] {
  const count = clamp(Math.trunc(mealsPerDay || DEFAULT_MEAL_TEMPLATE.length), 1, MAX_TEMPLATE_MEALS);
  const known = DAYS[count - 1] ?? DAYS.at(-1) ?? [];
  const more = Array.from({ length: count - known.length }, (): Meal => ['SNACK', 5]);
  const meals = [...known, ...more].filter(([slot]) => !skipped.includes(slot));
  return normalizeShares(
    meals.map(([slot, sharePct, name], place) => ({
      id: `${slot.toLowerCase()}-${place}`,
      slot,
      sharePct,
      name: name ?? null,
    })),
  );
}
