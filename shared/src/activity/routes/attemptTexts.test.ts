/*
 * Checks that an attempt broken off tells its share and no time, and a completed one its time.
 */
import { expect, test } from 'vitest';
import { inEnglish } from '../../localization/phrase.ts';
import { routeAttemptTime, routeAttemptTitle } from './attemptTexts.ts';

const attempt = { routeName: 'Lake loop', isCompleted: false, coveragePercent: 57.8, elapsedSeconds: 1800 };

// 99.9 must not read as 100, which would look like a completed route.
test.each([
  [attempt, 'Ran 57% of Lake loop', null],
  [{ ...attempt, coveragePercent: 99.9 }, 'Ran 99% of Lake loop', null],
  [{ ...attempt, isCompleted: true, coveragePercent: 100 }, 'Route completed: Lake loop', '30:00'],
])('%j reads "%s"', (tried, title, time) => {
  expect(inEnglish(routeAttemptTitle(tried))).toBe(title);
  expect(routeAttemptTime(tried)).toBe(time);
});
