/*
 * Makes up a history of activities as upsert requests. Nothing is random: hour, way and effort
 * follow from an activity's place in the list, so the same input in the same time zone gives the
 * same history. A way yields its track first, and the duration and the end are taken from that;
 * yoga and swims have fixed lengths and no route.
 */
import type {
  ActivitySplit,
  FitnessActivityUpsertRequest,
  RouteTrackPoint,
} from '@corvanta/shared/src/activity/FitnessActivity';
import { defaultRunTitle, resolveActivity } from '@corvanta/shared/src/activity/activityTypes';
import { encodePolyline } from '@corvanta/shared/src/activity/geo/polyline';
import { cumulativeDistances, pathDistanceMeters } from '@corvanta/shared/src/activity/geo/routeGeometry';
import { type Way, WAYS } from './ways.ts';

const DAY_MS = 86_400_000;

/** Which way comes next: the short ones more often than the long ones. */
const TURNS = [0, 2, 1, 0, 3, 2, 4, 0, 1, 5];
/**
 * Seven hours against ten turns: the pairing repeats only after 70 activities.
 */
const START_HOURS = [7, 18, 12, 17, 9, 19, 8];

interface History {
  count: number;
  days: number;
  nowMs: number;
}

/** Runs, rides, walks and a few sessions of the last days, the oldest first and the last one yesterday. Each is a little different. */
export function activityHistory({ count, days, nowMs }: History): FitnessActivityUpsertRequest[] {
  return Array.from({ length: count }, (_none, index) => {
    // Counts from the newest, which has 0. With 10 activities over 20 days the oldest has 9 and
    // lies 1 + 9 * 20 / 10 = 19 days back, at 12:03.
    const back = count - 1 - index;
    const hour = START_HOURS[back % START_HOURS.length] ?? 7;
    const startMs = new Date(nowMs - DAY_MS - (back * days * DAY_MS) / count).setHours(
      hour,
      (back * 7) % 60,
      0,
      0,
    );
    // One in nine is a session without a way: back 4 is yoga, 13 a swim, 22 yoga again.
    if (back % 9 === 4) return back % 2 ? toSwim(startMs, index) : toYoga(startMs, index);
    const way = WAYS[TURNS[back % TURNS.length] ?? 0];
    if (!way) throw new Error('There is no such way.');
    // People get faster over a year, and have good and bad days.
    const effort = 1.08 - (0.1 * index) / count + 0.04 * Math.sin(index * 2.3);
    // The factor multiplies seconds, so less is faster. Of 100 activities the first gets 1.08 and
    // the last about 0.98, before the sine adds or takes up to 0.04.
    return toActivity(way, startMs, way.secondsPerKm * effort, `seed:${index}`);
  });
}

function toActivity(
  way: Way,
  startMs: number,
  secondsPerKm: number,
  externalId: string,
): FitnessActivityUpsertRequest {
  const track = toTrack(way, secondsPerKm);
  const durationSeconds = track.at(-1)?.elapsedSeconds ?? 0;
  const distanceMeters = Math.round(pathDistanceMeters(way.points));
  // Indexes 3, 13, 23 and so on bear the way's name.
  const isTitled = externalId.endsWith('3');
  return {
    activityType: way.activityType,
    activityId: way.activityId,
    source: 'MANUAL',
    title: isTitled ? way.name : defaultRunTitle(resolveActivity(way.activityId), new Date(startMs)),
    startedAt: new Date(startMs).toISOString(),
    endedAt: new Date(startMs + durationSeconds * 1000).toISOString(),
    durationSeconds,
    distanceMeters,
    elevationGainMeters: way.climbMeters,
    activeEnergyKcal: Math.round((distanceMeters / 1000) * (way.activityType === 'CYCLE' ? 24 : 62)),
    externalId,
    routePolyline: encodePolyline(way.points),
    routeTrack: track,
    splits: toSplits(distanceMeters, secondsPerKm),
    showInFeed: true,
  };
}

const SESSION = { source: 'MANUAL', showInFeed: true } as const;
const endOf = (startMs: number, seconds: number) => ({
  startedAt: new Date(startMs).toISOString(),
  endedAt: new Date(startMs + seconds * 1000).toISOString(),
  durationSeconds: seconds,
});

const toYoga = (startMs: number, index: number): FitnessActivityUpsertRequest => ({
  ...SESSION,
  ...endOf(startMs, 2400),
  activityType: 'YOGA',
  activityId: 'yoga',
  title: 'Yoga',
  externalId: `studio:seed-${index}`,
  privateRpe: 4,
});

/**
 * The distance is 40 laps of 25 metres, so the three numbers change together.
 */
const toSwim = (startMs: number, index: number): FitnessActivityUpsertRequest => ({
  ...SESSION,
  ...endOf(startMs, 2100),
  activityType: 'SWIM',
  activityId: 'swimming',
  title: 'Swimming',
  externalId: `swim:seed-${index}`,
  lapCount: 40,
  poolLengthMeters: 25,
  distanceMeters: 1000,
});

function toTrack({ points }: Way, secondsPerKm: number): RouteTrackPoint[] {
  // Even pace by distance: a point 500 m along at 338 seconds per km is reached after 169 seconds.
  const walked = cumulativeDistances(points);
  return points.map(({ lat, lng }, place) => ({
    latitude: lat,
    longitude: lng,
    elapsedSeconds: Math.round(((walked[place] ?? 0) * secondsPerKm) / 1000),
    breakBefore: false,
  }));
}

/** Nobody keeps one pace: slow at first, and faster towards the end. */
function toSplits(distanceMeters: number, secondsPerKm: number): ActivitySplit[] {
  // Only full kilometres: 5400 m give five splits, and less than 1000 m none.
  const count = Math.floor(distanceMeters / 1000);
  return Array.from({ length: count }, (_none, place) => {
    // Runs from 0 to 1; the max keeps a single split from dividing by zero.
    const share = place / Math.max(1, count - 1);
    // Five splits at 300 seconds: the first takes 300 * (1 + 0.05 + 0.02) = 321, the last 300 * (1
    // - 0.05) = 285, its third term being 0.
    const seconds = Math.round(
      secondsPerKm * (1 + 0.05 * Math.cos(share * Math.PI) + 0.02 * (1 - (place % 3))),
    );
    return { index: place + 1, distanceMeters: 1000, seconds, paceSecondsPerKm: seconds };
  });
}
