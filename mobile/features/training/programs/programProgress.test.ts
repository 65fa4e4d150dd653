/*
 * Checks the live progress against the local database: a running program is shown with its stored,
 * newer version, an ended one keeps the copy saved with its progress. It also checks that several
 * followers, early and late, are told the same.
 */
import type { ProgramProgress } from '@corvanta/shared/src/training/programs/ProgramProgress';
import { expect, test, vi } from 'vitest';
import { optional } from '#/db/optional';
import { programProgress } from './programProgress';

/**
 * The copy inside a progress record carries V1 and the stored program V2, so the stored one counts
 * as newer.
 */
const V1 = '2026-02-01T00:00:00.000Z';
const V2 = '2026-02-02T00:00:00.000Z';

const program = (id: string, programTitle: string, updatedAt: string) => ({
  workoutProgramId: id,
  programTitle,
  updatedAt,
  programWeeks: [{ weekNumber: 1, workoutProgramDays: [{ dayNumber: 1, workoutId: `${id}-1` }] }],
});
const progress = (id: string, rest: Partial<ProgramProgress>): ProgramProgress => ({
  workoutProgramId: id,
  startedAt: V1,
  workoutProgram: program(id, 'before', V1),
  ...rest,
});

/**
 * Notes each emission as one string. The titles are sorted, so the order of the records does not
 * matter to the expectations.
 */
function follow() {
  const told: string[] = [];
  const end = programProgress.subscribe((records) => {
    const titles = records.map((one) => `${one.workoutProgramId} ${one.workoutProgram?.programTitle}`);
    told.push(titles.toSorted().join());
  });
  return { told, end };
}

test('the program that goes on is shown as its author has it now, to everybody who follows', async () => {
  await optional.saveLocalWorkoutProgram(program('running', 'now', V2));
  await optional.saveLocalWorkoutProgram(program('ended', 'now', V2));
  await optional.saveLocalProgramProgress(progress('running', { remainingWorkouts: 1 }));
  await optional.saveLocalProgramProgress(progress('ended', { programEndDate: V2 }));

  // Two followers join before anything is told. The exact match on a single entry also proves that
  // no half-renewed state came first.
  const [first, second] = [follow(), follow()];
  await vi.waitFor(() => expect(second.told).toEqual(['ended before,running now']));
  const late = follow();
  await vi.waitFor(() => expect(late.told).toEqual(second.told));

  // The first follower leaves before the next save, so its list must still hold one entry at the
  // end while the late one hears of the new title.
  first.end();
  await optional.saveLocalWorkoutProgram(program('running', 'later', '2026-02-03T00:00:00.000Z'));
  await vi.waitFor(() => expect(late.told.at(-1)).toBe('ended before,running later'));
  expect(first.told).toHaveLength(1);
  second.end();
  late.end();
});
