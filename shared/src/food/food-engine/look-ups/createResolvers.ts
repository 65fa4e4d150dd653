import { standsIn } from './standsIn.ts';
import { scoreRelevance } from '../../food-search/scoreRelevance.ts';
import type { FoodScanResult } from '../../nutrition/FoodScan.ts';
import type { FoundFood } from '../../nutrition/FoundFood.ts';
import type { FoodResolver } from '../FoodEngine.ts';
import { hashText } from '../text/hashText.ts';
import { type MenuLoaders, resolveOnMenu } from './findOnMenu.ts';
import { estimateId, toCatalogFood, toEstimatedFood } from './outsideFoods.ts';

export interface FoodLoaders extends MenuLoaders {
  searchCatalog: (query: string) => Promise<readonly FoundFood[]>;
  readWithAi: (text: string) => Promise<FoodScanResult | null | undefined>;
}

const LEAST_RELEVANCE = 45;

/** Who is asked for a food that the phone doesn't know: the restaurant, then the catalogue, then for an estimate. */
export function createResolvers(loaders: FoodLoaders): FoodResolver[] {
  const claimId = createIdClaims();
  return [
    {
      id: 'brand-menu',
      resolve: async ({ brand, text }) => {
        if (!brand) return undefined;
        const found = (await loaders.loadBrandIndex())?.brands.find(({ slug }) => slug === slugOf(brand));
        return found && resolveOnMenu(await loaders.loadBrandMenu(found.menuUrl), found, text);
      },
    },
    {
      id: 'catalog',
      resolve: async ({ brand, text }) => {
        if (brand) return undefined;
        const query = withoutCount(text);
        let best: FoundFood | undefined;
        let most = -Infinity;
        for (const food of await loaders.searchCatalog(query)) {
          if (!standsIn(query, food)) continue;
          const relevance = scoreRelevance(query, food);
          if (relevance > most) [best, most] = [food, relevance];
        }
        const node = best && most >= LEAST_RELEVANCE ? toCatalogFood(best) : undefined;
        return node && { node, origin: 'source' };
      },
    },
    {
      id: 'ai',
      resolve: async ({ brand, text }) => {
        const full = brand ? `${slugOf(brand).replaceAll('-', ' ')} ${text}` : text;
        const scan = await loaders.readWithAi(withoutCount(full));
        const node = scan && toEstimatedFood(claimId(full), full, scan);
        if (!node) return undefined;
        return {
          node,
          origin: 'ai',
          ...(typeof scan.confidence === 'number' && { confidence: scan.confidence }),
        };
      },
    },
  ];
}

export const slugOf = (brand: string) => brand.replace(/^brand:/, '');

export const withoutCount = (text: string) => text.replace(/^\s*\d+(\.\d+)?\s+/, '');

/**
 * Estimates get their ids from letters alone, so "200 kcal bar" and "400 kcal bar" want the same. The first text keeps
 * it, another gets one of its own: the estimate of one meal must never change another.
 */
function createIdClaims() {
  const claims = new Map<string, string>();
  return (text: string) => {
    const id = estimateId(text);
    const said = text.trim().replace(/\s+/g, ' ').toLowerCase();
    const claimed = claims.get(id) ?? said;
    claims.set(id, claimed);
    return claimed === said ? id : `${id}-${hashText(said).toString(36)}`;
  };
}
