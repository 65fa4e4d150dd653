import { skipIntervalPhase, startInterval } from '@corvanta/shared/src/training/intervals/advanceInterval';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { beforeEach, expect, test } from 'vitest';
import { activeWorkoutStore } from '#/features/training/active-workout/activeWorkoutStore';
import { restoreOpenWorkout } from '#/features/training/active-workout/testing/restoreOpenWorkout';
import { wipeDevice } from '#/platform/storage/device.node';
import { applyProgress, courseOf } from './session/driveIntervals';
import { intervalSessionStore, setIntervalState } from './session/intervalSessions';
import {
  endIntervalSession,
  startGenericIntervalSession,
  startGroupSession,
  startIntervals,
} from './startIntervals';

beforeEach(wipeDevice);

const plank: WorkoutDataEntry = {
  exerciseCode: 'PLANK',
  exerciseGroupId: 1,
  exerciseData: [1, 2, 3].map((setNumber) => ({
    setNumber,
    setMeasurements: [{ measurementCode: 'DURATION', measurementPlaceholder: 30 }],
  })),
};
const shown = () => {
  const session = intervalSessionStore.getSnapshot();
  return session && [session.title, session.state.isRunning, session.state.currentIndex];
};

test('a group of the workout waits, paused, while rounds without a workout run, unless the workout ends', async () => {
  startIntervals();
  await restoreOpenWorkout();
  const play = () => {
    activeWorkoutStore.set({ workoutId: 'w', workoutData: [plank] });
    const group = { groupId: 1, title: 'Core', color: '#000000' };
    startGroupSession(group, startInterval({ steps: [] }, 'circuit', [], 0));
    const session = intervalSessionStore.getSnapshot();
    if (!session) throw new Error('Nothing is led by the clock.');
    setIntervalState({ ...startInterval(courseOf(session), 'circuit', [], Date.now()), currentIndex: 1 });
    startGenericIntervalSession({ rounds: 8, workSeconds: 20, restSeconds: 10, color: '#000000' });
  };

  play();
  expect(shown()).toEqual(['Interval Timer', true, 0]);
  endIntervalSession();
  await expect.poll(shown).toEqual(['Core', false, 1]);
  endIntervalSession();
  expect(shown()).toBeNull();

  play();
  activeWorkoutStore.set(null);
  endIntervalSession();
  await new Promise(setImmediate);
  expect(shown()).toBeNull();
});

test.each([
  [40, 40], // "Back" and "Skip"
  [null, 10],
])('a set of %s seconds that is skipped after ten has %s', (held, left) => {
  const [set] = plank.exerciseData ?? [];
  const done = {
    ...set,
    setCompleted: held !== null,
    setMeasurements: [{ measurementCode: 'DURATION', measurementValue: held, measurementPlaceholder: 30 }],
  };
  activeWorkoutStore.set({
    workoutId: 'w',
    workoutData: [{ ...plank, entryKey: 'plank', exerciseData: [done] }],
  });
  startGroupSession(
    { groupId: 1, title: 'Core', color: '#000000' },
    startInterval({ steps: [] }, 'circuit', [], 0),
  );
  const session = intervalSessionStore.getSnapshot();
  if (!session) throw new Error('Nothing is led by the clock.');
  const state = { ...startInterval(courseOf(session), 'circuit', [], 0), phase: 'exercise' as const };
  applyProgress(session, skipIntervalPhase(courseOf(session), state, 10_000));
  const [entry] = activeWorkoutStore.getSnapshot()?.workoutData ?? [];
  expect(entry?.exerciseData?.[0]).toMatchObject({
    setCompleted: true,
    setMeasurements: [{ measurementValue: left }],
  });
});
