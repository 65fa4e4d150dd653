import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import { mainGroupOf } from './mainMuscle.ts';

const lastWordOf = ({ exerciseName }: Exercise) => exerciseName.split(' ').at(-1);

/** Of these, two kinds are more than twice the same. */
const HAS_KINDS = /curl|plank|crunch|stretch|pose/i;

/** A bench press and a floor press, two kinds of pushdowns */
export const isSameMovement = (one: Exercise, other: Exercise) =>
  mainGroupOf(one) === mainGroupOf(other) &&
  lastWordOf(one) === lastWordOf(other) &&
  !HAS_KINDS.test(lastWordOf(one) ?? '');

/** Standing on one leg */
export const isForBalance = ({ exerciseCode }: Exercise) =>
  /^(?:TREE\.POSE|SINGLE\.LEG\.STAND|WALKING\.KNEE\.HUG)$|SINGLE\.LEG\.(?:ROMANIAN|DEADLIFT)/.test(
    exerciseCode,
  );
