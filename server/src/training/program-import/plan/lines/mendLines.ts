import { hasTag, joinLine, listTexts } from '../../marks/MarkedLine.ts';
import { SETS, type Mark, type Role, type Tag } from '../../marks/tags.ts';
import { isActivity } from '../../names/isActivity.ts';
import { listNumbers } from '../../values/numbers.ts';
import type { Reading } from '../../values/Reading.ts';
import type { PlanLine } from '../Fact.ts';
import { countAsBefore } from './amounts/countAsBefore.ts';
import { mendRun } from './turns/mendRuns.ts';
import { openRuns } from './days/openRuns.ts';
import { countPhases } from './weeks/mendPhases.ts';
import { mendTurns } from './turns/mendTurns.ts';
import { isOfEach } from '../facts/Now.ts';
import { BOTH_DAYS, mendDays } from './days/mendDays.ts';
import { OTHER_DAYS } from './days/nameOthers.ts';
import { frameWeeks, leaveWarmUp, warmUpAtOnce } from './turns/mendWarmUps.ts';
import { mendWords } from './mendWords.ts';
import { areAll } from '../weeks/findMeant.ts';

const PORTION = /^(?:the\s+|los\s+|las\s+)?(?:first|last|final|primer[oa]s|[uú]ltim[oa]s)\s+\d/iu;

/** "28 km long run. First 20 km easy, last 8 km at marathon pace" is one run. */
function joinPortions(joined: PlanLine[], line: PlanLine): PlanLine[] {
  const before = joined.at(-1);
  const isOfRun =
    before &&
    line.isFurther &&
    PORTION.test(line.text) &&
    hasTag(before, 'time', 'distance') &&
    !hasTag(before, 'sets') &&
    hasTag(line, 'time', 'distance');
  if (!isOfRun) return [...joined, line];
  const marks = line.marks.filter(
    ({ tag, text }) => tag !== 'day' && !(tag === 'note' && PORTION.test(text)),
  );
  return [...joined.slice(0, -1), joinLine(before, line, marks)];
}

/** The lines as they are meant where a mark alone says too little. */
export const mendLines = (lines: readonly PlanLine[], reading: Reading): readonly PlanLine[] =>
  countOn(
    countUp(
      countPhases(
        mendDays(
          mendTurns(mendWords(countAsBefore(openRuns(lines))).map(warmUpAtOnce)).reduce<PlanLine[]>(
            joinPortions,
            [],
          ),
        ),
        reading,
      ),
    ),
  )
    .map((line): PlanLine => ({
      ...line,
      ...((isFrame(line) || isRota(line)) && { role: 'rule' }),
      marks: line.marks
        .filter(
          (mark) =>
            (!isAsTold(mark) || hasTag(line, 'week')) &&
            !staysSo(line, mark) &&
            !isEnd(line, mark) &&
            !isStart(line, mark) &&
            !isOfCode(line, mark),
        )
        .map((mark) => (OF_THEM.test(mark.text) ? { ...mark, tag: 'sets' as const } : mark))
        .map((mark) =>
          line.role === 'week' && isAll(mark) && line.marks.length > 2
            ? { ...mark, tag: 'of' as const }
            : mark,
        )
        .map((mark) =>
          withNot(
            line,
            isAsTold(mark)
              ? { ...mark, tag: 'note' }
              : mark.tag !== 'often' && (BOTH_DAYS.test(mark.text) || OTHER_DAYS.test(mark.text))
                ? { ...mark, tag: 'day' }
                : mark,
          ),
        )
        .reduce<Mark[]>((marks, mark) => joinWays(line, marks, mark), [])
        .reduce<Mark[]>((marks, mark) => joinWeekName(line, marks, mark), [])
        .reduce<Mark[]>((marks, mark) => joinRuns(line, marks, mark), [])
        .reduce<Mark[]>((marks, mark) => joinStep(line, marks, mark), []),
    }))
    .map(mendRun)
    .map(leaveWarmUp)
    .map(frameWeeks);

