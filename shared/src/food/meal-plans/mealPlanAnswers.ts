import type { CreatorProfile } from '../../account/CreatorProfile.ts';
import type { MealPlanDocument } from './MealPlanDocument.ts';

export interface MealPlanFillResult {
  /** What could not be met. */
  warnings: string[];
  filledMealCount: number;
  /** Recipes that were written for the plan. */
  generatedRecipeCount: number;
}

/** A plan as people see it who didn't make it. */
export interface PublicMealPlan extends MealPlanDocument {
  creatorProfile?: Pick<CreatorProfile, 'userName' | 'displayName' | 'profilePhoto'> | null;
  /** What its recipes contain that some people may not eat. */
  allergens: string[];
  /** Its name in links. */
  slug?: string | null;
}

export interface SharedPlanLink {
  slug?: string;
  visibility?: string;
  name?: string;
  authorName?: string | null;
  creatorProfile?: Pick<CreatorProfile, 'userName' | 'displayName'> | null;
}

/** What became of a wish in words. */
export interface PlanAssistantAnswer {
  mealPlanId: string;
  message: string;
  /** The plan stayed as it was, because the wish wasn't understood. */
  isUnchanged?: boolean;
}
