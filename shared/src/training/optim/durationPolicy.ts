/*
 * Estimates how long a generated session takes and decides how it may change to fit the time asked
 * for. The estimates build on each other: projected minutes, then allowances for sets and
 * exercises, then long rests after last sets. Two predicates accept or refuse a candidate against
 * a base result, while the trimming and growing loops change sets step by step and measure again.
 * Results are copied, not changed in place. Once exercises change, the stored session estimate
 * must be dropped or recomputed, because the guided estimate prefers it to a new calculation.
 */
import { roundTo } from '../../units/numberText.ts';
import { groupBy } from '../../utils/groupBy.ts';
import { estimatedExerciseSeconds } from './estimateSeconds.ts';
import { calculateOptimExerciseCounts } from './positions.ts';
import type { OptimDemoInputs, OptimDemoResult, OptimExercise, OptimExperience, OptimSet } from './types.ts';

/** To take up the weight and put it down again. */
const SET_SECONDS = 10;
/** To go to the next exercise and make it ready. */
const TRANSITION_SECONDS = 30;
/** Above this share of its time, the strength stage is full. */
const FULL = 0.92;
const MOST_ADDED = 4;
/**
 * Used for bodyweight sessions, and also where circuits are enabled but the result holds none.
 */
const ADDED_WITHOUT_EQUIPMENT = 3;

const isStrength = ({ phase }: OptimExercise) => phase === 'strength' || phase === 'core';
const others = ({ exercises }: OptimDemoResult) => exercises.filter((exercise) => !isStrength(exercise));
const inPhase = ({ exercises }: OptimDemoResult, phase: OptimExercise['phase']) =>
  exercises.filter((exercise) => exercise.phase === phase);
const normalSets = ({ sets }: OptimExercise) => sets.filter(({ setType }) => setType === 'normal').length;
const sum = (values: readonly number[]) => values.reduce((total, one) => total + one, 0);

/**
 * Seconds beyond the projected time. Warm-up sets count like work sets, but only those of strength
 * and core; the transition counts for exercises of every phase. Four strength exercises of three
 * sets each give 12 × 10 + 4 × 30 = 240 seconds, so 4 minutes.
 */
const allowances = (exercises: readonly OptimExercise[]) =>
  SET_SECONDS * sum(exercises.filter(isStrength).map(({ sets }) => sets.length)) +
  TRANSITION_SECONDS * exercises.length;

/** The minutes of a session with what lies between its sets and exercises. */
export function estimateOptimSessionMinutes({ durationEstimate, exercises }: OptimDemoResult): number | null {
  const projected = durationEstimate?.projectedMinutes;
  return projected === undefined ? null : roundTo(projected + allowances(exercises) / 60, 1);
}

/**
 * Adds the session minutes and their share of the requested minutes. It starts from
 * projectedMinutes, so calling it again does not add the allowances twice. Without an estimate, or
 * with no requested minutes to divide by, the same result comes back.
 */
export function withOptimSessionEstimate(result: OptimDemoResult): OptimDemoResult {
  const { durationEstimate } = result;
  const sessionProjectedMinutes = estimateOptimSessionMinutes(result);
  if (!durationEstimate || sessionProjectedMinutes === null || durationEstimate.requestedMinutes <= 0)
    return result;
  const sessionUtilization = roundTo(sessionProjectedMinutes / durationEstimate.requestedMinutes, 3);
  return {
    ...result,
    durationEstimate: { ...durationEstimate, sessionProjectedMinutes, sessionUtilization },
  };
}

/** With the rests after each exercise's last set, where timers run them to their end. */
export function estimateOptimGuidedSessionMinutes(result: OptimDemoResult): number | null {
  // A stored session estimate wins over a new calculation. It has to belong to the current
  // exercises, which is why withExercises drops it.
  const minutes = result.durationEstimate?.sessionProjectedMinutes ?? estimateOptimSessionMinutes(result);
  return minutes === null ? null : roundTo(minutes + finalRestExcess(result.exercises) / 60, 1);
}

/**
 * The type is part of the key, so a superset and a circuit with the same id stay apart. Null means
 * that the exercise stands alone.
 */
const groupKey = ({ groupId, groupType }: OptimExercise) =>
  groupId === null || groupType === null ? null : `${groupType}:${groupId}`;

/**
 * Seconds by which the rests after last sets exceed the transition that allowances has already
 * counted. Exercises in withoutFinalRest add nothing: the last one of each timed group, and the
 * last of the session unless it belongs to a timed group.
 */
