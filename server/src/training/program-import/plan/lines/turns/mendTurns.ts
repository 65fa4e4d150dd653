import { hasTag, listTexts } from '../../../marks/MarkedLine.ts';
import { type Mark, SETS, type Tag } from '../../../marks/tags.ts';
import type { PlanLine } from '../../Fact.ts';
import { mendRest } from './mendRests.ts';

/** Lines that tell how things are done in turn, with the marks that they are meant by. */
export const mendTurns = (lines: readonly PlanLine[]): PlanLine[] =>
  lines
    .map(mendTurn)
    .map(workToday)
    .map(callComplex)
    .map(countTimed)

    .map(tellLength)
    .map(openSets)
    .map(lastByWeek)
    .map((line, index, all) =>
      goesOn(line) || tellsAbove(line, all[index - 1]) ? { ...line, role: 'more' } : line,
    );

/** "5 min jog" and below it "3 sets:" above a list are done three times without the jog. */
function openSets(line: PlanLine, index: number, lines: readonly PlanLine[]): PlanLine {
  const [sets, ...others] = line.marks;
  const next = lines[index + 1];
  const isHead =
    line.role === 'more' &&
    sets?.tag === 'sets' &&
    others.length === 0 &&
    /:\s*$/.test(line.text) &&
    next?.role === 'work' &&
    hasTag(next, 'exercise') &&
    !hasTag(next, 'sets');
  return isHead ? { ...line, role: 'part', marks: [{ ...sets, tag: 'rounds' }] } : line;
}

/** What one line means by itself. */
const mendTurn = (line: PlanLine): PlanLine =>
  [mendRest, partOfPeople, openAround, ofLetters, countWhat, nameTurns, goThrough].reduce(
    (mended, mend) => mend(mended),
    line,
  );

export const OF_PEOPLE =
  /(?<!\p{L})(?:(?:one|other|partner|un[oa]|otr[oa])\s+(?:\p{L}+\s+)?(?:works?|rests?|goes|trabaja|descansa)|i\s+go|you\s+go|partners?|pairs|teams?|parejas?|equipos?|alternat\p{L}*\s+(?:full\s+)?rounds)(?!\p{L})/iu;

/** "One works, one rests" is said of two people, and not of two exercises. */
const partOfPeople = (line: PlanLine): PlanLine => ({
  ...line,
  marks: line.marks.map((mark) =>
    mark.tag === 'turn' && OF_PEOPLE.test(mark.text) ? { ...mark, tag: 'note' } : mark,
  ),
});

const AROUND =
  /^(?:warm|cool)[\s-]*(?:up|down)$|^(?:calentamiento|calentamos|calienta[ns]?|vuelta\s+a\s+la\s+calma)$/i;

/** "Cool down 5 min bike" is done on the bike. */
function openAround(line: PlanLine): PlanLine {
  const isAround = ({ tag, text }: Mark) => tag === 'exercise' && AROUND.test(text);
  return line.marks.some(isAround) && listTexts(line, 'exercise').length > 1
    ? {
        ...line,
        role: 'part',
        marks: line.marks.map((mark) => (isAround(mark) ? { ...mark, tag: 'title' } : mark)),
      }
    : line;
}

/** "Week 3: add a round to A and B" opens neither of them. */
const ofLetters = (line: PlanLine): PlanLine =>
  line.role === 'week' && hasTag(line, 'step')
    ? {
        ...line,
        marks: line.marks.flatMap((mark): Mark[] => {
          if (mark.tag === 'title' && /^[A-G]$/.test(mark.text)) return [{ ...mark, tag: 'of' }];
          const [, letter] = (mark.tag === 'step' && /\s(?:to|from)\s+([A-G])$/.exec(mark.text)) || [];
          if (!letter) return [mark];
          const start = mark.end - 1;
          return [
            { ...mark, text: mark.text.slice(0, -2), end: start - 1 },
            { tag: 'of', text: letter, start, end: mark.end },
          ];
        }),
      }
    : line;

/** "4 exercises, 25 of each" are no four sets, and a 25 m pool isn't how far one swims. */
const countWhat = (line: PlanLine): PlanLine => ({
  ...line,
  marks: line.marks.filter(
    ({ tag, text, end }) =>
      !IS_PLACE[tag]?.test(line.text.slice(end)) &&
      !(tag === 'exercise' && /^(?:exercises|moves|stations|trips|goes|ejercicios|estaciones)$/i.test(text)),
  ),
});
const IS_PLACE: Partial<Record<Tag, RegExp>> = {
  sets: /^\s+(?:exercises|moves|stations|ejercicios|estaciones)(?!\p{L})/iu,
  reps: /^\s+(?:exercises|moves|stations|ejercicios|estaciones)(?!\p{L})/iu,
  // "These 3 back to back"
  rest: /^\s+(?:back\s+to\s+back|in\s+a\s+row|exercises|moves)(?!\p{L})/iu,
  distance: /^\s+(?:pool|piscina)(?!\p{L})/iu,
};

const TURNS =
  /(?<!\p{L})(?:tri-?\s?sets?|super-?\s?sets?|giant\s+sets?|tri-?series?|super-?series?)(?=\s*:)/iu;
