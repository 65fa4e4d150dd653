import { expect, test } from 'vitest';
import { inEnglish } from '../localization/phrase.ts';
import {
  buildActivityDetailStats,
  buildActivityElevationStats,
  buildActivitySplitStats,
  formatActivityPace,
  formatActivitySwimPace,
} from './activityStats.ts';

test.each([
  [formatActivityPace(299.6, 1000, 'metric'), '5:00 /km'],
  [formatActivityPace(900, 49, 'metric'), null],
  [formatActivityPace(480, 1609.344, 'imperial'), '8:00 /mi'],
  [formatActivitySwimPace(55, 50, 'metric'), '1:50 /100m'],
])('%j reads "%s"', (pace, text) => expect(pace && `${pace.value} ${pace.unit}`).toBe(text));

const run = {
  fitnessActivityId: 'a',
  creatorProfileId: 'me',
  externalId: 'a',
  activityType: 'RUN',
  source: 'MANUAL',
  startedAt: '2026-01-01T10:00:00Z',
  endedAt: '2026-01-01T10:31:00Z',
  durationSeconds: 1800,
  distanceMeters: 6000,
  activeEnergyKcal: 300,
  showInFeed: true,
} as const;
const namesOf = (change: object) => {
  const { primary, secondary } = buildActivityDetailStats({ ...run, ...change }, 'metric');
  return [...primary, ...secondary].map(({ label, value }) => `${inEnglish(label)} ${value}`);
};

test('long pauses and the energy of the whole time have figures of their own', () => {
  const usual = ['Distance 6.00', 'Time 30:00', 'Avg pace 5:00', 'Energy 300'];
  expect(namesOf({ totalEnergyKcal: 306 })).toEqual([...usual, 'Elapsed 31m 00s', 'Total energy 306']);
  expect(namesOf({ totalEnergyKcal: 305, endedAt: '2026-01-01T10:30:59Z' })).toEqual(usual);
});

test('heights and splits tell their extremes; what is unknown has no value', () => {
  const heights = buildActivityElevationStats({ elevationGainMeters: 0 }, [], 'metric');
  expect(heights.map(({ value }) => value)).toEqual([undefined, undefined]);
  const split = { index: 0, distanceMeters: 1000, seconds: 300 };
  const paces = [300, 330, 0].map((paceSecondsPerKm) => ({ ...split, paceSecondsPerKm }));
  const values = buildActivitySplitStats({ splits: paces }, 'metric').map(({ value }) => value);
  expect(values).toEqual(['5:00', '5:15', '5:30']);
});
