import type { WorkoutProgram } from '@corvanta/shared/src/training/programs/WorkoutProgram';
import { beforeEach, expect, test, vi } from 'vitest';
import { reporter } from '#/lib/reporting/reporter';
import { MAX_STORED_PAYLOAD_CHARS } from '../payloadCompression';
import {
  applyWorkoutProgramSyncChanges,
  clearLocalWorkoutPrograms,
  getLocalWorkoutProgramById,
  getWorkoutProgramSyncStats,
  observeLocalWorkoutPrograms,
  saveLocalWorkoutProgram,
} from './workoutPrograms';

const V1 = '2026-02-01T00:00:00.000Z';

const program = (title: string, rest: WorkoutProgram = {}): WorkoutProgram => ({
  workoutProgramId: 'p',
  programTitle: title,
  ...rest,
});
const pull = (title: string, flags = {}) =>
  applyWorkoutProgramSyncChanges({
    updated: [{ payloadJson: JSON.stringify(program(title)), updatedAt: V1, ...flags }],
  });
const title = async () => (await getLocalWorkoutProgramById(' p '))?.programTitle;
beforeEach(clearLocalWorkoutPrograms);

test('a program edited here keeps its content against the server, which still tells its flags', async () => {
  await pull('theirs', { isOwnedByCurrentUser: true });
  await saveLocalWorkoutProgram(program('mine'));
  await pull('newer', { isReferencedByActiveProgress: true });
  await applyWorkoutProgramSyncChanges({ deleted: ['p'] });
  expect(await title()).toBe('mine');
  expect(await getWorkoutProgramSyncStats()).toEqual({ total: 1, owned: 1, referenced: 1, localOnly: 1 });
});

test("the server's copy follows the server, deletion and return included", async () => {
  await pull('theirs');
  await pull('newer');
  expect(await title()).toBe('newer');
  await applyWorkoutProgramSyncChanges({ deleted: ['p'] });
  expect(await title()).toBeUndefined();
  await pull('back');
  expect(await title()).toBe('back');
});

test('programs are found by a part of their title and by their flags', async () => {
  await pull('Strong Pull-Ups', { isOwnedByCurrentUser: true });
  await saveLocalWorkoutProgram({ workoutProgramId: 'q', programTitle: 'Running' });
  const find = (query: Parameters<typeof observeLocalWorkoutPrograms>[0]) =>
    new Promise((resolve) => {
      const end = observeLocalWorkoutPrograms(query).subscribe((list) => {
        resolve(list.map((item) => item.program.workoutProgramId).join());
        queueMicrotask(() => end());
      });
    });
  expect(await find({ search: 'pullup' })).toBe('p');
  expect(await find({ search: ' ?! ' })).toBe('q,p');
  expect(await find({ ownedOnly: true })).toBe('p');
});

test('a program too long to store is reported and leaves the stored one as it is', async () => {
  const report = vi.spyOn(reporter, 'captureMessage').mockReturnValue();
  await saveLocalWorkoutProgram(program('short'));
  const digits = Array.from({ length: MAX_STORED_PAYLOAD_CHARS / 8 }, (_, index) =>
    ((index * 2654435761) % 2 ** 32).toString(36).padStart(7, '0'),
  );
  await saveLocalWorkoutProgram(program(digits.join(' ')));
  expect(await title()).toBe('short');
  expect(report).toHaveBeenCalledOnce();
});
