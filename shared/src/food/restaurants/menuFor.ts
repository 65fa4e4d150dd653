import { type Eater, refusedIn } from '../diets/refusedIn.ts';
import type { BuilderMenu } from './BuilderMenu.ts';
import { isBuildValid, portionsOf, withPortions } from './changeBuild.ts';
import { baseIngredientIds } from './composeBuild.ts';

/** The menu without what somebody doesn't eat. Null when the dish can't do without it. */
export function menuFor(menu: BuilderMenu, eater: Eater | null): BuilderMenu | null {
  const refused = new Set(
    menu.ingredients.flatMap((part) => (refusedIn(part, eater).length > 0 ? part.sourceId : [])),
  );
  // Nothing is refused, so the caller gets the very same menu object.
  if (refused.size === 0) return menu;
  // These parts are in the dish whatever is chosen, so no other option can replace them.
  if (baseIngredientIds(menu.item).some((id) => refused.has(id))) return null;
  const optionGroups = menu.item.optionGroups.map((group) => ({
    ...group,
    options: group.options.map((option) => ({
      ...option,
      available: option.available && !refused.has(option.ingredientSourceId),
    })),
  }));
  const item = { ...menu.item, optionGroups };
  let defaultSelections = menu.defaultSelections.filter((one) => !refused.has(one.ingredientSourceId));
  for (const group of optionGroups) {
    if (isBuildValid({ ...item, optionGroups: [group] }, defaultSelections)) continue;
    const standIn = group.options.find(
      ({ available, ingredientSourceId: id }) => available && portionsOf(defaultSelections, id) === 0,
    );
    // Adds one portion at most: a group still short of its minimum after that makes the result
    // null.
    if (standIn) defaultSelections = withPortions(defaultSelections, group, standIn.ingredientSourceId, 1);
  }
  return isBuildValid(item, defaultSelections) ? { ...menu, item, defaultSelections } : null;
}