/** "Do A1 and A2" counts nothing. */
const isOfCode = ({ text }: PlanLine, { start, text: said }: Mark): boolean =>
  /^\d/.test(said) && /(?<![\p{L}\d])[A-G]$/u.test(text.slice(0, start));

/** "(Weeks 3 and 4 do 14 of them)" */
const OF_THEM = /^\d+\s+of\s+them$/i;

const BEFORE_AND_AFTER = /(?<!\p{L})(?:before|antes)(?!\p{L}).*(?<!\p{L})(?:after|despu[eé]s)(?!\p{L})/iu;

/** "Thursdays: 10 min easy before and after" opens no day, but says more of it. */
const isFrame = (line: PlanLine): boolean =>
  hasTag(line, 'time', 'distance') &&
  ((line.role === 'day' && BEFORE_AND_AFTER.test(line.text) && !hasTag(line, 'sets')) ||
    // "Warm up with a 5 min walk and stretch after every run"
    (line.role === 'part' &&
      isOfEach(line) &&
      hasTag(line, 'exercise') &&
      !hasTag(line, 'sets', 'reps', 'rounds', 'turn', 'clock')));

/** "Mon wed fri, alternating" below the days tells when they are. */
const isRota = ({ role, marks }: PlanLine): boolean =>
  role === 'day' &&
  marks.every(({ tag }) => tag === 'day' || tag === 'often') &&
  marks.some(({ tag, text }) => tag === 'often' && /^\W*(?:altern|rotat)/i.test(text));

/** "Weeks 5-8: everything 4x6" names no weeks. */
const isAll = ({ tag, text }: Mark) => tag === 'title' && areAll(text);

/** "Squat as per table" is no repetition of anything. */
const isAsTold = ({ tag, text }: Mark) =>
  tag === 'same' &&
  /^\W*same\s+(?:numbers|scheme|percentages)|^\W*(?:same\s+)?(?:as\s+)?(?:per|in|written|above|seg[uú]n|como)(?!\p{L})/iu.test(
    text,
  );

/** "Mondays are strength and stay the same: squat 3x5" repeats no other day. */
const staysSo = (line: PlanLine, { tag, text }: Mark): boolean =>
  tag === 'same' &&
  hasTag(line, 'exercise') &&
  hasTag(line, 'sets') &&
  /^\W*(?:stay|remain)s?(?!\p{L})/iu.test(text);

/** "Go" and "up each set" beside an exercise say one thing. */
function joinStep({ role, text }: PlanLine, marks: Mark[], mark: Mark): Mark[] {
  const before = marks.at(-1);
  const isOne =
    (role === 'work' || role === 'day') &&
    before?.tag === 'step' &&
    mark.tag === 'note' &&
    !before.text.includes(' ') &&
    !text.slice(before.end, mark.start).trim();
  return isOne
    ? [...marks.slice(0, -1), { ...mark, start: before.start, text: text.slice(before.start, mark.end) }]
    : [...marks, mark];
}

/** "Neck work, 4 way with the band" is done in no four repetitions. */
function joinWays({ text }: PlanLine, marks: Mark[], mark: Mark): Mark[] {
  const before = marks.at(-1);
  const isWay =
    before?.tag === 'reps' &&
    mark.tag === 'note' &&
    /^ways?(?!\p{L})/iu.test(mark.text) &&
    /^[\s-]*$/.test(text.slice(before.end, mark.start));
  return isWay
    ? [...marks.slice(0, -1), { ...mark, start: before.start, text: text.slice(before.start, mark.end) }]
    : [...marks, mark];
}

const IS_NUMBER = /^\d{1,2}$/;

