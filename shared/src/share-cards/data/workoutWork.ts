import type { WorkoutDataEntry } from '../../training/measurements/WorkoutDataEntry.ts';
import type { Workout } from '../../training/workout/Workout.ts';
import { doneSets } from '../../training/workout/sets/doneSets.ts';
import { summarizeWorkoutTotals } from '../../training/workout/sets/volume.ts';
import { isCountableWorkoutExercise } from '../../training/workout/workoutDataTypes.ts';

/** The exercises that a card may speak of: each once, and only with sets that were done. */
export function getPickerExercises({ workoutData }: Workout): WorkoutDataEntry[] {
  const codes = new Set<string>();
  return doneSets(workoutData).filter((entry) => {
    const code = entry.exerciseCode ?? '';
    if (!isCountableWorkoutExercise(entry) || codes.has(code)) return false;
    codes.add(code);
    return true;
  });
}

/** What a workout came to: the server's sums, or those of its sets where they tell of more. */
export function getWorkoutTotals({ workoutData, workoutSummary, workoutLogDuration }: Workout) {
  const computed = summarizeWorkoutTotals(doneSets(workoutData));
  const larger = (key: 'totalVolume' | 'totalSets' | 'totalReps' | 'exerciseCount') =>
    Math.max(computed[key], Number(workoutSummary?.[key]) || 0);
  return {
    totalVolume: larger('totalVolume'),
    totalSets: larger('totalSets'),
    totalReps: larger('totalReps'),
    exerciseCount: larger('exerciseCount'),
    durationSeconds: Math.max(0, workoutLogDuration || Number(workoutSummary?.estimatedDuration) || 0),
  };
}
