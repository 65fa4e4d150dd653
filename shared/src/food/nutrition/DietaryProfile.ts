/** What the user does not eat, or likes to. */
export interface DietaryProfile {
  dietaryProfileId?: string;
  isActive?: boolean;
  diets?: string[];
  avoidAllergens?: string[];
  avoidFoods?: string[];
  /** Whether foods that don't fit are marked or left out. */
  strictness?: string;
  /** Which nutrients the diary shows. The app reads it with `normalizePrefs`. */
  macroDisplay?: unknown;
  updatedAt?: string;
}
