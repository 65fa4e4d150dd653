import { distanceM } from '@corvanta/shared/src/activity/geo/distanceM';
import type { TrackPoint } from '@corvanta/shared/src/activity/geo/gpxTrack';
import { lngNear } from '@corvanta/shared/src/activity/geo/lngNear';
import type { LocationSample } from '@corvanta/shared/src/activity/geo/LocationSample';

const RUNNING_MPS = 3;

/** A track with the time at which its runner passes each point, in milliseconds from the start. */
export type Run = { point: TrackPoint; passedMs: number }[];

/** By the times of the recording. A track that was drawn is run at an easy pace. */
export function toRun(track: readonly TrackPoint[]): Run {
  const startedAt = track[0]?.at ?? null;
  let passedMs = 0;
  return track.map((point, index) => {
    const before = track[index - 1];
    if (before) passedMs += (distanceM(before, point) / RUNNING_MPS) * 1000;
    return { point, passedMs: point.at !== null && startedAt !== null ? point.at - startedAt : passedMs };
  });
}

/** The position that a phone would report this long after the start. The runner stays at the end. */
export function sampleAt(run: Run, elapsedMs: number, now: number): LocationSample {
  const nextIndex = run.findIndex(({ passedMs }) => passedMs > elapsedMs);
  const next = run.at(nextIndex);
  const last = run[nextIndex - 1] ?? next;
  if (!next || !last) throw new Error('The track has no points.');
  const legMs = next.passedMs - last.passedMs;
  const share = legMs > 0 ? (elapsedMs - last.passedMs) / legMs : 0;
  const between = (from: number, to: number) => from + (to - from) * share;
  const { altitude, longitude } = last.point;
  return {
    coords: {
      latitude: between(last.point.latitude, next.point.latitude),
      longitude: lngNear(between(longitude, lngNear(next.point.longitude, longitude)), 0),
      altitude: altitude === null ? null : between(altitude, next.point.altitude ?? altitude),
      speed: legMs > 0 ? (distanceM(last.point, next.point) / legMs) * 1000 : 0,
      accuracy: 5,
      altitudeAccuracy: 3,
    },
    timestamp: now,
  };
}
