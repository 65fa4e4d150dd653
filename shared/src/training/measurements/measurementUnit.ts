import { MEASUREMENT_DATA } from './measurementData.table.ts';
import type { UnitCode, UnitRecord } from '../../units/unitData.table.ts';
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';

/** The unit in which a measurement is shown, or undefined for an unknown code. */
export function getUnitForMeasurement(code: string, system: MeasurementSystem): UnitRecord | undefined {
  const measurement = MEASUREMENT_DATA[code];
  return (system === 'imperial' && measurement?.imperialUnits?.[0]) || measurement?.metricUnits[0];
}

export const getMeasurementDisplayName = (code: string) =>
  MEASUREMENT_DATA[code]?.measurementDisplayName ?? code;

/** A loaded carry goes across the gym floor: kilometres and miles would read 0.02. */
export const CARRY_DISTANCE_UNIT = { metric: 'M', imperial: 'FT' } as const satisfies Record<
  MeasurementSystem,
  UnitCode
>;

export const isWeightedCarryMeasurementCodes = (codes: readonly string[]) =>
  codes.includes('WEIGHT') && codes.includes('DISTANCE');
