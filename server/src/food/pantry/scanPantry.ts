import type { PantryScan } from '@corvanta/shared/src/food/meals/PantryScan';
import { SAMPLE_PANTRIES } from '../../../../content/foods/pantries.table.ts';
import { recognizeSample } from '../foods/recognizeSample.ts';
import { readFoodList } from './readFoodList.ts';

/** The food in a photo of somebody's kitchen: what the sample photos show, or else what the person says is there. */
export async function scanPantry(userId: string, photo: Uint8Array, hint = ''): Promise<PantryScan> {
  const sample = SAMPLE_PANTRIES[(await recognizeSample(userId, 'pantries', photo)) ?? ''];
  if (sample) {
    const { title, description, items } = sample;
    return { resultType: 'pantry', title, description, items: items.map(([, item]) => item), warnings: [] };
  }
  if (await recognizeSample(userId, 'plates', photo))
    return { resultType: 'not_pantry', items: [], warnings: [] };
  const items = readFoodList(hint).map((item) => ({ ...item, confidence: 0.5 }));
  return items.length > 0
    ? { resultType: 'pantry', title: 'Pantry scan', items, warnings: ['These foods come from your note.'] }
    : { resultType: 'unknown', items: [], warnings: [] };
}
