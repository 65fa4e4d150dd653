import type { FitnessActivity, RouteTrackPoint, ShownFigures } from '../FitnessActivity.ts';
import { climbsUpTo } from '../geo/climbs.ts';
import { decodePolyline, encodePolyline } from '../geo/polyline.ts';
import { cumulativeDistances, haversineMeters, type LatLng } from '../geo/routeGeometry.ts';
import { valueAtDistance } from '../geo/valueAtDistance.ts';
import { longestStretch, outsideZones } from './outsideZones.ts';
import type { HiddenZone } from './toHiddenZone.ts';

/** An activity as others may see it. */
export function hideZones(activity: FitnessActivity, zones: readonly HiddenZone[]): FitnessActivity {
  if (zones.length === 0) return activity;
  const { routePolyline, routeTrack } = activity;
  const line = longestStretch(outsideZones(decodePolyline(routePolyline), (place) => place, zones));
  return {
    ...activity,
    ...figuresOutside(activity, zones),
    routePolyline: line.length > 1 ? encodePolyline(line) : null,
    ...(routeTrack && { routeTrack: withoutHidden(routeTrack, zones) }),
  };
}

/**
 * What an activity comes to without what its owner's zones hide of it. With the length or the time of the whole, others could
 * measure how far it is from a zone's edge to the door. Null where they see all of the way, or nothing of it.
 */
export function figuresOutside(activity: FitnessActivity, zones: readonly HiddenZone[]): ShownFigures | null {
  if (zones.length === 0) return null;
  const way = toPlaces(activity);
  const stretches = stretchesOf(way, (place) => place, zones);
  if (stretches.length === 0 || stretches[0]?.length === way.length) return null;
  const [whole, shown] = [measure([way]), measure(stretches)];
  const { distanceMeters, durationSeconds, elevationGainMeters, activeEnergyKcal } = activity;
  /** A part of what a device has measured, which knows better than the line. */
  const partOf = (figure: number | null | undefined, by: 'metres' | 'seconds' | 'climb' = 'metres') =>
    figure && Math.round((figure * last(shown[by])) / (last(whole[by]) || 1));
  const startedMs = Date.parse(activity.startedAt) + Math.round(stretches[0]?.[0]?.seconds ?? 0) * 1000;
  const figures = {
    startedAt: new Date(startedMs).toISOString(),
    endedAt: new Date(startedMs + Math.round(last(shown.seconds)) * 1000).toISOString(),
    distanceMeters: partOf(distanceMeters) ?? Math.round(last(shown.metres)),
    durationSeconds: partOf(durationSeconds, 'seconds') ?? 0,
    elevationGainMeters: partOf(elevationGainMeters, last(whole.climb) > 0 ? 'climb' : 'metres') ?? null,
    activeEnergyKcal: partOf(activeEnergyKcal) ?? null,
  };
  const splitMeters = activity.splits?.[0]?.distanceMeters ?? 0;
  const isSplit = splitMeters > 0 && figures.distanceMeters / splitMeters <= MOST_SPLITS;
  return { ...figures, splits: isSplit ? toSplits(figures.distanceMeters, shown, splitMeters) : null };
}

/** A device may have told any length of them. */
const MOST_SPLITS = 1000;

interface Place extends LatLng {
  seconds: number;
  altitude?: number | undefined;
  /** Nobody knows what was between it and the one before. */
  isAfterGap: boolean;
}

/** How far, how long and how high it was up to each place. */
type Measured = Record<'metres' | 'seconds' | 'climb', number[]>;

const last = (values: readonly number[]) => values.at(-1) ?? 0;

/** A single place is no way. */
const stretchesOf = <Point>(
  points: readonly Point[],
  toPlace: (point: Point) => LatLng,
  zones: readonly HiddenZone[],
) => outsideZones(points, toPlace, zones).filter(({ length }) => length > 1);

function measure(stretches: readonly (readonly Place[])[]): Measured {
  const [metres, seconds] = [[0], [0]];
  for (const stretch of stretches) {
    for (const [index, to] of stretch.entries()) {
      const from = stretch[index - 1];
      if (!from || to.isAfterGap) continue;
      metres.push(last(metres) + haversineMeters(from, to));
      seconds.push(last(seconds) + to.seconds - from.seconds);
    }
  }
  return { metres, seconds, climb: climbsUpTo(stretches.flat().flatMap(({ altitude }) => altitude ?? [])) };
}

/** By the recording's clock, as the owner's are: it goes on while somebody stands, which their duration leaves out. */
function toSplits(
  distanceMeters: number,
  { metres, seconds }: Measured,
  splitMeters: number,
): NonNullable<ShownFigures['splits']> {
  const wayScale = last(metres) / distanceMeters;
  const secondsUpTo = (count: number) => valueAtDistance(metres, seconds, count * splitMeters * wayScale);
  return Array.from({ length: Math.floor(distanceMeters / splitMeters) }, (_none, index) => {
    const taken = secondsUpTo(index + 1) - secondsUpTo(index);
    return {
      index: index + 1,
      distanceMeters: splitMeters,
      seconds: Math.round(taken),
      paceSecondsPerKm: Math.round((taken * 1000) / splitMeters),
    };
  });
}

function toPlaces({ routeTrack = [], routePolyline, durationSeconds }: FitnessActivity): Place[] {
  if (routeTrack.length > 1) {
    return routeTrack.map(({ elapsedSeconds, altitude, breakBefore, ...place }) => ({
      ...placeOf(place),
      seconds: elapsedSeconds,
      altitude,
      isAfterGap: breakBefore,
    }));
  }
  const line = decodePolyline(routePolyline);
  const distances = cumulativeDistances(line);
  const secondsPerMeter = durationSeconds / (distances.at(-1) || 1);
  return line.map((place, index) => ({
    ...place,
    seconds: (distances[index] ?? 0) * secondsPerMeter,
    isAfterGap: false,
  }));
}

const placeOf = ({ latitude, longitude }: Pick<RouteTrackPoint, 'latitude' | 'longitude'>): LatLng => ({
  lat: latitude,
  lng: longitude,
});

/** The clock stands still within a zone: how long somebody was there tells how far it is to their door. */
function withoutHidden(track: RouteTrackPoint[], zones: readonly HiddenZone[]): RouteTrackPoint[] {
  const stretches = stretchesOf(track, placeOf, zones);
  if (stretches[0]?.length === track.length) return track;
  const joined: RouteTrackPoint[] = [];
  for (const stretch of stretches) {
    const before = joined.at(-1);
    const hiddenSeconds = (stretch[0]?.elapsedSeconds ?? 0) - (before ? before.elapsedSeconds + 1 : 0);
    for (const [index, point] of stretch.entries()) {
      const elapsedSeconds = point.elapsedSeconds - hiddenSeconds;
      joined.push({ ...point, elapsedSeconds, breakBefore: index === 0 || point.breakBefore });
    }
  }
  return joined;
}
