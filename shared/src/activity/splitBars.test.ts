import { expect, test } from 'vitest';
import { derivePartialSplit, makeSplitScale, splitBarFraction, splitDisplayValue } from './splitBars.ts';

test('even splits get even bars, and splits without a pace the shortest ones', () => {
  const even = makeSplitScale([300, 300, 300]);
  expect(even).toEqual({ fastestPace: 300, effectiveSpan: 18 });
  expect(even && splitBarFraction(300, even)).toBe(1);
  expect(makeSplitScale([0, NaN, -5])).toBeNull();
  const scale = { fastestPace: 300, effectiveSpan: 60 };
  expect(splitBarFraction(330, scale)).toBeCloseTo(0.65);
  expect([900, NaN].map((pace) => splitBarFraction(pace, scale))).toEqual([0.3, 0.3]);
});

test('rides show how fast they were', () => {
  expect(splitDisplayValue(120, 'metric', 'speed')).toBe('30.0');
  expect(splitDisplayValue(0, 'metric', 'speed')).toBe('–');
  expect(splitDisplayValue(300, 'imperial', 'pace')).toBe('8:03');
});

test('the rest after the last whole split counts once it is long enough', () => {
  const splits = Array.from({ length: 5 }, () => ({ seconds: 350, paceSecPerKm: 350 }));
  const recorded = { units: 'metric', splits } as const;
  expect(derivePartialSplit({ ...recorded, distanceM: 5040, durationSec: 1800 })).toBeNull();
  expect(derivePartialSplit({ ...recorded, distanceM: 5300, durationSec: 1900 })).toEqual({
    distanceM: 300,
    seconds: 150,
    paceSecPerKm: 500,
  });
});
