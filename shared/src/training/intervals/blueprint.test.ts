/*
 * Checks how timed sets become a one-line summary, which groups count as timed, and what makes a
 * whole program an interval one. The entries are built by timed, with one set for each duration
 * given, and lifted serves as the counterexample that has repetitions but no duration.
 */
import { expect, test } from 'vitest';
import { inEnglish } from '../../localization/phrase.ts';
import { setOf } from '../workout/testing/setOf.ts';
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import {
  formatIntervalClock,
  formatIntervalSummary,
  getIntervalGroups,
  getProgramTypicalIntervalBlueprint,
  getWorkoutIntervalBlueprint,
  isIntervalProgram,
} from './blueprint.ts';

const timed = (exerciseGroupId: number, seconds: number[], REST = 20): WorkoutDataEntry => ({
  exerciseCode: `E${exerciseGroupId}`,
  exerciseGroupId,
  exerciseData: seconds.map((DURATION, index) => setOf({}, { DURATION, REST }, { setNumber: index + 1 })),
});
const lifted: WorkoutDataEntry = {
  exerciseCode: 'PRESS',
  exerciseGroupId: 9,
  exerciseData: [setOf({}, { REPS: 8 })],
};
const summary = (workoutData: WorkoutDataEntry[]) => {
  const blueprint = getWorkoutIntervalBlueprint(workoutData);
  return blueprint && inEnglish(formatIntervalSummary(blueprint));
};

// Ten times 40 seconds and nine rests of 20 make 580 seconds, which rounds to 10 minutes. The rest
// after the last set is left out.
test('a session in a line', () => {
  expect(
    summary([
      timed(
        1,
        Array.from({ length: 10 }, () => 40),
      ),
    ]),
  ).toBe('10 × 0:40 · 0:20 rest · 10 min');
  // Unequal lengths without declared phases are merely counted. 150 seconds are 2.5 minutes and
  // round up to 3.
  expect(summary([timed(1, [40, 50, 60], 0)])).toBe('3 timed sets · 3 min');
  expect(summary([lifted])).toBeNull();
  // Negative seconds become 0, and rounding comes before the split into minutes, so 59.6 reads
  // 1:00.
  expect([-5, 59.6, 3725].map(formatIntervalClock)).toEqual(['0:00', '1:00', '1:02:05']);
});

test('groups come in the order of the workout, and lifted ones not at all', () => {
  expect(getIntervalGroups([lifted, timed(3, [30]), timed(1, [30])]).map(({ groupId }) => groupId)).toEqual([
    3, 1,
  ]);
});

test('half of its days make an interval program, and the most common day its shape', () => {
  const program = (...days: WorkoutDataEntry[][]) => ({
    programWeeks: [{ workoutProgramDays: days.map((workoutData) => ({ workoutData })) }],
  });
  const interval = [timed(1, [60])];
  // One day of two is just enough, one of three is not, and a program without days is not one
  // either.
  expect(isIntervalProgram(program(interval, [lifted]))).toBe(true);
  expect(isIntervalProgram(program(interval, [lifted], [lifted]))).toBe(false);
  expect(isIntervalProgram(program())).toBe(false);
  // Both lengths occur twice, so the one that turns up later wins.
  const tie = program([timed(1, [60])], [timed(1, [90])], [timed(1, [60])], [timed(1, [90])]);
  expect(getProgramTypicalIntervalBlueprint(tie)?.totalSeconds).toBe(90);
});
