import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { getMade, isMade, requestThumb } from './thumbQueue';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('two that ask for the same drawing get the one that is made', () => {
  const make = vi.fn<() => string>(() => 'drawing');
  const [first, second] = [vi.fn<(value: unknown) => void>(), vi.fn<(value: unknown) => void>()];
  requestThumb('same', make, first);
  requestThumb('same', make, second);
  expect(isMade('same')).toBe(false);
  vi.runAllTimers();
  expect(make).toHaveBeenCalledTimes(1);
  expect([first, second].map((one) => one.mock.calls)).toEqual([[['drawing']], [['drawing']]]);
  expect(getMade('same')).toBe('drawing');
});

test('what nobody waits for any more is not made, and what fails is tried again', () => {
  const unwanted = vi.fn<() => void>();
  requestThumb('gone', unwanted, () => {})();
  const fails = vi.fn<() => never>(() => {
    throw new Error('no');
  });
  requestThumb('broken', fails, () => {});
  vi.runAllTimers();
  requestThumb('broken', fails, () => {});
  vi.runAllTimers();
  expect(unwanted).not.toHaveBeenCalled();
  expect(fails).toHaveBeenCalledTimes(2);
  expect(isMade('broken')).toBe(false);
});

test('a slice ends after 8 ms, and the rest follows', () => {
  const done: number[] = [];
  for (let job = 0; job < 30; job += 1) {
    requestThumb(
      `slow ${job}`,
      () => done.push(job),
      () => {},
    );
  }
  // Each takes a millisecond.
  const clock = vi.spyOn(performance, 'now').mockImplementation(() => done.length);
  vi.runOnlyPendingTimers();
  expect(done.length).toBeGreaterThan(7);
  expect(done.length).toBeLessThan(11);
  vi.runAllTimers();
  expect(done).toHaveLength(30);
  clock.mockRestore();
});
