import { hasTag } from '../../../marks/MarkedLine.ts';
import { type Mark, type Tag } from '../../../marks/tags.ts';
import { BASICS } from '../../../names/lifts.ts';
import { listNumbers } from '../../../values/numbers.ts';
import { readTimes } from '../../../values/readAmounts.ts';
import { isHold } from '../../../work/isHold.ts';
import type { PlanLine } from '../../Fact.ts';

type MendMark = (mark: Mark, index: number, line: PlanLine) => Mark;

const BARE = /^\d+(?:[.,]\d+)?$/;
const isBare = (mark: Mark | undefined): boolean => BARE.test(mark?.text ?? '');
const gapBefore = ({ text, marks }: PlanLine, index: number): string =>
  text.slice(marks[index - 1]?.end ?? 0, marks[index]?.start);
const TIMES = /^\s*[x×]\s*$/i;

/** "Hammer curls 12 3x10" and "cable fly - 15 - 3 x 12": what stands before the sets is the weight. */
const weighBefore: MendMark = (mark, index, line) => {
  const [name, sets, reps] = [line.marks[index - 1], line.marks[index + 1], line.marks[index + 2]];
  const isWeight =
    (mark.tag === 'reps' || mark.tag === 'sets') &&
    isBare(mark) &&
    name?.tag === 'exercise' &&
    sets?.tag === 'sets' &&
    reps?.tag === 'reps' &&
    TIMES.test(gapBefore(line, index + 2)) &&
    /^\s*(?:[-–—|]\s*)?$/.test(gapBefore(line, index + 1));
  // "Lateral raise 3 x 12 weight: 5", as tables are written out
  const isNamed = isBare(mark) && /(?<!\p{L})weight:\s*$/iu.test(gapBefore(line, index));
  return isWeight || isNamed ? { ...mark, tag: 'load' } : mark;
};

const FEW = /^(?:singles?|doubles?|triples?)$/i;
/** "455 single" and "deadlift 1 x 205" are lifted, and nobody runs so far. */
const liftFar: MendMark = (mark, index, line) => {
  const next = line.marks[index + 1];
  const isLift = line.marks
    .slice(0, index)
    .some(({ tag, text }) => tag === 'exercise' && BASICS.test(text.trim()));
  const isLifted = isLift || (next?.tag === 'reps' && FEW.test(next.text));
  return mark.tag === 'distance' && isBare(mark) && isLifted ? { ...mark, tag: 'load' } : mark;
};

/** "1 min fast, 1 min slow x 20" is run twenty times, and "wall balls x 75" are thrown as often. */
const countTimes: MendMark = (mark, index, line) => {
  const before = line.marks.slice(0, index);
  if (!isBare(mark) || !/(?<!\p{L})[x×]\s*$/iu.test(gapBefore(line, index))) return mark;
  const aim = before.findLast(({ tag }) => tag !== 'note' && tag !== 'rest');
  if (mark.tag === 'reps' && (aim?.tag === 'time' || aim?.tag === 'distance'))
    // "Hold for 5 s, x 10"
    return isHold(line.text, aim) || before.some(({ tag }) => tag === 'sets')
      ? mark
      : { ...mark, tag: 'sets' };
  const isCounted = mark.tag === 'load' && aim?.tag === 'exercise' && !BASICS.test(aim.text);
  return isCounted ? { ...mark, tag: 'reps' } : mark;
};

const isPair = ({ text, marks }: PlanLine, first: Tag): boolean => {
  const at = marks.findIndex(({ tag }) => tag === first);
  const [one, other] = marks.slice(at);
  return at >= 0 && other?.tag === 'reps' && TIMES.test(text.slice(one?.end, other.start));
};

