import { hasTag, listTexts, withoutTags } from '../../marks/MarkedLine.ts';
import { AIMS, SETS } from '../../marks/tags.ts';
import { ALL_DAYS, readWeekdays } from '../../values/readWeekdays.ts';
import { readWeeks } from '../../values/readWeeks.ts';
import type { PlanLine } from '../Fact.ts';
import { saysMore } from './listRemarks.ts';
import { isOfTraining, type Now, PERHAPS, tell, hasTold } from './Now.ts';
import { cutHeads } from './cutHeads.ts';
import type { Weeks } from '../../values/readWeeks.ts';
import { findWeeks } from './findWeeks.ts';
import { findSession, isComment, isOfHere } from './isComment.ts';
import { partSentences } from '../lines/partSentences.ts';
import { isOfRests } from './readRests.ts';
import { BOTH_DAYS } from '../lines/days/mendDays.ts';
import { isPartName } from './tellDay.ts';
import { tellDaysOfRule } from './tellDaysOfRule.ts';
import { tellSayings } from './tellSayings.ts';
import { tellNextCycle } from './tellNextCycle.ts';
import { isPerhaps, tellPerhaps } from './tellPerhaps.ts';
import { tellChange } from './tellSaid.ts';
import { findWeeksAround, isOfOthers } from './weeksOfRule.ts';
import { tellWeek, tellWeeksOfAbove } from './tellWeek.ts';
import { tellAgain } from './tellWork.ts';
import { listCalled } from '../Entry.ts';

/** "1500 m total" adds up what stands above. */
const isTotal = ({ text, marks }: PlanLine): boolean =>
  TOTAL.test(text) && marks.length > 0 && marks.every(({ tag }) => tag === 'distance' || tag === 'time');
const TOTAL =
  /(?<!\p{L})(?:total|altogether|all\s+up|in\s+all|(?:that|it)(?:['’]s|\s+makes|\s+adds)|en\s+total|suma\p{L}*)(?!\p{L})/iu;
/** "+ means as many as you can" and "the plus means" explain what stands elsewhere. */
const MEANS =
  /(?<!\p{L})(?:["“'’]?[+*#]["”'’]?(?:\s+(?:sets?|signs?|series))?\s*(?:=|(?:means?|is|are|es|son|significa|quiere\s+decir)(?!\p{L}))|(?:plus|asterisk|asterisco)(?:\s+(?:sets?|signs?))?\s+(?:means?|significa)(?!\p{L}))/iu;

/** "Steps: 8-10k a day" are no part of a session. */
const isOfLife = (line: PlanLine): boolean => /(?<!\p{L})(?:steps|pasos)(?!\p{L})/iu.test(line.text);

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
    hasTold(now, 'day') &&
    listTexts(written, 'day').every((day) =>
      readWeekdays(day).length === ALL_DAYS.length ? isOfTraining(now, written) : BOTH_DAYS.test(day),
    );
  const said = isOfAll ? withoutTags(written, 'day') : written;
  const isIf = isPerhaps(said);
  // "If it stays quiet, 60 kg next week" is told of no certain week.
  const line = isIf ? withoutTags(said, 'week') : said;
  if (MEANS.test(written.text) || isOfOthers(written)) {
    tell(now, written, {}, { is: 'note' });
    return;
  }
  const { length } = now.facts;
  const above = now.facts.findLast(({ is }) => is !== 'note');
  const isBelowDay = above?.is === 'day' && above.head === now.head;
  if (hasTag(written, 'exercise') && tellAgain(now, written)) return;
  // "6 x 60 s hard. Add one each week" goes on with it.
  const [next] = now.next;
  const isAmong = !written.isApart && next?.role === 'work' && !next.isApart;
  const isBehindWork =
    (written.isFurther === true || isAmong) && (now.above?.role === 'work' || now.above?.role === 'day');
  const isMore =
    isBehindWork && now.last.length > 0 && hasTag(line, 'step') && !hasTag(line, 'exercise', 'of', 'week');
  const how = isMore ? { of: listCalled(now.last) } : {};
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
  if (isTotal(line) || isOfLife(line)) tell(now, line, place, { is: 'note' });
  else if (tellNextCycle(now, line)) return;
  else if (opensWeek(now, line)) tellWeek(now, withoutTags(line, 'title', 'step'));
  else if (isIf) tellPerhaps(now, line, place, how);
  else if (isMore) tellChange(now, line, place, line, how);
  else if (!tellDaysOfRule(now, line, place)) tellSayings(now, line, place);
  const told = cutHeads(line).flatMap((clause) => findWeeks(clause, now.lastWeek) ?? []);
  // "Weeks 1-2 both legs, from week 3 one leg" is for all of them.
  const weeks: Weeks | undefined =
    told.length > 0 ? (length) => [...new Set(told.flatMap((one) => one(length)))] : undefined;
  const often = listTexts(line, 'often');
  const isLength = often.length > 0 && often.length === line.marks.length;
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
  line.marks.every(({ tag }) => tag === 'week' || tag === 'note' || tag === 'step');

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
    !(IS_ABOVE.test(line.text) || (saysMore(line) && hasTold({ facts }, 'work'))) &&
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
