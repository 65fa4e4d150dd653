/*
 * Turns a plan written lift by lift into one written day by day. Lines that give a lift and its
 * days are found first, and their days become headings, each followed by its share of every such
 * lift and by the work common to all. This block takes the place of the first line found.
 */
import { cutLine, hasTag, joinLines } from '../marks/MarkedLine.ts';
import type { PlanLine } from './Told.ts';

/** "Squat: Tuesday 5x5 80 kg, Thursday 3x8 60 kg" for each lift are two days with all of them, and so is "squat 5x5 (Tue), 3x8 (Thu)". */
export function partByDays(lines: readonly PlanLine[]): readonly PlanLine[] {
  const found = lines.filter((line) => isByDays(line) || isBehind(line));
  const [start] = found;
  const isOther = (line: PlanLine) =>
    line.role === 'day' && !found.includes(line) && hasTag(line, 'day', 'exercise');
  // A day line that passes isOther shows that the plan already has days, so nothing is moved.
  if (!start || lines.some(isOther)) return lines;
  // "Lunges 3x10" below them is done on all days.
  const isShared = (line: PlanLine) =>
    line.role === 'work' && !found.includes(line) && hasTag(line, 'exercise');
  // Days are the same whatever their case, and the map keeps them in the order in which they first
  // appear.
  const heads = new Map<string, PlanLine>();
  for (const line of found)
    for (const day of line.marks.filter(({ tag }) => tag === 'day')) {
      const key = day.text.toLowerCase();
      const head = { ...cutLine(line, day.start, day.end), role: 'day' as const, isApart: true };
      if (!heads.has(key)) heads.set(key, head);
    }
  const days = [...heads].flatMap(([key, head]) => [
    head,
    ...lines.flatMap((line) => (isShared(line) ? line : found.includes(line) ? partOfDay(line, key) : [])),
  ]);
  // Lines already in the block are left out here, so they aren't told twice. Other day lines
  // become titles, and so open no day of their own.
  return lines.flatMap((line) => {
    if (line === start) return days;
    if (found.includes(line) || isShared(line)) return [];
    return line.role === 'day' ? { ...line, role: 'title' as const } : line;
  });
}

function partOfDay(line: PlanLine, key: string): PlanLine[] {
  const heads = line.marks.filter(({ tag }) => tag === 'day');
  const index = heads.findIndex(({ text }) => text.toLowerCase() === key);
  const [day, name] = [heads[index], line.marks[0]];
  // A lift that isn't done on this day adds no line to it.
  if (!day || !name) return [];
  const lift = cutLine(line, 0, name.end);
  const marks = lift.marks.map((mark) => ({ ...mark, tag: 'exercise' as const }));
  // In "squat 5x5 (Tue), 3x8 (Thu)" the part for Thursday lies between the two days. With days in
  // front it lies between its own day and the next.
  const said = isBehind(line)
    ? cutLine(line, heads[index - 1]?.end ?? name.end, day.start)
    : cutLine(line, day.end, heads[index + 1]?.start);
  return [{ ...joinLines({ ...lift, marks }, said), role: 'work', isApart: false }];
}

const isOfOne = (line: PlanLine): boolean =>
  ['day', 'work', 'rule'].includes(line.role) &&
  ['exercise', 'title'].includes(line.marks[0]?.tag ?? '') &&
  line.marks.filter(({ tag }) => tag === 'day').length > 1 &&
  !line.marks.slice(1).some(({ tag }) => tag === 'exercise' || tag === 'title') &&
  !hasTag(line, 'week', 'step');

/**
 * The second mark tells the two orders apart: a day here, sets in isBehind. Each day needs its own
 * sets, or the line is left alone.
 */
const isByDays = (line: PlanLine): boolean =>
  isOfOne(line) &&
  line.marks[1]?.tag === 'day' &&
  line.marks.every(({ tag }, index) => tag !== 'day' || line.marks[index + 1]?.tag === 'sets');

/** "Squat 4x6 (Mon), 3x10 (Thu)" */
const isBehind = (line: PlanLine): boolean =>
  isOfOne(line) &&
  line.marks[1]?.tag === 'sets' &&
  line.marks.at(-1)?.tag === 'day' &&
  line.marks.every(
    ({ tag }, index) => tag !== 'day' || [undefined, 'sets'].includes(line.marks[index + 1]?.tag),
  );
