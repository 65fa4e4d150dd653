import type { DishContents } from '../../diets/refusedIn.ts';
import type { NutrientKey } from '../../nutrition/nutrients.ts';

/** The restaurants whose menus are known. */
export interface BrandIndex {
  brands: Brand[];
}

export interface Brand {
  slug: string;
  name: string;
  menuUrl: string;
  iconUrl: string | null;
}

export interface BrandMenu {
  items: MenuItem[];
}

/** What is in the default grams of a dish, else in 100 g. */
type MenuPanel = Partial<Record<NutrientKey, number>>;

export interface MenuItem extends DishContents {
  sourceId: string;
  imageUrl: string | null;
  defaultPanel: MenuPanel | null;
  basePanel: MenuPanel | null;
  defaultGrams: number | null;
  /** Where the dish's builder menu lies, when people put it together themselves. */
  builderUrl?: string;
}

/** Only a dish with known calories counts. */
export const panelOf = ({ defaultPanel, basePanel }: MenuItem): MenuPanel | undefined => {
  const panel = defaultPanel ?? basePanel;
  return panel?.kcal === undefined ? undefined : panel;
};
