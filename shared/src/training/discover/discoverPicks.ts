import type { DiscoverContentItem, DiscoverSection } from './DiscoverFeed.ts';

/** What the app has pages for. */
const isTraining = ({ contentType }: DiscoverContentItem) =>
  contentType === 'Program' || contentType === 'Workout';

type SectionType = DiscoverSection['sectionType'];

const itemsOf = (sections: readonly DiscoverSection[], types: readonly SectionType[]) =>
  types.flatMap((type) =>
    sections
      .filter(({ sectionType, isActive }) => sectionType === type && isActive !== false)
      .flatMap(({ items }) => items.filter(isTraining)),
  );

/** The shelves from which picks are taken: first those that know the person. */
const PICKED_FROM: readonly SectionType[] = [
  'PersonalizedForYou',
  'BecauseYouLiked',
  'Trending',
  'EditorialCollection',
  'HeroFeatured',
  'CategorySpotlight',
  'NewReleases',
];

/** So many offers for one person, each once, and from each shelf in turn. */
export function toDiscoverPicks(sections: readonly DiscoverSection[], count: number): DiscoverContentItem[] {
  const shelves = PICKED_FROM.map((type) => itemsOf(sections, [type]));
  const longest = Math.max(0, ...shelves.map(({ length }) => length));
  const inTurn = Array.from({ length: longest }, (_, place) =>
    shelves.flatMap((shelf) => shelf[place] ?? []),
  ).flat();
  return [...new Map(inTurn.map((item) => [item.contentId, item])).values()].slice(0, count);
}

/** Whose picture stands for all of Discover. It is another one each day. */
export function toDiscoverFace(
  sections: readonly DiscoverSection[],
  day: number,
): DiscoverContentItem | undefined {
  const faces = itemsOf(sections, ['HeroFeatured', 'EditorialCollection']);
  return faces[day % faces.length];
}
