/*
 * Turns lines that merely name a block of training into week lines. A first pass over all lines
 * maps block names to their weeks, and a second one rewrites the lines that open with such a name.
 * With fewer than two names, the lines are returned as they are.
 */
import { cutLine, hasTag, listTexts } from '../marks/MarkedLine.ts';
import { inDigits } from '../values/numbers.ts';
import type { PlanLine } from './Told.ts';

const PART =
  /(\d{1,2})\s*(?:weeks?|semanas?)\s+(?:(?:of|de)\s+)?(?:(?:an?|una?)\s+)?(\p{L}[\p{L}-]{2,})(?=\s*(?:,|;|\.|\+|and\s|then\s|y\s|luego\s|$))/giu;

const toName = (text: string) =>
  text
    .toLowerCase()
    .replaceAll(/[^\p{L}\d\s]+/gu, '')
    .trim();

/** "2 weeks base, 3 weeks build" and "block A (weeks 1-4): strength" tell when that is done which stands below these names. */
function readLegend(lines: readonly PlanLine[]): ReadonlyMap<string, string> {
  const legend = new Map<string, string>();
  for (const line of lines) {
    const parts = [...inDigits(line.text).matchAll(PART)];
    let start = 1;
    // The count runs on within one line: "2 weeks base, 3 weeks build" gives base "Weeks 1-2" and
    // build "Weeks 3-5". A lone part is ignored.
    for (const [, count = '', name = ''] of parts.length > 1 ? parts : []) {
      legend.set(toName(name), `Weeks ${start}-${start + Number(count) - 1}`);
      start += Number(count);
    }
    const [title] = listTexts(line, 'title');
    const [week] = listTexts(line, 'week');
    if (isNamed(line) && title && week) legend.set(toName(title), week);
  }
  return legend;
}

/** "Block A (weeks 1-4): strength" */
const isNamed = (line: PlanLine): boolean =>
  ['week', 'title', 'part'].includes(line.role) &&
  line.marks[0]?.tag === 'title' &&
  line.marks[1]?.tag === 'week' &&
  /\d/.test(line.marks[1].text) &&
  !hasTag(line, 'exercise', 'sets', 'day');

export function findLegend(lines: readonly PlanLine[]): readonly PlanLine[] {
  const legend = readLegend(lines);
  if (legend.size < 2) return lines;
  return lines.map((line): PlanLine => {
    if (isNamed(line)) return { ...line, role: 'week' };
    const [, name = ''] = /^\W*(\p{L}[\p{L}\d\s-]*?)\s*(?::|$)/u.exec(line.text) ?? [];
    const text = legend.get(toName(name));
    // A day or a numbered week of its own outranks the legend.
    if (!text || hasTag(line, 'day') || listTexts(line, 'week').some((week) => /\d/.test(week))) return line;
    const end = line.text.indexOf(name) + name.length;
    // Marks of the cut line count from the cut, so they are moved on by the same length to fit the
    // full text, which stays unchanged.
    const rest = cutLine(line, end).marks.map((mark) => ({
      ...mark,
      start: mark.start + end,
      end: mark.end + end,
    }));
    return { ...line, role: 'week', marks: [{ tag: 'week', text, start: 0, end }, ...rest] };
  });
}
