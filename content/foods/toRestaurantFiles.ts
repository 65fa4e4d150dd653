import type { BrandIndex, BrandMenu, MenuItem } from '@corvanta/shared/src/food-engine/look-ups/BrandMenu';
import { CONTENT_HOST } from '@corvanta/shared/src/media/contentHost';
import { RESTAURANTS, type RestaurantSource } from './pack/restaurants.table.ts';
import { toNutrients } from './readFoodRows.ts';

const FOLDER = `${CONTENT_HOST}restaurants`;

/** The index of the restaurants, and each one's menu and sign, by file name. */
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
    files.set(`${slug}.json`, JSON.stringify(toMenu(restaurant)));
    files.set(`${slug}.svg`, drawSign(restaurant));
  }
  return files;
}

const toMenu = ({ menu }: RestaurantSource): BrandMenu => ({
  items: menu
    .trim()
    .split('\n')
    .map((line, index): MenuItem => {
      const [name = '', grams, amounts = ''] = line.split('|').map((column) => column.trim());
      return {
        // Menus only grow, so that a dish's place stays its id.
        sourceId: String(index + 1),
        name,
        imageUrl: null,
        defaultPanel: toNutrients(amounts.split(' ')),
        basePanel: null,
        defaultGrams: Number(grams),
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
