import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import { roundTo } from '../../units/numberText.ts';
import { convertStoredToDisplay } from './measurementConversion.ts';
import { formatDuration } from './measurementDuration.ts';
import { TIME_CODES } from './measurementGroups.ts';
import { getMeasurementUnitData } from './measurementUnitData.ts';
import { readNumber, readRange } from './measurementValue.ts';
import type { UnitRecord } from '../../units/unitData.table.ts';
import type { MeasurementValue } from './WorkoutDataEntry.ts';

/** The plain text inside a field of the set table: the user's unit, but not its name. */
export function formatDisplayValue(
  code: string,
  system: MeasurementSystem,
  storedValue: MeasurementValue | undefined,
  unit: UnitRecord | null | undefined,
  allowZero = false,
): string {
  const value = readNumber(storedValue);
  if (value === null) return code === 'REST' ? formatRestPrescription(storedValue) : textOf(storedValue);
  if (value === 0 && !allowZero) return '';
  if (TIME_CODES.has(code)) return formatDuration(value);
  return String(roundToShown(convertStoredToDisplay(code, system, value, unit), unit));
}

/** To a tenth, except that 61.25 kg is what the smallest plates make, and 61.3 is not. */
export function roundToShown(value: number, unit: UnitRecord | null | undefined): number {
  const isOnStep = Number.isInteger(roundTo(value / (unit?.step ?? 1), 6));
  return isOnStep ? roundTo(value, 3) : roundTo(value, 1) || roundTo(value, 3);
}

/** A planned rest as clock text: "1:30", "1:00-1:30", or empty for none. Equal rests give equal texts. */
export function formatRestPrescription(rest: MeasurementValue | undefined): string {
  const seconds = readNumber(rest);
  if (seconds !== null) return seconds > 0 ? formatDuration(seconds) : '';
  const range = readRange(rest);
  return range ? `${formatDuration(range.min)}-${formatDuration(range.max)}` : textOf(rest);
}

const textOf = (value: MeasurementValue | undefined) => (typeof value === 'string' ? value.trim() : '');

export const getUnitData = (code: string, system: MeasurementSystem) =>
  getMeasurementUnitData({ measurementCode: code, measurementSystem: system });
