import { expect, test } from 'vitest';
import { revuruBandHash } from './bandFor.ts';
import { stepStretches } from './stepTotals.ts';

test('adds steps up by day, week and month, and leaves out days that nobody counted', () => {
  const days = [
    { activityDate: '2026-03-31', steps: 8000 },
    { activityDate: '2026-03-30', steps: 0 },
    { activityDate: '2026-03-29', steps: 4000 },
    { activityDate: '2026-02-28', steps: 5000 },
  ];
  const last = (range: 'day' | 'week' | 'month') => stepStretches(days, range, '2026-03-31').slice(-2);
  expect(last('day')).toEqual([
    { from: '2026-03-30', value: null },
    { from: '2026-03-31', value: 8000 },
  ]);
  expect(last('week')).toEqual([
    { from: '2026-03-18', value: null },
    { from: '2026-03-25', value: 6000 },
  ]);
  expect(last('month')).toEqual([
    { from: '2026-02-01', value: 5000 },
    { from: '2026-03-01', value: 6000 },
  ]);
});

test('hashes texts as everybody does', () => {
  expect([revuruBandHash(''), revuruBandHash('a')]).toEqual([2_166_136_261, 3_826_002_220]);
});
