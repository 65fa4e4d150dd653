import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import type { MuscleCode } from '@corvanta/shared/src/body/muscles/muscles.table';
import {
  createFrontFrames,
  createSideFrames,
  drawFrontCloseUp,
  drawSideCloseUp,
  type Frames,
} from './createFrames.ts';
import type { Highlights } from './drawSideBody.ts';
import { frontScenes } from './frontScenes.table.ts';
import { lookalikes, scenes } from './scenes.table.ts';

/** Muscles that do less than this share of the work are left in the body's colour. */
const LEAST_SHOWN = 14;

/** An exercise's movement and its most telling moment, as far as it was described for drawing. */
export function drawExercise(exercise: Exercise): { frames: Frames; closeUp: string } | undefined {
  const muscles = toHighlights(exercise);
  const front = frontScenes[exercise.exerciseCode];
  if (front) return { frames: createFrontFrames(front, muscles), closeUp: drawFrontCloseUp(front, muscles) };
  const side = scenes[lookalikes[exercise.exerciseCode] ?? exercise.exerciseCode];
  return side && { frames: createSideFrames(side, muscles), closeUp: drawSideCloseUp(side, muscles) };
}

const toHighlights = ({ exerciseMuscles }: Exercise): Highlights =>
  new Map(
    (exerciseMuscles ?? [])
      .filter(({ isPrimary, targetPercentage }) => isPrimary || (targetPercentage ?? 0) >= LEAST_SHOWN)
      .map(({ muscleCode, isPrimary }) => [muscleCode as MuscleCode, isPrimary ? 'works' : 'helps']),
  );
