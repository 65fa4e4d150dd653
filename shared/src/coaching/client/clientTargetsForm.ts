import { type Phrase, phrase } from '../../localization/phrase.ts';
import {
  convertBodyWeightFromKg,
  formatBodyWeightValue,
  getBodyWeightInputBounds,
  isValidBodyWeightKg,
  parseBodyWeightInput,
} from '../../training/measurements/bodyWeight.ts';
import type { NutritionTarget } from '../../food/nutrition/NutritionTarget.ts';
import { ATWATER } from '../../food/nutrition-target/macroPlan.ts';
import { getEnergyUnitLabel } from '../../units/energyUnit.ts';
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import { numberText, wholeText } from '../../units/numberText.ts';
import { readAmount } from '../../units/readAmount.ts';
import type { ClientTargets, ClientTargetsUpdate } from './ClientTargets.ts';
import { formatCoachBodyWeight } from './formatCoachBodyWeight.ts';

/** Everything as it is typed. */
export interface ClientTargetsForm {
  weightGoal: string;
  dailyKcal: string;
  proteinG: string;
  carbG: string;
  fatG: string;
}

export const CLIENT_TARGET_LIMITS = { dailyKcal: 10_000, macroG: 1500 } as const;

const NUTRITION = ['dailyKcal', 'proteinG', 'carbG', 'fatG'] as const;

const amountText = (value: number | null | undefined) =>
  value === null || value === undefined || !Number.isFinite(value)
    ? ''
    : numberText(value, { minimumFractionDigits: 0, maximumFractionDigits: 1, useGrouping: false });

export const clientTargetsFormValues = (
  { weightGoalKg, nutritionTarget }: ClientTargets,
  system: MeasurementSystem,
): ClientTargetsForm => ({
  weightGoal: formatBodyWeightValue(weightGoalKg, system, { fallback: '' }),
  dailyKcal: amountText(nutritionTarget?.dailyKcal),
  proteinG: amountText(nutritionTarget?.proteinG),
  carbG: amountText(nutritionTarget?.carbG),
  fatG: amountText(nutritionTarget?.fatG),
});

const isSameText = (one: string, other: string) => one.trim() === other.trim();

/** What to send, or what keeps it from being sent. What was only opened is stored as it was, unrounded. */
export function clientTargetsUpdateRequest(
  targets: ClientTargets,
  form: ClientTargetsForm,
  system: MeasurementSystem,
): { request: ClientTargetsUpdate } | { problem: Phrase } {
  const current = clientTargetsFormValues(targets, system);
  const { nutritionTarget } = targets;
  const request: ClientTargetsUpdate = {
    weightGoalKg: targets.weightGoalKg ?? null,
    expectedUpdatedAt: targets.updatedAt ?? null,
  };
  if (!isSameText(form.weightGoal, current.weightGoal)) {
    const kilograms = form.weightGoal.trim()
      ? parseBodyWeightInput({ input: form.weightGoal, measurementSystem: system })
      : null;
    if (form.weightGoal.trim() && !isValidBodyWeightKg(kilograms)) {
      const unit = system === 'imperial' ? 'lb' : 'kg';
      const bounds = getBodyWeightInputBounds(system);
      return {
        problem: phrase('Enter a goal weight between {minimum} and {maximum} {unit}.', { ...bounds, unit }),
      };
    }
    request.weightGoalKg = kilograms;
  }
  if (NUTRITION.every((name) => isSameText(form[name], current[name]))) return { request };

  const amountOf = (name: (typeof NUTRITION)[number]) =>
    isSameText(form[name], current[name])
      ? (nutritionTarget?.[name] ?? null)
      : readAmount(form[name], { isWhole: name === 'dailyKcal' });
  const [dailyKcal, proteinG, carbG, fatG] = [
    amountOf('dailyKcal'),
    amountOf('proteinG'),
    amountOf('carbG'),
    amountOf('fatG'),
  ];
  if (dailyKcal === null || proteinG === null || carbG === null || fatG === null) {
    return { problem: phrase('Enter daily calories and all three macros to set a nutrition target.') };
  }
  if (dailyKcal <= 0 || dailyKcal > CLIENT_TARGET_LIMITS.dailyKcal) {
    return { problem: phrase('Daily calories must be more than zero.') };
  }
  if (Math.max(proteinG, carbG, fatG) > CLIENT_TARGET_LIMITS.macroG) {
    return {
      problem: phrase('Keep each macro under {max} g.', { max: wholeText(CLIENT_TARGET_LIMITS.macroG) }),
    };
  }
  request.nutritionTarget = {
    programMode: 'MANUAL',
    goalType: nutritionTarget?.goalType ?? 'MAINTAIN',
    // The pace belongs to the calories that it was worked out with.
    targetRatePctBWPerWeek:
      dailyKcal === nutritionTarget?.dailyKcal ? (nutritionTarget.targetRatePctBWPerWeek ?? null) : null,
    dailyKcal,
    proteinG,
    carbG,
    fatG,
  };
  return { request };
}

