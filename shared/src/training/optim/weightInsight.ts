/*
 * Finds the reason why a suggested load differs from the last one and puts it into a sentence.
 * `buildWeightInsight` picks a first reason from the multipliers and the exercise order.
 * `explainByReps` then holds it against the actual change in load and replaces it where the two
 * disagree, and `atMuscleOrder` updates it when the exercise moves. Each of them renders the
 * message anew when it changes the reason or its numbers, so that code and sentence stay together.
 * `getMuscleTrendMultiplier` stands apart and turns progress in related exercises into a bounded
 * factor.
 */
import { type Phrase, phrase } from '../../localization/phrase.ts';
import { clamp } from '../../utils/clamp.ts';
import type { LiftedSet } from './smoothing.ts';

/**
 * The three about repetitions and reserve need two sets to compare, so `findReason` doesn't give
 * them; they come from `findRepsReason`.
 */
export type WeightInsightReason =
  | 'earned_increase'
  | 'sibling_transfer_up'
  | 'easing_back_in'
  | 'fresh_muscle_earlier'
  | 'later_in_session'
  | 'order_neutral_progression'
  | 'fewer_reps'
  | 'more_reps'
  | 'more_in_reserve'
  | 'baseline';

export interface WeightInsightParams {
  muscleGroup?: Phrase | null;
  /** Which of today's exercises for the muscle it is. */
  order?: number;
  lastOrder?: number | null;
  /**
   * Signed, in whole percent: a multiplier of 1.034 gives 3. The sentence drops the sign.
   */
  percent?: number;
  /**
   * This and the session count are carried along as data; no sentence uses them.
   */
  daysSinceLastTrained?: number | null;
  sessionsSinceLastTrained?: number | null;
}

/** Why a load differs from the last one. */
export interface WeightInsight {
  reasonCode: WeightInsightReason;
  params: WeightInsightParams;
  /** Null where there is nothing to explain. */
  message: Phrase | null;
}

export interface TrendInput {
  exerciseMaxKg: number;
  /** Other exercises for the same muscles. */
  siblings: readonly { baselineMaxKg: number; currentMaxKg: number; isVariant: boolean }[];
}

/** How much of the progress in other exercises is taken over. Strength carries over in part, and most between variants. */
const DEFAULT_TREND = {
  siblingRatioMin: 0.25,
  siblingRatioMax: 4,
  trendDamping: 0.35,
  variantTrendDamping: 0.6,
  trendMultiplierMin: 0.95,
  trendMultiplierMax: 1.08,
};

/**
 * Damps the median progress of the siblings and clamps it. Ratios of 1.1 and 1.2 have the median
 * 1.15, which gives 1 + 0.15 * 0.35 = 1.0525. With a variant among them it would be 1.09, which
 * the upper limit cuts to 1.08.
 */
export function getMuscleTrendMultiplier(
  { exerciseMaxKg, siblings }: TrendInput,
  config = DEFAULT_TREND,
): number {
  // A sibling counts only if its max lies between a quarter and four times this exercise's.
  // `isKnown` also drops the ratios that a max of zero would spoil.
  const comparable = siblings.filter(({ baselineMaxKg, currentMaxKg }) => {
    const ratio = currentMaxKg / exerciseMaxKg;
    const isKnown = baselineMaxKg > 0 && currentMaxKg > 0 && exerciseMaxKg > 0;
    return isKnown && ratio >= config.siblingRatioMin && ratio <= config.siblingRatioMax;
  });
  // 1 leaves a load as it is.
  if (comparable.length === 0) return 1;
  const ratios = comparable
    .map(({ baselineMaxKg, currentMaxKg }) => currentMaxKg / baselineMaxKg)
    .sort((a, b) => a - b);
  // Both middle places, so that their mean is the median: of four ratios they are 2 and 1, of
  // three both are 1.
  const upper = ratios[Math.floor(ratios.length / 2)] ?? 1;
  const lower = ratios[Math.floor((ratios.length - 1) / 2)] ?? 1;
  // One variant is enough to give the whole median the stronger factor, siblings that are none
  // included.
  const damping = comparable.some(({ isVariant }) => isVariant)
    ? config.variantTrendDamping
    : config.trendDamping;
  return clamp(1 + ((upper + lower) / 2 - 1) * damping, config.trendMultiplierMin, config.trendMultiplierMax);
}

export interface WeightInsightInput {
  muscleGroup?: Phrase | null;
  muscleOrder: number;
  lastMuscleOrder?: number | null;
  transferMultiplier: number;
  /** 1 when the person hasn't been away. */
  detrainingMultiplier: number;
  earnedIncrease: boolean;
  daysSinceLastTrained?: number | null;
  sessionsSinceLastTrained?: number | null;
}

export function buildWeightInsight(input: WeightInsightInput): WeightInsight {
  const { muscleGroup, muscleOrder, lastMuscleOrder, transferMultiplier } = input;
  const reasonCode = findReason(input);
  const params: WeightInsightParams = {
    muscleGroup: muscleGroup ?? null,
    order: muscleOrder,
    lastOrder: lastMuscleOrder ?? null,
    percent: Math.round((transferMultiplier - 1) * 100),
    daysSinceLastTrained: input.daysSinceLastTrained ?? null,
    sessionsSinceLastTrained: input.sessionsSinceLastTrained ?? null,
  };
  return { reasonCode, params, message: renderWeightInsight(reasonCode, params) };
}

