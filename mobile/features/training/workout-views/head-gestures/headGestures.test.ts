import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { calls, sendHeadphoneEvent, wearHeadphones } from '#/platform/headphone-motion/headphoneMotion.node';
import { wipeDevice } from '#/platform/storage/device.node';
import { deviceStore } from '#/platform/storage/deviceStore';
import { createHeadGestureDetector } from './headGestureRules';
import { acquireHeadphoneMotionSession, type HeadMotionSample } from '../headphoneMotionSession';
import { startHeadGestureTest } from './startHeadGestureTest';

const still: HeadMotionSample = {
  pitch: 0,
  roll: 0,
  yaw: 0,
  rotationRateX: 0,
  rotationRateY: 0,
  rotationRateZ: 0,
  timestamp: 0,
};
const send = (event: Record<string, unknown>) => sendHeadphoneEvent('onHeadphoneMotion', event);

beforeEach(() => {
  wipeDevice();
  wearHeadphones(true);
});
afterEach(() => void vi.useRealTimers());

test('the sensors run while anybody listens, however often somebody stops', () => {
  const [one, other]: HeadMotionSample[][] = [[], []];
  const first = acquireHeadphoneMotionSession({ onSample: (sample) => one?.push(sample) });
  const second = acquireHeadphoneMotionSession({ onSample: (sample) => other?.push(sample) });
  send({ pitch: 0.1, roll: 0, yaw: 0, timestamp: 1, rotationRateX: 'fast' });
  send({ pitch: 0.1, roll: 0, yaw: 0 });
  send({ pitch: '0.1', roll: 0, yaw: 0, timestamp: 2 });
  expect(one).toEqual([{ ...still, pitch: 0.1, timestamp: 1 }]);
  first.release();
  first.release();
  send({ ...still });
  expect(other).toHaveLength(2);
  expect(calls).toEqual({ start: 1, stop: 0 });
  second.release();
  expect(calls).toEqual({ start: 1, stop: 1 });
});

test('without such headphones nothing is started', () => {
  wearHeadphones(false);
  acquireHeadphoneMotionSession({}).release();
  expect(calls).toEqual({ start: 0, stop: 0 });
});

/** The head's angle every 50 ms. */
function gesturesIn(angles: number[], { gesture = 'nod', angle = 'pitch' } = {}) {
  const detector = createHeadGestureDetector(gesture === 'nod' ? 'nod' : 'shake', 3);
  return angles.filter((value, index) => detector.push({ ...still, [angle]: value, timestamp: index * 0.05 }))
    .length;
}
const hold = (value: number, times: number) => Array<number>(times).fill(value);

test.each([
  ['a nod', [0, 0.2, 0.4, 0.3, 0.1, 0], {}, 1],
  ['a small movement', [0, 0.1, 0.2, 0.1, 0], {}, 0],
  ['a look at the floor', [0, ...hold(0.5, 40), 0, 0], {}, 0],
  ['two nods at once', [0, 0.4, 0, 0.4, 0], {}, 1],
  ['two nods one after the other', [0, 0.4, 0, ...hold(0, 40), 0.4, 0], {}, 2],
  ['a shake over the half turn', [3.1, -2.8, 3.1], { gesture: 'shake', angle: 'yaw' }, 1],
])('%s', (_what, angles, how, count) => {
  expect(gesturesIn(angles, how)).toBe(count);
});

test.each([
  [
    { enabled: 'true', gesture: 'wink', sensitivity: 99 },
    { enabled: false, gesture: 'nod', sensitivity: 5 },
  ],
  [
    { enabled: true, gesture: 'tilt' },
    { enabled: true, gesture: 'tilt', sensitivity: 3 },
  ],
  ['not a record', { enabled: false, gesture: 'nod', sensitivity: 3 }],
])('stored settings %j are read field by field', async (stored, settings) => {
  await deviceStore.set('head-gesture-logging.v1', JSON.stringify(stored));
  vi.resetModules();
  const { headGestureSettings } = await import('./headGestureSettings');
  expect(headGestureSettings.getSnapshot()).toEqual(settings);
});

test('silent headphones are asked once more, and no more than that', () => {
  vi.useFakeTimers();
  let retries = 0;
  const statuses: string[] = [];
  const stop = startHeadGestureTest({
    settings: { enabled: true, gesture: 'nod', sensitivity: 3 },
    canRetry: () => retries === 0,
    onRetry: () => (retries += 1),
    onStatus: (status) => statuses.push(status),
    onAuthorization: () => {},
    onRecognised: () => {},
  });
  vi.advanceTimersByTime(3000);
  expect(calls.start).toBe(1);
  vi.advanceTimersByTime(20_000);
  expect(calls).toEqual({ start: 2, stop: 1 });
  send({ ...still });
  vi.advanceTimersByTime(4000);
  expect([...new Set(statuses)]).toEqual(['listening', 'receiving', 'silent']);
  stop();
  expect(calls.stop).toBe(2);
});