/** What the three macros come to. */
export function macroEnergyKcal(form: Pick<ClientTargetsForm, 'proteinG' | 'carbG' | 'fatG'>): number | null {
  const [protein, carb, fat] = [form.proteinG, form.carbG, form.fatG].map((grams) => readAmount(grams));
  if (protein == null || carb == null || fat == null) return null;
  return Math.round(protein * ATWATER.protein + carb * ATWATER.carb + fat * ATWATER.fat);
}

interface WeightTarget {
  weightGoalKg?: number | null | undefined;
  weightGoalStartKg?: number | null | undefined;
  currentWeightKg?: number | null | undefined;
}

/** Closer than a scale shows. */
const REACHED = 0.05;

export function summarizeWeightTarget(
  { weightGoalKg, weightGoalStartKg, currentWeightKg }: WeightTarget,
  system: MeasurementSystem,
) {
  if (weightGoalKg == null) return null;
  const format = (kilograms: number | null | undefined) =>
    kilograms == null ? null : formatCoachBodyWeight(kilograms, system);
  const left = currentWeightKg == null ? null : Math.abs(currentWeightKg - weightGoalKg);
  return {
    goal: formatCoachBodyWeight(weightGoalKg, system),
    current: format(currentWeightKg),
    start: format(weightGoalStartKg),
    remaining:
      left === null
        ? null
        : convertBodyWeightFromKg(left, system) < REACHED
          ? phrase('At goal weight')
          : phrase('{weight} to go', { weight: formatCoachBodyWeight(left, system) }),
  };
}

type Macros = Pick<NutritionTarget, 'proteinG' | 'carbG' | 'fatG'>;

export const MACRO_LABELS = {
  Protein: phrase('Protein'),
  Carbs: phrase('Carbs'),
  Fat: phrase('Fat'),
} as const;

export function summarizeNutritionTarget(
  target: NutritionTarget | null | undefined,
  system: MeasurementSystem,
) {
  if (target?.dailyKcal == null) return null;
  const macro = (label: keyof typeof MACRO_LABELS, grams: number | null | undefined) => ({
    label,
    value: `${Math.round(grams ?? 0)} g`,
  });
  return {
    calories: `${wholeText(target.dailyKcal)} ${getEnergyUnitLabel(system)}`,
    macros: [macro('Protein', target.proteinG), macro('Carbs', target.carbG), macro('Fat', target.fatG)],
  };
}

/** Which share of the energy comes from each, in whole percent that add up to 100. */
export function calorieSplit({ proteinG, carbG, fatG }: Macros) {
  const energy = [
    Math.max(0, proteinG ?? 0) * ATWATER.protein,
    Math.max(0, carbG ?? 0) * ATWATER.carb,
    Math.max(0, fatG ?? 0) * ATWATER.fat,
  ];
  const total = energy.reduce((sum, one) => sum + one, 0);
  if (total === 0) return null;
  const exact = energy.map((one) => (one / total) * 100);
  const shares = exact.map(Math.floor);
  const missing = 100 - shares.reduce((sum, one) => sum + one, 0);
  const byRest = exact
    .map((share, place) => ({ place, rest: share - Math.floor(share) }))
    .toSorted((one, other) => other.rest - one.rest);
  for (const { place } of byRest.slice(0, missing)) shares[place] = (shares[place] ?? 0) + 1;
  const [protein = 0, carbs = 0, fat = 0] = shares;
  return { protein, carbs, fat };
}
