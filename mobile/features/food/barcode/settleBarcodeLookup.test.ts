import { toFoodSnapshot } from '@corvanta/shared/src/food/nutrition/toFoodSnapshot';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { settleBarcodeLookup } from './settleBarcodeLookup';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const food = toFoodSnapshot({ name: 'Oats' });
type Answer = readonly [ms: number, answer: 'food' | 'nothing' | 'failure'];
const later = ([ms, answer]: Answer) =>
  new Promise<typeof food | null>((resolve, reject) => {
    setTimeout(
      () => (answer === 'failure' ? reject(new Error()) : resolve(answer === 'food' ? food : null)),
      ms,
    );
  });

test.each<[string, Answer, Answer, string | undefined, number]>([
  ['ours, four seconds behind', [6000, 'food'], [2000, 'food'], 'catalog', 6000],
  ['theirs, when ours takes too long', [9000, 'food'], [2000, 'food'], 'off', 7000],
  ['theirs, when we know nothing', [300, 'nothing'], [3000, 'food'], 'off', 3000],
  ['theirs, when ours fails', [300, 'failure'], [3000, 'food'], 'off', 3000],
  ['ours at any time, when they know nothing', [8000, 'food'], [100, 'nothing'], 'catalog', 8000],
  ['none', [100, 'nothing'], [400, 'failure'], undefined, 400],
])('takes %s', async (_case, ours, theirs, source, at) => {
  const started = Date.now();
  let settledAt = 0;
  const found = settleBarcodeLookup(later(ours), later(theirs)).then((result) => {
    settledAt = Date.now() - started;
    return result?.source;
  });
  await vi.advanceTimersByTimeAsync(10_000);
  expect([await found, settledAt]).toEqual([source, at]);
});
