import { expect, it } from 'vitest';
import { parseReviewDeck } from './parseReviewDeck.ts';
import { MAX_ALSO_NEW_ITEMS, parseWhatsNew } from './parseWhatsNew.ts';
import { compareReleaseKeys, releaseKeyFor } from './releaseKeys.ts';
import {
  newestReleaseSeenIn,
  releaseMomentFor,
  releaseMomentPlan,
  watchOnboarding,
} from './releaseMoment.ts';

it('a release is named by the first two numbers of a version, compared as numbers', () => {
  expect(['3.14.2', '3.14', '4', null, 'beta'].map(releaseKeyFor)).toEqual([
    '3.14',
    '3.14',
    null,
    null,
    null,
  ]);
  expect(['3.14', '3.9', '2.30'].toSorted(compareReleaseKeys)).toEqual(['2.30', '3.9', '3.14']);
  expect(newestReleaseSeenIn(['tour-a', 'whats-new:3.9', 'whats-new:3.14', 'whats-new:4'])).toBe('3.14');
  expect(newestReleaseSeenIn(null)).toBeNull();
});

it.each([
  ['3.14', null, 'settled', 'show'],
  ['3.14', null, 'arriving', 'stamp'],
  ['3.14', '3.9', 'settled', 'show'],
  ['3.14', '3.14', 'settled', 'none'],
  ['3.14', '3.15', 'settled', 'none'],
  [null, null, 'settled', 'none'],
] as const)('release %s after %s, for somebody who is %s: %s', (release, lastSeen, phase, decision) => {
  expect(releaseMomentFor(release, lastSeen, phase)).toBe(decision);
  expect(releaseMomentPlan({ decision, notesReady: false })).toBe(decision === 'show' ? 'later' : 'none');
});

it('whoever comes from the first questions has seen the release, whatever is unknown in between', () => {
  const phases = [null, 'onboarding', null, 'settled', 'settled'] as const;
  let watching = false;
  const stamps = phases.map((phase) => {
    const next = watchOnboarding(watching, phase);
    watching = next.watching;
    return next.stampNow;
  });
  expect(stamps).toEqual([false, false, false, true, false]);
});

const row = (title: string, ...lines: string[]) => ['### ' + title, ...lines].join('\n');

it('tells the author of the news what is wrong with it, and shows what can be used', () => {
  const { value, errors } = parseWhatsNew(`# The first one
release: 1.0.3
status: ready

## Train together
icon: people
tint: #3B9DF5
link: /feed
Your friends' day in one place.
Note: this colon belongs to the text.

## Also new
Never shown.
${row('Without an icon', 'Its text.')}
${row('Bad link', 'icon: link', 'link: workout', 'tint: #ffffff', 'Its text.')}
${row('Without text', 'icon: link')}
${Array.from({ length: MAX_ALSO_NEW_ITEMS }, (_, index) => row(`Row ${index}`, 'icon: star', 'Text.')).join('\n')}`);
  expect(value).toMatchObject({
    release: '1.0',
    status: 'ready',
    features: [{ title: 'Train together', tint: '#3B9DF5', link: '/feed', image: null }],
  });
  expect(value?.features[0]?.body).toContain('Note: this colon');
  expect(value?.alsoNew?.items).toHaveLength(MAX_ALSO_NEW_ITEMS);
  expect(value?.alsoNew?.items.slice(0, 3)).toMatchObject([
    { title: 'Without an icon', icon: 'sparkles' },
    { title: 'Bad link', link: null },
    { title: 'Row 0' },
  ]);
  expect(errors).toEqual([
    { line: 12, message: 'Text under "Also new" before its first "### " item is never shown.' },
    { line: 14, message: '"Without an icon" needs an "icon:" (an Ionicons name).' },
    { line: 18, message: 'link must be an app path starting with "/", like /workout.' },
    { line: 19, message: '"tint:" is for headline features; "Also new" items are plain rows.' },
    { line: 21, message: '"Without text" has no description.' },
    { line: 38, message: `Keep "Also new" to ${MAX_ALSO_NEW_ITEMS} items.` },
  ]);
});

it.each([
  ['without a rating', '', 5],
  ['with 4.0', 'rating: 4.0', 4],
  ['with 4.5', 'rating: 4.5', null],
  ['with an empty rating', 'rating:', null],
])('a review %s', (_what, line, rating) => {
  const { value, errors } = parseReviewDeck(`## Good\nauthor: Mia\nsource: Store\n${line}\nIt helps.`);
  expect(value?.[0]?.rating ?? null).toBe(rating);
  expect(errors).toHaveLength(rating === null ? 1 : 0);
});

it('a deck without reviews says so', () => {
  expect(parseReviewDeck('Nothing yet')).toEqual({
    value: null,
    errors: [{ line: 1, message: 'Add at least one "## " review.' }],
  });
});
