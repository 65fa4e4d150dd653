import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import type { Mark, Tag } from '../../marks/tags.ts';
import { inDigits } from '../../values/numbers.ts';
import { isWithinDay, listDaysOf, type Often, readOften } from '../../values/readOften.ts';
import { ALL_DAYS, readWeekdays } from '../../values/readWeekdays.ts';
import { type Head, listWork, type Place, type PlanLine, onWeekdays } from '../Fact.ts';
import { isInPassing, isTaken } from './namedOtherwise.ts';
import { type Now, tell } from './Now.ts';
import { isRestDay } from './readHead.ts';

/** "A B A one week, and B A B the next" */
export const LETTERS_IN_TURN = /^\W*(?:[AB]\W{0,2}){2,4}$/;

const WHOLE =
  /(?<!\p{L})(?:run|do|repeat|go|haz|repite)\s+(?:through\s+)?(?:it|them|each|this|all|both|everything|todo)(?!\p{L}|\s+(?:for|durante)\s)/iu;

/** "We meet on Tuesdays, the other two runs are on your own" */
const OTHERS =
  /(?<!\p{L})(?:other|otr[oa]s)\s+(\d)(?!\d)[^.;]*(?<!\p{L})(?:own|yourself|whenever|any\s+(?:day|time)|cuenta|cuando)(?!\p{L})/iu;

/** "Please do the other two runs on Thursday and Sunday" */
const OTHER_RUNS =
  /(?<!\p{L})(?:other|otr[oa]s)\s+(?:\d\s+)?(?:runs?|sessions?|workouts?|ones?|carreras?|sesi[oó]n(?:es)?|entrenos?)(?!\p{L})/iu;

const APART = /^\s+(?:(?:of\s+)?rest\s+)?(?:in\s+)?(?:between|apart|entre)(?!\p{L})/iu;

/** "Monday 7 July" and "the 4th" come once. */
const DATED =
  /^\W*(?:the\s+)?\d{1,2}(?:st|nd|rd|th)\W*$|\d.*(?<!\p{L})(?:jan|feb|mar|apr|may|jun|jul|aug|sep|oct|nov|dec|ene|abr|ago|dic)\p{L}*/iu;

export const isDated = ({ text }: Mark): boolean => DATED.test(text);

const isOff = (mark: Mark | undefined) =>
  mark !== undefined && OFF_TAGS.has(mark.tag) && isRestDay(mark.text);
const OFF_TAGS: ReadonlySet<Tag> = new Set(['title', 'step', 'note', 'exercise']);

/** How often a line says that something is done. */
export const listOften = ({ context }: Pick<Now, 'context'>, line: Pick<PlanLine, 'marks'>): Often[] =>
  listTexts(line, 'often').map((text) => readOften(text, context.reading));

/** The days on which something is done: of "Monday to Saturday, Sunday off" those that stand for several. */
export function listTraining({ marks }: Pick<PlanLine, 'marks'>): readonly number[] {
  const days = marks.filter((mark) => mark.tag === 'day' && !isDated(mark));
  const off = days.filter((day) => isOff(marks[marks.indexOf(day) + 1]));
  const isRested = marks.some(isOff);
  const named = days
    .filter((day) => !off.includes(day))
    .map(({ text }) => readWeekdays(text))
    .filter(({ length }) => !isRested || length > 1)
    .flat();
  return ALL_DAYS.filter((weekday) => named.includes(weekday));
}

/** "Monday to Friday, weekends off" says no more than when. */
export function isCalendar(line: PlanLine): boolean {
  return (
    (listTraining(line).length > 0 || hasTag(line, 'rounds', 'often')) &&
    line.marks.some(isOff) &&
    line.marks.every((mark) => ['day', 'often', 'rounds'].includes(mark.tag) || isOff(mark))
  );
}

