import type { MealSlotEnum } from '../../api/valueSets/mealSlotEnum.generated.ts';
import { type Phrase, phrase, phraseFromData } from '../../localization/phrase.ts';
import { mealSlotLabel } from '../nutrition/mealSlots.ts';
import { distribute } from './distribute.ts';
import type { MealTemplateRow, PlanTargets } from './MealPlanDocument.ts';
import { enabledMeals, normalizeShares } from './mealTemplate.ts';

export interface MealBudget {
  id: string;
  slot: MealSlotEnum;
  name: Phrase;
  sharePct: number;
  locked: boolean;
  targets: PlanTargets;
}

/** What a meal of the template is called. One of no time of the day is a meal all the same. */
export function rowName({ slot, name }: Pick<MealTemplateRow, 'slot' | 'name'>): Phrase {
  if (name) return phraseFromData(name);
  return slot === 'CUSTOM' ? phrase('Meal') : mealSlotLabel(slot);
}

/** Each meal's part of a day's targets. */
export function mealBudgets(rows: readonly MealTemplateRow[], targets: PlanTargets | null): MealBudget[] {
  const meals = enabledMeals(normalizeShares(rows));
  const shares = meals.map(({ sharePct }) => sharePct);
  const share = (total: number | null | undefined) => distribute(shares, Math.round(total ?? 0));
  const kcal = share(targets?.kcal);
  const protein = share(targets?.proteinG);
  const carbs = share(targets?.carbG);
  const fat = share(targets?.fatG);
  const fiber = targets?.fiberG ? share(targets.fiberG) : [];
  return meals.map(({ id, slot, name, sharePct, locked }, place) => ({
    id,
    slot,
    name: rowName({ slot, name }),
    sharePct,
    locked,
    targets: {
      kcal: kcal[place] ?? 0,
      proteinG: protein[place] ?? 0,
      carbG: carbs[place] ?? 0,
      fatG: fat[place] ?? 0,
      fiberG: fiber[place] ?? null,
      nutritionTargetId: targets?.nutritionTargetId ?? null,
      capturedAt: targets?.capturedAt ?? null,
    },
  }));
}
