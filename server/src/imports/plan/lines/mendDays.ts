import type { Mark } from '../../marks/tags.ts';
import { hasTag } from '../../marks/MarkedLine.ts';
import { readWeekdays } from '../heads.ts';
import type { PlanLine } from '../Told.ts';

const PLACE = /^[B-H][1-4]$/;
const FIRST_PLACE = /^\W*A[1-4]?(?!\p{L}|\d)/u;
const WEEKDAY = String.raw`(?:mon|tue|wed|thu|fri|sat|sun|lun|mar|mi[eé]|jue|vie|s[aá]b|dom)\p{L}*`;
const LISTED = new RegExp(
  String.raw`(?<!\p{L})${WEEKDAY}(?:(?:\s*[,/&+-]\s*|\s+(?:and|y)\s+)${WEEKDAY}){1,5}\W*$`,
  'iu',
);

/** "Sat/Sun off, maybe a run" */
const OFF_OR = new RegExp(
  String.raw`^(\W*${WEEKDAY}(?:\s*[,/&+-]\s*${WEEKDAY})*\W+)(off|rest|descanso|libre)\W+(?:maybe|optional|opcional|if\s+you|si\s+quieres)(?!\p{L})`,
  'iu',
);

const LAST_DAY =
  /(?<=\p{L}\W+)(?:(?:mon|tues|wednes|thurs|fri|satur|sun)days?|lunes|martes|mi[eé]rcoles|jueves|viernes|s[aá]bados?|domingos?)\W*$/iu;
/** "Pull Wednesday" is on Wednesday. */
function nameDay(line: PlanLine): PlanLine {
  const [title, ...others] = line.marks;
  const found = title?.tag === 'title' && others.length === 0 ? LAST_DAY.exec(title.text) : null;
  if (!title || !found) return line;
  const start = title.start + found.index;
  return {
    ...line,
    marks: [
      { ...title, end: start, text: title.text.slice(0, found.index).replace(/[\s:,(–-]+$/, '') },
      { tag: 'day', start, end: title.end, text: found[0] },
    ],
  };
}

/** What looks like a day and is none: "D1. Triceps rope" behind "A1. Squat", and the 2 of "Thu: run 2". */
export function mendDays(lines: readonly PlanLine[]): readonly PlanLine[] {
  const hasPlaces = lines.some(({ role, text }) => role === 'work' && FIRST_PLACE.test(text));
  return lines.map((line) => {
    const { role, text, marks } = line;
    const isPlace = ({ tag, text: said }: Mark) => tag === 'day' && PLACE.test(said);
    if (role === 'day' && hasPlaces && marks.some(isPlace) && hasTag(line, 'exercise'))
      return {
        ...line,
        role: 'work',
        marks: marks.map((mark) => (isPlace(mark) ? { ...mark, tag: 'number' } : mark)),
      };
    if (role === 'day' && !hasTag(line, 'day')) return nameDay(line);
    const off = role === 'day' ? OFF_OR.exec(text) : null;
    if (off && !hasTag(line, 'time', 'distance', 'sets', 'reps')) {
      const [, before = '', title = ''] = off;
      const mark: Mark = {
        tag: 'title',
        text: title,
        start: before.length,
        end: before.length + title.length,
      };
      return { ...line, marks: [...marks.filter(({ tag }) => tag === 'day'), mark] };
    }
    const isNamed = marks.some(({ tag, text: said }) => tag === 'day' && readWeekdays(said).length > 0);
    // "Gym day 1" is called so.
    const isCount = ({ tag, text: said }: Mark, index: number) =>
      tag === 'day' && /^\d$/.test(said) && marks[index - 1]?.tag === 'exercise';
    if (role === 'day' && isNamed)
      return { ...line, marks: marks.filter((mark, index) => !isCount(mark, index)) };
    // "Beginner routine - Mon / Wed / Fri"
    const list = role === 'title' ? LISTED.exec(text) : null;
    if (!list) return line;
    const [days] = list;
    const day: Mark = { tag: 'day', text: days, start: list.index, end: list.index + days.length };
    const others = marks.flatMap((mark): Mark[] => {
      if (mark.start >= day.start) return [];
      const end = Math.min(mark.end, day.start);
      return [{ ...mark, end, text: text.slice(mark.start, end).replace(/[\s:,–-]+$/, '') }];
    });
    return { ...line, marks: [...others, day] };
  });
}
