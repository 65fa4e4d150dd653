import { cutLine, hasTag } from '../marks/MarkedLine.ts';
import type { Mark } from '../marks/tags.ts';
import type { PlanLine } from './Told.ts';

const DEFINED = /^\W*(\p{L}[\p{L}\s]*?)\s*=\s/u;

/** "Tue - cardio, Sat - cardio", and below all days "cardio = 30 min on the bike" */
export function defineDays(lines: readonly PlanLine[]): readonly PlanLine[] {
  const nameOf = ({ role, text }: PlanLine) =>
    role === 'work' ? DEFINED.exec(text)?.[1]?.toLowerCase() : undefined;
  const isNamed = (name: string) => (mark: Mark) =>
    ['exercise', 'title'].includes(mark.tag) && mark.text.toLowerCase() === name;
  const planned = lines.filter((line) => line.role !== 'work' && hasTag(line, 'day'));
  const names = lines
    .flatMap((line) => nameOf(line) ?? [])
    .filter((name) => planned.some(({ marks }) => marks.some(isNamed(name))));
  if (names.length === 0) return lines;
  const toTitle = (mark: Mark): Mark =>
    names.some((name) => isNamed(name)(mark)) ? { ...mark, tag: 'title' } : mark;
  return lines.flatMap((line): PlanLine | PlanLine[] => {
    const name = nameOf(line);
    if (!name || !names.includes(name)) return { ...line, marks: line.marks.map(toTitle) };
    const start = line.text.indexOf('=') + 1;
    const text = line.text.slice(0, start - 1).trim();
    const head: Mark = { tag: 'title', text, start: 0, end: text.length };
    return [
      { ...line, role: 'day', text, marks: [head], isApart: true },
      { ...cutLine(line, start), isApart: false },
    ];
  });
}
