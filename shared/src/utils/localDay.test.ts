import { afterAll, beforeAll, describe, expect, test } from 'vitest';
import { addDaysYmd, daysBetween, isYmd, parseYmd, toLocalYmd } from './localDay.ts';
import { mondayFirstOf, sundayFirstOf, toSundayFirst } from './weekday.ts';

// Clocks change at 2:00 in Berlin, at midnight itself in Havana and Santiago, and by half an hour on Lord Howe.
describe.each(['UTC', 'Europe/Berlin', 'America/Havana', 'America/Santiago', 'Australia/Lord_Howe'])(
  'in %s',
  (zone) => {
    const home = process.env.TZ;
    beforeAll(() => {
      process.env.TZ = zone;
    });
    afterAll(() => {
      if (home === undefined) delete process.env.TZ;
      else process.env.TZ = home;
    });

    test('the clock really is there', () =>
      expect(new Intl.DateTimeFormat().resolvedOptions().timeZone).toBe(zone));

    test('every day of a year has one next day, one before and its own weekday', () => {
      let day = '2023-12-31';
      for (let count = 1; count <= 367; count += 1) {
        const next = addDaysYmd(day, 1);
        expect(next > day && isYmd(next)).toBe(true);
        expect(addDaysYmd(next, -1)).toBe(day);
        expect(daysBetween('2023-12-31', next)).toBe(count);
        expect(sundayFirstOf(parseYmd(next))).toBe(count % 7);
        day = next;
      }
      expect(day).toBe('2025-01-01');
      expect(daysBetween(day, '2023-12-31')).toBe(-367);
    });

    test('a day lasts until midnight', () => {
      expect(toLocalYmd(new Date(2024, 0, 5, 23, 59, 59))).toBe('2024-01-05');
      expect(toLocalYmd(new Date(2024, 0, 5, 0, 0))).toBe('2024-01-05');
    });
  },
);

test.each([
  ['2024-02-29', true],
  ['2023-02-29', false],
  ['2024-2-9', false],
  ['2024-02-29T10:00:00Z', false],
  [20_240_229, false],
])('%s is a day: %s', (value, expected) => expect(isYmd(value)).toBe(expected));

test('an instant or a month begins with its day', () => {
  expect(toLocalYmd(parseYmd('2024-03-09T23:30:00Z'))).toBe('2024-03-09');
  expect(toLocalYmd(parseYmd('2024-03'))).toBe('2024-03-01');
});

test('Sunday ends the week that Monday begins', () => {
  const sunday = new Date(2024, 0, 7);
  expect([mondayFirstOf(sunday), toSundayFirst(mondayFirstOf(sunday))]).toEqual([6, 0]);
  // @ts-expect-error The compiler refuses a day that is already counted from Sunday.
  expect(toSundayFirst(sundayFirstOf(sunday))).toBe(1);
});
