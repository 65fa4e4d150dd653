/*
 * Turns finished workouts into figures about a person: strength in an exercise, tiredness of the
 * body's parts and what was done lately. buildOptimDemoHistory groups logs by exercise code and
 * wraps the sessions in a lazy entry, whose first read of observations runs observe over the
 * newest sessions and then drops weak days. computeRecoveryUsage reads the workouts directly,
 * while findRecentCodes needs the built history. Warm-ups and sets marked as not done are ignored
 * on both paths.
 */
import { clamp } from '../../utils/clamp.ts';
import { roundTo } from '../../units/numberText.ts';
import type { ExerciseSet } from '../measurements/WorkoutDataEntry.ts';
import { isExcludedFromProgression } from '../progression/progressionEntry.ts';
import type { Workout } from '../workout/Workout.ts';
import { exerciseCodeOf } from '../workout/workoutDataTypes.ts';
import { getOptimExerciseBodyweightMetadata } from './exerciseTraits.ts';
import { type BucketCounts, emptyMuscleUsageCounts, type MuscleBucket } from './muscleBuckets.ts';
import type { OptimExerciseProfile } from './profiles.ts';
import {
  effectiveBodyweightLoad,
  hasLoggedRpe,
  measurementTargetValue,
  measurementValue,
  rpeAdjustedReps,
} from './readSet.ts';
import {
  type LiftedSet,
  lowerMedian,
  type MaxObservation,
  maxFromSet,
  type OptimHistoryEntry,
  type RepObservation,
} from './smoothing.ts';
import { TIME_CODES } from './startedShape.ts';
import type { OptimDemoInputs } from './types.ts';

const DAY_MS = 86_400_000;

export type Profiles = ReadonlyMap<string, OptimExerciseProfile>;
export type OptimHistory = ReadonlyMap<string, OptimHistoryEntry>;

/** Imported and older logs may not say whether a set was done. Only a set marked as not done is left out. */
const isDone = (set: ExerciseSet) => set.setCompleted !== false && set.setType !== 'warmup';

/**
 * One appearance of an exercise in a workout; a workout that lists it twice gives two with the
 * same date.
 */
interface Session {
  dateMs: number;
  /** It was lighter on purpose. */
  isExcluded: boolean;
  /**
   * Place among the counted exercises of the workout with the same primary bucket, from 1.
   */
  muscleOrder: number;
  isInCircuit: boolean;
  sets: readonly ExerciseSet[];
}

/** Each day counts half of the next one, so that older ones say nothing. */
const MOST_SESSIONS = 20;

/**
 * What was lifted in each exercise, by code. The sets are read on demand, because only few of hundreds of exercises
 * are chosen.
 */
export function buildOptimDemoHistory(
  workouts: readonly Workout[],
  profiles: Profiles,
  bodyWeightKg: number | null | undefined,
  rpeAwareEffort: boolean,
): OptimHistory {
  const sessionsByCode = new Map<string, Session[]>();
  for (const { workoutLogEndedAt, workoutData = [] } of workouts) {
    // A missing or unreadable end gives NaN, and the workout is skipped, since it could not be
    // sorted by date.
    const dateMs = Date.parse(workoutLogEndedAt ?? '');
    if (Number.isNaN(dateMs)) continue;
    const orders = new Map<MuscleBucket | null, number>();
    for (const entry of workoutData) {
      const code = exerciseCodeOf(entry);
      const sets = entry.exerciseData ?? [];
      const profile = profiles.get(code);
      // Must come before the counting, so that an entry without a profile or a done set does not
      // push later ones back. It also gives each stored session at least one done set, on which
      // lastSeconds relies.
      if (!profile || !sets.some(isDone)) continue;
      const muscleOrder = (orders.get(profile.primaryBucket) ?? 0) + 1;
      orders.set(profile.primaryBucket, muscleOrder);
      const session = {
        dateMs,
        isExcluded: isExcludedFromProgression(entry),
        muscleOrder,
        isInCircuit: entry.exerciseGroupType?.toUpperCase() === 'CIRCUIT',
        sets,
      };
      const sessions = sessionsByCode.get(code);
      if (sessions) sessions.push(session);
      else sessionsByCode.set(code, [session]);
    }
  }
  return new Map(
    [...sessionsByCode].map(([code, sessions]) => [
      code,
      readWhenAsked(sessions, (session) => observe(session, code, bodyWeightKg, rpeAwareEffort)),
    ]),
  );
}

