import { roundTo } from '../../units/numberText.ts';
import { normalizeCode } from '../../utils/normalizeCode.ts';
import { chooseCardioCandidate } from './chooseCandidate.ts';
import { estimatedExerciseSeconds } from './estimateSeconds.ts';
import { availableEquipment, filterCandidates, hasEquipment } from './filterCandidates.ts';
import { applyCircuits, applySupersets } from './groupExercises.ts';
import {
  buildOptimDemoHistory,
  computeRecoveryUsage,
  findRecentCodes,
  type OptimHistory,
} from './history.ts';
import { type MobilityStage, selectMobilityRoutine } from './mobility.ts';
import type { MuscleBucket } from './muscleBuckets.ts';
import { countExercisesFor } from './positions.ts';
import { type PrescriptionFacts, prepareHeavyLifts, prescribeExercises } from './prescribe.ts';
import { buildOptimProfile, type OptimExerciseProfile } from './profiles.ts';
import { type RankedProfile, scoreCandidates } from './scoreCandidates.ts';
import { selectExercises } from './selectExercises.ts';
import { snapLoad } from './snapLoad.ts';
import { trimWarmupsToStrengthBudget } from './trimWarmups.ts';
import { atMuscleOrder } from './weightInsight.ts';
import type {
  OptimDemoContext,
  OptimDemoInputs,
  OptimDemoResult,
  OptimExercise,
  OptimRejectedCandidate,
  OptimSet,
} from './types.ts';

const MINUTES = { cardio: 10, mobility: 4 } as const;
const MOBILITY_COUNT = 3;
/** Without rests people lift less. */
const CIRCUIT_LOAD_SHARE = 0.8;

/** Without equipment one muscle rests while others work, and nobody walks between machines. */
const MORE_IN_CIRCUITS = 2;

/** What isn't done in turns takes its own rests, and nobody does the tenth exercise well. */
export const MOST_STRAIGHT = 9;

interface Known {
  profiles: ReadonlyMap<string, OptimExerciseProfile>;
  histories: Map<boolean, OptimHistory>;
  /** Of the last wishes, whatever their number of exercises. */
  candidates?: Candidates;
}

interface Candidates {
  key: string;
  ranked: readonly RankedProfile[];
  rejected: OptimRejectedCandidate[];
}

/**
 * A workout is generated several times until it fits. What stays the same in between is computed once and kept here.
 */
const knownByContext = new WeakMap<OptimDemoContext, Known>();

function knowledgeOf(context: OptimDemoContext): Known {
  let known = knownByContext.get(context);
  if (!known) {
    const profiles = new Map(
      context.exercises.map((one) => [normalizeCode(one.exerciseCode), buildOptimProfile(one)]),
    );
    known = { profiles, histories: new Map() };
    knownByContext.set(context, known);
  }
  return known;
}

function findCandidates(
  inputs: OptimDemoInputs,
  context: OptimDemoContext,
  history: OptimHistory,
  nowMs: number,
): Candidates {
  const known = knowledgeOf(context);
  const key = JSON.stringify({ ...inputs, nonCoreCountOverride: null, coreCountOverride: null });
  if (known.candidates?.key === key) return known.candidates;
  const { profiles } = known;
  const { eligible, rejected } = filterCandidates([...profiles.values()], inputs, context, history, nowMs);
  const ranked = scoreCandidates(eligible, {
    inputs,
    context,
    history,
    recoveryUsage: computeRecoveryUsage(profiles, context.completedWorkouts, inputs, nowMs),
    recentCodes: findRecentCodes(inputs, history, nowMs),
  });
  known.candidates = { key, ranked, rejected };
  return known.candidates;
}

