import type { IsExercise } from '../sets/Reading.ts';
import { areNames } from './splitExercises.ts';

const LEAST_WORDS = 4;

/** "Hold the dumbbells at your shoulders, squat, then drive up." below an exercise says how it is done. */
export const tellsManner = (line: string, isExercise: IsExercise): boolean =>
  /^[^\d]+[.!]$/.test(line) &&
  line.split(' ').length >= LEAST_WORDS &&
  !areNames(line.split(/\s*,\s*|\s+(?:and|y)\s+/), isExercise);
