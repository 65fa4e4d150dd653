import type { FoodScanResult } from '@corvanta/shared/src/food/nutrition/FoodScan';
import { SAMPLE_PLATES } from '../../../../content/foods/plates.table.ts';
import { readMeal } from './readMeal.ts';
import { recognizeSample } from './recognizeSample.ts';

/** The foods on photos of plates, as far as this server knows those, and what the person has written beside them. */
export async function readPlates(
  userId: string,
  photos: readonly Uint8Array[],
  hint = '',
): Promise<FoodScanResult> {
  const plates = await Promise.all(photos.map((photo) => recognizeSample(userId, 'plates', photo)));
  const meals = plates.flatMap((plate) => SAMPLE_PLATES[plate ?? '']?.meal ?? []);
  const told = [...meals, hint].filter((text) => text.trim());
  return told.length > 0 ? readMeal(told.join(', ')) : { resultType: 'unknown', ingredients: [] };
}
