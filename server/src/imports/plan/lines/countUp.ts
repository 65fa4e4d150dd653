/*
 * Renumbers a countdown to a race as weeks that count up, once at least two lines count down.
 */
import type { Mark } from '../../marks/tags.ts';
import type { PlanLine } from '../Told.ts';

const OUT = /^\W*(\d+)\s+(?:weeks?\s+(?:out|to\s+go)|semanas?\s+antes)\W*$/i;
const RACE = /^\W*(?:race\s+week|semana\s+de\s+(?:la\s+)?carrera)\W*$/i;

/** "3 weeks out", "2 weeks out" and "race week" are the weeks 1 to 3. */
export function countUp(lines: readonly PlanLine[]): readonly PlanLine[] {
  // Number([]) is 0, so each line has an entry here and out[index] below stays in step.
  const out = lines.flatMap(({ text }) => Number(OUT.exec(text)?.[1] ?? []));
  const counts = out.filter(Boolean);
  if (counts.length < 2) return lines;
  const [most, least] = [Math.max(...counts), Math.min(...counts)];
  return lines.map((line, index) => {
    // With 3 and 2 weeks out, race week has 1 left and becomes week 3 - 1 + 1 = 3.
    const left = out[index] || (RACE.test(line.text) ? least - 1 : undefined);
    if (left === undefined) return line;
    const mark: Mark = { tag: 'week', text: `week ${most - left + 1}`, start: 0, end: line.text.length };
    return { ...line, role: 'week', marks: [mark] };
  });
}
