import { describe, expect, it, vi } from 'vitest';
import { calendarDaysBetween, shiftDay, withTimeOfDay } from './dayTime';
import { deriveDurationSeconds, truncateToMinute, validateStartEnd } from './validateStartEnd';

const NOW = new Date(2026, 4, 10, 12);
const at = (offsetMs: number) => new Date(NOW.getTime() + offsetMs);
const DAY = 86_400_000;

describe('validateStartEnd', () => {
  it.each([
    [60_000, 60_500, 'end-in-future'],
    [60_001, 0, 'start-in-future'],
    [30_000, 90_000, 'end-in-future'],
    [-1000, -1000, 'end-before-start'],
    [-1000, -600, 'end-before-start'],
    [-1000, -500, undefined],
    [-DAY, 0, undefined],
    [-DAY - 400, 0, undefined],
    [-DAY - 500, 0, 'too-long'],
  ])('from %d to %d ms: %s', (start, end, problem) => {
    expect(validateStartEnd(at(start), at(end), NOW)).toBe(problem);
  });
});

it('rounds halves upward, also below zero', () => {
  expect(deriveDurationSeconds(at(0), at(-1500))).toBe(-1);
});

it('cuts an instant to its minute without changing it', () => {
  const instant = new Date(2026, 4, 10, 10, 41, 59, 999);
  expect(truncateToMinute(instant.getTime())).toEqual(new Date(2026, 4, 10, 10, 41));
  expect(instant.getSeconds()).toBe(59);
});

describe('days around a clock change', () => {
  it('keep the time of day', () => {
    vi.stubEnv('TZ', 'Europe/Berlin');
    const evening = new Date(2026, 2, 28, 20, 30); // the clocks go forward that night
    const next = shiftDay(evening, 1);
    expect([next.getDate(), next.getHours(), next.getMinutes()]).toEqual([29, 20, 30]);
    expect(next.getTime() - evening.getTime()).toBe(23 * 3_600_000);
    expect(calendarDaysBetween(evening, withTimeOfDay(next, 0, 5))).toBe(1);
    vi.unstubAllEnvs();
  });
});
