import type { MeasurementSystem } from '../../../units/MeasurementSystem.ts';
import { convertKgToGymLbs } from '../../../units/pounds.ts';
import { findMeasurement } from '../../measurements/measurementValue.ts';
import type { ExerciseSet, WorkoutDataEntry } from '../../measurements/WorkoutDataEntry.ts';
import { getCountableWorkoutExercises } from '../workoutDataTypes.ts';

type Entries = readonly WorkoutDataEntry[] | null | undefined;

/** Weight times repetitions over all sets, in kilograms. */
export const computeTotalVolumeKg = (entries: Entries) => sumVolume(entries, (kilograms) => kilograms);

/** The volume as shown. In pounds each weight is converted first, as the sets above the sum show it. */
export const computeDisplayVolume = (entries: Entries, system: MeasurementSystem = 'metric') =>
  system === 'imperial' ? Math.round(sumVolume(entries, convertKgToGymLbs)) : computeTotalVolumeKg(entries);

export interface WorkoutTotals {
  /** Kilograms. */
  totalVolume: number;
  totalSets: number;
  totalReps: number;
  exerciseCount: number;
}

export function summarizeWorkoutTotals(entries: Entries): WorkoutTotals {
  const exercises = getCountableWorkoutExercises(entries ?? []);
  const sets = exercises.flatMap((exercise) => exercise.exerciseData ?? []);
  return {
    totalVolume: computeTotalVolumeKg(exercises),
    totalSets: sets.length,
    totalReps: sets.reduce((total, set) => total + wholeReps(set), 0),
    exerciseCount: exercises.length,
  };
}

function sumVolume(entries: Entries, toUnit: (kilograms: number) => number): number {
  let volume = 0;
  for (const { exerciseData = [], isWeightPerSide } of getCountableWorkoutExercises(entries ?? [])) {
    const sides = isWeightPerSide === true ? 2 : 1;
    for (const set of exerciseData) {
      const product = toUnit(numberOf(set, 'WEIGHT', 0)) * numberOf(set, 'REPS', 1) * sides;
      if (Number.isFinite(product)) volume += product;
    }
  }
  return volume;
}

function wholeReps(set: ExerciseSet): number {
  const reps = numberOf(set, 'REPS', 0);
  return Number.isFinite(reps) && reps > 0 ? Math.floor(reps) : 0;
}

/** An empty text counts as 0 here, not as absent: a cleared cell adds nothing. */
const numberOf = (set: ExerciseSet, code: string, absent: number) =>
  Number(findMeasurement(set, code)?.measurementValue ?? absent);
