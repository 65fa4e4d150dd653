/*
 * Handles what the watch asks of workouts: starting one, changing the current one, and importing
 * one that was done without the phone. All handlers run through inTurn, one after another and only
 * after whenWorkoutKnown has resolved. A change becomes a typed action, which is offered to the
 * workout on the phone's screen first and to the stored log second. Starting and importing both
 * build their log with createLog, and both use the watch's id to recognise a repeat.
 */
import type { MeasurementValue } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import {
  buildImportedWorkoutLog,
  readWatchExercises,
} from '@corvanta/shared/src/watch/buildImportedWorkoutLog';
import { isInstant } from '@corvanta/shared/src/watch/watchActivities';
import type { WatchRpcRequest, WatchRpcResult } from '@corvanta/shared/src/watch/watchContract';
import { readSetValues } from '@corvanta/shared/src/watch/watchSetValues';
import { createOfflineWorkoutDraft } from '@corvanta/shared/src/training/workout/createOfflineWorkoutDraft';
import { createOfflineWorkoutFromTemplate } from '@corvanta/shared/src/training/workout/log/createOfflineWorkoutFromTemplate';
import { createWorkoutData } from '@corvanta/shared/src/training/workout/createWorkoutData';
import { startLog } from '@corvanta/shared/src/training/workout/log/logTimer';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { deriveFallbackWorkoutTitle } from '@corvanta/shared/src/training/workout/workoutTitle';
import { getExercisesByCodes } from '#/db/exercises/localExercises';
import { optional } from '#/db/optional';
import { heartRateSettings } from '#/features/activity/heart-rate/heartRateSettings';
import { activeWorkoutStore } from '#/features/training/active-workout/activeWorkoutStore';
import { findLogElsewhere } from '#/features/training/active-workout/findLogElsewhere';
import { openNewLog } from '#/features/training/active-workout/openNewLog';
import { runWatchAction, type WatchWorkoutAction } from '#/features/training/active-workout/runWatchAction';
import { storeFinishedLog } from '#/features/training/active-workout/storeFinishedLog';
import { whenWorkoutKnown } from '#/features/training/active-workout/whenWorkoutKnown';
import { getT } from '#/lib/localization/chosenLanguage';
import { requestDeferredDatabaseSync } from '#/lib/connectivity/connectivity';
import { createUuidV7 } from '#/lib/ids/recordIds';
import { createTurns } from '#/lib/turns/createTurns';
import { readWatchRoutines } from '../bridge/readWatchRoutines';
import { changeStoredLog } from './changeStoredLog';
import { normalizeUuid } from './normalizeUuid';
import { refuse } from './refuse';

/**
 * A repeat counts as a success, since what was asked for is already there.
 */
const DUPLICATE: WatchRpcResult = { ok: true, reason: 'duplicate' };

/** Two requests at once would each start from the same workout, and the second would undo the first. */
const turns = createTurns();
/**
 * One queue serves all the handlers below, so a change can't run between the checks of a start and
 * its writing. The wait for the known workout is part of the turn, and a handler sees the state
 * that the one before it left.
 */
const inTurn =
  (handle: (request: WatchRpcRequest) => Promise<WatchRpcResult>) => (request: WatchRpcRequest) =>
    turns(async () => {
      await whenWorkoutKnown();
      return handle(request);
    });

const changeWorkout = inTurn(async (request) => {
  const action = toWorkoutAction(request);
  // A missing answer from runWatchAction means that the action was not taken there; only then is
  // the stored log tried. Any answer, a refusal included, is final.
  return (await runWatchAction(action)) ?? changeStoredLog(action);
});

/**
 * The first six share one handler, because toWorkoutAction reads the type from the request itself.
 */
export const workoutRequests = {
  completeSet: changeWorkout,
  updateSet: changeWorkout,
  skipExercise: changeWorkout,
  pauseWorkout: changeWorkout,
  resumeWorkout: changeWorkout,
  finishWorkout: changeWorkout,
  startWorkout: inTurn(startWorkout),
  importWorkout: inTurn(importWorkout),
};

function toWorkoutAction(request: WatchRpcRequest): WatchWorkoutAction {
  const { type, workoutLogId, measurementCode, value } = request;
  if (typeof workoutLogId !== 'string') throw new TypeError('The watch has named no workout.');
  // A missing index or set number becomes NaN and is not refused here. In changeStoredLog it
  // matches no exercise or set, which ends as a no-op.
  const exercisePayloadIndex = Number(request.exercisePayloadIndex);
  const setNumber = Number(request.setNumber);
  if (type === 'completeSet') {
    return { type, workoutLogId, exercisePayloadIndex, setNumber, ...readSetValues(request) };
  }
  if (type === 'updateSet') {
    // Null is a proper value: it empties the measurement. Only a missing value, NaN, an infinite
    // number or another kind of data is turned away.
    if (typeof measurementCode !== 'string' || !isMeasurementValue(value)) {
      throw new TypeError('The watch has sent no value of a set.');
    }
    return { type, workoutLogId, exercisePayloadIndex, setNumber, measurementCode, value };
  }
  if (type === 'skipExercise') return { type, workoutLogId, exercisePayloadIndex };
  if (type === 'pauseWorkout' || type === 'resumeWorkout' || type === 'finishWorkout') {
    return { type, workoutLogId };
  }
  throw new TypeError(`"${type}" is nothing to do with a workout.`);
}

