import type { DiaryEntry } from './DiaryEntry.ts';
import type { NutritionTarget } from '../NutritionTarget.ts';

/** A day of the diary as the server answers it. */
export interface DiaryDay {
  target?: NutritionTarget | null;
  slots?: { entries?: DiaryEntry[] | null }[] | null;
}
