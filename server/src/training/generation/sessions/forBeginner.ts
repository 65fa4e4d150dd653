import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { mainBucketOf, mainGroupOf } from '../exercises/mainMuscle.ts';
import { countMostOfNew, MOST_SETS_OF_NEW } from './fitTime.ts';
import type { Planned } from './Session.ts';
import { isStretch } from './tellKinds.ts';

/** One muscle alone has enough sooner. */
const MOST_FOR_ONE = 9;
const MOST_FOR_CORE = 12;

const HOLDS = /plank$|hollow hold|wall sit/i;
const LONGEST_HOLD = 30;

/** Whoever begins is sore for days after what others do. What they have named stays. */
export function forBeginner(
  moves: readonly Planned[],
  wanted: readonly Exercise[],
  minutes: number,
): readonly Planned[] {
  if (moves.every(({ exercise }) => isStretch(exercise))) return moves;
  const isForOne = new Set(moves.map(({ exercise }) => mainGroupOf(exercise))).size === 1;
  // The middle of the body is tired, and not sore.
  const isForCore = moves.every(({ exercise }) => mainBucketOf(exercise) === 'core');
  const most = isForCore ? MOST_FOR_CORE : isForOne ? MOST_FOR_ONE : countMostOfNew(minutes);
  const left = moves.map(({ exercise, move }) => ({
    exercise,
    move: {
      ...move,
      sets: move.reps ? Math.min(move.sets, MOST_SETS_OF_NEW) : move.sets,
      seconds: HOLDS.test(exercise.exerciseName)
        ? Math.min(move.seconds ?? 0, LONGEST_HOLD) || null
        : move.seconds,
    },
  }));
  const countSets = () => left.reduce((sum, { move }) => sum + (move.reps ? move.sets : 0), 0);
  while (left.length > 2 && countSets() > most) {
    const last = left.findLastIndex(({ exercise }) => !wanted.includes(exercise));
    if (last < 0) break;
    left.splice(last, 1);
  }
  return left;
}
