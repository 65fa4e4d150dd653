/*
 * Tests a timer that runs without a workout: its settings become exercises, those become the same
 * steps a group gets, and its saved form is read back or refused. The last table checks the limits
 * of single settings.
 */
import { expect, test } from 'vitest';
import { startInterval } from './advanceInterval.ts';
import { buildIntervalWorkoutSteps } from './intervalSteps.ts';
import { clampIntervalTimerValue, readStoredIntervalTimer, standaloneExercises } from './standaloneTimer.ts';

const config = { rounds: 3, workSeconds: 40, restSeconds: 0, color: '#aabbcc' };

test('a timer has a step for each round', () => {
  const steps = buildIntervalWorkoutSteps(standaloneExercises(config), 'circuit');
  expect(steps.map(({ targetSeconds, restSeconds }) => [targetSeconds, restSeconds])).toEqual([
    [40, 0],
    [40, 0],
    [40, 0],
  ]);
});

test('a stored timer comes back, and a damaged or finished one does not', () => {
  const steps = buildIntervalWorkoutSteps(standaloneExercises(config), 'circuit');
  const state = startInterval({ steps }, 'circuit', [], 1000);
  // The trip through JSON hands the reader plain parsed data, as a stored timer would be, and not
  // the live objects.
  const read = (stored: unknown) => readStoredIntervalTimer(JSON.parse(JSON.stringify(stored)));
  expect(read({ config, state })).toEqual({ config, state });
  expect(read({ config, state: { ...state, phase: 'lunch' } })).toBeNull();
  expect(read({ config, state: { ...state, isComplete: true } })).toBeNull();
  expect(read({ config: { ...config, rounds: 1000 }, state })).toBeNull();
  expect(read('nothing')).toBeNull();
});

// A rest may be 0, but 0 rounds become 1 and 2.4 seconds of work become 5.
test.each([
  ['rounds', 0, 1],
  ['workSeconds', 2.4, 5],
  ['restSeconds', -3, 0],
  ['restSeconds', 99999, 3600],
] as const)('%s stays within its limits', (setting, value, kept) =>
  expect(clampIntervalTimerValue(setting, value)).toBe(kept),
);
