import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import { convertGymLbsToKg, convertKgToGymLbs } from '../../units/pounds.ts';
import { MEASUREMENT_DATA } from './measurementData.table.ts';
import { GYM_WEIGHT_CODES } from './measurementGroups.ts';
import type { UnitRecord } from '../../units/unitData.table.ts';

const isInGymPounds = (code: string, system: MeasurementSystem) =>
  system === 'imperial' && GYM_WEIGHT_CODES.has(code);

/** How many of the unit make one stored unit. */
const factorOf = (code: string, unit: UnitRecord) =>
  unit.conversionFactor / (MEASUREMENT_DATA[code]?.metricUnits[0].conversionFactor ?? 1);

/** A stored value in the unit that the user sees. */
export function convertStoredToDisplay(
  code: string,
  system: MeasurementSystem,
  value: number,
  unit: UnitRecord | null | undefined,
): number {
  if (!unit) return value;
  return isInGymPounds(code, system) ? convertKgToGymLbs(value) : value * factorOf(code, unit);
}

/** What the user typed, as it is stored. */
export function convertDisplayToStored(
  code: string,
  system: MeasurementSystem,
  value: number,
  unit: UnitRecord | null | undefined,
): number {
  if (!unit) return value;
  return isInGymPounds(code, system) ? convertGymLbsToKg(value) : value / factorOf(code, unit);
}
