import { importDiaryEntries } from '@corvanta/shared/src/api/client/importDiaryEntries.generated';
import type { DiaryImportRequest } from '@corvanta/shared/src/food/diary-import/DiaryImport';
import type { DateOrder } from '@corvanta/shared/src/food/diary-import/looseValues';
import { type ParsedDiary, parseDiary } from '@corvanta/shared/src/food/diary-import/parseExport';
import { type DiaryTable, readDiaryTable } from '@corvanta/shared/src/food/diary-import/readDiaryTable';
import { toImportChunks } from '@corvanta/shared/src/food/diary-import/toImportChunks';
import { useState } from 'react';
import type { AlertInfo } from '#/components/dialog/useAlertDialog';
import { optional } from '#/db/optional';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { triggerBackgroundSync } from '#/lib/connectivity/connectivity';
import { useLocalization } from '#/lib/localization/useLocalization';
import { pickDocuments } from '#/platform/files/documents';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { readPickedFile } from './readPickedFile';

export interface ImportResult {
  imported: number;
  duplicates: number;
  days: number;
}

/** What was read of the picked files. The tables stay, to be read again with the other order of day and month. */
export interface DiaryReview {
  tables: DiaryTable[];
  diaries: ParsedDiary[];
  /** What the person answered. */
  dateOrder?: DateOrder;
}

type ImportStep =
  | { at: 'choose' }
  | { at: 'reading' }
  | { at: 'review'; review: DiaryReview }
  | { at: 'importing'; done: number; total: number }
  | { at: 'done'; result: ImportResult; /** Nothing was stored. */ trial?: DiaryReview };

const TYPES = [
  'text/csv',
  'text/comma-separated-values',
  'text/plain',
  'application/zip',
  'application/x-zip-compressed',
  'application/vnd.ms-excel',
  'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  'application/octet-stream',
];
const MOST_BYTES = 26_214_400;
const ENTRIES_AT_ONCE = 400;
const TIMEOUT_MS = 60_000;

const reviewOf = (tables: DiaryTable[], dateOrder?: DateOrder): DiaryReview => ({
  tables,
  diaries: tables.flatMap((table) => parseDiary(table, dateOrder) ?? []),
  ...(dateOrder && { dateOrder }),
});

/** Brings another app's food diary over, step by step. */
export function useDiaryImport(showAlert: (info: AlertInfo) => void) {
  const { t } = useLocalization();
  const { guard } = useSubmitGuard();
  const [step, setStep] = useState<ImportStep>({ at: 'choose' });

  const refuse = (title: string, description: string) => {
    setStep({ at: 'choose' });
    showAlert({ title, description });
  };

  const read = async () => {
    const documents = await pickDocuments({ types: TYPES, several: true });
    if (documents.length === 0) return;
    setStep({ at: 'reading' });
    const tables: DiaryTable[] = [];
    for (const document of documents) {
      if (document.bytes !== null && document.bytes > MOST_BYTES) {
        refuse(t('That file is too big'), t('Food diary exports are small. Pick a file under 25 MB.'));
        return;
      }
      const files = await readPickedFile({ ...document, name: document.name || 'export.csv' });
      tables.push(...files.map(({ text }) => readDiaryTable(text)));
    }
    const review = reviewOf(tables);
    if (review.diaries.every(({ entries }) => entries.length === 0)) {
      refuse(
        t('Nothing we could read'),
        t(
          "That file didn't contain a food diary we could read. If it's an archive, unzip it and pick the nutrition file.",
        ),
      );
      return;
    }
    setStep({ at: 'review', review });
  };
  const chooseFiles = () =>
    guard(read).catch((error: unknown) => {
      console.warn('Diary import: could not read file', error);
      refuse(t('Error'), t('We could not read that file. Try again.'));
    });

  const chooseDateOrder = (dateOrder: DateOrder) =>
    setStep((now) =>
      now.at === 'review' ? { at: 'review', review: reviewOf(now.review.tables, dateOrder) } : now,
    );

  const send = async (review: DiaryReview, dryRun: boolean) => {
    const total = review.diaries.reduce((sum, { entries }) => sum + entries.length, 0);
    const result: ImportResult = { imported: 0, duplicates: 0, days: countDays(review.diaries) };
    let done = 0;
    setStep({ at: 'importing', done, total });
    try {
      // File by file, so that a day that two of them hold isn't taken for two helpings of everything.
      for (const { source, entries } of review.diaries) {
        for (const chunk of toImportChunks(entries, ENTRIES_AT_ONCE)) {
          const request: DiaryImportRequest = { sourceId: source, entries: chunk };
          const query = dryRun ? { dryRun } : undefined;
          const { data } = await importDiaryEntries('me', request, query, { timeoutMs: TIMEOUT_MS });
          result.imported += data.importedCount;
          result.duplicates += data.skippedDuplicateCount;
          done += chunk.length;
          setStep({ at: 'importing', done, total });
        }
      }
      setStep({ at: 'done', result, ...(dryRun && { trial: review }) });
    } catch (error) {
      reportUnexpected(error);
      console.warn('Diary import failed', error);
      setStep({ at: 'review', review });
      showAlert({
        title: t('Import failed'),
        description:
          result.imported > 0 && !dryRun
            ? t(
                "We imported {count} entries before hitting a problem. Try again, anything already imported won't be duplicated.",
                { count: result.imported },
              )
            : t('Something went wrong talking to the server. Check your connection and try again.'),
      });
    }
    if (!dryRun && result.imported > 0) triggerBackgroundSync(optional.syncDatabase);
  };

  return {
    step,
    chooseFiles,
    chooseDateOrder,
    importDiary: (review: DiaryReview) => guard(() => send(review, false)),
    /** Tells what an import would bring, and stores nothing. */
    tryImport: (review: DiaryReview) => guard(() => send(review, true)),
    restart: () => setStep({ at: 'choose' }),
  };
}

export const countDays = (diaries: readonly ParsedDiary[]): number =>
  new Set(diaries.flatMap(({ entries }) => entries.map(({ entryDate }) => entryDate))).size;