/** In a week "2 runs" are how often one runs, and "run 2: 15 min" is the second day. */
function joinRuns({ role, text }: PlanLine, marks: Mark[], mark: Mark): Mark[] {
  const before = marks.at(-1);
  if (role !== 'week' || !before || text.slice(before.end, mark.start).trim()) return [...marks, mark];
  if (before.tag === 'often' && mark.tag === 'exercise' && IS_NUMBER.test(before.text))
    return [...marks.slice(0, -1), { ...before, text: `${before.text} times` }, mark];
  const isDay =
    before.tag === 'exercise' &&
    isActivity(before.text) &&
    IS_NUMBER.test(mark.text) &&
    /^\s*:/.test(text.slice(mark.end));
  return isDay
    ? [
        ...marks.slice(0, -1),
        { ...before, tag: 'day', text: text.slice(before.start, mark.end), end: mark.end },
      ]
    : [...marks, mark];
}

/** "Until Saturday" and "you'll feel it by the weekend" tell nothing of these days. */
const isEnd = ({ text }: PlanLine, { tag, start }: Mark): boolean =>
  tag === 'day' &&
  /(?<!\p{L})(?:until|till|by|hasta)\s+(?:the\s+|el\s+|los\s+)?$/iu.test(text.slice(0, start));

const STARTS =
  /(?<!\p{L})(?:(?:start|begin)(?:s|n?ing)|(?:we|you)\s+(?:start|begin)|empiez\p{L}+|empezamos|empezando|comienz\p{L}+)\s+(?:(?:on|from|this|next|the|el|este|pr[oó]ximo)\s+)*$/iu;
/** "New split starts Monday. Push Mon/Thu, pull Tue/Fri" tells what is done on the days behind it. */
const isStart = ({ text, marks }: PlanLine, { tag, start, end }: Mark): boolean =>
  tag === 'day' &&
  (STARTS.test(text.slice(0, start)) ||
    // "New split kicks off Monday." ends before the days that it tells.
    (marks[0]?.start === start &&
      /\p{L}\s+\p{L}+\s+$/u.test(text.slice(0, start)) &&
      /^\s*[.!]+\s/.test(text.slice(end)) &&
      marks[1]?.tag === 'title' &&
      marks[2]?.tag === 'day')) &&
  /^\s*[.,:;!)]/.test(text.slice(end)) &&
  marks.some((mark) => mark.tag === 'day' && mark.start > end);

const NOT =
  /(?<!\p{L})(?:not|nothing(?:\s+at\s+all)?|except|but|no|nada|menos|salvo|excepto)\s+(?:(?:in|on|for|en)\s+)?(?:the\s+|la\s+)?$/iu;
const IS_TOLD =
  /^\s*,?\s*(?:(?:which|that|que)\s+)?(?:is|are|will|should|you|we|do|just|es|son|ser[aá]|toca|haz)(?!\p{L})/iu;

/** "Not in week 2" are all others, and "but week 4 is a deload" is told of the fourth. */
const withNot = ({ text }: PlanLine, mark: Mark): Mark =>
  mark.tag === 'week' && NOT.test(text.slice(0, mark.start)) && !IS_TOLD.test(text.slice(mark.end))
    ? { ...mark, text: `not ${mark.text}` }
    : mark;

/** "3 weeks out", "2 weeks out" and "race week" count down. */
function countUp(lines: readonly PlanLine[]): readonly PlanLine[] {
  const weeks = lines.flatMap(({ role, marks }) =>
    role === 'week' ? marks.filter(({ tag }) => tag === 'week') : [],
  );
  const numbers = weeks.flatMap(({ text }) => listNumbers(text).slice(0, 1));
  const isDown =
    numbers.length > 1 && numbers.every((number, index) => index === 0 || number < (numbers[index - 1] ?? 0));
  if (!isDown) return lines;
  const first = Math.max(...numbers);
  const turnAround = (text: string) =>
    listNumbers(text).length > 0
      ? `weeks ${listNumbers(text)
          .map((number) => first + 1 - number)
          .join('-')}`
      : text;
  return lines.map((line) => ({
    ...line,
    marks: line.marks.map((mark) => (weeks.includes(mark) ? { ...mark, text: turnAround(mark.text) } : mark)),
  }));
}

/** "Week 1 I also did planks" below all weeks is said of the first. */
const ALSO = /(?<!\p{L})(?:also|too|as\s+well|extra|plus|tambi[eé]n|adem[aá]s)(?!\p{L})/iu;

