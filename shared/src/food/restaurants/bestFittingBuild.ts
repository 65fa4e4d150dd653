/*
 * Starts from the dish as it is served and improves it greedily. A round tries the builds one
 * change away from the best so far, scores their macros against the target, and keeps the winner
 * for the next round. Trial builds are scored from plain macro sums instead of being composed in
 * full.
 */
import type { GoalType } from '../nutrition/GoalType.ts';
import type { MacroTargets } from '../nutrition-target/resolveTargets.ts';
import type { BuilderMenu, BuildSelection } from './BuilderMenu.ts';
import { canAddPortion, isBuildValid, portionsOf, withPortions, withToggledModifier } from './changeBuild.ts';
import { baseIngredientIds, composeBuild, type MenuIndex, menuIndexFor } from './composeBuild.ts';
import { fitScore } from './mealFit.ts';

export interface FittingBuild {
  score: number;
  build: BuildSelection[];
}

/** People want the dish of the menu, and not another one that fits better. */
const MOST_CHANGES = 3;
/** In points. */
const WORTH_A_CHANGE = 3;

/** The dish as it fits best after a few changes. Null when its calories are unknown. */
export function bestFittingBuild(
  menu: BuilderMenu,
  target: MacroTargets,
  goal: GoalType,
): FittingBuild | null {
  const index = menuIndexFor(menu);
  const usual = composeBuild(menu, index, menu.defaultSelections);
  const score = usual && fitScore(usual.panel, target, goal);
  // Null both when the usual build can't be composed and when its calories are unknown.
  if (score === null) return null;
  const base = baseIngredientIds(menu.item);
  const scoreOf = (build: BuildSelection[]) => fitScore(macrosOf(index, base, build), target, goal) ?? 0;
  let best: FittingBuild = { score, build: menu.defaultSelections };
  for (let change = 0; change < MOST_CHANGES; change += 1) {
    // Starting from the best so far means a build must score strictly higher to win; among equals
    // the first one found stays.
    let next = best;
    for (const build of changesOf(menu, best.build)) {
      const found = scoreOf(build);
      if (found > next.score && isBuildValid(menu.item, build)) next = { score: found, build };
    }
    // From 80 points a change must reach 83, or the search ends with the build it has.
    if (next.score < best.score + WORTH_A_CHANGE) break;
    best = next;
  }
  return best;
}

/** Some of them may leave out what belongs to the dish. */
function changesOf({ item, modifiers }: BuilderMenu, build: readonly BuildSelection[]): BuildSelection[][] {
  const changes: BuildSelection[][] = [];
  for (const group of item.optionGroups) {
    const hasRoom = canAddPortion(group, build);
    for (const { ingredientSourceId: id, available } of group.options) {
      const isIn = portionsOf(build, id) > 0;
      // What is in goes out whole, even several portions or an option no longer available; what
      // isn't comes in as one portion.
      if (isIn || (available && hasRoom)) changes.push(withPortions(build, group, id, isIn ? 0 : 1));
    }
  }
  for (const { sourceId, factor } of modifiers) {
    // A factor of 1 leaves the sums as they are, so toggling it couldn't move the score.
    if (factor !== 1 && item.baseModifierSourceIds.includes(sourceId)) {
      changes.push(withToggledModifier(build, item, sourceId));
    }
  }
  return changes;
}

/** The sums alone: a menu has thousands of builds to compare. */
function macrosOf({ ingredients, modifiers }: MenuIndex, base: readonly string[], build: BuildSelection[]) {
  const sum = { kcal: 0, proteinG: 0, carbG: 0, fatG: 0 };
  const add = ({ ingredientSourceId, modifierSourceIds = [], quantity = 1 }: BuildSelection) => {
    const panel = ingredients.get(ingredientSourceId)?.panel;
    // Two portions with a modifier of factor 2 count four times.
    const factor = modifierSourceIds.reduce((all, id) => all * (modifiers.get(id)?.factor ?? 1), quantity);
    sum.kcal += (panel?.kcal ?? 0) * factor;
    sum.proteinG += (panel?.proteinG ?? 0) * factor;
    sum.carbG += (panel?.carbG ?? 0) * factor;
    sum.fatG += (panel?.fatG ?? 0) * factor;
  };
  for (const selection of build) add(selection);
  // A changed base is in the build and was added above; only those without a selection are added
  // here, once.
  for (const id of base) if (portionsOf(build, id) === 0) add({ ingredientSourceId: id });
  return sum;
}
