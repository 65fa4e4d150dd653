import type { NutritionTarget } from '../nutrition/NutritionTarget.ts';
import { isRecord } from '../../utils/isRecord.ts';
import { type BodyInputs, goalOf, planForInputs } from './bodyInputs.ts';
import { isAmount } from './goalProfile.ts';
import {
  ATWATER,
  defaultFatPerKg,
  defaultProteinPerKg,
  type MacroPlan,
  type MacroPreset,
  MACRO_PRESETS,
  MOST_OFF,
  planForCalories,
  withKcal,
} from './macroPlan.ts';
import { type MacroField, rebalanceMacros } from './rebalanceMacros.ts';
import { macroWeightKg } from './weightAdvice.ts';

/** How a day's energy is split: in a usual way, or in the person's own, which was made for an energy. */
export type SplitChoice = MacroPreset | { own: MacroPlan; forKcal: number };

/** The day's energy follows from the body and the pace. An own split keeps its proportions when they change. */
export function planWithSplit(inputs: BodyInputs, split: SplitChoice): MacroPlan {
  if (typeof split === 'string') return planForInputs(inputs, split);
  const share = planForInputs(inputs).kcal / split.forKcal;
  const { proteinG, carbG, fatG } = split.own;
  const plan =
    share === 1
      ? split.own
      : withKcal({
          proteinG: Math.round(proteinG * share),
          carbG: Math.round(carbG * share),
          fatG: Math.round(fatG * share),
        });
  return { ...plan, kcal: inputs.ownKcal ?? plan.kcal };
}

/** The split after the person has chosen one macro's grams. */
export function splitWithGrams(
  inputs: BodyInputs,
  split: SplitChoice,
  field: MacroField,
  grams: number,
): SplitChoice {
  const forKcal = planForInputs(inputs).kcal;
  const plan = planWithSplit(inputs, split);
  return { own: rebalanceMacros(plan, field, grams, macroWeightKg(inputs), forKcal), forKcal };
}

/** Grams that rounding may have moved since a target was saved. */
const ROUNDED = 3;

/** How a saved target was split, since it keeps no more than its grams. */
export function splitOfTarget(target: NutritionTarget | null | undefined, inputs: BodyInputs): SplitChoice {
  const { dailyKcal, proteinG, carbG, fatG } = target ?? {};
  if (!dailyKcal || !proteinG || !fatG) return 'balanced';
  const own = withKcal({ proteinG, carbG: carbG ?? 0, fatG });
  // So much protein is no way to eat, but heavy people were once given it as "Balanced".
  if (own.carbG * ATWATER.carb < 0.15 * own.kcal && own.fatG * ATWATER.fat < 0.5 * own.kcal)
    return 'balanced';
  const isSame = (preset: MacroPreset) => {
    const plan = planForCalories({
      kcal: dailyKcal,
      weightKg: macroWeightKg(inputs),
      proteinPerKg: defaultProteinPerKg(goalOf(inputs)),
      fatPerKg: defaultFatPerKg(),
      preset,
    });
    return (['proteinG', 'carbG', 'fatG'] as const).every(
      (field) => Math.abs(plan[field] - own[field]) <= ROUNDED,
    );
  };
  // A coach may have set other calories and left the grams. Then only their proportions count.
  const isFor = Math.abs(own.kcal - dailyKcal) <= MOST_OFF * dailyKcal;
  return MACRO_PRESETS.find(({ key }) => isSame(key))?.key ?? { own, forKcal: isFor ? dailyKcal : own.kcal };
}

/** A stored choice, or undefined when it makes no sense. */
export function readSplitChoice(stored: unknown): SplitChoice | undefined {
  const preset = MACRO_PRESETS.find(({ key }) => key === stored)?.key;
  if (preset || !isRecord(stored) || !isRecord(stored.own)) return preset;
  const { proteinG, carbG, fatG } = stored.own;
  if (!isAmount(proteinG) || !isAmount(carbG) || !isAmount(fatG) || !isAmount(stored.forKcal))
    return undefined;
  return stored.forKcal > 0
    ? { own: withKcal({ proteinG, carbG, fatG }), forKcal: stored.forKcal }
    : undefined;
}
