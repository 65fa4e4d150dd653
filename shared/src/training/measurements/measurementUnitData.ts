import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import {
  CARRY_DISTANCE_UNIT,
  getUnitForMeasurement,
  isWeightedCarryMeasurementCodes,
} from './measurementUnit.ts';
import { UNIT_DATA, type UnitRecord } from '../../units/unitData.table.ts';
import type { WorkoutDataEntry } from './WorkoutDataEntry.ts';

/**
 * The unit in which a measurement is entered and shown, or undefined for an unknown code. Pass the entry if you have
 * it, because the distance of a loaded carry is counted in a shorter unit.
 */
export function getMeasurementUnitData({
  measurementCode,
  measurementSystem,
  workoutData,
}: {
  measurementCode: string;
  measurementSystem: MeasurementSystem;
  workoutData?: WorkoutDataEntry | null | undefined;
}): UnitRecord | undefined {
  const columns = workoutData?.measurementTemplate ?? [];
  const isCarry = isWeightedCarryMeasurementCodes(columns.map((column) => column.measurementCode));
  return measurementCode === 'DISTANCE' && isCarry
    ? UNIT_DATA[CARRY_DISTANCE_UNIT[measurementSystem]]
    : getUnitForMeasurement(measurementCode, measurementSystem);
}
