/*
 * Tests the watch bridge from message to storage. A fake transport hands the bridge's listener to
 * the tests and collects the snapshots it sends, while ask wraps a request in its envelope and
 * parses the reply. Every test runs offline, signed in as the same user and with one saved
 * routine. The bridge, the stores and the local database are the app's own, so tests share that
 * state and clear up what later ones would trip over.
 */
import { setClient } from '@corvanta/shared/src/api/client';
import { todayIso } from '@corvanta/shared/src/utils/localDay';
import type { WatchRpcResult, WatchRpcType } from '@corvanta/shared/src/watch/watchContract';
import type { WatchSnapshot } from '@corvanta/shared/src/watch/WatchSnapshot';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { getWorkoutEntryKey } from '@corvanta/shared/src/training/workout/workoutEntries';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { localDiaryEntry } from '#/db/nutrition/nutritionTables';
import { optional } from '#/db/optional';
import { recordedRuns } from '#/features/activity/finished-recordings/recordedRuns';
import { currentHeartRate } from '#/features/activity/heart-rate/heartRateState';
import {
  activeWorkoutStore,
  getActiveEntries,
  restStore,
} from '#/features/training/active-workout/activeWorkoutStore';
import { discardWorkout } from '#/features/training/active-workout/discardWorkout';
import { restoreOpenWorkout } from '#/features/training/active-workout/testing/restoreOpenWorkout';
import { onWorkoutEnded } from '#/shell/requests/workoutEnded';
import { workoutEditor } from '#/features/training/active-workout/workoutEditor';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { changeSession } from '#/lib/session/sessionState';
import { keepLastPerson } from '#/lib/session/userCache';
import { announceUserChange, runSignOutCleanups } from '#/lib/session/userChange';
import { createWatchTransport } from '#/platform/watch/createWatchTransport';
import { startWatchBridge } from './bridge/startWatchBridge';
import { foodNotes } from './food-notes/foodNotes';

/**
 * Set when the bridge subscribes to messages, so it can be called only after start.
 */
let answer: (text: string) => Promise<string>;
let sent: WatchSnapshot[] = [];
let refusesSnapshots = false;
let stop = () => {};

const start = () =>
  startWatchBridge(
    createWatchTransport({
      getState: () => ({ supported: true, activationState: 2, isPaired: true, isWatchAppInstalled: true }),
      updateApplicationContext: async (text) => {
        // Thrown before the snapshot is recorded, so sent holds just those that got through.
        if (refusesSnapshots) throw new Error('out of reach');
        sent.push(JSON.parse(text) as WatchSnapshot);
      },
      // Stopping doesn't clear the listener; the next start replaces it.
      onMessage: (listener) => {
        answer = listener;
        return () => {};
      },
      discardRecording: async () => {},
      onStateChange: () => () => {},
    }),
    [],
  );

/**
 * Each call is a new action unless a test passes an id of its own. Two calls with the same id
 * stand for one message that arrives twice, two calls without for a request made again.
 */
const ask = async (type: WatchRpcType, fields: object = {}, actionId = createUuidV4()) =>
  JSON.parse(
    await answer(JSON.stringify({ contractVersion: 1, rpc: { ...fields, type, actionId } })),
  ) as WatchRpcResult;

async function signIn(userId: string) {
  await keepLastPerson(userId);
  await announceUserChange({ userId, previousUserId: null });
  changeSession({ authData: { accessToken: '', userInfo: { userId, creatorProfileId: `${userId}'s` } } });
}

const ROUTINE = '0198c0de-0000-7000-8000-000000000001';
const LOG = '0198c0de-0000-7000-8000-000000000002';
/**
 * There are only planned values here, none entered. The range '8-12' shows what a set completed as
 * planned gets for its repetitions: 8.
 */
const SET = {
  setMeasurements: [
    { measurementCode: 'WEIGHT', measurementPlaceholder: 60 },
    { measurementCode: 'REPS', measurementPlaceholder: '8-12' },
  ],
};
const routine: Workout = {
  workoutId: ROUTINE,
  workoutType: 'Template',
  workoutTitle: 'Legs',
  workoutData: ['SQUAT', 'LUNGE'].map((code) => ({
    exerciseCode: code,
    exerciseName: code,
    exerciseData: [SET, SET, SET],
  })),
};

