import { menuIndexFor, composeBuild } from '@corvanta/shared/src/restaurants/composeBuild';
import type { BuilderMenu } from '@corvanta/shared/src/restaurants/BuilderMenu';
import { isBuildValid } from '@corvanta/shared/src/restaurants/changeBuild';
import { expect, test } from 'vitest';
import { toRestaurantFiles } from './toRestaurantFiles.ts';

const builders = [...toRestaurantFiles()].filter(([file]) => /\/\d+\.json$/.test(file));

test.each(builders)('the parts of %s add up to what the menu says', (_file, text) => {
  const menu = JSON.parse(text) as BuilderMenu;
  expect(isBuildValid(menu.item, menu.defaultSelections)).toBe(true);
  expect(composeBuild(menu, menuIndexFor(menu), menu.defaultSelections)?.panel).toEqual(
    menu.defaultMeal?.panel,
  );
});
