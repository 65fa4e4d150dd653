import { expect, test } from 'vitest';
import { inEnglish } from '../localization/phrase.ts';
import { heartRateTargetView } from './heartRateTargetView.ts';
import { resolveMaxHeartRate } from './resolveMaxHeartRate.ts';

const target = (minPercent: number, maxPercent: number) => ({ minPercent, maxPercent });

test.each([
  [target(60, 70), 'Zone 2', { start: 0.2, end: 0.4 }],
  [target(55, 75), 'Zones 1-3', { start: 0.1, end: 0.5 }],
  [target(40, 110), 'Zones 1-5', { start: 0, end: 1 }],
  [target(20, 40), 'Zone 1', { start: 0, end: 0 }],
])('%j lies in %s', (given, zoneLabel, band) => {
  const view = heartRateTargetView(given);
  expect(inEnglish(view.zoneLabel)).toBe(zoneLabel);
  expect(view).toMatchObject({ range: null, rangeLabel: null, reading: null });
  expect(view.band.start).toBeCloseTo(band.start);
  expect(view.band.end).toBeCloseTo(band.end);
});

test.each([
  [119, 'below'],
  [120, 'in'],
  [140, 'in'],
  [141, 'above'],
])('%i bpm is %s a target of 60 to 70 percent of 200', (bpm, status) => {
  const view = heartRateTargetView(target(60, 70), 200, bpm);
  expect(view.range).toEqual({ minBpm: 120, maxBpm: 140 });
  expect(view.reading).toMatchObject({ bpm, status });
});

test.each([0, -3, Number.NaN, null])('%s is no reading', (bpm) => {
  expect(heartRateTargetView(target(60, 70), 200, bpm).reading).toBeNull();
});

test('the maximum follows from the birth date, else from the age, and is unknown without both', () => {
  const now = Date.parse('2026-06-01');
  expect(resolveMaxHeartRate({ ageYears: 20, birthDate: '1986-05-01' }, now)).toEqual({ bpm: 180 });
  expect(resolveMaxHeartRate({ ageYears: 30, birthDate: null }, now)).toEqual({ bpm: 187 });
  expect(resolveMaxHeartRate({ ageYears: null, birthDate: null }, now)).toBeNull();
});
