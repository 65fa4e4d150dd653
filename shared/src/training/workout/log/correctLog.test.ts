import { expect, test } from 'vitest';
import {
  addForgottenSet,
  correctMeasurement,
  takeUpLog,
  toggleLoggedSet,
  withCorrection,
} from './correctLog.ts';
import { removeSet } from '../sets/editSets.ts';
import { joinWorkouts } from '../joining/joinWorkouts.ts';
import { setOf, valuesOf } from '../testing/setOf.ts';
import type { Workout } from '../Workout.ts';

const NOON = Date.parse('2026-03-02T12:00:00Z');
const plan = { WEIGHT: 275, REPS: 5 };

/** A finished log with a slip in its second set. The third was left out. */
const finished: Workout = {
  workoutId: 'log',
  workoutType: 'Log',
  workoutTitle: 'Legs',
  workoutLogStartedAt: '2026-03-01T10:00:00Z',
  workoutLogEndedAt: '2026-03-01T11:00:00Z',
  workoutLogDuration: 3600,
  updatedAt: '2026-03-01T11:00:00.000Z',
  workoutSummary: { totalVolume: 15_125 },
  workoutData: [
    {
      exerciseCode: 'SQUAT',
      exerciseData: [
        setOf({ WEIGHT: 275, REPS: 5 }, plan, { setNumber: 1 }),
        setOf({ WEIGHT: 2750, REPS: 5 }, plan, { setNumber: 2 }),
        setOf({}, plan, { setNumber: 3, setCompleted: false }),
      ],
    },
  ],
};

type Change = (entry: ReturnType<typeof takeUpLog>[number]) => ReturnType<typeof takeUpLog>[number];
const correct = (...changes: Change[]) =>
  takeUpLog(finished.workoutData ?? []).map((entry) => changes.reduce((now, change) => change(now), entry));
const tell = (workoutData: Workout['workoutData']) =>
  (workoutData?.[0]?.exerciseData ?? []).map((set) => {
    const { WEIGHT, REPS } = valuesOf(set);
    return `${set.setCompleted ? '' : 'open '}${WEIGHT ?? '-'}×${REPS ?? '-'}`;
  });

test.each<[what: string, change: Change, sets: string[]]>([
  ['nothing', (entry) => entry, ['275×5', '2750×5', 'open -×-']],
  ['a wrong digit', (entry) => correctMeasurement(entry, 2, 'WEIGHT', 275), ['275×5', '275×5', 'open -×-']],
  [
    'a set that was done after all, typed',
    (entry) => correctMeasurement(correctMeasurement(entry, 3, 'WEIGHT', 280), 3, 'REPS', 4),
    ['275×5', '2750×5', '280×4'],
  ],
  [
    'half a set says nothing yet',
    (entry) => correctMeasurement(entry, 3, 'REPS', 4),
    ['275×5', '2750×5', 'open -×4'],
  ],
  ['a tick, as planned', (entry) => toggleLoggedSet(entry, 3), ['275×5', '2750×5', '275×5']],
  [
    'a set that was not done, and leaves those below alone',
    (entry) => toggleLoggedSet(toggleLoggedSet(entry, 3), 2),
    ['275×5', 'open 2750×-', '275×5'],
  ],
  [
    'a forgotten set, done like the last one',
    (entry) => addForgottenSet(removeSet(entry, 3)),
    ['275×5', '2750×5', '2750×5'],
  ],
])('corrected in a finished log: %s', (_what, change, sets) => {
  expect(tell(correct(change))).toEqual(sets);
});

test('a correction takes nothing from what another device has corrected, and changes no time', () => {
  const onPhone = withCorrection(
    finished,
    finished,
    { workoutTitle: 'Legs', workoutData: correct((entry) => correctMeasurement(entry, 2, 'WEIGHT', 275)) },
    NOON,
  );
  const onTablet = withCorrection(
    finished,
    finished,
    { workoutTitle: 'Heavy legs', workoutData: correct((entry) => toggleLoggedSet(entry, 3)) },
    NOON + 1,
  );
  for (const copies of [
    [onPhone, onTablet],
    [onTablet, onPhone],
  ] as const) {
    const joined = joinWorkouts(finished, ...copies);
    expect(tell(joined.workoutData)).toEqual(['275×5', '275×5', '275×5']);
    const { workoutLogStartedAt, workoutLogEndedAt, workoutLogDuration } = finished;
    expect(joined).toMatchObject({
      workoutTitle: 'Heavy legs',
      workoutLogStartedAt,
      workoutLogEndedAt,
      workoutLogDuration,
      workoutSummary: null,
    });
  }
});
