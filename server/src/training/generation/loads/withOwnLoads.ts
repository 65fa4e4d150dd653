import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import type { Translate } from '@corvanta/shared/src/localization/phrase';
import type {
  ExerciseSet,
  WorkoutDataEntry,
} from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { cellLock, withCellLocks } from '@corvanta/shared/src/training/workout/sets/cellLocks';
import { withTarget } from '@corvanta/shared/src/training/workout/sets/editSets';
import { numberSets } from '@corvanta/shared/src/training/workout/sets/setNumbers';
import { WAYS } from '../sessions/ways.table.ts';
import { isLight, REPS_AT_NONE } from '../words/changeEffort.ts';
import type { OwnLoads } from '../words/readOwnLoads.ts';
import { NEEDS_TWO } from '../words/unfit.table.ts';
import { fitSet, type Lift, LONG_SET, REPS } from './fitSet.ts';
import { requiredFor } from './guessOwnLoads.ts';
import { mostPressed } from './mostTriable.ts';
import { plannedOf } from './plannedOf.ts';

export interface Lifter extends Pick<Lift, 'bodyKg' | 'isNew' | 'isWoman' | 'isGentle' | 'isSpared'> {
  t: Translate;
}

/**
 * The same effort with the weights that are there: a lighter one is lifted more often. The heaviest one stays when
 * the workout is done again. Null where even the lightest is too heavy for the exercise.
 */
export function withOwnLoads(
  entry: WorkoutDataEntry,
  exercise: Exercise | undefined,
  own: readonly OwnLoads[],
  { t, ...lifter }: Lifter,
): WorkoutDataEntry | null {
  const { exerciseCode = '' } = entry;
  const usable = own.filter(({ piece }) => requiredFor(exercise).includes(piece));
  const loadsKg = usable.flatMap((one) => one.loadsKg);
  if (loadsKg.length === 0) return entry;
  if (usable.every(({ isOne }) => isOne) && NEEDS_TWO.test(exerciseCode)) return null;
  const limitKg = Math.max(0, ...usable.flatMap((one) => (one.isLimit ? one.loadsKg : [])));
  const isForBothHands = limitKg === 0 && isTooHeavyForOne(entry, loadsKg);
  const isRound = entry.exerciseGroupType === 'CIRCUIT';
  const hands = isForBothHands ? 2 : 1;
  const lift = { ...lifter, exerciseCode, exercise, loadsKg, limitKg, hands, isRound } as const;
  const fitted = (entry.exerciseData ?? []).flatMap(
    (set) => fitSet(set, { ...lift, isLight: isLight(entry) }) ?? [],
  );
  if (fitted.every(({ set }) => set.setType === 'warmup')) return null;
  const isLong = fitted.some((one) => one.isLong);
  const sets = fitted.map(({ set }) => (isLong ? withShortRest(set) : set));
  const numbered = numberSets(withLighterWarmUps(sets));
  const isSlow =
    fitted.some(({ isTooLight }) => isTooLight) &&
    !entry.exerciseNotes &&
    !isRound &&
    !IS_SWUNG.test(exerciseCode);
  return withCellLocks(
    {
      ...entry,
      exerciseData: numbered,
      ...(isSlow && WAYS['slow'] ? { exerciseNotes: t(WAYS['slow']) } : {}),
      ...(isForBothHands && { exerciseNotes: t('Press it with both hands.') }),
    },
    numbered.flatMap((set, index) =>
      plannedOf(set, 'WEIGHT') === loadsKg.at(-1) ? cellLock(index + 1, 'WEIGHT') : [],
    ),
  );
}

/** What is too heavy for one arm is pressed by both. */
function isTooHeavyForOne({ exerciseCode = '', exerciseData }: WorkoutDataEntry, loadsKg: readonly number[]) {
  const last = exerciseData?.at(-1);
  const forUsualReps =
    (plannedOf(last, 'WEIGHT') * (REPS_AT_NONE + (plannedOf(last, 'REPS') || REPS.usual))) /
    (REPS_AT_NONE + REPS.usual);
  const [onlyKg = 0, ...others] = loadsKg;
  return others.length === 0 && onlyKg >= mostPressed(exerciseCode) * forUsualReps;
}

/** After a minute, a light weight is as light again. */
const SHORT_REST_SECONDS = 60;
const withShortRest = (set: ExerciseSet) =>
  plannedOf(set, 'REST') > SHORT_REST_SECONDS ? withTarget(set, 'REST', SHORT_REST_SECONDS) : set;

/** Nothing else makes a light weight harder, but these live from their speed. */
const IS_SWUNG = /SWING|SNATCH|CLEAN|JERK|PUSH\.PRESS|THRUSTER|JUMP|CARRY|SLAM/;

const LIGHTER = 0.8;
/** With much the same weight as in the sets that follow, nobody warms up. */
function withLighterWarmUps(sets: readonly ExerciseSet[]): ExerciseSet[] {
  const working = sets.filter(({ setType }) => setType !== 'warmup');
  const lightestKg = Math.min(...working.map((set) => plannedOf(set, 'WEIGHT')));
  const areLong = working.every((set) => plannedOf(set, 'REPS') >= LONG_SET);
  return sets.filter(
    (set) => set.setType !== 'warmup' || (!areLong && !(plannedOf(set, 'WEIGHT') > LIGHTER * lightestKg)),
  );
}