const CLOCK = /(?:\d+[\s-]*min\p{L}*\s+)?(?:amrap|e\d?mom)(?!\p{L})(?:[\s,:–-]+\d+(?:\s*min\p{L}*)?)?/iu;
/** "Rehab block - do twice through" */
const TIMES_THROUGH =
  /(?<!\p{L})(?:twice|(?:\d+|two|three|four|five)\s+times)\s+(?:through|round)(?!\p{L})/iu;
const OVER_AGAIN =
  /(?<!\p{L})(?:(?:all\s+)?over\s+again|(?:do|repeat)\s+(?:it|that|them)(?:\s+all)?\s+again|round\s+again|otra\s+vez)(?!\p{L})/iu;

/** "Then triset: flyes, curls", "12 min AMRAP from last night" and "then all over again" say so where no mark does. */
function nameTurns(line: PlanLine): PlanLine {
  const [words, tag]: [RegExp, Tag] =
    line.role === 'title'
      ? CLOCK.test(line.text)
        ? [CLOCK, 'clock']
        : [TIMES_THROUGH, 'rounds']
      : line.role === 'part' && line.marks.length === 0
        ? [OVER_AGAIN, 'rounds']
        : [TURNS, 'turn'];
  const found = hasTag(line, 'turn', 'clock', 'rounds') ? null : words.exec(line.text);
  if (!found || (tag === 'clock' && !/\d/.test(found[0]))) return line;
  const [text] = found;
  const [start, end] = [found.index, found.index + text.length];
  const others = line.marks.filter((mark) => mark.tag === 'title' || mark.end <= start || mark.start >= end);
  return {
    ...line,
    marks: [...others, { tag, text, start, end }].toSorted((one, other) => one.start - other.start),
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

const ROUNDS =
  /(?<!\p{L})(?:rounds?|vueltas?|rondas?|laps|times\s+(?:through|round|in(?:\s+(?:all|total))?))\W*$/iu;
const THROUGH =
  /(?<!\p{L})(?:go|run|work|get|do|repeat|haz|haces|repite)\s+(?:through\s+)?(?:(?:all|everything)(?:\s+of)?\s*)?(?:it|that|this|them|these|the\s+(?:lot|circuit|list|whole\s+\p{L}+)|todo(?:\s+esto)?)?\s+(?:all\s+)?$/iu;

/** "Three rounds, every other day" and "go through that twice, every morning" tell how often all of it is done, and when. */
function goThrough(line: PlanLine): PlanLine {
  const areSeveral = listTexts(line, 'exercise').length > 1;
  const isOfAll = ({ tag, text, start, end }: Mark) =>
    tag === 'often'
      ? ROUNDS.test(text) ||
        (TWICE.test(text) &&
          (THROUGH.test(line.text.slice(0, start)) ||
            /^\s+in\s+(?:all|total)\W*$/i.test(line.text.slice(end))))
      : tag === 'sets' && areSeveral && ROUNDS.test(text);
  // "Three times in all."
  const isOnly = line.role === 'rule' && line.marks.length === 1 && line.marks.every(isOfAll);
  return {
    ...line,
    ...(isOnly && { role: 'part' }),
    marks: line.marks.map((mark): Mark => {
      return isOfAll(mark) ? { ...mark, tag: 'rounds' } : mark;
    }),
  };
}
const TWICE = /^(?:twice|\p{L}+\s+times|dos\s+veces|tres\s+veces)$/iu;

/** "Snatch complex: 1 pull + 1 snatch" is what its lifts are called together. */
function callComplex(line: PlanLine): PlanLine {
  const [name, ...others] = line.marks.filter(({ tag }) => tag === 'exercise');
  const isComplex =
    name &&
    others.length > 1 &&
    /complex|complejo|circuit/i.test(name.text) &&
    /^\s*(?:x\s*\d+\s*)?:/.test(line.text.slice(name.end));
  const toTurn = (mark: Mark): Mark => (mark === name ? { ...mark, tag: 'turn' } : mark);
  return isComplex ? { ...line, marks: line.marks.map(toTurn) } : line;
}

const WITH_CLOCK = /(?<!\p{L})(?:e\d?mom|amrap)(?!\p{L})/iu;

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

const SAYS_REST = /rest|descans|paus|break|between|entre/iu;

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

const isBullet = ({ text }: PlanLine): boolean => /^\s*[-•*–]\s/.test(text);

/** "Front squat" and below it "5-5-3-3-3" */
const tellsAbove = (line: PlanLine, above: PlanLine | undefined): boolean =>
  line.role === 'work' &&
  !line.isApart &&
  hasTag(line, ...SETS) &&
  !hasTag(line, 'exercise', 'number', 'title', 'rounds', 'clock', 'turn') &&
  above?.role === 'work' &&
  // "- mobility" and below it "- 6 x 400 m" are two things of one list.
  !(line.depth === above.depth && [line, above].every(isBullet)) &&
  above.marks.filter(({ tag }) => tag === 'exercise').length === 1 &&
  !hasTag(above, ...SETS, 'rounds', 'clock', 'turn', 'same');