const isMeasurementValue = (value: unknown): value is MeasurementValue =>
  value === null || typeof value === 'string' || (typeof value === 'number' && Number.isFinite(value));

/** A repeat finds its own workout first, which is no other one that is open. */
async function startWorkout({ workoutLogId, routineId }: WatchRpcRequest): Promise<WatchRpcResult> {
  // An id that is missing or malformed gives null. The repeat check is then skipped, and the log
  // gets a new id below.
  const wantedId = normalizeUuid(workoutLogId);
  // This must come before the search for an open workout. The repeat of a start would otherwise
  // find the workout it had opened itself and be refused as 'workout-already-active'.
  if (wantedId && (await isKnown(wantedId))) return DUPLICATE;
  // The places are asked in turn, first the running workout, then the device's storage, then
  // elsewhere, and the search ends at the first hit.
  const isAnyOpen =
    activeWorkoutStore.getSnapshot() ??
    (await optional.getCurrentActiveLocalWorkout()) ??
    (await findLogElsewhere());
  if (isAnyOpen) return refuse('workout-already-active');
  const log = await createLog(routineId, wantedId ?? createUuidV7());
  if (!log) return refuse('routine-not-found');
  // Somebody who starts on the wrist has begun, whatever the phone waits for otherwise.
  const nowMs = Date.now();
  // The same instant goes to the timer and to openNewLog, so the two can't differ by the time
  // between two clock readings.
  await openNewLog(startLog(log, nowMs), nowMs);
  requestDeferredDatabaseSync();
  return { ok: true };
}

/** Whether the device has the workout, or had it: one that was deleted doesn't come back. */
const isKnown = async (workoutId: string) =>
  (await optional.isWorkoutLocallyFinalized(workoutId)) ||
  (await optional.getLocalWorkoutById(workoutId)) !== null;

/** A new log of a saved workout, or an empty one. Null when there is no such workout. */
async function createLog(routineId: unknown, workoutId: string): Promise<Workout | null> {
  const record = { workoutId, nowMs: Date.now() };
  // Without a routine the log starts empty. A routine that is named but can't be found gives null
  // instead, and callers refuse it rather than starting an empty log.
  if (routineId === undefined || routineId === null) {
    return createOfflineWorkoutDraft({ workoutType: 'Log', workoutTitle: null, workoutData: [] }, record);
  }
  if (typeof routineId !== 'string') return null;
  // The list is read with breaks included, so a routine that the watch got earlier can still be
  // started during one.
  const isWanted = (workout: Workout) => workout.workoutId === routineId;
  // The next day of a program may be known by its program alone.
  const routine =
    (await readWatchRoutines({ duringBreaks: true })).find(isWanted) ??
    (await optional.getLocalWorkoutById(routineId));
  return routine && createOfflineWorkoutFromTemplate(routine, record);
}

/** A workout that was done on the watch alone. */
async function importWorkout(request: WatchRpcRequest): Promise<WatchRpcResult> {
  const { watchSessionId, startedAt, endedAt, exercises, routineId, durationSeconds } = toRecord(
    request.workout,
  );
  // The id of the watch's session becomes the id of the workout, which is how a second import of
  // the same session is recognised.
  const workoutId = normalizeUuid(watchSessionId);
  if (!workoutId || !isInstant(startedAt) || !isInstant(endedAt) || !Array.isArray(exercises)) {
    return refuse('invalid-workout');
  }
  // Asked before anything is built, so a repeat neither stores the workout again nor sets off what
  // follows a finish.
  if (await optional.isWorkoutLocallyFinalized(workoutId)) return DUPLICATE;
  const base = await createLog(routineId, workoutId);
  if (!base) return refuse('routine-not-found');
  const done = readWatchExercises(exercises);
  // The names come from the device's own exercises. A code that is unknown there still gets an
  // entry below, with the code as its name.
  const known = await getExercisesByCodes(done.map(({ exerciseCode }) => exerciseCode));
  const { enabled, useWatch, autoFillSets } = heartRateSettings.getSnapshot();
  // Heart rates go into the sets only when all three settings agree.
  const log = buildImportedWorkoutLog(base, done, {
    heartRateAllowed: enabled && useWatch && autoFillSets,
    createEntry: (exerciseCode) =>
      createWorkoutData({
        exercise: known.get(normalizeCode(exerciseCode)) ?? { exerciseCode, exerciseName: exerciseCode },
      }),
  });
  // Nothing is stored in this case, yet the watch hears a success.
  if (!log) return { ok: true, reason: 'no-op' };
  // Start and end are those of the watch, not the time of the import, and the timer is left
  // stopped. The duration is rounded and never negative: 2399.6 becomes 2400, while text that is
  // no number becomes 0. A blank title is replaced by one derived from the exercises.
  await storeFinishedLog({
    ...log,
    workoutId,
    workoutTitle: log.workoutTitle?.trim() || deriveFallbackWorkoutTitle(log.workoutData ?? [], getT()),
    workoutLogStartedAt: startedAt,
    workoutLogEndedAt: endedAt,
    workoutLogTimerStartedAt: null,
    workoutLogDuration: Math.max(0, Math.round(Number(durationSeconds) || 0)),
  });
  return { ok: true };
}
