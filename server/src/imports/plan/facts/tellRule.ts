import { hasTag, listTexts, onlyTags, withoutTags } from '../../marks/MarkedLine.ts';
import { AIMS, SETS, type Mark, type Tag } from '../../marks/tags.ts';
import { listDaysOf, readOften } from '../../values/readOften.ts';
import { holdsActivity } from '../../names/isActivity.ts';
import { ALL_DAYS, readWeekdays } from '../../values/readWeekdays.ts';
import { readWeeks } from '../../values/readWeeks.ts';
import type { Place, PlanLine } from '../Fact.ts';
import { areAll } from '../weeks/findMeant.ts';
import { saysMore } from './listRemarks.ts';
import { isOfDayAbove } from './placeRest.ts';
import { isOfEach, isOfTraining, type Now, PERHAPS, tell, tellWhen } from './Now.ts';
import { cutHeads } from './cutHeads.ts';
import type { Weeks } from '../../values/readWeeks.ts';
import { findWeeks } from './findWeeks.ts';
import { findSession, isComment, isOfHere } from './isComment.ts';
import { partFurther } from './partFurther.ts';
import { isRestDay } from './readHead.ts';
import { partSentences } from '../lines/partSentences.ts';
import { isOfRests, partRests } from './readRests.ts';
import { BOTH_DAYS } from '../lines/days/mendDays.ts';
import { isPartName } from './tellDay.ts';
import { isAroundWork, isOfDays, tellDaysOfRule } from './tellDaysOfRule.ts';
import { tellFrame } from './tellFrame.ts';
import { tellNextCycle } from './tellNextCycle.ts';
import { isPerhaps, tellPerhaps } from './tellPerhaps.ts';
import { isPlacedElsewhere, tellOften } from './tellOften.ts';
import { nameAbove, tellRests } from './tellRests.ts';
import { isOrderOf, tellChange } from './tellSaid.ts';
import { findWeeksAround, findWeeksOfClause, isOfOthers } from './weeksOfRule.ts';
import { tellByWeek, tellWeek, tellWeeksOfAbove } from './tellWeek.ts';
import { tellAgain } from './tellWork.ts';
import { LAST } from '../../work/readMark.ts';

const IS_REST = /(?<!\p{L})(?:rest|descans\p{L}*|between|entre)(?!\p{L})/iu;

/** "You'll run 20 min without stopping" above all that is done is what it's for. */
const isGoal = ({ facts, next }: Now, line: PlanLine): boolean =>
  hasTag(line, 'exercise') &&
  hasTag(line, 'time', 'distance') &&
  !hasTag(line, 'day', 'week', 'sets') &&
  !tellWhen(line) &&
  !isOfEach(line) &&
  !facts.some(({ is }) => is === 'work') &&
  next.some(({ role }) => role === 'work' || role === 'week' || role === 'day');

/** "10k training, 6 weeks" above all that is done says what it's for. */
const isAimOfPlan = ({ facts }: Now, { marks }: PlanLine): boolean =>
  marks.some(({ tag }) => tag === 'distance') &&
  marks.every(({ tag }) => tag === 'distance' || tag === 'often' || tag === 'title') &&
  !facts.some(({ is }) => is === 'work');

/** "1500 m total" adds up what stands above. */
const isTotal = ({ text, marks }: PlanLine): boolean =>
  TOTAL.test(text) && marks.length > 0 && marks.every(({ tag }) => tag === 'distance' || tag === 'time');
