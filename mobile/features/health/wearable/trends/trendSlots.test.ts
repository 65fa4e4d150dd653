import { expect, test } from 'vitest';
import { averageOf, barShape, toTrendSlots } from './trendSlots';

test('each date has its slot, and days without figures stay empty', () => {
  const days = [{ date: '2026-03-02', bodyBattery: { high: 80, low: 20 } }];
  const dates = ['2026-03-01', '2026-03-02'];
  const slots = toTrendSlots(days, dates, 'bodyBatteryHigh', 'bodyBatteryLow');
  expect(slots).toEqual([
    { date: '2026-03-01', value: null },
    { date: '2026-03-02', value: 80, low: 20 },
  ]);
  expect([averageOf(slots), averageOf(slots.slice(0, 1))]).toEqual([80, null]);
});

test.each([
  [
    { value: 80, low: 20 },
    { height: 0.6, bottom: 0.2 },
  ],
  [{ value: 140 }, { height: 1, bottom: 0 }],
  [
    { value: 50, low: -3 },
    { height: 0.5, bottom: 0 },
  ],
])('of 100 a bar of %j is %j', (slot, shape) => {
  const { height, bottom } = barShape({ date: '', ...slot }, 100);
  expect([height, bottom]).toEqual([expect.closeTo(shape.height), shape.bottom]);
});
