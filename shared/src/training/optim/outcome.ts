/*
 * Turns a finished session into the numbers kept about it. All sets are flattened into one list,
 * the completed ones are picked out, and the counts and sums are taken from those. Reading amounts
 * and recognising kinds of sets is left to the shared helpers, so the figures follow the same
 * rules as the shape recorded at the start.
 */
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { isWarmupSet } from '../workout/sets/isWarmupSet.ts';
import { isRepWorkingSet, loggedAmount, setsOf, sumOf, TIME_CODES } from './startedShape.ts';

/** How the session was paused, as the end of a workout tells it. */
interface Pauses {
  autoPaused: boolean;
  manualPaused: boolean;
  /** Every pause is known to be one or the other. */
  pauseAttributionComplete: boolean;
}

export interface OptimOutcome extends Pauses {
  completedAt: string;
  durationSeconds: number;
  /**
   * Corrected times come first, then a positive timer, and the fallback is for a duration of 0 or
   * less.
   */
  durationSource: 'adjustedTimes' | 'timer' | 'wallClockFallback';
  finalExerciseCount: number;
  /**
   * Includes sets that weren't completed, unlike the counts below.
   */
  finalSetCount: number;
  completedSetCount: number;
  completedRepWorkingSetCount: number;
  completedWarmupSetCount: number;
  loggedTimedSeconds: number;
  /**
   * Includes warm-up repetitions; the working count leaves them out.
   */
  completedRepCount: number;
  completedRepWorkingCount: number;
  /**
   * Absent when the finish didn't report it, which differs from a reported 0.
   */
  autoCompletedSetCount?: number;
  removedEmptySetCount?: number;
}

export interface FinishedSession extends Pauses {
  workoutData: readonly WorkoutDataEntry[];
  completedAt: string;
  durationSeconds: number;
  /** The person has corrected the times. */
  durationWasAdjusted: boolean;
  autoCompletedSetCount?: number;
  removedEmptySetCount?: number;
}

/** What was done of a made workout. */
export function buildOptimOutcomeFromFinish(finish: FinishedSession): OptimOutcome {
  const { workoutData, completedAt, autoPaused, manualPaused, pauseAttributionComplete } = finish;
  const sets = setsOf(workoutData);
  // Compares with true, so a set whose flag is missing counts as not done.
  const completed = sets.filter(({ setCompleted }) => setCompleted === true);
  const warmups = completed.filter(isWarmupSet);
  const reps = (set: (typeof sets)[number]) => loggedAmount(set, ['REPS']);
  // Rounded before the source is chosen: 0.4 seconds become 0 and count as no timer.
  const durationSeconds = Math.round(finish.durationSeconds);
  return {
    completedAt,
    durationSeconds,
    durationSource: finish.durationWasAdjusted
      ? 'adjustedTimes'
      : durationSeconds > 0
        ? 'timer'
        : 'wallClockFallback',
    autoPaused,
    manualPaused,
    pauseAttributionComplete,
    finalExerciseCount: workoutData.length,
    finalSetCount: sets.length,
    completedSetCount: completed.length,
    completedRepWorkingSetCount: completed.filter(isRepWorkingSet).length,
    completedWarmupSetCount: warmups.length,
    loggedTimedSeconds: sumOf(completed, (set) => loggedAmount(set, TIME_CODES)),
    completedRepCount: sumOf(completed, reps),
    completedRepWorkingCount: sumOf(
      completed.filter((set) => !isWarmupSet(set)),
      reps,
    ),
    ...toCount('autoCompletedSetCount', finish.autoCompletedSetCount),
    ...toCount('removedEmptySetCount', finish.removedEmptySetCount),
  };
}

/**
 * Gives an object to spread, empty for undefined so that the key itself is missing. Fractions are
 * cut and negatives raised to 0: 2.7 becomes 2, and -1 becomes 0.
 */
const toCount = <Name extends string>(name: Name, count: number | undefined) =>
  count === undefined ? {} : ({ [name]: Math.max(0, Math.floor(count)) } as Record<Name, number>);
