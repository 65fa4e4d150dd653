import { isAlike } from '../../utils/isAlike.ts';
import { joinFields, joinItems } from '../../utils/joinChanges.ts';
import { mergeChanges, mergeFields } from '../../utils/mergeFields.ts';
import type {
  MealPlanDocument,
  MealPlanMeal,
  MealPlanOption,
  MealPlanPreferences,
} from './MealPlanDocument.ts';
import { mealPlanOnCurrentCycle } from './mealPlanOnCurrentCycle.ts';
import { collectGarbage, renumber, settleOptions, timeOfChange } from './planChanges.ts';

type Plan = MealPlanDocument;

interface PlacedMeal {
  dayIndex: number;
  meal: MealPlanMeal;
}

/**
 * Joins what two devices did to one plan since it was the same on both: a meal that one logs and another one that the
 * other fills both count. Where they changed the same, the plan that was sent decides.
 */
export function mergeMealPlans(...versions: [Plan, Plan, Plan]): MealPlanDocument {
  // A device that begins the next round takes away what was eaten in the last one, and nothing of this one.
  const begun = versions.map(({ startDate }) => startDate ?? '').reduce((a, b) => (a > b ? a : b));
  const onRound = (plan: Plan) => mealPlanOnCurrentCycle(plan, begun);
  const [before, stored, sent] = [onRound(versions[0]), onRound(versions[1]), onRound(versions[2])];
  const [known, there, here] = [placeMeals(before), placeMeals(stored), placeMeals(sent)];
  const settle = (id: string) => {
    const [old, theirs, ours] = [known.get(id), there.get(id), here.get(id)];
    if (!theirs || !ours) {
      const left = theirs ?? ours;
      // Whoever changed a meal that the other one removed still wants it.
      return left && !isAlike(old, left) ? left : [];
    }
    const { dayIndex } = old?.dayIndex === ours.dayIndex ? theirs : ours;
    const meal = mergeFields(old?.meal, theirs.meal, ours.meal);
    const options = joinParts(old?.meal.options, ours.meal.options, theirs.meal.options, joinOption);
    return { dayIndex, meal: settleOptions(meal, options) };
  };
  const isReordered = !isAlike([...known.keys()], [...here.keys()]);
  const [first, second] = isReordered ? [here, there] : [there, here];
  const meals = [...new Set([...first.keys(), ...second.keys()])].flatMap(settle);

  const { days } = before.days.length === sent.days.length ? stored : sent;
  return collectGarbage({
    ...mergeFields(before, stored, sent),
    preferences: joinPreferences(before.preferences, stored.preferences, sent.preferences),
    days: days.map((day, dayIndex) => ({
      ...mergeFields(before.days[dayIndex], stored.days[dayIndex] ?? day, sent.days[dayIndex] ?? day),
      meals: renumber(meals.flatMap((placed) => (placed.dayIndex === dayIndex ? placed.meal : []))),
    })),
    library: {
      recipes: { ...stored.library.recipes, ...sent.library.recipes },
      foods: { ...stored.library.foods, ...sent.library.foods },
    },
    updatedAt: timeOfChange(stored.updatedAt, sent.updatedAt),
  });
}

interface Part {
  id: string;
  order: number;
}

/** A part's number follows from its neighbours, and is nobody's change. */
const isUnchanged = <Some extends Part>(old: Some | undefined, now: Some) =>
  old !== undefined && isAlike({ ...old, order: 0 }, { ...now, order: 0 });

/** Whatever is new on either side, without what one of them took out, unless the other one changed it. */
const joinParts = <Some extends Part>(
  before: readonly Some[] | undefined,
  ours: readonly Some[],
  theirs: readonly Some[],
  join: (old: Some | undefined, mine: Some, other: Some) => Some,
): Some[] =>
  renumber(
    joinItems(before, ours, theirs, {
      nameOf: ({ id }) => id,
      join,
      outlivesRemoval: (old, left) => !isUnchanged(old, left),
    }),
  );

/** An item comes from one side: its amount and its unit belong together. */
const joinOption = (
  old: MealPlanOption | undefined,
  mine: MealPlanOption,
  other: MealPlanOption,
): MealPlanOption => ({
  ...joinFields(old, mine, other),
  items: joinParts(old?.items, mine.items, other.items, (was, one, another) =>
    isUnchanged(was, one) ? another : one,
  ),
});

/** What somebody can't or won't eat adds up. The meals' shares belong together, so that one side's count. */
const joinPreferences = (
  before: MealPlanPreferences,
  stored: MealPlanPreferences,
  sent: MealPlanPreferences,
): MealPlanPreferences => ({
  ...(isAlike(before, sent) ? stored : sent),
  ...Object.fromEntries(
    (['diets', 'avoidAllergens', 'avoidFoods'] as const).flatMap((name) => {
      const joined = mergeChanges(before[name], stored[name], sent[name]);
      return joined ? [[name, joined]] : [];
    }),
  ),
});

/** Where each meal stands. Its number is left out, since it changes with the meals before it. */
const placeMeals = ({ days }: MealPlanDocument) =>
  new Map<string, PlacedMeal>(
    days.flatMap(({ meals }, dayIndex) =>
      meals.map((meal) => [meal.id, { dayIndex, meal: { ...meal, order: 0 } }] as const),
    ),
  );