/**
 * Gives one text for each completed set and a falsy value for the others. An empty measurement
 * leaves its place blank, so no weight and 7 repetitions read ',7'.
 */
const valuesOf = (workout: Workout | null, entry = 0) =>
  workout?.workoutData?.[entry]?.exerciseData?.map(
    (set) => set.setCompleted && set.setMeasurements?.map((one) => one.measurementValue ?? null).join(),
  );

beforeEach(async () => {
  // Both ways to the network fail, so whatever passes here works without a connection.
  vi.stubGlobal('fetch', () => Promise.reject(new Error('offline')));
  setClient(() => Promise.reject(new Error('offline')));
  await signIn('ana');
  await restoreOpenWorkout();
  await optional.saveLocalWorkout(routine);
  [sent, refusesSnapshots] = [[], false];
  // Started last, so the bridge finds the user and the routine in place.
  stop = start();
});
afterEach(async () => {
  stop();
  // A workout left open would make the next test's start fail with 'workout-already-active'.
  if (activeWorkoutStore.getSnapshot()) await discardWorkout();
});

test('a workout is started, ticked and finished on the wrist, and a message that comes twice counts once', async () => {
  // The id is sent in capitals and stored in small letters, so the repeat below is recognised only
  // if the spelling is evened out first.
  const wanted = { routineId: ROUTINE, workoutLogId: LOG.toUpperCase() };
  expect(await ask('startWorkout', wanted)).toEqual({ ok: true });
  // The watch may have forgotten the first request. Its workout is still no other one.
  expect(await ask('startWorkout', wanted)).toEqual({ ok: true, reason: 'duplicate' });
  // No id is sent, so this can't be a repeat and meets the workout that is open.
  expect(await ask('startWorkout')).toEqual({ ok: false, reason: 'workout-already-active' });
  expect(activeWorkoutStore.getSnapshot()).toMatchObject({ workoutId: LOG, workoutTitle: 'Legs' });

  const set = { workoutLogId: LOG, exercisePayloadIndex: 0 };
  // All three are sent without waiting for each other. The first two share an action id, and the
  // third changes another set of the same exercise, which would be lost if they didn't take turns.
  const answers = await Promise.all([
    ask('completeSet', { ...set, setNumber: 2, reps: 7, weightKg: null }, 'second set'),
    ask('completeSet', { ...set, setNumber: 2, reps: 7, weightKg: null }, 'second set'),
    ask('updateSet', { ...set, setNumber: 3, measurementCode: 'REPS', value: 5 }),
  ]);
  // The repeat comes while the first is still under way and gets the same answer, not 'duplicate'.
  expect(answers).toEqual(Array(3).fill({ ok: true, reason: 'live' }));
  // The third set has its 5 repetitions entered but was never completed, hence false below.
  const stored = await optional.getLocalWorkoutById(LOG);
  // The set above is done as planned. An emptied value stays empty.
  expect(valuesOf(stored)).toEqual(['60,8', ',7', false]);
  // Completing a set on the wrist has started a rest on the phone.
  expect(restStore.getSnapshot()).not.toBeNull();

  expect(await ask('finishWorkout', { workoutLogId: 'other' })).toEqual({
    ok: false,
    reason: 'no-matching-workout',
  });
  expect(await ask('finishWorkout', { workoutLogId: LOG })).toEqual({ ok: true, reason: 'live' });
  expect((await optional.getLocalWorkoutById(LOG))?.workoutLogEndedAt).toBeTruthy();
  // afterEach looks only at the open workout in the store, so the finished log is removed here.
  await optional.markLocalWorkoutDeleted(LOG);
});

