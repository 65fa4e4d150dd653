import { cutLine } from './MarkedLine.ts';
import type { Mark, MarkedLine } from './tags.ts';

const SESSION = /^\W*(\p{L}[\p{L} ]*\s([A-F]))\W*$/u;
/** "A: 10 x 50" */
const LEADING = /^\W*([A-F])(?:\s*[:)–-]\s*|\s+)(?=\d)/;
/** "10 x 50 in A" */
const BEHIND =
  /\s(?:in|on|en)\s+(?:la\s+|el\s+)?(?:(?:session|workout|day|sesi[oó]n|d[ií]a)\s+)?([A-F])\W*$/iu;

/** "Week 2: 10 x 50 in A, 4 x 200 in B" and "A: 10 x 50" below a week are for "session A" and "session B" above them. */
export function nameByLetter<Line extends MarkedLine & { isApart: boolean }>(lines: readonly Line[]): Line[] {
  const heads = new Map<string, Mark>();
  for (const { role, text, marks } of lines) {
    const [, , letter] = (role === 'day' && SESSION.exec(text)) || [];
    const [mark, other] = marks;
    if (letter && mark && !other) heads.set(letter, mark);
  }
  let isInWeek = false;
  return heads.size < 2
    ? [...lines]
    : lines.flatMap((line): Line | Line[] => {
        if (line.role === 'day') isInWeek = false;
        if (line.role === 'work' && isInWeek) return toDay(line, heads) ?? line;
        const [week, ...others] = line.marks;
        if (week?.tag !== 'week') return line;
        isInWeek = others.length === 0;
        const parts = partText(line, week.end).map((part) => toDay(part, heads));
        const days = parts.filter((part) => part !== undefined);
        return days.length > 0 && days.length === parts.length
          ? [{ ...cutLine(line, 0, week.end), role: 'week' }, ...days]
          : line;
      });
}

function partText<Line extends MarkedLine>(line: Line, start: number): Line[] {
  const cuts = [...line.text.matchAll(/[,;.]\s+(?:and\s+|y\s+)?/giu)].filter(({ index }) => index > start);
  const starts = [start, ...cuts.map(({ 0: all, index }) => index + all.length)];
  return starts.map((from, index) => cutLine(line, from, cuts[index]?.index));
}

function toDay<Line extends MarkedLine & { isApart: boolean }>(
  line: Line,
  heads: ReadonlyMap<string, Mark>,
): Line | undefined {
  const found = LEADING.exec(line.text) ?? BEHIND.exec(line.text);
  const head = heads.get(found?.[1]?.toUpperCase() ?? '');
  if (!found || !head) return undefined;
  const end = found.index + found[0].length;
  const marks = line.marks.filter((mark) => mark.end <= found.index || mark.start >= end);
  const day = { ...head, start: 0, end: 0 };
  return { ...line, role: 'day', marks: [day, ...marks], isApart: false };
}
