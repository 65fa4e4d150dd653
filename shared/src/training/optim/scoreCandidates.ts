import { getOptimExerciseBodyweightMetadata } from './exerciseTraits.ts';
import type { ScoredCandidate } from './chooseCandidate.ts';
import { byCode } from './chooseCandidate.ts';
import { FEMININE } from './estimateMax.ts';
import { HEAVY_KG, LATE_AGE } from './filterCandidates.ts';
import type { OptimHistory } from './history.ts';
import type { BucketCounts, MuscleBucket } from './muscleBuckets.ts';
import { goalTier, isForWholeLegs, type OptimExerciseProfile } from './profiles.ts';
import type { OptimDemoContext, OptimDemoInputs, ScoreBreakdown } from './types.ts';

/**
 * The weights of the criteria. Rested muscles count most, then the quality of the exercise. The others decide
 * between equals.
 */
const WEIGHTS: ScoreBreakdown = {
  recovery: 2.4,
  balance: 0.6,
  quality: 1.8,
  familiarity: 0.4,
  preference: 1.2,
  variety: 0.5,
};

/** Whoever begins later than this has an easier start without a barbell, and on both legs. */
const LATE_START_AGE = 50;

interface ScoreFacts {
  inputs: OptimDemoInputs;
  context: OptimDemoContext;
  history: OptimHistory;
  recoveryUsage: BucketCounts;
  recentCodes: ReadonlySet<string>;
  /** Whether the legs began with a squat or with a deadlift the last time. */
  lastLegs?: string | null;
}

export interface RankedProfile extends ScoredCandidate {
  breakdown: ScoreBreakdown;
}

export const scoreCandidates = (
  eligible: readonly OptimExerciseProfile[],
  facts: ScoreFacts,
): RankedProfile[] => {
  // Where the parts of the body take turns, the legs' own turn comes seldom enough.
  const lastLegs = facts.inputs.split === 'fresh' ? null : findLastLegs(eligible, facts.history);
  return eligible
    .map((exercise) => {
      const breakdown = breakDown(exercise, { ...facts, lastLegs });
      const score = (Object.keys(WEIGHTS) as (keyof ScoreBreakdown)[]).reduce(
        (sum, key) => sum + WEIGHTS[key] * breakdown[key],
        0,
      );
      return { exercise, score, breakdown };
    })
    .sort((a, b) => b.score - a.score || byCode(a.exercise, b.exercise));
};

function findLastLegs(eligible: readonly OptimExerciseProfile[], history: OptimHistory): string | null {
  const times = eligible.flatMap((exercise) => {
    const entry = history.get(exercise.code);
    return entry?.lastMuscleOrder === 1 && isForWholeLegs(exercise)
      ? { atMs: entry.lastUsedAtMs, pattern: exercise.movementPattern }
      : [];
  });
  return times.toSorted((a, b) => b.atMs - a.atMs)[0]?.pattern ?? null;
}

/** Who did deadlifts the last time squats today. */
const TURN = 0.75;
const turnOf = (exercise: OptimExerciseProfile, lastLegs: string | null | undefined) =>
  !lastLegs || !isForWholeLegs(exercise) ? 0 : exercise.movementPattern === lastLegs ? -TURN : TURN;

function breakDown(exercise: OptimExerciseProfile, facts: ScoreFacts): ScoreBreakdown {
  const { inputs, context, history, recoveryUsage, recentCodes } = facts;
  const { code, primaryBucket, secondaryBuckets } = exercise;
  const rest = (bucket: MuscleBucket) => 1 - Math.min(1, recoveryUsage[bucket]);
  const tier = goalTier(exercise, inputs.goal) ?? 4;
  const isLateStart =
    inputs.experience === 'beginner' &&
    ((context.ageYears ?? 0) >= (inputs.goal === 'strength' ? LATE_AGE : LATE_START_AGE) ||
      (context.bodyWeightKg ?? 0) >= HEAVY_KG) &&
    !history.has(code);
  const isFocus = inputs.focusExerciseCodes.includes(code);
  return {
    recovery: primaryBucket
      ? 0.85 * rest(primaryBucket) + 0.15 * Math.min(1, ...secondaryBuckets.map(rest))
      : 0,
    balance: primaryBucket ? neglect(primaryBucket, context) : 0,
    // What can be loaded can grow with the person.
    quality:
      (isLateStart && isHardToBeginWith(exercise) ? -0.5 : 0) +
      (FEMININE.has(context.gender ?? '') &&
      inputs.experience !== 'advanced' &&
      !history.has(code) &&
      FREE_PULL_UP.test(code)
        ? -0.5
        : 0) +
      (isInHurry(inputs) && exercise.equipmentCodes.includes('BARBELL') ? -0.5 : 0) +
      0.55 * exercise.rating +
      0.25 * ((4 - tier) / 3) +
      (isLoadable(exercise, inputs) ? 0.35 : 0) +
      (isWholeBody(exercise, inputs) ? 0.35 : 0) +
      (usesWholeGym(exercise, inputs) ? 0.9 : 0) +
      (code === 'KETTLEBELL.SWING' && !inputs.availableEquipmentCodes.includes('DUMBBELLS') ? 0.4 : 0) +
      (exercise.isMainLift && inputs.goal === 'muscleTone' ? 0.25 : 0) + // anything may stand first there
      ((inputs.goal === 'strength' || (inputs.experience === 'advanced' && !inputs.supersetsEnabled)) &&
      exercise.equipmentCodes.includes('BARBELL')
        ? 0.25
        : 0) +
      // Two can be done in turns with what is in the hands.
      (inputs.supersetsEnabled && exercise.equipmentCodes.includes('DUMBBELLS') ? 0.3 : 0),
    familiarity: history.has(code) ? 1 : 0,
    preference: (isFocus ? 1 : 0) + (exercise.source.isFavorited ? 0.5 : 0),
    // The main lifts stay from week to week, or their loads couldn't grow.
    variety:
      (exercise.isMainLift || !recentCodes.has(code) ? 1 : 0) +
      turnOf(exercise, facts.lastLegs) +
      (isDue(exercise, facts) ? 1 : 0) +
      (isOverdue(exercise, facts) ? OVERDUE : 0),
  };
}

