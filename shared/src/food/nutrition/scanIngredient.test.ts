import { expect, test } from 'vitest';
import type { ScannedIngredient } from './FoodScan.ts';
import { scanIngredientToQueueSpec, selectedPhotoScanFood } from './scanIngredientToQueueSpec.ts';

const RICE: ScannedIngredient = {
  requestedName: ' Fried rice',
  quantityGrams: 150,
  macros: { kcal: 240, proteinG: 6 },
  matched: true,
  macroSource: 'vision_estimate',
  candidates: [{ foodItemId: 'rice', name: 'Rice', kcalPer100g: 130 }],
  selectedIndex: 0,
};

test('an estimated ingredient becomes a food of its own, with a line that stays its own', () => {
  expect(selectedPhotoScanFood(RICE)).toBeNull();
  const line = scanIngredientToQueueSpec('scan', RICE, 2, 'AI_PHOTO');
  expect(line).toMatchObject({
    lineKey: 'photo-scan:scan:2:fried rice',
    servingGrams: 150,
    food: {
      name: 'Fried rice',
      kcalPer100g: 160,
      proteinPer100g: 4,
      servingSizeG: 150,
      servingLabel: '150 g',
    },
  });
  const empty = scanIngredientToQueueSpec('scan', { quantityGrams: 0 }, 0, 'AI_DESCRIBE');
  expect(empty).toMatchObject({
    lineKey: 'text-scan:scan:0:described item',
    food: { kcalPer100g: 0, servingSizeG: 1 },
  });
});

test("an ingredient with the catalogue's nutrients is the catalogue's food", () => {
  const found: ScannedIngredient = { ...RICE, macroSource: 'catalog' };
  expect(scanIngredientToQueueSpec('scan', found, 2, 'AI_PHOTO')).toMatchObject({
    lineKey: expect.stringContaining('food:rice'),
    food: { foodItemId: 'rice', kcalPer100g: 130 },
  });
  expect(selectedPhotoScanFood({ ...found, selectedIndex: -1 })).toBeNull();
});
