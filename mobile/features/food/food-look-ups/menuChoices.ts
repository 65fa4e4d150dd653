import { findOnMenu, type FoundOnMenu } from '@corvanta/shared/src/food/food-engine/look-ups/findOnMenu';
import { menuKey, pickParts } from '@corvanta/shared/src/food/food-engine/look-ups/menuPhrase';
import type { DescribeReading } from '@corvanta/shared/src/food/food-engine/types';
import { onUserChange } from '#/lib/session/userChange';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { fetchBrandMenu, loadBrandIndexCacheFirst } from '../restaurants/brandIndex';

type MenuChoices = ReadonlyMap<string, FoundOnMenu>;

/** What searches of menus have found, by `menuKey`, since a reading can't wait for them. Read again when it changes. */
export const menuChoices = createExternalStore<MenuChoices>({ initialValue: new Map() });

/** Changes with the person: what was asked for one isn't shown to the next. */
let person = 0;
onUserChange(() => {
  person += 1;
  menuChoices.set(new Map());
});

/** Searches the menus of the restaurants that a reading's dishes came from. Failures leave the home-made dish. */
export async function loadMenuChoices({ sources }: DescribeReading): Promise<void> {
  const asking = person;
  for (const { pick, menuPhrase } of Object.values(sources)) {
    const { slug } = pickParts(pick);
    if (!slug || menuPhrase === undefined) continue;
    const key = menuKey(slug, menuPhrase);
    if (menuChoices.getSnapshot().has(key)) continue;
    try {
      const answer = await findOnMenu(slug, menuPhrase, '', {
        loadBrandIndex: loadBrandIndexCacheFirst,
        loadBrandMenu: fetchBrandMenu,
      });
      if (person !== asking) return;
      menuChoices.update((found) => new Map(found).set(key, answer));
    } catch {
      // The next reading asks again.
    }
  }
}
