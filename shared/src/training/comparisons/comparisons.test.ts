import { expect, test } from 'vitest';
import { setOf } from '../workout/testing/setOf.ts';
import {
  computeWorkoutDistanceKm,
  computeWorkoutSpeedKmh,
  formatWorkoutComparisonCount,
  getInitialComparisonEntryIndex,
  getVisibleComparisonEntries,
  getVolumeComparisonPicks,
} from './comparisons.ts';

test.each([
  [1.9, '1'],
  [12_345.6, '12,345'],
  [3640 / 0.07, '52,000'],
  [0, '0'],
  [0.3333, '0.33'],
  [0.25, '0.25'],
  [0.12345, '0.123'],
])('%f of something reads "%s"', (count, text) => {
  expect(formatWorkoutComparisonCount(count)).toBe(text);
});

test('hidden objects show in their mode alone, and keep everybody’s colours', () => {
  const plain = getVisibleComparisonEntries({});
  const names = plain.map(({ item }) => item.name);
  expect(names).toContain('Shiba Inus');
  expect(names).not.toContain('Café Lattes');
  const secret = getVisibleComparisonEntries({ secret: true });
  expect(secret.find(({ item }) => item.name === 'Shiba Inus')).toBe(
    plain.find(({ item }) => item.name === 'Shiba Inus'),
  );
  // 0.065 kg is one donut and nothing else.
  expect(plain[getInitialComparisonEntryIndex(plain, 0.065, () => 0.99)]?.item.name).toBe('Donuts');
  expect(getInitialComparisonEntryIndex([], 5)).toBe(0);
});

test('a treadmill’s distance is speed by time, a track’s the one that was logged', () => {
  const entry = (...sets: Record<string, number | string>[]) => [
    { exerciseData: sets.map((set) => setOf(set)) },
  ];
  const treadmill = entry({ SPEED: 10, DURATION: 1800, DISTANCE: 99 }, { SPEED: 12, DURATION: 1800 });
  expect(computeWorkoutDistanceKm(treadmill)).toBe(11);
  expect(computeWorkoutDistanceKm(entry({ DISTANCE: 3 }, { DISTANCE: 2 }, { DISTANCE: '7' }))).toBe(5);
  expect(computeWorkoutSpeedKmh(entry({ DISTANCE: 5, DURATION: 1800 }, { DISTANCE: 9 }))).toBe(10);
  expect(computeWorkoutSpeedKmh(entry({ DISTANCE: 5 }))).toBe(0);
});

test.each([
  [100, ['Dogs 10', 'Lattes 222']],
  [0.5, ['Lattes 1']],
  [0.01, []],
  [Number.NaN, []],
])('%f kg are %j', (volumeKg, expected) => {
  const items = [
    { name: 'Lattes', one: 'Latte', img: '', weight: 0.45 },
    { name: 'Dogs', one: 'Dog', img: '', weight: 10 },
    { name: 'Bears', one: 'Bear', img: '', weight: 400 },
  ];
  const picks = getVolumeComparisonPicks(volumeKg, items);
  expect(picks.map(({ item, countLabel }) => `${item.name} ${countLabel}`)).toEqual(expected);
});
