import type { HeadReading } from './HeadRange.ts';

/**
 * The latest readings of a head as one list of numbers, which the thread that draws can take over whole: the newest one's
 * number, then time, value and 1 or 0 for each reading, the oldest first.
 */
export type HeadFeed = number[];

/** What a player of the feed remembers between two frames. */
export type HeadPlayback = number[];

/** Half a second and more at 30 frames a second. */
const MOST_READINGS = 18;

export function pushHeadReading(
  feed: HeadFeed | null | undefined,
  { ts, value, isLive }: HeadReading,
): HeadFeed {
  const [sequence = 0, ...readings] = feed ?? [];
  return [sequence + 1, ...readings.slice(-3 * (MOST_READINGS - 1)), ts, value, isLive ? 1 : 0];
}

/** From the time of a reading to the moment when it is shown: two clocks apart, and the way between them. */
const DELAY = 1;
const POSITION = 3;
const VELOCITY = 4;
const FRAME_AT = 5;
const SEQUENCE = 6;
const NEWEST_TS = 7;
const TARGET = 17;
const STIFF_UNTIL = 18;

const JUMP = 0.12;
const JUMP_WINDOW_MS = 250;
const STIFFNESS = 16;
const JUMP_STIFFNESS = 30;

export function createHeadPlayback(): HeadPlayback {
  const playback = Array.from({ length: 19 }, () => 0);
  playback[POSITION] = Number.NaN;
  playback[TARGET] = Number.NaN;
  playback[STIFF_UNTIL] = -1e15;
  return playback;
}

/**
 * The camera and the display have clocks of their own. A reading is shown as soon after it as the quickest one arrived:
 * any later, and a movement would seem to come from the future.
 */
function learnDelay(feed: HeadFeed, now: number, playback: HeadPlayback) {
  'worklet';
  const sequence = feed[0] ?? 0;
  const ts = feed[feed.length - 3] ?? 0;
  const known = playback[SEQUENCE] ?? 0;
  if (sequence === known) return;
  const way = now - ts;
  const delay = playback[DELAY] ?? 0;
  const isRestarted = known === 0 || sequence < known || ts < (playback[NEWEST_TS] ?? 0);
  playback[DELAY] = isRestarted || way < delay ? way : delay + (way - delay) * 0.01;
  playback[SEQUENCE] = sequence;
  playback[NEWEST_TS] = ts;
}

/** What the feed tells of a moment, between two readings if need be. */
function sampleFeed(feed: HeadFeed, now: number, playback: HeadPlayback): [target: number, isLive: boolean] {
  'worklet';
  const newest = feed.length - 3;
  if (newest < 1) return [playback[POSITION] ?? 0, false];
  learnDelay(feed, now, playback);
  const at = now - (playback[DELAY] ?? 0);
  let index = newest;
  while (index > 1 && (feed[index] ?? 0) > at) index -= 3;
  const value = feed[index + 1] ?? 0;
  const isLive = feed[index + 2] === 1;
  const ts = feed[index] ?? 0;
  const next = feed[index + 3];
  if (next === undefined || at <= ts || next <= ts || feed[index + 5] !== 1) return [value, isLive];
  const share = Math.min(1, (at - ts) / (next - ts));
  return [value + ((feed[index + 4] ?? value) - value) * share, isLive];
}

/**
 * Lets a bird glide from reading to reading. It runs once for each frame that is drawn, on the thread that draws, and
 * gives the position from 0 to 1 and whether the head is seen.
 */
export function playHead(
  feed: HeadFeed,
  now: number,
  playback: HeadPlayback,
): [position: number, isLive: boolean] {
  'worklet';
  const [target, isLive] = sampleFeed(feed, now, playback);
  const last = playback[FRAME_AT] ?? 0;
  const dt = last > 0 ? Math.min(0.1, Math.max(0, (now - last) / 1000)) : 0;
  playback[FRAME_AT] = now;
  let position = playback[POSITION] ?? Number.NaN;
  if (!Number.isFinite(position)) {
    position = target;
    playback[POSITION] = target;
    playback[VELOCITY] = 0;
  }
  if (!isLive) {
    playback[VELOCITY] = 0;
    return [position, false];
  }
  if (dt === 0) return [position, true];
  const before = playback[TARGET] ?? Number.NaN;
  if (Number.isFinite(before) && Math.abs(target - before) > JUMP)
    playback[STIFF_UNTIL] = now + JUMP_WINDOW_MS;
  playback[TARGET] = target;

  // A critically damped spring, solved for the time that has gone.
  const stiffness = now < (playback[STIFF_UNTIL] ?? 0) ? JUMP_STIFFNESS : STIFFNESS;
  const way = position - target;
  const velocity = playback[VELOCITY] ?? 0;
  const fading = Math.exp(-stiffness * dt);
  const pull = velocity + stiffness * way;
  position = target + (way + pull * dt) * fading;
  playback[POSITION] = position;
  playback[VELOCITY] = (velocity - stiffness * pull * dt) * fading;
  return [Math.min(1, Math.max(0, position)), true];
}
