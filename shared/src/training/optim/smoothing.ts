import { clamp } from '../../utils/clamp.ts';

const DAY_MS = 86_400_000;
export const dayIndexOf = (ms: number) => Math.floor(ms / DAY_MS);

export interface MaxObservation {
  dateMs: number;
  theoreticalMaxKg: number;
  completedAsPrescribed: boolean;
  /** What the plan of that day rested on. */
  recommendedTheoreticalMaxKg: number | null;
  actualRpeMeasured: boolean;
  heaviest?: LiftedSet;
  /** What every set reached, if all went as planned. */
  held?: LiftedSet | null;
  /** The last sets fell short of the first ones or of the plan, so nothing was left. */
  isSpent?: boolean;
}

export interface LiftedSet {
  loadKg: number;
  reps: number;
}

export interface RepObservation {
  dateMs: number;
  maxReps: number;
  recommendedMaxReps: number | null;
}

/** What is known of one exercise. */
export interface OptimHistoryEntry {
  readonly observations: readonly MaxObservation[];
  readonly repObservations: readonly RepObservation[];
  readonly lastUsedAtMs: number;
  /** The heaviest of the last time, as it was logged. */
  readonly lastWeightKg?: number | null;
  /** How long every set of the last time was held. */
  readonly lastSeconds?: number | null;
  readonly wasInCircuit?: boolean;
  /** Which of that day's exercises for the muscle it was. */
  readonly lastMuscleOrder: number;
}

/** Few workouts may hold a typing error, which a median shows up. */
const SHORT_HISTORY = { most: 5, capFactor: 1.2 };
/** How far above the plan's own max one good day may lift the next plan. */
const RECOMMENDATION_CAP = 1.05;
const CATCH_UP_CAP = 1.25;
/** After a day done as planned, the next one asks for a little more: a repetition, or the next weight. */
const GROWTH = 1.025;
const MOST_GROWTH = 1.05;
const REP_STEP = { least: 1, fraction: 0.15 };
const MANY = 15;

type Point = readonly [day: number, value: number];

/** Fills gaps of several days evenly, then lets each day count half of what the next one does. */
export function interpolateAndSmooth(points: readonly Point[]): number {
  const [first, ...others] = points;
  if (!first) return Number.NaN;
  let [day, value] = first;
  let smoothed = value;
  for (const [nextDay, nextValue] of others) {
    const gap = nextDay - day;
    for (let passed = gap > 2 ? 1 : gap; passed <= gap; passed += 1) {
      smoothed = 0.5 * (value + ((nextValue - value) * passed) / gap) + 0.5 * smoothed;
    }
    [day, value] = [nextDay, nextValue];
  }
  return smoothed;
}

/** After four weeks without it, strength goes: a third of it within half a year. */
export const detrainingMultiplier = (daysSince: number) =>
  daysSince <= 28 ? 1 : 1 - Math.min(1 / 3, ((daysSince - 28) / 152) * (1 / 3));

export const lowerMedian = (values: readonly number[]) =>
  values.toSorted((a, b) => a - b)[Math.floor((values.length - 1) / 2)] ?? 0;

function middle(values: readonly number[]): number {
  const sorted = values.toSorted((a, b) => a - b);
  const [low, high] = [sorted[Math.floor((sorted.length - 1) / 2)], sorted[Math.floor(sorted.length / 2)]];
  return ((low ?? 0) + (high ?? 0)) / 2;
}

/** In a long history a value far from all others is an error. */
function withoutOutliers(values: readonly number[]): number[] {
  if (values.length < MANY) return [...values];
  const mean = values.reduce((sum, one) => sum + one, 0) / values.length;
  const squares = values.reduce((sum, one) => sum + (one - mean) ** 2, 0);
  const deviation = Math.sqrt(squares / Math.max(1, values.length - 1));
  if (deviation <= 0) return [...values];
  return values.map((one) => (Math.abs(one - mean) > 3 * deviation ? middle(values) : one));
}

/** The best of each day, in order of days. */
function bestByDay<Observation extends { dateMs: number }>(
  observations: readonly Observation[],
  values: readonly number[],
): { day: number; value: number; observation: Observation }[] {
  const days = new Map<number, { day: number; value: number; observation: Observation }>();
  observations.forEach((observation, index) => {
    const day = dayIndexOf(observation.dateMs);
    const value = values[index] ?? 0;
    if (value > (days.get(day)?.value ?? Number.NEGATIVE_INFINITY))
      days.set(day, { day, value, observation });
  });
  return [...days.values()].sort((a, b) => a.day - b.day);
}

const byDate = <Dated extends { dateMs: number }>(observations: readonly Dated[]) =>
  observations.toSorted((a, b) => a.dateMs - b.dateMs);

const daysBetweenMs = (fromMs: number, toMs: number) => Math.max(0, (toMs - fromMs) / DAY_MS);

export interface SmoothedMax {
  maxKg: number;
  capabilityApplied: boolean;
  shortHistoryOutlierClamped: boolean;
  loggedEffortCatchUpApplied: boolean;
}

