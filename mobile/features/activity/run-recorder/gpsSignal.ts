import type { LocationSample } from '@corvanta/shared/src/activity/geo/LocationSample';
import type { GpsSignal } from '#/components/help/gpsSignals';

const STRONG_M = 10;
const OK_M = 25;
/** Somebody who stands still is told of rarely. */
const OLD_MS = 60_000;

/** How well the device knows where it is. */
export function gpsSignalOf(sample: LocationSample | null, now: number): GpsSignal {
  if (!sample || now - (sample.timestamp ?? now) > OLD_MS) return 'searching';
  const { accuracy } = sample.coords;
  if (accuracy == null || accuracy > OK_M) return 'weak';
  return accuracy > STRONG_M ? 'ok' : 'strong';
}
