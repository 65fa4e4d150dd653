import type { NutritionTarget } from '../../food/nutrition/NutritionTarget.ts';

/** What a client works towards: a weight, and what to eat a day. */
export interface ClientTargets {
  weightGoalKg?: number | null;
  /** Their weight when the coach set the goal. */
  weightGoalStartKg?: number | null;
  /** The latest that they have logged. */
  weightKg?: number | null;
  nutritionTarget?: NutritionTarget | null;
  /** Changes with everything in here. A save names the one that it builds on. */
  updatedAt?: string | null;
}

export interface ClientTargetsUpdate {
  /** Null clears it. */
  weightGoalKg: number | null;
  /** What is left out stays. */
  nutritionTarget?: Required<
    Pick<
      NutritionTarget,
      'programMode' | 'goalType' | 'targetRatePctBWPerWeek' | 'dailyKcal' | 'proteinG' | 'carbG' | 'fatG'
    >
  >;
  expectedUpdatedAt?: string | null;
}
