/** What is known of a food, and in which unit. */
export const NUTRIENT_UNITS = {
  kcal: 'kcal',
  proteinG: 'g',
  carbG: 'g',
  fatG: 'g',
  fiberG: 'g',
  sugarG: 'g',
  saturatedFatG: 'g',
  sodiumMg: 'mg',
} as const;

export type NutrientKey = keyof typeof NUTRIENT_UNITS;

export const NUTRIENT_KEYS = Object.keys(NUTRIENT_UNITS) as readonly NutrientKey[];

/** What is in an amount of food. What is unknown is null, never 0. */
export type NutrientPanel = Record<NutrientKey, number | null>;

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

export const scalePanel = (panel: NutrientPanel, factor: number) =>
  toPanel((key) => {
    const value = panel[key];
    return value === null ? null : value * factor;
  });

export interface PanelSum {
  /** Of what the parts know. What none of them knows is unknown. */
  total: NutrientPanel;
  /** What some part doesn't know: the whole holds at least the total. */
  incomplete: readonly NutrientKey[];
}

export function sumPanels(panels: readonly NutrientPanel[]): PanelSum {
  const total = emptyPanel();
  const incomplete = new Set<NutrientKey>();
  for (const panel of panels) {
    for (const key of NUTRIENT_KEYS) {
      const value = panel[key];
      if (value === null) incomplete.add(key);
      else total[key] = (total[key] ?? 0) + value;
    }
  }
  return { total, incomplete: [...incomplete] };
}
