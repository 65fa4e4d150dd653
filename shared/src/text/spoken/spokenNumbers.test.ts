import { expect, it } from 'vitest';
import { ordinalValue, wordsToDigits } from './spokenNumbers.ts';

it.each([
  ['two hundred and twenty five', '225'],
  ['two twenty five', '225'],
  ['two twenty-five', '225'],
  ['one oh five', '105'],
  ['one o five', '105'],
  ['one fifteen', '115'],
  ['twelve hundred', '12 hundred'],
  ['nineteen ninety', '19 90'],
  ['a cup', 'a cup'],
  ['a hundred', '100'],
  ['a hundred and', '100 and'],
  ['a hundred and five', '105'],
  ['a half', '0.5'],
  ['half a cup', '0.5 cup'],
  ['a min and a half', 'a min and 0.5'],
  ['point five', 'point 5'],
  ['ten point', '10 point'],
  ['half and half', '0.5 and 0.5'],
  ['one oh', '1 oh'],
  ['oh', 'oh'],
  ['seven zero', '7 0'],
  ['two thousand and five', '2005'],
  ['a thousand and five', '1000 and 5'],
  ['a thousand two hundred', '1200'],
  ['ten thousand five hundred', '10500'],
  ['eighty two point five', '82.5'],
  ['one point oh five', '1.05'],
  ['10 point 5', '10.5'],
  ['2 and a half', '2.5'],
  ['one and three quarters', '1.75'],
  ['three point one four one five nine', '3.142'],
  ['one two three', '1 2 3'],
  ['twenty zero', '20 0'],
  ['constructor of a third', 'constructor of 0.333'],
  ['  ', ''],
])('reads "%s" as "%s"', (spoken, written) => {
  expect(wordsToDigits(spoken)).toBe(written);
});

it('reads places', () => {
  expect(['last', '3rd', 'third', 'thirdly', '1th'].map(ordinalValue)).toEqual([-1, 3, 3, null, 1]);
});