/** Makes a workout. Equal inputs and an equal context give the same one on every device. */
export function generateOptimDemo(given: OptimDemoInputs, context: OptimDemoContext): OptimDemoResult {
  const inputs = normalize(given);
  const nowMs = Date.parse(inputs.generationDateIso);
  const events: string[] = [];
  const facts = gatherFacts(inputs, context);
  const { history, profiles } = facts;

  const extras =
    (inputs.cardioEnabled ? MINUTES.cardio : 0) +
    (inputs.mobilityWarmupEnabled ? MINUTES.mobility : 0) +
    (inputs.mobilityCooldownEnabled ? MINUTES.mobility : 0);
  const strengthBudgetMinutes = Math.max(0, inputs.durationMinutes - extras);
  const computed = countExercisesFor(inputs, strengthBudgetMinutes);
  const isStraight = !inputs.circuitsEnabled && !inputs.supersetsEnabled;
  const nonCore =
    inputs.nonCoreCountOverride ??
    Math.min(isStraight ? MOST_STRAIGHT : Infinity, computed.nonCore) +
      (inputs.circuitsEnabled && inputs.bodyweightOnly && computed.nonCore > 0 ? MORE_IN_CIRCUITS : 0);
  const isPaired = inputs.supersetsEnabled && !inputs.circuitsEnabled;
  const isOdd = nonCore > 3 && nonCore % 2 === 1 && nonCore > inputs.startingExerciseCodes.length;
  const requested = {
    // The last of five has nobody to take turns with.
    nonCore: isPaired && isOdd ? nonCore - 1 : nonCore,
    core: inputs.coreCountOverride ?? computed.core + (isPaired ? computed.core % 2 : 0),
  };

  const { ranked, rejected } = findCandidates(inputs, context, history, nowMs);
  const slots = selectExercises(ranked, inputs, requested, events);
  const strength = prescribeExercises(slots, facts);
  applySupersets(strength, inputs, profiles);
  const inCircuits = [...history.values()].filter(({ wasInCircuit }) => wasInCircuit).length;
  const isGuessedFromCircuits = inCircuits > history.size / 2;
  applyCircuits(strength, inputs, profiles, ({ code }, weightKg) => {
    const profile = profiles.get(code);
    // What was lifted in a circuit, or is guessed from that, is as light already.
    const isLight = history.get(code)?.wasInCircuit ?? isGuessedFromCircuits;
    if (!profile || isLight) return weightKg;
    return snapLoad(profile, weightKg * CIRCUIT_LOAD_SHARE, inputs) ?? weightKg;
  });
  prepareHeavyLifts(strength, facts);
  countMuscleOrders(strength);
  trimWarmupsToStrengthBudget(strength, profiles, strengthBudgetMinutes * 60);

  const buckets = [...new Set(strength.flatMap(({ primaryBucket }) => primaryBucket ?? []))];
  const available = availableEquipment(inputs);
  const usable = [...profiles.values()].filter(
    (one) => hasEquipment(one, available) && !inputs.excludedExerciseCodes.includes(one.code),
  );
  const stretches = (stage: MobilityStage, taken: readonly OptimExercise[]) =>
    mobilityStage(usable, stage, buckets, inputs.seed, new Set(taken.map(({ code }) => code)));
  const warmup = inputs.mobilityWarmupEnabled ? stretches('mobilityWarmup', []) : [];
  const exercises = [
    ...warmup,
    ...strength,
    ...(inputs.cardioEnabled ? cardioStage(usable, inputs) : []),
    ...(inputs.mobilityCooldownEnabled ? stretches('mobilityCooldown', warmup) : []),
  ];

  const seconds = exercises.reduce((sum, exercise) => sum + estimatedExerciseSeconds(exercise), 0);
  const projectedMinutes = roundTo(seconds / 60, 1);
  const used = inputs.durationMinutes > 0 ? seconds / (inputs.durationMinutes * 60) : 0;
  if (used < 0.75) {
    events.push(
      `Emitted set/rest subtotal ${projectedMinutes} of ${inputs.durationMinutes} minutes (${roundTo(used * 100, 1)}% of the ceiling); setup, equipment changes, and exercise transitions are excluded, so this does not prove the real session is underfilled.`,
    );
  }
  const countOf = (phase: OptimExercise['phase']) => exercises.filter((one) => one.phase === phase).length;
  return {
    exercises,
    events,
    rankedCandidates: ranked.map(({ exercise: { code, name, primaryBucket }, score, breakdown }) => ({
      code,
      name,
      primaryBucket,
      score,
      breakdown,
      isCore: primaryBucket === 'core',
    })),
    rejectedCandidates: rejected,
    counts: {
      requestedNonCore: requested.nonCore,
      requestedCore: requested.core,
      computedNonCore: computed.nonCore,
      computedCore: computed.core,
      generatedStrength: countOf('strength'),
      generatedCore: countOf('core'),
    },
    durationEstimate: { requestedMinutes: inputs.durationMinutes, projectedMinutes, strengthBudgetMinutes },
  };
}

