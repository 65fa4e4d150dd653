/*
 * Decides whether a line is the head of a table, and picks the reader for the rows below it. The
 * line is split by each separator in turn, and its heads are sorted into weeks, days and known
 * columns. The first layout that fits returns its table, so special layouts must stay above the
 * looser ones. Heads that fit none go on to the next separator, and at last to a split by single
 * spaces. Undefined means that the line opens no table.
 */
import { HAS_SETS, isWeekday, WEEKDAY } from './cellWords.ts';
import { daysInColumns } from './daysInColumns.ts';
import { exercisesInRows, setsInRows } from './exercisesInRows.ts';
import { isDayHead, isLift, numberEasierWeeks, SESSION, toWeek, toWeekLine } from './heads.ts';
import { partsInColumns } from './partsInColumns.ts';
import { splitPlainHeads, splitPlainRow } from './plainTables.ts';
import { splitCells } from './splitCells.ts';
import { isRule, type Table, toColumns } from './Table.ts';
import { toColumn } from './tableRows.ts';
import { listOrWeeks, OF_DATES, weeksInRows } from './weeksInRows.ts';

const LONGEST_HEAD = 24;
/** "Thursday (clubhouse, 7pm)" */
const IN_BRACKETS = /\s*\([^)]*\)$/;
/** "Squat (Mon)" */
const ON_DAY = new RegExp(String.raw`^(\p{L}[^()]*?)\s*\((${WEEKDAY})\)$`, 'iu');

/** The table that a line is the head of. */
export function openTable(line: string): Table | undefined {
  for (const separator of ['\t', '|', ';', ',']) {
    const heads = splitCells(line, separator);
    if (!heads || heads.some((head) => head.replace(IN_BRACKETS, '').length > LONGEST_HEAD)) continue;
    // "Week 1: 10 squats, 8 push-ups"
    if (/[,;]/.test(separator) && heads.slice(1).some((head) => /^\d+\s*\p{L}/u.test(head))) continue;
    const weeks = numberEasierWeeks(heads, heads.map(toWeek));
    // A head such as "Week 1 reps" counts as a week alone, or its "reps" would pass for a column
    // of the whole table in the checks below.
    const columns = toColumns(heads).map((column, index) => (weeks[index] ? undefined : column));
    // Zero makes splitCells strip the outer bars of each row. Otherwise a row loses them when it
    // has more pieces than there are heads.
    const width = line.trim().startsWith(separator) ? 0 : heads.length;
    const rowsOf = (row: string) => splitCells(row, separator, width);
    // A comma or semicolon with a space behind it is likely to be prose, so "Monday, Thursday"
    // opens no table of days.
    const isList = /[\t|]/.test(separator) || !/[,;]\s/.test(line);
    const days = heads.map((head) => (isList && isDayHead(head) ? head : undefined));
    const hasDays = days.filter(Boolean).length > 1;
    // Above the names, and the days before them, there may be nothing.
    const bare = heads.findIndex(Boolean);
    // No columns are passed on, so partsInColumns counts what stands before the weeks: rows of
    // three cells under two weeks leave one, the name.
    if (isList && !HAS_SETS.test(line) && heads.length - bare > 1 && weeks.slice(bare).every(Boolean)) {
      return partsInColumns(rowsOf, [], weeks.slice(bare).map(toWeekLine));
    }
    // "Monday | 5 km easy"
    if (isList && heads.length === 2 && columns[0] === 'day' && !/\d/.test(line)) {
      // "1 | 5 km easy" becomes the single cell "Day 1: 5 km easy", which weeksInRows passes on as
      // it does a first cell.
      const join = (cells: string[]) => {
        const [day, session] = cells;
        const name = /^\d+$/.test(day ?? '') ? `Day ${day}` : day;
        return isRule(cells) ? cells : [`${name}: ${session}`];
      };
      const days = weeksInRows(
        (row) => (row.includes(separator) ? join(rowsOf(row) ?? []) : undefined),
        [''],
      );
      // The caller asks this before it tries a line as a new head, so a row with the separator
      // stays in this table.
      return { ...days, keeps: (row) => row.includes(separator) };
    }
    if (columns.includes('name')) {
      if (weeks.some(Boolean)) return partsInColumns(rowsOf, columns, weeks.map(toWeekLine));
      if (hasDays && !days[0]) return partsInColumns(rowsOf, columns, days);
      if (columns.some((column) => ['sets', 'reps', 'work', 'each'].includes(column ?? ''))) {
        return exercisesInRows(rowsOf, columns, heads);
      }
    }
    const hasSets = columns.includes('work') || (columns.includes('sets') && columns.includes('reps'));
    if (columns.includes('week') && hasSets) {
      return exercisesInRows(rowsOf, columns, heads);
    }
    if (columns[0] === 'sets' && columns.includes('reps') && columns.every(Boolean)) {
      return setsInRows(rowsOf, columns);
    }
    const [first = '', ...others] = heads;
    const areOfWeeks =
      /^(?:week|wk|semana|sem)$/i.test(first) ||
      (others.length > 1 && OF_DATES.test(first) && others.every(isDayHead));
    const areLiftsOfDays = areOfWeeks && others.every((head) => ON_DAY.test(head));
    // "Squat (Mon)" turns into "Mon: Squat", so the day comes first when weeksInRows puts the head
    // before each cell.
    if (areLiftsOfDays)
      return weeksInRows(
        rowsOf,
        heads.map((head) => head.replace(ON_DAY, '$2: $1')),
      );
    // Without a word for weeks in the corner, the other heads must be real weekdays. "Push" and
    // "Pull" aren't enough there.
    const areDays = areOfWeeks ? others.every(isDayHead) : !first && others.every(isWeekday);
    const areLifts = areOfWeeks && others.every(isLift);
    if (others.length > 1 && (areDays || areLifts)) {
      // "Easy run | Speed | Long run" are sessions of their own.
      const areRuns = areLifts && others.filter((head) => SESSION.test(head)).length > 1;
      const byWeek = weeksInRows(
        rowsOf,
        areRuns ? heads.map((head, index) => (index > 0 ? `Day ${index} - ${head}` : head)) : heads,
        areLifts && !areRuns,
      );
      // With an empty corner the rows may be weeks or lists of exercises, and listOrWeeks settles
      // that by the first row that is no rule.
      return first ? byWeek : listOrWeeks(rowsOf, daysInColumns(rowsOf, heads, days), byWeek);
    }
    if (hasDays && heads.every((head, index) => !head || days[index] || columns[index])) {
      return daysInColumns(rowsOf, heads, days);
    }
  }
  const plain = splitPlainHeads(line);
  const columns = plain.map(toColumn);
  // Any sentence can be split at its spaces, so each piece must be a known head, with the name
  // first or right behind the day.
  const areHeads = columns.every(Boolean) && columns.indexOf('name') === Number(columns[0] === 'day');
  return areHeads && columns.includes('sets') && columns.includes('reps')
    ? exercisesInRows(splitPlainRow(columns), columns, plain)
    : undefined;
}
