/*
 * Finds the days that lines name in their own words and gives these lines a day mark, the role
 * "day" or both. Each pass works on the finished output of the one before, and openWeekday and
 * partOnly may cut a line in two. Marks are split before lines are, so that partOnly can see days
 * that were hidden in other marks. joinDays reads the role of the next line and nameSessions the
 * titles of day lines, so they come last.
 */
import { cutLine, hasTag } from '../../../marks/MarkedLine.ts';
import { type Mark, SETS } from '../../../marks/tags.ts';
import { ALL_DAYS, DAY_NAME, readWeekdays } from '../../../values/readWeekdays.ts';
import { holdsActivity } from '../../../names/isActivity.ts';
import type { PlanLine } from '../../Fact.ts';
import { isInPassing } from '../../facts/namedOtherwise.ts';

/** The lines with the days that they name themselves, however these are marked. */
export const openNamed = (lines: readonly PlanLine[]): readonly PlanLine[] =>
  lines
    .map(openBehind)
    .map(countRuns)
    .map(partStep)
    .map(repeatName)
    .map(nameInBrackets)
    .flatMap(openWeekday)
    .flatMap(partOnly)
    .map(joinDays)
    .map(nameSessions);

/** "Tempo Wednesday: 4 miles" and "5 miles Tuesday and Friday" are told of these days, and "homework before Thursday" of none. */
function openBehind(line: PlanLine): PlanLine {
  const [name, weekday, way] = line.marks;
  // "Long run Sunday 90 min" is all done on that day.
  if (
    line.role === 'day' &&
    name?.tag === 'exercise' &&
    holdsActivity(name.text) &&
    weekday?.tag === 'day' &&
    (way?.tag === 'time' || way?.tag === 'distance') &&
    !line.text.slice(name.end, weekday.start).trim()
  )
    return { ...line, marks: [{ ...weekday, start: 0, end: 0 }, name, ...line.marks.slice(2)] };
  if (line.role !== 'work' && line.role !== 'rule') return line;
  const [day, ...others] = line.marks.filter(({ tag }) => tag === 'day');
  // Two day marks, or one such as "day 3" that names no weekday, leave the line to other passes.
  if (!day || others.length > 0 || readWeekdays(day.text).length === 0) return line;
  // A day named in passing is taken off a work line so that it can't open a day; a rule keeps it.
  if (isInPassing(line, day))
    return line.role === 'work' ? { ...line, marks: line.marks.filter((mark) => mark !== day) } : line;
  const isHead = line.marks[0] === day && /^\s*:/.test(line.text.slice(day.end)) && line.role === 'work';
  // Holds for a distance and a day with at most "on" between them, as in "5 miles on Sunday"; any
  // third mark rules it out.
  const isBehind =
    line.marks.at(-1) === day &&
    line.marks.length === 2 &&
    line.marks[0]?.tag === 'distance' &&
    /^\s+(?:on\s+)?$/i.test(line.text.slice(line.marks[0].end, day.start));
  return isHead || isBehind ? { ...line, role: 'day' } : line;
}

const REPS_AND_DAY = new RegExp(String.raw`^([\d-]+)\s+(${DAY_NAME})$`, 'iu');
const IS_DAY = new RegExp(String.raw`^${DAY_NAME}$`, 'iu');

/** "Squat 5x5 Mon, 3x8 Thu" names the exercise of both days. */
function repeatName(line: PlanLine): PlanLine {
  // Days that were marked as an exercise or as part of the reps are freed first. In "Squat 5x5
  // Mon, 3x8 Thu", reps "8 Thu" at 17-22 become "8" at 17-18 and "Thu" at 19-22.
  const [name, ...others] = line.marks.flatMap((mark): Mark[] => {
    if (mark.tag === 'exercise' && IS_DAY.test(mark.text)) return [{ ...mark, tag: 'day' }];
    // "3x8 Thu"
    const [, reps = '', text = ''] = (mark.tag === 'reps' && REPS_AND_DAY.exec(mark.text)) || [];
    if (!text) return [mark];
    const start = mark.end - text.length;
    return [
      { ...mark, text: reps, end: mark.start + reps.length },
      { tag: 'day', text, start, end: mark.end },
    ];
  });
  // The line must end in a day and hold only numbers and days behind the name, so that each group
  // of sets belongs to the day after it.
  const isOfDays =
    name?.tag === 'exercise' &&
    others.at(-1)?.tag === 'day' &&
    others.filter(({ tag }) => tag === 'day').length > 1 &&
    others.every(({ tag }) => tag === 'sets' || tag === 'reps' || tag === 'load' || tag === 'day');
  if (!isOfDays) return line;
  // A copy of the name without width goes in where numbers follow a day, which gives Squat 5x5
  // Mon, Squat 3x8 Thu. Days side by side, as in "Mon, Wed", get none between them.
  const marks = others.flatMap((mark, index): Mark[] =>
    others[index - 1]?.tag === 'day' && mark.tag !== 'day'
      ? [{ ...name, start: mark.start, end: mark.start }, mark]
      : [mark],
  );
  return { ...line, role: 'day', marks: [name, ...marks] };
}

