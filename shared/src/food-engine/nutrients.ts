import type { NutrientKey, NutrientPanel } from './types.ts';

export const NUTRIENT_KEYS: readonly NutrientKey[] = [
  'kcal',
  'proteinG',
  'carbG',
  'fatG',
  'fiberG',
  'sugarG',
  'saturatedFatG',
  'sodiumMg',
];

const toPanel = (valueOf: (key: NutrientKey) => number | null): NutrientPanel => ({
  kcal: valueOf('kcal'),
  proteinG: valueOf('proteinG'),
  carbG: valueOf('carbG'),
  fatG: valueOf('fatG'),
  fiberG: valueOf('fiberG'),
  sugarG: valueOf('sugarG'),
  saturatedFatG: valueOf('saturatedFatG'),
  sodiumMg: valueOf('sodiumMg'),
});

/** Nothing is known. */
export const emptyPanel = () => toPanel(() => null);

/** A nutrient that no part knows is unknown in the sum. */
export const sumPanels = (panels: readonly NutrientPanel[]) => ({
  total: toPanel((key) => {
    const known = panels.flatMap((panel) => panel[key] ?? []);
    return known.length > 0 ? known.reduce((sum, value) => sum + value, 0) : null;
  }),
});

export const scalePanel = (panel: NutrientPanel, factor: number) =>
  toPanel((key) => {
    const value = panel[key];
    return value === null ? null : value * factor;
  });