function finalRestExcess(exercises: readonly OptimExercise[]): number {
  const timedMembers = new Set<OptimExercise>();
  const withoutFinalRest = new Set<OptimExercise>();
  for (const [key, members] of groupBy(exercises, groupKey)) {
    const isTimed = members.every(
      ({ sets }) => sets.length > 0 && sets.every((set) => set.durationSeconds !== null),
    );
    // Ungrouped exercises, groups of one and groups with any set lacking a duration get no group
    // treatment. The rest after each of their exercises counts, except after the very last of the
    // session.
    if (key === null || members.length < 2 || !isTimed) continue;
    for (const member of members) timedMembers.add(member);
    const mostSets = Math.max(...members.map(({ sets }) => sets.length));
    // A circuit ends with its last member. In a superset with unequal sets, the last round holds
    // only the members with the most sets: with 3 and 2 sets the first member ends it, with 3 and
    // 3 the second.
    const last = key.startsWith('circuit')
      ? members.at(-1)
      : members.findLast(({ sets }) => sets.length === mostSets);
    if (last) withoutFinalRest.add(last);
  }
  const last = exercises.at(-1);
  if (last && !timedMembers.has(last)) withoutFinalRest.add(last);
  // A last rest of 120 seconds adds 90, one of 20 adds nothing. The lower bound keeps a short rest
  // from making the session shorter.
  return sum(
    exercises
      .filter((exercise) => !withoutFinalRest.has(exercise))
      .map(({ sets }) => Math.max((sets.at(-1)?.restSeconds ?? 0) - TRANSITION_SECONDS, 0)),
  );
}

/** How full the strength stage is, from 0 to 1. */
function strengthUtilization(result: OptimDemoResult): number | null {
  const budgetMinutes = result.durationEstimate?.strengthBudgetMinutes ?? 0;
  if (budgetMinutes <= 0) return null;
  // With nothing but strength and core, the whole session is measured against the requested
  // minutes. Otherwise only the strength and core exercises are measured, against their own
  // budget, so that cardio or mobility does not make the stage look full.
  if (result.exercises.every(isStrength)) {
    return withOptimSessionEstimate(result).durationEstimate?.sessionUtilization ?? null;
  }
  const strength = result.exercises.filter(isStrength);
  const seconds = sum(strength.map(estimatedExerciseSeconds)) + allowances(strength);
  return roundTo(seconds / (budgetMinutes * 60), 3);
}

export const optimResultHasGroup = ({ exercises }: OptimDemoResult, type: 'superset' | 'circuit') =>
  exercises.some(({ groupId, groupType }) => groupId !== null && groupType === type);

/** How many strength exercises to try when a session leaves time over. */
export function optimDurationFillCounts(inputs: OptimDemoInputs, result: OptimDemoResult): number[] {
  // Null means that there is no strength budget or no estimate to measure by, and then nothing is
  // tried. The same holds where the person fixed a count or trains for competition.
  const utilization = strengthUtilization(result);
  const isCounted = inputs.nonCoreCountOverride !== null || inputs.coreCountOverride !== null;
  const isCompetition = inputs.goal === 'powerlifting' || inputs.goal === 'olympic';
  if (isCounted || isCompetition || utilization === null || utilization >= FULL) return [];
  const isPlain = !inputs.bodyweightOnly && !inputs.circuitsEnabled;
  const isCircuit = inputs.circuitsEnabled && optimResultHasGroup(result, 'circuit');
  // One more exercise for each started half hour, from 1 to 4: 45 minutes give 2, 150 minutes
  // would give 5 and are held at 4.
  const step =
    isPlain || isCircuit
      ? Math.min(MOST_ADDED, Math.max(1, Math.ceil(inputs.durationMinutes / 30)))
      : ADDED_WITHOUT_EQUIPMENT;
  const { requestedNonCore } = result.counts;
  // No more than the ranked non-core candidates can supply, and no more than the automatic limit
  // where one is set.
  const most = Math.min(
    result.rankedCandidates.filter(({ isCore }) => !isCore).length,
    requestedNonCore + step,
    inputs.automaticStrengthExerciseLimit ?? Number.POSITIVE_INFINITY,
  );
  // Counts in rising order, without the present one. With 5 requested and a step of 2 this gives 6
  // and 7; with a limit of 6 only 6; with a limit of 5 or less the list is empty.
  return Array.from(
    { length: Math.max(0, most - requestedNonCore) },
    (_, index) => requestedNonCore + index + 1,
  );
}

