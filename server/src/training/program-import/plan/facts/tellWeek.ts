import { SETS } from '../../marks/tags.ts';
import { addWork } from './addWork.ts';
import { LETTERS_IN_TURN, tellOften } from './tellOften.ts';
import { hasTag, listTexts, onlyTags, withoutTags } from '../../marks/MarkedLine.ts';
import { readWeekdays } from '../../values/readWeekdays.ts';
import { readWeeks } from '../../values/readWeeks.ts';
import { type Clause, cutHeads } from './cutHeads.ts';
import { findWeeks } from './findWeeks.ts';
import { type Head, type Place, type PlanLine, onWeekdays } from '../Fact.ts';
import { type Now, tell } from './Now.ts';
import { isEvent, listWeekdays } from './readHead.ts';
import { tellClauseOfDay } from './tellDay.ts';
import { isOrderOf, tellChange, tellSaid } from './tellSaid.ts';
import { tellWork } from './tellWork.ts';
import { listCalled } from '../Entry.ts';

const NAMED = /we?e?k|semana|race|deload|test|comp|meet|carrera|descarga/i;

const LAST_WEEK =
  /^\W*(?:(?:the|la)\s+)?(?:(?:last|final)\s+week|[uú]ltima\s+semana|(?:race|comp|meet|game)\s+week)\W*$/iu;
const IS_LIGHT =
  /(?<!\p{L})(?:light|easy|steady|suave|tranquil[oa]|ligero)(?:\s+(?:again|otra\s+vez))?\W*$/iu;
const LONGEST = 52;

/** "Week 3: tempo, Tue 5 km, Thu 8 km" opens weeks, and tells all that it says in them. */
export function tellWeek(now: Now, line: PlanLine) {
  if (tellWeeksOfAbove(now, line)) return;
  const clauses = cutHeads(line);
  const isNamed = hasTag(line, 'week');
  // Below "Saturday", "week 3: no Saturday" tells its days itself.
  if (isNamed && (!now.areWeeksInDays || hasTag(now.line ?? line, 'day'))) now.head = undefined;
  const { length } = now.facts;
  let isOpen = true;
  for (const [index, clause] of clauses.entries()) {
    if (clause.weeks.length > 0 && clause.weeks !== clauses[index - 1]?.weeks) openWeeks(now, clause);
    const days = clause.days.length > 0 ? clause.days : nameEventDay(now, clause);
    if (days.length > 0) {
      tellClauseOfDay(now, { ...clause, days });
      continue;
    }
    const place = { weeks: now.weeks, head: now.head };
    const [title] = [
      ...clause.titles.map(({ text }) => text),
      ...listTexts(clause.said, 'step').filter(
        (step) => !/\d|^\W*(?:none|nothing|nada|ningun[oa]?)\W*$/i.test(step) && !isOrderOf(step),
      ),
    ];
    const isRota = clause.titles.some(({ text }) => LETTERS_IN_TURN.test(text));
    if (isRota) tellOften(now, { ...clause.said, marks: [...clause.titles] }, place, line);
    else if (title) tell(now, line, place, { is: 'title', title });
    // "Week 4: go light again" changes no amount, and everybody decides how.
    if (listTexts(clause.said, 'step').some((step) => step === title && IS_LIGHT.test(step)))
      tell(now, line, { weeks: now.weeks }, { is: 'note' });
    tellOften(now, onlyTags(clause.said, 'often'), place, line);
    if (clause.said.marks.length === 0) continue;
    const above = now.lift ? [now.lift] : /^\W*\(/.test(line.text) ? listCalled(now.last) : [];
    if (above.length > 0) tellChange(now, clause.said, place, line, { of: above });
    else tellSaid(now, clause.said, place, line);
    isOpen &&= !isNamed || !hasTag(clause.said, 'exercise', 'rounds', ...SETS);
  }
  const [next] = now.next;
  const goesOn = next?.role === 'week' && !hasTag(next, 'week');
  const isAlone = !goesOn && next?.role !== 'day' && next?.role !== 'work' && hasTag(line, 'step', 'same');
  // "Week 4: carry on" is one more.
  if (
    isNamed &&
    now.facts.length === length &&
    next?.role !== 'day' &&
    /\p{L}/u.test(line.text.slice(line.marks.at(-1)?.end))
  )
    tell(now, line, { weeks: now.weeks }, { is: 'note' });
  // "Week 4: 5x5" tells all of it, and what follows is for every week.
  // "Weeks 1-3, then deload week 4" above the days is told of all.
  const areSeveral = new Set(clauses.map(({ weeks }) => weeks)).size > 1;
  if (!isOpen || areSeveral || (isNamed && isAlone))
    Object.assign(now, { toldWeeks: now.weeks, weeks: undefined });
}

/** "Week 8: race!" is on the last day, or on the one that the weeks stand below. */
function nameEventDay({ areWeeksInDays, head }: Now, { titles }: Clause): Clause['days'] {
  const [title] = titles;
  if (!title || !isEvent(title.text)) return [];
  const [weekday] = areWeeksInDays ? (head?.weekdays ?? []) : [];
  return [{ ...title, tag: 'day', text: weekday ? (WEEKDAYS[weekday - 1] ?? '') : 'last day' }];
}
const WEEKDAYS = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'];

/** "Meet week comes separately" tells nothing that is done in it. */
const isPromised = ({ next: [next] }: Now, { said }: Clause): boolean =>
  /\p{L}+\s+\p{L}/u.test(said.text.replaceAll(/\([^)]*\)/g, '')) &&
  onlyTags(said, 'note').marks.length === said.marks.length &&
  next?.role !== 'work';

