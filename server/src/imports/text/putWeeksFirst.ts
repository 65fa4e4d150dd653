import { EASIER_FIRST } from '../lines/changeWeights.ts';
import { readDayHeader, readWeekHeader, WEEKDAY_NAMES } from '../lines/planHeaders.ts';
import { cleanLine, HAS_SETS } from '../lines/planLines.ts';
import { saysOnlySets } from '../sets/readSets.ts';
import { findLiftOfDay } from './weeksBehindLifts.ts';

interface DayOfWeeks {
  head: string;
  /** What it has in every week. */
  always: string[];
  /** What it has in each of them. Empty for one that is only easier. */
  weeks: Map<number, string[]>;
}

/** Writes "Monday: squat" and "Wednesday: bench", each with weeks from 1 below it, as weeks that have both days. */
export function putWeeksFirst(lines: readonly string[]): readonly string[] {
  const clean = lines.map(cleanLine);
  const weeks = clean.map(readWeekHeader);
  const isDay = clean.map((line, index) => !weeks[index] && readDayHeader(line) !== undefined);
  const start = isDay.indexOf(true);
  const firsts = weeks.flatMap((week, index) => (week?.from === 1 ? [index] : []));
  // Two first weeks below the same day are those of two lifts.
  const areOwn =
    firsts.length > 1 && new Set(firsts.map((at) => isDay.lastIndexOf(true, at))).size === firsts.length;
  if (!areOwn || start < 0 || weeks.findIndex(Boolean) < start) return lines;
  const areLines = firsts.every((at) => HAS_SETS.test(weeks[at]?.rest ?? ''));
  const last = weeks.findLastIndex(Boolean);
  const blank = clean.findIndex((line, index) => index > last && !line && !isDay.includes(true, index));
  const end = areLines && blank >= 0 ? blank : lines.length;
  const days: DayOfWeeks[] = [];
  const easier = new Set<number>();
  let open: string[] | undefined;
  for (const [at, line] of clean.slice(0, end).entries()) {
    const day = days.at(-1);
    const week = weeks[at];
    if (isDay[at]) {
      days.push({ head: line, always: [], weeks: new Map() });
      open = undefined;
    } else if (day && week) {
      if (!week.from) return lines;
      const sets = week.rest.replace(EASIER_FIRST, '');
      const work = sets || !week.rest ? writeDay(day.head, sets) : [];
      open = areLines ? undefined : work;
      for (let number = week.from; number <= (week.to ?? week.from); number += 1) {
        day.weeks.set(number, work);
        if (sets !== week.rest) easier.add(number);
      }
    } else if (day && line) {
      // "Squat" between the day and its weeks is read with them.
      if (day.weeks.size === 0 && !HAS_SETS.test(line)) return lines;
      (open ?? day.always).push(lines[at] ?? '');
    }
  }
  const numbers = [...new Set(days.flatMap((day) => [...day.weeks.keys()]))].toSorted((a, b) => a - b);
  return [
    ...lines.slice(0, start),
    ...numbers.flatMap((number) => {
      const isSame = days.every((day) => !day.weeks.get(number)?.length);
      return [
        `Week ${number}${easier.has(number) ? ' deload' : ''}`,
        ...(isSame
          ? []
          : days.flatMap((day) => [...(day.weeks.get(number) ?? [day.head]), ...day.always, ''])),
      ];
    }),
    ...lines.slice(end),
  ];
}

/** "Monday: squat" and "squat 4x4" */
function writeDay(head: string, sets: string): string[] {
  if (!sets || !saysOnlySets(sets)) return [head, ...(sets ? [sets] : [])];
  const { weekdays = [], name = '', rest = '' } = readDayHeader(head) ?? {};
  const day = name || weekdays.map((weekday) => WEEKDAY_NAMES[weekday - 1]).join(' & ');
  const lifts = rest.split(/\s*[,+&]\s*|\s+(?:and|y)\s+/);
  // "Squat + bench" have the same share of their own maximum, and never the same weight.
  const areAlike = /^\d+x\d+(?:-\d+)?(?:\s*@?\s*(?:\d+\s*%|(?:rpe|rir)\s*\d))?$/i.test(sets);
  if (day && lifts.length > 1 && areAlike) return [day, ...lifts.map((lift) => `${lift} ${sets}`)];
  const [lift, max] = findLiftOfDay(head);
  return [head, [lift, sets, max].filter(Boolean).join(' ')];
}
