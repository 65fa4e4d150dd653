/*
 * Corrects the marks of one line by reading the words beside them in its text. One pass takes out
 * exercises named only as what is replaced. The other lets a bare number take in its unit, adds
 * the amount told of a day, and then trims marks that overlap. Marks have to come in text order,
 * because overlaps are looked for between neighbours alone.
 */
import type { Mark, MarkedLine } from './tags.ts';

const IS_SO =
  /^\s*(?:is|are|goes\s+(?:up\s+|down\s+)?to|becomes|will\s+be|es|son|ser[aá]n?|sube\s+a|pasa\s+a|:)\s+(\d+(?:[.,]\d+)?\s*(km?|miles?|mi|min(?:ut[eo]s?|s)?|h(?:ours?|oras?)?))(?!\p{L})/iu;
const UNIT = /^\s*(?:segundos?|segs?|seconds?|secs?|minutos?|minutes?|mins?)(?!\p{L})/iu;

const INSTEAD = /(?:instead\s+of|rather\s+than|en\s+(?:vez|lugar)\s+de)\s+(?:the\s+|la\s+|el\s+)?$/i;

/** "Friday: deadlift 3x5 instead of squats" has no squats. */
export function leaveOut(line: MarkedLine): MarkedLine {
  const { role, text, marks } = line;
  if (!['work', 'day'].includes(role) || marks.some(({ tag }) => tag === 'same' || tag === 'step'))
    return line;
  const isOut = ({ tag, start }: Mark) => tag === 'exercise' && INSTEAD.test(text.slice(0, start));
  return { ...line, marks: marks.filter((mark) => !isOut(mark)) };
}

/** "But Sunday is 14 km" tells how far, and "30" in front of "segundos" how long. */
export function findAmounts(line: MarkedLine): MarkedLine {
  const { role, text } = line;
  if (role === 'talk' || role === 'title') return line;
  const marks = line.marks.flatMap((mark): Mark[] => {
    const behind = text.slice(mark.end);
    const isFree = (end: number) => line.marks.every(({ start }) => start < mark.end || start >= end);
    const [unit = ''] = (mark.tag === 'time' && /^\d+$/.test(mark.text) && UNIT.exec(behind)) || [];
    if (unit) return [{ ...mark, text: mark.text + unit, end: mark.end + unit.length }];
    const [all = '', amount = '', measure = ''] = (mark.tag === 'day' && IS_SO.exec(behind)) || [];
    const end = mark.end + all.length;
    if (!amount || !isFree(end)) return [mark];
    // The end anchor tells miles from minutes: "mi" and "miles" give a distance, while "min" and
    // "minutes" fall through to time.
    const tag = /^(?:k|mi(?:les?)?$)/i.test(measure) ? 'distance' : 'time';
    return [mark, { tag, text: amount, start: end - amount.length, end }];
  });
  // "Segundos bajando" behind them begins with the unit.
  return {
    ...line,
    marks: marks.flatMap((mark, index): Mark[] => {
      const before = marks[index - 1];
      // In "30 segundos bajando" the time has grown to end at 11 and a note "segundos bajando"
      // starts at 3, so 8 letters are cut and "bajando" stays, from 12 to 19. A mark with nothing
      // left is dropped.
      const over = before ? before.end - mark.start : 0;
      if (over <= 0) return [mark];
      const left = mark.text.slice(over).trim();
      return left ? [{ ...mark, text: left, start: mark.end - left.length }] : [];
    }),
  };
}
