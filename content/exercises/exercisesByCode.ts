import { families } from './families.ts';
import { toExercises } from './toExercises.ts';

/** For drawings, which need no media. */
export const exercisesByCode = new Map(toExercises(families, () => []).map((one) => [one.exerciseCode, one]));
