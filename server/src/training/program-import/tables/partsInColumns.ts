import { beginsDay, HAS_SETS } from './cellWords.ts';
import { followPlace, isRule, NO_VALUE, type Split, type Table, toRow } from './Table.ts';
import { type Column, writeRow } from './tableRows.ts';

/** Weeks or days that stand beside the exercises, with the sets of each below them. */
export function partsInColumns(
  split: Split,
  named: readonly (Column | undefined)[],
  titles: readonly (string | undefined)[],
): Table {
  const rows: string[] = [];
  const writePart = (title: string, index: number, held: readonly string[]) => {
    const place = followPlace();
    const width = Math.max(...held.map((line) => split(line)?.length ?? 0));
    const before = named.length > 0 ? 0 : Math.max(0, width - titles.length);
    const columns = named.length > 0 ? named : LEADING.slice(-before || LEADING.length);
    const lines = held.flatMap((line) => {
      const cells = split(line);
      if (!cells || cells.filter(Boolean).length < 2) return [cells ? cells.join(' ').trim() : line];
      if (isRule(cells)) return [];
      const row = toRow(cells.slice(0, named.length || before), columns);
      const written = cells[before + index] ?? '';
      // Where sets and repetitions have columns of their own, a number is the week's weight.
      const isOther = /^\+?\d+(?:[.,]\d+)?$/.test(written) && Boolean(row.sets ?? row.reps ?? row.work);
      const column = (row.work ?? row.reps) ? 'weight' : 'reps';
      const work =
        isOther && !row[column]
          ? writeRow({ ...row, [column]: written.replace('+', '') })
          : WEIGHT.test(written) && !row.weight
            ? writeRow({ ...row, weight: written })
            : // "3x5 @ 80%" stands before its rest.
              HAS_SETS.test(written) && !(row.sets ?? row.reps ?? row.work)
              ? writeRow({ ...row, work: written })
              : `${writeRow(row)} ${written}`.trim();
      // "Dips | 3 | 10 | - | -" have no weight in any week.
      const isWithout =
        row.sets !== undefined &&
        row.reps !== undefined &&
        titles.every((one, week) => !one || NO_VALUE.test(cells[before + week] ?? ''));
      if (isWithout) return [...place(row), writeRow(row)];
      return [...place(row), ...(NO_VALUE.test(written) ? [] : [work])];
    });
    return [title, ...lines];
  };
  return {
    add: (line) => {
      rows.push(line);
      return [];
    },
    end: () => {
      const last = rows.findLastIndex((line) => split(line));
      const blank = rows.findIndex((line, index) => index > last && !line.trim());
      // A title there is that of the next table, and "weeks 1-3:" above "Mon: dips 3x10" is told once.
      const below = rows.slice(blank);
      const days = below.filter((line) => beginsDay(line.trim()));
      const isOfWeeks = below.some((line) => OF_WEEKS.test(line)) && days.every((day) => HAS_SETS.test(day));
      const behind = blank < 0 || (days.length > 0 && !isOfWeeks) ? [] : rows.splice(blank);
      return [...titles.flatMap((title, index) => (title ? writePart(title, index, rows) : [])), ...behind];
    },
  };
}

const OF_WEEKS = /(?<!\p{L})(?:weeks?|wks?|semanas?)\s+\d.*:\s*$/iu;
const WEIGHT =
  /^(?:bw|bodyweight)?\s*\+?\s*\d+(?:[.,]\d+)?(?:\s*[-–]\s*\d+(?:[.,]\d+)?)?\s*(?:kgs?|lbs?|%)$|^(?:bw|bodyweight)$/i;

/** What stands before the weeks without a head. */
const LEADING = ['day', 'name'] as const;
