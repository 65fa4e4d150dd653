import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import { formatSetMeasurements } from '../measurements/measurementFormat.ts';
import { findMeasurement } from '../measurements/measurementValue.ts';
import type { ExerciseSet, WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';

interface BestSet {
  exerciseName: string;
  weightKg: number;
  reps: number;
}

/** The completed set with the most weight times repetitions, the first of equals. */
export function findBestSet(entries: readonly WorkoutDataEntry[] | null | undefined): BestSet | null {
  let best: BestSet | null = null;
  for (const { exerciseName, exerciseCode, exerciseData } of entries ?? []) {
    for (const set of exerciseData ?? []) {
      if (set.setCompleted !== true) continue;
      const [weightKg, reps] = [numberOf(set, 'WEIGHT'), numberOf(set, 'REPS')];
      if (weightKg * reps <= (best ? best.weightKg * best.reps : 0)) continue;
      best = { exerciseName: exerciseName ?? exerciseCode ?? '', weightKg, reps };
    }
  }
  return best;
}

const numberOf = (set: ExerciseSet, code: 'WEIGHT' | 'REPS') =>
  Number.parseFloat(String(findMeasurement(set, code)?.measurementValue ?? 0)) || 0;

/** "100 kg × 5 reps" */
export const bestSetText = ({ weightKg, reps }: Omit<BestSet, 'exerciseName'>, system: MeasurementSystem) =>
  formatSetMeasurements(
    [
      { measurementCode: 'WEIGHT', measurementValue: weightKg },
      { measurementCode: 'REPS', measurementValue: reps },
    ],
    system,
  );
