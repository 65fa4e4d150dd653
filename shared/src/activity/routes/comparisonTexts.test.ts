/*
 * Checks the times and distances of comparisons as text, with missing figures and both systems of
 * units.
 */
import { expect, test } from 'vitest';
import { inEnglish } from '../../localization/phrase.ts';
import { routeComparisonRange, routeComparisonTime } from './comparisonTexts.ts';

// 59.6 is rounded before it is split into minutes and seconds, so it reads "1:00".
test.each([
  [3725, '1:02:05'],
  [59.6, '1:00'],
  [undefined, '—'],
  [Number.NaN, '—'],
])('a time of %s reads "%s"', (seconds, text) => expect(routeComparisonTime(seconds)).toBe(text));

test('a comparison tells how far it leads', () => {
  const times = {
    isPersonalRecord: true,
    elapsedSeconds: 1,
    bestElapsedSeconds: 2,
    bestFitnessActivityId: '',
    earlierCount: 1,
  };
  const route = { ...times, kind: 'ROUTE', distanceMeters: 5000 } as const;
  expect(inEnglish(routeComparisonRange(route, 'metric'))).toBe('5.00 km');
  // The ends are one and two miles in metres.
  const section = {
    ...times,
    kind: 'SECTION',
    startDistanceMeters: 1609.344,
    endDistanceMeters: 3218.688,
  } as const;
  expect(inEnglish(routeComparisonRange(section, 'imperial'))).toBe('1.00–2.00 mi');
});
