import type { RunSplit } from '../FitnessActivity.ts';
import { distanceM } from '../geo/distanceM.ts';
import type { LocationSample } from '../geo/LocationSample.ts';
import { climbAfter } from './climbAfter.ts';
import { appendRouteTime, elapsedSecondsForDraft } from './runDraft.ts';
import { paceSecPerKm, splitMetersFor } from '../runFigures.ts';
import type { RunTrackingDraft, TrackPoint } from './RunTrackingDraft.ts';

interface Applied {
  draft: RunTrackingDraft;
  accepted: boolean;
}

type Source = 'foreground' | 'background';

const MAX_ACCURACY_M = 35;
/** After so long without an exact position, a vague one is better than none. */
const VAGUE_AFTER_MS = 30_000;
const MAX_VAGUE_ACCURACY_M = 100;
/** Positions wander around somebody who stands, but not so far. Whoever pushes a bike uphill gets there. */
const WANDERED_M = 25;
/** So long below the pause speed, the person stands. */
const AUTO_PAUSE_MS = 8000;

/** Feeds positions to the recording, the oldest first. */
export function applyLocationSamplesToDraft(
  draft: RunTrackingDraft,
  samples: readonly LocationSample[],
  source: Source = 'foreground',
): Applied {
  let applied: Applied = { draft, accepted: false };
  for (const sample of samples.toSorted((a, b) => (a.timestamp ?? 0) - (b.timestamp ?? 0))) {
    const next = applyLocationSampleToDraft(applied.draft, sample, source);
    applied = { draft: next.draft, accepted: applied.accepted || next.accepted };
  }
  return applied;
}

export function applyLocationSampleToDraft(
  draft: RunTrackingDraft,
  sample: LocationSample,
  source: Source,
): Applied {
  const point = locationSampleToTrackPoint(sample);
  const previous = draft.lastAccepted;
  const isTrue =
    point &&
    draft.phase === 'recording' &&
    // Phones first report the last place that they know, and after a pause what was walked meanwhile.
    (previous || point.ts >= draft.updatedAt) &&
    isAcceptableFix({
      candidate: point,
      prev: previous,
      maxAccuracyM: maxAccuracyAfter(draft, point.ts),
      maxSpeedMps: draft.gps.maxSpeedMps,
    }) &&
    !(previous && (isJump(previous, point) || (isVague(point) && isSamePlace(previous, point))));
  if (!isTrue) return { draft, accepted: false };

  const metres = previous && !isSamePlace(previous, point) ? between(previous, point) : 0;
  const stepMs = previous ? point.ts - previous.ts : 0;
  const standing = standingAfter(draft, point, metres, stepMs);
  // Browsers tell each second where somebody is, and phones tell it twice. Every step is a little off, so few are taken.
  const isShort = stepMs <= AUTO_PAUSE_MS && metres < draft.gps.distanceIntervalM;
  if (previous && isShort && standing.lowSpeedSince === 0) return { draft, accepted: false };
  // Phones report nothing while they lie still. After a gap the way tells whether the person waited or moved.
  const isMoving =
    stepMs > AUTO_PAUSE_MS ? metres >= (draft.gps.autoPauseSpeedMps * stepMs) / 1000 : !standing.autoPaused;
  const standsAt = draft.standsAt ?? previous;
  const away = draft.standsAt ? between(draft.standsAt, point) : metres;
  const counts = !standing.autoPaused || away >= WANDERED_M;
  const distance = draft.distanceM + (counts ? away : 0);
  const place: [number, number] = [point.lng, point.lat];
  return {
    accepted: true,
    draft: {
      ...draft,
      ...standing,
      standsAt: standing.autoPaused ? (counts ? point : standsAt) : null,
      distanceM: distance,
      movingMs: draft.movingMs + (isMoving ? stepMs : 0),
      ...climbAfter(draft, point, distance - draft.distanceM),
      ...splitsUntil(draft, distance, point.ts),
      segments: draft.segments.with(-1, [...(draft.segments.at(-1) ?? []), place]),
      routeTrack: appendRouteTime(draft, point, { breakBefore: !previous }),
      current: place,
      accuracyM: point.acc,
      lastSpeed: point.speed,
      lastAccepted: point,
      acceptedForegroundFixes: draft.acceptedForegroundFixes + (source === 'foreground' ? 1 : 0),
      acceptedBackgroundFixes: draft.acceptedBackgroundFixes + (source === 'background' ? 1 : 0),
      updatedAt: point.ts,
    },
  };
}

const between = (from: TrackPoint, to: TrackPoint) =>
  distanceM({ latitude: from.lat, longitude: from.lng }, { latitude: to.lat, longitude: to.lng });

