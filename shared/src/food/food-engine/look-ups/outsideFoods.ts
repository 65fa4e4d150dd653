import type { FoodScanResult } from '../../nutrition/FoodScan.ts';
import type { FoundFood } from '../../nutrition/FoundFood.ts';
import { toFoodSnapshot } from '../../nutrition/toFoodSnapshot.ts';
import { fold } from '../../../text/tokenize.ts';
import type { NutrientKey } from '../../nutrition/nutrients.ts';
import type { FoodNode, FoodNutrition, Portion, Quantity } from '../types.ts';
import { type Brand, type MenuItem, panelOf } from './BrandMenu.ts';

const SERVING: Quantity = { amount: 1, unit: 'serving' };

const servingOf = (grams: number): Portion[] => [
  { unit: 'serving', grams, default: true },
  { unit: 'piece', grams },
];

const scaled = (amounts: Partial<Record<NutrientKey, number>>, factor: number): FoodNutrition['per100g'] =>
  Object.fromEntries(
    Object.entries(amounts).flatMap(([key, value]) =>
      typeof value === 'number' ? [[key, value * factor]] : [],
    ),
  );

const MENU_FOOD = 'ext:brand:';

export const isMenuFood = (id: string) => id.startsWith(MENU_FOOD);

/** A dish from a restaurant's menu; nothing without known calories. */
export function toMenuFood(brand: Pick<Brand, 'slug' | 'name'>, item: MenuItem): FoodNode | undefined {
  const panel = panelOf(item);
  if (!panel) return undefined;
  const { sourceId, name, defaultGrams } = item;
  return {
    id: `${MENU_FOOD}${brand.slug}:${sourceId}`,
    kind: 'food',
    name: `${brand.name} · ${name}`,
    brand: brand.slug,
    nutrition: {
      per100g: scaled(panel, defaultGrams ? 100 / defaultGrams : 1),
      status: 'reference',
      source: { kind: 'brand', id: sourceId },
    },
    portions: servingOf(defaultGrams || 100),
    serving: SERVING,
  };
}

/** A food from the server's catalogue; nothing without known calories or an id. */
export function toCatalogFood(found: FoundFood): FoodNode | undefined {
  const food = toFoodSnapshot(found);
  const id = food.foodItemId || food.customFoodId || food.offFoodId;
  if (!id || food.kcalPer100g === null) return undefined;
  const amounts: Record<NutrientKey, number | null> = {
    kcal: food.kcalPer100g,
    proteinG: food.proteinPer100g,
    carbG: food.carbPer100g,
    fatG: food.fatPer100g,
    fiberG: food.fiberPer100g,
    sugarG: food.sugarPer100g,
    saturatedFatG: food.saturatedFatPer100g,
    sodiumMg: food.sodiumMgPer100g,
  };
  const known = Object.entries(amounts).filter(([, value]) => typeof value === 'number');
  const grams = food.servingSizeG ?? 0;
  return {
    id: `ext:catalog:${id}`,
    kind: food.brand ? 'product' : 'food',
    name: food.brand ? `${food.brand} ${food.name}` : food.name,
    ...(food.brand && { brand: food.brand }),
    nutrition: {
      per100g: Object.fromEntries(known) as FoodNutrition['per100g'],
      status: 'reference',
      source: { kind: 'corvantanutrition', id },
    },
    ...(grams > 0
      ? { portions: servingOf(grams), serving: SERVING }
      : { serving: { amount: 100, unit: 'g' as const } }),
  };
}

/** An estimate of a described food; nothing when it is none, or weighs nothing. */
export function toEstimatedFood(id: string, text: string, scan: FoodScanResult): FoodNode | undefined {
  const { resultType, title, totalGrams, totalMacros } = scan;
  if (resultType === 'not_food' || !totalGrams || totalGrams <= 0) return undefined;
  const { kcal, proteinG, carbG, fatG } = totalMacros ?? {};
  const amounts = Object.entries({ kcal, proteinG, carbG, fatG }).filter(
    ([, value]) => typeof value === 'number',
  );
  return {
    id,
    kind: 'food',
    name: title || text,
    nutrition: {
      per100g: scaled(Object.fromEntries(amounts) as Partial<Record<NutrientKey, number>>, 100 / totalGrams),
      status: 'ai',
      source: { kind: 'ai' },
    },
    portions: servingOf(totalGrams),
    serving: SERVING,
  };
}

const UNTOLD = ['an', 'the', 'of', 'with'];

/** "ext:ai:bowl-berry-cream" for "a bowl of berries with cream". */
export function estimateId(text: string): string {
  const words = fold(text)
    .replace(/[^a-z ]/g, ' ')
    .split(' ')
    .filter((word) => word.length >= 2 && !UNTOLD.includes(word))
    .map((word) => word.replace(/ies$/, 'y').replace(/(?<!s)s$/, ''));
  return `ext:ai:${words.join('-') || 'food'}`;
}
