import { hasTag, listTexts, withoutTags } from '../marks/MarkedLine.ts';
import { readWeeks, type Weeks } from '../values/readWeeks.ts';
import { type Clause, cutHeads } from './cutHeads.ts';
import type { Head, Place, PlanLine } from './Fact.ts';
import { isOfEach, type Now, tell, tellWhen } from './Now.ts';
import { isRestDay, readHead } from './readHead.ts';
import { readPart } from './readPart.ts';
import { readSayings } from './readSayings.ts';
import { addWork, AIMS, SETS, tellFrame, tellWork } from './tellWork.ts';

const IS_WEEK = /we?e?k|semana|sem(?!\p{L})/iu;
const LONGEST = 52;

/** The weeks that a clause names. "Phase 1 (weeks 1-3)" names them twice. */
export function findWeeks(now: Now, { weeks }: Clause): Weeks | undefined {
  const named = weeks.toSorted((one, other) => Number(IS_WEEK.test(other.text)) - Number(IS_WEEK.test(one.text)));
  return named.map(({ text }) => readWeeks(text, now.lastWeek)).find(Boolean);
}

export function tellWeek(now: Now, line: PlanLine) {
  const clauses = cutHeads(line);
  const isNamed = hasTag(line, 'week');
  // "Always walk 5 minutes first" below the last week
  if (!isNamed && isOfEach(line) && hasTag(line, 'exercise')) {
    tellFrame(now, line);
    return;
  }
  if (isNamed && !now.areWeeksInDays) now.head = undefined;
  let isOpen = true;
  for (const [index, clause] of clauses.entries()) {
    if (clause.weeks.length > 0 && clause.weeks !== clauses[index - 1]?.weeks) {
      // "Race week" is the one behind the last.
      const next = now.lastWeek + 1;
      now.weeks = findWeeks(now, clause) ?? (() => [next]);
      now.lastWeek = Math.max(now.lastWeek, ...now.weeks(now.lastWeek).filter((week) => week < LONGEST));
      now.group = undefined;
    }
    if (clause.days.length > 0) {
      tellClauseOfDay(now, clause);
      continue;
    }
    const place = { weeks: now.weeks, head: now.head };
    const [title] = [...clause.titles.map(({ text }) => text), ...listTexts(clause.said, 'step')];
    if (title) tell(now, line, place, { is: 'title', title });
    if (clause.said.marks.length === 0) continue;
    tellSaid(now, clause.said, place, line);
    isOpen &&= !isNamed || !hasTag(clause.said, 'exercise', 'rounds', ...SETS);
  }
  const [next] = now.next;
  const isAlone = next?.role !== 'day' && next?.role !== 'work' && hasTag(line, 'step', 'same');
  // "Week 4: 5x5" tells all of it, and what follows is for every week.
  if (!isOpen || (isNamed && isAlone)) now.weeks = undefined;
}

export function tellDay(now: Now, line: PlanLine) {
  if (now.areWeeksInDays) now.weeks = undefined;
  for (const clause of cutHeads(line)) tellClauseOfDay(now, clause);
}

export function tellClauseOfDay(now: Now, clause: Clause) {
  const [next] = now.next;
  const { said } = clause;
  const isHead = clause.days.length > 0 || clause.titles.length > 0;
  let when: ReturnType<typeof tellWhen>;
  if (isHead) {
    const head = readHead(clause, now.facts.length + 1);
    // "Sat: sprints" above what is done is called so.
    const isCalled = next?.role === 'work' && hasTag(said, 'exercise') && !hasTag(said, ...SETS, 'load', 'or');
    if (isCalled) head.title ||= listTexts(said, 'exercise').join(' & ');
    if (isToldAgain(now, head)) {
      now.weeks = undefined;
      when = tellWhen(said);
    } else if (isScheme(now)) now.weeks = undefined;
    // "After the deadlifts, both days"
    const isOfAll = head.weekdays.length === 0 && /both|each|every|ambos|cada|tod[oa]s/i.test(head.name);
    Object.assign(now, { head: isOfAll ? undefined : head, group: undefined, before: undefined, last: [] });
    if (!isOfAll) tell(now, said, now, { is: 'day' });
    if (isRestDay(head.title)) now.head = undefined;
    if (isCalled && !hasTag(next, 'exercise')) return;
  }
  // "Tuesday (before training, 40 min)" tells how long all of it takes.
  const isLength = said.marks.every(({ tag }) => tag === 'time' || tag === 'load') && next?.role === 'work';
  if (said.marks.length > 0 && !(isHead && isLength)) tellSaid(now, said, { weeks: now.weeks, head: now.head }, said, when);
}

