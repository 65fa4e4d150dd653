import {
  convertDisplayToStored,
  convertStoredToDisplay,
} from '../../training/measurements/measurementConversion.ts';
import { GYM_WEIGHT_CODES } from '../../training/measurements/measurementGroups.ts';
import { getMeasurementUnitData } from '../../training/measurements/measurementUnitData.ts';
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import { roundTo } from '../../units/numberText.ts';
import type { WorkoutDataEntry } from '../../training/measurements/WorkoutDataEntry.ts';

/** The values of sets between their stored units and those that are spoken. */

export const WEIGHT_CODES: ReadonlySet<string> = GYM_WEIGHT_CODES;
export const DURATION_CODES: ReadonlySet<string> = new Set(['DURATION', 'HOLD_DURATION']);

export const MEASUREMENT_WORDS: Readonly<Partial<Record<string, string>>> = {
  WEIGHT: 'weight',
  BODYWEIGHT_PLUS_WEIGHT: 'added weight',
  BODYWEIGHT_MINUS_ASSISTANCE: 'assistance weight',
  REPS: 'reps',
  DURATION: 'seconds',
  HOLD_DURATION: 'hold seconds',
  DISTANCE: 'distance',
  LAPS: 'laps',
  SPEED: 'speed',
};

export const measurementWord = (code: string) => MEASUREMENT_WORDS[code] ?? code.toLowerCase();

export const weightUnitOf = (system: MeasurementSystem) => (system === 'imperial' ? 'lb' : 'kg');

const unitOf = (code: string, measurementSystem: MeasurementSystem, workoutData: WorkoutDataEntry) =>
  getMeasurementUnitData({ measurementCode: code, measurementSystem, workoutData });

/** The short name of the unit that the exercise's distance is shown in. */
export const distanceUnitFor = (entry: WorkoutDataEntry, system: MeasurementSystem) =>
  unitOf('DISTANCE', system, entry)?.unitShort.unitName ?? (system === 'imperial' ? 'mi' : 'km');

export const toDisplayNumber = (
  code: string,
  stored: number,
  system: MeasurementSystem,
  entry: WorkoutDataEntry,
) => roundTo(convertStoredToDisplay(code, system, stored, unitOf(code, system, entry)), 2);

/** A spoken value as it is stored. What has no unit can't be converted, and would be logged as something else. */
export function toStored(
  code: string,
  spoken: number,
  system: MeasurementSystem,
  entry: WorkoutDataEntry,
): number {
  const unit = unitOf(code, system, entry);
  const stored = unit ? convertDisplayToStored(code, system, spoken, unit) : Number.NaN;
  if (!Number.isFinite(stored)) throw new Error(`Could not convert the ${measurementWord(code)}.`);
  return stored;
}
