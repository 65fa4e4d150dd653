import type { FitnessActivityUpsertRequest } from '@corvanta/shared/src/activity/FitnessActivity';
import { METRES_PER_DEGREE } from '@corvanta/shared/src/activity/geo/distanceM';
import type { LatLng } from '@corvanta/shared/src/activity/geo/routeGeometry';

export interface Way {
  activityId: 'run' | 'ride' | 'walk' | 'hike';
  activityType: FitnessActivityUpsertRequest['activityType'];
  name: string;
  points: LatLng[];
  climbMeters: number;
  /** How long a kilometre takes. */
  secondsPerKm: number;
}

const HOME: LatLng = { lat: 47.3686, lng: 8.5392 };

/** Metres east and north of home. */
const toPlace = (east: number, north: number): LatLng => ({
  lat: HOME.lat + north / METRES_PER_DEGREE,
  lng: HOME.lng + east / (METRES_PER_DEGREE * Math.cos((HOME.lat * Math.PI) / 180)),
});

const steps = (count: number) => Array.from({ length: count + 1 }, (_none, step) => step / count);

/** Around a lake or a hill: a circle whose shore goes in and out. It ends where it began. */
const loop = (radius: number, bays: readonly number[], count = 120): LatLng[] =>
  steps(count).map((share) => {
    const angle = share * 2 * Math.PI;
    const shore = bays.reduce((sum, depth, index) => sum + depth * Math.sin((index + 2) * angle + index), 1);
    return toPlace(radius * (1.15 * shore * Math.cos(angle) - 1.15), radius * shore * Math.sin(angle));
  });

/** Along a winding river and back. */
function outAndBack(length: number, heading: number, swing: number): LatLng[] {
  const out = steps(70).map((share) => {
    const along = share * length;
    const aside = swing * (Math.sin(share * 9) + 0.4 * Math.sin(share * 23));
    return toPlace(
      along * Math.cos(heading) - aside * Math.sin(heading),
      along * Math.sin(heading) + aside * Math.cos(heading),
    );
  });
  return [...out, ...out.slice(0, -1).toReversed()];
}

/** The ways that the seeded people take again and again. They are made up. */
export const WAYS: readonly Way[] = [
  {
    activityId: 'run',
    activityType: 'RUN',
    name: 'Lake loop',
    points: loop(780, [0.12, 0.08, 0.05]),
    climbMeters: 38,
    secondsPerKm: 338,
  },
  {
    activityId: 'run',
    activityType: 'RUN',
    name: 'River out and back',
    points: outAndBack(3600, 0.9, 130),
    climbMeters: 24,
    secondsPerKm: 326,
  },
  {
    activityId: 'walk',
    activityType: 'WALK',
    name: 'Evening round',
    points: loop(430, [0.06, 0.14]),
    climbMeters: 12,
    secondsPerKm: 690,
  },
  {
    activityId: 'ride',
    activityType: 'CYCLE',
    name: 'Three villages',
    points: loop(3900, [0.2, 0.06, 0.09], 180),
    climbMeters: 310,
    secondsPerKm: 142,
  },
  {
    activityId: 'run',
    activityType: 'RUN',
    name: 'Forest hills',
    points: loop(1350, [0.05, 0.16, 0.1, 0.04], 160),
    climbMeters: 164,
    secondsPerKm: 361,
  },
  {
    activityId: 'hike',
    activityType: 'HIKE',
    name: 'Up to the lookout',
    points: outAndBack(5200, 2.4, 260),
    climbMeters: 540,
    secondsPerKm: 905,
  },
];

const BASE_ALTITUDE = 408;

/** Who comes back the same way climbs one hill. Around a loop there is a higher one and a lower one. */
export const withHills = ({ points, climbMeters }: Way) => {
  const comesBack = points[1] === points.at(-2);
  return points.map((place, index) => {
    const share = index / (points.length - 1);
    const height = comesBack ? hill(share) : twoHills(share);
    return { ...place, altitude: Math.round(10 * (BASE_ALTITUDE + climbMeters * height)) / 10 };
  });
};

const twoHills = (share: number) => (share < 0.6 ? 0.7 * hill(share / 0.6) : 0.3 * hill((share - 0.6) / 0.4));

const hill = (share: number) => Math.sin(share * Math.PI) ** 2;