const isVague = ({ acc }: TrackPoint) => acc !== null && acc > MAX_ACCURACY_M;

/** Whether two places, one of which is vague, may be the same. */
const isSamePlace = (from: TrackPoint, to: TrackPoint) =>
  (isVague(from) || isVague(to)) && between(from, to) <= Math.max(from.acc ?? 0, to.acc ?? 0);

function maxAccuracyAfter({ lastAccepted, updatedAt }: RunTrackingDraft, now: number): number {
  const isLong = lastAccepted ? isVague(lastAccepted) : false;
  return isLong || now - updatedAt >= VAGUE_AFTER_MS ? MAX_VAGUE_ACCURACY_M : MAX_ACCURACY_M;
}

/** The position as the recording uses it, or null for one without a place or a time. */
export function locationSampleToTrackPoint(
  { coords, timestamp }: LocationSample,
  now = Date.now(),
): TrackPoint | null {
  const { latitude, longitude, speed, altitude, accuracy, altitudeAccuracy } = coords;
  const ts = timestamp ?? now;
  if (![latitude, longitude, ts].every(Number.isFinite)) return null;
  return {
    lat: latitude,
    lng: longitude,
    alt: altitude ?? null,
    speed: speed != null && speed >= 0 ? speed : null,
    acc: accuracy ?? null,
    vAcc: altitudeAccuracy ?? null,
    ts,
  };
}

interface Fix {
  candidate: TrackPoint;
  prev: TrackPoint | null;
  maxAccuracyM: number;
  maxSpeedMps: number;
}

/** Whether a position can be true: exact enough, newer than the last, and in reach of it. */
export function isAcceptableFix({ candidate, prev, maxAccuracyM, maxSpeedMps }: Fix): boolean {
  if (!Number.isFinite(candidate.lat) || !Number.isFinite(candidate.lng)) return false;
  if (candidate.acc !== null && candidate.acc > maxAccuracyM) return false;
  if (!prev) return true;
  const seconds = (candidate.ts - prev.ts) / 1000;
  return seconds > 0 && between(prev, candidate) / seconds <= maxSpeedMps;
}

/** How long a place that is too far away isn't believed. Then the phone knows better. */
const DOUBTED_MS = 20_000;
/** Phones also tell their speed a little late. */
const SPEED_MARGIN = 1.2;
const JUMP_M = 5;

/** High houses throw a position to the other side of the street, much further than the person can have come. */
function isJump(from: TrackPoint, to: TrackPoint): boolean {
  const stepMs = to.ts - from.ts;
  if (to.speed === null || stepMs > DOUBTED_MS) return false;
  const speed = Math.max(to.speed, from.speed ?? 0);
  return between(from, to) > (SPEED_MARGIN * speed * stepMs) / 1000 + JUMP_M;
}

/** Whether the person stands, judged by the speed that the phone reports, else by how far they came. */
function standingAfter(draft: RunTrackingDraft, point: TrackPoint, metres: number, stepMs: number) {
  const speed = point.speed ?? (stepMs > 0 ? (metres * 1000) / stepMs : draft.gps.autoPauseSpeedMps);
  if (speed >= draft.gps.autoPauseSpeedMps) return { autoPaused: false, lowSpeedSince: 0 };
  const lowSpeedSince = draft.lowSpeedSince || point.ts;
  return { autoPaused: draft.autoPaused || point.ts - lowSpeedSince >= AUTO_PAUSE_MS, lowSpeedSince };
}

/** The splits that end with this step. One position after a gap may cross several lines. */
function splitsUntil(draft: RunTrackingDraft, distance: number, ts: number) {
  const length = splitMetersFor(draft.units);
  const splits: RunSplit[] = [];
  let { lastSplitTimeSec } = draft;
  const now = elapsedSecondsForDraft(draft, ts);
  const before = draft.lastAccepted ? elapsedSecondsForDraft(draft, draft.lastAccepted.ts) : now;
  const step = distance - draft.distanceM;
  for (let count = draft.splits.length + 1; count * length <= distance; count += 1) {
    const share = step > 0 ? Math.max(0, (count * length - draft.distanceM) / step) : 1;
    const crossedAt = before + (now - before) * share;
    const seconds = crossedAt - lastSplitTimeSec;
    splits.push({ index: count, seconds, paceSecPerKm: paceSecPerKm(length, seconds) });
    lastSplitTimeSec = crossedAt;
  }
  return splits.length > 0 ? { splits: [...draft.splits, ...splits], lastSplitTimeSec } : {};
}