/** Behind week 3 another "week 1" is the fourth. */
function countOn(lines: readonly PlanLine[]): readonly PlanLine[] {
  if (areWeeksInDays(lines)) return lines;
  let [before, last] = [0, 0];
  let isCounted = false;
  return lines.map((line, index) => {
    const mark =
      // "Strength block, weeks 1 to 4" above "week 1" names them all.
      line.role === 'week' &&
      !(/\d\D+\d/.test(listTexts(line, 'week').join()) && lines[index + 1]?.role === 'week')
        ? line.marks.find(({ tag, text }) => tag === 'week' && /\d/.test(text))
        : undefined;
    const numbers = listNumbers(mark?.text ?? '');
    if (!mark || numbers.length === 0 || ALSO.test(line.text)) return line;
    // "Week 4 is easier on purpose" above the first week counts none.
    if (numbers.length === 1 && numbers[0] === 1 && last > before + 1 && isCounted) before = last;
    isCounted ||= numbers[0] === 1;
    last = Math.max(last, before + Math.max(...numbers));
    const text = before > 0 ? `weeks ${numbers.map((number) => number + before).join('-')}` : mark.text;
    return { ...line, marks: line.marks.map((one) => (one === mark ? { ...one, text } : one)) };
  });
}

/** Nobody races because it's "race week". */
function joinWeekName({ role, text }: PlanLine, marks: Mark[], mark: Mark): Mark[] {
  const before = marks.at(-1);
  const isName = role === 'week' && before?.tag === 'exercise' && /^(?:week|semana)$/i.test(mark.text);
  return isName
    ? [
        ...marks.slice(0, -1),
        { ...mark, tag: 'title', start: before.start, text: text.slice(before.start, mark.end) },
      ]
    : [...marks, mark];
}

/** "Monday, week 1, week 2, Tuesday, week 1, week 2": the weeks come again, and the days don't. */
export function areWeeksInDays(lines: readonly PlanLine[]): boolean {
  const isTwice = (role: Role, tag: Tag) => {
    const said = lines
      .filter((line) => line.role === role)
      .flatMap((line) => listTexts(line, tag).map((text) => text.toLowerCase().replaceAll(/\W/g, '')));
    return new Set(said).size < said.length;
  };
  const first = lines.findIndex(({ role }) => role === 'week');
  const until = lines.findIndex(({ role }, index) => index > first && role !== 'week');
  const behind = (until < 0 ? lines.length : until) - first;
  const weeks = first < 0 ? [] : lines.slice(first, first + behind);
  const [above, next] = [lines[first - 1], lines[first + behind]];
  // "Monday", "bench", "week 1: 5x5", "week 2: 3x3", "curls 3x10", "Wednesday"
  const areOfLift =
    weeks.length > 1 &&
    weeks.every((line) => !line.isApart && hasTag(line, ...SETS)) &&
    lines.slice(0, first).some(({ role }) => role === 'day') &&
    (next?.role === 'day' || (next?.role === 'work' && above?.role === 'work')) &&
    lines.slice(first + behind).some(({ role }) => role === 'day');
  // "Tuesday: 30 min easy", "Sunday, the long one:", "week 1: 6 km", "week 2: 7 km"
  const isRun = above?.role === 'day' && listTexts(above, 'title').some(isActivity);
  const areOfDay =
    weeks.length > 1 &&
    above !== undefined &&
    (isRun || hasTag(above, 'day')) &&
    !hasTag(above, ...SETS) &&
    weeks.every((line) => !line.isApart && hasTag(line, 'distance', 'time') && !hasTag(line, 'day')) &&
    lines
      .slice(0, first - 1)
      .some((line) =>
        isRun ? line.role === 'day' : hasTag(line, 'day') && hasTag(line, 'distance', 'time'),
      );
  return (isTwice('week', 'week') || areOfLift || areOfDay) && !isTwice('day', 'day');
}
