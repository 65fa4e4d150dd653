import { beginsWeek } from './cellWords.ts';
import { isRule, NEW_LINE, NO_VALUE, type Split, type Table, WEEK_CELL } from './Table.ts';

/** "Date | Tuesday | Thursday" has a row for each week. */
export const OF_DATES =
  /^(?:date|fecha|starting|w\/?c|(?:week|semana)\s+(?:of|beginning|commencing|starting|del?))$/i;
const DATE_CELL = /^\d{1,2}(?:st|nd|rd|th)?[\s/.-]+(?:\p{L}{3,}|\d{1,2})$/iu;

const BARE = /^\d+(?:[.,]\d+)?$/;
/** Nobody does so many repetitions of a heavy lift. */
const LEAST_WEIGHT = 20;

/** A row for each week, and in its cells the workouts of its days, or the sets or the weight of each lift. */
export function weeksInRows(split: Split, heads: readonly string[], areLifts = false): Table {
  let isOver = false;
  const add = (line: string) => {
    const cells = split(line);
    const [week = '', ...days] = cells ?? [];
    // Below "Gym session" other rows follow.
    isOver = cells ? isOver && !isWeek(week) : isOver || /\p{L}/u.test(line);
    if (!cells || isOver) return [line];
    if (isRule(cells)) return [];
    const told = days.filter((day) => !NO_VALUE.test(day));
    if (areLifts && told.every((day) => BARE.test(day) && Number.parseFloat(day) >= LEAST_WEIGHT))
      return [
        `Week ${week}: ${days.flatMap((day, at) => (NO_VALUE.test(day) ? [] : `${heads[at + 1]} ${day}`)).join(', ')}`,
      ];
    return [
      WEEK_CELL.test(week) ? `Week ${week}` : DATE_CELL.test(week) ? `w/c ${week}` : week,
      ...days.flatMap((day, index) =>
        NO_VALUE.test(day) ? [] : `${heads[index + 1]}: ${day}`.split(NEW_LINE),
      ),
    ];
  };
  return { add, end: () => [] };
}

const isWeek = (cell: string) => WEEK_CELL.test(cell) || DATE_CELL.test(cell) || beginsWeek(cell);

/** Only rows that begin with a week are weeks. Others list the exercises of each day. */
export function listOrWeeks(split: Split, list: Table, weeks: Table): Table {
  let chosen: Table | undefined;
  return {
    add: (line) => {
      const cells = split(line);
      if (cells && isRule(cells)) return [];
      const [first = ''] = cells ?? [];
      chosen ??= beginsWeek(first) || /^(?:de-?load|descarga)/i.test(first) ? weeks : list;
      return chosen.add(line);
    },
    end: () => (chosen ?? weeks).end(),
  };
}
