import type { FoodPhotoScanIngredientMacroSourceEnum } from '../../api/valueSets/foodPhotoScanIngredientMacroSourceEnum.generated.ts';
import type { FoodPhotoScanResultResultTypeEnum } from '../../api/valueSets/foodPhotoScanResultResultTypeEnum.generated.ts';
import type { Macros } from './diary/DiaryEntry.ts';
import type { FoundFood } from './FoundFood.ts';

/** What the server read in a photo or a description of a meal. */
export interface FoodScanResult {
  resultType: FoodPhotoScanResultResultTypeEnum;
  /** The whole dish. */
  title?: string | null;
  totalGrams?: number | null;
  totalMacros?: Macros | null;
  confidence?: number | null;
  ingredients: ScannedIngredient[];
}

/** What the catalogue has for named foods: an ingredient for each, in their order. */
export type ResolvedFoods = Pick<FoodScanResult, 'ingredients'>;

export interface ScannedIngredient {
  /** As it was read. */
  requestedName?: string | null;
  /** What the catalogue was asked for. */
  searchQuery?: string | null;
  quantityGrams?: number | null;
  /** Of that quantity. */
  macros?: Macros | null;
  /** Whether the catalogue has it. */
  matched?: boolean;
  macroSource?: FoodPhotoScanIngredientMacroSourceEnum;
  candidates?: FoundFood[];
  /** The candidate that was chosen, or below 0. */
  selectedIndex?: number;
}

/** Exactly one photo goes in the first two fields, several go in the list. */
export interface PhotoScanRequest {
  imageBase64: string;
  imageMimeType: string | null;
  images?: ScanPhoto[];
  userHint: string | null;
}

export interface ScanPhoto {
  imageBase64: string;
  imageMimeType: string;
}

/** A food that somebody named, to be found in the catalogue. */
export interface DescribedFood {
  name: string;
  preparation: string | null;
  quantityGrams: number;
  displayQuantity: number;
  displayUnit: string | null;
  macros: Macros;
}
