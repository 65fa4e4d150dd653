/*
 * Turns a countdown to a race into weeks that count up. It needs a race week line and counts that
 * fall by exactly one; otherwise the lines come back unchanged.
 */
import type { PlanLine } from '../Told.ts';

const OUT =
  /^\W*(\d{1,2})\s+(?:weeks?\s+(?:out|to\s+go|before)|semanas?\s+(?:antes|para\s+la\s+carrera))(?!\p{L})/iu;
const RACE_WEEK = /^\W*(?:race\s+week|semana\s+de\s+(?:la\s+)?carrera)(?!\p{L})/iu;

/** "3 weeks out", "2 weeks out" and "race week" are the first, the second and the third. */
export function countDown(lines: readonly PlanLine[]): readonly PlanLine[] {
  const outs = lines.flatMap(({ text }) => Number(OUT.exec(text)?.[1] ?? 0) || []);
  const [first = 0] = outs;
  const last = lines.find(({ role, text }) => role === 'week' && RACE_WEEK.test(text));
  const isDown = outs.every((week, index) => index === 0 || week === (outs[index - 1] ?? 0) - 1);
  if (outs.length === 0 || !isDown || !last) return lines;
  // Counts of 3, 2 and 1 make race week the fourth; 3 and 2 alone make it the third.
  const end = outs.at(-1) === 1 ? first + 1 : outs.length + 1;
  return lines.map((line) => {
    const out = Number(OUT.exec(line.text)?.[1] ?? 0);
    // Zero stands for a line outside the countdown.
    const week = line === last ? end : out ? first - out + 1 : 0;
    const [head] = line.marks;
    if (!week || head?.tag !== 'week') return line;
    return { ...line, marks: [{ ...head, text: `Week ${week}` }, ...line.marks.slice(1)] };
  });
}
