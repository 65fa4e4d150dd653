import type { LookupResolution, MenuChoice } from '../types.ts';
import { type Brand, type BrandIndex, type BrandMenu, type MenuItem, panelOf } from './BrandMenu.ts';
import { toMenuFood } from './outsideFoods.ts';
import { bestMenuMatch, rankMenuMatches } from './rankMenuMatches.ts';

export interface MenuLoaders {
  loadBrandIndex: () => Promise<BrandIndex | undefined>;
  loadBrandMenu: (menuUrl: string) => Promise<BrandMenu>;
}

export interface FoundOnMenu {
  found?: LookupResolution;
  choices: MenuChoice[];
}

const MOST_CHOICES = 8;
const SAME_SCORE = 0.000001;

type NamedBrand = Pick<Brand, 'slug' | 'name'>;

/** The dish of a menu that a text means. Dishes that fit equally well come with it, to choose from. */
export function resolveOnMenu(
  { items }: BrandMenu,
  brand: NamedBrand,
  text: string,
  hint = '',
): LookupResolution | undefined {
  const counting = items.filter(panelOf);
  const best = bestMenuMatch(counting, text, hint);
  const node = best && toMenuFood(brand, best);
  if (!node) return undefined;
  const ranked = rankMenuMatches(counting, text, hint);
  const tied = ranked.filter(({ score }) => Math.abs(score - (ranked[0]?.score ?? 0)) < SAME_SCORE);
  const menuChoices = tied.flatMap(({ item }) => toMenuChoice(brand, item) ?? []);
  return { node, origin: 'source', ...(menuChoices.length > 1 && { menuChoices }) };
}

/** Searches a restaurant's menu. The second phrase adds choices, such as those for the plain dish. */
export async function findOnMenu(
  slug: string,
  phrase: string,
  hint: string,
  loaders: MenuLoaders,
  secondPhrase = '',
): Promise<FoundOnMenu> {
  const brand = (await loaders.loadBrandIndex())?.brands.find((one) => one.slug === slug);
  if (!brand) return { choices: [] };
  const menu = await loaders.loadBrandMenu(brand.menuUrl);
  const found = resolveOnMenu(menu, brand, phrase, hint);
  if (!found) return { choices: [] };
  const counting = menu.items.filter(panelOf);
  const ranked = [
    ...rankMenuMatches(counting, phrase, hint),
    ...(secondPhrase ? rankMenuMatches(counting, secondPhrase) : []),
  ].map(({ item }) => item);
  const choices = [...new Set(ranked)].slice(0, MOST_CHOICES);
  return { found, choices: choices.flatMap((item) => toMenuChoice(brand, item) ?? []) };
}

function toMenuChoice(brand: NamedBrand, item: MenuItem): MenuChoice | undefined {
  const node = toMenuFood(brand, item);
  if (!node) return undefined;
  const { sourceId: id, name, imageUrl } = item;
  return { id, name, imageUrl, kcal: panelOf(item)?.kcal ?? null, food: { node, origin: 'source' } };
}
