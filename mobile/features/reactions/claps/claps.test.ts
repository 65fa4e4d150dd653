/*
 * Checks the clap store and the milestone rule. Timers are faked and requests are settled by hand,
 * so a test decides whether an answer comes before or after further claps.
 */
import type { Claps } from '@corvanta/shared/src/reactions/Claps';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { getCrossedClapMilestone } from './clapMilestones';
import { type ClapTarget, createClapCounts } from './createClapCounts';

const target: ClapTarget = { kind: 'workout', id: 'w' };
const none: Claps = { userClaps: 0, totalClaps: 10 };

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/**
 * `answers[n]` settles the request numbered n, rejecting it when given an error, and `sent` keeps
 * the counts in the order they went out.
 */
function open(mostPerPerson = 50) {
  const answers: ((claps: Claps | Error) => void)[] = [];
  const sent: number[] = [];
  const counts = createClapCounts({
    mostPerPerson,
    delayMs: 500,
    send: (_target, count) => {
      sent.push(count);
      return new Promise((resolve, reject) => {
        answers.push((claps) => (claps instanceof Error ? reject(claps) : resolve(claps)));
      });
    },
  });
  const clap = (times = 1) => Array.from({ length: times }, () => counts.give(target, none));
  return { counts, answers, sent, clap };
}

test('quick claps are one request, and those given meanwhile follow by themselves', async () => {
  const { counts, answers, sent, clap } = open();
  const committed = vi.fn<() => void>();
  counts.onCommitted(target, none, committed);
  clap(3);
  await vi.advanceTimersByTimeAsync(500);
  clap(2);
  // Three are on their way and two wait, and all five count on top of the 10 that were there.
  expect(counts.read(target, none)).toEqual({ userClaps: 5, totalClaps: 15 });
  answers[0]?.({ userClaps: 3, totalClaps: 20 });
  // Moves no time, but lets the promise callbacks run, so the store has taken in the answer.
  await vi.advanceTimersByTimeAsync(0);
  // The answer's 20 includes claps of others; the two unsent ones are added to it.
  expect(counts.read(target, none)).toEqual({ userClaps: 5, totalClaps: 22 });
  // Two claps still wait, so the first answer doesn't count as committed.
  expect(committed).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(500);
  answers[1]?.({ userClaps: 5, totalClaps: 22 });
  await vi.advanceTimersByTimeAsync(0);
  expect(sent).toEqual([3, 2]);
  expect(committed).toHaveBeenCalledOnce();
});

test('what was read before the claps does not take them back, and what is read later counts', async () => {
  const { counts, answers, clap } = open();
  clap(3);
  await vi.advanceTimersByTimeAsync(500);
  answers[0]?.({ userClaps: 3, totalClaps: 14 });
  await vi.advanceTimersByTimeAsync(0);
  // Its 0 own claps are fewer than the 3 confirmed, which marks it as older.
  counts.learn(target, none);
  expect(counts.read(target, none)).toEqual({ userClaps: 3, totalClaps: 14 });
  counts.learn(target, { userClaps: 3, totalClaps: 15 });
  expect(counts.read(target, none)).toEqual({ userClaps: 3, totalClaps: 15 });
});

test('a failure takes back what was sent, and nothing else', async () => {
  const { counts, answers, sent, clap } = open();
  clap(4);
  await vi.advanceTimersByTimeAsync(500);
  clap(1);
  answers[0]?.(new Error('offline'));
  await vi.advanceTimersByTimeAsync(500);
  // The four are gone again. The fifth is in a request that hasn't been answered, and counts
  // meanwhile.
  expect(counts.read(target, none)).toEqual({ userClaps: 1, totalClaps: 11 });
  expect(sent).toEqual([4, 1]);
});

test('nobody gives more than the most, and then it goes out at once', () => {
  const { counts, sent } = open(5);
  expect(counts.give(target, none, 9)).toEqual({ before: 0, after: 5 });
  expect(counts.give(target, none)).toEqual({ before: 5, after: 5 });
  // No timer was moved: reaching the limit calls `send` within `give`, and the second call has
  // nothing left to give.
  expect(sent).toEqual([5]);
});

// A rise past several milestones yields the highest: 3 to 16 passes 5 and 15 and gives 15, and 44
// to 60 gives 60. A fall gives none.
test.each([
  [4, 5, 5],
  [5, 6, undefined],
  [3, 16, 15],
  [29, 31, 30],
  [44, 60, 60],
  [15, 16, undefined],
  [20, 10, undefined],
])('from %i to %i claps', (previous, next, expected) => {
  expect(getCrossedClapMilestone(previous, next)).toBe(expected);
});
