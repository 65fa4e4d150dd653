import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import { mainGroupOf } from './mainMuscle.ts';

/** Other names for much the same. */
const ALSO_CALLED: readonly (readonly [ending: RegExp, usual: string])[] = [
  [/Split Squat$/, 'Lunge'],
  [/Chin-Up$/, 'Pull-Up'],
  [/(?:Pec Deck|Crossover)$/, 'Fly'],
  [/Hammer Curl$/, 'Hammer'],
];

const lastWordOf = ({ exerciseName }: Exercise) =>
  ALSO_CALLED.find(([ending]) => ending.test(exerciseName))?.[1] ?? exerciseName.split(' ').at(-1);

/** Of these, two kinds are more than twice the same. */
const HAS_KINDS = /(?<!leg |hammer )curl$|plank$|crunch$|stretch$|pose$/i;

/** A bench press and a floor press, two kinds of pushdowns */
export const isSameMovement = (one: Exercise, other: Exercise) =>
  mainGroupOf(one) === mainGroupOf(other) &&
  lastWordOf(one) === lastWordOf(other) &&
  !HAS_KINDS.test(one.exerciseName);

/** Standing on one leg */
export const isForBalance = ({ exerciseCode }: Exercise) =>
  /^(?:TREE\.POSE|SINGLE\.LEG\.STAND|WALKING\.KNEE\.HUG)$|SINGLE\.LEG\.(?:ROMANIAN|DEADLIFT)/.test(
    exerciseCode,
  );
