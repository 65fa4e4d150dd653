import { EXERCISES, readDayHeader, readWeekHeader, type WeekHeader } from './planHeaders.ts';
import { saysOnlySets } from './readSets.ts';

/** "W2" within a line, before the sets of that week. */
const WEEK_MARK =
  /(?<=[\s,;:(|])(?:weeks?|wk|w|semanas?|sem|s)\s*(\d{1,2})\s*[:=-]?\s+(?=(?:de-?load|descarga)?[\s:,-]*\d)/gi;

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
    ...Array.from({ length: last }, (_none, index) => [
      nameWeek(index + 1, lines),
      ...toWeek(index + 1),
    ]).flat(),
  ];
}

/** "W4 deload 3x5" says more of the week than of the lift. */
function nameWeek(week: number, lines: readonly string[]): string {
  const isEasier = lines.some((line) =>
    [...line.matchAll(WEEK_MARK)].some(
      (mark) => Number(mark[1]) === week && EASIER.test(line.slice(mark.index + mark[0].length)),
    ),
  );
  return `Week ${week}${isEasier ? ' deload' : ''}`;
}

const MOST_WEEKS = 52;

/** "Weeks 1-2: 3x12 @ 60%" beside days, or a list, that only name their exercises is meant for all of them. */
function partWeeksOfAll(lines: readonly string[]): readonly string[] {
  const weeks = lines.map((line) => readWeekHeader(line.trim()));
  const isOfAll = ({ rest }: WeekHeader) =>
    /\d\s*(?:x|sets?\s+of|series?\s+de)\s*\d/i.test(rest) && saysOnlySets(rest);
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
    const [, week, work = ''] =
      /^\W*(?:week|wk|w|semana|sem)\s*(\d{1,2})[\s:=–—-]+((?:(?:de-?load|descarga)[\s:,-]*)?\d.*)$/i.exec(
        line,
      ) ?? [];
    const name = joined.at(-1)?.trim() ?? '';
    const isBelowLift =
      /^\p{L}[^\d]*(?:\sW\d.*)?$/iu.test(name) && !readDayHeader(name) && !readWeekHeader(name);
    if (week && saysOnlySets(work.replace(EASIER, '')) && isBelowLift) {
      joined.splice(-1, 1, `${name.replace(/\s*:$/, '')} W${week} ${work.trim()}`);
    } else joined.push(line);
  }
  return joined;
}

const EASIER = /^(?:de-?load|descarga)\b[\s:,-]*/i;

/** The line as it is in each week. Undefined for one that names no weeks behind an exercise. */
function readWeeks(line: string): Map<number, string> | undefined {
  const marks = [...line.matchAll(WEEK_MARK)];
  const name = line.slice(0, marks[0]?.index).trim();
  if (marks.length < 2 || !/\p{L}{3}/u.test(name)) return undefined;
  return new Map(
    marks.map((mark, index) => {
      const work = line.slice(mark.index + mark[0].length, marks[index + 1]?.index).replace(EASIER, '');
      return [Number(mark[1]), `${name} ${work.replace(/[\s,;|]+$/, '')}`];
    }),
  );
}
