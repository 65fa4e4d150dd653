import { clamp } from '../../utils/clamp.ts';
import {
  estimateOptimGuidedSessionMinutes,
  growOptimSetsToSession,
  isOptimCoreRestoreImprovement,
  isOptimDurationFillImprovement,
  optimDurationFillCounts,
  optimResultHasGroup,
  optimWorkingSetCount,
  resolveOptimCoreRestoreTarget,
  trimOptimAccessoriesToSession,
  trimOptimSetsToSession,
  trimOptimWarmupsToSessionTarget,
  withOptimSessionEstimate,
} from './durationPolicy.ts';
import { isAfterBreak } from './comeback.ts';
import type { Workout } from '../workout/Workout.ts';
import { getRecoveryDecay } from './history.ts';
import { isForOnePart, MOST_FOR_ONE_PART } from './positions.ts';
import { generateOptimDemo, MOST_STRAIGHT } from './generateOptimDemo.ts';
import type { OptimDemoContext, OptimDemoInputs, OptimDemoResult, OptimSplit } from './types.ts';

export type OptimGrouping = 'straight' | 'supersets' | 'circuits';

/** Where a generated workout could not do what was asked for. */
export type OptimWorkoutNotice =
  | 'circuitFallback'
  | 'circuitLoadsGuided'
  | 'circuitLoadsOpen'
  | 'supersetUnavailable'
  | 'cardioOmitted'
  | 'cooldownOmitted'
  | 'durationOverrun'
  | 'durationShortfall'
  | 'easingIn';

type GroupType = 'superset' | 'circuit';

/** Without any training of late all muscles are rested, so the whole body is trained. */
export const resolveOptimUserSplit = (split: OptimSplit, historyCount: number): OptimSplit =>
  split === 'fresh' && historyCount === 0 ? 'fullBody' : split;

const isStillFelt = ({ workoutLogEndedAt }: Workout, nowMs: number) =>
  getRecoveryDecay(nowMs - Date.parse(workoutLogEndedAt ?? '')) > 0;

const ceilingMinutes = (minutes: number) => minutes + Math.max(1, minutes * 0.02);

export const shouldUseStraightSetFallback = (grouping: OptimGrouping, result: OptimDemoResult) =>
  grouping === 'circuits' && !optimResultHasGroup(result, 'circuit');

interface NoticeFacts {
  result: OptimDemoResult;
  grouping: OptimGrouping;
  circuitFallback: boolean;
  cardioRequested: boolean;
  cooldownRequested: boolean;
}

export function classifyOptimWorkoutNotices(facts: NoticeFacts): OptimWorkoutNotice[] {
  const { result, grouping, circuitFallback, cardioRequested, cooldownRequested } = facts;
  const notices: OptimWorkoutNotice[] = [];
  const has = (phase: string) => result.exercises.some((exercise) => exercise.phase === phase);
  if (grouping === 'circuits') {
    const isLoaded = result.exercises.some(
      ({ groupId, groupType, sets }) =>
        groupId !== null &&
        groupType === 'circuit' &&
        sets.some((set) => set.setType === 'normal' && set.weightKg !== null),
    );
    const isMissing = circuitFallback || !optimResultHasGroup(result, 'circuit');
    notices.push(isMissing ? 'circuitFallback' : isLoaded ? 'circuitLoadsGuided' : 'circuitLoadsOpen');
  }
  if (grouping === 'supersets' && !optimResultHasGroup(result, 'superset'))
    notices.push('supersetUnavailable');
  if (cardioRequested && !has('cardio')) notices.push('cardioOmitted');
  if (cooldownRequested && !has('mobilityCooldown')) notices.push('cooldownOmitted');
  const minutes = estimateOptimGuidedSessionMinutes(result);
  const requested = result.durationEstimate?.requestedMinutes;
  if (result.exercises.length > 0 && requested !== undefined && minutes !== null) {
    if (minutes > ceilingMinutes(requested)) notices.push('durationOverrun');
    else if (minutes / requested < 0.75) notices.push('durationShortfall');
  }
  return notices;
}