/** Between "bar x 12" and "40 x 5" stands "30 x 8", which is lifted as well. */
function weighAlike(line: PlanLine, index: number, lines: readonly PlanLine[]): PlanLine {
  const [first, reps, ...others] = line.marks;
  const isBetween = [lines[index - 1], lines[index + 1]].some((one) => one && isPair(one, 'load'));
  const isAlike =
    isBetween && others.length === 0 && first && reps && isBare(first) && /^\d+$/.test(reps.text);
  return isAlike && first.tag !== 'load' && TIMES.test(line.text.slice(first.end, reps.start))
    ? {
        ...line,
        marks: [
          { ...first, tag: 'load' },
          { ...reps, tag: 'reps' },
        ],
      }
    : line;
}

const WEIGHT = String.raw`\d+(?:[.,]\d+)?\s?(?:kgs?|kilos?|lbs?|pounds?)`;
const WEIGHT_AND_REPS = new RegExp(String.raw`^(${WEIGHT})\s+(?=\d)`, 'i');
const IS_WEIGHT = new RegExp(`^${WEIGHT}$`, 'i');
/** "30 kilo 10 reps" are two amounts, and behind one weight "drop to 10 kilo" is the next. */
function partAmounts(mark: Mark, index: number, marks: readonly Mark[]): Mark[] {
  const [weight = '', load = ''] = (mark.tag === 'reps' && WEIGHT_AND_REPS.exec(mark.text)) || [];
  const start = mark.start + weight.length;
  if (load)
    return [
      { tag: 'load', text: load, start: mark.start, end: mark.start + load.length },
      { ...mark, text: mark.text.slice(weight.length), start },
    ];
  const isNext =
    mark.tag === 'step' &&
    IS_WEIGHT.test(mark.text) &&
    // "60 kg +2.5 kg each time"
    !marks[index - 1]?.text.endsWith('+') &&
    marks.slice(0, index).some(({ tag }) => tag === 'load');
  return [isNext ? { ...mark, tag: 'load' } : mark];
}

const UNIT = /^(?:times|veces|reps?|repeticiones)$/i;
/** "Wall press, 10 presses" names it once, and counts it. */
function countNamed(marks: Mark[], mark: Mark, { text }: PlanLine): Mark[] {
  const [name, count] = marks.slice(-2);
  const isCount =
    mark.tag === 'exercise' &&
    name?.tag === 'exercise' &&
    count?.tag === 'reps' &&
    isBare(count) &&
    name.text.toLowerCase().endsWith(mark.text.toLowerCase().replace(/(?<=[sx]|ch|sh)es$|s$/, ''));
  // "2 veces" are one amount.
  const isUnit =
    count &&
    mark.tag === 'reps' &&
    UNIT.test(mark.text) &&
    isBare(count) &&
    !text.slice(count.end, mark.start).trim();
  return isCount || isUnit
    ? [...marks.slice(0, -1), { ...count, end: mark.end, text: text.slice(count.start, mark.end) }]
    : [...marks, mark];
}

const COUNTED = /^\d+\s*(?:times|veces|x)$/i;
/** "6 times, pause, 4 times, pause, 2 times" are three sets. */
const countSeries: MendMark = (mark, _index, { marks }) => {
  const series = marks.filter(({ tag, text }) => (tag === 'sets' || tag === 'reps') && COUNTED.test(text));
  return series.length > 2 && series.includes(mark) ? { ...mark, tag: 'reps' } : mark;
};

const SERIES = /^\d+\s*(?:times|sets|veces|series)$/i;
/** "30 kg 10 reps, 20 kg 10 reps, 10 kg till you drop, 3 times" begins again with the heaviest. */
const repeatDrops: MendMark = (mark, index, { marks }) => {
  const loads = marks.slice(0, index).flatMap(({ tag, text }) => (tag === 'load' ? listNumbers(text) : []));
  const isFalling = loads.length > 1 && loads.every((load, at) => at === 0 || load < (loads[at - 1] ?? 0));
  const isLast = index === marks.length - 1 && marks[index - 1]?.tag !== 'load';
  const isOfAll = isLast && isFalling && marks.filter(({ tag }) => tag === 'exercise').length === 1;
  return isOfAll && (mark.tag === 'sets' || mark.tag === 'reps') && SERIES.test(mark.text)
    ? { ...mark, tag: 'rounds' }
    : mark;
};

