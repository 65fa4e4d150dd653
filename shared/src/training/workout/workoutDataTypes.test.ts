import { expect, test } from 'vitest';
import { hasLoggableWorkoutContent, hasRecordedExerciseSets } from './log/loggedProgress.ts';
import { setOf } from './testing/setOf.ts';
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import {
  getNetExerciseCount,
  getResolvedWorkoutExerciseCode,
  WORKOUT_DATA_TYPES,
  workoutExerciseDisplayName,
} from './workoutDataTypes.ts';

const exercise: WorkoutDataEntry = { exerciseCode: 'SQUAT', exerciseName: 'Squat' };
const list: WorkoutDataEntry = {
  workoutDataType: 'ExerciseList',
  exerciseCode: '_LIST_1',
  additionalData: { exerciseListName: 'Any row', selectedExerciseCode: '' },
};
const picked: WorkoutDataEntry = {
  ...list,
  additionalData: { selectedExerciseCode: 'ROW', selectedExerciseName: 'Cable row' },
};
const video: WorkoutDataEntry = { workoutDataType: 'ExerciseVideo', exerciseCode: 'ANY' };
const untypedVideo: WorkoutDataEntry = { exerciseCode: `${WORKOUT_DATA_TYPES.ExerciseVideo.prefix}1` };
const callout: WorkoutDataEntry = { workoutDataType: 'Callout' };

test.each([
  ['an exercise', exercise, 1, 'SQUAT', 'Squat'],
  ['a list with nothing picked', list, 1, null, 'Any row'],
  ['a list with a pick', picked, 1, 'ROW', 'Cable row'],
  ['a video', video, 0, null, 'Exercise'],
  ['a video that lost its type', untypedVideo, 0, null, 'Exercise'],
  ['a text card', callout, 0, null, 'Exercise'],
])('%s', (_name, entry, count, code, name) => {
  expect(getNetExerciseCount([entry])).toBe(count);
  expect(getResolvedWorkoutExerciseCode(entry)).toBe(code);
  expect(workoutExerciseDisplayName(entry, 'Exercise')).toBe(name);
});

test('a follow-along video can be logged, a note cannot', () => {
  expect([[video], [callout], undefined].map(hasLoggableWorkoutContent)).toEqual([true, false, false]);
});

test('a rest time alone is no recorded performance', () => {
  expect(hasRecordedExerciseSets([setOf({ REST: 90, REPS: null }, { REPS: 8 })])).toBe(false);
  expect(hasRecordedExerciseSets([setOf({ REPS: null }), setOf({ REPS: 8 })])).toBe(true);
});
