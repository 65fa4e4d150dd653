import { readCsvLines } from '../../utils/readCsv.ts';

export interface DiaryTable {
  /** In lower case. */
  headers: string[];
  rows: string[][];
}

/** The text of the first of some columns that has one; empty when none does. */
export type GetField = (row: readonly string[], ...columns: string[]) => string;

/** An exported diary, read from CSV text. */
export function readDiaryTable(text: string): DiaryTable {
  const [headers = [], ...rows] = readCsvLines(text);
  return { headers: headers.map((header) => header.trim().toLowerCase()), rows };
}

/** Exports have up to a hundred columns, so a row stays a list, and its columns are looked up once for all rows. */
export function fieldsOf({ headers }: Pick<DiaryTable, 'headers'>): GetField {
  const places = new Map(headers.map((header, place) => [header, place]));
  return (row, ...columns) => {
    for (const column of columns) {
      const place = places.get(column);
      const text = place === undefined ? '' : (row[place] ?? '').trim();
      if (text) return text;
    }
    return '';
  };
}

export const hasColumns = (headers: readonly string[], ...names: string[]): boolean =>
  names.every((name) => headers.includes(name));
