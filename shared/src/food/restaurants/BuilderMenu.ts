import type { DishContents } from '../diets/refusedIn.ts';
import type { NutrientPanel } from '../nutrition/nutrients.ts';

/** A restaurant's dish that people put together, with everything that can be in it. */
export interface BuilderMenu {
  brand: { slug: string; name: string; color: string | null; iconUrl: string | null };
  item: BuilderItem;
  ingredients: BuilderIngredient[];
  modifiers: BuilderModifier[];
  /** How the dish is served unless somebody changes it. */
  defaultSelections: BuildSelection[];
  /** What the restaurant says is in it then. */
  defaultMeal?: { panel: NutrientPanel };
  revision: number;
}

export interface BuilderItem {
  sourceId: string;
  name: string;
  imageUrl: string | null;
  /** The kind of dish, such as "Burrito". */
  itemType?: string;
  baseIngredientSourceId?: string;
  /** What can be changed about the base ingredient. */
  baseModifierSourceIds: string[];
  alwaysIncludedIngredientSourceIds: string[];
  optionGroups: OptionGroup[];
}

export interface OptionGroup {
  sourceId: string;
  name: string;
  /** How many portions of the group belong to the dish. Any number, when absent. */
  least?: number;
  most?: number;
  options: { ingredientSourceId: string; isDefault: boolean; available: boolean }[];
}

export interface BuilderIngredient extends DishContents {
  sourceId: string;
  /** What is in one portion. */
  panel: NutrientPanel;
  portionGrams: number | null;
}

export interface BuilderModifier {
  sourceId: string;
  name: string;
  /** Multiplies the portion. */
  factor: number;
  onTheSide: boolean;
}

/** A choice: an ingredient, how it is served, and how many portions of it. */
export interface BuildSelection {
  ingredientSourceId: string;
  modifierSourceIds?: string[];
  quantity?: number;
}
