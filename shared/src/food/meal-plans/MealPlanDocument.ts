import type { MealSlotEnum } from '../../api/valueSets/mealSlotEnum.generated.ts';
import type { RecipeIngredient, RecipeInstruction } from '../meals/Recipe.ts';
import type { NutrientPanel } from '../nutrition/nutrients.ts';

/**
 * A plan with everything that it needs: its recipes and foods are copies, so that a plan keeps its numbers when they
 * change or go.
 */
export interface MealPlanDocument {
  mealPlanId: string;
  schemaVersion: number;
  name: string;
  notes: string | null;
  /** The date of the first day, YYYY-MM-DD. */
  startDate: string | null;
  /** With "LOOP" the days start over after the last one. */
  repeat: 'NONE' | 'LOOP';
  /** The person follows it now. */
  isActive: boolean;
  visibility: 'PRIVATE' | 'UNLISTED' | 'PUBLIC';
  dietTags: string[];
  days: MealPlanDay[];
  library: MealPlanLibrary;
  /** For every day without its own. */
  targets: PlanTargets | null;
  preferences: MealPlanPreferences;
  origin: MealPlanOrigin;
  createdAt: string;
  updatedAt: string;
  coverMediaAssetId?: string | null;
  coverImage?: { mediaAssetId: string; fileUrl: string } | null;
  /** 1 to 3, worked out by the server. */
  costTier?: number | null;
}

export interface MealPlanOrigin {
  createdBy: 'USER' | 'CLAUDE' | 'COACH' | 'IMPORT';
  source: string | null;
  duplicatedFromMealPlanId: string | null;
}

export interface MealPlanDay {
  dayIndex: number;
  label: string | null;
  notes: string | null;
  targets: PlanTargets | null;
  meals: MealPlanMeal[];
}

export interface MealPlanMeal {
  id: string;
  slot: MealSlotEnum;
  customName: string | null;
  /** HH:MM */
  time: string | null;
  order: number;
  /** At least one, of which one is eaten. */
  options: MealPlanOption[];
  selectedOptionId: string;
  /** The selected option's, for readers that know no options. */
  items: MealPlanItem[];
  notes: string | null;
  logged: MealLogged | null;
}

export interface MealPlanOption {
  id: string;
  label: string | null;
  order: number;
  items: MealPlanItem[];
  notes: string | null;
}

interface ItemBasics {
  id: string;
  order: number;
  quantity: number;
  notes: string | null;
}

export type PlanFoodUnit = 'SERVING' | 'GRAM' | 'OUNCE';

export type MealPlanItem =
  | (ItemBasics & { kind: 'RECIPE'; snapshotKey: string; unit: null; title: string | null; macros: null })
  | (ItemBasics & {
      kind: 'FOOD';
      snapshotKey: string;
      unit: PlanFoodUnit;
      title: string | null;
      macros: null;
    })
  | (ItemBasics & {
      kind: 'QUICK_ADD';
      snapshotKey: null;
      unit: null;
      title: string;
      /** Of one unit. */
      macros: PlannedNutrients;
    })
  | (ItemBasics & { kind: 'NOTE'; snapshotKey: null; unit: null; title: string; macros: null });

/** What is unknown is missing or null. */
export type PlannedNutrients = Partial<NutrientPanel>;

export interface MealLogged {
  loggedAt: string;
  date: string;
  diaryEntryIds: string[];
}

export interface PlanTargets {
  kcal: number;
  proteinG: number;
  carbG: number;
  fatG: number;
  fiberG: number | null;
  /** The person's nutrition target that the numbers were taken from, and when. */
  nutritionTargetId: string | null;
  capturedAt: string | null;
}

export interface MealPlanLibrary {
  recipes: Readonly<Record<string, PlanRecipeSnapshot>>;
  foods: Readonly<Record<string, PlanFoodSnapshot>>;
}

export interface PlanRecipeSnapshot {
  key: string;
  recipeId: string | null;
  canonicalRecipeId: string | null;
  slug: string | null;
  creatorProfileId: string | null;
  authorName: string | null;
  name: string;
  description: string | null;
  imageUrl: string | null;
  isStickerImage: boolean;
  prepMinutes: number | null;
  cookMinutes: number | null;
  cuisine: string | null;
  dietTags: string[];
  mealSlots: string[];
  allergens: string[] | null;
  dietFlags: string[] | null;
  baseServings: number;
  perServing: PlannedNutrients | null;
  ingredients: RecipeIngredient[];
  instructions: RecipeInstruction[];
  capturedAt: string;
  sourceUpdatedAt: string | null;
}

export interface PlanFoodSnapshot {
  key: string;
  foodItemId: string | null;
  offFoodId: string | null;
  customFoodId: string | null;
  gtin: string | null;
  name: string;
  brand: string | null;
  imageUrl: string | null;
  servingSizeG: number | null;
  servingLabel: string | null;
  per100g: PlannedNutrients;
  dietBadges: string[];
  isCustom: boolean;
  capturedAt: string;
}

/** How the person plans: what a new day looks like, and what a filling has to mind. */
export interface MealPlanPreferences {
  mealTemplate?: MealTemplateRow[];
  /** The slots of the template's enabled meals, and their number. */
  slots?: MealSlotEnum[];
  mealsPerDay?: number;
  diets?: string[];
  avoidAllergens?: string[];
  avoidFoods?: string[];
  maxPrepMinutes?: number | null;
  budgetTier?: number | null;
}

/** One meal of a new day, and its share of the day's targets. */
export interface MealTemplateRow {
  id: string;
  slot: MealSlotEnum;
  name: string | null;
  /** Those of all enabled meals add up to 100. */
  sharePct: number;
  enabled: boolean;
  /** The share stays when others change. */
  locked: boolean;
  time: string | null;
}
