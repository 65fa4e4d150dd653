import type { BuilderItem, BuildSelection, OptionGroup } from './BuilderMenu.ts';

type Selections = readonly BuildSelection[];

export const portionsOf = (selections: Selections, ingredientSourceId: string): number => {
  const selection = selections.find((one) => one.ingredientSourceId === ingredientSourceId);
  return selection ? (selection.quantity ?? 1) : 0;
};

const groupPortions = ({ options }: OptionGroup, selections: Selections) =>
  options.reduce((sum, { ingredientSourceId }) => sum + portionsOf(selections, ingredientSourceId), 0);

/** Whether the dish can be ordered so: every group has as much as belongs to it. */
export const isBuildValid = ({ optionGroups }: BuilderItem, selections: Selections): boolean =>
  optionGroups.every((group) => {
    const portions = groupPortions(group, selections);
    return portions >= (group.least ?? 0) && portions <= (group.most ?? Infinity);
  });

/** Whether one more portion goes in. Where only one belongs, it takes the place of the other. */
export const canAddPortion = (group: OptionGroup, selections: Selections): boolean =>
  group.most === 1 || groupPortions(group, selections) < (group.most ?? Infinity);

/** The build with so many portions of one of a group's ingredients. */
export function withPortions(
  selections: Selections,
  { most, options }: OptionGroup,
  ingredientSourceId: string,
  portions: number,
): BuildSelection[] {
  const isOther = (id: string) =>
    id !== ingredientSourceId && options.some((option) => option.ingredientSourceId === id);
  const kept = most === 1 ? selections.filter((one) => !isOther(one.ingredientSourceId)) : selections;
  const { quantity: _quantity, ...before } = kept.find(
    (one) => one.ingredientSourceId === ingredientSourceId,
  ) ?? { ingredientSourceId };
  const next = { ...before, ...(portions > 1 && { quantity: portions }) };
  const others = kept.filter((one) => one.ingredientSourceId !== ingredientSourceId);
  return portions > 0 ? [...others, next] : others;
}

/** Chooses how the base is served, or no longer. It has a selection only while something about it is changed. */
export function withToggledModifier(
  selections: Selections,
  { baseIngredientSourceId = '' }: BuilderItem,
  modifierSourceId: string,
): BuildSelection[] {
  const base = selections.find((one) => one.ingredientSourceId === baseIngredientSourceId);
  const others = selections.filter((one) => one !== base);
  const { modifierSourceIds = [], ...rest } = base ?? { ingredientSourceId: baseIngredientSourceId };
  const chosen = modifierSourceIds.includes(modifierSourceId)
    ? modifierSourceIds.filter((id) => id !== modifierSourceId)
    : [...modifierSourceIds, modifierSourceId];
  return chosen.length > 0 ? [...others, { ...rest, modifierSourceIds: chosen }] : others;
}