/** All work, without what leads up to it. */
export const optimWorkingSetCount = ({ exercises }: OptimDemoResult) => sum(exercises.map(normalSets));

/**
 * Compares by content, and order matters, both of list entries and of object keys.
 */
const isSame = (a: unknown, b: unknown) => JSON.stringify(a) === JSON.stringify(b);
const codesOf = (exercises: readonly OptimExercise[]) => exercises.map(({ code }) => code);

/** The candidate fills the time better, and takes nothing away that the person was to get. */
export function isOptimDurationFillImprovement(
  base: OptimDemoResult,
  candidate: OptimDemoResult,
  targetMinutes: number,
): boolean {
  const [before, after] = [
    estimateOptimGuidedSessionMinutes(base),
    estimateOptimGuidedSessionMinutes(candidate),
  ];
  const projected = [base, candidate].map((one) => one.durationEstimate?.projectedMinutes ?? null);
  const [projectedBefore, projectedAfter] = projected;
  if (before === null || after === null || projectedBefore == null || projectedAfter == null) return false;
  // The candidate may reach the target but not pass it. For 60 minutes, going from 50 to 58 is
  // closer, while 61 is refused although it lies nearer.
  const isCloser =
    after <= targetMinutes && Math.abs(targetMinutes - after) < Math.abs(targetMinutes - before);
  // The projected time must grow as well, so a gain that comes only from allowances or last rests
  // does not count.
  if (!isCloser || projectedAfter <= projectedBefore) return false;

  const { counts, exercises } = candidate;
  const isComplete =
    counts.generatedStrength >= counts.requestedNonCore &&
    // Where nobody may lie down, there is less for the core than was asked for.
    counts.generatedCore >= Math.min(counts.requestedCore, base.counts.generatedCore) &&
    optimWorkingSetCount(candidate) > optimWorkingSetCount(base) &&
    new Set(codesOf(exercises)).size === exercises.length;
  // What surrounds the strength stage must keep its phases, order and sets. Only cardio must also
  // keep its exercise; in the other phases a different one may take the place.
  const stage = ({ phase, sets, code }: OptimExercise) => ({
    phase,
    sets,
    ...(phase === 'cardio' && { code }),
  });
  const isSameAround = isSame(others(base).map(stage), others(candidate).map(stage));
  const [coreBefore, coreAfter] = [inPhase(base, 'core'), inPhase(candidate, 'core')];
  const keepsCore =
    coreAfter.length >= coreBefore.length &&
    sum(coreAfter.map(normalSets)) >= sum(coreBefore.map(normalSets));
  const keepsGroups = (['superset', 'circuit'] as const).every(
    (type) => !optimResultHasGroup(base, type) || optimResultHasGroup(candidate, type),
  );
  return isComplete && isSameAround && keepsCore && keepsGroups && keepsProtected(base, candidate);
}

/** The main lifts, those that the person pinned and those of full effort stay as they were, if not at the same place. */
function keepsProtected(base: OptimDemoResult, candidate: OptimDemoResult): boolean {
  // The index is the place within the strength phase of the base, so the first two lifts are
  // protected even when they are neither pinned nor of full effort.
  const isProtected = (exercise: OptimExercise, index: number) =>
    index < 2 || exercise.maxEffort || exercise.isPinned;
  const kept = inPhase(base, 'strength').filter(isProtected);
  const after = inPhase(candidate, 'strength');
  const places = kept.map(({ code }) => after.findIndex((one) => one.code === code));
  return (
    places.every((place) => place >= 0) &&
    kept.every((exercise, index) => {
      // Found by code, so the lift may have moved. It may lose up to two work sets but must have
      // at least two: 5 may become 3, and 3 may become 2.
      const now = after[places[index] ?? -1];
      return (
        now !== undefined &&
        now.maxEffort === exercise.maxEffort &&
        normalSets(now) >= Math.max(2, normalSets(exercise) - 2) &&
        signature(candidate, now) === signature(base, exercise)
      );
    })
  );
}

/**
 * Describes how an exercise is grouped, for comparison between two results. The group id is left
 * out, since only the type and the members in their order need to match.
 */
function signature({ exercises }: OptimDemoResult, exercise: OptimExercise): string {
  const key = groupKey(exercise);
  if (key === null) return 'ungrouped';
  // With more exercises, others may go round together.
  if (exercise.groupType === 'circuit') return 'circuit';
  return `${exercise.groupType}:${codesOf(exercises.filter((one) => groupKey(one) === key)).join('|')}`;
}

