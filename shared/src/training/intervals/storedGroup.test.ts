import { expect, test } from 'vitest';
import { startInterval } from './advanceInterval.ts';
import { buildIntervalWorkoutSteps } from './intervalSteps.ts';
import { readStoredIntervalGroup, withTickedSteps } from './storedGroup.ts';

const set = (setNumber: number, setCompleted: boolean) => ({
  setNumber,
  setCompleted,
  setMeasurements: [{ measurementCode: 'DURATION', measurementPlaceholder: 30 }],
});
const steps = buildIntervalWorkoutSteps(
  [
    {
      entryKey: 'plank',
      exercise: { exerciseCode: 'PLANK', exerciseData: [set(1, true), set(2, true), set(3, false)] },
    },
  ],
  'circuit',
);

test('after a restart ticked sets are done, but not the one under way', () => {
  const state = { ...startInterval({ steps }, 'circuit', ['old-key:1:DURATION'], 0), currentIndex: 1 };
  expect(withTickedSteps(state, steps).completedStepIds).toEqual(['plank:1:DURATION']);
  expect(withTickedSteps({ ...state, phase: 'rest' }, steps).completedStepIds).toHaveLength(2);
});

test('a damaged record is no group', () => {
  const stored = {
    workoutId: 'w',
    groupId: 1,
    title: 'Core',
    color: 'red',
    state: startInterval({ steps }, 'circuit', [], 0),
  };
  expect(readStoredIntervalGroup(JSON.parse(JSON.stringify(stored)))).toEqual(stored);
  expect(readStoredIntervalGroup({ ...stored, groupId: '1' })).toBeNull();
  expect(readStoredIntervalGroup({ ...stored, state: { ...stored.state, isComplete: true } })).toBeNull();
});
