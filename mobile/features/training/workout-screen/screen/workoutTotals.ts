import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { computeDisplayVolume } from '@corvanta/shared/src/training/workout/sets/volume';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { getCountableWorkoutExercises } from '@corvanta/shared/src/training/workout/workoutDataTypes';

/** What was done in a workout so far. */
export function workoutTotals(entries: readonly WorkoutDataEntry[], system: MeasurementSystem) {
  const exercises = getCountableWorkoutExercises(entries);
  const done = exercises
    .map((entry) => ({ ...entry, exerciseData: entry.exerciseData?.filter((set) => set.setCompleted) ?? [] }))
    .filter((entry) => entry.exerciseData.length > 0);
  const countSets = (some: readonly WorkoutDataEntry[]) =>
    some.reduce((count, entry) => count + (entry.exerciseData?.length ?? 0), 0);
  return {
    exercises: done.length,
    sets: countSets(done),
    openSets: countSets(exercises) - countSets(done),
    volume: Math.round(computeDisplayVolume(done, system)),
  };
}
