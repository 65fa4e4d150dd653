import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import type { Translate } from '@corvanta/shared/src/localization/phrase';
import { findMeasurement } from '@corvanta/shared/src/measurements/measurementValue';
import type { ExerciseSet, WorkoutDataEntry } from '@corvanta/shared/src/measurements/WorkoutDataEntry';
import { lowerMedian } from '@corvanta/shared/src/optim/smoothing';
import { convertGymLbsToKg } from '@corvanta/shared/src/units/pounds';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { cellLock, withCellLocks } from '@corvanta/shared/src/workout/sets/cellLocks';
import { numberSets } from '@corvanta/shared/src/workout/sets/setNumbers';
import { withTarget } from '@corvanta/shared/src/workout/sets/editSets';
import { isLight, REPS_AT_NONE } from './words/changeEffort.ts';
import type { Maker } from './words/Maker.ts';
import { mainBucketOf, mainGroupOf } from './exercises/mainMuscle.ts';
import { WAYS } from './sessions/ways.table.ts';
import { NEEDS_TWO } from './words/unfit.table.ts';
import { type OwnLoads, readOwnLoads } from './words/readOwnLoads.ts';

const MOST_ROUNDS = 8;

interface Owner {
  exercises: readonly Exercise[];
  bodyKg: number | null | undefined;
  isNew: boolean;
  isWoman?: boolean;
  /** Nobody makes them do more because their dumbbells are light. */
  isSpared?: boolean;
  /** Light sets are their usual ones, and spare nothing. */
  isForTone?: boolean;
  t: Translate;
}

/** Makes a workout for the weights that are there, with other exercises for those that they are too heavy for. */
export function fitOwnLoads<Made extends { workoutData: WorkoutDataEntry[] }>(
  own: readonly OwnLoads[],
  { exercises, bodyKg, isNew, isWoman = false, isSpared = false, isForTone = false, t }: Owner,
  make: (tooHeavy: readonly Exercise[], tooLight: readonly Exercise[]) => Made,
): Made {
  const known = new Map(exercises.map((exercise) => [exercise.exerciseCode, exercise]));
  const tooHeavy: Exercise[] = [];
  const tooLight: Exercise[] = [];
  for (let round = 1; ; round += 1) {
    const made = make(tooHeavy, tooLight);
    if (own.length === 0) return made;
    const fitted = made.workoutData.map((entry) => ({
      exercise: known.get(entry.exerciseCode ?? ''),
      planned: entry,
      entry: withOwnLoads(entry, known.get(entry.exerciseCode ?? ''), own, {
        bodyKg: bodyKg ?? USUAL_BODY_KG,
        isNew,
        isWoman,
        isSpared: isSpared || (isLight(entry) && (!isForTone || Boolean(entry.exerciseNotes))),
        t,
      }),
    }));
    const refused = fitted.flatMap(({ exercise, entry }) => (entry || !exercise ? [] : exercise));
    const light = fitted.flatMap(({ exercise, planned, entry }) =>
      exercise && entry && !tooLight.includes(exercise) && isFarTooLight(planned, entry) ? exercise : [],
    );
    if (refused.length + light.length === 0 || round === MOST_ROUNDS) {
      return { ...made, workoutData: fitted.flatMap(({ entry }) => entry ?? []) };
    }
    tooHeavy.push(...refused);
    tooLight.push(...light);
  }
}

const lightestOf = (own: readonly OwnLoads[]) => Math.min(...own.flatMap(({ loadsKg }) => loadsKg));
const plannedKg = ({ exerciseData }: WorkoutDataEntry) =>
  Number(findMeasurement(exerciseData?.at(-1) ?? {}, 'WEIGHT')?.measurementPlaceholder) || 0;

const FAR_HEAVIER = 1.25;

/** "8s and 12s" that are heavier than all that somebody lifts are told in pounds, whatever the app counts in. */
export function inLikelyUnit(
  told: readonly OwnLoads[],
  prompt: string,
  planned: () => readonly WorkoutDataEntry[],
): readonly OwnLoads[] {
  const inPounds = readOwnLoads(prompt, 'imperial');
  const isUnitOpen = told.some(({ isLimit }) => !isLimit) && lightestOf(inPounds) < lightestOf(told);
  const isImpossible = () => lightestOf(told) > FAR_HEAVIER * Math.max(...planned().map(plannedKg));
  return isUnitOpen && isImpossible() ? inPounds : told;
}

const SINGLE: readonly (readonly [OwnLoads['piece'], RegExp])[] = [
  ['KETTLEBELLS', /\b(?:an?|one|1|my|single)(?: (?:light|heavy|single))? kettlebell\b/],
  [
    'DUMBBELLS',
    /\b(?:(?:an?|one|1|my|single)(?: light| heavy)? (?:pair of(?! adjustable)|dumbbell\b)|(?:two|2)(?: light| heavy)? dumbbells\b)/,
  ],
];

