import type { RouteTrackPoint } from '../FitnessActivity.ts';
import { distanceM } from '../geo/distanceM.ts';
import { roundTo } from '../../units/numberText.ts';
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import { isHeightKnown } from './applyElevationSample.ts';
import type { GpsProfile } from './gpsProfiles.ts';
import type { RunTrackingDraft, TrackPoint } from './RunTrackingDraft.ts';

interface Start {
  id: string;
  units: MeasurementSystem;
  startedAtMs: number;
  gps: GpsProfile;
}

export const createRunTrackingDraft = ({ id, units, startedAtMs, gps }: Start): RunTrackingDraft => ({
  version: 1,
  id,
  units,
  phase: 'recording',
  startedAt: new Date(startedAtMs).toISOString(),
  startTs: startedAtMs,
  pausedAccumMs: 0,
  pauseStartedAt: 0,
  distanceM: 0,
  movingMs: 0,
  elevGainM: 0,
  splits: [],
  segments: [[]],
  routeTrack: [],
  current: null,
  accuracyM: null,
  lastSpeed: null,
  autoPaused: false,
  lastAccepted: null,
  acceptedForegroundFixes: 0,
  acceptedBackgroundFixes: 0,
  lastSplitTimeSec: 0,
  lowSpeedSince: 0,
  updatedAt: startedAtMs,
  gps,
  smoothAltM: null,
  elevAnchorM: null,
});

export function pauseRunTrackingDraft(draft: RunTrackingDraft, at: number): RunTrackingDraft {
  if (draft.phase !== 'recording') return draft;
  return {
    ...draft,
    routeTrack: withLastPlace(draft),
    phase: 'paused',
    pauseStartedAt: at,
    autoPaused: false,
    lowSpeedSince: 0,
    updatedAt: at,
  };
}

/** The way that somebody walks during a pause counts for nothing: the next position begins a new stretch. */
export function resumeRunTrackingDraft(draft: RunTrackingDraft, at: number): RunTrackingDraft {
  if (draft.phase !== 'paused') return draft;
  const isBegun = (draft.segments.at(-1) ?? []).length > 0;
  return {
    ...draft,
    segments: isBegun ? [...draft.segments, []] : draft.segments,
    phase: 'recording',
    pausedAccumMs: draft.pausedAccumMs + openPauseMs(draft, at),
    pauseStartedAt: 0,
    autoPaused: false,
    lastAccepted: null,
    standsAt: null,
    lowSpeedSince: 0,
    updatedAt: at,
  };
}

export const finishRunTrackingDraft = (draft: RunTrackingDraft, at: number): RunTrackingDraft => ({
  ...draft,
  routeTrack: withLastPlace(draft),
  phase: 'finished',
  pausedAccumMs: draft.pausedAccumMs + openPauseMs(draft, at),
  pauseStartedAt: 0,
  autoPaused: false,
  lowSpeedSince: 0,
  finishedAtMs: draft.finishedAtMs ?? at,
  updatedAt: at,
});

const openPauseMs = ({ pauseStartedAt }: RunTrackingDraft, at: number) =>
  pauseStartedAt > 0 ? Math.max(0, at - pauseStartedAt) : 0;

/** The recording's time in seconds: pauses that the person made don't count, standing still does. */
export function elapsedSecondsForDraft(draft: RunTrackingDraft, now: number): number {
  const end = draft.finishedAtMs ?? now;
  return Math.max(0, end - draft.startTs - draft.pausedAccumMs - openPauseMs(draft, end)) / 1000;
}

const withLastPlace = (draft: RunTrackingDraft) =>
  draft.lastAccepted ? appendRouteTime(draft, draft.lastAccepted, { force: true }) : draft.routeTrack;

const TRACK_SECONDS = 5;
const TRACK_METRES = 15;

/** Adds a place to the timed route, at least every five seconds or fifteen metres. */
export function appendRouteTime(
  { routeTrack, startTs }: RunTrackingDraft,
  point: TrackPoint,
  { breakBefore = false, force = false },
): readonly RouteTrackPoint[] {
  const elapsedSeconds = (point.ts - startTs) / 1000;
  const place = { latitude: point.lat, longitude: point.lng };
  const last = routeTrack.at(-1);
  if (last && elapsedSeconds <= last.elapsedSeconds) return routeTrack;
  const isNear =
    last && elapsedSeconds - last.elapsedSeconds < TRACK_SECONDS && distanceM(last, place) < TRACK_METRES;
  if (isNear && !force && !breakBefore) return routeTrack;
  const height = isHeightKnown(point.alt, point.vAcc) && { altitude: roundTo(point.alt, 1) };
  return [...routeTrack, { ...place, elapsedSeconds, ...height, breakBefore }];
}
