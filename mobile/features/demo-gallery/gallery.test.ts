/*
 * Checks the pure helpers behind several demo pages: sentences, dates, a signature path and a
 * first week of training. Each is called directly with fixed input, without drawing a screen.
 */
import { expect, test } from 'vitest';
import { reachDate, shortDate } from './first-days/routine/streak';
import { weekFor } from './first-days/first-plan/weekFor';
import {
  addWeeks,
  buildPactSentence,
  buildStakesSentence,
  formatDeadline,
} from './people-and-promises/identity/pact';
import { buildSignaturePath } from './people-and-promises/identity/signaturePath';

// The first letter turns small unless the word is "I", alone or with either kind of apostrophe;
// "It" does change. Blank reasons give no sentence.
test.each([
  ['', ''],
  ['   ', ''],
  ['  Keeping fit.', 'I am doing it because keeping fit.'],
  ['I want to lead.', 'I am doing it because I want to lead.'],
  ["I'd like to.", "I am doing it because I'd like to."],
  ['I’m curious.', 'I am doing it because I’m curious.'],
  ['It is time.', 'I am doing it because it is time.'],
])('the reason "%s" reads "%s"', (reason, sentence) => {
  expect(buildStakesSentence(reason)).toBe(sentence);
});

test('a pledge names its days and its end', () => {
  const pact = { action: 'run', weeks: 8, deadline: 'Friday 3 October' };
  // Cuts out the words between "run" and "for". Zero times reads like once.
  const often = [0, 2, 3].map((times) => buildPactSentence({ ...pact, times }).match(/run (.*) for/)?.[1]);
  expect(often).toEqual(['once a week', 'twice a week', '3 times a week']);
  expect(buildPactSentence({ ...pact, times: 3 })).toMatch(/for the next 8 weeks, until Friday 3 October\.$/);
});

test('deadlines count calendar days, also across a change of clocks', () => {
  // 20 March, late in the evening. Where the clocks go forward within the two weeks, adding plain
  // milliseconds would end at 00:30 on 4 April.
  const start = new Date(2026, 2, 20, 23, 30);
  const end = addWeeks(start, 2);
  expect([end.getDate(), end.getHours(), end.getMinutes()]).toEqual([3, 23, 30]);
  // The date passed in must stay unchanged.
  expect(start.getDate()).toBe(20);
  expect(formatDeadline(new Date(2025, 9, 3))).toBe('Friday 3 October');
});

// A single point becomes a line of 0.4, so that a tap leaves a mark. Longer strokes curve through
// the midpoints, here 5 0 and 10 5, and end straight at the last point.
test.each([
  [[], ''],
  [[[12.34, 5.06]], 'M12.3 5.1 L12.7 5.1'],
  [
    [
      [0, 0],
      [10, 0],
      [10, 10],
    ],
    'M0 0 Q0 0 5 0 Q10 0 10 5 L10 10',
  ],
])('a stroke of %j', (points, path) => {
  expect(buildSignaturePath(points.map(([x = 0, y = 0]) => ({ x, y })))).toBe(path);
});

// Whole weeks are counted: 7 days at 3 a week take three, so 21 days after 28 December. With no
// training days there is no date.
test.each([
  [7, 3, '2026-01-18'],
  [3, 3, '2026-01-04'],
  [1, 3, '2026-01-04'],
  [7, 0, null],
])('%i training days at %i a week', (target, days, expected) => {
  expect(reachDate(target, '2025-12-28', days)).toBe(expected);
});

test('dates are short', () => expect(shortDate('2026-01-04')).toBe('Jan 4'));

test('a first week leaves a day of rest after each session, whatever the goals', () => {
  const choices = [[], ['strength'], ['endurance', 'ease'], ['weight', 'ease', 'strength']] as const;
  // Keeps the indexes of days that have a session; a gap of at least one between them is the rest.
  const days = choices.map((goals) => weekFor(goals).flatMap((session, day) => (session ? [day] : [])));
  expect(days).toEqual([[], [0, 3], [0, 2, 4], [0, 2, 4]]);
});
