import { convertStoredToDisplay } from '../measurements/measurementConversion.ts';
import { formatDuration } from '../measurements/measurementDuration.ts';
import { formatDisplayValue, getUnitData } from '../measurements/measurementField.ts';
import { TIME_CODES } from '../measurements/measurementGroups.ts';
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import type { UnitRecord } from '../../units/unitData.table.ts';
import { isBandMeasurement } from '../measurements/bands.ts';

const WITHOUT_UNIT: ReadonlySet<string> = new Set([...TIME_CODES, 'REPS', 'RPE']);

/** The short unit after a value, or an empty text. */
export const getUnitSuffix = (
  code: string,
  system: MeasurementSystem,
  unit: UnitRecord | undefined = getUnitData(code, system),
): string => (WITHOUT_UNIT.has(code) || isBandMeasurement(code) ? '' : (unit?.unitShort.unitName ?? ''));

/**
 * What a partner logged, in the reader's units. There is little room, so it is a whole number: only a distance is written
 * as in its own field, where 0.4 km would be none.
 */
export function formatPartnerValue(
  code: string,
  system: MeasurementSystem,
  value: number,
  unit: UnitRecord | undefined = getUnitData(code, system),
): { text: string; unit: string } {
  if (TIME_CODES.has(code)) return { text: formatDuration(value), unit: '' };
  const text =
    code === 'DISTANCE'
      ? formatDisplayValue(code, system, value, unit, true)
      : String(Math.round(convertStoredToDisplay(code, system, value, unit)));
  return { text, unit: getUnitSuffix(code, system, unit) };
}
