/** A food as a search, a barcode, a voice or a scan hands it over. Unknown nutrients are null, never 0. */
export interface FoodSnapshot {
  foodItemId: string | null;
  offFoodId: string | null;
  customFoodId: string | null;
  name: string;
  brand: string | null;
  imageUrl: string | null;
  /** The barcode's digits. */
  gtin: string | null;
  /** Grams of one serving. */
  servingSizeG: number | null;
  /** One serving as people measure it, such as "1 cup". */
  servingLabel: string | null;
  kcalPer100g: number | null;
  proteinPer100g: number | null;
  carbPer100g: number | null;
  fatPer100g: number | null;
  fiberPer100g: number | null;
  sugarPer100g: number | null;
  saturatedFatPer100g: number | null;
  sodiumMgPer100g: number | null;
  kcalPerServing: number | null;
  dietBadges: string[];
  /** The person described it themselves. */
  isCustom: boolean;
}
