import type { BuilderMenu } from './BuilderMenu.ts';
import { composeBuild, type MenuIndex } from './composeBuild.ts';

/** For the log: where our sum of a dish's parts differs from what the restaurant says of the whole. */
export function defaultMealMismatch(menu: BuilderMenu, index: MenuIndex): string | null {
  const { brand, item, defaultMeal, defaultSelections, revision } = menu;
  if (!defaultMeal) return null;
  const dish = `${brand.slug}/${item.sourceId}`;
  const meal = composeBuild(menu, index, defaultSelections);
  if (!meal) return `local compose failed for ${dish}`;
  const local = meal.panel.kcal ?? 0;
  const published = defaultMeal.panel.kcal ?? 0;
  if (Math.abs(local - published) <= 1) return null;
  return `brand build self-check: ${dish} local ${local} kcal vs published ${published} kcal (r${revision})`;
}