/**
 * The colon or dash is required, so "run 3 miles" isn't taken for the third run.
 */
const COUNTED =
  /^\W*(?:run|ride|swim|session|workout|sesi[oó]n|carrera|entreno)\s+(?:\d{1,2}|[A-D])(?=\s*[:–-]\s)/iu;

/** "Run 3: 10 min" names the third one. */
function countRuns(line: PlanLine): PlanLine {
  const [text = ''] = line.role === 'work' || line.role === 'more' ? (COUNTED.exec(line.text) ?? []) : [];
  const day: Mark = { tag: 'day', text, start: 0, end: text.length };
  // Marks that start within the heading are dropped, because the day mark now covers it.
  return text
    ? { ...line, role: 'day', marks: [day, ...line.marks.filter(({ start }) => start >= day.end)] }
    : line;
}

const IN_BRACKETS = new RegExp(String.raw`\(\s*(?:on\s+)?(${DAY_NAME})`, 'iu');

/** "Conditioning (Saturdays on the pitch)" is done then. */
function nameInBrackets(line: PlanLine): PlanLine {
  const found = line.role === 'day' && !hasTag(line, 'day') ? IN_BRACKETS.exec(line.text) : null;
  const [said = '', text = ''] = found ?? [];
  if (!found || line.marks[0]?.tag !== 'title') return line;
  // The match also holds the bracket and perhaps "on", so the day's place is counted back from its
  // end.
  const end = found.index + said.length;
  const day: Mark = { tag: 'day', text, start: end - text.length, end };
  // Marks that overlap the day give way to it.
  const others = line.marks.filter((mark) => mark.end <= day.start || mark.start >= day.end);
  return { ...line, marks: [...others, day].toSorted((one, other) => one.start - other.start) };
}

const WEEKDAY_AHEAD = new RegExp(
  String.raw`^\W*(?:(?:${DAY_NAME}|today|tonight|tomorrow|hoy|mañana)(?=\s*[:–-]\s)|(?:at|on)\s+(?:the\s+)?weekends?(?!\p{L}))`,
  'iu',
);

/** "Tues: skipping" and "Fri: every minute 10 squats" open these days. */
function openWeekday(line: PlanLine): PlanLine[] {
  const [text = ''] = ['work', 'more', 'part'].includes(line.role)
    ? (WEEKDAY_AHEAD.exec(line.text) ?? [])
    : [];
  // A day already marked in these words has been read, and the line stays whole.
  if (!text || line.marks.some(({ tag, start }) => tag === 'day' && start < text.length)) return [line];
  const head = cutLine(line, 0, text.length);
  // The first part opens the day and the second carries what is done. It is marked as going on
  // from the first, not as set apart.
  return [
    { ...head, role: 'day', marks: [{ tag: 'day', text, start: 0, end: text.length }] },
    { ...cutLine(line, text.length), isApart: false, isFurther: true },
  ];
}

/** "The legs one on Mondays and the upper one on Thursdays" names two sessions that stand elsewhere. */
function nameSessions(line: PlanLine, _index: number, lines: readonly PlanLine[]): PlanLine {
  const days = line.marks.filter(({ tag, text }) => tag === 'day' && readWeekdays(text).length > 0);
  if (line.role !== 'rule' || days.length < 2) return line;
  // Only letters, digits and spaces are kept, since the title goes into a regular expression
  // below, where a bracket or a plus would act as syntax.
  const titles = lines.flatMap(({ role, marks: [first] }) =>
    role === 'day' && first?.tag === 'title' ? first.text.replaceAll(/[^\p{L}\d\s]+/gu, '').trim() : [],
  );
  const named = titles.flatMap((title): Mark[] => {
    const found = title ? new RegExp(String.raw`(?<!\p{L})${title}(?!\p{L})`, 'iu').exec(line.text) : null;
    const [start, end] = [found?.index ?? 0, (found?.index ?? 0) + title.length];
    // Words that already lie in a mark aren't marked again, so no two marks overlap through this.
    const isKnown = line.marks.some((mark) => mark.start < end && mark.end > start);
    return found && !isKnown ? [{ tag: 'title', text: found[0], start, end }] : [];
  });
  return { ...line, marks: [...line.marks, ...named].toSorted((one, other) => one.start - other.start) };
}

