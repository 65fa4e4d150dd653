import { hasTag } from '../../marks/MarkedLine.ts';
import { SETS, type Mark, type Tag } from '../../marks/tags.ts';
import { BASICS } from '../../names/lifts.ts';
import { readTimes } from '../../values/readAmounts.ts';
import { isHold } from '../../work/readMark.ts';
import type { PlanLine } from '../Fact.ts';

type MendMark = (mark: Mark, index: number, line: PlanLine) => Mark;

const BARE = /^\d+(?:[.,]\d+)?$/;
const isBare = (mark: Mark | undefined): boolean => BARE.test(mark?.text ?? '');
const gapBefore = ({ text, marks }: PlanLine, index: number): string =>
  text.slice(marks[index - 1]?.end ?? 0, marks[index]?.start);
const isTimes = (gap: string): boolean => /^\s*[x×]\s*$/i.test(gap);

/** "Hammer curls 12 3x10" and "cable fly - 15 - 3 x 12": what stands before the sets is the weight. */
const weighBefore: MendMark = (mark, index, line) => {
  const [name, sets, reps] = [line.marks[index - 1], line.marks[index + 1], line.marks[index + 2]];
  const isWeight =
    (mark.tag === 'reps' || mark.tag === 'sets') &&
    isBare(mark) &&
    name?.tag === 'exercise' &&
    sets?.tag === 'sets' &&
    reps?.tag === 'reps' &&
    isTimes(gapBefore(line, index + 2)) &&
    /^\s*(?:[-–—|]\s*)?$/.test(gapBefore(line, index + 1));
  return isWeight ? { ...mark, tag: 'load' } : mark;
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

/** "Squats 40 s rest 20 s" lasts for the first of them. */
const timeFirst: MendMark = (mark, index, line) => {
  const isFirst =
    mark.tag === 'rest' &&
    line.marks[index - 1]?.tag === 'exercise' &&
    line.marks[index + 1]?.tag === 'rest' &&
    !hasTag(line, ...SETS) &&
    !gapBefore(line, index).trim();
  return isFirst ? { ...mark, tag: 'time' } : mark;
};

const COUNTED = /^\d+\s*(?:times|veces|x)$/i;
/** "6 times, pause, 4 times, pause, 2 times" are three sets. */
const countSeries: MendMark = (mark, _index, { marks }) => {
  const series = marks.filter(({ tag, text }) => (tag === 'sets' || tag === 'reps') && COUNTED.test(text));
  return series.length > 2 && series.includes(mark) ? { ...mark, tag: 'reps' } : mark;
};

const RULES = [weighBefore, liftFar, countTimes, timeFirst, countSeries];

/** These words tell whom a weight is for. */
const WHO =
  /(?<!\p{L})(?:wom[ae]n|m[ae]n|ladies|gents|girls|boys|guys|lads|beginners|juniors|hombres|mujeres|chic[oa]s|principiantes)(?!\p{L})/giu;

/** "12 kg women, 16 kg men": who reads it knows which is theirs. */
function noteForWhom(line: PlanLine): PlanLine {
  const loads = line.marks.filter(({ tag }) => tag === 'load');
  const who = [...line.text.matchAll(WHO)];
  const [first, last] = [loads[0], loads.at(-1)];
  if (!first || !last || loads.length < 2 || who.length < 2) return line;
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
  /(?<=\()(?:(?:last|previous|[uú]ltim[oa])\s+(?:week|time|session|workout|block|vez|semana|sesi[oó]n)(?!\p{L})|[\p{L}\s]*(?:pasad[oa]|seat|pad|pin|height|asiento|respaldo|altura)(?!\p{L}))[^()]*(?=\))/iu;
function noteSettings(line: PlanLine): PlanLine {
  const found = SETTINGS.exec(line.text);
  return found && hasTag(line, 'exercise')
    ? noteBetween(line, found.index, found.index + found[0].length)
    : line;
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
  /(?<!\p{L})(?:takes?|lasts?|done|finished|over|in\s+(?:all|total)|tardas?|dura|lleva|en\s+total|list[oa])(?!\p{L})/iu;

/** What numbers count is clear from what stands beside them, whatever they were taken for. */
export const mendNumbers = (written: PlanLine): PlanLine => {
  const line = noteLength(weighWeek(noteSettings(noteForWhom(written))));
  return RULES.reduce(
    (mended, rule) => ({
      ...mended,
      marks: mended.marks.map((mark, index) => rule(mark, index, mended)),
    }),
    line,
  );
};
