/*
 * Follows a weight written into a plan through the functions that later touch it: projecting from
 * history, repeating the last workout, removing and restoring sets, and storing percentages. The
 * entries come from one small builder and share one history, so a changed number points at the
 * step under test. Each step returns an entry that the next one takes, and a weight outlives them
 * by its cell lock or by the exercise's rule.
 */
import { expect, test } from 'vitest';
import type { ExerciseSet, WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { readCellLocks } from '../workout/sets/cellLocks.ts';
import { removeSet, restoreSet } from '../workout/sets/editSets.ts';
import { setOf } from '../workout/testing/setOf.ts';
import type { ProgressionContext } from './ProgressionContext.ts';
import { projectWorkoutProgression } from './projectWorkoutProgression.ts';
import { repeatLastTime } from './repeatLastTime.ts';
import { withShownShares, withStoredShares } from './trainingMaxShares.ts';
import { withRule, writeTarget } from './writeTargets.ts';

const NOW = Date.parse('2026-03-02T18:00:00Z');
/**
 * Reads the planned value of each set's first measurement, which is the weight because lift names
 * WEIGHT before REPS. A set without one gives null.
 */
const weightsOf = ({ exerciseData }: WorkoutDataEntry) =>
  (exerciseData ?? []).map((set) => set.setMeasurements?.[0]?.measurementPlaceholder ?? null);

/** A warm-up, two working sets and a drop set. */
const lift = (weights: (number | null)[], more: WorkoutDataEntry = {}): WorkoutDataEntry => ({
  exerciseCode: 'SQUAT',
  exerciseData: weights.map((WEIGHT, index) =>
    setOf(
      {},
      { WEIGHT, REPS: 5 },
      {
        setNumber: index + 1,
        setType: ([0, 3].includes(index) ? (index ? 'dropset' : 'warmup') : null) as ExerciseSet['setType'] &
          null,
      },
    ),
  ),
  ...more,
});

/** Everybody here has lifted 150 kg five times, twice. */
const context: ProgressionContext = {
  now: NOW,
  incrementKg: 2.5,
  history: [
    {
      workoutId: 'before',
      completedAt: '2026-02-27T18:00:00Z',
      workoutData: {
        exerciseCode: 'SQUAT',
        exerciseData: [1, 2].map((setNumber) =>
          setOf({ WEIGHT: 150, REPS: 5 }, { REPS: 5 }, { setNumber, setCompleted: true }),
        ),
      },
    },
  ],
};

test('what was written for a week holds, whatever was lifted, and so does a warm-up that was written', () => {
  const free = lift([60, 120, 120, 90]);
  // The working sets go from 150 to 152.5, one increment up. The warm-up and the drop set are
  // worked out from the lift, so their planned 60 and 90 don't survive.
  expect(weightsOf(projectWorkoutProgression(free, context).exercise)).toEqual([75, 152.5, 152.5, 120]);

  const written = writeTarget(
    { ...free, additionalData: { prescription: { rule: 'fixed' } } },
    1,
    'WEIGHT',
    60,
  );
  const { exercise, setTargets } = projectWorkoutProgression(written, context);
  // The fixed rule keeps 120 in spite of the history. The warm-up keeps 60 only by the lock that
  // writeTarget set, while the unlocked drop set moves from 90 to 95.
  expect(weightsOf(exercise)).toEqual([60, 120, 120, 95]);
  expect(setTargets[0]?.result?.kind).toBe('written');
  // Identity, not just equality: under the fixed rule there is nothing to repeat, and the entry
  // comes back untouched.
  expect(repeatLastTime(written, context)).toBe(written);
  expect(weightsOf(repeatLastTime(writeTarget(free, 4, 'WEIGHT', 80), context))).toEqual([60, 150, 150, 80]);
});

test('a written drop set stays written when sets come and go, until its weight is cleared', () => {
  const written = writeTarget(lift([60, 120, 120, 90]), 4, 'WEIGHT', 80);
  expect(readCellLocks(written)).toEqual(['4:WEIGHT']);
  // Locks are kept by set number, so once the first set is gone the lock has to move from 4 to 3
  // with its set.
  const shorter = removeSet(written, 1);
  expect(readCellLocks(shorter)).toEqual(['3:WEIGHT']);
  const dropped = shorter.exerciseData?.[2];
  // The set has to be read before it is removed. Its lock isn't part of it, so restoreSet is told
  // which codes to lock again.
  const restored = dropped && restoreSet(removeSet(shorter, 3), dropped, ['WEIGHT']);
  expect(restored).toEqual(shorter);
  expect(readCellLocks(writeTarget(shorter, 3, 'WEIGHT', null))).toEqual([]);
});

test('percentages of the training maximum stand in their sets while they are written, and move with them', () => {
  let entry = withRule(lift([null, 100, 100, null]), 'percentTrainingMax');
  expect(weightsOf(entry)).toEqual([null, '75%', '75%', null]);
  // The index starts at 0 and set numbers at 1, so these are 40% for the warm-up and 65% and 72.5%
  // for the working sets. The drop set gets none.
  for (const [set, percent] of [40, 65, 72.5].entries())
    entry = writeTarget(entry, set + 1, 'WEIGHT', percent);
  const stored = withStoredShares(entry);
  // Only the working sets' shares go into the list. The warm-up's 40% stays in its set and is held
  // by its lock.
  expect(stored.additionalData).toEqual({
    progressionLocks: ['1:WEIGHT'],
    prescription: { rule: 'percentTrainingMax', trainingMaxPercents: [0.65, 0.725] },
  });
  expect(weightsOf(withShownShares(stored))).toEqual(weightsOf(entry));
  expect(withStoredShares(removeSet(entry, 2)).additionalData?.prescription).toMatchObject({
    trainingMaxPercents: [0.725],
  });
  // Of 200 kg, 40% is 80, 65% is 130 and 72.5% is 145. The drop set has no share of its own and
  // follows the lift.
  const trained = projectWorkoutProgression(stored, { ...context, trainingMaxesKg: { SQUAT: 200 } });
  expect(weightsOf(trained.exercise)).toEqual([80, 130, 145, 115]);
  // Shares mean nothing without their rule, so leaving it clears every weight and the locks too.
  expect(withRule(entry, null)).toEqual(lift([null, null, null, null], { additionalData: {} }));
});
