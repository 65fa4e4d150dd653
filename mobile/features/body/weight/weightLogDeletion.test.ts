import type { WeightLogEntry } from '@corvanta/shared/src/health/WeightLogEntry';
import { expect, test, vi } from 'vitest';
import { mirrorServerRecord } from '#/db/createLocalNutritionTable';
import {
  deleteLocalWeightLog,
  localWeightLog,
  observeDeletedWeightLogs,
  upsertLocalWeightLog,
} from '#/db/nutrition/nutritionTables';
import { markWeightLogDeletedLocallyAndSync } from './weightLogDeletionPersistence';

const entry = (id: string): WeightLogEntry => ({
  id,
  weightKg: 80,
  recordedAt: '2026-03-01T07:00:00Z',
  notes: null,
});

const remove = (id: string, isMirroredLocally: boolean) => {
  const steps: string[] = [];
  const done = markWeightLogDeletedLocallyAndSync(entry(id), {
    isMirroredLocally,
    mirrorLocalWeightLog: async (mirrored) => {
      await mirrorServerRecord(localWeightLog, mirrored);
      const { created, updated } = await localWeightLog.getPendingSyncChanges();
      steps.push(`mirrored, ${created.length + updated.length} to send`);
    },
    markLocalWeightLogDeleted: async (deleted) => {
      await deleteLocalWeightLog(deleted);
      steps.push('deleted');
    },
    syncDatabase: () => steps.push('sync'),
  });
  return done.then(() => steps);
};

test('an entry that only the server has gets a row, so that its deletion reaches the server and nothing else does', async () => {
  expect(await remove(' from-server ', false)).toEqual(['mirrored, 0 to send', 'deleted', 'sync']);
  await upsertLocalWeightLog(entry('own'));
  expect(await remove('own', true)).toEqual(['deleted', 'sync']);
  const { deleted } = await localWeightLog.getPendingSyncChanges();
  expect(deleted.toSorted()).toEqual(['from-server', 'own']);
  await expect(remove('  ', false)).rejects.toThrow('Weight log id is required');
});

test('what another device has deleted is known to be gone', async () => {
  const told: string[][] = [];
  const stop = observeDeletedWeightLogs().subscribe((ids) => told.push([...ids]));
  await mirrorServerRecord(localWeightLog, entry('elsewhere'));
  await vi.waitFor(() => expect(told.at(-1)).not.toContain('elsewhere'));
  await localWeightLog.applySyncChanges({ deleted: ['elsewhere'] });
  await vi.waitFor(() => expect(told.at(-1)).toContain('elsewhere'));
  stop();
});
