import { weekStartIso } from '@corvanta/shared/src/utils/weekStartIso';
import { expect, it } from 'vitest';
import { offeredWeeks } from './offeredWeeks';

it.each([
  ['2026-03-08', 0, '2026-03-08'],
  ['2026-03-08', 1, '2026-03-02'],
  ['2026-03-09', 1, '2026-03-09'],
  ['2026-03-01', 1, '2026-02-23'],
] as const)('the week of %s that begins on %d starts at %s', (day, weekStart, first) => {
  expect(weekStartIso(day, weekStart)).toBe(first);
});

it('offers no week after this one while the future is closed', () => {
  const range = { today: '2026-03-11', weekStart: 1, weeksBack: 52, weeksForward: 3 } as const;
  const past = offeredWeeks({ ...range, disableFuture: true });
  expect([past.length, past.at(-1)]).toEqual([53, '2026-03-09']);
  expect(offeredWeeks({ ...range, disableFuture: false }).at(-1)).toBe('2026-03-30');
});
