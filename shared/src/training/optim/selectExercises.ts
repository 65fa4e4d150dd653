import { groupBy } from '../../utils/groupBy.ts';
import { chooseSeededCandidate, type ScoredCandidate } from './chooseCandidate.ts';
import { LEAST_EXPERIENCE } from './leastExperience.table.ts';
import type { MuscleBucket } from './muscleBuckets.ts';
import { type FullBodyRole, fullBodyRolesOf, positionValid } from './positions.ts';
import {
  isForWholeLegs,
  mainMuscleGroupOf,
  type OptimExerciseProfile,
  sameMovementFamily,
} from './profiles.ts';
import type { RankedProfile } from './scoreCandidates.ts';
import type { SetStyle } from './setStyles.ts';
import type { OptimDemoInputs, OptimSplit } from './types.ts';

/** A place in the session, and what was chosen for it. */
export interface OptimSlot {
  scored: ScoredCandidate;
  position: number;
  core: boolean;
  /** Pinned by the person. */
  starting: boolean;
  /** No exercise fitted, so the best of the others was taken. */
  loadFallback: boolean;
  /** What somebody else has planned already. */
  planned?: Partial<SetStyle>;
}

const BUCKET_CAPS: Readonly<Record<OptimSplit, number>> = {
  fresh: 2,
  fullBody: 8,
  upper: 6,
  lower: 3,
  push: 3,
  pull: 3,
};

type Need = (exercise: OptimExerciseProfile) => boolean;

const inBucket =
  (bucket: MuscleBucket): Need =>
  ({ primaryBucket }) =>
    primaryBucket === bucket;
const hasRole =
  (role: FullBodyRole): Need =>
  (exercise) =>
    fullBodyRolesOf(exercise).includes(role);

/** Where there is a weight, it is what somebody wants to press. */
const isLoadedPress: Need = (exercise) =>
  hasRole('push')(exercise) &&
  exercise.isMainLift &&
  (exercise.source.exerciseMeasurements ?? []).includes('WEIGHT');

const hasPattern =
  (pattern: string): Need =>
  ({ movementPattern, isTimed, code }) =>
    movementPattern === pattern && !isTimed && LEAST_EXPERIENCE.get(code) !== 'advanced';

/** So many exercises have room for the legs twice, and for presses and pulls in both directions. */
const MANY = 6;
const SOME = 4;

/** What a session must have before anything else. Those of one step come in any order. */
function needsOf(
  inputs: OptimDemoInputs,
  count: number,
  isSecondForLegs: Need,
  isPress: Need,
): readonly (readonly Need[])[] {
  const { split, goal, selectedMuscleBuckets } = inputs;
  if (goal === 'olympic')
    return [[({ code }) => /SNATCH|CLEAN/.test(code)], [({ code }) => code.includes('SQUAT')]];
  if (selectedMuscleBuckets.length > 0) return [[hasRole('lower'), hasRole('push'), hasRole('pull')]];
  if (split === 'fullBody') {
    return [
      [isForWholeLegs],
      [isPress, hasRole('pull')],
      ...(count >= MANY
        ? [[isSecondForLegs], [hasPattern('vertical push'), hasPattern('vertical pull')]]
        : []),
    ];
  }
  if (split === 'lower' && !isForLifts(inputs)) return [[hasPattern('squat')], [isForWholeLegs]];
  if (split === 'lower' && goal === 'strength') {
    const isWith =
      (pattern: string): Need =>
      (one) =>
        isForWholeLegs(one) && hasPattern(pattern)(one);
    return [[isWith('squat'), isWith('hinge')]];
  }
  if (split === 'upper') {
    return [
      [inBucket('chest'), inBucket('back')],
      [hasPattern('vertical pull'), hasPattern('horizontal pull')],
      [hasPattern('vertical push')],
    ];
  }
  // The large muscle first, while it is fresh.
  return split === 'push' ? [[inBucket('chest')]] : split === 'pull' ? [[inBucket('back')]] : [];
}

