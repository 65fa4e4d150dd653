import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { mainBucketOf, mainGroupOf } from '../exercises/mainMuscle.ts';

/** So many times the planned weight can be tried. */
const TRIABLE = 2;
/** Men swing a curl up that is too heavy for them, and women don't. */
const TRIABLE_CURL = 1.9;
const TRIABLE_KICKBACK = 1.5;
/** The floor spares a sore shoulder as well. */
const TRIABLE_LIGHT_PRESS = 1.7;
const HARDLY_HEAVIER = 1.35;

const isFloorPress = ({ exerciseCode }: Exercise) => exerciseCode.endsWith('FLOOR.PRESS');

/** A row, a curl or a kickback that proves too heavy ends on the floor, and a press on the face, unless the floor stops the arms. */
export const canBePutDown = (exercise: Exercise | undefined) =>
  exercise !== undefined &&
  (mainBucketOf(exercise) === 'back' ||
    mainGroupOf(exercise) === 'BICEPS' ||
    isFloorPress(exercise) ||
    exercise.exerciseCode.endsWith('KICKBACK'));

/** Of the planned weight, for what can be put down. */
export function mostTriable(
  exercise: Exercise | undefined,
  { isWoman, isLight }: { isWoman: boolean; isLight: boolean },
): number {
  if (isLight) return exercise && isFloorPress(exercise) ? TRIABLE_LIGHT_PRESS : HARDLY_HEAVIER;
  if (exercise?.exerciseCode.endsWith('KICKBACK')) return TRIABLE_KICKBACK;
  return isWoman && exercise && mainGroupOf(exercise) === 'BICEPS' ? TRIABLE_CURL : TRIABLE;
}

/** What one arm can press of it: over the head, nothing may fail. */
const PRESSES: readonly (readonly [RegExp, number])[] = [
  [/FLOOR\.PRESS$/, TRIABLE],
  [/^(?:SEATED\.)?DUMBBELL\.SHOULDER\.PRESS$/, 1.2],
  [/^KETTLEBELL\.PRESS$/, 1.35],
];
export const mostPressed = (exerciseCode: string) =>
  PRESSES.find(([press]) => press.test(exerciseCode))?.[1] ?? Infinity;
/** Where the floor stops nothing */
export const isPressedFreely = (exerciseCode: string) => mostPressed(exerciseCode) < TRIABLE;

const RAISED = /(?<!CALF|LEG|KNEE)\.RAISE$|REVERSE\.FLY$/;
/** A raise that is hardly heavier falls a little short, and that is all. */
export const isRaisable = (exerciseCode: string, share: number) =>
  RAISED.test(exerciseCode) && share <= HARDLY_HEAVIER;
