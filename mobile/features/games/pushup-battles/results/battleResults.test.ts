import { setClient } from '@corvanta/shared/src/api/client';
import { beforeEach, expect, test, vi } from 'vitest';
import { clearLocalWorkouts, getLocalWorkoutById, queryLocalWorkouts } from '#/db/workouts/localWorkouts';
import { markLocalWorkoutDeleted } from '#/db/workouts/saveLocalWorkout';
import { onWorkoutEnded } from '#/shell/requests/workoutEnded';
import { logPushupWorkout } from '#/features/training/pushup-counter/logPushupWorkout';
import { toBattleResult } from './queueBattleResult';
import { battleLogId } from './battleLogId';

const START = Date.UTC(2026, 5, 1, 12);
const ID = battleLogId('room', START, 'mia');
const ended = vi.fn<() => void>();
onWorkoutEnded(ended);

const resultWith = (...counts: number[]) =>
  toBattleResult(
    'room',
    { startAtMs: START, endAtMs: START + 60_000, game: 'ONE_MIN_MAX', seed: null, players: [] },
    counts.map((count, index) => ({
      id: String(index),
      name: String(index),
      color: '#ffffff',
      avatarUri: null,
      count,
      final: true,
    })),
  );
const log = (reps: number, battleResult = resultWith(reps, 9), endAtMs = START + 1500) =>
  logPushupWorkout({ reps, startAtMs: START, endAtMs, workoutLogId: ID, battleResult });
const repsOf = async () =>
  (await getLocalWorkoutById(ID))?.workoutData?.[0]?.exerciseData?.[0]?.setMeasurements?.[0]
    ?.measurementValue;

beforeEach(async () => {
  setClient(() => Promise.reject(new Error('offline')));
  ended.mockClear();
  await clearLocalWorkouts();
});

test('one round is one workout, however often its result comes', async () => {
  await log(12);
  await log(12, resultWith(12, 30));
  await log(15, resultWith(15, 30), START + 60_000); // came back into the running round
  const logs = await queryLocalWorkouts();
  expect(logs).toHaveLength(1);
  expect(logs[0]).toMatchObject({ workoutId: ID, workoutLogDuration: 60, workoutTitle: 'Pushups' });
  expect(logs[0]?.pushupBattleResult?.participants.map(({ reps }) => reps)).toEqual([15, 30]);
  expect(Number(await repsOf())).toBe(15);
  expect(ended).toHaveBeenCalledTimes(1);
});

test('a workout that its owner has deleted does not come back', async () => {
  await log(12);
  await markLocalWorkoutDeleted(ID);
  await log(12, resultWith(12, 30));
  expect(await queryLocalWorkouts()).toEqual([]);
});

test('nothing is written for somebody else, and nothing without a push-up', async () => {
  await expect(logPushupWorkout({ reps: 3, isCurrentUser: () => false })).rejects.toThrow(
    'Battle account changed',
  );
  await logPushupWorkout({ reps: 0 });
  expect(await queryLocalWorkouts()).toEqual([]);
});

test('a round has the same id on each device, in the form of those that sort by time', () => {
  expect(battleLogId('room', START, 'mia')).toBe(ID);
  expect(battleLogId('room', START, 'ben')).not.toBe(ID);
  expect(ID).toMatch(/^[0-9a-f]{8}-[0-9a-f]{4}-7[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/);
  expect(Number.parseInt(ID.replaceAll('-', '').slice(0, 12), 16)).toBe(START);
});
