import type { RouteTrackPoint, RunSplit } from '../FitnessActivity.ts';
import type { RecordedMedia } from '../Recording.ts';
import type { Ground } from '../geo/followGround.ts';
import type { LngLat } from '../geo/geoJson.ts';
import type { GuidedRun } from '../run-plans/GuidedRun.ts';
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import type { GpsProfile } from './gpsProfiles.ts';

/** The one recording with a route that is under way. Every change makes a new one. */
export interface RunTrackingDraft {
  version: 1;
  id: string;
  /** Kilometres or miles: the length of its splits. */
  units: MeasurementSystem;
  phase: 'recording' | 'paused' | 'finished';
  startedAt: string;
  /** Epoch milliseconds, like all times here. */
  startTs: number;
  /** The pauses that the person made and ended. */
  pausedAccumMs: number;
  /** 0 while there is no pause. */
  pauseStartedAt: number;
  distanceM: number;
  movingMs: number;
  elevGainM: number;
  splits: readonly RunSplit[];
  /** The way to draw: one line for each stretch between pauses. */
  segments: readonly (readonly LngLat[])[];
  /** The same with times, thinned out: what is uploaded. */
  routeTrack: readonly RouteTrackPoint[];
  current: LngLat | null;
  accuracyM: number | null;
  /** Metres a second. */
  lastSpeed: number | null;
  /** The person stands still: time goes on, moving time doesn't. */
  autoPaused: boolean;
  lastAccepted: TrackPoint | null;
  acceptedForegroundFixes: number;
  acceptedBackgroundFixes: number;
  /** The recording's seconds at which the last split closed. */
  lastSplitTimeSec: number;
  /** 0 while the person is fast enough. */
  lowSpeedSince: number;
  updatedAt: number;
  gps: GpsProfile;
  smoothAltM: number | null;
  /** The lowest height since the last climb that counted. */
  elevAnchorM: number | null;
  ground?: Ground | null;
  /** While the person seems to stand: the place to which the way has counted. */
  standsAt?: TrackPoint | null;
  finishedAtMs?: number;
  /** Of the catalogue. */
  activityId?: string;
  guidedRun?: GuidedRun;
  followedRouteId?: string;
  /** What the person has added to a finished recording so far. */
  title?: string;
  media?: readonly RecordedMedia[];
  /** Absent counts as shown. */
  showInFeed?: boolean;
}

/** A position, reduced to what the recording uses. */
export interface TrackPoint {
  lat: number;
  lng: number;
  alt: number | null;
  speed: number | null;
  acc: number | null;
  vAcc: number | null;
  ts: number;
}