const IS_TIME = /^\d+\s*(?:secs?|seconds?|segs?|segundos|mins?|minutes?|minutos)$/i;
/** "Side plank 2x20secs" */
const holdFor: MendMark = (mark) =>
  mark.tag === 'reps' && IS_TIME.test(mark.text) ? { ...mark, tag: 'time' } : mark;

/** "5 breaths" are counted, and take no 5 minutes. */
const countBreaths: MendMark = (mark) =>
  mark.tag === 'time' && /\d\s*(?:\p{L}+\s+)?(?:breaths?|respiraciones)/iu.test(mark.text)
    ? { ...mark, tag: 'reps' }
    : mark;

const RULES = [holdFor, countBreaths, weighBefore, liftFar, countTimes, countSeries, repeatDrops];

/** These words tell whom a weight is for. */
const WHO =
  /(?<!\p{L})(?:wom[ae]n|m[ae]n|ladies|gents|girls|boys|guys|lads|beginners|juniors|hombres|mujeres|chic[oa]s|principiantes)(?!\p{L})/giu;

/** Letters between a weight and whom it's for */
const FARTHEST = 15;

/** "12 kg women, 16 kg men": who reads it knows which is theirs. */
function noteForWhom(line: PlanLine): PlanLine {
  const loads = line.marks.filter(({ tag }) => tag === 'load');
  const [first, last] = [loads[0], loads.at(-1)];
  if (!first || !last || loads.length < 2) return line;
  const who = [...line.text.matchAll(WHO)].filter(
    ({ index }) => index > first.start - FARTHEST && index < last.end + FARTHEST,
  );
  if (who.length < 2) return line;
  const start = Math.min(first.start, ...who.map(({ index }) => index));
  const end = Math.max(last.end, ...who.map(({ index, 0: word }) => index + word.length));
  return noteBetween(line, start, end);
}

function noteBetween(line: PlanLine, start: number, end: number): PlanLine {
  const note: Mark = { tag: 'note', text: line.text.slice(start, end), start, end };
  const [before, behind] = [
    line.marks.filter((mark) => mark.end <= start),
    line.marks.filter((mark) => mark.start >= end),
  ];
  return { ...line, marks: [...before, note, ...behind] };
}

/** "(Last week: 80 kg 10, 10, 9)" was done, and "(seat: 4)" is how a machine is set. */
const SETTINGS =
  /(?<=\()(?:(?:last|previous|before|anterior):|(?:last|previous|[uú]ltim[oa])\s+(?:week|time|session|workout|block|vez|semana|sesi[oó]n)(?!\p{L})|[\p{L}\s]*(?:pasad[oa]|seat|pad|pin|height|asiento|respaldo|altura)(?!\p{L}))[^()]*(?=\))/iu;
function noteSettings(line: PlanLine): PlanLine {
  const found = SETTINGS.exec(line.text);
  return found && hasTag(line, 'exercise')
    ? noteBetween(line, found.index, found.index + found[0].length)
    : line;
}

/** "Pull-ups (ring rows if needed)" has one exercise, and a word for those who can't. */
const OTHERWISE =
  /(?<=\()[^()\d]*(?<!\p{L})(?:if|instead|for\s+beginners|si|en\s+su\s+lugar)(?!\p{L})[^()\d]*(?=\))/iu;
function noteOtherwise(line: PlanLine): PlanLine {
  const { 0: words, index: start } = OTHERWISE.exec(line.text) ?? { 0: '', index: 0 };
  const isOther = (mark: Mark) =>
    mark.tag === 'exercise' && mark.start >= start && mark.end <= start + words.length;
  return words &&
    line.role === 'work' &&
    line.marks[0] !== line.marks.find(isOther) &&
    line.marks.some(isOther)
    ? noteBetween(line, start, start + words.length)
    : line;
}