test('a workout that the phone does not show is changed where it is stored', async () => {
  const workoutLogId = createUuidV4();
  const set = { workoutLogId, exercisePayloadIndex: 0, setNumber: 2 };
  const stored = () => optional.getLocalWorkoutById(workoutLogId);
  // Saved directly to the database, so the store that feeds the phone's screen knows nothing of
  // it. It has no start time either.
  await optional.saveLocalWorkout({ ...routine, workoutId: workoutLogId, workoutType: 'Log' });
  await ask('updateSet', { ...set, measurementCode: 'WEIGHT', value: 70 }); // a plan, since it hasn't begun
  // Both requests rewrite the same log. If they overlapped, the later save could undo the earlier
  // one.
  await Promise.all([
    ask('completeSet', { ...set, reps: 6 }),
    ask('skipExercise', { ...set, exercisePayloadIndex: 1 }),
  ]);
  // Completing set 2 completes set 1 as planned. Set 2 takes its weight from the new plan of 70
  // and its repetitions from the request; set 3 is untouched.
  expect(valuesOf(await stored())).toEqual(['60,8', '70,6', undefined]);
  expect(valuesOf(await stored(), 1)).toEqual(Array(3).fill('60,8'));
  // Set 2 is complete already, so the entry comes back as the same object and nothing is saved.
  expect(await ask('completeSet', set)).toEqual({ ok: true, reason: 'no-op' });
  // No 'live' in the answer: the finish went through the stored log.
  expect(await ask('finishWorkout', { workoutLogId })).toEqual({ ok: true });
  expect((await stored())?.workoutLogEndedAt).toBeTruthy();
});

test('what failed is tried again, and what is stored is done although the watch could not be told', async () => {
  const day = todayIso();
  // The fixed action id makes every call the same message.
  const glass = () => ask('logWater', { deltaMl: 250, date: day }, 'a glass');
  // Only the first write fails; later ones reach the real function.
  const addWater = vi.spyOn(optional, 'addWaterForDate').mockRejectedValueOnce(new Error('locked'));
  // A failed action must not be remembered as done, or the second try would be skipped as a
  // repeat.
  expect(await glass()).toEqual({ ok: false, reason: 'handler-error' });
  refusesSnapshots = true;
  // The water is stored, so the answer is a success even though no snapshot can be sent.
  expect(await glass()).toEqual({ ok: true });
  stop();
  stop = start(); // as when somebody changes their units
  // What was done is remembered across a restart of the bridge. That leaves 250 ml, not 500.
  expect(await glass()).toEqual({ ok: true, reason: 'duplicate' });
  expect((await optional.getLocalDailyActivityByDate(day))?.activity.waterMl).toBe(250);
  addWater.mockRestore();
  // readDay throws for a date that is no calendar day, and the watch sees that as a handler error.
  expect(await ask('logWater', { deltaMl: 250, date: 'today' })).toEqual({
    ok: false,
    reason: 'handler-error',
  });
});

test('a workout that was done on the watch alone is kept once, and what follows a finish follows it', async () => {
  const ended: (string | undefined)[] = [];
  const stopListening = onWorkoutEnded(({ workout }) => void ended.push(workout.workoutId));
  const id = createUuidV4();
  // LUNGE is the routine's second exercise, and its second set comes without a weight. PLANK isn't
  // in the routine at all.
  const workout = {
    watchSessionId: id,
    routineId: ROUTINE,
    startedAt: '2026-01-01T10:00:00Z',
    endedAt: '2026-01-01T10:40:00Z',
    durationSeconds: 2399.6,
    exercises: [
      { exerciseCode: 'LUNGE', payloadIndex: 1, sets: [{ reps: 10, weightKg: 40 }, { reps: 9 }] },
      { exerciseCode: 'PLANK', sets: [{ setNumber: 1, reps: 1 }] },
    ],
  };
  // Refused before anything is stored, so the same session can still be imported afterwards.
  expect(await ask('importWorkout', { workout: { ...workout, endedAt: 'soon' } })).toEqual({
    ok: false,
    reason: 'invalid-workout',
  });
  expect(await ask('importWorkout', { workout })).toEqual({ ok: true });
  // The two requests have different action ids. The repeat is recognised by the workout that is
  // already finished, not by the message.
  expect(await ask('importWorkout', { workout })).toEqual({ ok: true, reason: 'duplicate' });
  const stored = await optional.getLocalWorkoutById(id);
  expect(stored).toMatchObject({ workoutLogDuration: 2400, workoutLogEndedAt: workout.endedAt });
  // SQUAT stays undone. The second set of LUNGE takes the missing weight from the plan, giving
  // '60,9', and its third is not done. PLANK is added at the end with its one set, which has no
  // weight.
  expect([0, 1, 2].map((entry) => valuesOf(stored, entry))).toEqual([
    [false, false, false],
    ['40,10', '60,9', false],
    [',1'],
  ]);
  // Listeners may be told a little later than the answer. A single id also shows that the repeat
  // announced nothing.
  await vi.waitFor(() => expect(ended).toEqual([id]));
  stopListening();
});