function openWeeks(now: Now, clause: Clause) {
  if (!now.areWeeksInDays) now.head = undefined;
  // "Race week" is the one behind the last.
  const next = now.lastWeek + 1;
  const isNext = clause.weeks.some(({ text }) => NAMED.test(text)) && !isPromised(now, clause);
  const isLast = now.line?.role === 'week' && clause.weeks.every(({ text }) => LAST_WEEK.test(text));
  now.weeks = isLast
    ? (length) => [Math.max(next, length)]
    : (findWeeks(clause, now.lastWeek) ?? (isNext ? () => [next] : now.weeks));
  now.lastWeek = Math.max(
    now.lastWeek,
    ...(now.weeks?.(now.lastWeek) ?? []).filter((week) => week < LONGEST),
  );
  now.group = undefined;
}

/** "Bench (week 1/week 2): 5x5, 5x4" tells each week its own. */
function partByWeek(clause: Clause): readonly Clause[] {
  const { weeks, said } = clause;
  const [week] = weeks;
  const names = week?.text.split('/') ?? [];
  const starts = said.marks.flatMap(({ tag, start }) => (tag === 'sets' ? start : []));
  if (!week || names.length < 2) return [clause];
  return names.map((text, index) => {
    const [from = 0, to = Infinity] = starts.slice(index);
    const marks = said.marks.filter(({ start }) => start >= from && start < to);
    return { ...clause, weeks: [{ ...week, text }], said: { ...said, marks } };
  });
}

const ONLY = /(?<!\p{L})(?:only|just|s[oó]lo)(?!\p{L})/iu;
const NOT_ON = /^\W*(?:not|except|no|menos|excepto)\s+(?:on\s+|los\s+|el\s+)?(\p{L}+)\W*$/iu;

/** Of "Tue + Fri" those that "only on Tuesday" and "not on Friday" leave. */
function readDaysLeft(note: string, weekdays: readonly number[]): readonly number[] {
  const [, day] = NOT_ON.exec(note) ?? [];
  const left = day ? readWeekdays(day) : [];
  if (left.length > 0) return weekdays.filter((weekday) => !left.includes(weekday));
  return ONLY.test(note) ? readWeekdays(note) : [];
}

/** "Squat: week 1 3x8, week 2 3x6" is one exercise with its weeks. */
export function tellByWeek(now: Now, line: PlanLine) {
  const [first, ...others] = cutHeads(withoutTags(line, 'title', 'day')).flatMap(partByWeek);
  const weekdays = listWeekdays(line);
  const only =
    weekdays.length > 0
      ? weekdays
      : listTexts(line, 'note').flatMap((note) => readDaysLeft(note, now.head?.weekdays ?? []));
  const own: Head = onWeekdays(only);
  // "Bench (Wed): 5x5", and "deadlift 3x5 (only on Tuesday)" below "Tue + Fri"
  const isOfOne = only.length > 0 && (now.head?.weekdays.length ?? 0) > only.length;
  const head = isOfOne || (weekdays.length > 0 && !now.head) ? own : now.head;
  if (!first || !hasTag(line, 'week')) {
    const { head: before } = now;
    now.head = head;
    tellWork(now, line);
    now.head = before;
    return;
  }
  const place = { weeks: now.weeks, head };
  // "Curls 3x10 (not in week 4)"
  const [week] = listTexts(line, 'week');
  if (week?.startsWith('not ')) {
    addWork(now, withoutTags(line, 'week', 'title', 'day'), { weeks: readWeeks(week), head }, line);
    return;
  }
  addWork(now, first.said, place, line);
  tellWeeksOf(now, others, place, line);
}

const OF_ALL = /deload|descarga|easier|easy|light/i;

/** "Hangs 6 x 10 s. Weeks 1-2 without weight, weeks 3-4 with 5 kg" opens none of them. */
export function tellWeeksOfAbove(now: Now, line: PlanLine): boolean {
  const { above, facts } = now;
  // "Deadlift. Week 1 5x3. Week 2 5x2."
  const last = facts.at(-1);
  const goesOn = above?.role === 'week' && last?.is === 'said' && last.line.text === above.text;
  const isOfAbove =
    line.isFurther === true &&
    (above?.role === 'work' || above?.role === 'day' || goesOn) &&
    now.last.length > 0 &&
    hasTag(line, 'week') &&
    hasTag(line, 'step', 'load', 'effort', ...SETS) &&
    !hasTag(line, 'exercise', 'day', 'title', 'same', 'of') &&
    !listTexts(line, 'step').some((step) => OF_ALL.test(step));
  if (isOfAbove) tellWeeksOf(now, cutHeads(line), { weeks: now.weeks, head: now.head }, line);
  return isOfAbove;
}

/** What some weeks change of the exercises above. */
export function tellWeeksOf(now: Now, clauses: readonly Clause[], place: Place, line: PlanLine) {
  const of = listCalled(now.last);
  let { lastWeek } = now;
  for (const clause of clauses) {
    const weeks = findWeeks(clause, lastWeek);
    // "The first two weeks 3x12, the other two 3x10"
    lastWeek = Math.max(lastWeek, ...(weeks?.(lastWeek) ?? []));
    tellChange(now, clause.said, { ...place, weeks }, line, { of });
  }
}