/** One more core exercise, where a little less time would have brought it: 46 minutes give one, 45 give two. */
export function resolveOptimCoreRestoreTarget(
  inputs: OptimDemoInputs,
  result: OptimDemoResult,
): number | null {
  const budgetMinutes = result.durationEstimate?.strengthBudgetMinutes ?? 0;
  if (inputs.nonCoreCountOverride !== null || inputs.coreCountOverride !== null || budgetMinutes <= 0)
    return null;
  const { computedNonCore, computedCore } = result.counts;
  // Tries every whole minute below the budget and keeps those that give the same number of
  // non-core exercises. With a budget of 46 these are minutes 0 to 45.
  const cores = Array.from({ length: Math.ceil(budgetMinutes) }, (_, minutes) =>
    calculateOptimExerciseCounts(minutes, inputs.goal),
  )
    .filter(({ nonCore }) => nonCore === computedNonCore)
    .map(({ core }) => core);
  // One more at most, even if a shorter budget would have brought several. The leading 0 keeps
  // Math.max from returning -Infinity when no minute matches.
  return Math.max(0, ...cores) > computedCore ? computedCore + 1 : null;
}

/**
 * Stricter than the check for filling time: the candidate must be the base with exactly one core
 * exercise added at the end of the core phase. Strength exercises keep their codes, order and
 * groups, and everything outside strength and core stays identical.
 */
export function isOptimCoreRestoreImprovement(
  base: OptimDemoResult,
  candidate: OptimDemoResult,
  targetMinutes: number,
): boolean {
  const guided = estimateOptimGuidedSessionMinutes(candidate);
  const projectedBefore = base.durationEstimate?.projectedMinutes;
  const projectedAfter = candidate.durationEstimate?.projectedMinutes;
  if (
    guided === null ||
    guided > targetMinutes ||
    projectedBefore === undefined ||
    projectedAfter === undefined
  ) {
    return false;
  }
  const [strengthBefore, strengthAfter] = [inPhase(base, 'strength'), inPhase(candidate, 'strength')];
  const [coreBefore, coreAfter] = [inPhase(base, 'core'), inPhase(candidate, 'core')];
  const added = coreAfter.at(-1);
  // One work set may go, but at least two must be there: 4 may become 3, while 2 must stay 2.
  const keepsSets = (before: OptimExercise, after: OptimExercise | undefined) =>
    after !== undefined &&
    after.maxEffort === before.maxEffort &&
    normalSets(after) >= Math.max(2, normalSets(before) - 1);
  const keepsGroup = (before: OptimExercise, after: OptimExercise | undefined) =>
    after !== undefined && before.groupId === after.groupId && before.groupType === after.groupType;
  // The one permitted change of grouping: a core exercise that stood alone may now form a pair
  // with the added one, and with nothing else.
  const isPairedWithNew = (before: OptimExercise, after: OptimExercise | undefined) => {
    const key = after ? groupKey(after) : null;
    const members = candidate.exercises.filter((one) => key !== null && groupKey(one) === key);
    return (
      groupKey(before) === null && members.length === 2 && added !== undefined && members.includes(added)
    );
  };
  return (
    projectedAfter > projectedBefore &&
    optimWorkingSetCount(candidate) > optimWorkingSetCount(base) &&
    isSame(codesOf(strengthBefore), codesOf(strengthAfter)) &&
    coreAfter.length === coreBefore.length + 1 &&
    isSame(codesOf(coreBefore), codesOf(coreAfter.slice(0, -1))) &&
    isSame(others(base), others(candidate)) &&
    strengthBefore.every(
      (one, index) => keepsSets(one, strengthAfter[index]) && keepsGroup(one, strengthAfter[index]),
    ) &&
    coreBefore.every((one, index) => {
      const after = coreAfter[index];
      return keepsSets(one, after) && (keepsGroup(one, after) || isPairedWithNew(one, after));
    })
  );
}

/** Takes warm-up sets out, the last first, while the session is longer than was asked for. */
export function trimOptimWarmupsToSessionTarget(result: OptimDemoResult): OptimDemoResult {
  const target = result.durationEstimate?.requestedMinutes;
  let trimmed = result;
  for (;;) {
    const minutes = estimateOptimGuidedSessionMinutes(trimmed);
    // Searches from the end, so the warm-ups of the first exercises last longest. Within the
    // chosen exercise its first warm-up set goes.
    const place = trimmed.exercises.findLastIndex(({ sets }) =>
      sets.some(({ setType }) => setType === 'warmup'),
    );
    if (target === undefined || minutes === null || minutes <= target || place < 0) return trimmed;
    // The stored session estimate is gone after this step, so the next pass measures the shorter
    // session anew.
    trimmed = withoutFirst(trimmed, place, 'warmup');
  }
}