/** "3 days a week", "Mon/Wed/Fri" and "alternate them" */
export function tellOften(now: Now, said: PlanLine, place: Place, line = said) {
  // "The same again on Thursday" and "the other two on Thursday and Sunday" are done on the days above as well.
  const before =
    hasTag(said, 'same') || OTHER_RUNS.test(inDigits(said.text))
      ? now.facts.flatMap((fact) => (fact.is === 'often' ? (fact.often.weekdays ?? []) : []))
      : [];
  const besides = said.marks.filter((mark) => isTaken(said, mark));
  const passing = said.marks.filter((mark) => isInPassing(said, mark));
  const off = said.marks.filter(({ tag }, index) => tag === 'day' && isOff(said.marks[index + 1]));
  // "Nothing heavy on Thursday or Friday"
  const taken = [...besides, ...off].flatMap(({ text }) => readWeekdays(text));
  const named = listTraining({
    marks: said.marks.filter((mark) => ![...besides, ...passing].includes(mark)),
  });
  const weekdays = named.length > 0 ? ALL_DAYS.filter((day) => [...before, ...named].includes(day)) : named;
  // "We meet on Tuesdays. The other two runs are on your own."
  const known = named.length > 0 ? named : before;
  const areNamed = named.length > 0 && before.length > 0;
  const [, others] = (known.length > 0 && !areNamed && OTHERS.exec(inDigits(said.text))) || [];
  const [turns] = listTexts(said, 'title').filter((title) => LETTERS_IN_TURN.test(title));
  // "Repeat x2, Sunday off" is said of push, pull and legs.
  const isOfDays =
    said.role === 'rule' &&
    !hasTag(said, 'exercise', 'week', 'rest') &&
    now.facts.filter(({ is, head }) => is === 'day' && head?.weekdays.length === 0).length > 1;
  // "This week do this 3 times"
  const times =
    isOfDays || listTexts(said, 'week').some((text) => /this|esta/i.test(text))
      ? listTexts(said, 'rounds')
      : [];
  const texts = [
    ...times,
    // "Twice a week with 3 days between" is no more often than that.
    ...said.marks.flatMap(({ tag, text, end }) =>
      tag === 'often' && !APART.test(said.text.slice(end)) ? text : [],
    ),
  ];
  // "Switch back and forth between A and B"
  const isInTurn = listTexts(said, 'title').length > 1 && readOften(said.text, now.context.reading).isInTurn;
  const all: readonly Often[] = [
    ...texts.map((text) => readOften(text, now.context.reading)),
    ...(isInTurn ? [{ isInTurn }] : []),
    ...(others ? [{ timesAWeek: known.length + Number(others) }] : []),
    { weekdays, ...(turns && { isInTurn: true, timesAWeek: turns.replaceAll(/\W/g, '').length }) },
  ];
  if (taken.length > 0) tell(now, line, place, { is: 'often', often: { taken } });
  // "A B A, and the next week B A B" goes on so.
  const own = turns ? { ...place, weeks: undefined } : place;
  for (const often of all)
    if (often.timesAWeek ?? often.isInTurn ?? often.isOneEach ?? often.weekdays?.length)
      tell(now, line, own, {
        is: 'often',
        often: { ...often, isWhole: WHOLE.test(line.text) || (isOfDays && times.length > 0) },
      });
}

/** Whether another line tells on which days all of it is done. */
export const isPlacedElsewhere = ({ facts, next, context: { reading } }: Now): boolean =>
  facts.some((fact) => fact.is === 'often' && listDaysOf(fact.often).length > 0) ||
  next.some(
    (line) =>
      line.role === 'rule' &&
      !hasTag(line, 'exercise') &&
      listTexts(line, 'often').some((text) => listDaysOf(readOften(text, reading)).length > 0),
  );

const MOST_WORDS = 4;

/** "Step downs 3x10. Every second day." tells when these are done, where each exercise has a line of its own. */
export function tellTimes(now: Now, line: PlanLine): boolean {
  const { facts, begun, next, context } = now;
  const own = facts.slice(begun).filter((fact) => fact.is === 'work');
  const others = facts.slice(0, begun).filter((fact) => fact.is === 'work');
  const isOfLine =
    line.isFurther === true &&
    own.length > 0 &&
    own.every(({ head, when }) => !head && !when) &&
    (next.some(({ role, isFurther }) => role === 'work' && !isFurther) || others.some(({ head }) => head));
  const isTime = ({ tag }: Mark) => tag === 'day' || tag === 'often';
  const isShort = line.marks.length === 0 && line.text.split(/\s+/).length <= MOST_WORDS;
  const times = isShort ? [line.text] : line.marks.filter(isTime).map(({ text }) => text);
  const weekdays = times.flatMap((time) => listDaysOf(readOften(time, context.reading)));
  const isAlone = line.marks.every((mark) => isTime(mark) || mark.tag === 'note');
  if (!isOfLine || weekdays.length === 0) return false;
  const head: Head = onWeekdays(weekdays);
  for (const fact of own) fact.head = head;
  if (!isAlone) return false;
  // "Three times a day, after breakfast"
  if (isWithinDay(line.text))
    for (const { notes } of listWork(own)) notes.push(line.text.trim().replace(/[.!]$/, ''));
  return true;
}
