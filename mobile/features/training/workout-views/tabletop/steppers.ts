import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import {
  convertDisplayToStored,
  convertStoredToDisplay,
} from '@corvanta/shared/src/training/measurements/measurementConversion';
import { roundToShown } from '@corvanta/shared/src/training/measurements/measurementField';
import { GYM_WEIGHT_CODES } from '@corvanta/shared/src/training/measurements/measurementGroups';
import { getMeasurementUnitData } from '@corvanta/shared/src/training/measurements/measurementUnitData';
import { findMeasurement, isEmptyValue } from '@corvanta/shared/src/training/measurements/measurementValue';
import type {
  ExerciseSet,
  MeasurementValue,
  SetMeasurement,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';

/** A weight as the person sees it, and by how much one press changes it. */
export interface WeightStepper {
  code: string;
  value: number;
  step: number;
  max: number;
  unit: string;
}

export interface RepsStepper {
  value: number;
  /** The planned range, such as "8-12". */
  range: string | null;
}

const USUAL_STEP: Record<MeasurementSystem, number> = { metric: 2.5, imperial: 5 };
const FINEST_STEP: Record<MeasurementSystem, number> = { metric: 0.25, imperial: 0.5 };

/** What is logged, else what is planned. */
export function shownValue(
  measurement: SetMeasurement | null | undefined,
): NonNullable<MeasurementValue> | null {
  const values = [measurement?.measurementValue, measurement?.measurementPlaceholder];
  return values.find((value) => !isEmptyValue(value)) ?? null;
}

export function weightStepper(
  set: ExerciseSet,
  incrementKg: number | null | undefined,
  measurementSystem: MeasurementSystem,
): WeightStepper | null {
  const measurement = set.setMeasurements?.find((one) => GYM_WEIGHT_CODES.has(one.measurementCode));
  if (!measurement) return null;
  const { measurementCode: code } = measurement;
  const unit = getMeasurementUnitData({ measurementCode: code, measurementSystem });
  const toShown = (stored: number) => convertStoredToDisplay(code, measurementSystem, stored, unit);
  const finest = unit?.step || FINEST_STEP[measurementSystem];
  const increment = incrementKg && incrementKg > 0 && Number.isFinite(incrementKg) ? toShown(incrementKg) : 0;
  return {
    code,
    value: roundToShown(toShown(readPlainNumber(shownValue(measurement)) ?? 0), unit),
    step: Math.round(increment / finest) * finest || USUAL_STEP[measurementSystem],
    max: unit?.maxValue ?? Number.MAX_SAFE_INTEGER,
    unit: unit?.unitShort.unitName ?? '',
  };
}

/** A weight of the stepper as it is stored. */
export function storedWeight(code: string, shown: number, measurementSystem: MeasurementSystem): number {
  const unit = getMeasurementUnitData({ measurementCode: code, measurementSystem });
  return convertDisplayToStored(code, measurementSystem, roundToShown(shown, unit), unit);
}

export function repsStepper(set: ExerciseSet): RepsStepper | null {
  const reps = findMeasurement(set, 'REPS');
  if (!reps) return null;
  const shown = shownValue(reps);
  const number = readPlainNumber(shown);
  if (number !== null) return { value: Math.round(number), range: null };
  const [, low, high] = /^\s*(\d+)\s*-\s*(\d+)\s*$/.exec(String(shown)) ?? [];
  return { value: Number(low ?? 0), range: low && high ? `${low}-${high}` : null };
}

function readPlainNumber(value: MeasurementValue): number | null {
  if (typeof value === 'string') return /^\s*\d+(\.\d+)?\s*$/.test(value) ? Number(value) : null;
  return value !== null && Number.isFinite(value) ? value : null;
}
