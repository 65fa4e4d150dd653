import { expect, test } from 'vitest';
import { startToPlay } from './startToPlay';

const start = { startedAtMs: 10_000, lastSeenAtMs: null, visible: true, nowMs: 15_000 };

test.each([
  ['a fresh start is greeted', {}, 'play'],
  ['up to six seconds', { nowMs: 16_000 }, 'play'],
  ['and never later', { nowMs: 16_001 }, 'drop'],
  ['it waits for the person to come', { visible: false }, 'wait'],
  ['but not longer than it is fresh', { visible: false, nowMs: 17_000 }, 'drop'],
  ['one start is greeted once', { lastSeenAtMs: 10_000 }, 'wait'],
  ['a workout that has not started is not', { startedAtMs: null }, 'wait'],
])('%s', (_rule, change, answer) => {
  expect(startToPlay({ ...start, ...change })).toBe(answer);
});
