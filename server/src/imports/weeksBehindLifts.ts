import { EXERCISES, readDayHeader, readWeekHeader, type WeekHeader } from './planHeaders.ts';
import { saysOnlySets } from './readSets.ts';

/** "W2" within a line, before the sets of that week. */
const WEEK_MARK = /(?<=[\s,;:(|])(?:weeks?|wk|w)\s*(\d{1,2})\s*[:=-]?\s+(?=\d)/gi;

/** Writes "Bench press: W1 4x6, W2 4x5" as two weeks, each with all other exercises. */
export function partWeeksBehindLifts(written: readonly string[]): readonly string[] {
  const lines = partWeeksOfAll(joinWeeksBelowLifts(written));
  const byLine = lines.map(readWeeks);
  const last = Math.max(0, ...byLine.flatMap((weeks) => [...(weeks?.keys() ?? [])]));
  if (last === 0 || lines.some((line) => readWeekHeader(line.trim()))) return lines;
  const start = lines.findIndex((line, index) => byLine[index] || readDayHeader(line.trim()));
  const toWeek = (week: number) =>
    lines.slice(start).map((line, index) => {
      const weeks = byLine[start + index];
      return weeks ? (weeks.get(week) ?? '') : line;
    });
  return [
    ...lines.slice(0, start),
    ...Array.from({ length: last }, (_none, index) => [`Week ${index + 1}`, ...toWeek(index + 1)]).flat(),
  ];
}

const MOST_WEEKS = 52;

/** "Weeks 1-2: 3x12 @ 60%" beside days, or a list, that only name their exercises is meant for all of them. */
function partWeeksOfAll(lines: readonly string[]): readonly string[] {
  const weeks = lines.map((line) => readWeekHeader(line.trim()));
  const isOfAll = ({ rest }: WeekHeader) => /\d\s*x\s*\d/i.test(rest) && saysOnlySets(rest);
  const isPlan = (line: string) => Boolean(readDayHeader(line.trim())) || EXERCISES.test(line);
  const start = lines.findIndex((line, index) => weeks[index] || isPlan(line));
  const others = lines.filter((_line, index) => index >= start && !weeks[index]);
  const count = weeks.filter(Boolean).length;
  if (
    count === 0 ||
    count > MOST_WEEKS ||
    !weeks.every((week) => !week || isOfAll(week)) ||
    !others.some(isPlan)
  )
    return lines;
  const byWeek = weeks.flatMap((week) =>
    week ? [`Week ${week.from}-${week.to}`, `All exercises ${week.rest}`, ...others] : [],
  );
  return [...lines.slice(0, start), ...byWeek];
}

/** Below "Squat:" each week may have a line of its own, as "Week 1 - 5x5 @ 70%". */
function joinWeeksBelowLifts(lines: readonly string[]): readonly string[] {
  const joined: string[] = [];
  for (const line of lines) {
    const [, week, work = ''] = /^\W*(?:week|wk|w)\s*(\d{1,2})[\s:=–—-]+(\d.*)$/i.exec(line) ?? [];
    const name = joined.at(-1)?.trim() ?? '';
    const isBelowLift =
      /^[a-z][^\d]*(?:\sW\d.*)?$/i.test(name) && !readDayHeader(name) && !readWeekHeader(name);
    if (week && saysOnlySets(work) && isBelowLift) {
      joined.splice(-1, 1, `${name.replace(/\s*:$/, '')} W${week} ${work.trim()}`);
    } else joined.push(line);
  }
  return joined;
}

/** The line as it is in each week. Undefined for one that names no weeks behind an exercise. */
function readWeeks(line: string): Map<number, string> | undefined {
  const marks = [...line.matchAll(WEEK_MARK)];
  const name = line.slice(0, marks[0]?.index).trim();
  if (marks.length < 2 || !/[a-z]{3}/i.test(name)) return undefined;
  return new Map(
    marks.map((mark, index) => {
      const work = line.slice(mark.index + mark[0].length, marks[index + 1]?.index);
      return [Number(mark[1]), `${name} ${work.replace(/[\s,;|]+$/, '')}`];
    }),
  );
}
