import type { FoodEngine } from '../FoodEngine.ts';
import { shortName } from '../shortName.ts';
import type { ItemSpec, Origin, RealizedItem, Restaurant } from '../types.ts';

export const HOMEMADE = 'home';

const SAID: readonly Origin[] = ['stated', 'user', 'remembered', 'inferred'];

/** What to search a restaurant's menu for: the size, the parts that were chosen, and the dish. */
export function menuPhrase(item: RealizedItem, spec: ItemSpec, { ontology }: FoodEngine): string {
  const parts = item.components
    .filter(
      ({ food, origin, key }) =>
        food && (SAID.includes(origin) || (origin === 'assumed' && !key.includes('~'))),
    )
    .map(({ text, food, name }) => {
      const node = ontology.get(food);
      return (text ?? (node ? shortName(node) : name)).toLowerCase();
    });
  const size = spec.size === 'medium' ? undefined : spec.size;
  return [size, ...parts, ontology.get(item.food)?.name ?? item.name].filter(Boolean).join(' ');
}

/** The restaurants with such a dish on their menu. */
export function restaurantsFor(food: string, { ontology }: FoodEngine): Restaurant[] {
  if (ontology.get(food)?.kind !== 'dish') return [];
  const family = ontology.family(food);
  return [...ontology.nodes.values()]
    .flatMap(({ kind, menuSlug, serves, name }) =>
      kind === 'brand' && menuSlug && serves?.includes(family) ? { slug: menuSlug, name } : [],
    )
    .toSorted((a, b) => a.name.localeCompare(b.name));
}

export const brandSlug = (brand: string, { ontology }: FoodEngine): string | null =>
  ontology.get(brand)?.menuSlug ?? null;

/** Where a dish came from: "home", a restaurant, or a dish of its menu, as in "casa-brasa#3". */
export function pickParts(pick: string | undefined): { slug?: string; item?: string } {
  const [slug, item] = (pick ?? '').split('#');
  return { ...(slug && { slug }), ...(item && { item }) };
}

/** Under which a search of a menu is kept. */
export const menuKey = (slug: string, phrase: string) => `${slug}|${phrase.trim().toLowerCase()}`;
