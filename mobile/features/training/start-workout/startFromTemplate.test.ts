import { NetworkError, setClient } from '@corvanta/shared/src/api/client';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { beforeEach, expect, test, vi } from 'vitest';
import {
  clearLocalWorkouts,
  getCurrentActiveLocalWorkout,
  queryLocalWorkouts,
} from '#/db/workouts/localWorkouts';
import { getPendingWorkoutSyncChanges } from '#/db/workouts/workoutSync';
import { saveLocalWorkout } from '#/db/workouts/saveLocalWorkout';
import { activeWorkoutStore } from '#/features/training/active-workout/activeWorkoutStore';
import { optional } from '#/db/optional';
import { announceNetwork } from '#/platform/network/network.node';
import { mirrorStartedWorkoutToLocalDb } from './mirrorStartedWorkout';
import { isNoExercisesRefusal, startFromTemplate, type StartRequest } from './startFromTemplate';

const template: Workout = {
  workoutId: 'template',
  workoutType: 'Template',
  workoutTitle: 'Push',
  workoutData: [{ exerciseCode: 'PUSH-UP', exerciseData: [{}] }],
};
const unsent: Workout = { ...template, workoutId: 'unsent', workoutType: 'Log' };

const requestWith = (answer: boolean) => {
  const mayReplace = vi.fn<StartRequest['mayReplace']>(async () => answer);
  const handOver: StartRequest['handOver'] = async (log, mirrored) => {
    if (mirrored) await mirrorStartedWorkoutToLocalDb(log, optional);
  };
  return { traceId: 'trace', mayReplace, handOver };
};
const openIds = async () => (await queryLocalWorkouts({ onlyActiveLog: true })).map((log) => log.workoutId);

beforeEach(async () => {
  vi.spyOn(console, 'info').mockReturnValue();
  setClient(() => Promise.reject(new Error('offline')));
  await clearLocalWorkouts();
});

test('the device starts a template by itself, and its timer runs', async () => {
  const request = requestWith(false);
  const log = await startFromTemplate(template, request);
  expect(request.mayReplace).not.toHaveBeenCalled();
  expect(await getCurrentActiveLocalWorkout()).toMatchObject({
    workoutId: log?.workoutId,
    sourceWorkoutId: 'template',
    syncAction: 'start',
  });
  expect(activeWorkoutStore.getSnapshot()?.workoutLogTimerStartedAt).toBeTruthy();
});

test('a workout of notes alone is not started', async () => {
  const notes = { ...template, workoutData: [{ workoutDataType: 'Callout' as const }] };
  const refusal = await startFromTemplate(notes, requestWith(true)).catch((error: unknown) => error);
  expect(isNoExercisesRefusal(refusal)).toBe(true);
  expect(await openIds()).toEqual([]);
});

test.each([true, false])('an open workout is replaced only after a yes: %s', async (answer) => {
  await saveLocalWorkout(unsent);
  const log = await startFromTemplate(template, requestWith(answer));
  expect(await openIds()).toEqual([answer ? log?.workoutId : 'unsent']);
  expect(log === null).toBe(!answer);
});

test('only the workout that the person was asked about is replaced, and others without a set', async () => {
  const isDone = { exerciseCode: 'PUSH-UP', exerciseData: [{ setCompleted: true }] };
  const log = (workoutId: string, hour: number, done: boolean): Workout => ({
    ...unsent,
    workoutId,
    workoutLogStartedAt: `2026-03-02T0${hour}:00:00Z`,
    ...(done && { workoutData: [isDone] }),
  });
  for (const one of [log('begun by voice', 7, true), log('empty', 6, false), log('seen', 8, true)])
    await saveLocalWorkout(one);
  const started = await startFromTemplate(template, requestWith(true));
  expect(new Set(await openIds())).toEqual(new Set([started?.workoutId, 'begun by voice']));
});

test('a workout that the tablet finishes while the question is open stays', async () => {
  const log = { ...unsent, workoutId: 'on the tablet' };
  let isOpen = true;
  setClient(async () => (isOpen ? { data: { data: log } } : Promise.reject({ status: 404 })));
  const request = requestWith(true);
  request.mayReplace.mockImplementation(async () => {
    isOpen = false;
    return true;
  });
  await startFromTemplate(template, request);
  expect((await getPendingWorkoutSyncChanges()).deleted).toEqual([]);
});

test.each([true, false])('a workout on another device is replaced only after a yes: %s', async (answer) => {
  setClient(async () => ({ data: { data: { ...unsent, workoutId: 'on the tablet' } } }));
  const request = requestWith(answer);
  const log = await startFromTemplate(template, request);
  expect(request.mayReplace).toHaveBeenCalledWith(true);
  expect(await openIds()).toEqual(answer ? [log?.workoutId] : []);
  const { deleted } = await getPendingWorkoutSyncChanges();
  expect(deleted).toEqual(answer ? ['on the tablet'] : []);
});

test('where only the server can start, an unsent workout is asked about before the server is', async () => {
  const asked: unknown[] = [];
  setClient(async ({ url, params }) => {
    asked.push([url, params]);
    return { data: { data: { ...unsent, workoutId: 'from-server' } } };
  });
  const day = { ...template, workoutProgramId: 'not running', dayNumber: 3 };
  await saveLocalWorkout(unsent);

  expect(await startFromTemplate(day, requestWith(false))).toBeNull();
  expect(asked).toEqual([]);

  const log = await startFromTemplate(day, requestWith(true));
  expect(asked).toEqual([['/workout-logs/from-workout/template', { allowOverwrite: true }]]);
  expect(log).toMatchObject({ workoutProgramId: 'not running', dayNumber: 3, sourceWorkoutId: 'template' });
  expect(await openIds()).toEqual(['from-server']);
});

test('the person is also asked when the server names an open log in words alone', async () => {
  const refusal = { status: 400, message: 'You already have an Active Workout Log.' };
  setClient(() => Promise.reject(refusal));
  const request = requestWith(false);
  expect(await startFromTemplate({ ...template, workoutProgramId: 'not running' }, request)).toBeNull();
  expect(request.mayReplace).toHaveBeenCalledOnce();
});

test.each([
  ['without a signal', false],
  ['on a network without internet', true],
])('%s, a workout of a program that was left is done again by itself', async (_where, isConnected) => {
  announceNetwork({ isConnected });
  setClient(() => Promise.reject(new NetworkError('offline')));
  const done = {
    ...template,
    workoutType: 'Log' as const,
    workoutProgramId: 'left',
    weekNumber: 2,
    dayNumber: 3,
  };
  const log = await startFromTemplate(done, requestWith(false));
  expect(log).toMatchObject({ sourceWorkoutId: 'template', workoutTitle: 'Push' });
  expect(log).not.toHaveProperty('workoutProgramId');
  announceNetwork({ isConnected: true });
});