/** Less of a difference is a matter of which weights there are. */
const NOTABLE = 0.04;
/** They hold for a load that has gone up. */
const HEAVIER: ReadonlySet<string> = new Set<WeightInsightReason>([
  'earned_increase',
  'sibling_transfer_up',
  'fresh_muscle_earlier',
]);
/** And these for one that hasn't. */
const NOT_HEAVIER: ReadonlySet<string> = new Set<WeightInsightReason>(['easing_back_in', 'later_in_session']);
/** The order of exercises changes a load by little. */
const BY_ORDER: ReadonlySet<string> = new Set<WeightInsightReason>([
  'fresh_muscle_earlier',
  'later_in_session',
  'order_neutral_progression',
]);

/** Keeps the reason if the load has changed as it says, and looks for one in the repetitions otherwise. */
export function explainByReps(insight: WeightInsight, last: LiftedSet, now: LiftedSet): WeightInsight {
  const change = now.loadKg / last.loadKg - 1;
  // From 50 kg to 52.5 kg is 0.05 and notable, to 51 kg is 0.02 and not.
  const isNotable = Math.abs(change) >= NOTABLE;
  const { reasonCode: found } = insight;
  // An unchanged load counts with the lighter ones, so a reason for more weight is dropped there
  // too.
  const isTrue = !(change > 0 ? NOT_HEAVIER : HEAVIER).has(found);
  // A reason without a message, such as the baseline, isn't kept, so a notable change still gets
  // its chance of an explanation. One about the order goes as well when the change is too big for
  // it.
  if (isTrue && insight.message && !(isNotable && BY_ORDER.has(found))) return insight;
  // A small change without a fitting reason ends as the baseline, which has no sentence.
  const reasonCode = isNotable ? findRepsReason(change, last, now) : 'baseline';
  return { ...insight, reasonCode, message: renderWeightInsight(reasonCode, insight.params) };
}

/** The same after the session's order has changed. */
export function atMuscleOrder(insight: WeightInsight, order: number): WeightInsight {
  const params = { ...insight.params, order };
  // "Lighter because it comes later" can't hold for the first exercise of the muscle, so nothing
  // is explained then.
  const isFirstNow = order === 1 && insight.reasonCode === 'later_in_session';
  const reasonCode = isFirstNow ? 'baseline' : insight.reasonCode;
  return { reasonCode, params, message: renderWeightInsight(reasonCode, params) };
}

function findRepsReason(change: number, last: LiftedSet, now: LiftedSet): WeightInsightReason {
  // Heavier for as many repetitions or more has no explanation in the repetitions.
  if (change > 0) return now.reps < last.reps ? 'fewer_reps' : 'baseline';
  // The caller asks only about notable changes, so the load is clearly lower here.
  return now.reps > last.reps ? 'more_reps' : 'more_in_reserve';
}

/**
 * The first match wins, so an earned increase hides all else, and the order of exercises is only
 * looked at when neither multiplier is more than 0.005 off in its direction.
 */
function findReason(input: WeightInsightInput): WeightInsightReason {
  const { muscleOrder, lastMuscleOrder, transferMultiplier, detrainingMultiplier } = input;
  if (input.earnedIncrease) return 'earned_increase';
  if (transferMultiplier > 1.005) return 'sibling_transfer_up';
  if (detrainingMultiplier < 0.995) return 'easing_back_in';
  // A missing or non-finite place becomes null, which equals no order below.
  const last = Number.isFinite(lastMuscleOrder ?? Number.NaN) ? lastMuscleOrder : null;
  // First today and third last time is "fresh"; first both times, or with no known last place, is
  // the baseline.
  if (muscleOrder <= 1) return last != null && muscleOrder < last ? 'fresh_muscle_earlier' : 'baseline';
  // Second both times is neutral. Second today after any other place, or an unknown one, counts as
  // later.
  return muscleOrder === last ? 'order_neutral_progression' : 'later_in_session';
}

/** The sentence for a reason, or null if there is none or it comes from a newer version. */
export function renderWeightInsight(
  reasonCode: string,
  { muscleGroup, order = 1, percent = 0 }: WeightInsightParams,
): Phrase | null {
  // Fills the gap in the sentence when no muscle group is known.
  const muscle = muscleGroup || phrase('this muscle');
  switch (reasonCode) {
    case 'earned_increase':
      return phrase('You earned a weight increase because you completed all your target reps last time.');
    case 'sibling_transfer_up':
      return phrase('Your other {muscle} exercises got stronger, so this starts {percent}% heavier.', {
        muscle,
        percent: Math.abs(percent),
      });
    case 'easing_back_in':
      return phrase('It has been a while since you trained {muscle}, so we are easing you back in.', {
        muscle,
      });
    case 'fresh_muscle_earlier':
      return phrase('Heavier because the muscle is fresh: this is {muscle} exercise #{order} today.', {
        muscle,
        order,
      });
    case 'later_in_session':
      return phrase('Slightly lighter than usual because this is {muscle} exercise #{order} today.', {
        muscle,
        order,
      });
    case 'order_neutral_progression':
      return phrase(
        'The small discount for not going first applied last time too, so it does not change your progression.',
      );
    case 'fewer_reps':
      return phrase('Heavier than last time, for fewer reps.');
    case 'more_reps':
      return phrase('Lighter than last time, for more reps.');
    case 'more_in_reserve':
      return phrase('Lighter than last time, so that each set ends before your limit.');
    default:
      return null;
  }
}
