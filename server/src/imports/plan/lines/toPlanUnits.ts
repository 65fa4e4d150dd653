import { AIMS } from '../../marks/tags.ts';
import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import { listNumbers } from '../../values/numbers.ts';
import type { PlanLine } from '../Told.ts';
import { SETS, AFTERWARDS } from '../telling/Telling.ts';

const isSentence = ({ text }: PlanLine) => /\p{L}[.!]\s*$/u.test(text);

/** "A) " and "B. " */
const LABEL = /^\W*[A-F][).:]\s/;
/** "Fail 3 times in a row and drop 10%" */
const FAILED = /^\W*(?:miss|fail)\s+\d/iu;
const ASKED = /^\W*(?:can|could|do|did|are|have|is|puedes|has|eres|quieres)\s[^:]*\?\s*$/iu;
const LONG = /^\W*(?:\S+\s+){3,}\S+/;

/** "Lower body" opens no other day where the exercises below it are counted on from those above. */
export function withParts(lines: readonly PlanLine[]): PlanLine[] {
  // "Set 1: 24 kg x 12" counts no exercises.
  const isCounted = (line: PlanLine) =>
    ['work', 'more'].includes(line.role) &&
    listTexts(line, 'number').some((number) => !/^\W*(?:sets?|series?)(?!\p{L})/iu.test(number));
  const countOf = (line: PlanLine | undefined) =>
    Number(/\d+/.exec(line ? (listTexts(line, 'number')[0] ?? '') : ''));
  return lines.map((line, index) => {
    // "B) WOD" below "A) Strength" is a further part of the day.
    const isLabelled = line.role === 'day' && LABEL.test(line.text);
    if (isLabelled && lines.slice(0, index).some(({ role, text }) => role === 'part' && LABEL.test(text)))
      return { ...line, role: 'part' };
    // "Can you already run 5 km?"
    if (
      line.role === 'work' &&
      (FAILED.test(line.text) || (ASKED.test(line.text) && !hasTag(line, 'sets', 'rounds')))
    )
      return { ...line, role: 'talk', marks: [] };
    // "2. Neck rotations."
    if (line.role === 'more' && isCounted(line) && hasTag(line, 'exercise')) return { ...line, role: 'work' };
    if (line.role === 'more' && isCounted(line) && hasTag(line, 'title')) {
      const marks = line.marks.map((mark) =>
        mark.tag === 'title' ? { ...mark, tag: 'exercise' as const } : mark,
      );
      return { ...line, role: 'work', marks };
    }
    if (line.role === 'more' && line.marks.length === 1 && isCounted(line)) {
      const start = line.marks[0]?.end ?? 0;
      const [gap = '', name = ''] = /^[\s.)]*([^.:,]+)/.exec(line.text.slice(start)) ?? [];
      const end = start + gap.length;
      return {
        ...line,
        role: 'work',
        marks: [...line.marks, { tag: 'exercise', text: name, start: end - name.length, end }],
      };
    }
    const isHead = line.role === 'day' && line.marks.every(({ tag }) => tag === 'title');
    // "1. Chin tucks", and below it "Pull your chin straight back"
    const isHowTo = line.role === 'work' && !hasTag(line, 'number', 'sets', ...AIMS) && LONG.test(line.text);
    if (!isHead && !isHowTo) return line;
    // "Single leg balance", and below it "Stand near a wall in case you wobble."
    const above = lines.slice(0, index).findLast(({ role }) => role === 'work');
    if (isHowTo && above && isSentence(line) && !isSentence(above) && !AFTERWARDS.test(line.text))
      return { ...line, role: 'more', marks: [] };
    const before = countOf(lines.slice(0, index).findLast(isCounted));
    const isCountedOn = countOf(lines.slice(index + 1).find(isCounted)) === before + 1;
    // "Sit on a firm chair." above the first of a list
    if (before === 0) return isHowTo && isCountedOn ? { ...line, role: 'talk', marks: [] } : line;
    if (!isCountedOn) return line;
    return isHead ? { ...line, role: 'part' } : { ...line, role: 'more', marks: [] };
  });
}

const listDays = (line: PlanLine) =>
  line.role === 'day' ? listTexts(line, 'day').map((day) => day.toLowerCase()) : [];

/** Whether each day, or each exercise, has weeks of its own below it: "Mondays", "week 1", "week 2", "Thursdays", "week 1". */
export function isNested(units: readonly PlanLine[]): boolean {
  const firstDay = units.findIndex(({ role }) => role === 'day');
  const firstWeek = units.findIndex((line) => line.role === 'week');
  if (firstDay < 0 || firstWeek < firstDay) return false;
  let days = 0;
  const seen = new Map<string, number>();
  for (const line of units) {
    if (line.role === 'day' && !hasTag(line, 'week')) days += 1;
    const [week] = listTexts(line, 'week').flatMap(listNumbers);
    if (week === undefined || line.role !== 'week') continue;
    if ((seen.get(String(week)) ?? days) !== days) return true;
    seen.set(String(week), days);
  }
  // "Mon: squat", weeks for all days, and then "Mon: rows" for what else is done on Monday
  const above = new Set(units.slice(0, firstWeek).flatMap(listDays));
  const next = units.slice(firstWeek).find(({ role }) => role === 'day');
  if (next && listDays(next).some((day) => above.has(day))) return false;
  // "Mon (heavy)", "week 1: 5x3", "week 2: 5x2", and then "Fri (light)"
  const isOwn = units.some(
    (line, index) =>
      line.role === 'day' &&
      !hasTag(line, 'week') &&
      units.slice(index + 1, index + 3).filter((one) => one.role === 'week' && hasTag(one, ...SETS))
        .length === 2 &&
      units.slice(index + 3).find(({ role }) => role !== 'week')?.role === 'day',
  );
  if (isOwn) return true;
  // "Mon: squat", its weeks, and then "Fri: rows"
  const lastWeek = units.findLastIndex((line) => line.role === 'week');
  return (
    units.slice(lastWeek).some(({ role }) => role === 'day') &&
    !units.slice(firstWeek, lastWeek).some(({ role }) => role === 'day')
  );
}
