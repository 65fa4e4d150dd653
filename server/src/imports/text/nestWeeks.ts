import { readDayHeader, readWeekHeader } from '../lines/planHeaders.ts';
import { cleanLine, HAS_SETS } from '../lines/planLines.ts';

const WEEK = /^\W*(?:week|wk|w|semana|sem)\s*(\d{1,2})\s*[:=–-]\s*(\d.*)$/i;

/** Writes "Thu: intervals" and the weeks below it as "Thu: intervals W1 6x400 m, W2 8x400 m", where other days have none. */
export function nestWeeks(lines: readonly string[]): readonly string[] {
  const weeks = lines.map((line) => WEEK.exec(line));
  const days = lines.map((line, index) => !weeks[index] && readDayHeader(cleanLine(line)) !== undefined);
  const isHead = (index: number) =>
    Boolean(days[index] && weeks[index + 1]?.[1] === '1' && !HAS_SETS.test(cleanLine(lines[index] ?? '')));
  // "Week 5: test your max" comes after all of them.
  const last = Math.max(...weeks.map((week) => Number(week?.[1] ?? 0)));
  const areOthers = lines.some((line, index) => {
    const other = weeks[index] ? undefined : readWeekHeader(cleanLine(line));
    return other && ((other.from ?? 0) <= last || /\d/.test(other.rest));
  });
  const isNested =
    days.some((_day, index) => isHead(index)) && days.some((day, index) => day && !isHead(index));
  if (!isNested || areOthers) return lines;
  const joined: string[] = [];
  let isOpen = false;
  for (const [index, line] of lines.entries()) {
    const [, week, work = ''] = weeks[index] ?? [];
    isOpen = isHead(index) || (isOpen && week !== undefined);
    if (isOpen && week) joined.push(`${joined.pop()} W${week} ${work.trim()}`);
    else joined.push(line.replace(/[\s:]+$/, isHead(index) ? '' : '$&'));
  }
  return joined;
}
