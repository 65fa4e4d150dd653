import { randomUUID } from 'node:crypto';
import { mealSlotEnum } from '@corvanta/shared/src/api/valueSets/mealSlotEnum.generated';
import { importDiaryRequestSourceIdEnum } from '@corvanta/shared/src/api/valueSets/importDiaryRequestSourceIdEnum.generated';
import type { DiaryImportAnswer, ImportedEntry } from '@corvanta/shared/src/food/diary-import/DiaryImport';
import type { DiarySheet, SheetsAnswer } from '@corvanta/shared/src/food/diary-import/DiarySheet';
import type { DiaryEntry } from '@corvanta/shared/src/food/nutrition/diary/DiaryEntry';
import {
  orNull,
  readFinite,
  readInstant,
  readOneOf,
  readRecordOf,
  readText,
} from '@corvanta/shared/src/utils/fieldReaders';
import { isYmd } from '@corvanta/shared/src/utils/localDay';
import { readOwner } from '../../access/readOwner.ts';
import { answer } from '../../api/answer.ts';
import type { ServerModule } from '../../context.ts';
import { badInput, readChoice, readList, readRecord } from '../../api/input.ts';
import { inTransaction } from '../../database/inTransaction.ts';
import { Refusal } from '../../api/refusal.ts';
import { serve } from '../../api/route.ts';
import { openSyncRows } from '../../sync/syncRows.ts';
import { inProcess } from '../../utils/threads/inProcess.ts';
import { countHelpings, toImportedDiaryEntry } from './toImportedDiaryEntry.ts';

const SPREADSHEETS = new URL('./spreadsheetProcess.ts', import.meta.url);

/** Brings the food diary over that people kept in another app. */
export const diaryImport: ServerModule = {
  routes: (api, context) => {
    const rows = openSyncRows(context);

    serve(api, 'importDiaryEntries', (request) => {
      const { userId } = readOwner(request, 'write', 'diary');
      const body = readRecord(request.body);
      readChoice(body, 'sourceId', Object.values(importDiaryRequestSourceIdEnum));
      const sent = readList(body, 'entries').map(readEntry);
      const { dryRun } = request.query as { dryRun?: unknown };
      return inTransaction(context, () => {
        const days = [...new Set(sent.map(({ entryDate }) => entryDate))];
        const eaten = rows.listWith(userId, 'diary_entries', days);
        const isKnown = countHelpings(eaten.map(({ payload }) => JSON.parse(payload) as DiaryEntry));
        const fresh = sent
          .map((entry) => toImportedDiaryEntry(randomUUID(), entry))
          .filter((e) => !isKnown(e));
        if (dryRun !== 'true') {
          for (const entry of fresh) {
            rows.put(userId, 'diary_entries', entry.diaryEntryId, JSON.stringify(entry));
          }
        }
        return answer({
          importedCount: fresh.length,
          skippedDuplicateCount: sent.length - fresh.length,
        } satisfies DiaryImportAnswer);
      });
    });

    serve(api, 'convertDiarySpreadsheet', async (request) => {
      const { userId } = readOwner(request, 'write', 'diary');
      const file = request.body instanceof FormData ? request.body.get('file') : null;
      if (!(file instanceof Blob)) throw badInput('file', 'is missing');
      const sheets = await inProcess<DiarySheet[]>(userId, SPREADSHEETS, await file.bytes()).catch(() => {
        throw new Refusal(400, 'This spreadsheet can’t be read.', 'unreadable_spreadsheet');
      });
      return answer({ sheets } satisfies SheetsAnswer);
    });
  },
};

const readNumber = orNull(readFinite);

const readFields = readRecordOf<ImportedEntry>(
  {
    entryDate: (value) => (isYmd(value) ? value : undefined),
    mealSlot: readOneOf(...Object.values(mealSlotEnum)),
    customSlotName: orNull(readText),
    name: (value) => (typeof value === 'string' && value.trim() ? value : undefined),
    brand: orNull(readText),
    kcal: readFinite,
    proteinG: readFinite,
    carbG: readFinite,
    fatG: readFinite,
    fiberG: readNumber,
    quantityGrams: readNumber,
    servingQuantity: readNumber,
    servingUnit: orNull(readText),
    loggedAt: readInstant,
    note: orNull(readText),
  },
  'entryDate',
  'mealSlot',
  'name',
  'kcal',
  'loggedAt',
);

/** One that can't be read refuses them all: whoever sends them would take it for imported. */
function readEntry(value: unknown): ImportedEntry {
  const entry = readFields(value);
  if (!entry) throw badInput('entries', 'holds one without a day, a meal, a name, calories or a time');
  return entry;
}
