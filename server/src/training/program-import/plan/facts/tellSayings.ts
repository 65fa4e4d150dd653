import { hasTag, listTexts, onlyTags, withoutTags } from '../../marks/MarkedLine.ts';
import { SETS } from '../../marks/tags.ts';
import { holdsActivity } from '../../names/isActivity.ts';
import { listDaysOf } from '../../values/readOften.ts';
import { readWeekdays } from '../../values/readWeekdays.ts';
import { LAST } from '../../work/readMark.ts';
import { onWeekdays, type Place, type PlanLine } from '../Fact.ts';
import { areAll } from '../weeks/findMeant.ts';
import { cutHeads } from './cutHeads.ts';
import { hasTold, isOfEach, type Now, tell, tellWhen } from './Now.ts';
import { partFurther } from './partFurther.ts';
import { listWeekdays } from './readHead.ts';
import { isOfRests, partRests } from './readRests.ts';
import { isAroundWork, isOfDays } from './tellDaysOfRule.ts';
import { tellFrame } from './tellFrame.ts';
import { isPlacedElsewhere, listOften, tellOften } from './tellOften.ts';
import { nameAbove, tellRests } from './tellRests.ts';
import { tellChange } from './tellSaid.ts';
import { findWeeksOfClause } from './weeksOfRule.ts';

/** What a rule says of exercises that stand elsewhere. */
export function tellSayings(now: Now, line: PlanLine, place: Place) {
  if (!SAYS_ONE_THING.some((isTold) => isTold(now, line, place))) tellClauses(now, line, place);
}

const SAYS_ONE_THING: readonly ((now: Now, line: PlanLine, place: Place) => boolean)[] = [
  growDays,
  growOneSet,
  growDay,
  restAll,
  repeatWork,
];

/** "Each week add 2 min to the Tuesday run and 5 min to the Saturday run" */
function growDays(now: Now, line: PlanLine, place: Place): boolean {
  if (listWeekdays(line).length < 2 || !isOfDays(line)) return false;
  const said = onlyTags(line, 'often', 'step', 'time', 'distance', 'load');
  let from = 0;
  for (const day of onlyTags(line, 'day').marks) {
    const marks = said.marks.filter(
      ({ tag, start }) => tag === 'often' || (start >= from && start < day.start),
    );
    const head = onWeekdays(readWeekdays(day.text));
    tellChange(now, { ...line, marks }, { ...place, head }, line);
    from = day.end;
  }
  return true;
}

const ONE_SET =
  /(?<!\p{L})(?:to|on|in|a|en)\s+(?:(?:the|your|la|tu)\s+)?(?:first|second|third|last|final|primera|segunda|tercera|[uú]ltima)\s+(?:set|serie)(?!\p{L})/iu;

/** "Every week add one rep to the first set on day 1, then to the second" grows no whole exercise. */
function growOneSet(now: Now, line: PlanLine): boolean {
  if (!hasTag(line, 'step') || !hasTag(line, 'often') || !ONE_SET.test(line.text)) return false;
  const days = listTexts(line, 'day').map((day) => day.toLowerCase());
  const head = now.facts.find((fact) => days.includes(fact.head?.name.toLowerCase() ?? ''))?.head;
  tell(now, line, { head }, { is: 'note' });
  return true;
}

/** "Add 1 km to the Saturday run each week" */
function growDay(now: Now, line: PlanLine, place: Place): boolean {
  const weekdays = listWeekdays(line);
  if (!hasTag(line, 'step') || weekdays.length !== 1 || hasTag(line, 'week')) return false;
  // Saturday's "ride" is what is ridden then, whatever it's called.
  const isActivity = listTexts(line, 'exercise').every(holdsActivity);
  const said = isActivity ? withoutTags(line, 'day', 'exercise') : withoutTags(line, 'day');
  tellChange(now, said, { ...place, head: onWeekdays(weekdays) }, line);
  return true;
}

/** "Rest 2 min between sets" */
function restAll(now: Now, line: PlanLine, place: Place): boolean {
  if (!isOfRests(line)) return false;
  tellOften(now, line, place);
  // Below "Thursday: rest" it is said of all days, and above what is done of that day.
  const head = now.next[0]?.role === 'work' ? place.head : undefined;
  // "3 min rest" right below "week 1: 5x5" is for the lifts that weeks tell.
  const isOfWeeks = !line.isApart && now.above?.role === 'week';
  tellRests(now, line, { weeks: place.weeks, head }, line, isOfWeeks ? nameAbove(now) : []);
  return true;
}

