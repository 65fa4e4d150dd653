import { beginsDay, beginsWeek } from './cellWords.ts';
import { isDayHead, toWeek } from './heads.ts';
import { joinCellsInLines } from './joinCellsInLines.ts';
import { joinTablesOfWeeks, type Part } from './joinTablesOfWeeks.ts';
import { openTable } from './openTable.ts';
import { NEW_LINE, type Table } from './Table.ts';
import { toColumn } from './tableRows.ts';
import { writePlainRow } from './writePlainRow.ts';

/**
 * Writes tables of spreadsheets, pages and formatted texts as the lines that people would type: "Squat 4x5 @ 60kg". Weeks
 * that stand beside each other come one after the other.
 */
export function writeOutTables(text: string): string {
  const parts: Part[] = [{ lines: [], isTable: false }];
  let table: Table | undefined;
  const write = (lines: readonly string[]) => parts.at(-1)?.lines.push(...lines);
  for (const line of joinCellsInLines(text.split(/\r?\n/).flatMap(partDayHead))) {
    const opened = table?.keeps?.(line) ? undefined : openTable(line);
    if (opened) {
      write(table?.end() ?? []);
      table = opened;
      parts.push({ lines: [], isTable: true });
    } else write((table ? table.add(line) : [line]).map(writePlainRow));
  }
  write(table?.end() ?? []);
  return joinTablesOfWeeks(parts)
    .flatMap(({ lines }) => lines)
    .join('\n')
    .replaceAll(NEW_LINE, ', ');
}

const FURTHER_WEEK = /[|\t]\s*(?:week|wk|w|semana|sem)s?\s*(?:[2-9]|1\d)\b/i;

/** "Day 1 | Week 1 | Week 2" is a day's title above its table, and "Plan | Week 1 | Week 2" that of the plan. */
function partDayHead(line: string): string[] {
  const [, title = '', weeks] =
    /^\s*\|?\s*([^|\t]{2,30}?)\s*([|\t]\s*(?:week|wk|w|semana|sem)s?\s*1\b.*)$/i.exec(line) ?? [];
  const isOfPlan = !toColumn(title) && !beginsWeek(title) && FURTHER_WEEK.test(weeks ?? '');
  if (weeks && (isDayHead(title) || isOfPlan)) return ['', title, `Exercise ${weeks}`];
  // "Block 2: weeks 4-6 | Sets | Reps"
  const [, first = '', heads = ''] = /^\s*\|?\s*([^|\t]{2,40}?)\s*([|\t].*)$/.exec(line) ?? [];
  const columns = heads
    .split(/[|\t]/)
    .filter((head) => head.trim())
    .map((head) => toColumn(head.trim()) ?? (toWeek(head.trim()) && 'week'));
  const areHeads =
    columns.every(Boolean) &&
    (columns.includes('work') || (columns.includes('sets') && columns.includes('reps')));
  const isTitle = !toColumn(first) && (beginsWeek(first) || beginsDay(first) || FURTHER_WEEK.test(heads));
  return areHeads && isTitle ? ['', first, `Exercise${heads}`] : [line];
}