const LIGHT_ONES =
  /\b(?:light|small|little) (?:dumbbells|hand weights)\b|\bsmall weights\b|\b(?:home|chair|house)\b.*\blight weights\b|\blight weights\b.*\b(?:home|chair|house)\b/i;

/** Whoever has one kettlebell, and doesn't say which, lifts the same one in all exercises: one that suits most of them. */
export function guessOwnLoads(
  prompt: string,
  entries: readonly WorkoutDataEntry[],
  exercises: readonly Exercise[],
  { privateMeta, measurementSystem }: Maker['person'],
): OwnLoads[] {
  if (LIGHT_ONES.test(prompt)) {
    const [lb, kg] = privateMeta?.gender === 'Male' ? [12, 6] : [8, 4];
    const loadKg = measurementSystem === 'imperial' ? convertGymLbsToKg(lb) : kg;
    return [{ piece: 'DUMBBELLS', loadsKg: [loadKg], isLimit: true }];
  }
  const known = new Map(exercises.map((exercise) => [exercise.exerciseCode, exercise]));
  return SINGLE.flatMap(([piece, named]) => {
    const lifted = entries.filter(({ exerciseCode }) =>
      requiredFor(known.get(exerciseCode ?? '')).includes(piece),
    );
    const isForLegs = ({ exerciseCode }: WorkoutDataEntry) => {
      const exercise = known.get(exerciseCode ?? '');
      return exercise !== undefined && mainBucketOf(exercise) === 'legs';
    };
    // A kettlebell is mostly for the legs and the hips.
    const isKettlebell = piece === 'KETTLEBELLS' && lifted.some(isForLegs);
    const isLow = !isKettlebell && lifted.some(({ exerciseCode }) => OVERHEAD.test(exerciseCode ?? ''));
    const loadsKg = (isKettlebell ? lifted.filter(isForLegs) : lifted)
      .map(plannedKg)
      .filter((loadKg) => loadKg > 0);
    return named.test(prompt.toLowerCase()) && loadsKg.length > 0
      ? {
          piece,
          loadsKg: [middleOf(loadsKg, isLow)],
          isLimit: false,
          ...(piece === 'KETTLEBELLS' && { isOne: true as const }),
        }
      : [];
  });
}

/** What goes over the head is the lightest of the great lifts. */
const OVERHEAD = /(?:SHOULDER|PUSH|ARNOLD)\.PRESS$|^KETTLEBELL\.PRESS$|LATERAL\.RAISE$/;
const middleOf = (loadsKg: readonly number[], isLow: boolean) =>
  isLow ? lowerMedian(loadsKg) : -lowerMedian(loadsKg.map((loadKg) => -loadKg));

const requiredFor = (exercise: Exercise | undefined) => exercise?.exerciseEquipment?.required?.flat() ?? [];

const REPS = { least: 5, safe: 8, usual: 10, mostForNew: 15, most: 20 };
/** A weight that is hardly lighter needs no endless sets. */
const [NEARLY, MOST_WITH_NEARLY] = [0.75, 15];

/** Plans ask for less than is possible, and who owns a weight has lifted it. */
const RESERVE = 1.1;

const USUAL_BODY_KG = 65;
/** Nobody plans eleven. */
const inEvenReps = (reps: number) => (reps > 10 && reps % 2 === 1 ? reps - 1 : reps);

/** Legs lift most of the body along with the weight, so a heavier one costs them few repetitions. */
const LIFTED_BY_LEGS = 0.6;
const liftedBodyKg = (exercise: Exercise | undefined, bodyKg: number) =>
  exercise &&
  (exercise.exerciseTags?.includes('COMPOUND') ||
    /BRIDGE|THRUST$|^(?!SEATED).*CALF\.RAISE$/.test(exercise.exerciseCode)) &&
  mainBucketOf(exercise) === 'legs'
    ? LIFTED_BY_LEGS * bodyKg
    : 0;

/**
 * The same effort with the weights that are there: a lighter one is lifted more often. The heaviest one stays when
 * the workout is done again. Null where even the lightest is too heavy for the exercise.
 */
