import type { LocationSample } from '@corvanta/shared/src/geo/LocationSample';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';

export type GpsSignal = 'strong' | 'ok' | 'weak' | 'searching';

export const GPS_SIGNALS: Readonly<Record<GpsSignal, { label: Phrase; bars: number; color: string }>> = {
  strong: { label: phrase('Strong'), bars: 4, color: '#22c55e' },
  ok: { label: phrase('Good'), bars: 3, color: '#38bdf8' },
  weak: { label: phrase('Weak'), bars: 1, color: '#f59e0b' },
  searching: { label: phrase('Searching'), bars: 0, color: '#9ca3af' },
};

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