/**
 * A number must come before the day: "Add 5 lb to Friday" parts into "Add 5 lb" and "Friday".
 */
const TO_DAY = new RegExp(String.raw`^(.*\d.*?)\s+(?:to|on|a|al)\s+(?:the\s+|el\s+)?(${DAY_NAME})$`, 'iu');

/** "Add 5 lb to Friday each week" names whom and when. */
const partStep = (line: PlanLine): PlanLine => ({
  ...line,
  marks: line.marks.flatMap((mark): Mark[] => {
    const [, step, day] = (mark.tag === 'step' && TO_DAY.exec(mark.text)) || [];
    if (!step || !day) return [mark];
    return [
      { ...mark, text: step, end: mark.start + step.length },
      { tag: 'day', text: day, start: mark.end - day.length, end: mark.end },
    ];
  }),
});

const DAY_BEFORE = new RegExp(
  String.raw`(?<!\p{L})${DAY_NAME}(?:\s+(?:just|only|we|it['’]s|haz))?\s*(?:do|:|–|-)?\s*$`,
  'iu',
);

/** "Deadlifts 3x5 (Tue only, Fri do rows 4x8)" are two exercises, each with its day. */
function partOnly(line: PlanLine): PlanLine[] {
  // Looks for a later exercise with a weekday right before it; the first exercise of a line never
  // counts.
  const next = line.marks.find(
    ({ tag, start }, index) =>
      tag === 'exercise' &&
      line.marks.slice(0, index).some((mark) => mark.tag === 'exercise') &&
      DAY_BEFORE.test(line.text.slice(0, start)),
  );
  const found = next && line.role === 'work' ? DAY_BEFORE.exec(line.text.slice(0, next.start)) : null;
  // The part ahead needs a day of its own, or cutting would leave its exercise without one.
  if (!next || !found || !hasTag(cutLine(line, 0, found.index), 'day')) return [line];
  const behind = cutLine(line, found.index);
  // Covers "Fri do " from the start of the cut line, and marks that begin inside it are dropped.
  const day: Mark = { tag: 'day', text: found[0], start: 0, end: found[0].length };
  const marks = behind.marks.filter(({ start }) => start >= day.end);
  return [
    cutLine(line, 0, found.index),
    { ...behind, marks: [day, ...marks], isApart: false, isFurther: true },
  ];
}

/** "Every Tuesday: 30 min easy", "Fridays are an easy run, 40 min" and "Saturdays we practise:" open these days, and tell no rule. */
function joinDays(line: PlanLine, index: number, lines: readonly PlanLine[]): PlanLine {
  const [first] = line.marks;
  const behind = line.text.slice(first?.end);
  const next = lines[index + 1]?.role;
  // "Every day: calf raises 3x15"
  const isDaily =
    readWeekdays(first?.text ?? '').length === ALL_DAYS.length &&
    /^\s*:/.test(behind) &&
    hasTag(line, 'exercise');
  // A step speaks against a day, unless a colon and then sets follow the weekday; the sets are
  // then the work and the step only an addition.
  const isHead =
    line.role === 'rule' &&
    first?.tag === 'day' &&
    (readWeekdays(first.text).length === 1 || isDaily) &&
    /^\W*(?:(?:on|los|el)\s+)?$/iu.test(line.text.slice(0, first.start)) &&
    !hasTag(line, 'rest', 'week') &&
    // "Thurs: 20 min tempo, add 5 min each week"
    (!hasTag(line, 'step') ||
      (/^\s*:/.test(behind) && line.marks[1] !== undefined && SETS.includes(line.marks[1].tag)));
  const isTold =
    /^\s*(?:[:–-]|(?:are|is|son|es)\s)/iu.test(behind) && hasTag(line, 'distance', 'time', 'sets');
  // "Mondays and Wednesdays 30 min easy" above Friday, and not above what takes so long
  const isWhole =
    line.role === 'rule' &&
    first?.tag === 'day' &&
    readWeekdays(first.text).length > 1 &&
    line.marks.slice(1).every(({ tag }) => tag === 'time' || tag === 'distance' || tag === 'note') &&
    hasTag(line, 'time', 'distance') &&
    hasTag(line, 'note') &&
    (next === 'day' || next === 'week');
  // A colon at the end opens a day only right above a week or work line.
  const isAbove = /:\s*$/.test(behind) && (next === 'week' || next === 'work');
  // Several weekdays with a time or distance and a note open a day only above another day or week.
  // One weekday needs its work in the line or below it.
  return isWhole || (isHead && (isTold || isAbove)) ? { ...line, role: 'day' } : line;
}
