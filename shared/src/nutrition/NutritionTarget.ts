/** What the user wants to eat a day. */
export interface NutritionTarget {
  nutritionTargetId?: string;
  isActive?: boolean;
  effectiveDate?: string | null;
  /** Absent while the user has no plan. */
  dailyKcal?: number | null;
  createdAt?: string;
  updatedAt?: string;
}
