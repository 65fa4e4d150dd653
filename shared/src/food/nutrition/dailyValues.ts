import type { NutritionTarget } from './NutritionTarget.ts';

/** How much of each nutrient a day should have. */
export interface DailyValues {
  /** Whether they follow from the person's own plan. */
  personalized: boolean;
  kcal: number;
  fatG: number;
  saturatedFatG: number;
  cholesterolMg: number;
  sodiumMg: number;
  carbG: number;
  fiberG: number;
  /** Labels name none. */
  proteinG: number | null;
  vitaminDUg: number;
  calciumMg: number;
  ironMg: number;
  potassiumMg: number;
}

/** What nutrition labels in the US reckon with. */
export const FDA_DAILY_VALUES: DailyValues = {
  personalized: false,
  kcal: 2000,
  fatG: 78,
  saturatedFatG: 20,
  cholesterolMg: 300,
  sodiumMg: 2300,
  carbG: 275,
  fiberG: 28,
  proteinG: null,
  vitaminDUg: 20,
  calciumMg: 1300,
  ironMg: 18,
  potassiumMg: 4700,
};

/** The daily values that fit a person's plan. What the plan leaves open grows with its energy. */
export function computeDailyValues(target: NutritionTarget | null | undefined): DailyValues {
  const usual = FDA_DAILY_VALUES;
  const kcal = toAmount(target?.dailyKcal);
  if (kcal === null) return usual;
  const scale = kcal / usual.kcal;
  return {
    ...usual,
    personalized: true,
    kcal,
    fatG: toAmount(target?.fatG) ?? usual.fatG * scale,
    carbG: toAmount(target?.carbG) ?? usual.carbG * scale,
    proteinG: toAmount(target?.proteinG),
    saturatedFatG: usual.saturatedFatG * scale,
    fiberG: usual.fiberG * scale,
  };
}

const toAmount = (value: unknown) =>
  typeof value === 'number' && Number.isFinite(value) && value > 0 ? value : null;