const NOTHING: LiftedSet = { loadKg: 0, reps: 0 };

interface Observed {
  max: MaxObservation | null;
  reps: RepObservation | null;
}

/**
 * The date, order and circuit flag are worked out at once, the rest by getters. Both observation
 * lists come from one pass that is kept in observed. Spreading or serialising an entry would run
 * all getters and undo the saving.
 */
function readWhenAsked(
  sessions: readonly Session[],
  read: (session: Session) => Observed,
): OptimHistoryEntry {
  let observed: Pick<OptimHistoryEntry, 'observations' | 'repObservations'> | undefined;
  const readAll = () => {
    // Sessions that were light on purpose would pull the strength down, so they count only where
    // there are no others.
    const telling = sessions.filter(({ isExcluded }) => !isExcluded);
    const all = (telling.length > 0 ? telling : sessions)
      .toSorted((a, b) => b.dateMs - a.dateMs)
      .slice(0, MOST_SESSIONS)
      .map(read);
    return {
      observations: withoutWeakDays(
        all.flatMap(({ max }) => max ?? []),
        ({ theoreticalMaxKg }) => theoreticalMaxKg,
      ),
      repObservations: withoutWeakDays(
        all.flatMap(({ reps }) => reps ?? []),
        ({ maxReps }) => maxReps,
      ),
    };
  };
  // There is at least one session, because a code is entered together with its first; reduce would
  // throw on none. Light sessions count here too.
  const last = sessions.reduce((latest, session) => (session.dateMs > latest.dateMs ? session : latest));
  return {
    lastUsedAtMs: last.dateMs,
    lastMuscleOrder: last.muscleOrder,
    wasInCircuit: last.isInCircuit,
    get lastWeightKg() {
      const weights = last.sets.filter(isDone).map((set) => measurementValue(set, ['WEIGHT']) ?? 0);
      return Math.max(0, ...weights) || null;
    },
    // The shortest done set. One without a time counts as 0 and makes the whole answer null: 40,
    // 30 and none give null.
    get lastSeconds() {
      const seconds = last.sets.filter(isDone).map((set) => measurementValue(set, TIME_CODES) ?? 0);
      return Math.min(...seconds) || null;
    },
    get observations() {
      return (observed ??= readAll()).observations;
    },
    get repObservations() {
      return (observed ??= readAll()).repObservations;
    },
  };
}

/** Whoever lifts less than this had a weak day, or typed 8 kg for 80. */
const WEAK_SHARE = 0.8;
const DAYS_BEFORE = 3;
/** Who was away for longer comes back weaker. */
const BREAK_MS = 28 * DAY_MS;

/** Leaves out single days far below those before them. Two in a row are the new strength. */
function withoutWeakDays<Day extends { dateMs: number }>(
  newestFirst: readonly Day[],
  strengthOf: (day: Day) => number,
): Day[] {
  // Oldest first, so that a day is judged by those before it; the result is turned back at the
  // end.
  const days = newestFirst.toReversed();
  let start = 0;
  const isWeak = days.map((day, index) => {
    // After a gap of more than 28 days the comparison starts afresh: this day has nothing before
    // it and cannot be weak.
    if (day.dateMs - (days[index - 1]?.dateMs ?? day.dateMs) > BREAK_MS) start = index;
    const before = days.slice(Math.max(start, index - DAYS_BEFORE), index).map(strengthOf);
    return before.length > 0 && strengthOf(day) < lowerMedian(before) * WEAK_SHARE;
  });
  // Of 140, 140, 140, 70 the last day goes, as 70 is below 140 * 0.8 = 112. With a second 70 after
  // it both are weak neighbours, and both stay.
  return days.filter((_, index) => !isWeak[index] || isWeak[index - 1] || isWeak[index + 1]).toReversed();
}

/**
 * Reads the same sets twice, once as done and once as planned, and compares the two sides.
 */
