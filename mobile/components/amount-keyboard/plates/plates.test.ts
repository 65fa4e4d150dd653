/*
 * Checks how a weight is split into plates, which colours count as having a hue, and which plate
 * colour is picked against those in use.
 */
import { expect, test } from 'vitest';
import { contrastingPlateColor, visibleHue } from './plateColors';
import { breakDownWeight, sumLoadedBar } from './plates';

test.each([
  ['metric', 100, 20, [25, 15]],
  ['metric', 61, 20, [20]], // the plates that come closest without going over
  ['metric', 15, 20, []],
  ['imperial', 225, 45, [45, 45]],
] as const)('%s %d on a bar of %d', (system, total, weight, expected) => {
  const bar = { weight, mode: 'barbell', system } as const;
  const plates = breakDownWeight(total, bar);
  expect(plates).toEqual(expected);
  // A total below the bar gives no plates, and the sum is then the bar itself: 20 for a wanted 15.
  expect(sumLoadedBar(plates, bar)).toBeLessThanOrEqual(Math.max(total, weight));
});

test('only clear colours have a hue', () => {
  const hues = ['#EF4444', ' 22C55E', '#3B82F6', '#FACC15', '#f00'].map((one) =>
    Math.round(visibleHue(one) ?? -1),
  );
  expect(hues).toEqual([0, 142, 217, 48, 0]);
  expect(['#FFFFFF', '#D1D5DB', '#12', 'red'].map(visibleHue)).toEqual([null, null, null, null]);
});

test('the plate that stands out is taken', () => {
  const plates = ['#EF4444', '#F59E0B', '#3B82F6'].map((hexColor) => ({ hexColor }));
  const pick = (...inUse: string[]) => contrastingPlateColor(plates, inUse);
  expect([pick('#FACC15'), pick(), pick('#FFFFFF')]).toEqual(['#3B82F6', '#EF4444', '#EF4444']);
  // Red is 48 degrees from the yellow and amber about 10. Neither reaches 60, so the wider gap
  // wins.
  expect(contrastingPlateColor(plates.slice(0, 2), ['#FACC15', '#22C55E'])).toBe('#EF4444');
  // Without any hue to compare, the first candidate is taken, and an empty list gives the
  // fallback.
  expect(contrastingPlateColor([{ hexColor: '#FFFFFF' }], [])).toBe('#FFFFFF');
  expect(contrastingPlateColor([], [])).toBe('#3B82F6');
});
