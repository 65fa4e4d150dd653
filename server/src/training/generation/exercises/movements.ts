import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { mainBucketOf, mainGroupOf } from './mainMuscle.ts';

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

/** Nobody pulls two heavy bars from the floor in one session. */
const FROM_FLOOR = /^(?:BARBELL|TRAP\.BAR|SUMO|PAUSED|DEFICIT|SNATCH\.GRIP)\.DEADLIFT$|^RACK\.PULL$/;
export const isFromFloor = ({ exerciseCode }: Exercise) => FROM_FLOOR.test(exerciseCode);

/** What is much the same, though it is for another muscle before all. */
const ALIKE = [
  /(?:THRUSTER|(?:SHOULDER|OVERHEAD|ARNOLD|PUSH)\.PRESS)$/,
  FROM_FLOOR,
  // Lying on the belly, the arms are raised.
  /^(?:PRONE\.|REVERSE\.SNOW|SUPERMAN)/,
];

const GEAR =
  /^(?:barbell|dumbbell|bodyweight|kettlebell|goblet|resistance band|mini-band|smith machine|cable|trap bar) /i;
/** Whoever lunges with dumbbells needs no lunges without them. */
export const isSameForLegs = (one: Exercise, other: Exercise) =>
  mainBucketOf(one) === 'legs' && toPlainName(one) === toPlainName(other);
/** On a bench or on the floor, the hips do the same. */
const toPlainName = ({ exerciseName }: Exercise) =>
  exerciseName.replace(GEAR, '').replace('Hip Thrust', 'Glute Bridge');

/** A bench press and a floor press, two kinds of pushdowns, a thruster and a shoulder press */
export const isSameMovement = (one: Exercise, other: Exercise) =>
  ALIKE.some((codes) => codes.test(one.exerciseCode) && codes.test(other.exerciseCode)) ||
  (mainGroupOf(one) === mainGroupOf(other) &&
    lastWordOf(one) === lastWordOf(other) &&
    !HAS_KINDS.test(one.exerciseName));

/** Standing on one leg */
export const isForBalance = ({ exerciseCode }: Exercise) =>
  /^(?:TREE\.POSE|SINGLE\.LEG\.STAND|WALKING\.KNEE\.HUG)$|SINGLE\.LEG\.(?:ROMANIAN|DEADLIFT)/.test(
    exerciseCode,
  );
