import type { Macros } from './diary/DiaryEntry.ts';

/** A food that the user described. */
export interface CustomFood {
  customFoodId: string;
  name?: string;
  brand?: string | null;
  /** The barcode's digits. */
  gtin?: string | null;
  servingSizeG?: number | null;
  servingLabel?: string | null;
  per100g?: Macros;
  /** The `foodKey` of the catalogue's or somebody else's food whose values it puts right. */
  corrects?: string;
  updatedAt?: string;
}
