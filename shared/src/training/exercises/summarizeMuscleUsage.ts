import type { ExerciseMuscle } from './Exercise.ts';
import { countWorkingSets } from '../workout/sets/countWorkingSets.ts';
import type { ExerciseSet } from '../measurements/WorkoutDataEntry.ts';
import type { MuscleUsage } from '../workout/Workout.ts';

export interface MuscleContribution {
  muscles: readonly ExerciseMuscle[] | null | undefined;
  /** Logged or planned. */
  sets: readonly ExerciseSet[];
}

/** Which muscles a workout trains, and each one's share of the work in percent, the most used first. */
export function summarizeMuscleUsage(contributions: readonly MuscleContribution[]): MuscleUsage[] {
  const work = new Map<string, { all: number; asPrimary: number }>();
  for (const { muscles, sets } of contributions) {
    const workingSets = countWorkingSets(sets);
    for (const { muscleCode, isPrimary, targetPercentage } of muscles ?? []) {
      const share = workingSets * (targetPercentage ?? 100 / (muscles?.length ?? 1));
      const { all, asPrimary } = work.get(muscleCode) ?? { all: 0, asPrimary: 0 };
      work.set(muscleCode, { all: all + share, asPrimary: asPrimary + (isPrimary ? share : 0) });
    }
  }
  const total = [...work.values()].reduce((sum, { all }) => sum + all, 0);
  return [...work]
    .filter(([, { all }]) => all > 0)
    .sort(([, a], [, b]) => b.all - a.all)
    .map(([muscleCode, { all, asPrimary }]) => ({
      muscleCode,
      targetPercentage: Math.round((all / total) * 100),
      isPrimary: asPrimary * 2 >= all,
    }));
}
