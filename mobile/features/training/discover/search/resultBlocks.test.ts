/*
 * Checks how found items are cut into blocks: a few of each kind under 'all', and one kind whole
 * under its own filter.
 */
import type { DiscoverContentItem } from '@corvanta/shared/src/training/discover/DiscoverFeed';
import { expect, test } from 'vitest';
import { FEW, GRID, toResultBlocks } from './resultBlocks';

const items = (contentType: DiscoverContentItem['contentType'], count: number) =>
  Array.from({ length: count }, (_, index) => ({ contentType, contentId: String(index) }));
/**
 * Nine and seven lie above the limits of 4 and 3, so a cut shows in the counts.
 */
const results = { programs: items('Program', 9), recipes: items('Recipe', 7) };
/**
 * Translates nothing and gives back the phrase's source text, so a title can be compared as
 * written.
 */
const read = ({ source }: { source: string }) => source;

test('among all kinds each shows a few and counts the rest', () => {
  const [programs, recipes, ...more] = toResultBlocks(results, 'all', read);
  expect(programs).toMatchObject({ section: { title: 'Programs', maxItems: GRID, totalAvailable: 9 } });
  expect(recipes).toMatchObject({ type: 'recipes', totalCount: 7 });
  expect(recipes?.type === 'recipes' && recipes.recipes).toHaveLength(FEW);
  expect(more).toEqual([]);
});

test('one kind is whole, and nothing else stands beside it', () => {
  const [programs, ...more] = toResultBlocks(results, 'programs', read);
  expect(programs?.type === 'section' && programs.section.items).toHaveLength(9);
  expect(more).toEqual([]);
  // Recipes alone give no block under 'programs', not an empty section.
  expect(toResultBlocks({ recipes: results.recipes }, 'programs', read)).toEqual([]);
  expect(toResultBlocks(null, 'all', read)).toEqual([]);
});