test('what somebody says they ate is in their own diary, on the day that they named', async () => {
  await localDiaryEntry.clearLocal();
  // The note was spoken on the day after the one it names. The entries must follow the named day,
  // while the time, 12:30, decides the meal.
  const note = { capturedAt: '2026-03-01T12:30:00', date: '2026-02-28' };
  const heard = {
    ...note,
    voiceLogId: createUuidV4().toUpperCase(),
    audioUri: 'data:,two eggs and a banana',
  };
  // The month has a single digit, which isYmd doesn't accept.
  expect(await ask('logFoodByVoice', { ...heard, date: '2026-2-28' })).toEqual({
    ok: false,
    reason: 'invalid-voice-log',
  });
  expect(await ask('logFoodByVoice', heard)).toEqual({ ok: true });
  // A new action with the same note id, so it is the queue that has to recognise it.
  await ask('logFoodByVoice', heard);
  await vi.waitFor(() => expect(foodNotes.getSnapshot()).toMatchObject([{ status: 'logged' }]));
  const entries = await localDiaryEntry.fetchWhere([]);
  // Two foods make two entries; a note written twice would have made four.
  expect(entries.map(({ entryDate, mealSlot }) => [entryDate, mealSlot])).toEqual(
    Array(2).fill(['2026-02-28', 'LUNCH']),
  );
  // Nobody knows this food without a connection: it waits for its owner, whoever is here meanwhile.
  await ask('logFoodByVoice', { ...note, voiceLogId: createUuidV4(), transcript: 'a bowl of zorbleflakes' });
  // Notes belong to their owner: the next user sees none, and after the return both are there, the
  // logged one and the waiting one.
  await signIn('ben');
  expect(foodNotes.getSnapshot()).toEqual([]);
  await signIn('ana');
  expect(foodNotes.getSnapshot()).toHaveLength(2);
});

test('activities of the watch are recordings of the phone, each once', async () => {
  // 1500 seconds for 5 kilometres are 300 seconds for each, or 12 kilometres an hour, which is
  // what the recording must show.
  const activity = {
    activityType: 'RUN',
    watchSessionId: 'w1',
    startedAt: '2026-01-01T07:00:00',
    endedAt: '2026-01-01T07:25:00',
    durationSeconds: 1500,
    distanceMeters: 5000,
    splits: [{ index: 1, seconds: 300, paceSecondsPerKm: 300 }],
  };
  await ask('importActivity', { activity });
  await ask('importActivity', { activity });
  // The title isn't sent by the watch. One recording remains of two requests whose action ids
  // differ.
  expect(recordedRuns.getSnapshot()).toMatchObject([
    { id: 'watch:watch:w1', title: 'Morning Run', avgPaceSecPerKm: 300, avgSpeedKmh: 12 },
  ]);
  // Without an activity the conversion throws, so nothing is kept.
  expect(await ask('importActivity', {})).toEqual({ ok: false, reason: 'handler-error' });
});

// Each row holds the rate, its age in milliseconds, the answer and the rate shown afterwards,
// where undefined means that the shown one doesn't change.
test.for([
  [19.5, 0, { ok: true }, 20],
  [300.5, 0, { ok: false, reason: 'implausible-bpm' }, undefined],
  [120, 60_000, { ok: true }, undefined], // too old to say how the heart beats now
] as const)('a heart rate of %s from %s ms ago', async ([bpm, age, result, shown]) => {
  // The rows share one heart rate state, so a dropped reading is compared with what was there
  // before, not with nothing.
  const before = currentHeartRate.getSnapshot()?.bpm;
  expect(await ask('heartRate', { bpm, measuredAt: new Date(Date.now() - age).toISOString() })).toEqual(
    result,
  );
  expect(currentHeartRate.getSnapshot()?.bpm).toBe(shown ?? before);
});