/** Fewer would hardly train. */
const LEAST_KEPT_SETS = 3;

/** Takes work sets from the exercises with the most, while the session is longer than it may be. */
export function trimOptimSetsToSession(result: OptimDemoResult, mostMinutes: number): OptimDemoResult {
  let trimmed = result;
  for (;;) {
    const minutes = estimateOptimGuidedSessionMinutes(trimmed);
    // In a group all have as many.
    const counts = trimmed.exercises.map((one) => (groupKey(one) === null ? normalSets(one) : 0));
    // Grouped exercises count as 0 and are never chosen, because taking a set from one member
    // would make the group uneven.
    const most = Math.max(0, ...counts);
    if (minutes === null || minutes <= mostMinutes || most <= LEAST_KEPT_SETS) return trimmed;
    // Among equals the last exercise gives up a set first. Work sets of 5, 4 and 5 become 5, 4, 4
    // and then 4, 4, 4.
    trimmed = withOptimSessionEstimate(withoutFirst(trimmed, counts.lastIndexOf(most), 'normal'));
  }
}

/** More of one exercise would only tire. */
const MOST_SETS = { leading: 5, strength: 4, core: 3 } as const;
/** The lifts that the session is made for. */
const LEADING = 2;

/** Takes sets from what follows the leading lifts, while the session is longer than was asked for. */
export function trimOptimAccessoriesToSession(result: OptimDemoResult): OptimDemoResult {
  const target = result.durationEstimate?.requestedMinutes;
  let trimmed = result;
  for (;;) {
    const minutes = estimateOptimGuidedSessionMinutes(trimmed);
    // Worked out anew in each pass, since the check below compares objects and a trimmed exercise
    // is a new object. Core counts here too, if it stands among the first two.
    const leading = trimmed.exercises.filter(isStrength).slice(0, LEADING);
    const counts = trimmed.exercises.map((one) =>
      isStrength(one) && !leading.includes(one) && groupKey(one) === null ? normalSets(one) : 0,
    );
    const most = Math.max(0, ...counts);
    // Goes down to two work sets, one fewer than trimOptimSetsToSession leaves.
    if (target === undefined || minutes === null || minutes <= target || most <= 2) return trimmed;
    trimmed = withoutFirst(trimmed, counts.lastIndexOf(most), 'normal');
  }
}

/** After so many hard sets, further ones only make a part of the body sore. */
const MOST_FOR_PART: Readonly<Record<OptimExperience, number>> = {
  beginner: 14,
  intermediate: 18,
  advanced: 22,
};
/** And after so many in all, the last ones are done badly. Those of a circuit are lighter. */
const MOST_IN_ALL: typeof MOST_FOR_PART = { beginner: 24, intermediate: 27, advanced: 30 };

/**
 * Fills what is left of the time with further work sets: those of the exercises with the fewest first. Where a part of the
 * body has had enough, with longer rests.
 */
export function growOptimSetsToSession(
  result: OptimDemoResult,
  { durationMinutes: targetMinutes, experience }: Pick<OptimDemoInputs, 'durationMinutes' | 'experience'>,
): OptimDemoResult {
  let grown = result;
  // Keys of exercises or groups whose next set did not fit. They are not tried again, since the
  // session only gets longer from here.
  const full = new Set<string>();
  const setsOf = (exercises: readonly OptimExercise[]) => sum(exercises.map(normalSets));
  // Reads the current state of grown, so the sums rise with every accepted set. The sum for a body
  // part includes grouped exercises, the sum over all leaves them out. An intermediate with 17
  // sets for a part may get another, with 18 not. Core exercises are never held back by this.
  const hadEnough = ({ phase, primaryBucket }: OptimExercise) => {
    const all = inPhase(grown, 'strength');
    const ofPart = all.filter((one) => one.primaryBucket === primaryBucket);
    const straight = all.filter((one) => groupKey(one) === null);
    const isMuch = setsOf(ofPart) >= MOST_FOR_PART[experience] || setsOf(straight) >= MOST_IN_ALL[experience];
    return phase === 'strength' && isMuch;
  };
  for (;;) {
    const growing = grown.exercises.filter(isStrength).filter((one, place) => {
      // Place counts strength and core together, but a core exercise keeps its own limit of 3 even
      // in one of the leading places.
      const most = MOST_SETS[one.phase === 'core' ? 'core' : place < LEADING ? 'leading' : 'strength'];
      return normalSets(one) < most && !full.has(growKey(one)) && !hadEnough(one);
    });
    // The sort is stable, so among equals the earlier exercise grows first.
    const [next] = growing.toSorted((a, b) => normalSets(a) - normalSets(b));
    // Longer rests come only when no exercise can grow and at least one is held back by its body
    // part or the total.
    if (!next) return grown.exercises.some(hadEnough) ? restLonger(grown, targetMinutes) : grown;
    const key = growKey(next);
    const candidate = withOptimSessionEstimate(
      withExercises(
        grown,
        grown.exercises.map((one) => (growKey(one) === key ? withOneMore(one) : one)),
      ),
    );
    // A missing estimate counts as too long, so a result that cannot be measured is not grown.
    if ((estimateOptimGuidedSessionMinutes(candidate) ?? Infinity) <= targetMinutes) grown = candidate;
    else full.add(key);
  }
}

