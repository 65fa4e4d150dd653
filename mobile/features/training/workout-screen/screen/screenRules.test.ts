import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { setOf } from '@corvanta/shared/src/training/workout/testing/setOf';
import { expect, test } from 'vitest';
import { findLinkedEntry, readActionId } from './workoutActionLink';
import { workoutTotals } from './workoutTotals';

const squat: WorkoutDataEntry = {
  entryKey: 'a',
  exerciseCode: 'SQUAT',
  exerciseOrder: 0,
  exerciseGroupId: 1,
  exerciseGroupType: 'CIRCUIT',
  exerciseData: [{ setNumber: 1, setCompleted: false, ...setOf({ WEIGHT: 100, REPS: 5, REST: 90 }) }],
};

test.each([
  [{ liveActivityAction: 'completeSet', exerciseIndex: '0', setNumber: '2' }, 'completeSet:0:2', 'a'],
  [{ liveActivityAction: 'skipExercise', entryKey: 'a' }, 'skipExercise:a:all', 'a'],
  [{ liveActivityAction: 'skipExercise', exerciseIndex: '7', actionId: 'own' }, 'own', null],
  [{ liveActivityAction: 'skipExercise', exerciseIndex: '-1' }, null, null],
  [{ exerciseIndex: '0' }, null, 'a'],
])('the action link %j', (link, actionId, entryKey) => {
  expect(readActionId(link)).toBe(actionId);
  expect(findLinkedEntry([squat], link)).toBe(entryKey);
});

test('only ticked sets count', () => {
  const set = (done: boolean) => ({ setCompleted: done, ...setOf({ WEIGHT: 100, REPS: 5 }) });
  const entries = [{ exerciseCode: 'A', exerciseData: [set(true), set(false)] }, squat];
  expect(workoutTotals(entries, 'metric')).toEqual({ exercises: 1, sets: 1, openSets: 2, volume: 500 });
});
