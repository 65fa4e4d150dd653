import { type OffProduct, readOffNumber } from './OffProduct';

type Grid = 'energy' | 'fat' | 'grams';

/** The steps to which labels in the United States round what they print. */
const LABEL_GRIDS: readonly (readonly [nutrient: string, grid: Grid])[] = [
  ['energy-kcal', 'energy'],
  ['proteins', 'grams'],
  ['carbohydrates', 'grams'],
  ['fat', 'fat'],
  ['saturated-fat', 'fat'],
  ['fiber', 'grams'],
  ['sugars', 'grams'],
];

const MOST_KCAL = 900;

/**
 * Some products have the values of a serving where those of 100 g belong. They are known by round values that would
 * not be round if they were meant for 100 g. Gives what to multiply them by, 1 for nearly all products.
 */
export function offLabelBasisScale(product: OffProduct): number {
  if (product.nutrition_data_per === 'serving' || !/^0?\d{12}$/.test(product.code ?? '')) return 1;
  const serving = readOffNumber(product.serving_quantity);
  if (serving === null || serving < 10 || serving > 400 || Math.abs(serving - 100) < 5) return 1;

  const valueOf = (nutrient: string) => readOffNumber(product.nutriments?.[`${nutrient}_100g`]) ?? 0;
  if (valueOf('energy-kcal') <= 0) return 1;
  const printed = LABEL_GRIDS.filter(([nutrient]) => valueOf(nutrient) > 0);
  const looksLikeServing = printed.every(([nutrient, grid]) => {
    const value = valueOf(nutrient);
    return isOnLabelGrid(value, grid) && !isOnLabelGrid((value * serving) / 100, grid);
  });
  if (printed.length < 4 || !looksLikeServing) return 1;

  const scale = 100 / serving;
  const macros = valueOf('proteins') + valueOf('carbohydrates') + valueOf('fat');
  const isPossible = valueOf('energy-kcal') * scale <= MOST_KCAL && macros * scale <= 100;
  return isPossible ? scale : 1;
}

/** The product's values, with those of 100 g put right. */
export function nutrimentsOf(product: OffProduct): Readonly<Record<string, unknown>> {
  const nutriments = product.nutriments ?? {};
  const scale = offLabelBasisScale(product);
  if (scale === 1) return nutriments;
  const corrected: Record<string, unknown> = { ...nutriments };
  for (const [key, value] of Object.entries(nutriments)) {
    const printed = readOffNumber(value);
    if (!key.endsWith('_100g') || printed === null) continue;
    corrected[key] = printed * scale;
    corrected[key.replace(/_100g$/, '_serving')] = printed;
  }
  return corrected;
}

function isOnLabelGrid(value: number, grid: Grid): boolean {
  switch (grid) {
    case 'energy':
      return value >= 5 && isMultiple(value, value <= 50 ? 5 : 10);
    case 'fat':
      return isMultiple(value, value < 5 ? 0.5 : 1);
    case 'grams':
      return isMultiple(value, 1);
  }
}

function isMultiple(value: number, step: number): boolean {
  const quotient = value / step;
  return Math.abs(quotient - Math.round(quotient)) < 0.000001;
}