/**
 * Must run from largest to smallest, because restLonger takes the first share that fits.
 */
const LONGER = [1.5, 1.4, 1.3, 1.2, 1.1];
const LONGEST_REST_SECONDS = 240;

function restLonger(result: OptimDemoResult, targetMinutes: number): OptimDemoResult {
  const candidates = LONGER.map((share) => {
    const longer = (set: OptimSet) => {
      // Rounded to steps of 5 seconds: 90 seconds become 135 at 1.5 and 100 at 1.1.
      const seconds = Math.min(LONGEST_REST_SECONDS, 5 * Math.round((share * set.restSeconds) / 5));
      // The cap limits only the lengthening. A rest of 300 seconds stays at 300 and is not cut to
      // 240.
      return set.setType === 'normal' ? { ...set, restSeconds: Math.max(set.restSeconds, seconds) } : set;
    };
    const exercises = result.exercises.map((one) =>
      one.phase === 'strength' && groupKey(one) === null ? { ...one, sets: one.sets.map(longer) } : one,
    );
    return withOptimSessionEstimate(withExercises(result, exercises));
  });
  const fits = (one: OptimDemoResult) =>
    (estimateOptimGuidedSessionMinutes(one) ?? Infinity) <= targetMinutes;
  // If even the smallest share runs over the target, the rests stay as they were.
  return candidates.find(fits) ?? result;
}

/** In a group all have as many. */
const growKey = (exercise: OptimExercise) => groupKey(exercise) ?? exercise.code;

/**
 * The new set repeats the last one in everything but its number.
 */
const withOneMore = (exercise: OptimExercise): OptimExercise => {
  const last = exercise.sets.at(-1);
  return last
    ? { ...exercise, sets: [...exercise.sets, { ...last, setNumber: exercise.sets.length + 1 }] }
    : exercise;
};

/**
 * The exercise at this place must hold a set of the given type. Otherwise findIndex gives -1, and
 * toSpliced would remove the last set, whatever its type.
 */
function withoutFirst(result: OptimDemoResult, place: number, type: OptimSet['setType']): OptimDemoResult {
  const exercises = result.exercises.map((exercise, index) => {
    if (index !== place) return exercise;
    const first = exercise.sets.findIndex(({ setType }) => setType === type);
    // Numbers run from 1 without a gap after the removal.
    const sets = exercise.sets.toSpliced(first, 1).map((set, at) => ({ ...set, setNumber: at + 1 }));
    const lostWarmups = exercise.lostWarmups + (type === 'warmup' ? 1 : 0);
    return { ...exercise, sets, lostWarmups };
  });
  return withExercises(result, exercises);
}

/**
 * Every change of sets goes through here, so that projectedMinutes matches the new exercises. The
 * estimate is rebuilt from three fields and the session figures are left out; if they were carried
 * over, the loops would keep reading the old length and not notice their own changes.
 */
function withExercises(result: OptimDemoResult, exercises: OptimExercise[]): OptimDemoResult {
  const projectedMinutes = roundTo(sum(exercises.map(estimatedExerciseSeconds)) / 60, 1);
  const { durationEstimate } = result;
  return {
    ...result,
    exercises,
    durationEstimate: durationEstimate && {
      requestedMinutes: durationEstimate.requestedMinutes,
      strengthBudgetMinutes: durationEstimate.strengthBudgetMinutes,
      projectedMinutes,
    },
  };
}