function observe(
  { dateMs, muscleOrder, sets: allSets }: Session,
  exerciseCode: string,
  bodyWeightKg: number | null | undefined,
  rpeAwareEffort: boolean,
): Observed {
  const sets = allSets.filter(isDone);
  const body = getOptimExerciseBodyweightMetadata({ exerciseCode });
  const figures = (set: ExerciseSet, isPlanned: boolean): LiftedSet & { counted: number } => {
    const read = isPlanned ? measurementTargetValue : measurementValue;
    const loadKg = effectiveBodyweightLoad(set, body, bodyWeightKg, isPlanned) ?? read(set, ['WEIGHT']) ?? 0;
    const counted = read(set, ['REPS']) ?? 0;
    // Against a plan with reserve, a set that nobody has rated would seem to have failed.
    const isAdjusted = rpeAwareEffort && !body && hasLoggedRpe(set);
    return { loadKg, counted, reps: rpeAdjustedReps(set, counted, isPlanned, isAdjusted) };
  };
  const done = sets.map((set) => figures(set, false)).filter(({ reps }) => reps > 0);
  const planned = sets.map((set) => figures(set, true)).filter(({ reps }) => reps > 0);
  // Gives 0 when no set had a load, which makes max null below. The order is handed on counted
  // from 0.
  const maxOf = (list: readonly LiftedSet[]) =>
    Math.max(
      0,
      ...list
        .filter(({ loadKg }) => loadKg > 0)
        .map(({ loadKg, reps }) => maxFromSet(loadKg, reps, muscleOrder - 1)),
    );
  const usualReps = (list: readonly LiftedSet[]) => lowerMedian(list.map(({ reps }) => reps));

  const theoreticalMaxKg = maxOf(done);
  // The first planned set with repetitions is the yardstick for both sides.
  const [reference] = planned;
  const reaches = (list: readonly LiftedSet[]) =>
    list.filter((one) => reference && one.loadKg >= reference.loadKg && one.reps >= reference.reps).length;
  // With 3 sets of 5 at 100 kg planned and 5, 5 and 4 done, two sets reach the yardstick against
  // three planned: not completed.
  const completedAsPrescribed = reference !== undefined && reaches(done) >= reaches(planned);
  const heaviest = done.reduce<LiftedSet>((best, one) => (one.loadKg > best.loadKg ? one : best), NOTHING);
  const repsAtHeaviest = done.filter(({ loadKg }) => loadKg === heaviest.loadKg).map(({ reps }) => reps);
  // The planned repetitions are comparable only if the planned weight was reached; otherwise 0
  // leaves the done sets to speak for themselves.
  const asked = reference && heaviest.loadKg >= reference.loadKg ? reference.reps : 0;
  // A single heaviest set may have been all that was possible.
  const isTopSet = repsAtHeaviest.length < 2 && !completedAsPrescribed;
  // Sets of 8, 7 and 6 at the heaviest load differ by 2 and count as spent; 8 and 7 differ by 1
  // and do not.
  const isSpent = isTopSet || Math.max(asked, ...repsAtHeaviest) - Math.min(...repsAtHeaviest) > 1;
  // With a plan its completion decides, without one the lack of fatigue. What was held is then the
  // lightest load and the fewest repetitions as counted, before any adjustment for RPE.
  const isHeld = reference ? completedAsPrescribed : !isSpent;
  // An exercise without load has no max but can still tell of repetitions: 8 planned, 8 done and
  // completed give maxReps 8 against a recommended 7.
  return {
    max:
      theoreticalMaxKg > 0
        ? {
            dateMs,
            theoreticalMaxKg,
            completedAsPrescribed,
            recommendedTheoreticalMaxKg: maxOf(planned) || null,
            actualRpeMeasured: sets.some(hasLoggedRpe),
            heaviest,
            held: isHeld
              ? {
                  loadKg: Math.min(...done.map(({ loadKg }) => loadKg)),
                  reps: Math.min(...done.map(({ counted }) => counted)),
                }
              : null,
            isSpent,
          }
        : null,
    reps:
      done.length > 0
        ? {
            dateMs,
            maxReps: usualReps(done),
            // Who does all of them can do one more.
            recommendedMaxReps: usualReps(planned) - (completedAsPrescribed ? 1 : 0) || null,
          }
        : null,
  };
}

