/*
 * Splits a rule that changes how often to train after some weeks into two lines with weeks of
 * their own. countFirstWeeks decides whether the line has this form and how long its first part
 * lasts, and its 0 makes partOften return the line as it is. Otherwise both lines are written
 * anew, text and marks together.
 */
import type { Mark } from '../marks/tags.ts';
import { EVERY_OTHER } from '../marks/findOften.ts';
import { inDigits, listNumbers } from '../values/numbers.ts';
import { readWeekdays, readWeeks } from './heads.ts';
import type { PlanLine } from './Told.ts';

const TIMES =
  /^\W*(?:(?:only|just|s[oó]lo)\s+)?\d(?:\s*x|\s*(?:times?|days?|sessions?|workouts?|ve(?:z|ces)|d[ií]as?|sesi[oó]n(?:es)?|entrenos?))?(?:\s*(?:an?|per|each|every|\/|x|por|a\s+la|cada)?\s*(?:we?e?k|semana))?\W*$/iu;
const DAYS_A_WEEK = 7;
const WEEKS = /weeks?|semanas?/iu;
const AFTERWARDS =
  /(?<!\p{L})(?:then|after|from|following|remaining|luego|despu[eé]s|desde|partir|siguientes|restantes)(?!\p{L})/iu;

/**
 * A bare "2x" may be marked as sets, reps or a step, so those tags count too if the whole text
 * reads as a frequency.
 */
const isFrequency = ({ tag, text }: Mark): boolean =>
  tag === 'day'
    ? readWeekdays(text).length > 0
    : ['often', 'sets', 'reps', 'rounds', 'step'].includes(tag) &&
      (TIMES.test(inDigits(text)) ||
        EVERY_OTHER.test(text) ||
        (tag === 'often' && readWeekdays(text).length > 0));

/** The weeks of "for 2 weeks", "the first two weeks" and "weeks 1-4", with which a plan begins. */
function readStart(marks: readonly Mark[]): number {
  const span = marks.find((mark) => WEEKS.test(mark.text) && !isFrequency(mark));
  if (!span) return 0;
  // "For 2 weeks" marked as often gives 2, and "weeks 1-4" gives 4, but "weeks 3-4" gives 0
  // because it doesn't begin at week 1.
  const [count = 0] = listNumbers(span.text);
  if (span.tag === 'often') return count;
  const weeks = readWeeks(span.text)?.(0) ?? [];
  return weeks[0] === 1 ? Math.max(...weeks) : 0;
}

/** How many weeks the first part of "once a week for 2 weeks, then twice" takes. */
export function countFirstWeeks({ role, text, marks }: PlanLine): number {
  const isOnlyOften = marks.every((mark) => isFrequency(mark) || WEEKS.test(mark.text));
  const [first, second, ...others] = marks.filter(isFrequency);
  // Just two frequencies fit, with a word like "then" somewhere behind the first.
  const isParted = second && others.length === 0 && AFTERWARDS.test(text.slice(first?.end));
  return role === 'rule' && isOnlyOften && isParted ? readStart(marks) : 0;
}

/** "Once a week for 2 weeks, then twice" as a line for the first weeks, and one for those that follow. */
export function partOften(line: PlanLine): PlanLine[] {
  const first = countFirstWeeks(line);
  if (!first) return [line];
  const spans = [`Weeks 1-${first}`, `From week ${first + 1} on`];
  return line.marks.filter(isFrequency).map(({ tag, text: said }, index): PlanLine => {
    const span = spans[index] ?? '';
    const isDay = tag === 'day' && readWeekdays(said).length < DAYS_A_WEEK;
    // A bare "twice" becomes "twice a week", so that the new line names its period.
    const often = isDay || /we?e?k|semana|day|d[ií]a/iu.test(said) ? said : `${said} a week`;
    // The 2 is for the colon and space: "Weeks 1-2" has 9 characters, so the frequency starts at
    // 11.
    const start = span.length + 2;
    return {
      ...line,
      text: `${span}: ${often}`,
      marks: [
        { tag: 'week', text: span, start: 0, end: span.length },
        { tag: isDay ? 'day' : 'often', text: often, start, end: start + often.length },
      ],
      isApart: line.isApart && index === 0,
    };
  });
}
