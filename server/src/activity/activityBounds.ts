import type { RouteTrackPoint } from '@corvanta/shared/src/activity/FitnessActivity';

/** Nobody does more in one go. What others are shown of somebody's records is added up from them. */
export const MOST_SECONDS = 30 * 24 * 3600;
export const MOST_METRES = 20_000_000;

const isPossible = ({ elapsedSeconds }: RouteTrackPoint) => elapsedSeconds <= MOST_SECONDS;

/** A track without the times that nobody can write as a date. */
export const withPossibleTimes = (track: RouteTrackPoint[]): RouteTrackPoint[] =>
  track.every(isPossible) ? track : track.filter(isPossible);
