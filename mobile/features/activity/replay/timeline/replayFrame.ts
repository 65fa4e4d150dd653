import { clamp } from '@corvanta/shared/src/utils/clamp';
import { type Camera, cameraAt, type Overview, toWorld, type WorldPlace } from './camera';
import {
  bearingAtRouteDistance,
  placeOnRoute,
  positionAtRouteDistance,
  rampedProgress,
  type ReplaySample,
  type ReplayTimeline,
  sampleReplayTimeline,
  smoothBearing,
} from './replayTimeline';

/** The soundtrack's last chord falls on the finish. */
export const RIDE_MS = 12_000;
/** With the whole line at its end. */
export const REPLAY_MS = 14_000;

const RAMP = 0.08;
/** How soon the camera has come near, and how soon it is away again. */
const NEARING_MS = 2200;
const LEAVING_MS = 1600;
/** The rider turns towards where the line leads: so far with each of the last steps. */
const TURNING = 0.35;
const TURN_STEPS_MS = [240, 200, 160, 120, 80, 40, 0];
/** The camera looks at the middle of so much of the route, or it would shake in every bend. */
const LOOK_SHARES = [-0.03, -0.015, 0, 0.015, 0.03];

/** All that one picture of a replay shows. */
export interface ReplayFrame {
  sample: ReplaySample;
  /** The last point of the line that lies behind. */
  passed: number;
  /** Where the rider heads, in degrees from north. */
  heading: number;
  camera: Camera;
}

/** Works a picture out. It is done for each frame, so it takes no time to speak of. */
export function toReplayFrame(
  timeline: ReplayTimeline,
  overview: Overview,
  atMs: number,
  /** Then the camera stays where it sees everything. */
  isCalm = false,
): ReplayFrame {
  const sample = sampleAt(timeline, atMs);
  const { routeDistanceM } = sample;
  return {
    sample,
    passed: placeOnRoute(timeline, routeDistanceM).routeSliceEndIndex,
    heading: headingAt(timeline, atMs),
    camera: cameraAt(overview, lookAt(timeline, routeDistanceM), isCalm ? 0 : closenessAt(atMs)),
  };
}

const sampleAt = (timeline: ReplayTimeline, atMs: number) =>
  sampleReplayTimeline(timeline, rampedProgress(atMs / RIDE_MS, RAMP));

function headingAt(timeline: ReplayTimeline, atMs: number): number {
  const targets = TURN_STEPS_MS.map((before) =>
    bearingAtRouteDistance(timeline, sampleAt(timeline, Math.max(0, atMs - before)).routeDistanceM),
  );
  return targets.reduce((heading, target) => smoothBearing(heading, target, TURNING));
}

function closenessAt(atMs: number): number {
  const isNear = ease(atMs / NEARING_MS);
  return isNear * (1 - ease((atMs - RIDE_MS + LEAVING_MS / 2) / LEAVING_MS));
}

const ease = (share: number) => {
  const held = clamp(share, 0, 1);
  return held * held * (3 - 2 * held);
};

function lookAt(timeline: ReplayTimeline, metres: number): WorldPlace {
  const places = LOOK_SHARES.map((share) =>
    toWorld(positionAtRouteDistance(timeline, metres + share * timeline.routeMeters)),
  );
  const mean = (key: keyof WorldPlace) => places.reduce((sum, place) => sum + place[key], 0) / places.length;
  return { x: mean('x'), y: mean('y') };
}
