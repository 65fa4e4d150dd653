import { toBarcodeDigits } from '@corvanta/shared/src/food/nutrition/toBarcodeDigits';
import type { ServerModule } from '../../context.ts';
import { ODD_PRODUCTS, PRODUCTS } from './products.table.ts';

const NUTRIENTS = [
  'energy-kcal',
  'proteins',
  'carbohydrates',
  'fat',
  'fiber',
  'sugars',
  'saturated-fat',
  'sodium',
];

const products: readonly Record<string, unknown>[] = [
  ...PRODUCTS.map(([code, name, brand, serving, servingGrams, per100g]) => ({
    code,
    product_name: name,
    brands: brand,
    serving_size: serving,
    serving_quantity: servingGrams,
    nutrition_data_per: '100g',
    nutriments: Object.fromEntries(NUTRIENTS.map((nutrient, place) => [`${nutrient}_100g`, per100g[place]])),
  })),
  ...ODD_PRODUCTS,
];

/** Plays the public product database that phones ask themselves. It needs no token, like the real one. */
export const foodFacts: ServerModule = {
  routes: (api) => {
    api.get('/content/food-facts/search', (request) => {
      const { q = '' } = request.query as { q?: string };
      const words = q.toLowerCase().split(/\s+/).filter(Boolean);
      const hits = products.filter((product) => {
        const text = `${String(product.product_name)} ${String(product.brands)}`.toLowerCase();
        return words.every((word) => text.includes(word));
      });
      return { hits };
    });
    api.get('/content/food-facts/api/v2/product/:file', (request) => {
      const { file } = request.params as { file: string };
      const code = toBarcodeDigits(file.replace(/\.json$/, ''));
      const product = products.find((one) => toBarcodeDigits(String(one.code)) === code);
      return product ? { status: 1, product } : { status: 0 };
    });
  },
};
