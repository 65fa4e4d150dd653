import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import { type Mark, SETS } from '../../marks/tags.ts';
import type { PlanLine } from '../Fact.ts';

/** A line with its times and rests as they are meant. */
export const mendRest = (line: PlanLine): PlanLine =>
  [restBetween, keepCondition, tellHowLong, workFirst, countRepeats].reduce(
    (mended, mend) => mend(mended),
    line,
  );

const ONLY_REST = /^\W*(?:\d+|\p{L}+)\s*\p{L}*\.?\s+(?:of\s+|de\s+)?(?:rest|off|break|descanso|pausa)\W*$/iu;

/** "20 sec rest" between two stations is nothing to do. */
function restBetween(line: PlanLine): PlanLine {
  const [time, ...others] = line.marks;
  const isRest = time?.tag === 'time' && others.length === 0 && ONLY_REST.test(line.text);
  return isRest ? { ...line, marks: [{ ...time, tag: 'rest' }] } : line;
}

const TO = /^\s*(?:to|a)\s+(?:(?:the|las?|los|el)\s+)?$/iu;
const IF = /^\W*(?:if|si|when|cuando|unless)(?!\p{L})/iu;

/** "10 burpees, if that's too many do 8" and "rest 3 min, 5 if it was a grinder" tell one amount, and a word on it. */
function keepCondition(line: PlanLine): PlanLine {
  const at = line.marks.findIndex(({ tag, text }) => tag === 'note' && IF.test(text));
  const [before, note, next] = [line.marks[at - 1], line.marks[at], line.marks[at + 1]];
  if (!note || !['work', 'more', 'rule'].includes(line.role)) return line;
  const isNear = (one: Mark, other: Mark) => /^[\s(]*$/.test(line.text.slice(one.end, other.start));
  const isAhead =
    before !== undefined &&
    (SETS.includes(before.tag) || before.tag === 'rest') &&
    /^\d+$/.test(before.text) &&
    isNear(before, note) &&
    line.marks.slice(0, at - 1).some(({ tag }) => tag === 'rest');
  // "Use the 16, if it gets ugly go down to the 12"
  const isLighter = next?.tag === 'load' && TO.test(line.text.slice(note.end, next.start));
  const isBehind =
    isLighter ||
    (next !== undefined &&
      line.role !== 'rule' &&
      SETS.includes(next.tag) &&
      isNear(note, next) &&
      line.marks.slice(0, at).some(({ tag }) => SETS.includes(tag)));
  if (!isAhead && !isBehind) return line;
  const [start, end] = [isAhead ? before.start : note.start, isBehind ? next.end : note.end];
  const whole: Mark = { tag: 'note', text: line.text.slice(start, end), start, end };
  return {
    ...line,
    marks: line.marks.flatMap((mark) =>
      mark === note ? whole : mark.start >= start && mark.end <= end ? [] : mark,
    ),
  };
}

const OF_SESSION =
  /(?<!\p{L})(?:takes?|took|you['’]?(?:re|ll\s+be)\s+(?:done|finished)|tard(?:as?|o|amos|ar[aá]s)|dura|lo\s+tienes)(?!\p{L})/iu;
const BARE_TIME = /^\W*\d+[\s-]*(?:min|s)\p{L}*\W*$/iu;

/** "Two laps (about 10 min)" says it twice. */
const ABOUT = /\(\s*(?:about|approx\p{L}*\.?|roughly|un[oa]s|aprox\p{L}*\.?|~)\s*$/iu;

/** "Takes 5 minutes" is how long all of it is, and "curls 3x10, 15 min bike" ends with a ride. */
function tellHowLong(line: PlanLine): PlanLine {
  const isOfAll = ({ tag, start, end }: Mark) =>
    tag === 'time' &&
    OF_SESSION.test(
      (/[^,;.]*$/.exec(line.text.slice(0, start))?.[0] ?? '') +
        (/^[^,;.]*/.exec(line.text.slice(end))?.[0] ?? ''),
    );
  const others = line.marks
    .filter((mark) => !isOfAll(mark))
    .map((mark) =>
      mark.tag === 'time' && ABOUT.test(line.text.slice(0, mark.start))
        ? { ...mark, tag: 'note' as const }
        : mark,
    );
  if (others.length < line.marks.length)
    return { ...line, marks: others, ...(others.length === 0 && { role: 'talk' }) };
  const isPlain = ({ tag, text }: Mark) => tag === 'clock' && BARE_TIME.test(text);
  return {
    ...line,
    marks:
      line.role === 'work' && hasTag(line, 'sets')
        ? others.map((mark) => (isPlain(mark) ? { ...mark, tag: 'time' } : mark))
        : others,
  };
}

/** "Bike 20 s fast, 10 s off x8" does it eight times. */
function countRepeats(line: PlanLine): PlanLine {
  const isTimed = hasTag(line, 'time') && !hasTag(line, 'sets') && listTexts(line, 'exercise').length === 1;
  const isCount = ({ tag, text, start }: Mark, before: readonly Mark[]) =>
    (tag === 'reps' || tag === 'rounds') &&
    /^\d+$/.test(text) &&
    /[x×]\s*$/i.test(line.text.slice(0, start)) &&
    before.some((mark) => mark.tag === 'rest');
  return isTimed
    ? {
        ...line,
        marks: line.marks.map((mark, index, all) =>
          isCount(mark, all.slice(0, index)) ? { ...mark, tag: 'sets' } : mark,
        ),
      }
    : line;
}

const WORKS = /(?<!\p{L})(?:do|work)(?!\p{L})(?:(?!rest)[^.;])*\sfor\s+$/iu;

/** "Do each move for 40 s, rest for 20 s" and "10 s on, 2 min rest" rest once. */
const workFirst = (line: PlanLine): PlanLine => ({
  ...line,
  marks: line.marks.map((mark, index, all) =>
    mark.tag === 'rest' &&
    all[index + 1]?.tag === 'rest' &&
    (WORKS.test(line.text.slice(0, mark.start)) || /^\s*on(?!\p{L})/iu.test(line.text.slice(mark.end)))
      ? { ...mark, tag: 'time' }
      : mark,
  ),
});
