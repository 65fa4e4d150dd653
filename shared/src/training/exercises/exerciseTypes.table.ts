/*
 * Defines the kinds of exercise by what a set of each records. Rows of a name and measurement
 * codes are unfolded into objects at load, and their keys form the type of the codes.
 */
import type { MeasurementCode } from '../measurements/measurementData.table.ts';

/**
 * The order of the measurements is the order of the columns, so swapping two changes what people
 * see. The satisfies clause rejects unknown measurement codes.
 */
const ROWS = {
  WEIGHT_AND_REPS: ['Weight & Reps', ['WEIGHT', 'REPS']],
  REPS_ONLY: ['Reps Only', ['REPS']],
  WEIGHTED_BODYWEIGHT: ['Bodyweight + Weight', ['BODYWEIGHT_PLUS_WEIGHT', 'REPS']],
  ASSISTED_BODYWEIGHT: ['Assisted Bodyweight', ['BODYWEIGHT_MINUS_ASSISTANCE', 'REPS']],
  BAND_AND_REPS: ['Band & Reps', ['RESISTANCE_BAND', 'REPS']],
  HOLD: ['Hold', ['HOLD_DURATION']],
  DURATION: ['Time', ['DURATION']],
  WEIGHT_AND_DURATION: ['Weight & Time', ['WEIGHT', 'DURATION']],
  DISTANCE_AND_DURATION: ['Distance & Time', ['DISTANCE', 'DURATION']],
  LAPS_AND_DISTANCE: ['Laps, Distance & Time', ['LAPS', 'DISTANCE', 'DURATION']],
  SPEED_AND_DISTANCE: ['Speed, Distance & Time', ['SPEED', 'DISTANCE', 'DURATION']],
  VIDEO_ONLY: ['Video Only', []],
} as const satisfies Record<string, readonly [name: string, measurements: readonly MeasurementCode[]]>;

export type ExerciseTypeCode = keyof typeof ROWS;

export interface ExerciseType {
  exerciseTypeCode: ExerciseTypeCode;
  exerciseTypeName: string;
  /** What a set of it records, in the order of the columns. */
  exerciseTypeExerciseMeasurements: readonly MeasurementCode[];
}

/**
 * Object.entries types the keys as string; the cast holds because they come straight from ROWS.
 */
export const EXERCISE_TYPES: readonly ExerciseType[] = Object.entries(ROWS).map(
  ([exerciseTypeCode, [exerciseTypeName, exerciseTypeExerciseMeasurements]]) => ({
    exerciseTypeCode: exerciseTypeCode as ExerciseTypeCode,
    exerciseTypeName,
    exerciseTypeExerciseMeasurements,
  }),
);

/** Its entries carry a video and nothing to log. */
export const VIDEO_ONLY_TYPE: ExerciseTypeCode = 'VIDEO_ONLY';

/**
 * Typed as plain strings, so that includes accepts any string without a cast.
 */
export const BROWSE_HIDDEN_EXERCISE_TYPE_CODES: readonly string[] = [VIDEO_ONLY_TYPE];