/** Few women have done six of them before they train for it. */
const FREE_PULL_UP = /^(?:[A-Z]+\.GRIP\.)?(?:PULL|CHIN)-UP$/;

const HURRY_MINUTES = 20;
/** A bar takes its time: plates, and lighter sets before the heavy ones. */
const isInHurry = ({ durationMinutes, goal }: OptimDemoInputs) =>
  durationMinutes <= HURRY_MINUTES && goal !== 'strength' && goal !== 'powerlifting' && goal !== 'olympic';

const isHardToBeginWith = ({ equipmentCodes, movementPattern, primaryBucket, tags }: OptimExerciseProfile) =>
  equipmentCodes.includes('BARBELL') ||
  movementPattern === 'hinge' ||
  (primaryBucket === 'legs' && tags.includes('UNILATERAL'));

/** Who trains for strength does each of the great lifts about once a week. */
const isDue = ({ code, isPrimaryLift }: OptimExerciseProfile, { inputs, recentCodes }: ScoreFacts) =>
  isPrimaryLift && (inputs.goal === 'strength' || inputs.goal === 'powerlifting') && !recentCodes.has(code);

const GREAT_LIFT = /(?:SQUAT|DEADLIFT|BENCH\.PRESS)$/;
const OVERDUE_MS = 10 * 86_400_000;
/** More than rested muscles and the quality of other exercises can make up for. */
const OVERDUE = 8;

/** It comes next, whatever the seed, where no kind of it was done for so long by somebody who trains. */
function isOverdue(exercise: OptimExerciseProfile, facts: ScoreFacts) {
  const [kind] = GREAT_LIFT.exec(exercise.code) ?? [];
  if (!kind || !isDue(exercise, facts)) return false;
  const since = Date.parse(facts.inputs.generationDateIso) - OVERDUE_MS;
  return (
    facts.context.completedWorkouts.some(
      ({ workoutLogEndedAt }) => Date.parse(workoutLogEndedAt ?? '') < since,
    ) && ![...facts.history].some(([code, { lastUsedAtMs }]) => lastUsedAtMs >= since && code.endsWith(kind))
  );
}

const WEIGHTS_IN_HAND: readonly string[] = ['DUMBBELLS', 'BARBELL', 'KETTLEBELLS'];
const hasWeights = ({ availableEquipmentCodes }: OptimDemoInputs) =>
  availableEquipmentCodes.some((code) => WEIGHTS_IN_HAND.includes(code));

/** Where there are no weights, a shorter band is what makes it heavier. */
const isLoadable = ({ source, primaryBucket }: OptimExerciseProfile, inputs: OptimDemoInputs) =>
  primaryBucket !== 'core' &&
  (source.exerciseMeasurements ?? []).some(
    (code) => code === 'WEIGHT' || (code === 'RESISTANCE_BAND' && !hasWeights(inputs)),
  );

/** They are enough for all of the body, and whoever has nothing else wants that. */
const WHOLE_GYMS = ['SUSPENSION_TRAINER', 'GYMNASTIC_RINGS', 'RESISTANCE_BANDS'];
const usesWholeGym = ({ equipmentChoices }: OptimExerciseProfile, { equipmentToUse = [] }: OptimDemoInputs) =>
  equipmentToUse.length === 1 &&
  equipmentToUse.every((code) => WHOLE_GYMS.includes(code) && equipmentChoices.flat().includes(code));

const WHOLE_BODY = 0.8;

/** Without weights, the strong grow by dips and pull-ups, and hardly by push-ups. */
const isWholeBody = ({ source, rating }: OptimExerciseProfile, inputs: OptimDemoInputs) =>
  inputs.experience !== 'beginner' &&
  rating > 0.5 &&
  !hasWeights(inputs) &&
  (getOptimExerciseBodyweightMetadata(source)?.bodyweightContribution ?? 0) > WHOLE_BODY;

/** From 0 to 1: how much less than the others this part of the body was trained in a month. */
function neglect(bucket: MuscleBucket, { muscleUsageStats }: OptimDemoContext): number {
  const counts = muscleUsageStats?.['30d'];
  const most = counts ? Math.max(...Object.values(counts)) : 0;
  return counts && most > 0 ? 1 - counts[bucket] / most : 0.5;
}
