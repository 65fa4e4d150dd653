import { beginsWeek, HAS_SETS, saysOnlySets } from './cellWords.ts';
import { isRule, NO_VALUE, type Split, type Table, toRow } from './Table.ts';
import { type Column, toColumn, writeRow } from './tableRows.ts';
import { weeksInRows } from './weeksInRows.ts';
import { writePlainRow } from './writePlainRow.ts';

/** Below "Push | Pull | Legs" each column lists the exercises of its day. Some have columns for their sets beside them. */
export function daysInColumns(
  split: Split,
  heads: readonly string[],
  days: readonly (string | undefined)[],
): Table {
  const rows: string[][] = [];
  let isOpen = true;
  /** The first head may be missing above the weeks. */
  let byWeek: Table | undefined;
  const starts = days.flatMap((day, column) => (day ? [column] : []));
  const end = () => {
    if (!isOpen || byWeek) return [];
    isOpen = false;
    if (rows.length === 0) return [heads.join(' | ')];
    // Who copies a table may lose the empty head above its numbers.
    if (rows.every(([first = '', ...others]) => others.length === heads.length && /^\d*\.?$/.test(first)))
      for (const cells of rows) cells.shift();
    const areHeads = rows[0]?.every((cell) => !cell || (toColumn(cell) && !HAS_SETS.test(cell)));
    const below = areHeads ? (rows.shift() ?? []) : heads;
    return starts.flatMap((start, index) => {
      const next = starts[index + 1] ?? Math.max(heads.length, ...rows.map(({ length }) => length));
      const columns = below.slice(start, next).map(toColumn);
      return [
        days[start] ?? '',
        ...rows.flatMap((cells) => {
          const label = starts[0] === 0 || /^\d*\.?$/.test(cells[0] ?? '') ? '' : (cells[0] ?? '');
          const written = writeCells(cells.slice(start, next), columns);
          if (NO_VALUE.test(written)) return [];
          // "Squat | 3x5 | 3x8" has the days' sets behind the name.
          if (label && saysOnlySets(written)) return [`${label} ${written}`];
          return [label ? `${written} (${label})` : written];
        }),
      ];
    });
  };
  return {
    add: (line) => {
      const cells = isOpen ? split(line) : undefined;
      if (rows.length === 0 && cells?.length === heads.length + 1 && beginsWeek(cells[0] ?? ''))
        byWeek ??= weeksInRows(split, ['', ...heads]);
      if (byWeek) return byWeek.add(line);
      if (!cells) return [...end(), line];
      if (!isRule(cells)) rows.push(cells);
      return [];
    },
    end,
    // Below its days, "Exercise | Sets | Reps" may stand for each of them.
    keeps: () => isOpen && rows.length === 0 && !byWeek,
  };
}

function writeCells(cells: readonly string[], columns: readonly (Column | undefined)[]): string {
  const [name = '', ...others] = cells;
  if (!others.some(Boolean)) return name;
  const areNamed = columns.slice(1).some(Boolean);
  return areNamed ? writeRow(toRow(cells, ['name', ...columns.slice(1)])) : writePlainRow(cells.join(' | '));
}
