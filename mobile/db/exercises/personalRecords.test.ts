import type { PersonalBestData } from '@corvanta/shared/src/training/exercises/personalBests';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { expect, test, vi } from 'vitest';
import { database } from '../database';
import { markLocalWorkoutDeleted, saveLocalWorkout } from '../workouts/saveLocalWorkout';
import { applyExerciseUserDataSyncChanges } from './exerciseUserData';
import { observeLocalExercisePersonalBests } from './observeLocalExercisePersonalBests';

const log = (workoutId: string, weight: number, more: Partial<Workout> = {}): Workout => ({
  workoutId,
  workoutType: 'Log',
  workoutLogEndedAt: `2026-01-0${workoutId}T10:00:00Z`,
  workoutData: [
    {
      workoutDataType: 'ExerciseList',
      additionalData: { selectedExerciseCode: ' squat ' },
      exerciseData: [
        { setMeasurements: [{ measurementCode: 'WEIGHT', measurementValue: weight }] },
        { setCompleted: false, setMeasurements: [{ measurementCode: 'WEIGHT', measurementValue: 999 }] },
      ],
    },
  ],
  ...more,
});

const serverRecord = (personalBestValue: number) => ({
  updated: [
    {
      exerciseCode: 'SQUAT',
      updatedAt: '2026-01-09T10:00:00Z',
      payloadJson: JSON.stringify({
        exerciseCode: 'SQUAT',
        personalBestData: { personalBestMeasurements: [{ measurementCode: 'WEIGHT', personalBestValue }] },
      }),
    },
  ],
  deleted: [],
});

test('records follow finished logs and the server, reading only the logs that changed', async () => {
  await saveLocalWorkout(log('1', 100));
  await saveLocalWorkout(log('2', 110));
  await saveLocalWorkout(log('3', 500, { workoutLogEndedAt: null }));
  const read = vi.spyOn(database, 'fetchRaw');
  const told: (PersonalBestData | null)[] = [];
  const best = () => told.at(-1)?.personalBestMeasurements?.[0]?.personalBestValue;
  const stop = observeLocalExercisePersonalBests('Squat').subscribe((records) => told.push(records));
  await vi.waitFor(() => expect(best()).toBe(110));

  read.mockClear();
  await saveLocalWorkout(log('1', 120));
  await vi.waitFor(() => expect(best()).toBe(120));
  const readLogs = read.mock.calls.filter(([sql]) => sql.includes('payload FROM workouts'));
  expect(readLogs.map(([, args]) => (JSON.parse(String(args?.[0])) as string[]).length)).toEqual([1]);

  await markLocalWorkoutDeleted('1');
  await vi.waitFor(() => expect(best()).toBe(110));
  await applyExerciseUserDataSyncChanges(serverRecord(130));
  await vi.waitFor(() => expect(best()).toBe(130));
  await applyExerciseUserDataSyncChanges({ updated: [], deleted: ['SQUAT'] });
  await vi.waitFor(() => expect(best()).toBe(110));
  stop();

  const again = vi.fn<(records: PersonalBestData | null) => void>();
  const stopAgain = observeLocalExercisePersonalBests('deadlift').subscribe(again);
  await vi.waitFor(() => expect(again).toHaveBeenCalledWith(null));
  stopAgain();
});
