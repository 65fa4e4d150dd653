import { cutLine, hasTag, joinLines } from '../marks/MarkedLine.ts';
import type { PlanLine } from './Told.ts';

/** "Squat: Tuesday 5x5 80 kg, Thursday 3x8 60 kg" for each lift are two days with all of them. */
export function partByDays(lines: readonly PlanLine[]): readonly PlanLine[] {
  const found = lines.filter(isByDays);
  const [start] = found;
  if (!start || lines.some((line) => line.role === 'day' && !found.includes(line))) return lines;
  const days = new Map<string, PlanLine[]>();
  for (const line of found) {
    const heads = line.marks.filter(({ tag }) => tag === 'day');
    const [name] = line.marks;
    for (const [index, day] of heads.entries()) {
      const key = day.text.toLowerCase();
      const head = { ...cutLine(line, day.start, day.end), role: 'day' as const, isApart: true };
      const lift = cutLine(line, 0, name?.end);
      const marks = lift.marks.map((mark) => ({ ...mark, tag: 'exercise' as const }));
      const own = joinLines({ ...lift, marks }, cutLine(line, day.end, heads[index + 1]?.start));
      days.set(key, [...(days.get(key) ?? [head]), { ...own, role: 'work', isApart: false }]);
    }
  }
  return lines.flatMap((line) =>
    line === start ? [...days.values()].flat() : found.includes(line) ? [] : line,
  );
}

function isByDays(line: PlanLine): boolean {
  const [name, day, ...others] = line.marks;
  return (
    ['day', 'work', 'rule'].includes(line.role) &&
    (name?.tag === 'exercise' || name?.tag === 'title') &&
    day?.tag === 'day' &&
    others[0]?.tag === 'sets' &&
    others.filter(({ tag }, index) => tag === 'day' && others[index + 1]?.tag === 'sets').length > 0 &&
    !others.some(({ tag }) => tag === 'exercise' || tag === 'title') &&
    !hasTag(line, 'week', 'step')
  );
}
