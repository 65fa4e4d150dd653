import type { FoodSnapshot } from './FoodSnapshot.ts';

/** A food as the server's catalogue or a barcode finds it. `toFoodSnapshot` keeps of it what the app needs. */
export interface FoundFood extends Partial<FoodSnapshot> {
  isVerified?: boolean | null;
}

export interface FoodSearchAnswer {
  /** The best first. */
  results: FoundFood[];
}
