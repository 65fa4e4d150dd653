import { findMeasurement } from '@corvanta/shared/src/training/measurements/measurementValue';
import type {
  ExerciseSet,
  WorkoutDataEntry,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';

export const plannedOf = (set: ExerciseSet | undefined, code: string) =>
  Number(findMeasurement(set ?? {}, code)?.measurementPlaceholder);

/** What the last set weighs, or nothing. */
export const plannedKg = ({ exerciseData }: WorkoutDataEntry) =>
  plannedOf(exerciseData?.at(-1), 'WEIGHT') || 0;
