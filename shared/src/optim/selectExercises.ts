import { chooseSeededCandidate, type ScoredCandidate } from './chooseCandidate.ts';
import { LEAST_EXPERIENCE } from './leastExperience.table.ts';
import type { MuscleBucket } from './muscleBuckets.ts';
import { type FullBodyRole, fullBodyRolesOf, positionValid } from './positions.ts';
import { mainMuscleGroupOf, type OptimExerciseProfile, sameMovementFamily } from './profiles.ts';
import type { RankedProfile } from './scoreCandidates.ts';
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

const hasPattern =
  (pattern: string): Need =>
  ({ movementPattern }) =>
    movementPattern === pattern;

/** What a session must have before anything else. Those of one step come in any order. */
function needsOf({ split, goal }: OptimDemoInputs): readonly (readonly Need[])[] {
  if (goal === 'olympic')
    return [[({ code }) => /SNATCH|CLEAN/.test(code)], [({ code }) => code.includes('SQUAT')]];
  if (split === 'fullBody') return [[hasRole('lower'), hasRole('push'), hasRole('pull')]];
  if (split === 'upper') {
    return [
      [inBucket('chest'), inBucket('back')],
      [hasPattern('vertical pull'), hasPattern('horizontal pull')],
    ];
  }
  // The large muscle first, while it is fresh.
  return split === 'push' ? [[inBucket('chest')]] : split === 'pull' ? [[inBucket('back')]] : [];
}

/** A third row or bench press tires, and trains nothing new. */
const MOST_ALIKE = 2;
/** A crunch and a sit-up are one movement, and so are raises of the legs and of the knees. */
const CORE_MOVEMENTS = [/CRUNCH|SIT\.UP/, /(?:LEG|KNEE)\.RAISE/];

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
  let needs = needsOf(inputs);

  const take = (scored: ScoredCandidate, how: Partial<OptimSlot> = {}) => {
    const { exercise } = scored;
    const core = how.core ?? false;
    const position = slots.filter((slot) => slot.core === core).length;
    slots.push({ scored, position, core, starting: false, loadFallback: false, ...how });
    for (const code of exercise.equipmentCodes) equipment.add(code);
    if (exercise.movementPattern) patterns.add(exercise.movementPattern);
    if (exercise.primaryBucket) buckets.add(exercise.primaryBucket);
    needs = needs.map((step) => step.filter((isMet) => !isMet(exercise))).filter((step) => step.length > 0);
  };
  const isTaken = ({ code }: OptimExerciseProfile) =>
    slots.some(({ scored }) => scored.exercise.code === code);
  const isVariant = (exercise: OptimExerciseProfile) =>
    slots.some(
      ({ scored: { exercise: other } }) =>
        other.variantKey === exercise.variantKey || sameMovementFamily(other.familyKey, exercise.familyKey),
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
  const isNeeded = (exercise: OptimExerciseProfile) => needs[0]?.some((isMet) => isMet(exercise)) ?? false;
  const countOf = (bucket: MuscleBucket | null) =>
    slots.filter(({ scored }) => scored.exercise.primaryBucket === bucket).length;
  const isExpected = (part: MuscleBucket) =>
    inputs.split === 'fullBody' && strength.some(({ exercise }) => inBucket(part)(exercise));
  /** Two rested parts of the body share a session. No great lift is for the arms, so for size the second one waits for them. */
  const secondPartFrom = Math.min(inputs.goal === 'bodybuilding' ? 2 : 1, counts.nonCore - 1);
  /** Small muscles never get more than the large ones, and those about as much as each other. */
  const isBalanced = ({ code, primaryBucket, isTimed }: OptimExerciseProfile) => {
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
    const isMostlyLegs = inputs.goal === 'muscleTone' && inputs.selectedMuscleBuckets.length === 0;
    const lead = primaryBucket === 'legs' && isMostlyLegs ? 2 : 1;
    return countOf(primaryBucket) < Math.min(...large) + (isLarge ? lead : 0);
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
    const isNew = (exercise: OptimExerciseProfile) => !isVariant(exercise);
    const fits = (isRelaxed: boolean, isPreferred: Need) => (exercise: OptimExerciseProfile) =>
      fitsBuckets(exercise) &&
      positionValid(exercise, inputs.goal, position, counts.nonCore, isRelaxed) &&
      isPreferred(exercise) &&
      isNew(exercise);
    const hasParts = inputs.selectedMuscleBuckets.length > 0;
    const arms = slots.filter(({ scored }) => scored.exercise.primaryBucket === 'arms');
    const isOtherArmMuscle = (exercise: OptimExerciseProfile) =>
      exercise.primaryBucket !== 'arms' ||
      !hasBothSides ||
      2 *
        arms.filter(({ scored }) => mainMuscleGroupOf(scored.exercise) === mainMuscleGroupOf(exercise))
          .length <=
        arms.length;
    const isVaried = ({ movementPattern, primaryBucket }: OptimExerciseProfile) =>
      !hasParts ||
      !/push|pull/.test(movementPattern ?? '') ||
      slots.filter(({ scored }) => scored.exercise.movementPattern === movementPattern).length <
        (primaryBucket === 'arms' ? 1 : MOST_ALIKE);
    const both = (a: Need, b: Need) => (exercise: OptimExerciseProfile) => a(exercise) && b(exercise);
    const isVariedAndBalanced = both(hasParts ? both(isVaried, isOtherArmMuscle) : isVaried, isBalanced);
    const passes: Need[] = [
      ...(needs.length > 0 ? [both(isNeeded, isBalanced), isNeeded] : []),
      ...(inputs.supersetsEnabled && position >= counts.nonCore / 2 ? [both(hasPartner, isBalanced)] : []),
      isVariedAndBalanced,
      isBalanced,
      () => true,
    ];
    const scored = passes
      .flatMap((isPreferred) => [
        fits(false, isPreferred),
        fits(true, isPreferred),
        // A fly or a curl comes earlier than usual before a third press does.
        ...(hasParts && isPreferred === isVariedAndBalanced
          ? [both(fitsBuckets, both(isPreferred, isNew))]
          : []),
      ])
      .reduce<ScoredCandidate | null>((found, accept) => found ?? choose(accept, position), null);
    // A place is never left empty while anything is there: first other movements, then variants of those taken.
    const fallback =
      scored ??
      choose((exercise) => fitsBuckets(exercise) && !isVariant(exercise), position) ??
      choose((exercise) => !isVariant(exercise), position) ??
      choose(() => true, position);
    if (!fallback) break;
    take(fallback, { loadFallback: scored === null });
    if (!scored) events.push(`${fallback.exercise.name} fills place ${position + 1}, which nothing fitted.`);
  }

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
    const scored =
      pick((exercise) => !isVariant(exercise) && !isSameMovement(exercise)) ??
      pick((exercise) => !isVariant(exercise)) ??
      pick(() => true);
    if (!scored) break;
    take(scored, { core: true });
  }
  return slots;
}
