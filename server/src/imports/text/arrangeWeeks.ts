/*
 * Writes out blocks that several weeks share, so that each week has its own header and its own
 * copy of the lines, in ascending order. Heads are read first, and the lines come back untouched
 * unless the weeks really interleave. Otherwise the lines are cut into parts at the heads, and the
 * parts are repeated per week and sorted.
 */
import { readLength, readWeekHeader, type WeekHeader } from '../lines/planHeaders.ts';
import { cleanLine, HAS_SETS } from '../lines/planLines.ts';

/**
 * The lookahead keeps "Week 1, 3 sets" from being read as weeks 1 and 3.
 */
const WEEK_LIST =
  /^\W*(?:weeks?|wks?|semanas?)\s*(\d{1,2}(?:\s*(?:,|&|\+|and|y)\s*(?:and\s+|y\s+)?\d{1,2})+)(?!\d|[.,]\d|\s*(?:%|x\s*\d|kgs?\b|lbs?\b|sets?\b|series\b|reps?\b|min|km\b))(.*)$/i;
const IN_TURNS =
  /^\W*(?:(odd|even)\s+weeks?|(?:las\s+)?semanas\s+((?:im)?pares)|(?:week|semana)\s+([ab]))(?![\p{L}\d])(.*)$/iu;

/** "Weeks 1 and 3" and "Weeks 2 and 4" take turns. */
export function arrangeWeeks(lines: readonly string[]): readonly string[] {
  // With a length of 4, "odd weeks" gives 1 and 3; without a told length, 2 leaves one week to
  // each turn.
  const length = lines.flatMap((line) => readLength(line)?.low ?? []).at(0) ?? 2;
  const read = (line: string) => {
    const [, list, behind = ''] = WEEK_LIST.exec(line) ?? [];
    if (list) return { weeks: (list.match(/\d+/g) ?? []).map(Number), behind };
    const [, english, spanish, letter, rest = ''] = IN_TURNS.exec(line) ?? [];
    const turn = english ?? spanish ?? letter;
    const first = /^(?:odd|im|a$)/i.test(turn ?? '') ? 1 : 2;
    const weeks = Array.from({ length: Math.min(length, MOST_WEEKS) }, (_none, index) => index + 1);
    return turn ? { weeks: weeks.filter((week) => week % 2 === first % 2), behind: rest } : undefined;
  };
  const heads = lines.map(read);
  const others = lines.flatMap((line, index) => (heads[index] ? [] : (readWeekHeader(line.trim()) ?? [])));
  // "Weeks 1 and 2" differ by 1 and need no reordering, while "Weeks 1 and 3" do.
  const isApart = heads.some((head) => head && (head.weeks.at(-1) ?? 0) - (head.weeks[0] ?? 0) !== 1);
  if (!isApart || heads.filter(Boolean).length + others.length < 2 || others.some(({ from }) => !from))
    return lines;
  const above: string[] = [];
  const parts: { weeks: number[]; behind: string; lines: string[] }[] = [];
  for (const [index, line] of lines.entries()) {
    const single = readWeekHeader(line.trim());
    const head =
      heads[index] ?? (single?.from ? { weeks: rangeOf(single), behind: ` ${single.rest}` } : undefined);
    if (head) parts.push({ ...head, lines: [] });
    else (parts.at(-1)?.lines ?? above).push(line);
  }
  const last = parts.at(-1)?.lines ?? [];
  // Text from the first blank line after the last sets belongs to no week, so it is cut off here
  // and not repeated with the last part.
  const end = last.findLastIndex((line) => HAS_SETS.test(cleanLine(line)));
  const blank = last.findIndex((line, index) => index > end && !line.trim());
  const behind = blank < 0 ? [] : last.splice(blank);
  const weeks = parts
    .flatMap((part) => part.weeks.map((week) => ({ ...part, week })))
    .toSorted((a, b) => a.week - b.week);
  return [
    ...above,
    ...weeks.flatMap((part) => [`Week ${part.week}${part.behind}`, ...part.lines]),
    ...behind,
  ];
}

const rangeOf = ({ from = 0, to }: WeekHeader): number[] =>
  Array.from({ length: Math.min(MOST_WEEKS, (to ?? from) - from + 1) }, (_none, index) => from + index);

const MOST_WEEKS = 52;
