import { clockText } from '../../units/formatDuration.ts';
import type { TimingMethod } from './Segment.ts';
import { METRES_PER_MILE } from '../../units/mile.ts';

const FEET_IN_METER = 3.28084;

const feet = (metres: number) => `${Math.round(metres * FEET_IN_METER)} ft`;

/** "999 m", "1.00 km"; "525 ft", "0.10 mi". */
export function formatSegmentDistance(metres: number, isImperial: boolean): string {
  if (!isImperial) return metres >= 1000 ? `${(metres / 1000).toFixed(2)} km` : `${Math.round(metres)} m`;
  const miles = metres / METRES_PER_MILE;
  return miles >= 0.1 ? `${miles.toFixed(2)} mi` : feet(metres);
}

export const formatSegmentElevation = (metres: number, isImperial: boolean): string =>
  isImperial ? feet(metres) : `${Math.round(metres)} m`;

/** "4.3%", "-3.0%". */
export const formatGrade = (percent: number): string =>
  `${percent < 0 ? '-' : ''}${Math.abs(percent).toFixed(1)}%`;

/** "1:00", "1:02:05". */
export const formatElapsed = (seconds: number): string => clockText(Math.max(0, Math.round(seconds)));

/** An estimated time is marked: "~1:35". */
export const formatEffortTime = (seconds: number, method: TimingMethod): string =>
  `${method === 'PROPORTIONAL' ? '~' : ''}${formatElapsed(seconds)}`;
