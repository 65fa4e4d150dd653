import { type Phrase, phrase } from '../localization/phrase.ts';
import { clockText } from '../units/formatDuration.ts';
import type { MeasurementSystem } from '../units/MeasurementSystem.ts';
import { METRES_PER_MILE } from '../units/mile.ts';

/** Slower than this, nobody runs: the distance is still too short to tell. */
const SLOWEST_PACE_SEC = 3600;

/** Metres of a split: a kilometre, or a mile. */
export const splitMetersFor = (units: MeasurementSystem) => (units === 'imperial' ? METRES_PER_MILE : 1000);

/** 0 where there is no pace yet. */
export const paceSecPerKm = (metres: number, seconds: number) =>
  metres > 0 && seconds > 0 ? (seconds * 1000) / metres : 0;

export const speedKmh = (metres: number, seconds: number) => (seconds > 0 ? (metres / seconds) * 3.6 : 0);

/** Kilometres or miles. */
export const distanceValue = (metres: number, units: MeasurementSystem) => metres / splitMetersFor(units);

export const paceForUnits = (secondsPerKm: number, units: MeasurementSystem) =>
  (secondsPerKm * splitMetersFor(units)) / 1000;

export const speedForUnits = (kmh: number, units: MeasurementSystem) => (kmh * 1000) / splitMetersFor(units);

/** "5:24", or a dash while there is none. */
export const formatPace = (secondsPerUnit: number) =>
  secondsPerUnit > 0 && secondsPerUnit < SLOWEST_PACE_SEC ? clockText(Math.round(secondsPerUnit)) : '–';

export const distanceUnitLabel = (units: MeasurementSystem): Phrase =>
  units === 'imperial' ? phrase('mi', 'distance') : phrase('km');
export const paceUnitLabel = (units: MeasurementSystem): Phrase =>
  units === 'imperial' ? phrase('/mi') : phrase('/km');
export const speedUnitLabel = (units: MeasurementSystem): Phrase =>
  units === 'imperial' ? phrase('mph') : phrase('km/h');
