/*
 * Adds up the weighted sets of each muscle group and works out each group's share of the whole.
 * The shares are built on the same totals, but only from workouts that have a day of their own.
 * Groups and the exercises within them come out with the most sets first.
 */
import type { Workout } from '../workout/Workout.ts';
import {
  type ExerciseMap,
  foldWorkoutMuscleGroups,
  type SetContributor,
  weeklySetTargetOf,
} from './muscleTargets.ts';
import { endedAtLocalDayIso } from './trainingDays.ts';

export interface MuscleGroupSets {
  muscleGroupCode: string;
  /** Sets in which the group only helped count half. */
  weightedSets: number;
  /** 0 if no target is set. */
  weeklySetTarget: number;
  contributors: (SetContributor & { weightedSets: number })[];
}

export interface WeeklyMuscleGroupSets {
  weekStartIso: string;
  groups: MuscleGroupSets[];
}

export interface MuscleDistribution {
  totalWeightedSets: number;
  groups: { muscleGroupCode: string; weightedSets: number; share: number }[];
}

/** The sets of each muscle group for every week with training. */
export function computeMuscleGroupSets(
  workouts: readonly Workout[],
  exercises: ExerciseMap,
): MuscleGroupSets[] {
  // One running total per group over all the workouts passed in; weeks aren't told apart here, so
  // the caller chooses the period. The inner map finds an exercise again when it turns up in
  // another workout.
  const groups = new Map<
    string,
    MuscleGroupSets & { byExercise: Map<string, MuscleGroupSets['contributors'][number]> }
  >();
  for (const workout of workouts) {
    foldWorkoutMuscleGroups(workout, exercises, (muscleGroupCode, sets, contributor) => {
      let group = groups.get(muscleGroupCode);
      if (!group) {
        const weeklySetTarget = weeklySetTargetOf(muscleGroupCode);
        group = {
          muscleGroupCode,
          weightedSets: 0,
          weeklySetTarget,
          contributors: [],
          byExercise: new Map(),
        };
        groups.set(muscleGroupCode, group);
      }
      group.weightedSets += sets;
      // Copied at its first appearance, so that adding up doesn't change the contributor that was
      // handed in.
      const own = group.byExercise.get(contributor.exerciseCode) ?? { ...contributor, weightedSets: 0 };
      own.weightedSets += sets;
      group.byExercise.set(contributor.exerciseCode, own);
    });
  }
  // The inner map is taken out of the result and becomes the sorted list. Equal counts keep the
  // order in which they were first met.
  return [...groups.values()].sort(bySets).map(({ byExercise, ...group }) => ({
    ...group,
    contributors: [...byExercise.values()].sort(bySets),
  }));
}

const bySets = (a: { weightedSets: number }, b: { weightedSets: number }) => b.weightedSets - a.weightedSets;

const withDay = (workouts: readonly Workout[]) =>
  workouts.flatMap((workout) => {
    // An empty array makes flatMap drop the workout.
    const day = endedAtLocalDayIso(workout);
    return day ? { workout, day } : [];
  });

/** How the work of these logs was shared among the muscle groups. */
export function computeMuscleDistribution(
  workouts: readonly Workout[],
  exercises: ExerciseMap,
): MuscleDistribution {
  const groups = computeMuscleGroupSets(
    withDay(workouts).map(({ workout }) => workout),
    exercises,
  );
  const totalWeightedSets = groups.reduce((sum, { weightedSets }) => sum + weightedSets, 0);
  // Sets of 6 and 2 give shares of 0.75 and 0.25. Without any sets the share is 0, where dividing
  // would give NaN.
  return {
    totalWeightedSets,
    groups: groups.map(({ muscleGroupCode, weightedSets }) => ({
      muscleGroupCode,
      weightedSets,
      share: totalWeightedSets > 0 ? weightedSets / totalWeightedSets : 0,
    })),
  };
}
