import { menuIndexFor, composeBuild } from '@corvanta/shared/src/food/restaurants/composeBuild';
import type { BrandMenu } from '@corvanta/shared/src/food/food-engine/look-ups/BrandMenu';
import type { BuilderMenu } from '@corvanta/shared/src/food/restaurants/BuilderMenu';
import { isBuildValid } from '@corvanta/shared/src/food/restaurants/changeBuild';
import { expect, test } from 'vitest';
import { toRestaurantFiles } from './toRestaurantFiles.ts';

const files = toRestaurantFiles();
const builders = [...files].filter(([file]) => /\/\d+\.json$/.test(file));

test.each(builders)('the parts of %s add up to what the menu says', (_file, text) => {
  const menu = JSON.parse(text) as BuilderMenu;
  expect(isBuildValid(menu.item, menu.defaultSelections)).toBe(true);
  const index = menuIndexFor(menu);
  const meal = composeBuild(menu, index, menu.defaultSelections);
  expect(meal?.panel).toEqual(menu.defaultMeal?.panel);

  const dishes = JSON.parse(files.get(`${menu.brand.slug}.json`) ?? '') as BrandMenu;
  const dish = dishes.items.find(({ sourceId }) => sourceId === menu.item.sourceId);
  const parts = (meal?.lines ?? []).flatMap((line) => index.ingredients.get(line.ingredientSourceId) ?? []);
  expect(new Set(parts.flatMap(({ contains = [] }) => contains))).toEqual(new Set(dish?.contains));
});