function gatherFacts(inputs: OptimDemoInputs, context: OptimDemoContext): PrescriptionFacts {
  const { profiles, histories } = knowledgeOf(context);
  const isRpeAware = inputs.rpeAwareEffort ?? false;
  const history =
    histories.get(isRpeAware) ??
    buildOptimDemoHistory(context.completedWorkouts, profiles, context.bodyWeightKg, isRpeAware);
  histories.set(isRpeAware, history);
  return { inputs, context, history, profiles, nowMs: Date.parse(inputs.generationDateIso) };
}

/** An exercise that somebody else has chosen, with as many sets and repetitions as they want. */
export interface ListedExercise {
  code: string;
  sets: number;
  reps?: number;
}

/** What the person lifts of a session that is written already, in its order. */
export function prescribeListed(
  listed: readonly ListedExercise[],
  given: OptimDemoInputs,
  context: OptimDemoContext,
): OptimExercise[] {
  const facts = gatherFacts(normalize(given), context);
  const slots = listed.flatMap(({ code, ...planned }, position) => {
    const exercise = facts.profiles.get(normalizeCode(code));
    const isCore = exercise?.primaryBucket === 'core';
    const slot = { position, core: isCore, starting: true, loadFallback: false, planned };
    return exercise ? { ...slot, scored: { exercise, score: 0 } } : [];
  });
  const exercises = prescribeExercises(slots, facts);
  prepareHeavyLifts(exercises, facts);
  return exercises;
}

/** Partners of a group have moved to each other. */
function countMuscleOrders(strength: readonly OptimExercise[]) {
  const orders = new Map<MuscleBucket | null, number>();
  for (const exercise of strength) {
    const order = (orders.get(exercise.primaryBucket) ?? 0) + 1;
    orders.set(exercise.primaryBucket, order);
    const { weightInsight } = exercise;
    if (weightInsight && weightInsight.params.order !== order) {
      exercise.weightInsight = atMuscleOrder(weightInsight, order);
    }
  }
}

function normalize(inputs: OptimDemoInputs): OptimDemoInputs {
  const codes = (list: readonly string[]) => list.map(normalizeCode);
  return {
    ...inputs,
    availableEquipmentCodes: codes(inputs.availableEquipmentCodes),
    selectedCardioExerciseCodes: codes(inputs.selectedCardioExerciseCodes),
    startingExerciseCodes: codes(inputs.startingExerciseCodes),
    focusExerciseCodes: codes(inputs.focusExerciseCodes),
    excludedExerciseCodes: codes(inputs.excludedExerciseCodes),
  };
}

const plainSet: OptimSet = {
  setNumber: 1,
  setType: 'normal',
  reps: null,
  weightKg: null,
  durationSeconds: null,
  distanceMeters: null,
  restSeconds: 0,
  targetRpe: null,
  isAmrap: false,
};

const toStage = (
  { code, name, primaryBucket }: OptimExerciseProfile,
  phase: OptimExercise['phase'],
  set: Partial<OptimSet>,
): OptimExercise => ({
  code,
  name,
  phase,
  primaryBucket,
  sets: [{ ...plainSet, ...set }],
  groupId: null,
  groupType: null,
  maxEffort: false,
  isPinned: false,
  weightedBodyweight: false,
  lostWarmups: 0,
  trace: [],
  weightInsight: null,
});

function cardioStage(usable: readonly OptimExerciseProfile[], inputs: OptimDemoInputs): OptimExercise[] {
  const cardio = usable.filter((one) => one.isCardio && (one.isTimed || one.isDistance));
  const selected = cardio.filter(({ code }) => inputs.selectedCardioExerciseCodes.includes(code));
  const chosen = chooseCardioCandidate(selected.length > 0 ? selected : cardio, inputs.seed, 0);
  return chosen ? [toStage(chosen, 'cardio', { durationSeconds: MINUTES.cardio * 60 })] : [];
}

const STRETCH_SECONDS = 30;

function mobilityStage(
  usable: readonly OptimExerciseProfile[],
  stage: MobilityStage,
  buckets: readonly MuscleBucket[],
  seed: number,
  taken: ReadonlySet<string>,
): OptimExercise[] {
  const candidates = usable.filter(({ isMobility }) => isMobility);
  return selectMobilityRoutine(candidates, stage, MOBILITY_COUNT, buckets, seed, taken).map((one) =>
    toStage(one, stage, one.isTimed ? { durationSeconds: STRETCH_SECONDS } : { reps: 10 }),
  );
}
