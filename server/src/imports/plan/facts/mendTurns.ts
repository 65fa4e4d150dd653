import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import { type Mark, SETS, type Tag } from '../../marks/tags.ts';
import type { PlanLine } from '../Fact.ts';
import { isOfRests } from './readRests.ts';

/** Lines that tell how things are done in turn, with the marks that they are meant by. */
export const mendTurns = (lines: readonly PlanLine[]): PlanLine[] =>
  lines
    .map(mendTurn)
    .map(workToday)
    .map(callComplex)
    .map(numberFirst)
    .map(countRounds)
    .map(countTimed)
    .map(countSets)
    .map(tellLength)
    .map(lastByWeek)
    .map((line, index, all) =>
      goesOn(line) || tellsAbove(line, all[index - 1]) ? { ...line, role: 'more' } : line,
    );

/** What one line means by itself. */
const mendTurn = (line: PlanLine): PlanLine =>
  [restBetween, partOfPeople, keepCondition, tellHowLong, workFirst, countRepeats, goThrough].reduce(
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

const OF_PEOPLE =
  /(?<!\p{L})(?:(?:one|other|partner|un[oa]|otr[oa])\s+(?:\p{L}+\s+)?(?:works?|rests?|goes|trabaja|descansa)|i\s+go|you\s+go|partners?|parejas?)(?!\p{L})/iu;

/** "One works, one rests" is said of two people, and not of two exercises. */
const partOfPeople = (line: PlanLine): PlanLine => ({
  ...line,
  marks: line.marks.map((mark) =>
    mark.tag === 'turn' && OF_PEOPLE.test(mark.text) ? { ...mark, tag: 'note' } : mark,
  ),
});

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

const OF_OTHERS: readonly Tag[] = ['often', 'week', 'day', 'step', 'same', 'of'];

/** Where there is only today, "warm up for 5 minutes, then do 4 sets of 8 squats" is no rule for other days. */
const workToday = (line: PlanLine, _index: number, lines: readonly PlanLine[]): PlanLine =>
  line.role === 'rule' &&
  hasTag(line, 'exercise') &&
  hasTag(line, 'sets') &&
  hasTag(line, 'reps') &&
  !hasTag(line, ...OF_OTHERS) &&
  lines.every(({ role }) => role !== 'day' && role !== 'week')
    ? { ...line, role: 'work' }
    : line;

const OF_SESSION =
  /(?<!\p{L})(?:takes?|you['’]?(?:re|ll\s+be)\s+(?:done|finished)|tard\p{L}+|dura|lo\s+tienes)(?!\p{L})/iu;
const WITH_CLOCK = /(?<!\p{L})(?:e\d?mom|amrap)(?!\p{L})/iu;
const BARE_TIME = /^\W*\d+[\s-]*(?:min|s)\p{L}*\W*$/iu;

/** "Takes 5 minutes" is how long all of it is, and "curls 3x10, 15 min bike" ends with a ride. */
function tellHowLong(line: PlanLine): PlanLine {
  const isOfAll = ({ tag, start, end }: Mark) =>
    tag === 'time' &&
    OF_SESSION.test(
      (/[^,;.]*$/.exec(line.text.slice(0, start))?.[0] ?? '') +
        (/^[^,;.]*/.exec(line.text.slice(end))?.[0] ?? ''),
    );
  const others = line.marks.filter((mark) => !isOfAll(mark));
  if (others.length < line.marks.length)
    return { ...line, marks: others, ...(others.length === 0 && { role: 'talk' }) };
  const isPlain = ({ tag, text }: Mark) => tag === 'clock' && BARE_TIME.test(text);
  return line.role === 'work' && hasTag(line, 'sets')
    ? { ...line, marks: line.marks.map((mark) => (isPlain(mark) ? { ...mark, tag: 'time' } : mark)) }
    : line;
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

const ROUNDS = /(?<!\p{L})(?:rounds?|vueltas?|rondas?|laps|times\s+(?:through|round))\W*$/iu;
const THROUGH =
  /(?<!\p{L})(?:go|run|work|get|do|repeat|haz|haces|repite)\s+(?:through\s+)?(?:(?:all|everything)(?:\s+of)?\s*)?(?:it|that|this|them|these|the\s+(?:lot|circuit|list|whole\s+\p{L}+)|todo(?:\s+esto)?)?\s+(?:all\s+)?$/iu;

const ONCE_A_DAY = /^\W*(?:every|each|cada)\s+(?:morning|day|evening|night|mañana|d[ií]a|noche)\W*$/iu;

/** "Three rounds, every other day" and "go through that twice, every morning" tell how often all of it is done, and when. */
function goThrough(line: PlanLine): PlanLine {
  const areSeveral = listTexts(line, 'exercise').length > 1;
  const isOfAll = ({ tag, text, start }: Mark) =>
    tag === 'often'
      ? ROUNDS.test(text) || (TWICE.test(text) && THROUGH.test(line.text.slice(0, start)))
      : tag === 'sets' && areSeveral && ROUNDS.test(text);
  return {
    ...line,
    marks: line.marks.map((mark): Mark => {
      if (mark.tag === 'clock' && ONCE_A_DAY.test(mark.text)) return { ...mark, tag: 'day' };
      return isOfAll(mark) ? { ...mark, tag: 'rounds' } : mark;
    }),
  };
}
const TWICE = /^(?:twice|\p{L}+\s+times|dos\s+veces|tres\s+veces)$/iu;

/** "A. Squat 3x5" above "B1. Dips" begins no day. */
function numberFirst(line: PlanLine, index: number, lines: readonly PlanLine[]): PlanLine {
  const [first, next] = line.marks;
  const isNumber =
    line.role === 'day' &&
    first?.tag === 'title' &&
    /^A\d?$/.test(first.text) &&
    next?.tag === 'exercise' &&
    hasTag(line, ...SETS) &&
    lines[index + 1]?.marks[0]?.tag === 'number';
  return isNumber
    ? { ...line, role: 'work', marks: [{ ...first, tag: 'number' }, ...line.marks.slice(1)] }
    : line;
}

/** "Snatch complex: 1 pull + 1 snatch" is what its lifts are called together. */
function callComplex(line: PlanLine): PlanLine {
  const [name, ...others] = line.marks.filter(({ tag }) => tag === 'exercise');
  const isComplex =
    name &&
    others.length > 1 &&
    /complex|complejo/i.test(name.text) &&
    /^\s*:/.test(line.text.slice(name.end));
  const toTurn = (mark: Mark): Mark => (mark === name ? { ...mark, tag: 'turn' } : mark);
  return isComplex ? { ...line, marks: line.marks.map(toTurn) } : line;
}

const ROUND = /(?<!\p{L})(?:rounds?|vueltas?|rondas?)(?!\p{L})/iu;
const TIMES = /^\W*(?:x\s*\d+|\d+\s*x)\W*$/i;

/** "That's one round, do four of them", and "x3" behind "five exercises, 1 min rest" */
function countRounds(line: PlanLine, index: number, lines: readonly PlanLine[]): PlanLine {
  const before = lines[index - 1];
  const isOfPart =
    line.role === 'part' && !hasTag(line, 'rounds', 'exercise', 'turn', 'reps') && ROUND.test(line.text);
  const isAgain = TIMES.test(line.text) && before !== undefined && isOfRests(before);
  const toRounds = (mark: Mark): Mark => (mark.tag === 'sets' ? { ...mark, tag: 'rounds' } : mark);
  return isOfPart || isAgain ? { ...line, role: 'part', marks: line.marks.map(toRounds) } : line;
}

/** "EMOM: 10 swings" and below it "week 1: 8 min, week 2: 10 min" tell how long it goes on. */
function lastByWeek(line: PlanLine, index: number, lines: readonly PlanLine[]): PlanLine {
  const [time, ...others] = line.marks.filter(({ tag }) => tag !== 'week');
  if (line.role !== 'week' || time?.tag !== 'time' || others.length > 0) return line;
  const at = lines.slice(0, index).findLastIndex((one) => hasTag(one, 'clock'));
  const [clock] = WITH_CLOCK.exec(lines[at]?.marks.find(({ tag }) => tag === 'clock')?.text ?? '') ?? [];
  const areTold = lines.slice(at, index).every((one) => !hasTag(one, 'exercise') || hasTag(one, ...SETS));
  const toClock = (mark: Mark): Mark =>
    mark === time ? { ...mark, tag: 'clock', text: `${clock} ${mark.text}` } : mark;
  return clock && areTold ? { ...line, marks: line.marks.map(toClock) } : line;
}

const TIMED =
  /\d[\s-]*(?:min|sec|seg|s)\p{L}*\s+(?:rounds|rondas|asaltos)(?!\p{L})|(?:rounds|rondas|asaltos)\s+(?:of|de)\s+\d+\s*(?:min|sec|seg|s)/iu;
/** "Heavy bag x 5" below "2 min rounds" are five of those. */
function countTimed(line: PlanLine, index: number, lines: readonly PlanLine[]): PlanLine {
  const above = lines.slice(0, index).findLast(({ role }) => role !== 'work');
  const [count, ...others] = line.marks.filter(({ tag }) => SETS.includes(tag));
  const isOfRounds =
    line.role === 'work' &&
    above?.role === 'part' &&
    TIMED.test(above.text) &&
    count !== undefined &&
    others.length === 0 &&
    /[x×]\s*$/i.test(line.text.slice(0, count.start));
  const toRounds = (mark: Mark): Mark =>
    mark === count ? { ...mark, tag: 'sets', text: `${mark.text} rounds` } : mark;
  return isOfRounds ? { ...line, marks: line.marks.map(toRounds) } : line;
}

/** "3 x 12 squats and 3 x 10 lunges" are two exercises with sets of their own, and no rounds of both. */
function countSets(line: PlanLine): PlanLine {
  const isSets = ({ tag, text, end }: Mark, next: Mark | undefined) =>
    tag === 'rounds' &&
    /^\d+$/.test(text) &&
    next?.tag === 'reps' &&
    /^\s*[x×]\s*$/i.test(line.text.slice(end, next.start));
  return hasTag(line, 'sets')
    ? {
        ...line,
        marks: line.marks.map((mark, index, all) =>
          isSets(mark, all[index + 1]) ? { ...mark, tag: 'sets' } : mark,
        ),
      }
    : line;
}

const SAYS_REST = /rest|descans|paus|break|between|entre/iu;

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

/** "Pendulum swings." and behind them "2 minutes." is how long they are done, and no rest. */
function tellLength(line: PlanLine, index: number, lines: readonly PlanLine[]): PlanLine {
  const before = lines[index - 1];
  const [rest, ...others] = line.marks;
  const isLength =
    line.role === 'more' &&
    rest?.tag === 'rest' &&
    others.length === 0 &&
    !SAYS_REST.test(line.text) &&
    before?.role === 'work' &&
    hasTag(before, 'exercise') &&
    !hasTag(before, ...SETS, 'rest');
  return isLength ? { ...line, marks: [{ ...rest, tag: 'time' }] } : line;
}

/** "Stand up 10 times. Rest a minute and do 10 more" goes on with it. */
const goesOn = (line: PlanLine): boolean =>
  line.role === 'rule' &&
  line.isFurther === true &&
  hasTag(line, 'rest') &&
  hasTag(line, ...SETS) &&
  line.marks.every(({ tag }) => tag === 'rest' || SETS.includes(tag));

/** "Front squat" and below it "5-5-3-3-3" */
const tellsAbove = (line: PlanLine, above: PlanLine | undefined): boolean =>
  line.role === 'work' &&
  !line.isApart &&
  hasTag(line, ...SETS) &&
  !hasTag(line, 'exercise', 'number', 'title', 'rounds', 'clock', 'turn') &&
  above?.role === 'work' &&
  above.marks.filter(({ tag }) => tag === 'exercise').length === 1 &&
  !hasTag(above, ...SETS, 'rounds', 'clock', 'turn', 'same');
