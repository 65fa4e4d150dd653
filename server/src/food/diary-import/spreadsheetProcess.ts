import type { DiarySheet } from '@corvanta/shared/src/food/diary-import/DiarySheet';
import { openArchive } from '@corvanta/shared/src/utils/openArchive';
import { read, utils, type WorkSheet } from '@e965/xlsx';
import { answerProcess } from '../../utils/threads/answerProcess.ts';

const MOST_BYTES = 100_000_000;
const MOST_ROWS = 200_000;
/** Diaries have some thirty. */
const MOST_COLUMNS = 200;

/** How a workbook begins: new ones are archives, old ones compound files, and some exporters write a page or XML. */
const BEGINNINGS = [[0x50, 0x4b, 3, 4], [0xd0, 0xcf, 0x11, 0xe0], [0x3c], [0xef, 0xbb, 0xbf, 0x3c]];

/** Pages and XML can tell of one cell that is a hundred million columns wide, and the reader makes them all. */
const FAR_CELL = /(span|index|across|down)\s*=\s*["']?\d{6}/i;

answerProcess(readSheets);

/** The sheets of an .xls or .xlsx file that hold anything, as CSV. Throws when it can't be read. */
function readSheets(bytes: Uint8Array): DiarySheet[] {
  const beginning = BEGINNINGS.find((signs) => signs.every((sign, place) => bytes[place] === sign));
  if (!beginning) throw new Error('This is no spreadsheet.');
  if (beginning === BEGINNINGS[0]) refuseHugeArchive(bytes);
  const isText = beginning.includes(0x3c);
  if (isText && FAR_CELL.test(Buffer.from(bytes).toString('latin1'))) {
    throw new Error('This spreadsheet reaches too far.');
  }
  const { SheetNames, Sheets } = read(bytes, { cellDates: true, sheetRows: MOST_ROWS, dense: true });
  return SheetNames.flatMap((name): DiarySheet | [] => {
    const sheet = Sheets[name];
    if (!sheet) return [];
    writeDaysPlainly(sheet);
    dropFarCells(sheet);
    const csv = utils.sheet_to_csv(sheet, { blankrows: false, rawNumbers: true });
    return csv.trim() ? { name, csv } : [];
  });
}

/** A sheet may show the fourth of March as 3/4/24, and nobody could tell any longer which number is the month. */
function writeDaysPlainly(sheet: WorkSheet) {
  for (const cell of (sheet['!data'] ?? []).flat()) {
    if (cell?.t !== 'd') continue;
    delete cell.w;
    cell.z = 'yyyy-mm-dd hh:mm';
  }
}

/** One cell in the last row and column would make a sheet of 17 billion. */
function dropFarCells(sheet: WorkSheet) {
  const { s: from, e: to } = utils.decode_range(sheet['!ref'] ?? 'A1');
  const lastRow = Math.min(to.r, (sheet['!data'] ?? []).length - 1, MOST_ROWS - 1);
  sheet['!ref'] = utils.encode_range(from, { r: lastRow, c: Math.min(to.c, MOST_COLUMNS - 1) });
}

/** The reader unpacks whatever it is given, so that is tried first. */
function refuseHugeArchive(bytes: Uint8Array) {
  const archive = openArchive(bytes, MOST_BYTES);
  for (const place of archive.paths.keys()) archive.read(place);
}
