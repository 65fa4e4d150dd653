import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import type { SkinContact } from '@corvanta/shared/src/health/parseHeartRateMeasurement';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';

/** A Bluetooth monitor, the watch, and what administrators make up to look at screens. */
export type HeartRateSource = 'ble' | 'watch' | 'simulator';

export interface HeartRateReading {
  bpm: number;
  source: HeartRateSource;
  /** Epoch milliseconds. */
  measuredAt: number;
  contact: SkinContact;
}

export interface HeartRateSourceState {
  status: 'idle' | 'searching' | 'connected' | 'unauthorized' | 'unavailable' | 'error';
  deviceName: string | null;
  batteryPercent: number | null;
  /** Says to people why it is so. */
  message: Phrase | null;
}

/** After so long without news nobody knows how the heart beats. */
export const LAPSE_MS = 10_000;

const IDLE: HeartRateSourceState = { status: 'idle', deviceName: null, batteryPercent: null, message: null };

const strap = createExternalStore<HeartRateSourceState>({ initialValue: IDLE });
export const useStrapState = () => useExternalStore(strap);
export const setStrapState = (changes: Partial<HeartRateSourceState>) =>
  void strap.update((now) => ({ ...now, ...changes }));

const readings = createExternalStore<readonly HeartRateReading[]>({ initialValue: [] });
const lapses = new Map<HeartRateSource, ReturnType<typeof setTimeout>>();

/** The latest one of all sources. */
export const currentHeartRate = {
  getSnapshot: (): HeartRateReading | null => readings.getSnapshot()[0] ?? null,
  subscribe: readings.subscribe,
};
export const useCurrentHeartRate = () => useExternalStore(currentHeartRate);

export function pushHeartRateReading(reading: HeartRateReading) {
  const { source } = reading;
  clearTimeout(lapses.get(source));
  lapses.set(
    source,
    setTimeout(() => clearHeartRateReading(source), LAPSE_MS),
  );
  readings.update((all) =>
    [reading, ...all.filter((other) => other.source !== source)].toSorted(
      (a, b) => b.measuredAt - a.measuredAt,
    ),
  );
}

export function clearHeartRateReading(source: HeartRateSource) {
  clearTimeout(lapses.get(source));
  readings.update((all) =>
    all.some((one) => one.source === source) ? all.filter((one) => one.source !== source) : all,
  );
}
