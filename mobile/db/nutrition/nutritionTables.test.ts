import type { DiaryEntry, EatenEntry } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import { expect, test, vi } from 'vitest';
import { diaryDaySeedRecords } from './diaryDaySeedRecords';
import { nutritionPlanState } from './nutritionPlanState';
import {
  deleteLocalDiaryEntry,
  deleteLocalWeightLog,
  localNutritionTarget,
  localWeightLog,
  mirrorSyncedTarget,
  observeLocalActiveTarget,
  observeLocalDiaryEntryById,
  observeLocalEatenEntries,
  readLocalWeightLogTimesSince,
  upsertLocalDiaryEntry,
  upsertLocalWeightLog,
} from './nutritionTables';

const entry = (diaryEntryId: string, entryDate: string, rest: Partial<DiaryEntry> = {}): DiaryEntry => ({
  diaryEntryId,
  entryDate,
  mealSlot: 'LUNCH',
  loggedAt: `${entryDate}T12:00:00.000Z`,
  ...rest,
});

test('the diary is read by day and by meal, without what was deleted', async () => {
  await upsertLocalDiaryEntry(entry('a', '2026-03-02'));
  await upsertLocalDiaryEntry(entry('b', '2026-03-02', { mealSlot: 'DINNER', loggedAt: null }));
  await upsertLocalDiaryEntry(entry('c', '2026-03-01'));
  await upsertLocalDiaryEntry(entry('d', '2026-03-03'));

  const told: (string | undefined)[] = [];
  const end = observeLocalDiaryEntryById('d').subscribe((found) => told.push(found?.diaryEntryId));
  await vi.waitFor(() => expect(told).toEqual(['d']));
  await deleteLocalDiaryEntry('d');
  await vi.waitFor(() => expect(told).toEqual(['d', undefined]));
  end();
});

test('what was eaten is told without the rest of the entries, also when it was only typed', async () => {
  await upsertLocalDiaryEntry(
    entry('a', '2025-03-02', { macroSnapshot: { name: 'He said "soup"', kcal: 90 } }),
  );
  const typed = { macroSnapshot: null, quickAddMacros: { kcal: 50 } };
  await upsertLocalDiaryEntry(entry('b', '2025-03-03', { mealSlot: 'SNACK', ...typed }));
  const told: EatenEntry[][] = [];
  const end = observeLocalEatenEntries().subscribe((entries) =>
    told.push(entries.filter(({ entryDate }) => entryDate.startsWith('2025'))),
  );
  await vi.waitFor(() => expect(told).toHaveLength(1));
  expect(told[0]).toEqual([
    { entryDate: '2025-03-02', mealSlot: 'LUNCH', macroSnapshot: { name: 'He said "soup"', kcal: 90 } },
    { entryDate: '2025-03-03', mealSlot: 'SNACK', macroSnapshot: { kcal: 50 } },
  ]);
  await deleteLocalDiaryEntry('a');
  await vi.waitFor(() => expect(told.at(-1)).toHaveLength(1));
  end();
});

test('a new target takes the place of the one before it, and neither is pushed', async () => {
  const told: (string | undefined)[] = [];
  const end = observeLocalActiveTarget().subscribe((target) => told.push(target?.nutritionTargetId));
  await mirrorSyncedTarget({ nutritionTargetId: 'old', isActive: true });
  await vi.waitFor(() => expect(told.at(-1)).toBe('old'));
  await mirrorSyncedTarget({ nutritionTargetId: 'old', isActive: false });
  await mirrorSyncedTarget({ nutritionTargetId: 'new', isActive: true });
  await vi.waitFor(() => expect(told.at(-1)).toBe('new'));
  end();
  expect((await localNutritionTarget.getPendingSyncChanges()).created).toEqual([]);
});

test('weigh-ins are kept and pushed under their own id', async () => {
  await upsertLocalWeightLog({ id: 'w', weightKg: 80, recordedAt: '2026-03-01T07:00:00Z' });
  const morning = Date.parse('2026-03-01T07:00:00Z');
  expect(await readLocalWeightLogTimesSince(morning)).toEqual([morning]);
  expect(await readLocalWeightLogTimesSince(morning + 1)).toEqual([]);
  await deleteLocalWeightLog('w');
  expect((await localWeightLog.getPendingSyncChanges()).deleted).toEqual(['w']);
});

test("a server's diary day becomes records without nulls; what has no id is dropped", () => {
  const withNumericId = JSON.parse('{"diaryEntryId": 7}');
  const records = diaryDaySeedRecords({
    target: { nutritionTargetId: '', dailyKcal: 2000 },
    slots: [
      {
        entries: [
          entry('a', '2026-03-01', {
            note: null,
            macroSnapshot: { kcal: 0, brand: null },
            createdAt: 'then',
          }),
          withNumericId,
        ],
      },
      {},
    ],
  });
  expect(records.targets).toEqual([]);
  expect(records.entries).toMatchObject([{ id: 'a', updatedAt: 'then' }]);
  expect(JSON.parse(records.entries[0]?.payloadJson ?? '')).toEqual({
    ...entry('a', '2026-03-01'),
    macroSnapshot: { kcal: 0 },
    createdAt: 'then',
  });
  expect(diaryDaySeedRecords(null)).toEqual({ targets: [], entries: [] });
});

test.each([
  [undefined, 'ready', ''],
  [{ dailyKcal: 2000 }, 'loading', 'answered'],
  [null, 'ready', 'answered needsPlan'],
  [{ dailyKcal: null }, 'loading', 'syncing'],
])('with the target %o and the restore %s the plan is: %s', (target, status, expected) => {
  const flags = Object.entries(nutritionPlanState(target, status)).filter(([, isSet]) => isSet);
  expect(flags.map(([name]) => name).join(' ')).toBe(expected);
});
