/*
 * Corrects the role and marks of lines that were taken for days, or that hide one. Heads are
 * joined first, because the later checks look at the neighbours and at the plan as a whole. Then
 * each line passes through the checks in turn and leaves at the first that fits: a closing list of
 * days, places in a superset, days inside a title, schedules, days off, stray counts, and last the
 * weekdays at the end of a title.
 */
import type { Mark } from '../../marks/tags.ts';
import { hasTag, joinLines } from '../../marks/MarkedLine.ts';
import { isRestDay, readWeekdays } from '../heads.ts';
import type { PlanLine } from '../Told.ts';

const PLACE = /^[B-H][1-4]$/;
const FIRST_PLACE = /^\W*A[1-4]?(?!\p{L}|\d)/u;
const WEEKDAY = String.raw`(?:mon|tue|wed|thu|fri|sat|sun|lun|mar|mi[eé]|jue|vie|s[aá]b|dom)\p{L}*`;
/**
 * Takes two to six weekdays and only at the end of the text, so a single day in a title is no
 * list.
 */
const LISTED = new RegExp(
  String.raw`(?<!\p{L})${WEEKDAY}(?:(?:\s*[,/&+-]\s*|\s+(?:and|y)\s+)${WEEKDAY}){1,5}\W*$`,
  'iu',
);

/** "Sat/Sun off, maybe a run" */
const OFF_OR = new RegExp(
  String.raw`^(\W*${WEEKDAY}(?:\s*[,/&+-]\s*${WEEKDAY})*\W+)(off|rest|descanso|libre)\W+(?:maybe|optional|opcional|if\s+you|si\s+quieres)(?!\p{L})`,
  'iu',
);

/**
 * The lookbehind wants a word in front, so a bare "Wednesday" is not split into an empty title and
 * a day.
 */
const LAST_DAY =
  /(?<=\p{L}\W+)(?:(?:mon|tues|wednes|thurs|fri|satur|sun)days?|lunes|martes|mi[eé]rcoles|jueves|viernes|s[aá]bados?|domingos?)\W*$/iu;
