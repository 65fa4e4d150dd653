import { expect, test } from 'vitest';
import type { DiscoverSection } from './DiscoverFeed.ts';
import { toDiscoverFace, toDiscoverPicks } from './discoverPicks.ts';

const section = (
  sectionType: DiscoverSection['sectionType'],
  ids: string[],
  isActive = true,
): DiscoverSection => ({
  discoverSectionId: sectionType,
  sectionType,
  isActive,
  items: ids.map((contentId) => ({
    contentType: contentId.startsWith('recipe') ? 'Recipe' : 'Workout',
    contentId,
  })),
});

test('picks come from each shelf in turn, those for the person first, and each once', () => {
  const feed = [
    section('Trending', ['recipe', 'rows', 'squats']),
    section('PersonalizedForYou', ['planks', 'rows']),
    section('NewReleases', ['hidden'], false),
  ];
  expect(toDiscoverPicks(feed, 9).map(({ contentId }) => contentId)).toEqual(['planks', 'rows', 'squats']);
  expect(toDiscoverPicks(feed, 1)).toHaveLength(1);
});

test('the picture of Discover changes from day to day, and is missing without featured items', () => {
  const feed = [section('HeroFeatured', ['a', 'b']), section('Trending', ['c'])];
  expect([0, 1, 2].map((day) => toDiscoverFace(feed, day)?.contentId)).toEqual(['a', 'b', 'a']);
  expect(toDiscoverFace([section('HeroFeatured', ['a'], false)], 0)).toBeUndefined();
});