/** "You can also use the bike for 10 minutes, three times a week" tells no more than when that is done. */
function repeatWork(now: Now, line: PlanLine, place: Place): boolean {
  const weekdays = listOften(now, line).flatMap(listDaysOf);
  const isWork =
    hasTag(line, 'exercise') && hasTag(line, ...SETS) && !hasTag(line, 'step', 'same', 'of', 'week', 'day');
  if (weekdays.length === 0 || !isWork || !isPlacedElsewhere(now)) return false;
  tellFrame(now, line, place.weeks, line, onWeekdays(weekdays));
  return true;
}

const IS_REST = /(?<!\p{L})(?:rest|descans\p{L}*|between|entre)(?!\p{L})/iu;
const ENDS = /[\s,;.]+(?:(?:but|and|then|y|pero|luego)(?:\s+\p{L}+)?)?\s*$/iu;
const UNTIL_WEEK = /(?<!\p{L})(?:until|hasta)\s+(?:la\s+)?(?:week|semana)\s+\d/iu;

function tellClauses(now: Now, line: PlanLine, place: Place) {
  const { length } = now.facts;
  const clauses = cutHeads(line).flatMap(partFurther);
  const isOfWeeks = hasTag(line, 'week') && (clauses.length > 1 || hasTag(line, 'day'));
  if (!isOfWeeks) tellOften(now, line, place);
  // "Week 2 RPE 8, week 3 RPE 9 on the main lifts"
  const named = clauses
    .map(({ said }) => [...listTexts(said, 'exercise'), ...listTexts(said, 'of')])
    .filter(({ length }) => length > 0);
  const how = isOfWeeks && named.length === 1 && named[0] && !named[0].every(areAll) ? { of: named[0] } : {};
  for (const [index, clause] of clauses.entries()) {
    const { said, days, titles } = clause;
    const before = now.facts.length;
    const own = {
      ...place,
      weeks: findWeeksOfClause(now, line, clause, clauses[index - 1]) ?? place.weeks,
    };
    if (isOfWeeks) tellOften(now, { ...said, marks: [...days, ...titles, ...said.marks] }, own, line);
    const isFramed = isAroundWork({ ...said, marks: [...titles, ...said.marks] });
    const isWork =
      hasTag(said, 'exercise') &&
      hasTag(said, ...SETS) &&
      !hasTag(said, 'step', 'same') &&
      // "Everything is 5x5 except deadlifts, 1x5"
      !listTexts(said, 'of').some(areAll) &&
      !listTexts(said, 'kind').some((kind) => LAST.test(kind));
    // "Warm up and cool down 10 min on Thursdays"
    const isOnly = clauses.every((one) => one === clause || !hasTag(one.said, ...SETS));
    const weekdays = (isOnly ? listTexts(line, 'day') : days.map(({ text }) => text)).flatMap((text) =>
      readWeekdays(text),
    );
    // "Run on Tuesday and Saturday, 5 min walk before and after" opens none of them.
    const areOpen = hasTold(now, 'day');
    const head = isFramed && areOpen && weekdays.length > 0 ? onWeekdays(weekdays) : undefined;
    const { rests, work } = partRests(said);
    if ((isWork || isFramed) && hasTag(rests, 'rest') && IS_REST.test(line.text))
      tellChange(now, rests, own, line);
    if (isFramed) tellFrame(now, line, own.weeks, withoutTags(work, 'kind', 'step', 'title'), head);
    else if (isWork && (!own.weeks || tellWhen(line) || isOfEach(line)))
      tellFrame(now, line, own.weeks, withoutTags(work, 'kind'));
    // "On Sunday you do the same on your own" repeats no week.
    else if (days.length > 0 && clause.weeks.length === 0)
      tellChange(now, withoutTags(said, 'same'), own, line, how);
    else if (said.marks.length > 0) tellChange(now, said, own, line, how);
    // "Add weight each week, but take week 4 easy"
    const text = said.text.replace(ENDS, '').trim();
    if (clauses.length > 1 && hasTag(said, 'step') && now.facts.length === before)
      tell(now, { ...said, text }, own, { is: 'note' });
  }
  // "Wear the brace until week 6"
  if (UNTIL_WEEK.test(line.text) && now.facts.length === length) tell(now, line, place, { is: 'note' });
}
