import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import type { Macros } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import type { PieArc } from './pieGeometry';

export type PieMode = 'kcal' | 'protein' | 'carbs' | 'fat';

export interface PieSlice extends PieArc {
  /** A macro, an ingredient, or null for all the small ones together. */
  name: string | null;
  grams: number;
  /** Of the whole, from 0 to 1. */
  share: number;
}

const FIELDS = { protein: 'proteinG', carbs: 'carbG', fat: 'fatG' } as const satisfies Record<
  string,
  keyof Macros
>;
const KCAL_PER_GRAM = { protein: 4, carbs: 4, fat: 9 } as const;
export const PIE_MACROS = ['protein', 'carbs', 'fat'] as const;

const MOST_SLICES = 5;
/** What is thinner can't be seen, or hit. */
const LEAST_SHARE = 0.015;

/** What a serving has of it. Without any there is nothing to draw. */
export const pieTotal = ({ perServingNutrition }: Recipe, mode: PieMode): number =>
  perServingNutrition?.[mode === 'kcal' ? 'kcal' : FIELDS[mode]] ?? 0;

/** Where the calories come from, macro by macro; or which ingredients bring a macro, the largest first. */
export function pieSlices(recipe: Recipe, mode: PieMode): PieSlice[] {
  if (mode === 'kcal') {
    return toSlices(
      PIE_MACROS.map((macro) => {
        const grams = pieTotal(recipe, macro);
        return { name: macro, grams, weight: grams * KCAL_PER_GRAM[macro] };
      }),
    );
  }
  const { ingredients = [], servings = 1 } = recipe;
  const total = pieTotal(recipe, mode);
  const parts = ingredients
    .map(({ name, macros }) => ({ name, grams: (macros?.[FIELDS[mode]] ?? 0) / (servings || 1) }))
    .filter(({ grams }) => grams > total * LEAST_SHARE)
    .toSorted((a, b) => b.grams - a.grams);
  const shown = parts.length > MOST_SLICES ? parts.slice(0, MOST_SLICES - 1) : parts;
  // Also what no ingredient tells of.
  const rest = total - shown.reduce((sum, { grams }) => sum + grams, 0);
  const all = rest > total * LEAST_SHARE ? [...shown, { name: null, grams: rest }] : shown;
  return toSlices(all.map((part) => ({ ...part, weight: part.grams })));
}

function toSlices(parts: readonly { name: string | null; grams: number; weight: number }[]): PieSlice[] {
  const whole = parts.reduce((sum, { weight }) => sum + weight, 0);
  let start = 0;
  return parts.map(({ name, grams, weight }, index) => {
    const share = whole > 0 ? weight / whole : 0;
    const slice = { index, name, grams, share, start, end: start + share * 100 };
    start = slice.end;
    return slice;
  });
}