function withOwnLoads(
  entry: WorkoutDataEntry,
  exercise: Exercise | undefined,
  own: readonly OwnLoads[],
  {
    bodyKg,
    isNew,
    isWoman,
    isSpared,
    t,
  }: Omit<Owner, 'exercises' | 'bodyKg' | 'isForTone'> & { bodyKg: number },
): WorkoutDataEntry | null {
  const required = requiredFor(exercise);
  const usable = own.filter(({ piece }) => required.includes(piece));
  const loadsKg = usable.flatMap((one) => one.loadsKg);
  const [lightestKg] = loadsKg;
  const limitKg = Math.max(0, ...usable.flatMap((one) => (one.isLimit ? one.loadsKg : [])));
  if (lightestKg === undefined) return entry;
  if (usable.every(({ isOne }) => isOne) && NEEDS_TWO.test(entry.exerciseCode ?? '')) return null;
  const liftedKg = liftedBodyKg(exercise, bodyKg);
  const plannedOf = (set: ExerciseSet | undefined, code: string) =>
    Number(findMeasurement(set ?? {}, code)?.measurementPlaceholder);
  // What is too heavy for one arm is pressed by both.
  const [, mostOfPlan = Infinity] = PRESSES.find(([press]) => press.test(entry.exerciseCode ?? '')) ?? [];
  const last = entry.exerciseData?.at(-1);
  const forUsualReps =
    (plannedOf(last, 'WEIGHT') * (REPS_AT_NONE + (plannedOf(last, 'REPS') || REPS.usual))) /
    (REPS_AT_NONE + REPS.usual);
  const isForBothHands = loadsKg.length === 1 && limitKg === 0 && lightestKg >= mostOfPlan * forUsualReps;
  const hands = isForBothHands ? 2 : 1;
  const isRound = entry.exerciseGroupType === 'CIRCUIT';
  // Nobody gets out of breath by five, and no small muscle gets bigger.
  const isSmall = exercise?.exerciseTags?.includes('COMPOUND') !== true;
  const leastReps = isRound || isSmall ? REPS.safe : REPS.least;
  // Twenty slow squats make whoever begins sore for days.
  const most = isNew ? REPS.mostForNew : REPS.most;
  let [isTooLight, isLong] = [false, false];
  const sets = (entry.exerciseData ?? []).flatMap((set) => {
    const plannedKg = hands * plannedOf(set, 'WEIGHT');
    const plannedReps = plannedOf(set, 'REPS');
    if (!(plannedKg > 0) || plannedKg <= limitKg) return set;
    // A carry lasts as long with whatever comes closest.
    if (!(plannedReps > 0))
      return withTarget(set, 'WEIGHT', loadsKg.findLast((one) => one <= plannedKg) ?? lightestKg);
    const repsWith = (loadKg: number) => {
      const bodyKg = loadKg > plannedKg ? liftedKg : 0;
      const share = (plannedKg + bodyKg) / (loadKg + bodyKg);
      const reserve = loadKg > plannedKg ? RESERVE : 1;
      return inEvenReps(Math.round((REPS_AT_NONE + plannedReps) * share * reserve) - REPS_AT_NONE);
    };
    // Of 10 and 20 kg, the one that comes closest to the plan.
    const leastOfHeavier = canBePutDown(exercise) ? REPS.least : REPS.safe;
    const [closestKg = lightestKg] = loadsKg
      .filter((one) => one <= plannedKg || repsWith(one) >= leastOfHeavier)
      .toSorted(
        (one, other) => Math.abs(repsWith(one) - plannedReps) - Math.abs(repsWith(other) - plannedReps),
      );
    const loadKg = set.setType === 'warmup' ? loadsKg.findLast((one) => one <= plannedKg) : closestKg;
    if (loadKg === undefined) return []; // nothing is light enough to warm up with
    const reps = repsWith(loadKg);
    const isTriable =
      !isRound &&
      set.setType !== 'warmup' &&
      canBePutDown(exercise) &&
      loadKg <=
        (!isLight(entry)
          ? mostTriable(exercise, isWoman)
          : exercise && isFloorPress(exercise)
            ? TRIABLE_LIGHT_PRESS
            : HARDLY_HEAVIER) *
          plannedKg;
    const isNearlyRight = set.setType !== 'warmup' && loadKg < mostOfPlan * plannedKg && mostOfPlan < TRIABLE;
    const isRaisable = RAISED.test(entry.exerciseCode ?? '') && loadKg <= HARDLY_HEAVIER * plannedKg;
    if (reps < (isRaisable ? REPS.least : leastReps) && !isTriable && !isNearlyRight) return []; // a warm-up, or an exercise for lighter weights
    if (set.setType === 'warmup')
      return withTarget(withTarget(set, 'WEIGHT', loadKg), 'REPS', Math.min(reps, plannedReps));
    const isNearly = loadKg >= NEARLY * plannedKg;
    isTooLight ||= reps > most && !isNearly && !isSpared;
    isLong ||= reps >= LIGHT_REPS && !isNearly;
    const mostReps = isSpared || (isNew && isNearly) ? plannedReps : isNearly ? MOST_WITH_NEARLY : most;
    return withTarget(
      withTarget(set, 'WEIGHT', loadKg),
      'REPS',
      clamp(reps, isTriable || isRaisable ? REPS.safe : REPS.least, Math.max(plannedReps, mostReps)),
    );
  });
  if (sets.every(({ setType }) => setType === 'warmup')) return null;
  const numbered = numberSets(withLighterWarmUps(isLong ? sets.map(withShortRest) : sets));
  const heaviestKg = loadsKg.at(-1);
  const isSlow = isTooLight && !entry.exerciseNotes && !isRound && !IS_SWUNG.test(entry.exerciseCode ?? '');
  return withCellLocks(
    {
      ...entry,
      exerciseData: numbered,
      ...(isSlow && WAYS['slow'] ? { exerciseNotes: t(WAYS['slow']) } : {}),
      ...(isForBothHands && { exerciseNotes: t('Press it with both hands.') }),
    },
    numbered.flatMap((set, index) =>
      findMeasurement(set, 'WEIGHT')?.measurementPlaceholder === heaviestKg
        ? cellLock(index + 1, 'WEIGHT')
        : [],
    ),
  );
}

