/*
 * Checks whole flights and the course geometry. The round tests act out a head that goes down and
 * up at a set speed, turn its place into camera readings, and pass these through HeadRange and the
 * head feed to stepFlight until the bird crashes or time runs out. The other tests call the course
 * functions or stepFlight directly, two of them with small courses whose numbers are easy to
 * follow.
 */
import { expect, test } from 'vitest';
import {
  buildCourse,
  courseColumns,
  distanceAt,
  firstPipeContact,
  hitsPipe,
  makeCourseSeed,
  pipesPassed,
} from './flappyCourse.ts';
import { createFlight, stepFlight } from './flight.ts';
import { type HeadFeed, pushHeadReading } from './headFeed.ts';
import { HeadRange } from './HeadRange.ts';

/** Flies a whole round with somebody whose head is where `isDown` says, seen by a camera with a clock of its own. */
function fly(seed: number, secondsPerWay: number, wantsDown: (distance: number) => boolean) {
  const course = courseColumns(buildCourse(seed));
  const range = new HeadRange();
  const flight = createFlight();
  let feed: HeadFeed = [0];
  let depth = 0;
  // Reading times lie 4,999,970 ms ahead of the frame clock, so the playback has to learn a
  // negative delay before it can place a reading.
  const CAMERA_AHEAD = 5_000_000;
  const warmUpMs = 2 * 4000;
  for (let now = 1000, frame = 0; now < 130_000 + warmUpMs && !flight.crash; now += 16, frame += 1) {
    const elapsed = now - 1000 - warmUpMs;
    // Two push-ups for practice come first.
    const isDown =
      elapsed < 0 ? Math.floor((elapsed + warmUpMs) / 2000) % 2 === 1 : wantsDown(distanceAt(elapsed / 1000));
    const step = 0.016 / secondsPerWay;
    depth = Math.min(1, Math.max(0, depth + (isDown ? step : -step)));
    const eased = 0.5 - Math.cos(depth * Math.PI) / 2;
    // A reading comes every 64 ms, a frame every 16 ms. Five readings still fit into the 260 ms
    // that observeMovement looks back over, and it needs at least three.
    if (frame % 4 === 0) {
      range.playing = elapsed > 0;
      const reading = range.sample(now + CAMERA_AHEAD - 30, 11 / (46 - 30 * eased));
      feed = pushHeadReading(feed, reading);
    }
    stepFlight(flight, course, feed, now, elapsed);
  }
  return flight;
}

/** Goes down for each low gap in time, and up for each high one. */
const following = (seed: number, lead: number) => {
  const pipes = buildCourse(seed);
  return (distance: number) => {
    // A pipe stays the target until the bird is 0.4 past it, or the head would rise with the bird
    // still in a low gap.
    const next = pipes.find(({ x }) => x > distance - 0.4);
    return next !== undefined && next.x - distance < lead && next.gapY < 0.5;
  };
};

test('six slow push-ups bring a beginner past the first pipes, and lying down does not', () => {
  for (const seed of [1, 77, 4242, makeCourseSeed()]) {
    expect(fly(seed, 1.1, following(seed, 1.5)).score, `seed ${seed}`).toBeGreaterThanOrEqual(10);
    expect(fly(seed, 0.6, () => true).score).toBeLessThan(2);
    expect(fly(seed, 0.6, () => false).score).toBe(0);
  }
});

test('somebody quick can stay up to the end', () => {
  expect(fly(5, 0.5, following(5, 1)).crash).toBeNull();
});

test('a course is the same on every device, and its pipes are further apart than a bird is long', () => {
  const course = buildCourse(123);
  expect(buildCourse(123)).toEqual(course);
  expect(course.slice(0, 2).map(({ gapY }) => gapY.toFixed(6))).toEqual(['0.220058', '0.736367']);
  // The index counts in the sliced list, so course[index] is the pipe before x.
  expect(Math.min(...course.slice(1).map(({ x }, index) => x - (course[index]?.x ?? 0)))).toBeGreaterThan(
    0.85,
  );
  expect(pipesPassed(courseColumns(course), distanceAt(120))).toBeGreaterThan(60);
});

test('a fast bird does not get through a pipe between two frames', () => {
  const course = { x: [3, 5], gapY: [0.5, 0.5], gap: [0.3, 0.3] };
  expect(firstPipeContact(course, 2, 0.9, 6, 0.9)).toMatchObject({ index: 0 });
  expect(firstPipeContact(course, 2, 0.5, 6, 0.5)).toBeNull();
  expect(firstPipeContact(course, 3, 0.9, 3, 0.9)).toEqual({ index: 0, fraction: 0 });
  expect(firstPipeContact(course, 4, 0.1, 4, 0.9)).toBeNull();
  // The opening reaches from 0.35 to 0.65, so 0.64 hits only because the bird's own size counts.
  expect([hitsPipe(course, 3, 0.5), hitsPipe(course, 3, 0.64), hitsPipe(course, 4, 0.9)]).toEqual([
    false,
    true,
    false,
  ]);
});

test('a bird gets no further on a phone that draws few frames', () => {
  // A feed of [0] holds no readings, so the bird stays at 0.72 during its 3000 ms of grace and
  // meets the pipe, open from 0.15 to 0.45, at about 2 s.
  const course = { x: [distanceAt(2)], gapY: [0.3], gap: [0.3] };
  const flyInto = (frameMs: number) => {
    const flight = createFlight();
    for (let now = 0; now < 4000 && !flight.crash; now += frameMs) stepFlight(flight, course, [0], now, now);
    return flight.crash?.survivedMs ?? Infinity;
  };
  expect(Math.abs(flyInto(80) - flyInto(16))).toBeLessThan(25);
});
