/*
 * Tests the parts between camera and bird one at a time: how a frame becomes a proximity, the
 * hints and phases of the tracker, the rep counter, the range of the head and the playback of its
 * feed. Time is passed in by hand, so waits of several seconds take none. Most tests keep one
 * object through a sequence of calls, so later expectations rest on the state that earlier steps
 * left behind.
 */
import { expect, test } from 'vitest';
import { createHeadPlayback, playHead, pushHeadReading } from './headFeed.ts';
import { HeadRange } from './HeadRange.ts';
import { PushupRepCounter } from './PushupRepCounter.ts';
import { PushupTracker } from './PushupTracker.ts';
import { sensorModeFor, techniqueProximity } from './trackingTechniques.ts';

// A lab value for box wins over the size, and no face means null even where a size is given. The
// ar rows show a bound at either end: 0.04 and 1.3 are both refused.
test.each([
  ['box', { face: true, size: 0.4 }, 0.4],
  ['box', { face: false, size: 0.4 }, null],
  ['box', { face: true, size: 0.4, lab: { box: 0.5 } }, 0.5],
  ['ar', { face: true, lab: { ar: 0.5 } }, 0.2],
  ['ar', { face: true, lab: { ar: 0.04 } }, null],
  ['ar', { face: true, lab: { ar: 1.3 } }, null],
  ['ipd', { face: true, lab: { ipd: Number.NaN } }, null],
])('%s of %j is as near as %s', (technique, frame, proximity) => {
  expect(techniqueProximity({ ts: 1, ...frame }, technique)).toBe(proximity);
});

test('each technique has its way of the sensor', () => {
  expect(['box', 'depthBody', 'ipd', 'ar', 'unknown'].map(sensorModeFor)).toEqual([
    'standard',
    'depth',
    'lab',
    'arkit',
    'lab',
  ]);
});

/**
 * The extra fields are spread last, so a test can replace the centred cx of 0.5.
 */
const face = (ts: number, size: number, more = {}) => ({ ts, face: true, size, cx: 0.5, cy: 0.5, ...more });

test('the camera says what it needs before it counts', () => {
  const tracker = new PushupTracker();
  tracker.step({ ts: 1, face: false, brightness: 0.5 });
  expect(tracker.state.hint).toBe('no-face');
  tracker.step({ ts: 50, face: false, brightness: 0.05 });
  expect(tracker.state.hint).toBe('too-dark');
  tracker.step(face(100, 0.25, { brightness: 0.5, cx: 0.9 }));
  expect(tracker.state.hint).toBe('off-center');
  for (let ts = 150; ts < 1200; ts += 50) tracker.step(face(ts, 0.25, { cx: 0.9 }));
  expect(tracker.state).toMatchObject({ hint: null, phase: 'up' }); // no matter where, once it is followed
  // The face was last seen at 1150, so this gap is 350 ms; the next one, at 3000, is 1850 ms and
  // counts as lost.
  tracker.step({ ts: 1500, face: false });
  expect(tracker.state.hint).toBeNull(); // only for a moment
  tracker.step({ ts: 3000, face: false });
  expect(tracker.state).toMatchObject({ hint: 'no-face', phase: 'lost' });
  tracker.step({ ts: Number.NaN, face: true });
  expect(tracker.state.phase).toBe('lost');
});

test('what was done before the camera was restarted stays, and practice counts for nothing', () => {
  const tracker = new PushupTracker();
  let ts = 0;
  const doPushups = (count: number) => {
    // First 30 frames of rest, then 40 frames of 50 ms for each push-up, which makes 2 s. The last
    // frame ends at the top, so that the final push-up is complete.
    for (let frame = 0; frame <= count * 40 + 30; frame += 1) {
      const depth = frame < 30 ? 0 : 0.5 - Math.cos(((frame - 30) / 40) * 2 * Math.PI) / 2;
      tracker.step(face((ts += 50), 11 / (46 - 30 * depth)));
    }
  };
  doPushups(2);
  expect(tracker.state).toMatchObject({ practiceReps: 2, count: 0 });
  tracker.startCounting(5);
  doPushups(3);
  expect(tracker.state.count).toBe(8);
  // The clock starts again at 0 after this, yet the 5 handed over and the 3 counted stay: 8 + 2 =
  // 10.
  tracker.restart();
  ts = 0;
  doPushups(2);
  expect(tracker.state.count).toBe(10);
});

test('a face may be gone at the bottom, but not for ever', () => {
  const counter = new PushupRepCounter();
  for (let t = 1; t < 1000; t += 50) counter.sample(0.25, t);
  for (const [value, t] of [
    [0.4, 1050],
    [0.6, 1100],
    [0.8, 1150],
  ] as const)
    counter.sample(value, t);
  // The last sample was at 1150 on the way down, so 1850 ms without a face are still forgiven;
  // 7850 ms are not.
  expect(counter.markLost(3000).phase).toBe('down');
  expect(counter.markLost(9000).phase).toBe('lost');
  counter.recalibrate();
  expect(counter.event(false)).toMatchObject({ phase: 'calibrating', depth: 0, travel: 0 });
});

test('a resting head stands still, and its range follows how far it goes', () => {
  const range = new HeadRange();
  let ts = 0;
  const at = (centimetres: number) => range.sample((ts += 40), 10 / centimetres).value;
  expect(at(45)).toBe(1);
  for (let frame = 0; frame < 30; frame += 1) at(45);
  const rest = at(45);
  expect(Math.abs(at(45.4) - rest)).toBeLessThan(0.01);
  const lowest = () =>
    Math.min(
      ...Array.from({ length: 50 }, (_none, frame) => at(30 + 15 * Math.cos((frame / 50) * 2 * Math.PI))),
    );
  // Two full movements from 45 cm to 15 cm and back let the range adapt before the third is
  // measured.
  lowest();
  lowest();
  expect(lowest()).toBeLessThan(0.1);
  expect(range.confirmed).toBe(true);
  expect(range.sample(ts + 40, null)).toMatchObject({ isLive: false });
});

test('a bird glides to where the head is, and waits when it is gone', () => {
  const playback = createHeadPlayback();
  const reading = (ts: number, value: number, isLive = true) => ({ ts, value, isLive });
  let feed = pushHeadReading(null, reading(1000, 0.8));
  // The first frame has no time step, so the position is the reading itself, exactly. It also sets
  // the delay to 50 ms.
  expect(playHead(feed, 1050, playback)).toEqual([0.8, true]);
  feed = pushHeadReading(feed, reading(1100, 0));
  // The target is now 0, but 116 ms of the spring only bring the position from 0.8 to about 0.36.
  const [gliding] = playHead(feed, 1166, playback);
  expect(gliding).toBeLessThan(0.8);
  expect(gliding).toBeGreaterThan(0);
  feed = pushHeadReading(feed, reading(1200, 0, false));
  // A reading that is not live stops the spring, so the held position must equal the last one
  // exactly.
  const [held, isLive] = playHead(feed, 1300, playback);
  expect([held, isLive]).toEqual([gliding, false]);
});
