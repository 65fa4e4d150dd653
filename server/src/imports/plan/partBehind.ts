/*
 * Splits a line for one day into a line for each week, where the weeks stand in brackets behind
 * their work. The marks up to the first that is no day, exercise or title are the head, which is
 * repeated in each new line.
 */
import type { Mark, Tag } from '../marks/tags.ts';
import { writeLine } from './partByWeek.ts';
import type { PlanLine } from './Told.ts';

const OF_HEAD: ReadonlySet<Tag> = new Set(['day', 'exercise', 'title']);
const UNIT = /\d\s*(\p{L}+)$/u;

/** What "30 min (weeks 1-4), 40 (weeks 5-8)" means where it leaves words out. */
function readLike(mark: Mark, model: readonly Mark[]): readonly [Tag, string] {
  // The first piece is the model for the others. Behind "30 min", a bare "40" read as reps becomes
  // "40 min", but if the model has reps of its own the mark keeps its tag.
  const time = model.find(({ tag }) => tag === 'time');
  const isTime = time && (mark.tag === 'rest' || (mark.tag === 'reps' && /^\d+$/.test(mark.text)));
  if (!isTime || model.some(({ tag }) => tag === mark.tag)) return [mark.tag, mark.text];
  return ['time', /^\d+$/.test(mark.text) ? `${mark.text} ${UNIT.exec(time.text)?.[1] ?? 'min'}` : mark.text];
}

/** "Tue: 2x20 min (wk 1), 2x15 min (wk 2)" tells each week behind what is done in it. */
export function partBehind(line: PlanLine): PlanLine[] {
  const { role, text, marks } = line;
  const weeks = marks.filter(({ tag }) => tag === 'week');
  const start = marks.findIndex(({ tag }) => !OF_HEAD.has(tag));
  const head = marks.slice(0, start);
  const areBehind =
    ['day', 'rule', 'work'].includes(role) &&
    weeks.length > 1 &&
    start > 0 &&
    head.some(({ tag }) => tag === 'day') &&
    marks[start]?.tag !== 'week' &&
    weeks.every((week) => /\(\s*$/.test(text.slice(0, week.start)));
  if (!areBehind) return [line];
  // Each piece runs from behind the week before it up to its own week, so "2x20 min" goes to week
  // 1 and "2x15 min" to week 2.
  const pieces = weeks.map((week, index) =>
    marks.slice(index > 0 ? marks.indexOf(weeks[index - 1] ?? week) + 1 : start, marks.indexOf(week)),
  );
  return weeks.map((week, index) => ({
    ...writeLine(line, [
      ['week', week.text],
      ...head.map((mark) => [mark.tag, mark.text] as const),
      ...(pieces[index] ?? []).map((mark) => readLike(mark, pieces[0] ?? [])),
    ]),
    role: 'week',
    isOfDay: true,
    isApart: line.isApart && index === 0,
  }));
}
