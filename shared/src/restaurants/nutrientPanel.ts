/** Energy in kcal, sodium in milligrams, the rest in grams. What is unknown is null, never 0. */
export interface NutrientPanel {
  kcal: number | null;
  proteinG: number | null;
  carbG: number | null;
  fatG: number | null;
  fiberG: number | null;
  sugarG: number | null;
  saturatedFatG: number | null;
  sodiumMg: number | null;
}

type Nutrient = keyof NutrientPanel;

export const zeroPanel = (): NutrientPanel => ({
  kcal: 0,
  proteinG: 0,
  carbG: 0,
  fatG: 0,
  fiberG: 0,
  sugarG: 0,
  saturatedFatG: 0,
  sodiumMg: 0,
});

const NUTRIENTS = Object.keys(zeroPanel()) as Nutrient[];

const mapPanel = (amountOf: (nutrient: Nutrient) => number | null): NutrientPanel =>
  Object.fromEntries(NUTRIENTS.map((nutrient) => [nutrient, amountOf(nutrient)])) as unknown as NutrientPanel;

export const UNKNOWN_PANEL: NutrientPanel = mapPanel(() => null);

export const scalePanel = (panel: NutrientPanel, factor: number): NutrientPanel =>
  mapPanel((nutrient) => {
    const amount = panel[nutrient];
    return amount === null ? null : amount * factor;
  });

/** A nutrient that one part doesn't tell is unknown of the whole. */
export const sumPanels = (panels: readonly NutrientPanel[]): NutrientPanel =>
  mapPanel((nutrient) =>
    panels.reduce<number | null>((sum, panel) => {
      const amount = panel[nutrient];
      return sum === null || amount === null ? null : sum + amount;
    }, 0),
  );
