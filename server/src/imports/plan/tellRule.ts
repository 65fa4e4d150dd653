/*
 * Sorts one plan line into the first reading that fits: a bare week heading, a conditional note, a
 * day heading, or loose sayings. The readings write facts through `tell` and its sibling helpers,
 * and a line whose text no fact carries ends as a note. A day heading may also leave a new `head`
 * and `weeks` in `now`, under which the work below is placed, so lines have to come in written
 * order with `now.next` holding what follows.
 */
import { hasTag, listTexts, withoutTags } from '../marks/MarkedLine.ts';
import { readOften } from '../values/readOften.ts';
import { ALL_DAYS, readWeekdays } from '../values/readWeekdays.ts';
import { cutHeads } from './cutHeads.ts';
import type { Place, PlanLine } from './Fact.ts';
import { type Now, tell, tellWhen } from './Now.ts';
import { isRestDay } from './readHead.ts';
import { findWeeks, tellChange, tellDay, tellWeek } from './tellHeads.ts';
import { SETS, tellFrame } from './tellWork.ts';

/** "A B A one week, and B A B the next" */
const LETTERS_IN_TURN = /^\W*(?:[AB]\W{0,2}){2,4}$/;

/** "3 days a week", "Mon/Wed/Fri" and "alternate them" */
export function tellOften(now: Now, line: PlanLine, place: Place) {
  const isOff = ['title', 'step', 'note'].some((tag) => listTexts(line, tag as 'title').some(isRestDay));
  const days = isOff ? [] : listTexts(line, 'day').flatMap((text) => readWeekdays(text));
  // Days named twice count once and come out in ascending order, so readings 5, 1, 5 give [1, 5].
  const weekdays = [...new Set(days)].toSorted((one, other) => one - other);
  const isInTurn = listTexts(line, 'title').some((title) => LETTERS_IN_TURN.test(title));
  const often = listTexts(line, 'often').map((text) => readOften(text, now.context.reading));
  // The weekdays go last, as one more reading of their own. An empty list has length 0 and tells
  // nothing, unless the title sets letters in turn.
  for (const one of [...often, { weekdays, ...(isInTurn && { isInTurn }) }])
    if (one.timesAWeek ?? one.isInTurn ?? one.isOneEach ?? one.weekdays?.length) tell(now, line, place, { is: 'often', often: one });
}

/** "When you get all reps, add 5 kg" is for whoever does. */
const isPerhaps = (line: PlanLine): boolean =>
  hasTag(line, 'step') && !hasTag(line, 'week') && PERHAPS.test(line.text);
/**
 * The lookarounds ask for whole words, so "si" isn't found in "single", nor "if" in "lift".
 */
const PERHAPS = /(?<!\p{L})(?:if|when(?:ever)?|once|si|cuando)(?!\p{L})/iu;

export function tellRule(now: Now, written: PlanLine) {
  // "After the main lift every day" is said of the days that there are.
  const isOfAll =
    now.facts.some(({ is }) => is === 'day') &&
    listTexts(written, 'day').every((day) => readWeekdays(day).length === ALL_DAYS.length);
  const line = isOfAll ? withoutTags(written, 'day') : written;
  const place = { weeks: isWithinWeek(now) && !hasTag(line, 'week') ? now.weeks : undefined, head: undefined };
  // `every` is true of an empty list, so a line without marks has to be ruled out first.
  const isWeek = line.marks.length > 0 && line.marks.every(({ tag }) => tag === 'week') && now.next[0]?.role !== 'talk';
  // `tellDays` returns false before it has told or changed anything, so the same line can still go
  // to `tellSayings`.
  if (isWeek) tellWeek(now, line);
  else if (isPerhaps(line)) tell(now, line, place, { is: 'note' });
  else if (!tellDays(now, line)) tellSayings(now, line, place);
  if (!now.facts.some((fact) => fact.line.text === line.text)) tell(now, line, place, { is: 'note' });
}

/** Below the last week what is said holds for all, unless the week tells nothing else. */
const isWithinWeek = ({ next, facts, weeks }: Now): boolean =>
  next.some(({ role }) => role === 'week') || !facts.some((fact) => fact.weeks === weeks && (fact.is === 'work' || fact.is === 'day'));

/** "Tuesdays and Fridays, at the gym" opens them, and "Tuesday: walk 40 min" and "Mon = press" tell all of it. */
function tellDays(now: Now, line: PlanLine): boolean {
  const [next] = now.next;
  if (hasTag(line, 'rest') || listTexts(line, 'title').some((title) => LETTERS_IN_TURN.test(title))) return false;
  const clauses = cutHeads(line);
  const isTold = clauses.some(
    ({ days, titles, said }) =>
      days.length > 0 && ((titles.length > 0 && !hasTag(said, 'step')) || hasTag(said, 'exercise', 'sets', 'reps', 'distance')),
  );
  const opens = next?.role === 'work' && !hasTag(line, 'step', ...SETS);
  const isAgain = opens && hasTag(line, 'often') && now.facts.some(({ is }) => is === 'day');
  if (!isTold && !(opens && hasTag(line, 'day')) && !isAgain) return false;
  // Kept for a line that tells its day in full, such as "Tuesday: walk 40 min": the lines below it
  // go on under the weeks and head from before.
  const { weeks, head } = now;
  if (isAgain && !hasTag(line, 'day')) {
    const [often] = listTexts(line, 'often').map((text) => readOften(text, now.context.reading));
    if (!often?.timesAWeek) return false;
    // A count such as "twice a week" below named days opens one without weekdays. After 6 facts
    // its id is 7, and the early return leaves this head in place for the work that follows.
    Object.assign(now, {
      weeks: undefined,
      group: undefined,
      head: { id: now.facts.length + 1, weekdays: [], name: '', title: '', timesAWeek: often.timesAWeek },
    });
    tell(now, line, now, { is: 'day' });
    return true;
  }
  tellDay(now, line);
  // `tellDay` has had the day and title; left in, the weekdays would be told as an `often` fact
  // too.
  tellOften(now, withoutTags(line, 'day', 'title'), {});
  if (!opens) Object.assign(now, { weeks, head });
  return true;
}

function tellSayings(now: Now, line: PlanLine, place: Place) {
  tellOften(now, line, place);
  for (const clause of cutHeads(line)) {
    const { said } = clause;
    const own = { ...place, weeks: findWeeks(now, clause) ?? place.weeks };
    // An exercise with its sets is work to be done around sessions. With a step, or with "same",
    // the clause is a change to what is already there.
    const isWork = hasTag(said, 'exercise') && hasTag(said, ...SETS) && !hasTag(said, 'step');
    if (isWork && !hasTag(said, 'same')) tellFrame(now, line, own.weeks, said);
    else if (said.marks.length > 0) tellChange(now, said, own, line);
  }
}