/** "Pull Wednesday" is on Wednesday. */
function nameDay(line: PlanLine): PlanLine {
  const [title, ...others] = line.marks;
  const found = title?.tag === 'title' && others.length === 0 ? LAST_DAY.exec(title.text) : null;
  if (!title || !found) return line;
  // The match is counted from the start of the title, so the title's own start is added to get the
  // place in the line.
  const start = title.start + found.index;
  return {
    ...line,
    marks: [
      { ...title, end: start, text: title.text.slice(0, found.index).replace(/[\s:,(–-]+$/, '') },
      { tag: 'day', start, end: title.end, text: found[0] },
    ],
  };
}

const LEAST_TRAINED = 3;
/** "Mon-Sat, Sunday rest" tells when all that stands above is done. */
const isSchedule = ({ role, marks: [first, ...others] }: PlanLine): boolean =>
  role === 'day' &&
  first?.tag === 'day' &&
  readWeekdays(first.text).length >= LEAST_TRAINED &&
  others.some(({ tag }) => tag === 'day') &&
  others.some(({ tag, text }) => tag === 'title' && isRestDay(text)) &&
  others.every(({ tag }) => tag === 'day' || tag === 'title');

/** "Monday, Wednesday and Friday" below all that is done names no further days. */
function isLastWord(lines: readonly PlanLine[], index: number): boolean {
  // An index outside the list counts as talk and so fails the test for a day. Otherwise work must
  // stand above, no day may be named above, and nothing to train may follow.
  const { role, marks } = lines[index] ?? { role: 'talk', marks: [] };
  return (
    role === 'day' &&
    marks.every(({ tag }) => tag === 'day') &&
    marks.flatMap(({ text }) => readWeekdays(text)).length > 1 &&
    lines.slice(0, index).some((line) => line.role === 'work') &&
    !lines.slice(0, index).some((line) => line.role === 'day' && hasTag(line, 'day')) &&
    !lines.slice(index + 1).some((line) => ['work', 'part', 'more', 'week', 'day'].includes(line.role))
  );
}

const isOnly = ({ role, marks }: PlanLine, wanted: Mark['tag']): boolean =>
  role === 'day' && marks.length > 0 && marks.every(({ tag }) => tag === wanted);

const PART =
  /^\W*(?:core|abs|abdominales|cardio|conditioning|metcon|finisher|accessor(?:y|ies)|assistance|accesorios|asistencia|skills?|strength|fuerza|mobility|movilidad)(?:\s+work)?\W*$/iu;

/** "Day 1" and right below it "chest and back" are one head, and "core" between such days is a part of the first. */
function joinHeads(lines: readonly PlanLine[]): readonly PlanLine[] {
  // isApart separates the two cases: a title that is not apart merges into the day above it, while
  // one that is apart can become a part.
  const isDay = (line: PlanLine) => line.role === 'day' && hasTag(line, 'day');
  const [first, last] = [lines.findIndex(isDay), lines.findLastIndex(isDay)];
  const isPart = (line: PlanLine, index: number) =>
    line.isApart && isOnly(line, 'title') && index > first && PART.test(line.text);
  // One such title between two days is enough, and then those behind the last day become parts
  // too. With fewer than two days there is no between, and titles keep their role.
  const areParts = lines.some((line, index) => isPart(line, index) && index < last);
  return lines.reduce<PlanLine[]>((done, line, index) => {
    const above = done.at(-1);
    if (above && !line.isApart && isOnly(above, 'day') && isOnly(line, 'title'))
      return [...done.slice(0, -1), joinLines(above, line)];
    return [...done, areParts && isPart(line, index) ? { ...line, role: 'part' } : line];
  }, []);
}

/** What looks like a day and is none: "D1. Triceps rope" behind "A1. Squat", and the 2 of "Thu: run 2". */
export function mendDays(written: readonly PlanLine[]): readonly PlanLine[] {
  const lines = joinHeads(written);
  // "D1" is a place in a superset only where some work line opens with A or A1, and else it
  // remains a day.
  const hasPlaces = lines.some(({ role, text }) => role === 'work' && FIRST_PLACE.test(text));
  return lines.map((line, place) => {
    const { role, text, marks } = line;
    if (isLastWord(lines, place)) return { ...line, role: 'rule' };
    const isPlace = ({ tag, text: said }: Mark) => tag === 'day' && PLACE.test(said);
    if (role === 'day' && hasPlaces && marks.some(isPlace) && hasTag(line, 'exercise'))
      return {
        ...line,
        role: 'work',
        marks: marks.map((mark) => (isPlace(mark) ? { ...mark, tag: 'number' } : mark)),
      };
    if (role === 'day' && !hasTag(line, 'day')) return nameDay(line);
    // Only the first mark is kept, so the rest day and its title don't turn into a session.
    if (isSchedule(line)) return { ...line, role: 'rule', marks: marks.slice(0, 1) };
    const off = role === 'day' ? OFF_OR.exec(text) : null;
    if (off && !hasTag(line, 'time', 'distance', 'sets', 'reps')) {
      // The pattern starts at the head of the text, so the length of what precedes "off" is also
      // its position: in "Sat/Sun off, maybe a run" it runs from 8 to 11.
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
    // A digit right behind an exercise is dropped only where a weekday is named as well; in "Gym
    // day 1" it is the sole name of the day.
    if (role === 'day' && isNamed)
      return { ...line, marks: marks.filter((mark, index) => !isCount(mark, index)) };
    // "Beginner routine - Mon / Wed / Fri"
    const list = role === 'title' ? LISTED.exec(text) : null;
    if (!list) return line;
    const [days] = list;
    const day: Mark = { tag: 'day', text: days, start: list.index, end: list.index + days.length };
    // Marks inside the list are dropped and one that runs into it is cut short: "Beginner routine
    // - Mon / Wed / Fri" leaves "Beginner routine" and a day mark from 19 on.
    const others = marks.flatMap((mark): Mark[] => {
      if (mark.start >= day.start) return [];
      const end = Math.min(mark.end, day.start);
      return [{ ...mark, end, text: text.slice(mark.start, end).replace(/[\s:,–-]+$/, '') }];
    });
    return { ...line, marks: [...others, day] };
  });
}
