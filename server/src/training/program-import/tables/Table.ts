import { type Cells, type Column, toColumn } from './tableRows.ts';

/** A table that is being read row by row. */
export interface Table {
  /** The lines that the row is written as by now. */
  add: (line: string) => string[];
  end: () => string[];
  /** Whether a line is one of its rows, though it looks like the head of another table. */
  keeps?: (line: string) => boolean;
}

/** The cells of a line, or undefined for what is no row. */
export type Split = (line: string) => string[] | undefined;

/** As pages and notes write it within a cell. */
export const NEW_LINE = /<br ?\/?>/gi;
export const NO_VALUE = /^[-–—]?$/;

/** The rule below a head. */
export const isRule = (cells: readonly string[]) =>
  cells.every((cell) => /^:?-*:?$/.test(cell)) && cells.join('') !== '';

/** "4" and "4 (recovery)" */
export const WEEK_CELL = /^\d+(?:\s*\(.*\))?$/;

const MACHINES = /^(?:machines?|equipment|apparatus|m[aá]quinas?|aparatos?)$/i;

/** What was done last time is told, and not done again. */
const PAST =
  /^(?:last|previous|before|anterior)$|^(?:last|previous|[uú]ltim[oa])\s+(?:week|time|session|workout|block|vez|semana|sesi[oó]n)$|\spasada$/i;

/** What stands in each column. Where nothing else names exercises, the machines do. */
export function toColumns(heads: readonly string[]): (Column | undefined)[] {
  const columns = heads.map((head) => (PAST.test(head) ? undefined : toColumn(head)));
  const machines = columns.includes('name') ? -1 : heads.findIndex((head) => MACHINES.test(head));
  if (machines >= 0) return columns.with(machines, 'name');
  // "Exercise | Previous | Target"
  const past = heads.findIndex((head) => PAST.test(head));
  const isOnly = past > 0 && !columns.some((column) => column && column !== 'name');
  return isOnly && heads[past + 1] ? columns.with(past + 1, 'work') : columns;
}

export function toRow(cells: readonly string[], columns: readonly (Column | undefined)[]): Cells {
  const row: Cells = {};
  for (const [index, cell] of cells.entries()) {
    // "A1" needs no head.
    const column = columns[index] ?? (/^[a-f]\d$/i.test(cell) ? 'order' : undefined);
    if (!column || NO_VALUE.test(cell)) continue;
    // "% | Load (kg)" tells the same weight twice.
    const isWorkedOut = column === 'weight' && row.weight?.includes('%') && !cell.includes('%');
    row[column] =
      column === 'each' && row.each ? `${row.each}, ${cell}` : isWorkedOut ? `${row.weight} (${cell})` : cell;
  }
  return row;
}

/** Writes the week and the day of a row where they change: spreadsheets name them once, or in every row. */
export function followPlace() {
  let [lastWeek, lastDay] = ['', ''];
  return ({ week = '', day = '' }: Cells): string[] => {
    const isNewWeek = week !== '' && week !== lastWeek;
    const isNewDay = day !== '' && (isNewWeek || day !== lastDay);
    lastWeek = week || lastWeek;
    lastDay = day || lastDay;
    return [
      ...(isNewWeek ? [WEEK_CELL.test(week) ? `Week ${week}` : week] : []),
      ...(isNewDay ? [/^\d+$/.test(day) ? `Day ${day}` : day] : []),
    ];
  };
}
