import { setOf } from '@corvanta/shared/src/training/workout/testing/setOf';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { expect, test } from 'vitest';
import {
  createEffortPromptAskedStore,
  EFFORT_PROMPT_STORAGE_KEY,
  raiseEffortPrompt,
} from './effortPromptStore';

const squat: WorkoutDataEntry = {
  exerciseCode: 'squat ',
  exerciseData: [1, 2, 3].map((setNumber) =>
    setOf({ WEIGHT: 100, REPS: 5, RPE: null }, { RPE: 8 }, { setNumber, setCompleted: true }),
  ),
};
const prompt = { setNumber: 3, targetRpe: 8 };

test('each exercise is asked about once in a workout, also after a restart', () => {
  const items = new Map<string, string>();
  const open = () =>
    createEffortPromptAskedStore({
      getItem: (key) => items.get(key) ?? null,
      setItem: (key, value) => items.set(key, value),
    });
  expect(raiseEffortPrompt(open(), 'monday', squat, 3)).toEqual(prompt);
  const restarted = open();
  expect(raiseEffortPrompt(restarted, 'monday', { ...squat, exerciseCode: 'SQUAT' }, 'last')).toBeNull();
  expect(raiseEffortPrompt(restarted, 'friday', squat, 'last')).toEqual(prompt);

  for (const nonsense of ['{broken', 'null', '{"workoutId":"monday","asked":3}']) {
    items.set(EFFORT_PROMPT_STORAGE_KEY, nonsense);
    expect(raiseEffortPrompt(open(), 'monday', squat, 3)).toEqual(prompt);
  }
});

test('a store that fails forgets nothing while the app runs', () => {
  const fail = () => {
    throw new Error('locked');
  };
  const store = createEffortPromptAskedStore({ getItem: fail, setItem: fail });
  expect(raiseEffortPrompt(store, 'monday', squat, 3)).toEqual(prompt);
  expect(raiseEffortPrompt(store, 'monday', squat, 3)).toBeNull();
});