/** What the person can lift once today, from all that they lifted. */
export function smoothedHistoricalMax(
  entry: OptimHistoryEntry | undefined,
  nowMs: number,
  trustLoggedEffort = false,
  allowCatchUp = false,
): SmoothedMax | null {
  if (!entry || entry.observations.length === 0) return null;
  const observations = byDate(entry.observations);
  let values = withoutOutliers(observations.map(({ theoreticalMaxKg }) => theoreticalMaxKg));
  let shortHistoryOutlierClamped = false;
  if (values.length >= 2 && values.length <= SHORT_HISTORY.most) {
    const cap = lowerMedian(values) * SHORT_HISTORY.capFactor;
    shortHistoryOutlierClamped = values.some((one) => one > cap);
    values = values.map((one) => Math.min(one, cap));
  }
  const days = bestByDay(observations, values);
  let best = 0;
  const points = days.map(({ day, value, observation }): Point => {
    best = Math.max(best, value);
    // A workout done as planned never shows less than the best before it.
    return [day, observation.completedAsPrescribed ? best : value];
  });
  const smoothed = interpolateAndSmooth(points);

  const last = days.at(-1);
  const recommended = last?.observation.recommendedTheoreticalMaxKg;
  let maxKg = smoothed;
  let loggedEffortCatchUpApplied = false;
  if (last && recommended) {
    const isMeasured = last.observation.actualRpeMeasured;
    const multiplier =
      trustLoggedEffort && isMeasured
        ? 1
        : clamp(last.value / recommended, last.observation.completedAsPrescribed ? GROWTH : 1, MOST_GROWTH);
    const baseCap = recommended * RECOMMENDATION_CAP;
    const cap =
      allowCatchUp && isMeasured
        ? Math.max(baseCap, Math.min(last.value, recommended * CATCH_UP_CAP))
        : baseCap;
    maxKg = Math.min(smoothed * multiplier, cap);
    loggedEffortCatchUpApplied = cap > baseCap && maxKg > baseCap;
  }
  return {
    maxKg: maxKg * detrainingMultiplier(daysBetweenMs(entry.lastUsedAtMs, nowMs)),
    capabilityApplied: maxKg !== smoothed,
    shortHistoryOutlierClamped,
    loggedEffortCatchUpApplied,
  };
}

/** How many repetitions the person can do today of an exercise without weights. */
export function smoothedHistoricalReps(
  entry: OptimHistoryEntry | undefined,
  nowMs: number,
): { maxReps: number; upwardStepLimited: boolean } | null {
  if (!entry || entry.repObservations.length === 0) return null;
  const observations = byDate(entry.repObservations);
  let running: number | null = null;
  let upwardStepLimited = false;
  const values = observations.map(({ maxReps, recommendedMaxReps }) => {
    if (running === null) return (running = maxReps);
    const step = maxReps - (recommendedMaxReps ?? running);
    const most = Math.max(REP_STEP.least, running * REP_STEP.fraction);
    upwardStepLimited ||= step > most;
    running = Math.max(0.5, running + Math.min(step, most));
    return running;
  });
  const days = bestByDay(observations, withoutOutliers(values));
  const smoothed = interpolateAndSmooth(days.map(({ day, value }): Point => [day, value]));
  const daysSince = daysBetweenMs(observations.at(-1)?.dateMs ?? nowMs, nowMs);
  return { maxReps: smoothed * detrainingMultiplier(daysSince), upwardStepLimited };
}

/** One repetition costs as much of the max as the next: 2.78 %. */
const PER_REP = 0.0278;
const AT_ONE_REP = 1 + PER_REP;
/** Each exercise for the muscle before this one makes a load count heavier. */
const FATIGUE = 0.018;

export const maxFromSet = (loadKg: number, reps: number, earlierExercises: number) =>
  (loadKg * (1 + FATIGUE * earlierExercises)) / (AT_ONE_REP - PER_REP * clamp(reps, 1, 20));

export const loadForTarget = (maxKg: number, reps: number, earlierExercises: number) =>
  (maxKg * (AT_ONE_REP - PER_REP * reps)) / (1 + FATIGUE * earlierExercises);

function roundHalfToEven(value: number): number {
  const low = Math.floor(value);
  if (Math.abs(value - low - 0.5) > 1e-10) return Math.round(value);
  return low % 2 === 0 ? low : low + 1;
}

/** How often a weight can be lifted, or null if it can't be, or if the number would mean nothing. */
export function repsForAdjustedWeight(
  maxKg: number,
  earlierExercises: number,
  loadKg: number,
  minReps = 4,
): number | null {
  const reps = Math.max(
    0,
    roundHalfToEven((AT_ONE_REP - (loadKg * (1 + FATIGUE * earlierExercises)) / maxKg) / PER_REP),
  );
  if (reps === 0 || reps > 50) return null;
  return clamp(reps, Math.min(4, Math.max(1, minReps)), 20);
}
