import { type EntryMacros, noMacros } from '../nutrition/entryMacros.ts';

/** What is in a portion. What is unknown is null, never 0. */
export type NutrientPanel = Record<keyof EntryMacros, number | null>;

type Nutrient = keyof NutrientPanel;

export const zeroPanel: () => NutrientPanel = noMacros;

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
