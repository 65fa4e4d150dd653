/*
 * Settles which lines of a marked text open a day, are said of a week or day, or are plain work,
 * by rewriting their roles and marks. Each line is first mended alone by a chain of repairs; only
 * then are the lines read beside each other, since a line's neighbours decide what it can be.
 * Lines and marks are copied here and not changed in place, and the steps run in a fixed order
 * because later ones test the roles that earlier ones set.
 */
import { WEEKDAY } from '../tables/cellWords.ts';
import { findPlanned } from './findPlanned.ts';
import { hearRun, hearTalk } from './hearTalk.ts';
import { hasTag } from './MarkedLine.ts';
import { DAY_REPAIRS } from './repairDays.ts';
import { countDays, countWeeks, openBlocks, WEEK_REPAIRS } from './repairWeeks.ts';
import { AIMS, type Mark, type MarkedLine, type Tag } from './tags.ts';

/**
 * Tested against the text before a mark, so its reach ends at a full stop, comma or semicolon: in
 * "until it stalls, Friday" the day is kept.
 */
const UNTIL = /(?<!\p{L})(?:until|till?|hasta\s+que)\s[^.,;]*$/iu;
/**
 * "Después de" and "antes de" are left out, as they place something in time and don't tell whose
 * it is.
 */
const OF = /(?<!\p{L})(?<!despu[eé]s\s)(?<!antes\s)(?:of|de)\s+$/iu;
const EACH_DAY = /^\W*(?:each|every|cada)\s+(?:day|d[ií]a)\W*$/iu;
const ENDS_IN_EACH = /\s+(?:every|cada)$/iu;
const LAST_WEEK = /^\W*(?:the\s+|la\s+)?(?:final|last|[uú]ltima)\s+(?:week|semana)\W*$/iu;
/**
 * Begins at three weeks, so "every 2 weeks" stays a mark of how often.
 */
const EVERY_FEW =
  /^\W*(?:every|each|cada)\s+(?:[3-8](?:th)?|three|four|five|six|tres|cuatro|cinco|seis)\s+(?:weeks?|semanas?)\W*$/iu;
const isLighter = ({ tag, text }: Mark) => tag === 'step' && /de-?load|descarga|light|easy|suave/i.test(text);
const AND_SO_ON = /^\W*(?:and\s+so\s+on|y\s+as[ií]\s+sucesivamente)/iu;

/** "Until Fridays stall" and "the main lift of each day" name no day on which something is done. */
function dropAside(line: MarkedLine): MarkedLine {
  const { role, text, marks } = line;
  if (role !== 'rule') return line;
  const kept = marks.filter(({ tag, text: said, start }) => {
    const before = text.slice(0, start);
    return tag !== 'day' || !(UNTIL.test(before) || (OF.test(before) && EACH_DAY.test(said)));
  });
  // The first case that fits wins. Neighbours are read from the kept marks as they were before
  // this pass, which the last two cases rely on.
  return {
    ...line,
    marks: kept.map((mark, index): Mark => {
      const [before, next] = [kept[index - 1], kept[index + 1]];
      if (mark.tag === 'often' && LAST_WEEK.test(mark.text)) return { ...mark, tag: 'week' };
      // "Every 4 weeks a deload"
      if (mark.tag === 'often' && EVERY_FEW.test(mark.text) && kept.some(isLighter))
        return { ...mark, tag: 'week' };
      // "Next week, and so on"
      if (mark.tag === 'often' && AND_SO_ON.test(text.slice(mark.end)))
        return { ...mark, text: 'every week' };
      // "On Saturday every other week"
      const [each = ''] = (mark.tag === 'day' && next?.tag === 'often' && ENDS_IN_EACH.exec(mark.text)) || [];
      // "Saturday every" gives up its last 6 characters, and the mark's end moves back by as many.
      if (each) return { ...mark, end: mark.end - each.length, text: mark.text.slice(0, -each.length) };
      // The other half of the same split: it still sees "Saturday every" unshortened, so "other
      // week" becomes "every other week".
      const [left = ''] =
        (mark.tag === 'often' && before?.tag === 'day' && ENDS_IN_EACH.exec(before.text)) || [];
      return left ? { ...mark, text: `${left.trim()} ${mark.text}` } : mark;
    }),
  };
}

/**
 * Each repair gets what the one before it returned, so the order counts.
 */
const REPAIRS = [...WEEK_REPAIRS, dropAside, ...DAY_REPAIRS];

