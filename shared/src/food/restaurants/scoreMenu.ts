import { type Eater, isPicky, refusedIn } from '../diets/refusedIn.ts';
import { type MenuItem, panelOf } from '../food-engine/look-ups/BrandMenu.ts';
import { inEnglish, type Phrase, type Translate } from '../../localization/phrase.ts';
import type { GoalType } from '../nutrition/GoalType.ts';
import { foodLineSpec } from '../nutrition/foodLineSpec.ts';
import type { FoodLineSpec } from '../nutrition/MealLine.ts';
import type { MacroTargets } from '../nutrition-target/resolveTargets.ts';
import { bestFittingBuild } from './bestFittingBuild.ts';
import type { BuilderMenu, BuildSelection } from './BuilderMenu.ts';
import { composeBuild, menuIndexFor } from './composeBuild.ts';
import { describeBuild } from './describeBuild.ts';
import { menuFor } from './menuFor.ts';
import { fitScore } from './mealFit.ts';
import { emptyPanel, type NutrientPanel } from '../nutrition/nutrients.ts';
import { panelFood } from './panelFood.ts';

/** A dish of a menu, as it fits best. */
export interface ScoredDish {
  item: MenuItem;
  panel: NutrientPanel;
  /** From 0 to 100; null without a target, when the calories are unknown, or when the person doesn't eat it. */
  score: number | null;
  /** What of it the person doesn't eat. */
  refused: Phrase[];
  /** How it is put together for that score, and how that differs from the menu. */
  build?: BuildSelection[];
  summary?: string | null;
}

interface Fit {
  target: MacroTargets | null;
  goal: GoalType;
  /** Who is to eat it, as far as that is known. */
  eater: Eater | null;
}

/** Scores dishes for a meal: those that people put together, as they fit best. */
export function scoreMenu(
  items: readonly MenuItem[],
  builders: ReadonlyMap<string, BuilderMenu>,
  { target, goal, eater }: Fit,
  t: Translate = inEnglish,
): ScoredDish[] {
  const mustKnow = isPicky(eater);
  return items.map((item) => {
    const isTold = item.contains !== undefined || !mustKnow;
    const menu = item.builderUrl === undefined ? undefined : builders.get(item.builderUrl);
    const suited = menu && isTold && menuFor(menu, eater);
    const best = suited && target && bestFittingBuild(suited, target, goal);
    if (!best) {
      const panel = { ...emptyPanel(), ...panelOf(item) };
      const refused = refusedIn(item, eater);
      const isFor = isTold && refused.length === 0;
      return { item, panel, refused, score: isFor && target ? fitScore(panel, target, goal) : null };
    }
    const index = menuIndexFor(menu);
    const panel = composeBuild(menu, index, best.build)?.panel ?? emptyPanel();
    return { item, panel, refused: [], ...best, summary: describeBuild(menu, index, best.build, t) };
  });
}

/** A dish that is served as it stands on the menu, as a line of the meal tray. */
export function menuDishLine(brand: string, item: MenuItem): FoodLineSpec {
  const panel = { ...emptyPanel(), ...panelOf(item) };
  const food = panelFood(brand, { ...item, panel, grams: item.defaultGrams, servingLabel: '1 serving' });
  return foodLineSpec(food, 'serving', item.defaultGrams || 100, '1 serving');
}
