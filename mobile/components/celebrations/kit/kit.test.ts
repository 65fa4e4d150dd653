import { beforeEach, afterEach, expect, test, vi } from 'vitest';
import { hexToRgb, mixHex, mixHexAlpha } from './colours';
import { createTimeline } from './createTimeline';
import { heroNumberLayout } from './heroNumberLayout';
import { intensityFor } from './intensityFor';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test.each([
  [0, 'spark', 0],
  [6, 'spark', 0.1945],
  [6.5, 'ember', 0.2113],
  [29, 'ember', 0.3656],
  [99, 'blaze', 0.4989],
  [100, 'inferno', 0.5],
  [364, 'inferno', 0.6403],
  [365, 'legend', 0.6406],
  [20_000, 'legend', 1],
])('%d days are a %s', (days, tier, level) => {
  const intensity = intensityFor(days);
  expect(intensity).toMatchObject({ tier, level: expect.closeTo(level, 3) });
  expect(intensity.pick('spark', 'ember', 'blaze', 'inferno', 'legend')).toBe(tier);
  expect(intensity.scale(6, 10)).toBeCloseTo(6 + 4 * level, 2);
});

test.each([
  [7, 390, 116, 125, 133],
  [365, 390, 92, 99, 107],
  [12_345, 390, 74, 80, 88],
  [7, 120, 103, 111, 119],
])('%d on a width of %d is %d high', (value, width, fontSize, lineHeight, boxHeight) =>
  expect(heroNumberLayout(value, width)).toMatchObject({ fontSize, lineHeight, boxHeight }),
);

test('colours are mixed into texts for the phone, short forms too', () => {
  expect(mixHex('000', '#ffffff', 0.5)).toBe('rgb(128, 128, 128)');
  expect(mixHex('#102030', '#ffffff', -1)).toBe('rgb(16, 32, 48)');
  expect(mixHexAlpha('#000', '#fff', 2, 0.4)).toBe('rgba(255, 255, 255, 0.4)');
  expect(hexToRgb('#FFBF00')).toEqual({ r: 255, g: 191, b: 0 });
});

test('an effect reports its end once, and nothing of it happens after it was taken away', () => {
  const onDone = vi.fn<() => void>();
  const { beat, fireDone, stop } = createTimeline(onDone);
  const [early, late] = [vi.fn<() => void>(), vi.fn<() => void>()];
  beat(100, early);
  beat(300, late);
  vi.advanceTimersByTime(200);
  fireDone();
  fireDone();
  stop();
  vi.advanceTimersByTime(1000);
  expect([onDone, early, late].map(({ mock }) => mock.calls.length)).toEqual([1, 1, 0]);
});
