import { hasTag, listTexts } from '../marks/MarkedLine.ts';
import type { PlanLine } from './Told.ts';

const LETTER = /^\W*([A-F])\W*$/;

/** "A: squats, dips" and "B: lunges, rows" are two sessions where a plan takes them in turn, and else two exercises in a row. */
export function letterDays(lines: readonly PlanLine[]): readonly PlanLine[] {
  const letterOf = ({ marks: [first] }: PlanLine) =>
    first && ['number', 'title'].includes(first.tag) ? LETTER.exec(first.text)?.[1] : undefined;
  const isSession = (line: PlanLine) =>
    ['work', 'day'].includes(line.role) && letterOf(line) !== undefined && hasTag(line, 'exercise');
  const sessions = lines.filter(isSession);
  const turns = lines.filter(({ role }) => role === 'rule').flatMap((line) => listTexts(line, 'title'));
  const isInTurn = (line: PlanLine) => turns.some((title) => LETTER.exec(title)?.[1] === letterOf(line));
  if (sessions.length < 2 || !sessions.every(isInTurn)) return lines;
  return lines.map((line) =>
    sessions.includes(line)
      ? {
          ...line,
          role: 'day' as const,
          marks: line.marks.map((mark, at) => (at === 0 ? { ...mark, tag: 'title' as const } : mark)),
        }
      : line,
  );
}
