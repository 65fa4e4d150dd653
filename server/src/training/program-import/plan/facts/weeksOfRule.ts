import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import { readWeekdays } from '../../values/readWeekdays.ts';
import type { Weeks } from '../../values/readWeeks.ts';
import type { PlanLine } from '../Fact.ts';
import { type Clause, cutHeads, THEN } from './cutHeads.ts';
import { findWeeks } from './findWeeks.ts';
import type { Now } from './Now.ts';
import { IS_USUAL } from './tellDay.ts';

const SOME_WEEKS =
  /^\W*(?:(?:in|on|en)\s+)?(?:weeks|days|semanas|d[ií]as)\s+(?:with|when|where|con|en\s+que)(?!\p{L})/iu;
const FORBIDS = /^\W*(?:don['’]?t|do\s+not|never|avoid|no\s+\p{L}+[ae]s|nunca)\s/iu;

/** "Weeks with a Wednesday game we only do Tuesday" are known to nobody yet, and "don't run the same day, do it on Friday" is of other training. */
export const isOfOthers = (line: PlanLine): boolean =>
  SOME_WEEKS.test(line.text) || (hasTag(line, 'day') && !hasTag(line, 'week') && FORBIDS.test(line.text));

/** The weeks of a rule that names none. */
export const findWeeksAround = (now: Now, line: PlanLine): Weeks | undefined =>
  findWeeksAbove(now, line) ??
  (isOfWeekAbove(now, line) ? now.toldWeeks : undefined) ??
  ((isWithinWeek(now) && !isBelowList(now, line)) || isDayOfWeek(now, line) || isOfPhase(now, line)
    ? now.weeks
    : undefined);

const isCalendar = ({ marks }: PlanLine): boolean =>
  marks.every(({ tag }) => tag === 'day' || tag === 'often');

/** "Phase 3", and below its exercises "3 times a week", where the other phases tell theirs as well */
const isOfPhase = ({ facts, weeks }: Now, line: PlanLine): boolean =>
  weeks !== undefined &&
  !line.isApart &&
  hasTag(line, 'day', 'often') &&
  !hasTag(line, 'step', 'rest', 'week') &&
  facts.some((fact) => fact.is === 'often' && fact.weeks);

/** "Weeks 2 and 3: calf raises 3x15. Every day" */
const isOfWeekAbove = ({ toldWeeks }: Now, line: PlanLine): boolean =>
  line.isFurther === true && toldWeeks !== undefined && isCalendar(line);

/** Below "week 1: 5x3" and "week 2: 5x4", what stands apart from them is said of both. */
const isBelowList = ({ above }: Now, line: PlanLine): boolean => line.isApart && above?.role === 'week';

/** The weeks that a clause names, by their numbers or by what they are like. */
export const findWeeksOfClause = (
  now: Now,
  line: PlanLine,
  clause: Clause,
  before: Clause | undefined,
): Weeks | undefined => followWeeks(now, line, clause, before) ?? findEasier(now, line);

const GOES_ON = /^\W*(?:and|but|so|just|only|same|y|pero|s[oó]lo|mism[oa]s?|igual)(?!\p{L})/iu;

/** "Week 5 is a deload. Same exercises, but 2 sets" goes on with that week. */
const findWeeksAbove = ({ above, lastWeek }: Now, line: PlanLine): Weeks | undefined =>
  above && line.isFurther && hasTag(above, 'week') && GOES_ON.test(line.text)
    ? cutHeads(above)
        .map((clause) => findWeeks(clause, lastWeek))
        .findLast(Boolean)
    : undefined;

/** Below the last week what is said holds for all, unless the week tells nothing else. */
const isWithinWeek = ({ next, facts, weeks }: Now): boolean =>
  next.some(({ role }) => role === 'week') ||
  !facts.some(
    (fact) =>
      fact.weeks === weeks &&
      (fact.is === 'work' || fact.is === 'day' || (fact.is === 'said' && fact.line.role === 'week')),
  );

/** Among the days of the last week "Wed: squat 3x3" is one of them, and "Wednesdays" are those of all weeks. */
function isDayOfWeek({ facts, weeks }: Now, line: PlanLine): boolean {
  const [first] = line.marks;
  const days = facts.filter((fact) => fact.is === 'day' && fact.weeks === weeks);
  const [weekday] = first?.tag === 'day' && !IS_USUAL.test(first.text) ? readWeekdays(first.text) : [];
  return (
    weekday !== undefined &&
    !line.isApart &&
    days.length > 0 &&
    !days.some(({ head }) => head?.weekdays.includes(weekday))
  );
}

/** The weeks of a clause: "first week every day, after that Monday and Thursday" */
function followWeeks(
  now: Now,
  line: PlanLine,
  clause: Clause,
  before: Clause | undefined,
): Weeks | undefined {
  const own = findWeeks(
    clause,
    Math.max(now.lastWeek, ...((before && findWeeks(before, now.lastWeek)?.(1)) ?? [])),
  );
  const isNext =
    before &&
    clause.weeks === before.weeks &&
    THEN.test(line.text.slice(before.days.at(-1)?.end, clause.days[0]?.start));
  return own && isNext
    ? (length) =>
        Array.from({ length }, (_none, index) => index + 1).filter((week) => week > Math.max(...own(length)))
    : own;
}

const EASIER_WEEK =
  /(?:(?:in|during|on|for|en|durante)(?:\s+(?:the|your|la)|(?=\s+de(?:-?load|scarga)))|^\W*(?:(?:the|your|la)\s+)?)\s*(?:de-?load|easy|light|recovery|semana\s+(?:de\s+descarga|suave|ligera)|descarga)(?:\s+week)?(?!\p{L})/iu;

/** "Skip it on the deload" and "deload week: just the main sets" are said of the week that was told to be lighter. */
function findEasier({ facts, next, lastWeek }: Now, line: PlanLine): Weeks | undefined {
  const told = facts.flatMap((fact) =>
    fact.is === 'said' && fact.saying.change?.isDeload && fact.weeks ? fact.weeks : [],
  );
  // "No accessories in the deload week" may stand above "week 4 is a deload".
  const below = next
    .filter((one) => hasTag(one, 'week') && listTexts(one, 'step').some(isDeload))
    .flatMap(({ marks }) => findWeeks({ weeks: marks.filter(({ tag }) => tag === 'week') }, lastWeek) ?? []);
  const easier = told.length > 0 ? told : below;
  return easier.length > 0 && EASIER_WEEK.test(line.text)
    ? (length) => easier.flatMap((weeks) => weeks(length))
    : undefined;
}
const isDeload = (step: string): boolean => /de-?load|descarga/i.test(step);
