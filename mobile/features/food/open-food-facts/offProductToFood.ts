import type { FoodSnapshot } from '@corvanta/shared/src/food/nutrition/FoodSnapshot';
import { toFoodSnapshot } from '@corvanta/shared/src/food/nutrition/toFoodSnapshot';
import { nutrimentsOf } from './offLabelBasisScale';
import { type OffProduct, readOffNumber } from './OffProduct';

const KJ_PER_KCAL = 4.184;

/** The product as a food, or null when it has no name or nobody knows its energy. */
export function offProductToFood(product: OffProduct): FoodSnapshot | null {
  const name = readLine(product.product_name_en) ?? readLine(product.product_name);
  const code = readLine(product.code);
  const values = nutrimentsOf(product);
  const valueOf = (key: string) => readOffNumber(values[key]);
  const kilojoules = valueOf('energy-kj_100g') ?? valueOf('energy_100g');
  const kcalPer100g = valueOf('energy-kcal_100g') ?? (kilojoules === null ? null : kilojoules / KJ_PER_KCAL);
  const kcalPerServing = valueOf('energy-kcal_serving');
  if (!name || !code || (kcalPer100g ?? kcalPerServing) === null) return null;

  const servingSizeG = readOffNumber(product.serving_quantity);
  const sodium = valueOf('sodium_100g');
  return toFoodSnapshot({
    offFoodId: code,
    gtin: code,
    name,
    brand: readLine(product.brands)?.split(',')[0]?.trim() || null,
    imageUrl: readLine(product.image_front_small_url) ?? readLine(product.image_front_url),
    servingSizeG: servingSizeG && servingSizeG > 0 ? servingSizeG : null,
    servingLabel: readLine(product.serving_size),
    kcalPer100g,
    proteinPer100g: valueOf('proteins_100g'),
    carbPer100g: valueOf('carbohydrates_100g'),
    fatPer100g: valueOf('fat_100g'),
    fiberPer100g: valueOf('fiber_100g'),
    sugarPer100g: valueOf('sugars_100g'),
    saturatedFatPer100g: valueOf('saturated-fat_100g'),
    // The database counts sodium in grams.
    sodiumMgPer100g: sodium === null ? null : sodium * 1000,
    kcalPerServing,
  });
}

const readLine = (value: unknown) => (typeof value === 'string' && value.trim() ? value.trim() : null);