/** A third row or bench press tires, and trains nothing new. With much else to train, the second one waits. */
const mostAlike = (inputs: OptimDemoInputs) =>
  inputs.selectedMuscleBuckets.length === 0 &&
  (inputs.split === 'fullBody' || inputs.split === 'upper') &&
  !isForLifts(inputs)
    ? 1
    : 2;

const isForLifts = ({ goal }: OptimDemoInputs) =>
  goal === 'strength' || goal === 'powerlifting' || goal === 'olympic';
/** A crunch and a sit-up are one movement, and so are raises of the legs and of the knees. */
const CORE_MOVEMENTS = [/CRUNCH|SIT\.UP/, /(?:LEG|KNEE)\.RAISE/];

/** Where there are weights, these are for later exercises than the first for the legs, a press and a pull. */
const LIGHT = /^(?:RESISTANCE_BANDS|MINI-LOOP_BANDS|MEDICINE_BALL)$/;
const MAIN = 3;
/** Nobody misses a piece so much that a rare exercise must use it. */
const COMMON = 0.25;
const RARE = 0.2;

const LARGE: readonly MuscleBucket[] = ['legs', 'chest', 'back'];

/** Chooses the strength exercises, then the core ones. */
export function selectExercises(
  ranked: readonly RankedProfile[],
  inputs: OptimDemoInputs,
  counts: { nonCore: number; core: number },
  events: string[],
): OptimSlot[] {
  const slots: OptimSlot[] = [];
  const equipment = new Set<string>();
  const patterns = new Set<string>();
  const buckets = new Set<MuscleBucket>();
  const unusedPieces = new Set(inputs.equipmentToUse);
  const hasLoadedPress = ranked.some(({ exercise }) => isLoadedPress(exercise));
  const isPushPinned = ranked.some(
    ({ exercise }) => inputs.startingExerciseCodes.includes(exercise.code) && hasRole('push')(exercise),
  );
  let needs = needsOf(
    inputs,
    counts.nonCore,
    ({ primaryBucket }) => primaryBucket === 'legs' && buckets.has('legs'),
    hasLoadedPress && !isPushPinned ? isLoadedPress : hasRole('push'),
  );

  const take = (scored: ScoredCandidate, how: Partial<OptimSlot> = {}) => {
    const { exercise } = scored;
    const core = how.core ?? false;
    const position = slots.filter((slot) => slot.core === core).length;
    slots.push({ scored, position, core, starting: false, loadFallback: false, ...how });
    for (const code of exercise.equipmentCodes) equipment.add(code);
    for (const choice of exercise.equipmentChoices)
      unusedPieces.delete(choice.find((code) => inputs.availableEquipmentCodes.includes(code)) ?? '');
    if (exercise.movementPattern) patterns.add(exercise.movementPattern);
    needs = needs.map((step) => step.filter((isMet) => !isMet(exercise))).filter((step) => step.length > 0);
    if (exercise.primaryBucket) buckets.add(exercise.primaryBucket);
  };
  const isUnused = (code: string) => unusedPieces.has(code) && (slots.length >= MAIN || !LIGHT.test(code));
  /** The legs lift most, so a session begins with what suits them. */
  const usesOwnPiece: Need = ({ equipmentChoices, rating }) =>
    slots.length > 0 && rating >= COMMON && equipmentChoices.some((choice) => choice.some(isUnused));
  const isTaken = ({ code }: OptimExerciseProfile) =>
    slots.some(({ scored }) => scored.exercise.code === code);
  const isVariant = (exercise: OptimExerciseProfile) =>
    slots.some(
      ({ scored: { exercise: other } }) =>
        // A heavy squat leaves little for a heavy deadlift.
        ((!isForLifts(inputs) || (inputs.goal === 'strength' && inputs.split === 'lower')) &&
          exercise.isPrimaryLift &&
          other.isPrimaryLift &&
          other.primaryBucket === exercise.primaryBucket) ||
        other.variantKey === exercise.variantKey ||
        sameMovementFamily(other.familyKey, exercise.familyKey),
    );

  for (const code of inputs.startingExerciseCodes) {
    if (slots.length >= counts.nonCore) break;
    const scored = ranked.find(({ exercise }) => exercise.code === code && !isTaken(exercise));
    if (scored) {
      take(scored, { starting: true });
      events.push(`Pinned starting exercise ${scored.exercise.name}.`);
    } else {
      events.push(`Starting exercise ${code || '(blank)'} was unavailable or filtered.`);
    }
  }

  const strength = ranked.filter(({ exercise }) => exercise.primaryBucket !== 'core');
  const isCompetition = inputs.goal === 'olympic' || inputs.goal === 'powerlifting';
  const fitsBuckets = ({ primaryBucket }: OptimExerciseProfile) =>
    !primaryBucket || buckets.has(primaryBucket) || buckets.size < BUCKET_CAPS[inputs.split];
  const isNeeded = (exercise: OptimExerciseProfile) =>
    needs[0]?.some((isMet) => isMet(exercise)) || isMissingPart(exercise) || isMissingCalf(exercise);
  /** A day of pulls ends with a curl, if none came before, and no part that was asked for goes without. */
  const isWithArm = (inputs.split === 'push' || inputs.split === 'pull') && counts.nonCore >= SOME;
  const expected: readonly MuscleBucket[] =
    inputs.selectedMuscleBuckets.length > 0 ? inputs.selectedMuscleBuckets : isWithArm ? ['arms'] : [];
  const isMissingPart = ({ primaryBucket }: OptimExerciseProfile) => {
    const missing = expected.filter((part) => part !== 'core' && !buckets.has(part));
    return (
      primaryBucket !== null &&
      missing.includes(primaryBucket) &&
      counts.nonCore - slots.length <= missing.length
    );
  };
  /** Six exercises for the legs are for all of them. */
  const isMissingCalf = (exercise: OptimExerciseProfile) =>
    inputs.split === 'lower' &&
    counts.nonCore >= MANY &&
    slots.length === counts.nonCore - 1 &&
    mainMuscleGroupOf(exercise) === 'CALVES_SHINS' &&
    !slots.some(({ scored }) => mainMuscleGroupOf(scored.exercise) === 'CALVES_SHINS');
  const countOf = (bucket: MuscleBucket | null) =>
    slots.filter(({ scored }) => scored.exercise.primaryBucket === bucket).length;
  const isExpected = (part: MuscleBucket) =>
    inputs.split === 'fullBody' && strength.some(({ exercise }) => inBucket(part)(exercise));
  /** Two rested parts of the body share a session. No great lift is for the arms, so for size the second one waits for them. */
  const secondPartFrom = Math.min(inputs.goal === 'bodybuilding' ? 2 : 1, counts.nonCore - 1);
  /** Small muscles never get more than the large ones, and those about as much as each other. */
  const isBalanced = (exercise: OptimExerciseProfile) => {
    const { code, primaryBucket, isTimed } = exercise;
    // Nobody begins with a carry.
    if (isTimed && slots.length < 2) return false;
    const isTurnOfOthers = inputs.split === 'fresh' && buckets.size === 1 && slots.length >= secondPartFrom;
    if (isTurnOfOthers && countOf(primaryBucket) > 0) return false;
    // A muscle-up comes before all that tires its muscles, or not at all.
    if (LEAST_EXPERIENCE.get(code) === 'advanced' && countOf(primaryBucket) > 0) return false;
    const large = LARGE.filter(
      (part) => part !== primaryBucket && (buckets.has(part) || isExpected(part)),
    ).map(countOf);
    const isLarge = primaryBucket !== null && LARGE.includes(primaryBucket);
    if (large.length === 0) {
      // Where shoulders and arms are asked for, they take turns.
      const others = inputs.selectedMuscleBuckets.filter((part) => part !== primaryBucket && part !== 'core');
      const isTurn = primaryBucket !== null && countOf(primaryBucket) <= Math.min(...others.map(countOf));
      return isLarge || slots.length === 0 || (inputs.selectedMuscleBuckets.length > 0 && isTurn);
    }
    // What is asked for by name gets its share before the large muscles get more than that.
    const isTooMuch = inputs.selectedMuscleBuckets.some(
      (part) =>
        (part === 'arms' || part === 'shoulders') &&
        countOf(primaryBucket) > countOf(part) * (part === 'arms' && !hasBothSides ? 2 : 1),
    );
    if (isLarge && isTooMuch) return false;
    // Presses train the triceps, too, and nothing but the shoulders' own exercises all of a shoulder.
    const isTurnOfShoulders = inputs.split === 'push' && countOf('arms') > 0 && countOf('shoulders') < 2;
    if (primaryBucket === 'arms' && isTurnOfShoulders) return false;
    const isMostlyLegs = inputs.goal === 'muscleTone' && inputs.selectedMuscleBuckets.length === 0;
    const lead = primaryBucket === 'legs' && isMostlyLegs ? 2 : 1;
    // One muscle of the arms needs less than the whole back.
    if (primaryBucket === 'arms' && !hasBothSides) return 2 * countOf('arms') <= Math.min(...large);
    // The triceps without the biceps are half of the arms.
    const [arm, ...moreArms] = slots.filter(({ scored }) => scored.exercise.primaryBucket === 'arms');
    const isOtherHalf =
      inputs.split === 'upper' &&
      primaryBucket === 'arms' &&
      arm !== undefined &&
      moreArms.length === 0 &&
      mainMuscleGroupOf(arm.scored.exercise) !== mainMuscleGroupOf(exercise);
    return isOtherHalf || countOf(primaryBucket) < Math.min(...large) + (isLarge ? lead : 0);
  };
  /** Five exercises for the triceps and two for the biceps make no arms. */
  const hasBothSides = ['BICEPS', 'TRICEPS'].every((group) =>
    strength.some(({ exercise }) => mainMuscleGroupOf(exercise) === group),
  );
  const choose = (isAcceptable: (exercise: OptimExerciseProfile) => boolean, slot: number) =>
    chooseSeededCandidate(strength, (one) => !isTaken(one) && isAcceptable(one), inputs.seed, slot, {
      equipment,
      patterns: isCompetition ? new Set() : patterns,
    });

  /** Something that the exercise can be done in turns with, for other muscles and at the same place. */
  const hasPartner = (exercise: OptimExerciseProfile) =>
    !exercise.isMainLift &&
    !exercise.tags.includes('PLYOMETRIC') &&
    slots.some(
      ({ scored: { exercise: other } }) =>
        other.isMainLift &&
        other.movementPattern !== 'hinge' && // leaves nobody a grip
        other.primaryBucket !== exercise.primaryBucket &&
        other.equipmentCodes.toSorted().join() === exercise.equipmentCodes.toSorted().join(),
    );

  while (slots.length < counts.nonCore) {
    const position = slots.length;
    // Four of them are enough of one movement, where there is a weight that can grow, and more sets better than a rare one.
    const hasEnough = position >= SOME && !inputs.bodyweightOnly && !inputs.circuitsEnabled;
    const isNew = (exercise: OptimExerciseProfile) =>
      !isVariant(exercise) && !(hasEnough && exercise.rating < RARE);
    const fits = (isRelaxed: boolean, isPreferred: Need) => (exercise: OptimExerciseProfile) =>
      fitsBuckets(exercise) &&
      positionValid(exercise, inputs.goal, position, counts.nonCore, isRelaxed) &&
      isPreferred(exercise) &&
      isNew(exercise);
    const arms = slots.filter(({ scored }) => scored.exercise.primaryBucket === 'arms');
    const isOtherArmMuscle = (exercise: OptimExerciseProfile) =>
      exercise.primaryBucket !== 'arms' ||
      !hasBothSides ||
      2 *
        arms.filter(({ scored }) => mainMuscleGroupOf(scored.exercise) === mainMuscleGroupOf(exercise))
          .length <=
        arms.length;
    const isVaried = ({ movementPattern, primaryBucket }: OptimExerciseProfile) =>
      movementPattern === null ||
      slots.filter(({ scored }) => scored.exercise.movementPattern === movementPattern).length <
        (primaryBucket === 'arms' ? 1 : mostAlike(inputs));
    const both = (a: Need, b: Need) => (exercise: OptimExerciseProfile) => a(exercise) && b(exercise);
    const isVariedAndBalanced = both(both(isVaried, isOtherArmMuscle), isBalanced);
    const isNeededAndBalanced = both(isNeeded, isBalanced);
    const passes: Need[] = [
      both(usesOwnPiece, isNeededAndBalanced),
      ...(position === counts.nonCore - 1 ? [both(usesOwnPiece, isVariedAndBalanced)] : []),
      isNeededAndBalanced,
      isNeeded,
      ...(inputs.supersetsEnabled && position >= counts.nonCore / 2 ? [both(hasPartner, isBalanced)] : []),
      both(usesOwnPiece, isVariedAndBalanced),
      isVariedAndBalanced,
      isBalanced,
      () => true,
    ];
    const scored = passes
      .flatMap((isPreferred) => [
        fits(false, isPreferred),
        fits(true, isPreferred),
        // A fly or a curl comes earlier than usual before a third press does, and a press for the shoulders later.
        ...(isPreferred === isVariedAndBalanced || isPreferred === isNeededAndBalanced
          ? [both(fitsBuckets, both(isPreferred, isNew))]
          : []),
      ])
      .reduce<ScoredCandidate | null>((found, accept) => found ?? choose(accept, position), null);
    // A place is never left empty while anything is there: first other movements, then variants of those taken.
    const fallback =
      scored ??
      choose((exercise) => fitsBuckets(exercise) && isNew(exercise), position) ??
      choose(isNew, position) ??
      (hasEnough ? null : choose(() => true, position));
    if (!fallback) break;
    take(fallback, { loadFallback: scored === null });
    if (!scored) events.push(`${fallback.exercise.name} fills place ${position + 1}, which nothing fitted.`);
  }

  largestFirst(slots, inputs);
  const core = ranked.filter(({ exercise }) => exercise.primaryBucket === 'core');
  for (let position = 0; position < counts.core; position += 1) {
    const pick = (isAcceptable: (exercise: OptimExerciseProfile) => boolean) =>
      chooseSeededCandidate(
        core,
        (one) => !isTaken(one) && isAcceptable(one),
        inputs.seed,
        counts.nonCore + position,
        {
          equipment,
          patterns: new Set(),
        },
      );
    const isSameMovement = ({ code }: OptimExerciseProfile) =>
      CORE_MOVEMENTS.some(
        (movement) => movement.test(code) && slots.some(({ scored }) => movement.test(scored.exercise.code)),
      );
    const isNew = (exercise: OptimExerciseProfile) => !isVariant(exercise) && !isSameMovement(exercise);
    const scored =
      pick(({ code }) => inputs.startingExerciseCodes.includes(code)) ??
      pick((exercise) => usesOwnPiece(exercise) && isNew(exercise)) ??
      pick(isNew) ??
      pick((exercise) => !isVariant(exercise)) ??
      pick(() => true);
    if (!scored) break;
    take(scored, { core: true });
  }
  return slots;
}

