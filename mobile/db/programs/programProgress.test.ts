import type { ProgramProgress } from '@corvanta/shared/src/training/programs/ProgramProgress';
import { beforeEach, expect, test, vi } from 'vitest';
import {
  applyProgramProgressSyncChanges,
  clearLocalProgramProgress,
  getPendingProgramProgressSyncChanges,
  markLocalProgramProgressDeleted,
  markProgramProgressSynced,
  observeDeletedLocalProgramProgressIds,
  queryLocalProgramProgress,
  saveLocalProgramProgress,
} from './programProgress';

const V1 = '2026-02-01T00:00:00.000Z';
const V2 = '2026-02-02T00:00:00.000Z';

const progress = (day: number, rest: Partial<ProgramProgress> = {}): ProgramProgress => ({
  workoutProgramId: 'p',
  lastCompletedDay: day,
  startedAt: V1,
  ...rest,
});
const pull = (day: number, updatedAt: string | null) =>
  applyProgramProgressSyncChanges({ updated: [{ payloadJson: JSON.stringify(progress(day)), updatedAt }] });
const day = async () => (await queryLocalProgramProgress())[0]?.lastCompletedDay;
beforeEach(clearLocalProgramProgress);

test('unsent progress yields only to a newer version than it builds on', async () => {
  await pull(1, V1);
  await saveLocalProgramProgress(progress(2));
  await pull(9, V1);
  await pull(9, null);
  expect(await day()).toBe(2);
  await applyProgramProgressSyncChanges({ deleted: ['p'] });
  expect(await day()).toBe(2);
  await pull(9, V2);
  expect(await day()).toBe(9);
});

test('what was done during a push survives the pull that returns the push', async () => {
  await pull(1, V1);
  await saveLocalProgramProgress(progress(2));
  const sent = await getPendingProgramProgressSyncChanges();
  expect(sent).toMatchObject({ created: [], updated: [{ workoutProgramId: 'p', updatedAt: V1 }] });
  await saveLocalProgramProgress(progress(3));
  await markProgramProgressSynced(sent, { p: V2 });
  await pull(2, V2);
  expect(await day()).toBe(3);
  const again = await getPendingProgramProgressSyncChanges();
  expect(again.updated).toMatchObject([{ updatedAt: V2 }]);
  await markProgramProgressSynced(again, { p: '2026-02-03T00:00:00.000Z' });
  expect((await getPendingProgramProgressSyncChanges()).updated).toEqual([]);
});

test('a program left during a push stays left, and the server hears of it', async () => {
  const told: string[][] = [];
  const end = observeDeletedLocalProgramProgressIds().subscribe((ids) => told.push(ids));
  await saveLocalProgramProgress(progress(2));
  const sent = await getPendingProgramProgressSyncChanges();
  await markLocalProgramProgressDeleted('p');
  await markLocalProgramProgressDeleted('never started');
  await markProgramProgressSynced(sent, { p: V2 });
  await pull(2, V2);
  expect(await day()).toBeUndefined();
  const { deleted } = await getPendingProgramProgressSyncChanges();
  expect(new Set(deleted)).toEqual(new Set(['p', 'never started']));
  await vi.waitFor(() => expect(told.at(-1)).toHaveLength(2));
  end();
});

test.each([
  [undefined, 2],
  [{ version: 1 }, 2],
  [{ version: 2 }, 2],
  [{ version: 3 }, 3],
  [{}, 2],
])('time off %o over version 2 keeps version %i', async (programTimeOff, expected) => {
  await saveLocalProgramProgress(progress(1, { programTimeOff: { version: 2 } }));
  await saveLocalProgramProgress(progress(2, programTimeOff && { programTimeOff }));
  expect((await queryLocalProgramProgress())[0]?.programTimeOff?.version).toBe(expected);
});

test('progress sorts by when the program was last trained', async () => {
  await saveLocalProgramProgress(progress(1, { workoutProgramId: 'long ago' }));
  await saveLocalProgramProgress(
    progress(1, { workoutProgramId: 'lately', lastCompletedWorkoutAt: V2, nextWorkoutId: 'w' }),
  );
  await saveLocalProgramProgress(progress(2, { workoutProgramId: 'long ago' }));
  expect(await queryLocalProgramProgress()).toMatchObject([
    { workoutProgramId: 'lately', lastCompletedWorkoutAt: V2 },
    { workoutProgramId: 'long ago' },
  ]);
});
