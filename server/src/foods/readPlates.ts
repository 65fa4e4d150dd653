import type { FoodScanResult } from '@corvanta/shared/src/nutrition/FoodScan';
import { SAMPLE_PLATES } from '../../../content/foods/plates.table.ts';
import { readMeal } from './readMeal.ts';
import { recognizeSample } from './recognizeSample.ts';

/** The foods on photos of plates, as far as this server knows those. */
export async function readPlates(photos: readonly Uint8Array[]): Promise<FoodScanResult> {
  const plates = await Promise.all(photos.map((photo) => recognizeSample('plates', photo)));
  const meals = plates.flatMap((plate) => SAMPLE_PLATES[plate ?? '']?.meal ?? []);
  return meals.length > 0 ? readMeal(meals.join(', ')) : { resultType: 'unknown', ingredients: [] };
}