const ROUNDS = /^\W*(?:rds?|rounds?|asaltos?)\s*\d+\s*(?:-|–|to|a)\s*\d+\W*$/iu;
/** "Rounds 3-6 heavy bag" are several, which no other mark tells. */
const noteRounds = (line: PlanLine): PlanLine => ({
  ...line,
  marks: line.marks.map((mark) =>
    mark.tag === 'number' && ROUNDS.test(mark.text) ? { ...mark, tag: 'note' } : mark,
  ),
});

const DAILY =
  /(?:[x×]\s*)?(?<![\d.,-])(\d(?:\s*-\s*\d)?)\s*(?:[x×]\s*|times\s+)?(?:daily|(?:an?|per)\s+day)(?!\p{L})/iu;
/** "10 reps x 3 daily" is done three times a day, and in no three sets. */
function countDaily(line: PlanLine): PlanLine {
  const found = DAILY.exec(line.text);
  const [words = '', count] = found ?? [];
  const start = found?.index ?? 0;
  const end = start + words.length;
  const isTold = line.marks.some((mark) => mark.tag === 'often' && mark.start <= start && mark.end >= end);
  if (!count || isTold || line.role !== 'work') return line;
  const often: Mark = { tag: 'often', text: `${count} times a day`, start, end };
  const others = line.marks
    .filter((mark) => mark.start < start || mark.start >= end)
    .map((mark) =>
      mark.start < start && mark.end > start
        ? { ...mark, text: line.text.slice(mark.start, start).trim(), end: start }
        : mark,
    );
  return { ...line, marks: [...others, often].toSorted((one, other) => one.start - other.start) };
}

/** "Week 2: squat 145, bench 100" tells how heavy these are, wherever their sets stand. */
function weighWeek(line: PlanLine): PlanLine {
  const [week, ...marks] = line.marks;
  const isPair = ({ tag }: Mark, at: number) => tag === (at % 2 === 0 ? 'exercise' : 'load');
  const areWeights = line.role === 'week' && week?.tag === 'week' && marks.length > 2 && marks.every(isPair);
  return areWeights ? { ...line, role: 'rule' } : line;
}

/** "Steps: 8-10k a day" */
const STEPS = /^\W*(?:daily\s+)?(?:steps|pasos)\s*[:=]/i;
const LEAST_SECONDS = 240;
const ALONE: readonly Tag[] = ['time', 'note', 'often'];
/** "24 minutes and you're done" and "takes 5 minutes" say how long all of it lasts, and nothing that is done. */
function noteLength(line: PlanLine): PlanLine {
  const time = line.marks.find(({ tag }) => tag === 'time');
  const isLength =
    time &&
    (line.role === 'rule' || line.role === 'work') &&
    line.marks.every(({ tag }) => ALONE.includes(tag)) &&
    LENGTH.test(line.text) &&
    Number(readTimes(time.text)[0]) >= LEAST_SECONDS;
  return isLength || STEPS.test(line.text) ? { ...line, role: 'talk', marks: [] } : line;
}
const LENGTH =
  /(?<!\p{L})(?:takes?|lasts?|done|finished|over|all\s+in|in\s+(?:all|total)|tardas?|dura|lleva|en\s+total|list[oa])(?!\p{L})/iu;

const LINES = [noteForWhom, noteSettings, noteOtherwise, countDaily, noteRounds, weighWeek, noteLength];

/** What numbers count is clear from what stands beside them, whatever they were taken for. */
export const mendNumbers = (written: PlanLine, index: number, lines: readonly PlanLine[]): PlanLine => {
  const alike = weighAlike(written, index, lines);
  const counted = {
    ...alike,
    marks: (alike.role === 'work' ? alike.marks.flatMap(partAmounts) : alike.marks).reduce<Mark[]>(
      (marks, mark) => countNamed(marks, mark, alike),
      [],
    ),
  };
  const line = LINES.reduce<PlanLine>((mended, mend) => mend(mended), counted);
  return RULES.reduce(
    (mended, rule) => ({
      ...mended,
      marks: mended.marks.map((mark, at) => rule(mark, at, mended)),
    }),
    line,
  );
};