/** "Week 3: 5 @ 75%, 3 @ 85%" are sets for the days that are listed below all weeks. */
const isScheme = ({ facts, weeks }: Now): boolean =>
  weeks !== undefined &&
  facts.some(
    (fact) =>
      fact.weeks === weeks &&
      !fact.head &&
      fact.is === 'work' &&
      fact.entries.every(({ exerciseName }) => !exerciseName),
  );

/** Below the last week, a Monday that it has by now is the Monday of every week. */
function isToldAgain(now: Now, head: Head): boolean {
  const isLast = !now.next.some(({ role }) => role === 'week');
  const isOfWeekday = (fact: Now['facts'][number]) =>
    fact.is === 'work' && fact.head?.weekdays.some((weekday) => head.weekdays.includes(weekday));
  const inWeek = now.facts.filter(({ weeks }) => weeks && weeks === now.weeks);
  const others = now.facts.filter(({ weeks }) => weeks && weeks !== now.weeks);
  const isUsual = others.some((fact) => isOfWeekday(fact) && others.some((one) => one !== fact && one.weeks === fact.weeks && one.line !== fact.line && isOfWeekday(one)));
  return isLast && now.weeks !== undefined && inWeek.some(isOfWeekday) && !isUsual;
}

/** What a clause says: exercises, sets for those that stand elsewhere, or what changes. */
export function tellSaid(now: Now, said: PlanLine, place: Place, line: PlanLine, when?: ReturnType<typeof tellWhen>) {
  const isChange = hasTag(said, 'same') || (hasTag(said, 'step') && !hasTag(said, ...AIMS));
  const group = hasTag(said, 'exercise', 'reps', 'sets') ? undefined : readPart(said, now.context.reading);
  // "Week 2: 40 s on, 20 s off, 4 rounds" is how the circuit is done.
  if (group && place.weeks && !hasTag(said, 'distance')) tell(now, line, place, { is: 'said', saying: { of: [], group } });
  else if (isChange || !hasTag(said, 'exercise', ...SETS)) tellChange(now, said, place, line);
  else if (when) {
    const { length } = now.facts;
    addWork(now, said, place, line);
    for (const fact of now.facts.slice(length)) if (fact.is === 'work') fact.when = when;
  } else addWork(now, said, place, line);
}

export function tellChange(now: Now, said: PlanLine, place: Place, line: PlanLine) {
  const [same] = listTexts(said, 'same');
  if (same && (place.weeks ?? place.head)) tell(now, line, place, { is: 'same', as: same });
  for (const saying of readSayings(said, now.context)) tell(now, line, place, { is: 'said', saying });
}

/** "Squat: week 1 3x8, week 2 3x6" is one exercise with its weeks. */
export function tellByWeek(now: Now, line: PlanLine) {
  const [first, ...others] = cutHeads(withoutTags(line, 'title', 'day'));
  if (!first || !hasTag(line, 'week')) {
    tellWork(now, line);
    return;
  }
  const place = { weeks: now.weeks, head: now.head };
  addWork(now, first.said, place, line);
  const of = now.last.map(({ called }) => called);
  for (const clause of others)
    for (const saying of readSayings(clause.said, now.context))
      tell(now, line, { ...place, weeks: findWeeks(now, clause) }, { is: 'said', saying: { ...saying, of } });
}
