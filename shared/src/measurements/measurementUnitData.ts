import type { MeasurementSystem } from '../units/MeasurementSystem.ts';
import {
  CARRY_DISTANCE_UNIT,
  getUnitForMeasurement,
  isWeightedCarryMeasurementCodes,
} from './measurementUnit.ts';
import { UNIT_DATA, type UnitRecord } from '../units/unitData.table.ts';
import type { WorkoutDataEntry } from '../workout/Workout.ts';

/**
 * The unit in which a measurement is entered and shown; nothing for a code that the table lacks. Who knows the
 * exercise passes its entry, since a loaded carry counts its distance in a shorter unit.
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
