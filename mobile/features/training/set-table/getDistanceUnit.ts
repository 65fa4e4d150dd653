import { MEASUREMENT_DATA } from '@corvanta/shared/src/training/measurements/measurementData.table';
import { getWorkoutMeasurementSchema } from '@corvanta/shared/src/training/measurements/measurementSchema';
import { getMeasurementUnitData } from '@corvanta/shared/src/training/measurements/measurementUnitData';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';

/**
 * The unit in which an exercise counts its way: the one that it asks for, if it is of the person's own system. Kilometres
 * are what every column gets. Null where no way is measured.
 */
export function getDistanceUnit(
  workoutData: WorkoutDataEntry,
  measurementSystem: MeasurementSystem,
): string | null {
  const column = getWorkoutMeasurementSchema(workoutData).find((one) => one.measurementCode === 'DISTANCE');
  if (!column) return null;
  const { metricUnits, imperialUnits = metricUnits } = MEASUREMENT_DATA.DISTANCE;
  const [, ...chosen] = measurementSystem === 'imperial' ? imperialUnits : metricUnits;
  const { preferredUnit } = column;
  if (chosen.some((unit) => unit.unitCode === preferredUnit)) return preferredUnit ?? null;
  const usual = getMeasurementUnitData({ measurementCode: 'DISTANCE', measurementSystem, workoutData });
  return usual?.unitCode ?? null;
}
