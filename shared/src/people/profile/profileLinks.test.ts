import { expect, test } from 'vitest';
import type { CreatorProfileLink } from './CreatorProfileLink.ts';
import { createInvitePages } from './invitePages.ts';
import { createLinkGroups } from './linkGroups.ts';
import { decodeProfileVisibility, isSectionVisible, setSectionVisible } from './profileSections.ts';

const pages = createInvitePages('invited.example');
const { sectionProfileLinks, placeProfileLink } = createLinkGroups(pages.isInvitedYouUrl);

const link = (title: string, groupTitle = '', url = `https://${title}.example`): CreatorProfileLink => ({
  title,
  groupTitle,
  url,
  linkType: 'external',
});
const titles = (links: readonly CreatorProfileLink[]) => links.map(({ title }) => title).join(' ');

test('sections are hidden and shown bit by bit', () => {
  expect([isSectionVisible(null, 'linkTree'), isSectionVisible(null, 'recipes')]).toEqual([false, true]);
  expect(Object.values(decodeProfileVisibility(0))).not.toContain(true);
  expect(setSectionVisible(undefined, 'linkTree', true)).toBe(63);
  expect(setSectionVisible(null, 'recipes', false)).toBe(15);
  expect(setSectionVisible(65, 'statistics', true)).toBe(67);
});

test('a group is the links of its name that stand together', () => {
  const links = [link('a', 'A'), link('b', ' A '), link('c'), link('d'), link('e', 'A')];
  links.push(link('f', 'A', 'https://www.invited.example/mia'));
  expect(sectionProfileLinks(links).map((one) => [one.title, one.links.length, one.startIndex])).toEqual([
    ['A', 2, 0],
    [null, 1, 2],
    [null, 1, 3],
    ['A', 1, 4],
    [null, 1, 5],
  ]);
});

test.each([
  ['a new link goes to the end', link('n'), null, 'a b c d n'],
  ['a new link joins its group', link('n', 'B'), null, 'a b c n d'],
  ['an edited link keeps its place', link('n', 'A'), 0, 'n b c d'],
  ['an edited link moves to its new group', link('n', 'B'), 0, 'b c n d'],
  ['an edited link that opens a group stays', link('n', 'C'), 1, 'a n c d'],
])('%s', (_, placed, editedIndex, expected) => {
  const links = [link('a', 'A'), link('b', 'B'), link('c', 'B'), link('d')];
  expect(titles(placeProfileLink(links, placed, editedIndex))).toBe(expected);
});

test.each([
  [' @@mia ', 'mia', true],
  ['https://www.invited.example/mia/more?x=1', 'mia', true],
  ['invited.example/', '', false],
  ['m'.repeat(41), 'm'.repeat(41), false],
  ['mia lifts', 'mia lifts', false],
])('%j names %j', (typed, name, isValid) => {
  expect(pages.normalizeInvitedYouUsername(typed)).toBe(name);
  expect(pages.isValidInvitedYouUsername(name)).toBe(isValid);
});

test('an invitation page is found by its address alone', () => {
  expect(pages.invitedYouUsername('https://elsewhere.example/mia')).toBeNull();
  expect(pages.invitedYouUsername('https://invited.example/mi%C3%A1')).toBe('miá');
  expect(pages.invitedYouUsername('https://invited.example/mi%a')).toBe('mi%a');
  expect(pages.invitedYouSubtitle(' @mia ')).toBe('@mia · Who invited you?');
  expect(createInvitePages('').isInvitedYouUrl('https://mia.example')).toBe(false);
});
