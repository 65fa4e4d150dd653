import {
  BIRD_RADIUS,
  distanceAt,
  firstPipeContact,
  type FlappyCourse,
  hitsPipe,
  pipesPassed,
} from './flappyCourse.ts';
import { createHeadPlayback, type HeadFeed, type HeadPlayback, playHead } from './headFeed.ts';

/** A bird that follows somebody's head through one round. */
export interface Flight {
  playback: HeadPlayback;
  /** From 0, the ground, to 1. */
  altitude: number;
  fallSpeed: number;
  lostAt: number;
  lastFrameAt: number;
  elapsedMs: number;
  distance: number;
  lastMotionAt: number;
  /** 1 for up, −1 for down. */
  motionDirection: number;
  sampleSeq: number;
  sampleTs: number;
  observedAt: number;
  assist: number;
  assistSpeed: number;
  assistedPipe: number;
  contactPipe: number;
  contactAt: number;
  live: boolean;
  score: number;
  crash: { score: number; survivedMs: number } | null;
}

const NEVER = -1_000_000_000;

export const createFlight = (): Flight => ({
  playback: createHeadPlayback(),
  altitude: 0.72,
  fallSpeed: 0,
  lostAt: -1,
  lastFrameAt: -1,
  elapsedMs: -1,
  distance: 0,
  lastMotionAt: NEVER,
  motionDirection: 0,
  sampleSeq: 0,
  sampleTs: -1e15,
  observedAt: NEVER,
  assist: 0,
  assistSpeed: 0,
  assistedPipe: -1,
  contactPipe: -1,
  contactAt: -1,
  live: false,
  score: 0,
  crash: null,
});

const MOST_AGE_MS = 400;
const LOOK_BACK_MS = 260;
const LEAST_MOVEMENT = 0.08;

/** Finds out whether the head is clearly on its way up or down. */
export function observeMovement(flight: Flight, feed: HeadFeed, now: number) {
  'worklet';
  const newest = feed.length - 3;
  const sequence = feed[0] ?? 0;
  if (newest < 1 || sequence === flight.sampleSeq) return;
  const ts = feed[newest] ?? 0;
  if (sequence < flight.sampleSeq || ts < flight.sampleTs) {
    flight.lastMotionAt = NEVER;
    flight.motionDirection = 0;
    flight.observedAt = NEVER;
    flight.assistedPipe = -1;
  }
  flight.sampleSeq = sequence;
  flight.sampleTs = ts;
  if (feed[newest + 2] !== 1) return;
  const seenAt = ts + (flight.playback[1] ?? 0);
  if (now - seenAt > MOST_AGE_MS || seenAt > now + 1) return;
  flight.observedAt = seenAt;

  let path = 0;
  let count = 1;
  let age = 0;
  let oldest = newest;
  for (let index = newest - 3; index >= 1; index -= 3) {
    const earlier = ts - (feed[index] ?? 0);
    if (earlier > LOOK_BACK_MS || feed[index + 2] !== 1) break;
    path += Math.abs((feed[index + 4] ?? 0) - (feed[index + 1] ?? 0));
    count += 1;
    age = earlier;
    oldest = index;
  }
  const change = (feed[newest + 1] ?? 0) - (feed[oldest + 1] ?? 0);
  const size = Math.abs(change);
  if (count < 3 || age < 70 || size < LEAST_MOVEMENT || size < 0.8 * path) return;
  flight.lastMotionAt = seenAt;
  flight.motionDirection = Math.sign(change);
}

/** With the chest down a bird flies through low gaps, with straight arms through high ones. */
const LOWEST = 0.15;
const HIGHEST = 0.76;
/** A head that is found again elsewhere doesn't throw its bird there. */
const FASTEST = 3.5;
/** At the bottom the face is too near to be seen. Whoever stays away for longer has stopped. */
const LOST_GRACE_MS = 3000;
const GRAVITY = 1.6;
/** Whoever is on the right way, but a little late, gets through. */
const ASSIST = { most: 0.09, from: 0.7, speed: 9, lastMotionMs: 600 };
/** A wing may brush a pipe. */
const BRUSH_MS = 90;
const LOOK_EVERY_MS = 16;