const RECOVERY_DAYS = 5;
/** After this long a muscle has recovered from whatever it did. */
export const RECOVERY_WINDOW_MS = RECOVERY_DAYS * DAY_MS;

/** How much of a session is still felt, from 1 to 0. A log of the future says nothing. */
export const getRecoveryDecay = (ageMs: number) =>
  ageMs >= 0 ? clamp(1 - ageMs / RECOVERY_WINDOW_MS, 0, 1) : 0;

/**
 * By place in the workout, whatever the muscle; from the fifth exercise on LATER_BONUS applies.
 */
const ORDER_BONUS = [0.075, 0.05, 0, 0];
const LATER_BONUS = -0.05;

type RecoveryInputs = Pick<OptimDemoInputs, 'volumeAwareRecoveryEnabled' | 'manualRecoveryPercent'>;

/** How tired each part of the body still is: 0 when it has rested, about 1 after a hard day. */
export function computeRecoveryUsage(
  profiles: Profiles,
  workouts: readonly Workout[],
  { volumeAwareRecoveryEnabled, manualRecoveryPercent }: RecoveryInputs,
  nowMs: number,
): BucketCounts {
  const usage = emptyMuscleUsageCounts();
  for (const { workoutLogEndedAt, workoutData = [] } of workouts) {
    // An unreadable date gives NaN, which fails the comparison in getRecoveryDecay and so counts
    // as 0, like a workout five days old.
    const decay = getRecoveryDecay(nowMs - Date.parse(workoutLogEndedAt ?? ''));
    if (decay === 0) continue;
    let order = 0;
    for (const entry of workoutData) {
      const profile = profiles.get(exerciseCodeOf(entry));
      const workingSets = (entry.exerciseData ?? []).filter(isDone).length;
      // Entries skipped here do not advance order, so mobility work at the start does not take the
      // first place.
      if (!profile?.primaryBucket || profile.isMobility || workingSets === 0) continue;
      const bonus = (ORDER_BONUS[order] ?? LATER_BONUS) - (profile.isBodyweight ? 0.05 : 0);
      order += 1;
      // Three sets are the measure: 2 give 0.67, and from 6 on it stays at 2.
      const volume = volumeAwareRecoveryEnabled ? Math.min(2, workingSets / 3) : 1;
      const isSpread = profile.secondaryMuscles.length > 2;
      const add = (bucket: MuscleBucket, share: number) => {
        usage[bucket] += Math.max(0, share) * decay * volume;
      };
      // A loaded first exercise of 3 sets, 2 days old, with two secondary muscles adds (0.4 +
      // 0.075) * 0.6 = 0.285 here and (0.075 + 0.015) * 0.6 = 0.054 to a secondary bucket.
      add(profile.primaryBucket, (isSpread ? 0.25 : 0.4) + bonus);
      for (const bucket of profile.secondaryBuckets) add(bucket, (isSpread ? 0.05 : 0.075) + bonus / 5);
    }
  }
  for (const bucket of Object.keys(usage) as MuscleBucket[]) {
    // Read as a share from 0 to 1: 0.4 takes away 40 % of the tiredness, and 1 or more all of it.
    const manual = clamp(manualRecoveryPercent[bucket] ?? 0, 0, 1);
    // In thousandths: whole numbers would say nothing.
    usage[bucket] = roundTo(Math.max(0, usage[bucket]) * (1 - manual), 3);
  }
  return usage;
}

const RECENT_DAYS = { beginner: 5.75, intermediate: 6, advanced: 6.25 } as const;

/** What was done so lately that something else would do better. */
export function findRecentCodes(
  { experience, goal }: Pick<OptimDemoInputs, 'experience' | 'goal'>,
  history: OptimHistory,
  nowMs: number,
): Set<string> {
  const isHeavy = goal === 'strength' || goal === 'powerlifting';
  // At most 6.25 + 0.25 = 6.5 days, so what was done at this hour a week ago is free again.
  const windowMs = (RECENT_DAYS[experience] + (isHeavy ? 0.25 : 0)) * DAY_MS;
  const isRecent = ({ lastUsedAtMs }: OptimHistoryEntry) =>
    lastUsedAtMs <= nowMs && lastUsedAtMs >= nowMs - windowMs;
  return new Set([...history].filter(([, entry]) => isRecent(entry)).map(([code]) => code));
}
