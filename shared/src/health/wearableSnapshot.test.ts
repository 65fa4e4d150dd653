import { expect, test } from 'vitest';
import { planCredits } from './wearableCredits.ts';
import { datesBetween, healthWindow, metricSources, pickSnapshot, sleepMinutes } from './wearableSnapshot.ts';

test('a window has its last day and so many before it', () => {
  const { startDate, endDate } = healthWindow('2026-03-02', 4);
  expect(datesBetween(startDate, endDate)).toEqual(['2026-02-27', '2026-02-28', '2026-03-01', '2026-03-02']);
});

test.each([
  [{ durationMinutes: 420, deepMinutes: 60 }, 420],
  [{ durationMinutes: 0, deepMinutes: 60, lightMinutes: 240, remMinutes: 90, awakeMinutes: 30 }, 390],
  [{ deepMinutes: 0, awakeMinutes: 30 }, null],
  [{ durationMinutes: Number.NaN }, null],
  [null, null],
])('%j is %s minutes of sleep', (sleep, minutes) => {
  expect(sleepMinutes(sleep)).toBe(minutes);
});

test('the latest figures count, with the latest night, and nothing after the chosen day', () => {
  const days = [
    { date: '2026-03-04', hrv: { value: 70 } },
    { date: '2026-03-03', bodyBattery: { high: 80 }, sleep: { durationMinutes: 0 } },
    { date: '2026-03-02', sleep: { durationMinutes: 400 }, hrv: { value: 50 }, bodyBattery: {} },
    { date: '2026-03-01' },
  ];
  expect(pickSnapshot(days, '2026-03-03')).toMatchObject({
    date: '2026-03-03',
    night: { date: '2026-03-02', minutes: 400 },
    hrv: null,
    bodyBattery: { high: 80 },
  });
  expect(pickSnapshot(days, '2026-03-02')).toMatchObject({ date: '2026-03-02', bodyBattery: null });
  expect(pickSnapshot(days, '2026-03-01')).toBeNull();
  expect(metricSources(days, 'bodyBatteryHigh')).toEqual([{ high: 80 }]);
});

const [watch, ring] = [
  { provider: 'a', attribution: ' Watch ' },
  { provider: 'b', attribution: 'Ring' },
];
test.each([
  [[watch, null, { ...watch }], 'Watch', false],
  [[watch, ring], 'Watch, Ring', true],
  [[watch, { provider: 'a' }], 'Watch', true],
  [[{ provider: 'a' }, { provider: 'b' }], null, true],
  [[{ provider: 'a' }], null, false],
])('%j are credited as %s', (sources, header, perMetric) => {
  expect(planCredits(sources)).toEqual({ header, perMetric });
});
