/*
 * Turns table rows into plain lines, either one exercise or one set per row. Both readers answer
 * each line at once and hand back what is no row unchanged, so end has nothing left to give.
 */
import { followPlace, isRule, NO_VALUE, type Split, type Table, toRow } from './Table.ts';
import { type Column, writeRow } from './tableRows.ts';

/** A row for each exercise. */
export function exercisesInRows(
  split: Split,
  columns: readonly (Column | undefined)[],
  heads: readonly string[] = [],
): Table {
  // Remembers the last week and day across rows, so each table needs its own.
  const place = followPlace();
  return {
    add: (line) => {
      const cells = split(line);
      if (!cells) return [line];
      if (isRule(cells)) return [];
      if (cells.filter(Boolean).length < 2) return [cells.join(' ').trim()];
      // Units come before toRow, which looks for "%": 75 and 100 below "% | Load (kg)" become "75%
      // (100kg)".
      const row = toRow(
        cells.map((cell, index) => (columns[index] === 'weight' ? withUnit(cell, heads[index]) : cell)),
        columns,
      );
      // Joined before place compares weeks, so week 1 of a new phase gets its own heading.
      if (row.phase && row.week) row.week = `${row.week} (${row.phase})`;
      const others = cells.flatMap((cell, index) =>
        !columns[index] && columns.includes('name') && heads[index] && !NO_VALUE.test(cell)
          ? `${heads[index]}: ${cell}`
          : [],
      );
      if (others.length > 0) row.notes = [row.notes, ...others].filter(Boolean).join(', ');
      // A plan for one lift names it elsewhere.
      if (!columns.includes('name')) return [`Week ${row.week}: ${writeRow(row)}`];
      return [...place(row), writeRow(row)];
    },
    end: () => [],
  };
}

/** Below "load (kg)" a number is in kilos. */
const withUnit = (cell: string, head = ''): string =>
  /^\d+(?:[.,]\d+)?$/.test(cell) ? `${cell}${/%|kg|lb/i.exec(head)?.[0] ?? ''}` : cell;

/** "Set | Weight | Reps" below the name of an exercise */
export const setsInRows = (split: Split, columns: readonly (Column | undefined)[]): Table => ({
  // Each row is one set: 100 and 5 give "100 x 5", and 12 reps without a weight give "1x12".
  add: (line) => {
    const cells = split(line);
    if (!cells) return [line];
    if (isRule(cells)) return [];
    const { weight, reps = '', rest, rpe } = toRow(cells, columns);
    const work = weight ? `${weight} x ${reps}` : `1x${reps}`;
    return [[work, rpe && `RPE ${rpe}`, rest && `rest ${rest}`].filter(Boolean).join(' ')];
  },
  end: () => [],
});
