import type {
  BrandIndex,
  BrandMenu,
  MenuItem,
} from '@corvanta/shared/src/food/food-engine/look-ups/BrandMenu';
import { CONTENT_HOST } from '@corvanta/shared/src/media/contentHost';
import type { BuilderMenu } from '@corvanta/shared/src/food/restaurants/BuilderMenu';
import { noMacros } from '@corvanta/shared/src/food/nutrition/diary/entryMacros';
import { BUILDERS, type BuilderSource } from './pack/builderMenus.table.ts';
import { RESTAURANTS, type RestaurantSource } from './pack/restaurants.table.ts';
import { readMenuLines } from './readMenuLines.ts';
import { toBuilderMenu } from './toBuilderMenu.ts';

const FOLDER = `${CONTENT_HOST}restaurants`;

/** The index of the restaurants, each one's menu and sign, and how some dishes are put together, by file name. */
export function toRestaurantFiles(): Map<string, string> {
  const index: BrandIndex = {
    brands: Object.entries(RESTAURANTS).map(([slug, { name }]) => ({
      slug,
      name,
      menuUrl: `${FOLDER}/${slug}.json`,
      iconUrl: `${FOLDER}/${slug}.svg`,
    })),
  };
  const files = new Map([['index.json', JSON.stringify(index)]]);
  for (const [slug, restaurant] of Object.entries(RESTAURANTS)) {
    files.set(`${slug}.json`, JSON.stringify(toMenu(slug, restaurant)));
    files.set(`${slug}.svg`, drawSign(restaurant));
  }
  for (const builder of BUILDERS) {
    const menu = toBuilder(builder);
    files.set(`${menu.brand.slug}/${menu.item.sourceId}.json`, JSON.stringify(menu));
  }
  return files;
}

function toBuilder(source: BuilderSource): BuilderMenu {
  const { restaurant: slug, dish } = source;
  const restaurant = RESTAURANTS[slug];
  const item = restaurant && toMenu(slug, restaurant).items.find(({ name }) => name === dish);
  if (!item) throw new Error(`No restaurant "${slug}" has "${dish}" on its menu.`);
  const brand = {
    slug,
    name: restaurant.name,
    color: restaurant.colors[0],
    iconUrl: `${FOLDER}/${slug}.svg`,
  };
  const { sourceId, name, imageUrl, defaultPanel } = item;
  return toBuilderMenu(source, brand, {
    sourceId,
    name,
    imageUrl,
    panel: { ...noMacros(), ...defaultPanel },
  });
}

const toMenu = (slug: string, { menu }: RestaurantSource): BrandMenu => ({
  items: readMenuLines(menu).map(({ name, grams, nutrients, madeOf, contains }, index): MenuItem => {
    // Menus only grow, so that a dish's place stays its id.
    const sourceId = String(index + 1);
    const hasBuilder = BUILDERS.some(({ restaurant, dish }) => restaurant === slug && dish === name);
    return {
      sourceId,
      name,
      imageUrl: null,
      defaultPanel: nutrients,
      basePanel: null,
      defaultGrams: grams,
      madeOf,
      contains,
      ...(hasBuilder && { builderUrl: `${FOLDER}/${slug}/${sourceId}.json` }),
    };
  }),
});

/** The restaurant's initials on its colour. */
function drawSign({ name, colors: [ground, letters] }: RestaurantSource): string {
  const initials = name
    .split(/[^A-Za-z]+/)
    .map((word) => word.charAt(0))
    .join('');
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96"><rect width="96" height="96" rx="22" fill="${ground}"/><text x="48" y="62" fill="${letters}" font-family="Georgia, serif" font-size="40" font-weight="700" text-anchor="middle">${initials}</text></svg>`;
}
