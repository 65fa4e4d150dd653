import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createDigitSequenceMatcher } from './digitSequence';

const matched = vi.fn<() => void>();
let matcher: ReturnType<typeof createDigitSequenceMatcher>;

beforeEach(() => {
  vi.useFakeTimers();
  matched.mockClear();
  matcher = createDigitSequenceMatcher({ code: '4711', timeoutMs: 3000, onMatch: matched });
});
afterEach(() => vi.useRealTimers());

const type = (digits: string, gapMs = 0) => {
  for (const digit of digits) {
    vi.advanceTimersByTime(gapMs);
    matcher.pushDigit(digit);
  }
};

test.each([
  ['after other digits', () => type('994711'), 1],
  ['slowly', () => type('4711', 2999), 1],
  ['twice', () => type('47114711'), 2],
  ['with other keys between', () => type('47x-11'), 1],
  ['with a pause in the middle', () => (type('47'), vi.advanceTimersByTime(4000), type('11')), 0],
  ['wrongly', () => type('4171'), 0],
])('the code typed %s', (_how, enter, times) => {
  enter();
  expect(matched).toHaveBeenCalledTimes(times);
});

test('no timer is left after a reset', () => {
  type('47');
  matcher.reset();
  expect(vi.getTimerCount()).toBe(0);
  type('11');
  expect(matched).not.toHaveBeenCalled();
});
