import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import { beforeEach, expect, test } from 'vitest';
import {
  applyLocalGoalInstanceSyncChanges,
  changeLocalGoalProgress,
  deleteLocalGoalInstance,
  fetchGoalProgressForInstance,
  fetchManualGoalProgress,
  localGoalInstance,
  localGoalProgress,
  mirrorSyncedGoalInstance,
  observeDaysOfGoals,
  observeLocalGoalInstances,
  repairOrphanedLocalGoalProgress,
} from './goalTables';

const goal = (goalInstanceId: string): GoalInstance => ({
  goalInstanceId,
  name: goalInstanceId,
  measurementType: 'COUNTER',
  cadence: 'DAILY',
});
const logValue = (id: string, goalInstanceId: string, loggedAt?: string, sourceKey?: string) =>
  localGoalProgress.upsert({
    creatorGoalProgressId: id,
    goalInstanceId,
    entryDate: '2026-03-01',
    value: 1,
    ...(loggedAt && { loggedAt }),
    ...(sourceKey !== undefined && { sourceKey }),
  });

beforeEach(async () => {
  await localGoalInstance.clearLocal();
  await localGoalProgress.clearLocal();
  await mirrorSyncedGoalInstance(goal('water'));
  await mirrorSyncedGoalInstance(goal('reading'));
});

test('a goal that no screen could show is left out', async () => {
  await mirrorSyncedGoalInstance({ ...goal('nameless'), name: null as unknown as string });
  const shown = new Promise<GoalInstance[]>((resolve, reject) => {
    observeLocalGoalInstances().subscribe(resolve, reject);
  });
  expect((await shown).map(({ name }) => name).toSorted()).toEqual(['reading', 'water']);
});

test('an instance that the server deleted takes its progress with it, and nothing of it is pushed', async () => {
  await logValue('a', 'water');
  await localGoalProgress.markSynced(await localGoalProgress.getPendingSyncChanges());
  await logValue('b', 'water');
  await logValue('c', 'reading');
  await logValue('d', 'elsewhere');
  await applyLocalGoalInstanceSyncChanges({ deleted: ['water', 'elsewhere'] });
  expect(await fetchGoalProgressForInstance('water')).toEqual([]);
  const { created, deleted } = await localGoalProgress.getPendingSyncChanges();
  expect([created.map(({ id }) => id), deleted]).toEqual([['c', 'd'], []]);
});

test('progress without a live instance is removed, progress without any instance id stays', async () => {
  await logValue('a', 'water');
  await logValue('b', 'reading');
  await logValue('c', '');
  expect(await repairOrphanedLocalGoalProgress()).toBe(0);
  await deleteLocalGoalInstance('water');
  expect(await repairOrphanedLocalGoalProgress()).toBe(1);
  expect((await localGoalProgress.fetchWhere([])).map((entry) => entry.creatorGoalProgressId)).toEqual([
    'b',
    'c',
  ]);
});

test('the manual entries of a day come newest first', async () => {
  await logValue('untimed', 'water');
  await logValue('early', 'water', '2026-03-01T08:00:00Z', '');
  await logValue('late', 'water', '2026-03-01T20:00:00Z');
  await logValue('counted', 'water', '2026-03-01T21:00:00Z', 'activity:1');
  const entries = await fetchManualGoalProgress('water', '2026-03-01');
  expect(entries.map((entry) => entry.creatorGoalProgressId)).toEqual(['late', 'early', 'untimed']);
});

test('a day that came to nothing is gone on each device, and the server hears of it with what was counted', async () => {
  await logValue('day', 'water');
  await localGoalProgress.markSynced(await localGoalProgress.getPendingSyncChanges());
  await changeLocalGoalProgress('day', (stored) => stored && { ...stored, value: 0 });
  expect(await fetchGoalProgressForInstance('water')).toEqual([]);
  const { updated, deleted } = await localGoalProgress.getPendingSyncChanges();
  expect([updated.map(({ id }) => id), deleted]).toEqual([['day'], []]);

  await localGoalProgress.markSynced({ updated });
  const pulled = { creatorGoalProgressId: 'day', goalInstanceId: 'water', entryDate: '2026-03-01' };
  for (const value of [2, 0]) {
    const payloadJson = JSON.stringify({ ...pulled, value });
    await localGoalProgress.applySyncChanges({ updated: [{ updatedAt: null, payloadJson }] });
    expect(await fetchGoalProgressForInstance('water')).toHaveLength(value > 0 ? 1 : 0);
  }
});

test('the days of many goals are read at once, and a change reports those of its goal', async () => {
  await logValue('a', 'water');
  await logValue('b', 'reading');
  const told: string[] = [];
  const stops = Array.from(observeDaysOfGoals(['water', 'reading', 'new']), ([id, days]) =>
    days.subscribe((entries) => void told.push(`${id} ${entries.length}`)),
  );
  // What is logged before all were read is not missed.
  await logValue('c', 'new');
  await expect.poll(() => told.toSorted()).toEqual(expect.arrayContaining(['new 1', 'reading 1', 'water 1']));
  told.length = 0;
  await logValue('d', 'water');
  await expect.poll(() => told).toEqual(['water 2']);
  for (const stop of stops) stop();
});
