import { expect, test } from 'vitest';
import { inEnglish } from '../../../localization/phrase.ts';
import { eatingWindowLabel, eatingWindowOf, hoursBetween } from './fastingPlans.ts';

test.each([
  [16, 21 * 60, 'Eat 1:00 PM – 9:00 PM'],
  [16, 30, 'Eat 4:30 PM – 12:30 AM'],
  [12, 12 * 60, 'Eat 12:00 AM – 12:00 PM'],
])('%s hours without food after %s', (fast, end, label) =>
  expect(inEnglish(eatingWindowLabel(eatingWindowOf(fast, end)))).toBe(label),
);

test('a day of eating may run over midnight', () => {
  expect(hoursBetween(9 * 60, 21 * 60)).toBe(12);
  expect(hoursBetween(21 * 60, 9 * 60)).toBe(12);
  expect(hoursBetween(9 * 60, 9 * 60)).toBe(24);
});
