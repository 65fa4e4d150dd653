import type { FoodNode } from '@corvanta/shared/src/food/food-engine/types';

/** Words that mean a food only beside others, those of its roles: a burger's "papas" are fries, and "beans" on toast baked. */
export const BESIDE_NAMES: Readonly<Record<string, NonNullable<FoodNode['besideNames']>>> = {
  'baked-beans': { en: ['beans'] },
  'buttermilk-biscuit': { en: ['biscuit'] },
  'side-fries': { es: ['papas'] },
  'hot-chocolate': { es: ['chocolate'] },
  'black-coffee': { es: ['tinto'] },
  'turkey-cold-cuts': { es: ['pavo'] },
  'fruit-paste': { es: ['bocadillo'] },
  'cream-cheese': { en: ['philly'] },
  'roast-potatoes': { es: ['papas'] },
  'corn-tostada': { es: ['tostadas'] },
};
