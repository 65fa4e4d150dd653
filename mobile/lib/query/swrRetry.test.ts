import { expect, test } from 'vitest';
import { decideSwrRetry, swrRetryDelayMs } from './swrRetry';

test.each([
  [{ status: 404 }, 0, true, 'not-retryable'],
  [{ status: 408 }, 0, true, 2000],
  [{ status: 429 }, 0, true, 2000],
  [{ status: 503 }, 4, true, 30_000],
  [{ status: 503 }, 5, true, 'exhausted'],
  [{ status: 500 }, 0, false, 'offline'],
  ['no record', 1, true, 4000],
  [{ status: '404' }, 0, true, 2000],
  [{ error: { status: 404 } }, 0, true, 2000],
])('a failure %o after %i retries, online %s: %s', (error, retryCount, online, expected) => {
  const decision = decideSwrRetry({ error, retryCount, online, random: () => 0.5 });
  expect(decision.retry ? decision.delayMs : decision.reason).toBe(expected);
});

test('the delay varies by half, and never leaves its bounds', () => {
  const delays = (random: number) => [-1, 0, 1, 3, 20].map((count) => swrRetryDelayMs(count, () => random));
  expect(delays(0)).toEqual([1000, 1000, 2000, 8000, 30_000]);
  expect(delays(0.999999)).toEqual([3000, 3000, 6000, 24_000, 30_000]);
});