/** What holds for people's own workouts. Who asked for groups gets some, and who rates their sets is believed. */
const USER_RULES: Partial<OptimDemoInputs> = {
  supersetStationSharingEnabled: true,
  groupPartnerReorderEnabled: true,
  corePhasePairGroupingEnabled: true,
  inferredAccessoryPairGroupingEnabled: true,
  circuitLoadGuidanceEnabled: true,
  generalAccessoryCircuitGroupingEnabled: true,
  bodyweightCircuitPatternGroupingEnabled: true,
  volumeAwareRecoveryEnabled: true,
  rpeAwareEffort: true,
};

/** Three sets of six exercises train more than one set of each of eighteen. */
const MOST_EXERCISES = 12;

/** The workout that a person gets, and what they should know about it. */
export function generateOptimUserWorkout(
  given: OptimDemoInputs,
  context: OptimDemoContext,
  grouping: OptimGrouping,
): { result: OptimDemoResult; notices: OptimWorkoutNotice[] } {
  const nowMs = Date.parse(given.generationDateIso);
  const isBack = isAfterBreak(context.completedWorkouts, nowMs);
  const felt = context.completedWorkouts.filter((workout) => isStillFelt(workout, nowMs));
  // What is done without equipment tires no part of the body for days.
  const split = resolveOptimUserSplit(given.split, isBack || given.bodyweightOnly ? 0 : felt.length);
  const most = isForOnePart({ ...given, split }) ? MOST_FOR_ONE_PART : MOST_EXERCISES;
  const automaticStrengthExerciseLimit =
    grouping === 'straight'
      ? clamp(
          Math.round(given.durationMinutes / 6.5),
          split === 'fullBody' ? 3 : 5,
          Math.min(most, MOST_STRAIGHT),
        )
      : most;
  const wanted: OptimDemoInputs = { ...USER_RULES, automaticStrengthExerciseLimit, ...given, split };
  const type = grouping === 'supersets' ? 'superset' : grouping === 'circuits' ? 'circuit' : null;
  const { inputs, result: first } = leadUpToLifts(wanted, context);
  const grouped = (type && restoreCoreForGrouping(inputs, context, type, first)) ?? first;
  const circuitFallback = shouldUseStraightSetFallback(grouping, grouped);
  const usedInputs = circuitFallback ? { ...inputs, circuitsEnabled: false } : inputs;
  const base = circuitFallback ? generate(usedInputs, context) : grouped;
  // After a break, time is filled with other parts of the body, not with more for the same.
  const filled = isBack && isForOnePart({ ...given, split }) ? base : fillTime(usedInputs, context, base);
  const trimmed = trimOptimSetsToSession(filled, ceilingMinutes(inputs.durationMinutes));
  const result = isBack ? trimmed : growOptimSetsToSession(trimmed, inputs);
  const notices = classifyOptimWorkoutNotices({
    result,
    grouping,
    circuitFallback,
    cardioRequested: inputs.cardioEnabled,
    cooldownRequested: inputs.mobilityCooldownEnabled,
  });
  if (!isBack) return { result, notices };
  return { result, notices: ['easingIn', ...notices.filter((notice) => notice !== 'durationShortfall')] };
}

const fitWarmups = (result: OptimDemoResult) =>
  withOptimSessionEstimate(trimOptimWarmupsToSessionTarget(result));

const generate = (inputs: OptimDemoInputs, context: OptimDemoContext) =>
  fitWarmups(generateOptimDemo(inputs, context));

const LEAST_EXERCISES = 2;
/** Legs, a press and a pull are the whole body. */
const LEAST_FOR_WHOLE_BODY = 3;
const hasColdLift = ({ exercises }: OptimDemoResult) => exercises.some(({ lostWarmups }) => lostWarmups > 0);

