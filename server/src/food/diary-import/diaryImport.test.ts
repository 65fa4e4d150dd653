import type { DiaryImportAnswer, ImportedEntry } from '@corvanta/shared/src/food/diary-import/DiaryImport';
import type { SheetsAnswer } from '@corvanta/shared/src/food/diary-import/DiarySheet';
import { type BookType, utils, write } from '@e965/xlsx';
import { strFromU8, strToU8, unzipSync, zipSync } from 'fflate';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type RunningServer, start } from '../../start.ts';
import { openSyncRows } from '../../sync/syncRows.ts';
import { callApi } from '../../testing/callApi.ts';
import { signedIn } from '../../testing/signedIn.ts';
import { toImportedDiaryEntry } from './toImportedDiaryEntry.ts';

let server: RunningServer;
beforeAll(async () => {
  server = await start();
});
afterAll(() => server.close());

const PATH = '/creator-profiles/me/nutrition/diary/import';

const eaten = (more: Partial<ImportedEntry> = {}): ImportedEntry => ({
  entryDate: '2025-03-09',
  mealSlot: 'SNACK',
  customSlotName: null,
  name: 'Oat cookie',
  brand: null,
  kcal: 120,
  proteinG: 2,
  carbG: 16,
  fatG: 5,
  fiberG: null,
  quantityGrams: 28,
  servingQuantity: 1,
  servingUnit: 'cookie',
  loggedAt: '2025-03-09T16:00:00.000Z',
  note: null,
  ...more,
});

test('equal rows are several helpings, and the same file again adds none', async () => {
  const { accessToken, userId } = signedIn(server, 'mia');
  const send = async (entries: ImportedEntry[], query = '') => {
    const body = { sourceId: 'cronometer', entries };
    return (await callApi<DiaryImportAnswer>(server, 'POST', PATH + query, { accessToken, body })).data;
  };
  const rows = openSyncRows(server.context);
  const day = [eaten(), eaten(), eaten({ mealSlot: 'CUSTOM', customSlotName: 'Pre-workout' })];

  expect(await send(day, '?dryRun=true')).toEqual({ importedCount: 3, skippedDuplicateCount: 0 });
  expect(rows.readAll(userId, 'diary_entries')).toEqual([]);
  expect(await send(day)).toEqual({ importedCount: 3, skippedDuplicateCount: 0 });
  expect(await send(day)).toEqual({ importedCount: 0, skippedDuplicateCount: 3 });
  const withGrams = day.map((entry) => ({ ...entry, quantityGrams: 30, servingUnit: 'g' }));
  expect(await send(withGrams)).toEqual({ importedCount: 0, skippedDuplicateCount: 3 });
  expect(await send([...day, eaten()])).toEqual({ importedCount: 1, skippedDuplicateCount: 3 });

  const stored = rows.readAll(userId, 'diary_entries');
  expect(stored).toHaveLength(4);
  expect(stored.find(({ mealSlot }) => mealSlot === 'CUSTOM')).toMatchObject({
    customSlotName: 'Pre-workout',
    loggedVia: 'IMPORT',
    macroSnapshot: { name: 'Oat cookie', kcal: 120 },
  });
});

test.each([
  ['Grams', 'g'],
  ['Fluid ounces', 'fl oz'],
  ['Cups', 'cup'],
  ['glass', 'glass'],
  ['boxes', 'box'],
])('another app’s "%s" are kept as "%s"', (servingUnit, own) =>
  expect(toImportedDiaryEntry('1', eaten({ servingUnit })).servingUnit).toBe(own),
);

test('an entry that makes no sense refuses its request, and nothing of it is stored', async () => {
  const { accessToken, userId } = signedIn(server, 'leo');
  const entries = [eaten(), eaten({ entryDate: '2025-02-30' })];
  const body = { sourceId: 'generic', entries };
  expect((await callApi(server, 'POST', PATH, { accessToken, body })).status).toBe(400);
  expect(openSyncRows(server.context).readAll(userId, 'diary_entries')).toEqual([]);
});

let ann: ReturnType<typeof signedIn>;
const convert = (bytes: Uint8Array<ArrayBuffer>) => {
  ann ??= signedIn(server, 'ann');
  const body = new FormData();
  body.append('file', new File([bytes], 'diary.xls'));
  return callApi<SheetsAnswer>(server, 'POST', `${PATH}/spreadsheet`, { ...ann, body });
};

test.each<BookType>(['xlsx', 'biff8'])(
  'the sheets of an %s file become CSV with plain days',
  async (type) => {
    const book = utils.book_new();
    const cells = [
      ['Date', 'Name', 'Calories'],
      [new Date(2025, 2, 4), 'Soup, hot', 1120.5],
    ];
    utils.book_append_sheet(book, utils.aoa_to_sheet(cells), 'Food log');
    utils.book_append_sheet(book, utils.aoa_to_sheet([]), 'Empty');
    const bytes = Uint8Array.from(write(book, { type: 'buffer', bookType: type }) as Buffer);
    expect((await convert(bytes)).data.sheets).toEqual([
      { name: 'Food log', csv: 'Date,Name,Calories\n2025-03-04 00:00,"Soup, hot",1120.5' },
    ]);
  },
);

test('a cell in the last row and column makes no sheet that large', async () => {
  const book = utils.book_new();
  utils.book_append_sheet(book, utils.aoa_to_sheet([['Soup', 'Bread']]), 'Food log');
  const files = unzipSync(write(book, { type: 'buffer', bookType: 'xlsx' }) as Buffer);
  const path = 'xl/worksheets/sheet1.xml';
  const far = '<row r="1048576"><c r="XFD1048576"><v>1</v></c></row></sheetData>';
  const sheet = strFromU8(files[path] ?? new Uint8Array()).replace('</sheetData>', far);
  const bytes = zipSync({ ...files, [path]: strToU8(sheet.replace(/<dimension[^>]*>/, '')) });
  const { data } = await convert(Uint8Array.from(bytes));
  expect(data.sheets[0]?.csv).toMatch(/^Soup,Bread/);
});

const hugePage = `<table>${`<tr>${'<td>1</td>'.repeat(100)}</tr>`.repeat(30_000)}</table>`;

test.each([
  ['text', new TextEncoder().encode('no spreadsheet')],
  ['a page with an endless cell', new TextEncoder().encode('<table><td colspan="100000000">Soup')],
  ['an archive of something else', zipSync({ 'a.txt': new Uint8Array(10) })],
  ['an archive that unpacks to gigabytes', zipSync({ 'xl/workbook.xml': new Uint8Array(101_000_000) })],
  // It needs more memory than there is. A thread would take the server along.
  ['a page of three million cells', new TextEncoder().encode(hugePage)],
])('%s is refused as a spreadsheet', async (_what, bytes) => {
  expect(await convert(Uint8Array.from(bytes))).toMatchObject({
    status: 400,
    code: 'unreadable_spreadsheet',
  });
});
