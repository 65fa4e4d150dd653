/*
 * Helpers for typed exercise codes, for telling cardio exercises and for writing out a generated
 * workout with its inputs as JSON. They share no state.
 */
import type { ExerciseListItem } from '../exercises/Exercise.ts';
import { normalizeCode } from '../../utils/normalizeCode.ts';
import type { OptimDemoContext, OptimDemoInputs, OptimDemoResult } from './types.ts';

/** Codes as somebody types them, between commas and blanks. */
export const parseCodes = (text: string): string[] => [
  ...new Set(
    text
      .split(/[\s,]+/)
      .map(normalizeCode)
      .filter(Boolean),
  ),
];

/**
 * Looked for anywhere inside a normalised code, so 'avg_pace' counts by its PACE.
 */
const CARDIO_SIGNS = ['CARDIO', 'DISTANCE', 'PACE'];

export const isCardioExercise = ({
  exerciseTypeCode,
  exerciseTags,
  exerciseMeasurements,
}: Pick<ExerciseListItem, 'exerciseTypeCode' | 'exerciseTags' | 'exerciseMeasurements'>) =>
  [exerciseTypeCode, ...(exerciseTags ?? []), ...(exerciseMeasurements ?? [])].some((code) =>
    CARDIO_SIGNS.some((sign) => normalizeCode(code).includes(sign)),
  );

/** Everything that a generated workout follows from, to be sent to whoever looks into it. */
export function buildDebugDocument(
  inputs: OptimDemoInputs,
  { exercises, completedWorkouts, ...context }: OptimDemoContext,
  result: OptimDemoResult,
): string {
  // Only these fields of the context are written out, and the exercises and logs shrink to their
  // counts below, which keeps the document short. Fields that are undefined vanish from the JSON.
  const { muscleUsageStats, bodyWeightKg, gender, ageYears, fitnessGoals, injuries } = context;
  const summary = {
    exerciseCount: exercises.length,
    completedWorkoutCount: completedWorkouts.length,
    muscleUsageStats,
    bodyWeightKg,
    gender,
    ageYears,
    fitnessGoals,
    injuries,
  };
  return JSON.stringify({ inputs, context: summary, result }, null, 2);
}
