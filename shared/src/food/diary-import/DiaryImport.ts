import type { ImportDiaryRequestSourceIdEnum } from '../../api/valueSets/importDiaryRequestSourceIdEnum.generated.ts';
import type { MealSlotEnum } from '../../api/valueSets/mealSlotEnum.generated.ts';

/** Something eaten, as another app's export tells it. */
export interface ImportedEntry {
  entryDate: string;
  mealSlot: MealSlotEnum;
  /** The other app's name of a meal that we don't have. */
  customSlotName: string | null;
  name: string;
  brand: string | null;
  kcal: number;
  proteinG: number;
  carbG: number;
  fatG: number;
  fiberG: number | null;
  quantityGrams: number | null;
  servingQuantity: number | null;
  servingUnit: string | null;
  /** ISO 8601 text. */
  loggedAt: string;
  note: string | null;
}

/**
 * Equal entries are several helpings, unless the diary has as many already. So all entries of a day go into one
 * request.
 */
export interface DiaryImportRequest {
  sourceId: ImportDiaryRequestSourceIdEnum;
  entries: ImportedEntry[];
}

export interface DiaryImportAnswer {
  importedCount: number;
  skippedDuplicateCount: number;
}