const TOTAL =
  /(?<!\p{L})(?:total|altogether|all\s+up|in\s+all|(?:that|it)(?:['’]s|\s+makes|\s+adds)|en\s+total|suma\p{L}*)(?!\p{L})/iu;
/** "+ means as many as you can" and "the plus means" explain what stands elsewhere. */
const MEANS =
  /(?<!\p{L})(?:["“'’]?[+*#]["”'’]?(?:\s+(?:sets?|signs?|series))?\s*(?:=|(?:means?|is|are|es|son|significa|quiere\s+decir)(?!\p{L}))|(?:plus|asterisk|asterisco)(?:\s+(?:sets?|signs?))?\s+(?:means?|significa)(?!\p{L}))/iu;

/** "Steps: 8-10k a day" are no part of a session. */
const isOfLife = (line: PlanLine): boolean =>
  /(?<!\p{L})(?:steps|pasos)(?!\p{L})/iu.test(line.text) &&
  hasTag(line, 'often') &&
  !hasTag(line, 'exercise', 'sets');

/** What is said of the plan, and not of what stands in one place. */
export function tellRule(now: Now, written: PlanLine) {
  if (tellWeeksOfAbove(now, written)) return;
  // "add 2.5 kg if you got all reps. rest 3 min on the big ones"
  const sentences = isPerhaps(written) && hasTag(written, 'step') ? partSentences(written) : [];
  if (sentences.length > 1 && sentences.some(isOfRests)) {
    for (const sentence of sentences) tellRule(now, sentence);
    return;
  }
  // "After the main lift every day" is said of the days that there are.
  const isOfAll =
    now.facts.some(({ is }) => is === 'day') &&
    listTexts(written, 'day').every((day) =>
      readWeekdays(day).length === ALL_DAYS.length ? isOfTraining(now, written) : BOTH_DAYS.test(day),
    );
  const said = isOfAll ? withoutTags(written, 'day') : written;
  const isIf = isPerhaps(said) && !leadsList(now, said);
  // "If it stays quiet, 60 kg next week" is told of no certain week.
  const line = isIf ? withoutTags(said, 'week') : said;
  if (MEANS.test(written.text) || isOfOthers(now, written)) {
    tell(now, written, {}, { is: 'note' });
    return;
  }
  const { length } = now.facts;
  const above = now.facts.findLast(({ is }) => is !== 'note');
  const isBelowDay = above?.is === 'day' && above.head === now.head && now.head !== undefined;
  if (isBelowDay && now.head && isRestDay(written.text) && !hasTag(written, 'rest')) {
    now.head.title = written.text.trim();
    return;
  }
  if (hasTag(written, 'exercise') && tellAgain(now, written)) return;
  // "6 x 60 s hard. Add one each week" goes on with it.
  const [next] = now.next;
  const isAmong = !written.isApart && next?.role === 'work' && !next.isApart;
  const isBehindWork =
    (written.isFurther === true || isAmong) &&
    (now.above?.role === 'work' || now.above?.role === 'day' || now.above?.role === 'more');
  const isMore =
    isBehindWork && now.last.length > 0 && hasTag(line, 'step') && !hasTag(line, 'exercise', 'of', 'week');
  const how = isMore
    ? { of: now.last.flatMap(({ exerciseName, called }) => (exerciseName ? called : [])) }
    : {};
  const optional = isIf && /\d/.test(listTexts(said, 'week').join()) ? cutHeads(said) : [];
  const place = {
    weeks: hasTag(line, 'week')
      ? undefined
      : (optional.map((clause) => findWeeks(clause, now.lastWeek)).find(Boolean) ??
        findWeeksAround(now, line)),
    head: isBelowDay || isMore ? now.head : undefined,
  };
  const [only] = cutHeads(line).flatMap(({ weeks }) => weeks);
  // "Curls every session. Not in week 2"
  if (only?.text.startsWith('not ') && !hasTag(line, 'exercise', 'of', 'day', 'same', ...SETS)) {
    for (const fact of now.facts) if (fact.line.text === now.above?.text) fact.weeks = readWeeks(only.text);
    return;
  }
  // Below the last week, "Sundays are easy" is said of all Sundays.
  const isUsual = listTexts(line, 'day').some((day) => ALL_OF_A_DAY.test(day));
  const here = isUsual ? { ...place, head: now.head } : now;
  // "The Sunday runs should be slow enough to chat" asks for no further ones.
  if (isComment(now, line)) {
    tell(now, line, isOfHere(now, line) ? here : place, { is: 'note' });
    return;
  }
  // "Proper boots for session 2, it's on the grass"
  const session = findSession(now, line);
  if (session) {
    tell(now, line, { head: session }, { is: 'note' });
    return;
  }
  // "- Hangboard repeaters: 7 s on, 3 s off x 6 is one set" in the list of a day
  const isItem =
    isBelowDay && /^\s*[-•*–]\s/.test(line.text) && hasTag(line, 'exercise') && hasTag(line, ...AIMS);
  if (isItem) tellByWeek(now, line);
  else if (isTotal(line) || isOfLife(line)) tell(now, line, place, { is: 'note' });
  else if (isGoal(now, line) || isAimOfPlan(now, line)) tellOften(now, line, {});
  else if (tellNextCycle(now, line)) return;
  else if (opensWeek(now, line)) tellWeek(now, withoutTags(line, 'title', 'step'));
  else if (isIf) tellPerhaps(now, line, place, how);
  else if (isMore) tellChange(now, line, place, line, how);
  else if (!tellDaysOfRule(now, line, place)) tellSayings(now, line, place);
  const told = cutHeads(line).flatMap((clause) => findWeeks(clause, now.lastWeek) ?? []);
  // "Weeks 1-2 both legs, from week 3 one leg" is for all of them.
  const weeks: Weeks | undefined =
    told.length > 0 ? (length) => [...new Set(told.flatMap((one) => one(length)))] : undefined;
  // "Run this for 4 weeks" is counted elsewhere.
  const isHeading = line.marks.length === 0 && !/\s\S+\s|[.!?]$/.test(line.text.trim());
  const often = listTexts(line, 'often');
  const isLength =
    isHeading || (often.length > 0 && often.length === line.marks.length && !isOfHere(now, line));
  // "Leave the Saturday run out in week 3" may have told that by now.
  const isTold = now.facts.length > length || now.facts.at(-1)?.line.text === line.text;
  if (!isLength && !isTold)
    tell(now, line, isOfHere(now, line) ? here : { ...place, weeks: weeks ?? place.weeks }, { is: 'note' });
  // "From week 3, if it feels easy, do 3 sets" keeps its condition.
  else if (weeks && PERHAPS.test(line.text)) tell(now, line, { ...place, weeks }, { is: 'note' });
}

/** "Sundays" and "los domingos" */
const ALL_OF_A_DAY = /\p{L}days$|(?:s[aá]bados|domingos)$|^(?:todos\s+)?los\s/iu;
/** "That's week 1" closes it. */
const IS_ABOVE = /^\W*(?:(?:so|and|y)\s+)?(?:that(?:['’]s|\s+(?:is|was))|es[ao]\s+(?:es|era))(?!\p{L})/iu;

/** "After 2 weeks add:" and "from week 3, if nothing hurts:" above what is done then */
const leadsList = ({ next: [next] }: Now, line: PlanLine): boolean =>
  hasTag(line, 'week') &&
  /:\s*$/.test(line.text) &&
  next?.role === 'work' &&
  line.marks.every(
    ({ tag, text }) => tag === 'week' || tag === 'note' || (tag === 'step' && isOrderOf(text)),
  );

/** "Week 1:", "accessories, weeks 1-3 only:" and "week 1: run 3 min, walk 2 min, 4 times" */
function opensWeek(now: Now, line: PlanLine): boolean {
  const { facts, above } = now;
  const [next] = now.next;
  // "(Weeks 3 and 4 do 14 of them)" is said of the line above.
  if (/^\W*\(/.test(line.text) && hasTag(line, 'week') && above?.role === 'work') return true;
  if (leadsList(now, line)) return true;
  const isHead =
    hasTag(line, 'week') &&
    // "Week 4 is meant to be easy, don't add anything" below what is done
    !(IS_ABOVE.test(line.text) || (saysMore(line) && facts.some(({ is }) => is === 'work'))) &&
    line.marks.every(
      ({ tag, text }) =>
        tag === 'week' ||
        // "From week 13 (3 times a week)" above what is done
        (tag === 'often' && next?.role === 'work' && !next.isApart) ||
        (tag === 'title' && isPartName(text)) ||
        (tag === 'of' && /[:)]\s*$/.test(line.text)),
    ) &&
    next?.role !== 'talk';
  const isWork =
    line.marks[0]?.tag === 'week' &&
    hasTag(line, 'exercise') &&
    hasTag(line, ...AIMS) &&
    !hasTag(line, 'step', 'same', 'of');
  // "In the second week run for two minutes" stands beside the first.
  return isHead || (isWork && facts.every((fact) => fact.is !== 'work' || fact.weeks || fact.when));
}

/** "Each week add 2 min to the Tuesday run and 5 min to the Saturday run" */
function tellOfDays(now: Now, line: PlanLine, place: Place) {
  const often = line.marks.filter(({ tag }) => tag === 'often');
  let from = 0;
  for (const day of line.marks.filter(({ tag }) => tag === 'day')) {
    const said = onlyTags(line, 'step', 'time', 'distance', 'load').marks.filter(
      ({ start }) => start >= from && start < day.start,
    );
    const steps = said.map((mark): Mark =>
      mark.tag === 'step' ? mark : { ...mark, tag: 'step', text: `add ${mark.text}` },
    );
    const marks = [...often, ...steps].toSorted((one, other) => one.start - other.start);
    const head = { id: 0, weekdays: readWeekdays(day.text), name: '', title: '' };
    tellChange(now, { ...line, marks }, { ...place, head }, line);
    from = day.end;
  }
}

const ENDS = /[\s,;.]+(?:(?:but|and|then|y|pero|luego)(?:\s+\p{L}+)?)?\s*$/iu;

const UNTIL_WEEK =
  /^(?!\W*(?:do|repeat|run|follow|haz|repite|sigue)\s).*(?<!\p{L})(?:until|hasta)\s+(?:la\s+)?(?:week|semana)\s+\d/iu;

const OF_ROTA: ReadonlySet<Tag> = new Set(['day', 'often', 'title', 'week']);

/** "Mon/Wed/Fri, alternate A and B, so the first week ABA" goes on so in all weeks. */
const isRota = ({ context }: Now, line: PlanLine): boolean =>
  listTexts(line, 'day').length === 1 &&
  line.marks.every(({ tag }) => OF_ROTA.has(tag)) &&
  listTexts(line, 'often').some((often) => readOften(often, context.reading).isInTurn);

const ONE_SET =
  /(?<!\p{L})(?:to|on|in|a|en)\s+(?:(?:the|your|la|tu)\s+)?(?:first|second|third|last|final|primera|segunda|tercera|[uú]ltima)\s+(?:set|serie)(?!\p{L})/iu;

function tellSayings(now: Now, line: PlanLine, place: Place) {
  const { length } = now.facts;
  const own = listTexts(line, 'day').flatMap((text) => readWeekdays(text));
  if (own.length > 1 && isOfDays(line)) {
    tellOfDays(now, line, place);
    return;
  }
  // "Every week add one rep to the first set on day 1, then to the second" grows no whole exercise.
  if (hasTag(line, 'step') && hasTag(line, 'often') && ONE_SET.test(line.text)) {
    const days = listTexts(line, 'day').map((day) => day.toLowerCase());
    const head = now.facts.find((fact) => days.includes(fact.head?.name.toLowerCase() ?? ''))?.head;
    tell(now, line, { ...place, head: head ?? place.head }, { is: 'note' });
    return;
  }
  // "Add 1 km to the Saturday run each week"
  if (hasTag(line, 'step') && own.length === 1 && !hasTag(line, 'week') && !isAroundWork(line)) {
    tellChange(
      now,
      // Saturday's "ride" is what is ridden then, whatever it's called.
      withoutTags(
        line,
        'day',
        ...(listTexts(line, 'exercise').every(holdsActivity) ? ['exercise' as const] : []),
      ),
      { ...place, head: { id: 0, weekdays: own, name: '', title: '' } },
      line,
    );
    return;
  }
  if (isOfRests(line)) {
    tellOften(now, line, place);
    // Below "Thursday: rest" it is said of all days, and below what is done on Mondays of these.
    const head = now.next[0]?.role === 'work' ? place.head : isOfDayAbove(now, line) ? now.head : undefined;
    // "3 min rest" right below "week 1: 5x5" is for the lifts that weeks tell.
    const isOfWeeks = !line.isApart && now.above?.role === 'week' && hasTag(now.above, ...SETS);
    tellRests(now, line, { weeks: place.weeks, head }, line, isOfWeeks ? nameAbove(now) : []);
    return;
  }
  if (isRota(now, line)) {
    tellOften(now, line, {});
    return;
  }
  // "You can also use the bike for 10 minutes, three times a week" tells no more than when that is done.
  const times = listTexts(line, 'often').flatMap((text) => listDaysOf(readOften(text, now.context.reading)));
  if (
    times.length > 0 &&
    hasTag(line, 'exercise') &&
    hasTag(line, ...SETS) &&
    !hasTag(line, 'step', 'same', 'of', 'week', 'day') &&
    isPlacedElsewhere(now)
  ) {
    const head = { id: 0, weekdays: times, name: '', title: '' };
    tellFrame(now, line, place.weeks, line, head);
    return;
  }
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
    const areOpen = now.facts.some(({ is }) => is === 'day');
    const head =
      isFramed && areOpen && weekdays.length > 0 ? { id: 0, weekdays, name: '', title: '' } : undefined;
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