test('the watch hears at once that an exercise has gone, after a pause what is typed, and nothing twice', async () => {
  await ask('startWorkout', { routineId: ROUTINE });
  await vi.waitFor(() => expect(sent.at(-1)?.workout?.exercises).toHaveLength(2));
  // Lets snapshots that are still on their way arrive before the list is emptied, or they would be
  // counted below.
  await new Promise((resolve) => setTimeout(resolve, 700));
  sent = [];
  const [squat = '', lunge = ''] = getActiveEntries().map(getWorkoutEntryKey);
  // Stands for somebody typing 123 digit by digit. The three changes have to reach the watch as
  // one snapshot with the last value.
  for (const reps of [1, 12, 123]) workoutEditor.handleUpdateSet(squat, 1, 'REPS', reps);
  await vi.waitFor(() => expect(sent).toHaveLength(1));
  expect(sent[0]?.workout?.exercises[0]?.sets[0]).toMatchObject({
    values: { REPS: 123 },
    planned: { WEIGHT: 60 },
  });
  workoutEditor.handleRemoveExercise(lunge);
  await vi.waitFor(() => expect(sent.at(-1)?.workout?.exercises).toMatchObject([{ exerciseCode: 'SQUAT' }]));
  const { length } = sent;
  // Nothing has changed since the last snapshot, yet a direct request must send exactly one more.
  expect(await ask('requestSnapshot')).toEqual({ ok: true });
  await vi.waitFor(() => expect(sent).toHaveLength(length + 1));
});

test('the next workout of a program is offered as its author has it now, and none during a break', async () => {
  // Only the title and the day of the last update differ between versions; the ids stay the same.
  const program = (workoutTitle: string, day: string) => ({
    workoutProgramId: 'plan',
    programTitle: 'Plan',
    updatedAt: `2026-02-${day}T00:00:00.000Z`,
    programWeeks: [
      {
        weekNumber: 1,
        workoutProgramDays: [{ ...routine, workoutId: 'plan-1', dayNumber: 1, workoutTitle }],
      },
    ],
  });
  // The progress carries its own copy of the program, which stays at 'Before' when the saved
  // program moves on.
  const progress = {
    workoutProgramId: 'plan',
    remainingWorkouts: 1,
    workoutProgram: program('Before', '01'),
  };
  // The titles must match in full and in order, with the program's workout ahead of the saved
  // routine.
  const isOffered = (...titles: string[]) =>
    vi.waitFor(() => expect(sent.at(-1)?.routines.map(({ title }) => title)).toEqual(titles));
  await optional.saveLocalWorkoutProgram(program('Before', '01'));
  await optional.saveLocalProgramProgress(progress);
  await isOffered('Before', 'Legs');
  // The saved program is now newer than the copy in the progress, 2 February against 1 February,
  // so its title wins.
  await optional.saveLocalWorkoutProgram(program('Now', '02'));
  await isOffered('Now', 'Legs');
  // The break has begun and has no day of return, so it covers the present whenever the test runs.
  const periods = [{ timeOffId: 'flu', title: 'Flu', startDate: '2026-01-01', resumeOn: null }];
  const programTimeOff = { version: 1, timeZone: 'UTC', periods };
  await optional.saveLocalProgramProgress({ ...progress, programTimeOff });
  await isOffered('Legs');
  // Removes the program from what is offered; the next test expects exactly one routine.
  await optional.markLocalProgramProgressDeleted('plan');
});

test('whoever signs out leaves nothing on the watch', async () => {
  await vi.waitFor(() => expect(sent.at(-1)?.routines).toHaveLength(1));
  // Deliberately not awaited: the sign-out has to overtake a snapshot that is being prepared. If
  // that one were sent last, the data would stay on the watch.
  const publishing = ask('requestSnapshot');
  await runSignOutCleanups();
  await publishing;
  await vi.waitFor(() =>
    expect(sent.at(-1)).toMatchObject({ workout: null, routines: [], goals: [], water: null }),
  );
});

// A version of the wrong type makes the envelope invalid, while a proper number that differs is a
// mismatch. Names of requests are case-sensitive, so 'CompleteSet' is none.
test.for([
  ['{', 'invalid-json'],
  ['null', 'invalid-envelope'],
  ['{"contractVersion":1,"rpc":{"type":"CompleteSet","actionId":"a"}}', 'invalid-envelope'],
  ['{"contractVersion":"1","rpc":{"type":"logWater","actionId":"a"}}', 'invalid-envelope'],
  ['{"contractVersion":2,"rpc":{"type":"logWater","actionId":"a"}}', 'version-mismatch'],
] as const)('%s is refused', async ([message, reason]) => {
  // The message goes in raw, since ask can only build a well-formed envelope.
  expect(JSON.parse(await answer(message))).toEqual({ ok: false, reason });
});
