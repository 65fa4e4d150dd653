import { customFoodSnapshot } from '@corvanta/shared/src/food/nutrition/customFoodSnapshot';
import type { FoodSnapshot } from '@corvanta/shared/src/food/nutrition/FoodSnapshot';
import { toBarcodeDigits } from '@corvanta/shared/src/food/nutrition/toBarcodeDigits';
import { localCustomFood } from '#/db/nutrition/nutritionTables';

/** The food that the person described for a barcode. It is found without a connection, too. */
export async function findOwnFood(code: string): Promise<FoodSnapshot | null> {
  const digits = toBarcodeDigits(code);
  const own = (await localCustomFood.fetchWhere([])).find(
    ({ gtin }) => gtin && toBarcodeDigits(gtin) === digits,
  );
  return own ? customFoodSnapshot(own) : null;
}
