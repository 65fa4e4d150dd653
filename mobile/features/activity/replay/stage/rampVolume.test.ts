import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { rampVolume } from './rampVolume';

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

function fade(durationMs: number) {
  const volumes: number[] = [];
  const onDone = vi.fn<() => void>();
  const player = {
    setVolume: (volume: number) => {
      volumes.push(Number(volume.toFixed(2)));
      throw new Error('This player is gone.');
    },
  };
  return { volumes, onDone, cancel: rampVolume(player, 0, 0.9, durationMs, onDone) };
}

test('fades in steps, at least one, though the player refuses them', () => {
  const slow = fade(100);
  const quick = fade(10);
  vi.advanceTimersByTime(1000);
  expect(slow.volumes).toEqual([0, 0.3, 0.6, 0.9]);
  expect(quick.volumes).toEqual([0, 0.9]);
  expect(slow.onDone).toHaveBeenCalledOnce();
});

test('ends silently when it is cancelled', () => {
  const { volumes, onDone, cancel } = fade(100);
  vi.advanceTimersByTime(40);
  cancel();
  vi.advanceTimersByTime(1000);
  expect(volumes).toEqual([0, 0.3]);
  expect(onDone).not.toHaveBeenCalled();
});