/**
 * The heavy lifts come first and keep their warm-up sets. Where those have no time, later exercises lose sets, and then the
 * last of them goes. Of what was asked for by name all stays, and so do legs, a press and a pull for the whole body: the
 * core makes room, and the lifts lose sets themselves.
 */
function leadUpToLifts(wanted: OptimDemoInputs, context: OptimDemoContext) {
  const generate = (inputs: OptimDemoInputs) =>
    fitWarmups(trimOptimAccessoriesToSession(generateOptimDemo(inputs, context)));
  let inputs = wanted;
  let result = generate(inputs);
  const isWholeBody = wanted.split === 'fullBody' && wanted.selectedMuscleBuckets.length === 0;
  const least = Math.max(
    isWholeBody ? LEAST_FOR_WHOLE_BODY : LEAST_EXERCISES,
    wanted.startingExerciseCodes.length,
  );
  while (hasColdLift(result) && result.counts.requestedNonCore > least) {
    inputs = { ...wanted, nonCoreCountOverride: result.counts.requestedNonCore - 1 };
    result = generate(inputs);
  }
  while (least > LEAST_EXERCISES && hasColdLift(result) && result.counts.requestedCore > 0) {
    inputs = { ...inputs, coreCountOverride: result.counts.requestedCore - 1 };
    result = generate(inputs);
  }
  for (const mostSets of isWholeBody ? [3, 2] : []) {
    if (!hasColdLift(result)) break;
    inputs = { ...inputs, mostSets };
    result = generate(inputs);
  }
  return { inputs, result };
}

/** Takes the fullest of the larger workouts that still fit, then a further core exercise where there is time. */
function fillTime(
  inputs: OptimDemoInputs,
  context: OptimDemoContext,
  first: OptimDemoResult,
): OptimDemoResult {
  let best = first;
  for (const nonCoreCountOverride of optimDurationFillCounts(inputs, first)) {
    const candidate = generate(
      { ...inputs, nonCoreCountOverride, coreCountOverride: first.counts.requestedCore },
      context,
    );
    const isColder = hasColdLift(candidate) && !hasColdLift(best);
    if (!isColder && isOptimDurationFillImprovement(best, candidate, inputs.durationMinutes))
      best = candidate;
  }
  const coreCountOverride = resolveOptimCoreRestoreTarget(inputs, best);
  if (coreCountOverride === null) return best;
  const nonCoreCountOverride = best.counts.requestedNonCore;
  const candidate = generate({ ...inputs, nonCoreCountOverride, coreCountOverride }, context);
  const isColder = hasColdLift(candidate) && !hasColdLift(best);
  return !isColder && isOptimCoreRestoreImprovement(best, candidate, inputs.durationMinutes)
    ? candidate
    : best;
}

/** Tries one more core exercise, where that lets the groups form that were asked for. */
function restoreCoreForGrouping(
  inputs: OptimDemoInputs,
  context: OptimDemoContext,
  type: GroupType,
  result: OptimDemoResult,
): OptimDemoResult | null {
  const { generatedCore } = result.counts;
  if (generatedCore < 1 || inputs.coreCountOverride !== null || optimResultHasGroup(result, type))
    return null;
  const candidate = generate({ ...inputs, coreCountOverride: generatedCore + 1 }, context);
  const minutes = estimateOptimGuidedSessionMinutes(candidate);
  const strengthCodes = ({ exercises }: OptimDemoResult) =>
    exercises.flatMap(({ phase, code }) => (phase === 'strength' ? code : [])).join();
  const isRefused =
    !optimResultHasGroup(candidate, type) ||
    (minutes !== null && minutes > ceilingMinutes(inputs.durationMinutes)) ||
    strengthCodes(candidate) !== strengthCodes(result) ||
    optimWorkingSetCount(candidate) < optimWorkingSetCount(result);
  if (isRefused) return null;
  const event = `Product grouping policy added one core movement so the requested ${type} mode could actually form; the duration ceiling, every strength lift, and total working sets were preserved.`;
  return { ...candidate, events: [...candidate.events, event] };
}