const SHORT_REST_SECONDS = 60;

/** After a minute, a light weight is as light again. */
const withShortRest = (set: ExerciseSet) =>
  Number(findMeasurement(set, 'REST')?.measurementPlaceholder) > SHORT_REST_SECONDS
    ? withTarget(set, 'REST', SHORT_REST_SECONDS)
    : set;

/** Nothing else makes a light weight harder, but these live from their speed. */
const IS_SWUNG = /SWING|SNATCH|CLEAN|JERK|PUSH\.PRESS|THRUSTER|JUMP|CARRY|SLAM/;

/** So many repetitions begin lightly enough. */
const LIGHT_REPS = 13;
const LIGHTER = 0.8;

/** With much the same weight as in the sets that follow, nobody warms up. */
function withLighterWarmUps(sets: readonly ExerciseSet[]): ExerciseSet[] {
  const loadOf = (set: ExerciseSet) => Number(findMeasurement(set, 'WEIGHT')?.measurementPlaceholder);
  const working = sets.filter(({ setType }) => setType !== 'warmup');
  const lightestKg = Math.min(...working.map(loadOf));
  const isLight = working.every(
    (set) => Number(findMeasurement(set, 'REPS')?.measurementPlaceholder) >= LIGHT_REPS,
  );
  return sets.filter(
    (set) => set.setType !== 'warmup' || (!isLight && !(loadOf(set) > LIGHTER * lightestKg)),
  );
}

/** A row, a curl or a kickback that proves too heavy ends on the floor, and a press on the face, unless the floor stops the arms. */
const canBePutDown = (exercise: Exercise | undefined) =>
  exercise !== undefined &&
  (mainBucketOf(exercise) === 'back' ||
    mainGroupOf(exercise) === 'BICEPS' ||
    isFloorPress(exercise) ||
    exercise.exerciseCode.endsWith('KICKBACK'));

/** So many times the planned weight can be tried. */
const TRIABLE = 2;
/** Men swing a curl up that is too heavy for them, and women don't. */
const TRIABLE_CURL = 1.9;
const TRIABLE_KICKBACK = 1.5;
/** The floor spares a sore shoulder as well. */
const TRIABLE_LIGHT_PRESS = 1.7;
const mostTriable = (exercise: Exercise | undefined, isWoman: boolean | undefined) => {
  if (exercise?.exerciseCode.endsWith('KICKBACK')) return TRIABLE_KICKBACK;
  return isWoman && exercise && mainGroupOf(exercise) === 'BICEPS' ? TRIABLE_CURL : TRIABLE;
};
/** A raise that is hardly heavier falls a little short, and that is all. */
const RAISED = /(?<!CALF|LEG|KNEE)\.RAISE$|REVERSE\.FLY$/;
const HARDLY_HEAVIER = 1.35;

/** And what one arm can press of it: over the head, nothing may fail. */
const PRESSES: readonly (readonly [RegExp, number])[] = [
  [/FLOOR\.PRESS$/, TRIABLE],
  [/^(?:SEATED\.)?DUMBBELL\.SHOULDER\.PRESS$/, 1.2],
  [/^KETTLEBELL\.PRESS$/, 1.35],
];

const isFloorPress = ({ exerciseCode }: Exercise) => exerciseCode.endsWith('FLOOR.PRESS');

/** Whoever can do so many gets no stronger by them. */
const TOO_MANY_REPS = 28;
function isFarTooLight(planned: WorkoutDataEntry, { exerciseData }: WorkoutDataEntry): boolean {
  const last = planned.exerciseData?.at(-1) ?? {};
  const reps = Number(findMeasurement(last, 'REPS')?.measurementPlaceholder);
  const ownKg = Number(findMeasurement(exerciseData?.at(-1) ?? {}, 'WEIGHT')?.measurementPlaceholder);
  return ((REPS_AT_NONE + reps) * plannedKg(planned)) / ownKg - REPS_AT_NONE > TOO_MANY_REPS;
}
