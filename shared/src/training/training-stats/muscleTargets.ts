import type { Exercise } from '../exercises/Exercise.ts';
import { MUSCLE_GROUPS, type MuscleGroup } from '../../body/muscles/muscleGroups.table.ts';
import { muscleGroupOf } from '../../body/muscles/muscleGroups.ts';
import { countWorkingSetsServerRule } from '../workout/sets/countWorkingSets.ts';
import type { Workout } from '../workout/Workout.ts';
import { exerciseCodeOf, isCountableWorkoutExercise } from '../workout/workoutDataTypes.ts';

/** Work that belongs to no known muscle group. */
export const OTHER_MUSCLE_GROUP_CODE = '_OTHER';

/** A muscle that only helps counts half. */
const SECONDARY_WEIGHT = 0.5;

const hasTarget = ({ WeeklySetTarget = 0 }: MuscleGroup) => WeeklySetTarget > 0;

export const weeklySetTargetOf = (muscleGroupCode: string) =>
  muscleGroupOf(muscleGroupCode)?.WeeklySetTarget ?? 0;

const targetByMuscle = new Map<string, string | null>();

/** The group under which a muscle's weekly sets are counted. */
export function muscleCodeToTargetGroup(muscleCode: string): string | null {
  const known = targetByMuscle.get(muscleCode);
  if (known !== undefined) return known;
  const groups = MUSCLE_GROUPS.filter((group) => group.muscleGroupMuscles?.some((one) => one === muscleCode));
  let group = groups.find(hasTarget) ?? groups[0];
  while (group && !hasTarget(group) && group.muscleGroupType !== 'subgroup') {
    group = muscleGroupOf(group.muscleGroupParent);
  }
  const code = group?.muscleGroupCode ?? null;
  targetByMuscle.set(muscleCode, code);
  return code;
}

/** What one working set of the exercise counts for each muscle group. */
export function getExerciseTargetGroupWeights(exercise: Exercise | null | undefined): Map<string, number> {
  const weights = new Map<string, number>();
  for (const { muscleCode, isPrimary } of exercise?.exerciseMuscles ?? []) {
    const group = muscleCode ? muscleCodeToTargetGroup(muscleCode) : null;
    const weight = isPrimary ? 1 : SECONDARY_WEIGHT;
    if (group) weights.set(group, Math.max(weights.get(group) ?? 0, weight));
  }
  return weights;
}

export interface SetContributor {
  exerciseCode: string;
  exerciseName: string;
}

/** By normalised exercise code. */
export type ExerciseMap = ReadonlyMap<string, Exercise>;

/** Calls back for each exercise of a log with the sets that it counts for each muscle group. */
export function foldWorkoutMuscleGroups(
  { workoutData = [] }: Workout,
  exercises: ExerciseMap,
  receive: (muscleGroupCode: string, weightedSets: number, contributor: SetContributor) => void,
): void {
  for (const entry of workoutData) {
    // For a choice list the exercise that was done counts.
    const exerciseCode = exerciseCodeOf(entry);
    const workingSets = countWorkingSetsServerRule(entry.exerciseData);
    if (!exerciseCode || workingSets === 0 || !isCountableWorkoutExercise(entry)) continue;
    const exercise = exercises.get(exerciseCode);
    const exerciseName = exercise?.exerciseName || entry.exerciseName || exerciseCode;
    const weights = getExerciseTargetGroupWeights(exercise);
    if (weights.size === 0) receive(OTHER_MUSCLE_GROUP_CODE, workingSets, { exerciseCode, exerciseName });
    for (const [group, weight] of weights)
      receive(group, workingSets * weight, { exerciseCode, exerciseName });
  }
}
