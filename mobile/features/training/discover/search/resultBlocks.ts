/*
 * Shapes a search answer into the blocks that the results are drawn from, and names the first of
 * them for announcing. Blocks come in a fixed order: people, programs, workouts, recipes. A kind
 * without finds makes no block, so a block holds at least one item, and each carries the count
 * from before the cut so that the rest can be offered.
 */
import type { PublicProfile } from '@corvanta/shared/src/account/PublicProfile';
import type {
  DiscoverContentItem,
  DiscoverSection,
} from '@corvanta/shared/src/training/discover/DiscoverFeed';
import type { DiscoverSearchResults } from '@corvanta/shared/src/training/discover/searchResults';
import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';
import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';

export type SearchFilter = 'all' | 'creators' | 'programs' | 'workouts' | 'recipes';

export type DiscoverResultEntry =
  | { type: 'creators'; creators: PublicProfile[]; totalCount: number }
  | { type: 'section'; filter: SearchFilter; section: DiscoverSection }
  | { type: 'recipes'; recipes: DiscoverContentItem[]; totalCount: number };

/** How many of a kind stand beside the others. */
export const FEW = 3;
/**
 * Four fill two rows of the two-column layout that the sections ask for.
 */
export const GRID = 4;

/** What stands first, for those who hear the results. */
export function nameOfFirstResult([first]: readonly DiscoverResultEntry[], t: (text: Phrase) => string) {
  if (!first) return null;
  // The first creator is there, since no block is made from an empty list.
  if (first.type === 'creators') return getCreatorDisplayName(first.creators[0], t(phrase('Somebody')));
  const items = first.type === 'recipes' ? first.recipes : first.section.items;
  return items[0]?.title ?? null;
}

/** What was found, as blocks: all kinds a little, or one kind whole. */
export function toResultBlocks(
  results: DiscoverSearchResults | null | undefined,
  filter: SearchFilter,
  t: (text: Phrase) => string,
): DiscoverResultEntry[] {
  if (!results) return [];
  const { creators = [], programs = [], workouts = [], recipes = [] } = results;
  const isWanted = (kind: SearchFilter, found: readonly unknown[]) =>
    (filter === 'all' || filter === kind) && found.length > 0;
  // Cuts only among all kinds. Nine programs give 4 under 'all' and 9 under 'programs'.
  const take = <Found>(found: Found[], most: number) => (filter === 'all' ? found.slice(0, most) : found);
  const toSection = (kind: 'programs' | 'workouts', title: Phrase, found: DiscoverContentItem[]) => {
    const items = take(found, GRID);
    // Takes the form of a section of the Discover feed, so that the feed's own block can draw it.
    // The total counts what was found before the cut: nine programs give 4 items, maxItems 4 and
    // totalAvailable 9.
    return {
      type: 'section' as const,
      filter: kind,
      section: {
        discoverSectionId: `search-${kind}`,
        internalName: `search-${kind}`,
        title: t(title),
        subtitle: null,
        sectionType: 'EditorialCollection' as const,
        contentType: 'Mixed' as const,
        layout: 'Grid2Col' as const,
        isActive: true,
        displayOrder: 0,
        rules: {},
        styling: {},
        items,
        maxItems: items.length,
        totalAvailable: found.length,
      },
    };
  };
  return [
    ...(isWanted('creators', creators)
      ? [{ type: 'creators' as const, creators: take(creators, FEW), totalCount: creators.length }]
      : []),
    ...(isWanted('programs', programs) ? [toSection('programs', phrase('Programs'), programs)] : []),
    ...(isWanted('workouts', workouts) ? [toSection('workouts', phrase('Workouts'), workouts)] : []),
    ...(isWanted('recipes', recipes)
      ? [{ type: 'recipes' as const, recipes: take(recipes, FEW), totalCount: recipes.length }]
      : []),
  ];
}
