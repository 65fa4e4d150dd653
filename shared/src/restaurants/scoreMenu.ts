import { type MenuItem, panelOf } from '../food-engine/look-ups/BrandMenu.ts';
import { inEnglish, type Translate } from '../localization/phrase.ts';
import type { GoalType } from '../nutrition/GoalType.ts';
import { foodLineSpec } from '../nutrition/foodLineSpec.ts';
import type { FoodLineSpec } from '../nutrition/MealLine.ts';
import type { MacroTargets } from '../nutrition-target/resolveTargets.ts';
import { bestFittingBuild } from './bestFittingBuild.ts';
import type { BuilderMenu, BuildSelection } from './BuilderMenu.ts';
import { composeBuild, menuIndexFor } from './composeBuild.ts';
import { describeBuild } from './describeBuild.ts';
import { fitScore } from './mealFit.ts';
import { type NutrientPanel, UNKNOWN_PANEL } from './nutrientPanel.ts';
import { panelFood } from './panelFood.ts';

/** A dish of a menu, as it fits best. */
export interface ScoredDish {
  item: MenuItem;
  panel: NutrientPanel;
  /** From 0 to 100; null without a target, or when the calories are unknown. */
  score: number | null;
  /** How it is put together for that score, and how that differs from the menu. */
  build?: BuildSelection[];
  summary?: string | null;
}

interface Fit {
  target: MacroTargets | null;
  goal: GoalType;
}

/** Scores dishes for a meal: those that people put together, as they fit best. */
export function scoreMenu(
  items: readonly MenuItem[],
  builders: ReadonlyMap<string, BuilderMenu>,
  { target, goal }: Fit,
  t: Translate = inEnglish,
): ScoredDish[] {
  return items.map((item) => {
    const menu = item.builderUrl === undefined ? undefined : builders.get(item.builderUrl);
    const best = menu && target && bestFittingBuild(menu, target, goal);
    if (!best) {
      const panel = { ...UNKNOWN_PANEL, ...panelOf(item) };
      return { item, panel, score: target && fitScore(panel, target, goal) };
    }
    const index = menuIndexFor(menu);
    const panel = composeBuild(menu, index, best.build)?.panel ?? UNKNOWN_PANEL;
    return { item, panel, ...best, summary: describeBuild(menu, index, best.build, t) };
  });
}

/** A dish that is served as it stands on the menu, as a line of the meal tray. */
export function menuDishLine(brand: string, item: MenuItem): FoodLineSpec {
  const panel = { ...UNKNOWN_PANEL, ...panelOf(item) };
  const food = panelFood(brand, { ...item, panel, grams: item.defaultGrams, servingLabel: '1 serving' });
  return foodLineSpec(food, 'serving', item.defaultGrams || 100, '1 serving');
}
