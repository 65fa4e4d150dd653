import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { createWorkoutData } from '@corvanta/shared/src/training/workout/createWorkoutData';
import type { PushupBattleResult, Workout } from '@corvanta/shared/src/training/workout/Workout';
import { getExerciseByCode } from '#/db/exercises/localExercises';
import { optional } from '#/db/optional';
import { storeFinishedLog } from '#/features/training/active-workout/storeFinishedLog';
import { requestDeferredDatabaseSync } from '#/lib/connectivity/connectivity';
import { createUuidV7 } from '#/lib/ids/recordIds';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

export const PUSHUP_EXERCISE_CODE = 'PUSH-UP';

/** For a device whose catalogue has not arrived yet. */
const PUSHUP = {
  exerciseCode: PUSHUP_EXERCISE_CODE,
  exerciseName: 'Push-Up',
  exerciseTypeCode: 'REPS_ONLY',
  exerciseMeasurements: ['REPS'],
};

interface CountedPushups {
  reps: number;
  startAtMs?: number;
  endAtMs?: number;
  title?: string;
  /** How a battle ended that they were done in. It counts also for who did none. */
  battleResult?: PushupBattleResult;
  /** With an id, a repeat changes the same workout. One that its owner has deleted doesn't come back. */
  workoutLogId?: string;
  /** Whether the person who did them is still signed in. Asked right before they are stored. */
  isCurrentUser?: () => boolean;
}

/** Stores counted push-ups as a finished workout. It rejects when they could not be stored. */
export async function logPushupWorkout({
  reps,
  startAtMs,
  endAtMs = Date.now(),
  title = 'Pushups',
  battleResult,
  workoutLogId = createUuidV7(),
  isCurrentUser,
}: CountedPushups): Promise<void> {
  if (reps <= 0 && !battleResult) return;
  const exercise = (await getExerciseByCode(PUSHUP_EXERCISE_CODE).catch(reportUnexpected)) ?? PUSHUP;
  const isKnown = await optional.isWorkoutLocallyFinalized(workoutLogId);
  if (isCurrentUser && !isCurrentUser()) throw new Error('Battle account changed');
  const end = {
    workoutLogEndedAt: new Date(endAtMs).toISOString(),
    workoutLogDuration: startAtMs === undefined ? 0 : Math.max(0, Math.round((endAtMs - startAtMs) / 1000)),
  };
  if (isKnown) {
    await optional.changeLocalWorkout(workoutLogId, (stored) => {
      const later = withLaterResult(stored, reps, battleResult);
      return later.workoutData === stored.workoutData ? later : { ...later, ...end };
    });
    requestDeferredDatabaseSync();
    return;
  }
  const entry: WorkoutDataEntry = { ...createWorkoutData({ exercise }), exerciseData: [toSet(reps)] };
  await storeFinishedLog({
    workoutId: workoutLogId,
    workoutTitle: title,
    workoutData: [entry],
    workoutLogStartedAt: startAtMs === undefined ? null : new Date(startAtMs).toISOString(),
    ...end,
    pushupBattleResult: battleResult ?? null,
  });
}

const toSet = (reps: number) => ({
  setNumber: 1,
  setCompleted: true,
  setMeasurements: [{ measurementCode: 'REPS', measurementValue: reps }],
});

/** Whoever comes back into a running round has done more by its end. What they have corrected since stays. */
function withLaterResult(
  stored: Workout,
  reps: number,
  battleResult: PushupBattleResult | undefined,
): Workout {
  const [entry, ...others] = stored.workoutData ?? [];
  const [set, ...otherSets] = entry?.exerciseData ?? [];
  const known = Number(set?.setMeasurements?.[0]?.measurementValue);
  const hasMore = entry && others.length === 0 && otherSets.length === 0 && reps > known;
  return {
    ...stored,
    ...(battleResult && { pushupBattleResult: battleResult }),
    ...(hasMore && { workoutData: [{ ...entry, exerciseData: [toSet(reps)] }] }),
  };
}