/** In its own places, each part of the body begins with what takes the most strength. */
function largestFirst(
  slots: OptimSlot[],
  { selectedMuscleBuckets, supersetsEnabled, split }: OptimDemoInputs,
) {
  const rankOf = ({ scored: { exercise }, starting }: OptimSlot) =>
    starting ? 0 : exercise.isPrimaryLift ? 1 : isForWholeLegs(exercise) ? 2 : exercise.isMainLift ? 3 : 4;
  for (const [, own] of groupBy(slots, ({ scored }) => scored.exercise.primaryBucket)) {
    const places = own.map(({ position }) => position);
    own
      .toSorted((a, b) => rankOf(a) - rankOf(b))
      .forEach((slot, index) => {
        slot.position = places[index] ?? slot.position;
      });
  }
  // Tired arms hold no bar, where there is much for the chest or the back.
  const isEarlyCurl = ({ scored: { exercise }, starting }: OptimSlot) =>
    (selectedMuscleBuckets.length > 1 || split === 'push' || split === 'pull') &&
    !supersetsEnabled &&
    !starting &&
    exercise.primaryBucket === 'arms' &&
    !exercise.isMainLift;
  slots
    .sort((a, b) => Number(isEarlyCurl(a)) - Number(isEarlyCurl(b)) || a.position - b.position)
    .forEach((slot, position) => {
      slot.position = position;
    });
}
