import { expect, test } from 'vitest';
import { ageOn, birthDateFromAge } from './birthDate.ts';

const TODAY = new Date(2026, 2, 9);

test.each([
  [30, '1990-01-15', '1996-01-15'],
  [30, '1990-03-09', '1996-03-09'],
  [30, '1990-12-24', '1995-12-24'], // the birthday is still ahead
  [31, '1992-02-29', '1995-02-28'],
  [30, null, '1996-03-09'],
  [30, 'in spring', '1996-03-09'],
])('who is %s and was born on %s gets %s, and has that age again', (age, known, date) => {
  expect(birthDateFromAge(age, known, TODAY)).toBe(date);
  expect(ageOn(date, TODAY)).toBe(age);
});
