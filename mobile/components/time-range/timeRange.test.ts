import { describe, expect, it, vi } from 'vitest';
import { calendarDaysBetween, shiftDay, withTimeOfDay } from './dayTime';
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
