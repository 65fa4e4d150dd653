import { expect, test } from 'vitest';
import { inEnglish } from '../localization/phrase.ts';
import {
  formatClockTime,
  formatClockTimeForDisplay,
  formatMinuteClock,
  parseClockTime,
} from './clockTime.ts';

test.each([
  [' 7:05 ', { hour: 7, minute: 5 }],
  ['00:00', { hour: 0, minute: 0 }],
  ['23:59', { hour: 23, minute: 59 }],
  ['7:5', null],
  ['24:00', null],
  ['12:60', null],
  ['12:30:00', null],
  ['', null],
  [undefined, null],
  [730, null],
])('%j is read as %j', (text, time) => expect(parseClockTime(text)).toEqual(time));

test.each([
  ['00:05', '12:05 AM'],
  ['09:00', '9:00 AM'],
  ['12:30', '12:30 PM'],
  ['23:59', '11:59 PM'],
  ['25:00', '25:00'],
  ['Off', 'Off'],
])('%s is shown as %s', (text, shown) => expect(inEnglish(formatClockTimeForDisplay(text))).toBe(shown));

test('a minute outside the day is one of the day before or after', () => {
  expect([-1, 1440, 1530].map((minute) => inEnglish(formatMinuteClock(minute)))).toEqual([
    '11:59 PM',
    '12:00 AM',
    '1:30 AM',
  ]);
  expect(formatClockTime(7, 5)).toBe('07:05');
});