const HEADED = new RegExp(String.raw`^\W*${WEEKDAY}\s*[:–-]`, 'iu');
const SEVERAL_DAYS = new RegExp(
  String.raw`^\W*${WEEKDAY}\s*(?:[,/&+–-]|and|to|y|a)\s*(?:los\s+)?${WEEKDAY}`,
  'iu',
);
const IS_OF_LIFT: ReadonlySet<Tag> = new Set(['best', 'note', 'day']);
const NUMBERED_DAY = /^\W*(?:day|d[ií]a|session|sesi[oó]n)\s*\d/iu;

/** "Squat (max 120) - Monday" and "bench (max 90) - Wednesday" name the lifts of two days. */
function openLiftDays<Line extends MarkedLine>(lines: readonly Line[]): readonly Line[] {
  // "Squat (max 120) - Monday" is marked exercise, best, day. A first mark with another tag will
  // do if a best follows it.
  const isLiftOfDay = ({ role, marks }: Line) =>
    ['work', 'rule', 'title'].includes(role) &&
    marks.length > 1 &&
    (marks[0]?.tag === 'exercise' || marks[1]?.tag === 'best') &&
    marks.at(-1)?.tag === 'day' &&
    marks.every(({ tag }, index) => index === 0 || IS_OF_LIFT.has(tag));
  // One such line alone proves nothing, so at least two are needed before any of them opens a day.
  if (lines.filter(isLiftOfDay).length < 2) return lines;
  return lines.map((line) =>
    isLiftOfDay(line)
      ? {
          ...line,
          role: 'day',
          marks: line.marks.map((mark, at) => (at === 0 ? { ...mark, tag: 'exercise' } : mark)),
        }
      : line,
  );
}

const isDay = ({ role }: MarkedLine) => role === 'day';

/** What a line is beside those above and below it. */
function readPlace<Line extends MarkedLine & { isApart: boolean }>(
  line: Line,
  index: number,
  lines: readonly Line[],
): Line {
  const { role, text, marks, isApart } = line;
  // "Sat: 2 h, 15 min more each week" among other days
  if (role === 'rule' && HEADED.test(text) && hasTag(line, ...AIMS))
    return lines.some((one) => isDay(one) && HEADED.test(one.text)) ? { ...line, role: 'day' } : line;
  // Without the check of the length, a line with no marks would count as all days.
  const areDays = marks.length > 0 && marks.every(({ tag }) => tag === 'day');
  // "Mon, Wed and Fri do this:" beside other days
  const isAbove = ['work', 'part', 'more'].includes(lines[index + 1]?.role ?? '');
  if (role === 'rule' && areDays && isAbove && /:\s*$/.test(text) && lines.some(isDay))
    return { ...line, role: 'day' };
  // "Mon to Fri" below "Day 1" to "Day 5"
  const isNumbered = (one: Line) => isDay(one) && one.marks.some((mark) => NUMBERED_DAY.test(mark.text));
  // Only numbered days further up count; the weekdays then tell when those are done and open no
  // day of their own.
  if (role === 'day' && areDays && SEVERAL_DAYS.test(text) && lines.slice(0, index).some(isNumbered))
    return { ...line, role: 'rule' };
  // "Lunges 3x8, rows 3x10, same again" below "Fri"
  const above = lines[index - 1];
  // The line above must be a bare head, with nothing but days or titles marked, and this one must
  // bring both an exercise and sets but no day, title, number or week.
  const isBelowHead =
    role === 'day' &&
    !isApart &&
    above?.role === 'day' &&
    above.marks.every(({ tag }) => tag === 'day' || tag === 'title') &&
    hasTag(line, 'exercise') &&
    hasTag(line, 'sets') &&
    !hasTag(line, 'day', 'title', 'number', 'week');
  if (!isBelowHead) return line;
  const toNote = (mark: Mark): Mark => (mark.tag === 'same' ? { ...mark, tag: 'note' } : mark);
  return { ...line, role: 'work', marks: marks.map(toNote) };
}

/** Which week or day a line is about, where its words or its neighbours leave no doubt. */
export function repairPlaces<Line extends MarkedLine & { isApart: boolean }>(
  found: readonly Line[],
): readonly Line[] {
  // The repairs' result is spread over the line, so fields they don't know, such as isApart, stay.
  const lines = found.map((line) => ({
    ...line,
    ...REPAIRS.reduce<MarkedLine>((held, repair) => repair(held), line),
  }));
  // This looks for days before openLiftDays runs, so days found only there don't lead to hearRun.
  const heard = lines.some(isDay) ? lines.map(hearRun) : lines;
  const placed = findPlanned(countDays(openBlocks(openLiftDays(heard))));
  // The array handed to readPlace holds the roles from before this pass, so a line changed here
  // doesn't sway the next one.
  return hearTalk(countWeeks(placed.map(readPlace)));
}
