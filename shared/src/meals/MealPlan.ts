export interface MealPlan {
  mealPlanId: string;
  updatedAt?: string;
}
