/** A product as the public database gives it. Volunteers type it in, so every field may be missing or odd. */
export interface OffProduct {
  code?: string;
  product_name?: unknown;
  product_name_en?: unknown;
  brands?: unknown;
  image_front_small_url?: unknown;
  image_front_url?: unknown;
  serving_size?: unknown;
  serving_quantity?: unknown;
  nutrition_data_per?: unknown;
  /** Each key is a nutrient's name with "_100g" or "_serving" behind it. */
  nutriments?: Readonly<Record<string, unknown>> | null;
}

/** A number, also where it was typed with its unit behind it. */
export function readOffNumber(value: unknown): number | null {
  const number = typeof value === 'string' ? Number.parseFloat(value) : value;
  return typeof number === 'number' && Number.isFinite(number) ? number : null;
}
