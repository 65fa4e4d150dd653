import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { isBandMeasurement, MOBILE_BAND_OPTIONS } from '@corvanta/shared/src/training/measurements/bands';
import {
  convertDisplayToStored,
  convertStoredToDisplay,
} from '@corvanta/shared/src/training/measurements/measurementConversion';
import { formatDisplayValue, getUnitData } from '@corvanta/shared/src/training/measurements/measurementField';
import { TIME_CODES } from '@corvanta/shared/src/training/measurements/measurementGroups';
import { readNumber } from '@corvanta/shared/src/training/measurements/measurementValue';
import { UNIT_DATA } from '@corvanta/shared/src/units/unitData.table';
import type { MeasurementValue } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import type { EffortScale } from './EffortScaleToggle';

/** What decides how a stored value is shown and typed. */
export interface FieldMeasure {
  measurementCode: string;
  measurementSystem: MeasurementSystem;
  /** For distances: the unit to show in place of the system's own. */
  preferredUnit?: string | null | undefined;
  /** Effort is stored on a scale of ten. People who count the repetitions left see and type those. */
  effortScale?: EffortScale | undefined;
}

type Stored = MeasurementValue | undefined;

const MOST_EFFORT = 10;

export function getFieldUnit({ measurementCode, measurementSystem, preferredUnit }: FieldMeasure) {
  const preferred = measurementCode === 'DISTANCE' && preferredUnit ? UNIT_DATA[preferredUnit] : undefined;
  return preferred ?? getUnitData(measurementCode, measurementSystem);
}

const countsRepsLeft = ({ measurementCode, effortScale }: FieldMeasure) =>
  measurementCode === 'RPE' && effortScale === 'RIR';

/** The value as the person reads it, or null if it is no number, such as a range. */
export function toShownNumber(measure: FieldMeasure, stored: Stored): number | null {
  const value = readNumber(stored);
  if (value === null) return null;
  if (countsRepsLeft(measure)) return Math.max(0, MOST_EFFORT - value);
  return convertStoredToDisplay(
    measure.measurementCode,
    measure.measurementSystem,
    value,
    getFieldUnit(measure),
  );
}

export function toStoredNumber(measure: FieldMeasure, shown: number): number {
  if (countsRepsLeft(measure)) return Math.max(0, MOST_EFFORT - shown);
  if (measure.measurementCode === 'RPE') return Math.min(MOST_EFFORT, shown);
  return convertDisplayToStored(
    measure.measurementCode,
    measure.measurementSystem,
    shown,
    getFieldUnit(measure),
  );
}

/** What the field shows while this is typed, with its unit: partners read it although their own units may be others. */
export function toTypedText(measure: FieldMeasure, typed: number): string {
  const { measurementCode: code } = measure;
  if (TIME_CODES.has(code) || isBandMeasurement(code)) {
    return toShownText(measure, toStoredNumber(measure, typed), true);
  }
  const unit = code === 'REPS' || code === 'RPE' ? '' : getFieldUnit(measure)?.unitShort.unitName;
  return unit ? `${typed} ${unit}` : String(typed);
}

/** The text in the field, without a unit. */
export function toShownText(measure: FieldMeasure, stored: Stored, allowZero = false): string {
  const { measurementCode: code, measurementSystem: system } = measure;
  const value = readNumber(stored);
  if (value && countsRepsLeft(measure)) return String(toShownNumber(measure, value));
  if (isBandMeasurement(code)) {
    const band = MOBILE_BAND_OPTIONS.find((option) => option.value === value);
    if (band) return band.label;
  }
  return formatDisplayValue(code, system, stored, getFieldUnit(measure), allowZero);
}
