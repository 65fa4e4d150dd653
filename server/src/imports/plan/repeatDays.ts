/*
 * Writes out days that are said to be like earlier ones. Going down the lines, repeatDays
 * remembers which weekdays day lines have named, so a weekday is a model or a new day depending on
 * what stands above. Each new day becomes a day line with a "same as" mark, and partGrowth puts
 * growth said behind it into a rule of its own.
 */
import { cutLine, hasTag, withoutTags } from '../marks/MarkedLine.ts';
import type { Mark } from '../marks/tags.ts';
import { readWeekdays } from './heads.ts';
import type { PlanLine } from './Told.ts';

const AGAIN = /(?<!\p{L})(?:same|again|repeat\p{L}*|repit\p{L}*|mism[oa]s?|igual|idem|[ií]dem)(?!\p{L})/iu;
const NAMES = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'];
const nameOf = (weekday = 0) => NAMES[weekday - 1] ?? '';

/** "Same again Thursday" and "repites el lunes y viernes la misma rutina" are days like those that stand above. */
export function repeatDays(lines: readonly PlanLine[]): PlanLine[] {
  const told = new Set<number>();
  return lines.flatMap((line, index) => {
    const heads = line.marks.filter(({ tag }) => tag === 'day' || tag === 'same');
    const named = [...new Set(heads.flatMap(({ text }) => readWeekdays(text)))];
    const models = named.filter((weekday) => told.has(weekday));
    const others = named.filter((weekday) => !told.has(weekday));
    const isAgain = AGAIN.test(line.text) && told.size > 0 && others.length > 0 && !hasTag(line, 'week');
    // A day line that names no earlier day, or has work right below it, is a usual head and stays.
    const isHead = line.role === 'day' && (models.length === 0 || lines[index + 1]?.role === 'work');
    if (line.role === 'day') for (const weekday of others) told.add(weekday);
    if (!isAgain || isHead || !['rule', 'day'].includes(line.role)) return [line];
    const [first] = heads;
    // There is at least one head here, as others came from them, so the end is a real place in the
    // text.
    const end = Math.max(...heads.map((mark) => mark.end));
    const [before, behind] = partGrowth(line, end);
    const days = others.map((weekday, place): PlanLine => {
      // "Thursday and Friday like Monday and Tuesday" pairs Thursday with Monday and Friday with
      // Tuesday. If the counts differ, all follow the first model.
      const model = models.length === others.length ? models[place] : models[0];
      const at = { start: first?.start ?? 0, end };
      const marks: Mark[] = [
        { ...at, tag: 'day', text: nameOf(weekday) },
        { ...at, tag: 'same', text: model ? `same as ${nameOf(model)}` : 'same again' },
      ];
      return { ...before, role: 'day', marks: [...marks, ...withoutTags(before, 'day', 'same').marks] };
    });
    return [...days, ...behind];
  });
}

/** "… and each week add 1 kg" behind it is said of all days. */
function partGrowth(line: PlanLine, start: number): [PlanLine, PlanLine[]] {
  const often = line.marks.find((mark) => mark.tag === 'often' && mark.start >= start);
  if (!often) return [line, []];
  return [cutLine(line, 0, start), [{ ...cutLine(line, start), role: 'rule', isApart: true }]];
}
