/*
 * Retags, joins, drops and adds the marks of one line so that its times, rests and counts stand as
 * they are meant. Each function takes the line that the one before returned, and leaves the marks
 * alone where its conditions fail. The order matters: workFirst turns a rest into a time before
 * countWithin looks for exactly two times, and sets that countWithin finds keep countRepeats and
 * doAgain from counting once more.
 */
import { hasTag, listTexts } from '../../../marks/MarkedLine.ts';
import { AIMS, type Mark, SETS } from '../../../marks/tags.ts';
import { readTimes } from '../../../values/readAmounts.ts';
import type { PlanLine } from '../../Fact.ts';

/** A line with its times and rests as they are meant. */
export const mendRest = (line: PlanLine): PlanLine =>
  [
    restBetween,
    keepCondition,
    tellHowLong,
    workFirst,
    countWithin,
    countRepeats,
    goRound,
    doAgain,
    restBehindNamed,
    joinFirst,
    restInSameUnit,
  ].reduce((mended, mend) => mend(mended), line);

/**
 * Anchored at both ends, so the whole line must be one number or word, perhaps a unit, and then
 * the word for rest: "20 sec rest" or "a minute off", but not "rest 20 sec".
 */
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
  // Without such a note `at` is -1 and `next` is the first mark, so nothing here may be used
  // before the check for a missing note.
  const [before, note, next] = [line.marks[at - 1], line.marks[at], line.marks[at + 1]];
  if (!note || !['work', 'more', 'rule'].includes(line.role)) return line;
  const isNear = (one: Mark, other: Mark) => /^[\s(]*$/.test(line.text.slice(one.end, other.start));
  // In "rest 3 min, 5 if it was a grinder" the 5 stands bare right before the condition and an
  // earlier rest already tells the amount, so the 5 belongs to the note.
  const isAhead =
    before !== undefined &&
    (SETS.includes(before.tag) || before.tag === 'rest') &&
    /^\d+$/.test(before.text) &&
    isNear(before, note) &&
    line.marks.slice(0, at - 1).some(({ tag }) => tag === 'rest');
  // "Use the 16, if it gets ugly go down to the 12"
  const isLighter = next?.tag === 'load' && TO.test(line.text.slice(note.end, next.start));
  // In "10 burpees, if that's too many do 8" the 10 came first, so the 8 is only what to do
  // instead. In a rule only a load behind "to" is taken in.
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
  // Marks wholly inside the widened note go, or the 8 would remain as a second amount beside the
  // 10.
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

/** "10 min: 2x10 squats, 2x10 lunges" has a heading. */
const isHeading = ({ text, marks }: PlanLine, { tag, end }: Mark): boolean =>
  tag === 'time' && /^\s*:/.test(text.slice(end)) && marks.filter((mark) => mark.tag === 'sets').length > 1;

/** "2 km (about 10 min)" says it twice. */
const ABOUT = /\(\s*(?:about|approx\p{L}*\.?|roughly|un[oa]s|aprox\p{L}*\.?|~)\s*$/iu;

/** "Takes 5 minutes" is how long all of it is, and "curls 3x10, 15 min bike" ends with a ride. */
function tellHowLong(line: PlanLine): PlanLine {
  // Only the clause around the time is searched, up to the nearest comma, semicolon or full stop
  // on either side, so "takes" elsewhere in the line doesn't claim it.
  const isOfAll = ({ tag, start, end }: Mark) =>
    tag === 'time' &&
    OF_SESSION.test(
      (/[^,;.]*$/.exec(line.text.slice(0, start))?.[0] ?? '') +
        (/^[^,;.]*/.exec(line.text.slice(end))?.[0] ?? ''),
    );
  const hasWay = listTexts(line, 'distance').some((way) => /\d\s*(?:km?|m|miles?)(?!\p{L})/iu.test(way));
  const others = line.marks
    .filter((mark, index) => !isOfAll(mark) && !(index === 0 && isHeading(line, mark)))
    .map((mark) =>
      mark.tag === 'time' && hasWay && ABOUT.test(line.text.slice(0, mark.start))
        ? { ...mark, tag: 'note' as const }
        : mark,
    );
  // A dropped time ends the work here, before clocks are looked at. A line left with no marks
  // becomes talk.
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

/** "90 s for the first 3 and 1 min for the last 2" names no week, and "the last exercise of each day" no day. */
const joinFirst = (line: PlanLine): PlanLine => ({
  ...line,
  marks: hasTag(line, 'rest')
    ? line.marks.reduce<Mark[]>((marks, mark) => {
        const before = marks.at(-1);
        const isOne =
          (before?.tag === 'week' || before?.tag === 'day') &&
          /^(?:(?:the|el)\s+)?(?:first|last|primer|[uú]ltimo)$/iu.test(before.text) &&
          mark.tag === 'of' &&
          /^(?:\d$|exercise|lift|ejercicio)/i.test(mark.text);
        // "first" marked as a week and "3" marked as `of` become one `of` mark "first 3", which
        // reaches back to where "first" starts.
        return isOne
          ? [
              ...marks.slice(0, -1),
              { ...mark, start: before.start, text: line.text.slice(before.start, mark.end) },
            ]
          : [...marks, mark];
      }, [])
    : line.marks,
});

const ON = /^\s*(?:s|secs?)?\s*on(?!\p{L})/iu;

/** "4 min of ropes, 20 on, 10 off" goes eight times. */
function countWithin(line: PlanLine): PlanLine {
  const [whole, on, ...others] = line.marks.filter(({ tag }) => tag === 'time');
  const off = line.marks.find(({ tag }) => tag === 'rest');
  if (
    !whole ||
    !on ||
    !off ||
    others.length > 0 ||
    !ON.test(line.text.slice(on.end)) ||
    hasTag(line, 'sets', 'rounds')
  )
    return line;
  // A bare number counts as seconds, as in "20 on", and a text that yields no time counts as 0.
  const toSeconds = ({ text }: Mark) => readTimes(/^\d+$/.test(text) ? `${text} s` : text)[0] ?? 0;
  // Four minutes with 20 on and 10 off give 240 / 30 = 8. With 15 off it is no whole number and
  // the line stays as it is; dividing by 0 gives Infinity or NaN, which fail the same check.
  const count = toSeconds(whole) / (toSeconds(on) + toSeconds(off));
  return Number.isInteger(count) && count > 1
    ? {
        ...line,
        marks: line.marks.map((mark) =>
          mark === whole
            ? { ...mark, tag: 'sets', text: String(count) }
            : mark === on
              ? { ...mark, text: `${toSeconds(on)} s` }
              : mark,
        ),
      }
    : line;
}

/** "Bike 20 s fast, 10 s off x8" and "25 m sled push x2" do it as often. */
function countRepeats(line: PlanLine): PlanLine {
  const isTimed =
    hasTag(line, 'time', 'distance') && !hasTag(line, 'sets') && listTexts(line, 'exercise').length > 0;
  // The count must follow an x and have a rest or distance before it. `before` holds the marks as
  // they came in, so behind any reps no later count becomes sets.
  const isCount = ({ tag, text, start }: Mark, before: readonly Mark[]) =>
    (tag === 'reps' || tag === 'rounds') &&
    /^\d+$/.test(text) &&
    /[x×]\s*$/i.test(line.text.slice(0, start)) &&
    before.some((mark) => mark.tag === 'rest' || mark.tag === 'distance') &&
    !before.some((mark) => mark.tag === 'reps');
  return isTimed
    ? {
        ...line,
        marks: line.marks.map((mark, index, all) =>
          isCount(mark, all.slice(0, index)) ? { ...mark, tag: 'sets' } : mark,
        ),
      }
    : line;
}

const AGAIN =
  /(?<!\p{L})(?:(?:do|repeat)\s+(?:it|that)\s+(?:once\s+more|again)|(?:lo\s+)?(?:repites|haces\s+otra\s+vez))\W*$/iu;
const ANOTHER = /(?<!\p{L})(?:another|otr[oa]s?)\s+$/iu;

const ALL_AGAIN =
  /(?<!\p{L})(?:(?:whole\s+(?:thing|lot)|everything|all(?:\s+of\s+(?:it|that))?|lot)\s+(?:over\s+)?again|todo\s+(?:otra\s+vez|de\s+nuevo)|otra\s+vez\s+todo)\W*$/iu;

/** "Then the whole thing again" */
function goRound(line: PlanLine): PlanLine {
  const { 0: text, index: start } = ALL_AGAIN.exec(line.text) ?? { 0: '', index: 0 };
  return text && line.role !== 'talk' && line.marks.length === 0
    ? { ...line, role: 'part', marks: [{ tag: 'rounds', text, start, end: start + text.length }] }
    : line;
}

/** "500 m hard, rest 3 min, do it again" and "15, rest 30 s, another 15" are two sets. */
function doAgain(line: PlanLine): PlanLine {
  const again = AGAIN.exec(line.text);
  const marks = line.marks.map((mark, index): Mark =>
    mark.tag === 'rest' &&
    index > 0 &&
    /^\d+$/.test(mark.text) &&
    ANOTHER.test(line.text.slice(0, mark.start))
      ? { ...mark, tag: 'reps' }
      : mark,
  );
  // Looks at the marks as they came in, so a rest that has just become reps above still counts as
  // a rest here.
  const isOne = listTexts(line, 'exercise').length === 1 && hasTag(line, 'rest') && hasTag(line, ...AIMS);
  if (!again || line.role !== 'work' || !isOne || hasTag(line, 'sets', 'rounds')) return { ...line, marks };
  const [text, start] = [again[0], again.index];
  return { ...line, marks: [...marks, { tag: 'sets', text: '2', start, end: start + text.length }] };
}

/**
 * Has to end right at the exercise. In "1 min after the pushdowns" the mark before the name is the
 * rest, so this "pushdowns" goes and the earlier one stays.
 */
const AFTER = /(?<!\p{L})(?:after|tras|despu[eé]s\s+de)\s+(?:(?:the|las|los|el|la)\s+)?$/iu;

/** "3x15 pushdowns (1 min after the pushdowns)" names them twice. */
const restBehindNamed = (line: PlanLine): PlanLine =>
  line.role === 'work'
    ? {
        ...line,
        marks: line.marks.filter(
          ({ tag, start }, index, all) =>
            tag !== 'exercise' ||
            all[index - 1]?.tag !== 'rest' ||
            !AFTER.test(line.text.slice(all[index - 1]?.end, start)),
        ),
      }
    : line;

/**
 * No "rest", full stop or semicolon may stand between the verb and "for", so "do 3 sets, rest for"
 * isn't taken as work.
 */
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

/** "2 min, on the squat 3" says its unit once. */
function restInSameUnit(line: PlanLine): PlanLine {
  const last = line.marks.at(-1);
  const [said = '', count = ''] =
    (last?.tag === 'exercise' && /^\s*:?\s*(\d)\W*$/.exec(line.text.slice(last.end))) || [];
  if (!last || !count || !hasTag(line, 'rest') || hasTag(line, ...SETS)) return line;
  // `said` begins where the exercise ends, so the digit's place in it leads to its place in the
  // line. The pattern takes a single digit, hence the length of 1.
  const start = last.end + said.indexOf(count);
  return { ...line, marks: [...line.marks, { tag: 'rest', text: `${count} min`, start, end: start + 1 }] };
}
