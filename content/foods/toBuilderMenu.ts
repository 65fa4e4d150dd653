import type {
  BuilderItem,
  BuilderMenu,
  BuildSelection,
} from '@corvanta/shared/src/food/restaurants/BuilderMenu';
import { noMacros } from '@corvanta/shared/src/food/nutrition/diary/entryMacros';
import type { NutrientPanel } from '@corvanta/shared/src/food/nutrition/nutrients';
import type { BuilderSource } from './pack/builderMenus.table.ts';
import { readMenuLines } from './readMenuLines.ts';

const REVISION = 1;

type Dish = Pick<BuilderItem, 'sourceId' | 'name' | 'imageUrl'> & { panel: NutrientPanel };

/** The document with which the app puts a dish together. */
export function toBuilderMenu(
  { itemType, base, baseModifiers, groups, ingredients }: BuilderSource,
  brand: BuilderMenu['brand'],
  { panel, ...dish }: Dish,
): BuilderMenu {
  const offered = new Set(groups.flatMap(({ defaults, others }) => [...defaults, ...others]));
  const portions = readMenuLines(ingredients);
  const unknown = [base, ...offered].filter((name) => !portions.some((portion) => portion.name === name));
  if (unknown.length > 0) throw new Error(`${dish.name} has no portions of ${unknown.join(', ')}.`);

  const item: BuilderItem = {
    ...dish,
    itemType,
    baseIngredientSourceId: toId(base),
    baseModifierSourceIds: Object.keys(baseModifiers).map(toId),
    alwaysIncludedIngredientSourceIds: portions
      .map(({ name }) => name)
      .filter((name) => name !== base && !offered.has(name))
      .map(toId),
    optionGroups: groups.map(({ name, defaults, others, ...limits }) => ({
      sourceId: toId(name),
      name,
      ...limits,
      options: [...defaults, ...others].map((option) => ({
        ingredientSourceId: toId(option),
        isDefault: defaults.includes(option),
        available: true,
      })),
    })),
  };
  return {
    brand,
    item,
    ingredients: portions.map(({ name, grams, nutrients, madeOf, contains }) => ({
      sourceId: toId(name),
      name,
      panel: { ...noMacros(), ...nutrients },
      portionGrams: grams,
      madeOf,
      contains,
    })),
    modifiers: Object.entries(baseModifiers).map(([name, { factor, onTheSide = false }]) => ({
      sourceId: toId(name),
      name,
      factor,
      onTheSide,
    })),
    defaultSelections: defaultSelections(item),
    defaultMeal: { panel },
    revision: REVISION,
  };
}

const toId = (name: string) => name.toLowerCase().replaceAll(' ', '-');

/** What is chosen unless somebody changes it. */
const defaultSelections = ({ optionGroups }: BuilderItem): BuildSelection[] =>
  optionGroups.flatMap(({ options }) =>
    options.flatMap(({ ingredientSourceId, isDefault, available }) =>
      isDefault && available ? [{ ingredientSourceId }] : [],
    ),
  );
