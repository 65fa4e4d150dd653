import type { NutritionProgramModeEnum } from '../../api/valueSets/nutritionProgramModeEnum.generated.ts';
import type { GoalType } from './GoalType.ts';

/** What the user wants to eat a day. */
export interface NutritionTarget {
  nutritionTargetId?: string;
  isActive?: boolean;
  effectiveDate?: string | null;
  /** Who chose the numbers. */
  programMode?: NutritionProgramModeEnum | null;
  /** Absent while the user has no plan. */
  dailyKcal?: number | null;
  proteinG?: number | null;
  carbG?: number | null;
  fatG?: number | null;
  goalType?: GoalType | null;
  /** How fast the weight should change, in percent of it. */
  targetRatePctBWPerWeek?: number | null;
  fastingEnabled?: boolean | null;
  /** When the eating window opens and closes, in minutes after midnight. */
  fastingEatStartMinutes?: number | null;
  fastingEatEndMinutes?: number | null;
  /** A coach has set it. */
  isCoachAssigned?: boolean;
  createdAt?: string;
  updatedAt?: string;
}
