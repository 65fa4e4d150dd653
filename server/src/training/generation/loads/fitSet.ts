import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import type { ExerciseSet } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { withTarget } from '@corvanta/shared/src/training/workout/sets/editSets';
import { mainBucketOf } from '../exercises/mainMuscle.ts';
import { isOnBar } from '../sessions/withWholeBar.ts';
import { REPS_AT_NONE } from '../words/changeEffort.ts';
import { canBePutDown, isPressedFreely, isRaisable, mostPressed, mostTriable } from './mostTriable.ts';
import { plannedOf } from './plannedOf.ts';

/** One exercise, the weights that are there for it, and who lifts them. */
export interface Lift {
  exerciseCode: string;
  exercise: Exercise | undefined;
  /** From the lightest. */
  loadsKg: readonly number[];
  /** Up to this, each weight is there. */
  limitKg: number;
  hands: 1 | 2;
  bodyKg: number;
  isRound: boolean;
  /** The plan spares something. */
  isLight: boolean;
  isNew: boolean;
  isWoman: boolean;
  isGentle: boolean;
  isSpared: boolean;
}

interface Fitted {
  set: ExerciseSet;
  /** Not even many repetitions make it as hard as planned. */
  isTooLight?: boolean;
  isLong?: boolean;
}

export const REPS = { least: 5, safe: 8, usual: 10, mostOnBar: 12, mostForNew: 15, most: 20 };
/** A weight that is hardly lighter needs no endless sets. */
const [NEARLY, MOST_WITH_NEARLY] = [0.75, 15];
const FAR_LIGHTER = 0.6;
/** So many repetitions begin lightly enough. */
export const LONG_SET = 13;

/** The same effort with a weight that is there. Null where even the lightest is too heavy, or none is light enough to warm up with. */
export function fitSet(set: ExerciseSet, lift: Lift): Fitted | null {
  const plannedKg = lift.hands * plannedOf(set, 'WEIGHT');
  const plannedReps = plannedOf(set, 'REPS');
  if (!(plannedKg > 0) || plannedKg <= lift.limitKg) return { set };
  const lighterKg = lift.loadsKg.findLast((one) => one <= plannedKg);
  // A carry lasts as long with whatever comes closest.
  if (!(plannedReps > 0)) return { set: withTarget(set, 'WEIGHT', lighterKg ?? lift.loadsKg[0] ?? 0) };
  const planned = { loadKg: plannedKg, reps: plannedReps };
  if (set.setType !== 'warmup') return fitWorking(set, planned, lift);
  const reps = lighterKg === undefined ? 0 : countReps(lighterKg, planned, lift);
  const least = isRaisable(lift.exerciseCode, 1) ? REPS.least : leastReps(lift);
  return lighterKg === undefined || reps < least
    ? null
    : { set: withTarget(withTarget(set, 'WEIGHT', lighterKg), 'REPS', Math.min(reps, plannedReps)) };
}

interface Planned {
  loadKg: number;
  reps: number;
}

function fitWorking(set: ExerciseSet, planned: Planned, lift: Lift): Fitted | null {
  const { exerciseCode, exercise, isRound, isSpared, isNew } = lift;
  const loadKg = chooseLoad(planned, lift);
  const reps = countReps(loadKg, planned, lift);
  const share = loadKg / planned.loadKg;
  const isTriable = !isRound && canBePutDown(exercise) && share <= mostTriable(exercise, lift);
  const isNearlyRight = isPressedFreely(exerciseCode) && share < mostPressed(exerciseCode);
  const canFallShort = isRaisable(exerciseCode, share);
  if (reps < (canFallShort ? REPS.least : leastReps(lift)) && !isTriable && !isNearlyRight) return null;
  const isNearly = share >= NEARLY;
  // Twenty slow squats make whoever begins sore for days, and twenty deadlifts bend every back.
  const most = isOnBar(exercise) ? REPS.mostOnBar : isNew ? REPS.mostForNew : REPS.most;
  // Eight with far less than planned are over before they are felt.
  const leastOfLight = lift.isGentle ? REPS.usual : REPS.mostForNew;
  const sparedReps = share <= FAR_LIGHTER ? Math.max(leastOfLight, planned.reps) : planned.reps;
  const mostReps = isSpared || (isNew && isNearly) ? sparedReps : isNearly ? MOST_WITH_NEARLY : most;
  const least = isTriable || canFallShort || isRound ? REPS.safe : REPS.least;
  return {
    set: withTarget(
      withTarget(set, 'WEIGHT', loadKg),
      'REPS',
      clamp(reps, least, Math.max(planned.reps, mostReps)),
    ),
    isTooLight: reps > most && !isNearly && !isSpared,
    isLong: reps >= LONG_SET && !isNearly,
  };
}

/** Of 10 and 20 kg, the one that comes closest to the plan. */
function chooseLoad(planned: Planned, lift: Lift): number {
  const leastOfHeavier = canBePutDown(lift.exercise) ? REPS.least : REPS.safe;
  const distance = (loadKg: number) => Math.abs(countReps(loadKg, planned, lift) - planned.reps);
  const [closest] = lift.loadsKg
    .filter((one) => one <= planned.loadKg || countReps(one, planned, lift) >= leastOfHeavier)
    .toSorted((one, other) => distance(one) - distance(other));
  return closest ?? lift.loadsKg[0] ?? 0;
}

/** Nobody gets out of breath by five, and no small muscle gets bigger. */
const leastReps = ({ exercise, isRound }: Lift) =>
  isRound || exercise?.exerciseTags?.includes('COMPOUND') !== true ? REPS.safe : REPS.least;

/** Plans ask for less than is possible, and who owns a weight has lifted it. */
const RESERVE = 1.1;
/** Nobody plans eleven. */
const inEvenReps = (reps: number) => (reps > 10 && reps % 2 === 1 ? reps - 1 : reps);

/** How often another weight is as hard as the planned one. */
function countReps(loadKg: number, planned: Planned, lift: Lift): number {
  const isHeavier = loadKg > planned.loadKg;
  const bodyKg = isHeavier ? liftedBodyKg(lift) : 0;
  const share = (planned.loadKg + bodyKg) / (loadKg + bodyKg);
  const reserve = isHeavier ? RESERVE : 1;
  return inEvenReps(Math.round((REPS_AT_NONE + planned.reps) * share * reserve) - REPS_AT_NONE);
}

/** Legs lift most of the body along with the weight, so a heavier one costs them few repetitions. */
const LIFTED_BY_LEGS = 0.6;
const liftedBodyKg = ({ exercise, bodyKg }: Lift) =>
  exercise &&
  (exercise.exerciseTags?.includes('COMPOUND') ||
    /BRIDGE|THRUST$|^(?!SEATED).*CALF\.RAISE$/.test(exercise.exerciseCode)) &&
  mainBucketOf(exercise) === 'legs'
    ? LIFTED_BY_LEGS * bodyKg
    : 0;