/** How far the bird is lifted or lowered towards the gap that its person is on the way to. */
function assistWith(flight: Flight, course: FlappyCourse, position: number, now: number, dt: number): number {
  'worklet';
  const next = flight.score;
  const isNear = (course.x[next] ?? Infinity) - flight.distance < ASSIST.from;
  const altitude = LOWEST + (HIGHEST - LOWEST) * position;
  const half = (course.gap[next] ?? 1) / 2 - BIRD_RADIUS.altitude;
  const middle = course.gapY[next] ?? altitude;
  const missing = altitude < middle - half ? middle - half - altitude : Math.min(0, middle + half - altitude);
  const isOnTheWay =
    now - flight.lastMotionAt < ASSIST.lastMotionMs && Math.sign(missing) === flight.motionDirection;
  if (isNear && missing !== 0 && isOnTheWay && Math.abs(missing) <= ASSIST.most) flight.assistedPipe = next;
  const wanted = flight.assistedPipe === next ? Math.min(ASSIST.most, Math.max(-ASSIST.most, missing)) : 0;
  flight.assistSpeed = (wanted - flight.assist) * ASSIST.speed;
  flight.assist += flight.assistSpeed * dt;
  return flight.assist;
}

/** Takes the bird on by one frame. `elapsedMs` is the time since the round began. */
export function stepFlight(
  flight: Flight,
  course: FlappyCourse,
  feed: HeadFeed,
  now: number,
  elapsedMs: number,
) {
  'worklet';
  if (flight.crash) return;
  const dt = flight.lastFrameAt < 0 ? 0 : Math.min(0.1, Math.max(0, (now - flight.lastFrameAt) / 1000));
  flight.lastFrameAt = now;
  const [position, isSeen] = playHead(feed, now, flight.playback);
  observeMovement(flight, feed, now);

  const before = { distance: flight.distance, altitude: flight.altitude };
  flight.live = elapsedMs >= 0;
  flight.elapsedMs = Math.max(0, elapsedMs);
  flight.distance = distanceAt(flight.elapsedMs / 1000);
  flight.score = pipesPassed(course, flight.distance);
  if (isSeen) {
    flight.lostAt = -1;
    flight.fallSpeed = 0;
    const aim = LOWEST + (HIGHEST - LOWEST) * position + assistWith(flight, course, position, now, dt);
    const most = FASTEST * dt;
    flight.altitude += Math.min(most, Math.max(-most, aim - flight.altitude));
  } else {
    if (flight.lostAt < 0) flight.lostAt = now;
    if (flight.live && now - flight.lostAt > LOST_GRACE_MS) {
      flight.fallSpeed += GRAVITY * dt;
      flight.altitude -= flight.fallSpeed * dt;
    }
  }
  if (!flight.live) return;

  const isOnGround = flight.altitude <= BIRD_RADIUS.altitude;
  // A phone that draws few frames looks as often as a quick one, or its bird would fly on through pipes.
  const looks = Math.max(1, Math.round((dt * 1000) / LOOK_EVERY_MS));
  let last = before;
  for (let look = 1; look <= looks; look += 1) {
    const share = look / looks;
    const ago = dt * 1000 * (1 - share);
    const distance = before.distance + (flight.distance - before.distance) * share;
    const altitude = before.altitude + (flight.altitude - before.altitude) * share;
    const contact = firstPipeContact(course, last.distance, last.altitude, distance, altitude);
    last = { distance, altitude };
    if (contact && flight.contactPipe !== contact.index) {
      flight.contactPipe = contact.index;
      flight.contactAt = now - ago;
    } else if (!contact) flight.contactPipe = -1;
    const isStuck = contact !== null && now - ago - flight.contactAt >= BRUSH_MS;
    const isOver = isStuck && hitsPipe(course, distance, altitude);
    if (!isOver && !(isOnGround && look === looks)) continue;
    flight.distance = distance;
    flight.altitude = altitude;
    flight.score = pipesPassed(course, distance);
    flight.crash = { score: flight.score, survivedMs: Math.round(flight.elapsedMs - ago) };
    flight.live = false;
    return;
  }
}
