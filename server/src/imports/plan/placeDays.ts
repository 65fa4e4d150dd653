import { EVERY_OTHER } from '../marks/findOften.ts';
import { hasTag, listTexts } from '../marks/MarkedLine.ts';
import type { Mark } from '../marks/tags.ts';
import { isCalled } from '../names/isCalled.ts';
import { EACH_WEEK } from './takeTurns.ts';
import { inDigits, listNumbers } from '../values/numbers.ts';
import { isCalledSo } from './isCalledSo.ts';
import { orderDays } from './orderDays.ts';
import { isExcepted, isRestDay, readWeekdays } from './heads.ts';
import type { PlanDay, PlanWeek } from './PlanDay.ts';
import type { Place, PlanEntry, PlanLine } from './Told.ts';

type Rule = PlanLine & Place;

interface Schedule {
  /** "Workout A" is on Mondays and Thursdays. */
  named: { title: string; weekdays: number[]; isExercise: boolean }[];
  weekdays: number[];
  timesAWeek: number;
  /** "Tuesdays and Saturdays, rotate three workouts" */
  isInTurn: boolean;
  isEveryOther: boolean;
}

const A_WEEK =
  /(?:per|an?|each|every|por|a\s+la|x|\/)\s*(?:we?e?k|semana)|(?:days?|sessions?|workouts|runs|rides|swims|d[ií]as|sesiones|carreras|entrenos)(?!\p{L})/iu;

/** "A/B/A one week, B/A/B the next" */
export const LETTERS_IN_TURN = /^(?:[AB](?:\W?[AB]){2,3}|A\W?B\W?C(?:\W?A)?)$/;
const TURNS = /^\W*(?:x\s*([23])|([23])\s*x)\W*$/i;
const RUN = /^(?:run|jog|walk)(?:ning|ging|ing)?$/i;
const IN_TURN = /altern|rotat|rotando|turn/i;
const ALL_DAYS = [1, 2, 3, 4, 5, 6, 7];
/** "Twice a day" */
const A_DAY = /(?:(?:per|an?|each|every)\s+day|al\s+d[ií]a|daily)(?!\p{L})/iu;

function readSchedule(rules: readonly Rule[], week: PlanWeek): Schedule {
  const count = week.days.filter(({ entries }) => entries.length > 0).length;
  const isDone = (name: string) =>
    week.days.some(({ entries }) => entries.some(({ exerciseName }) => isCalled(exerciseName ?? '', name)));
  // "Run on Tuesday and Sunday" above runs with walks between them
  const isRunning = week.days.every(({ entries }) =>
    entries.every(({ exerciseName }) => RUN.test(exerciseName ?? '')),
  );
  const schedule: Schedule = { named: [], weekdays: [], timesAWeek: 0, isInTurn: false, isEveryOther: false };
  for (const line of rules) {
    // "Do it on Tuesdays, and go for a walk at the weekend" names no exercise of the session.
    const days = line.marks.filter(({ tag }) => tag === 'day');
    // "Mon A, Wed B, next week start with B"
    const end = line.marks.find(({ tag, start }) => tag === 'week' && start > (days[0]?.start ?? Infinity));
    const titles = line.marks.filter(
      ({ tag, text, start }) =>
        start < (end?.start ?? Infinity) &&
        (tag === 'title' || (tag === 'exercise' && !isRunning && isDone(text))),
    );
    // "Mon/Wed/Fri, alternate A and B" gives none of them a day of its own.
    const letters = listTexts(line, 'title').find((title) => LETTERS_IN_TURN.test(title));
    const isInTurn =
      letters !== undefined ||
      listTexts(line, 'often').some((often) => IN_TURN.test(often)) ||
      // "Alternar A y B (lun, mar, jue, vie)"
      (titles.length > 1 && days.length === 1 && IN_TURN.test(line.text));
    schedule.isInTurn ||= isInTurn;
    if (letters) schedule.timesAWeek = letters.replaceAll(/\W/g, '').length;
    if (titles.length > 0 && days.length > 0 && line.role === 'rule' && !isInTurn) {
      const isTitleFirst = (titles[0]?.start ?? 0) < (days[0]?.start ?? 0);
      for (const { text: title, start, tag } of titles) {
        const day = isTitleFirst
          ? days.find((one) => one.start > start)
          : days.findLast((one) => one.start < start);
        const weekdays = day ? readWeekdays(day.text) : [];
        const known = schedule.named.find((one) => one.title === title);
        if (known) known.weekdays.push(...weekdays);
        else schedule.named.push({ title, weekdays, isExercise: tag === 'exercise' });
      }
      // "Mon/Wed/Fri. Add 2.5 kg each time", and not "2 min rest on Mondays"
    } else if (days.length > 0 && (isInTurn || !hasTag(line, 'step', 'rest') || isListOfDays(line)))
      schedule.weekdays = readDays(line.text, days);
    for (const often of listTexts(line, 'often')) {
      const said = inDigits(often);
      // "PPL x2"
      const [, turns] = (line.role === 'rule' && count > 1 && TURNS.exec(said)) || [];
      if (turns) schedule.timesAWeek = Number(turns) * count;
      // "Three times a week, the same thing each day"
      const isOfSessions = hasTag(line, 'same') && rules.some((rule) => rule !== line && saysHowOften(rule));
      if (
        (A_DAY.test(said) || readWeekdays(said).length === ALL_DAYS.length) &&
        schedule.weekdays.length === 0 &&
        !isOfSessions
      )
        schedule.weekdays = ALL_DAYS;
      schedule.isEveryOther ||= EVERY_OTHER.test(said);
      // "Week 1: 2 runs"
      const isOfWeek = line.weeks !== undefined && ALONE.test(said);
      if ((!A_WEEK.test(said) && !isOfWeek) || A_DAY.test(said) || /we?e?ks|semanas/i.test(said)) continue;
      const times = listNumbers(said)[0] ?? 0;
      // "Do each day twice a week"
      const isOfEach =
        listTexts(line, 'of').some((of) => /each|every|both|cada/i.test(of)) ||
        // "Two of each per week"
        /of\s+each|de\s+cada|^\W*(?:each|cada)\s+\d/i.test(said);
      schedule.timesAWeek = Math.max(schedule.timesAWeek, isOfEach ? times * count : times);
    }
  }
  return schedule;
}

const saysHowOften = (rule: Rule): boolean =>
  listTexts(rule, 'often').some(
    (often) => (A_WEEK.test(often) || ALONE.test(inDigits(often))) && !/we?e?ks|semanas/i.test(often),
  );
const isDaily = (rule: Rule): boolean =>
  listTexts(rule, 'day').some((day) => readWeekdays(day).length === ALL_DAYS.length);
/** "Twice" and "3 runs" */
const ALONE = /^\W*\d(?:\s*(?:times|runs|rides|swims|vez|veces|carreras|x))?\W*$/i;

function isListOfDays({ text, marks: [first] }: Rule): boolean {
  return (
    first?.tag === 'day' && /^\W*$/.test(text.slice(0, first.start)) && readWeekdays(first.text).length > 1
  );
}

/** "Every day except Sunday" */
function readDays(text: string, days: readonly Mark[]): number[] {
  const left = days.filter(({ start }) => isExcepted(text, start));
  const off = left.flatMap((day) => readWeekdays(day.text));
  const all = days.flatMap((day) => (left.includes(day) ? [] : readWeekdays(day.text)));
  // "Every day or nearly every day"
  return [...new Set(all)].filter((weekday) => !off.includes(weekday));
}

/** Gives sessions the weekdays that the plan names, and repeats them as often as it says. */
export function placeDays(weeks: PlanWeek[], rules: readonly Rule[]) {
  let turn = 0;
  for (const week of weeks) {
    const whole = structuredClone(week);
    orderDays(week, rules);
    copyNamed(week);
    // "Gym (do twice)"
    const again = week.days.flatMap((day) =>
      Array.from({ length: (day.head.times ?? 1) - 1 }, () => structuredClone(day)),
    );
    week.days.push(...again);
    const isOf = (rule: Rule, number: number) => !rule.weeks || rule.weeks(weeks.length).includes(number);
    // "Week 1: Mon A, Wed B, week 2: Mon B, Wed A" goes on in turn.
    const planned = rules.filter((rule) => rule.weeks && hasTag(rule, 'day'));
    const last = Math.max(0, ...planned.flatMap((rule) => rule.weeks?.(weeks.length) ?? []));
    const number = last > 0 && week.number > last ? ((week.number - 1) % last) + 1 : week.number;
    const held = rules.filter((rule) => isOf(rule, planned.includes(rule) ? number : week.number));
    // "3 times a week" isn't said of a week with its own number.
    const isOwn = held.some((rule) => rule.weeks && saysHowOften(rule));
    const schedule = readSchedule(
      isOwn ? held.filter((rule) => rule.weeks ?? !(saysHowOften(rule) || isDaily(rule))) : held,
      week,
    );
    week.days = week.days.flatMap((day) => {
      const [weekday, ...others] = day.head.weekdays;
      return [{ ...day, weekday }, ...others.map((other) => ({ ...structuredClone(day), weekday: other }))];
    });
    // "Strength Mon/Wed/Fri" above "Mon: squats" is no further session.
    const isTold = ({ weekday }: PlanDay) =>
      week.days.some((one) => one.weekday === weekday && one.entries.length > 0);
    week.days = week.days.filter((day) => day.entries.length > 0 || !day.weekday || !isTold(day));
    joinDaily(week);
    joinListed(week);
    placeNamed(week, schedule);
    const free = week.days.filter(
      ({ weekday, entries, isOnce }) => !weekday && !isOnce && entries.length > 0,
    );
    const off = [
      ...week.days.flatMap(({ weekday, head, entries }) =>
        weekday && entries.length === 0 && isRestDay(head.title) ? weekday : [],
      ),
      ...schedule.named.flatMap(({ title, weekdays }) => (isRestDay(title) ? weekdays : [])),
    ];
    placeFree(week, free, schedule);
    joinListed(week);
    if (free.length === 0 || week.days.filter(({ weekday }) => weekday).length > off.length) continue;
    const { timesAWeek, isEveryOther } = schedule;
    const isInTurn = schedule.isInTurn || isEveryOther;
    const weekdays = listWeekdays(schedule, off, week.number);
    const count = weekdays.length || (timesAWeek > free.length || isInTurn ? timesAWeek : 0);
    if (count === 0 || (count < free.length && !isInTurn)) continue;
    // A, B and A need a second week with B, A and B.
    if (schedule.isInTurn && weeks.length === 1)
      for (let number = 2; ((number - 1) * count) % free.length > 0; number += 1)
        weeks.push({ ...structuredClone(whole), number });
    week.days = Array.from({ length: count }, (_none, index): PlanDay => {
      const day = free[(turn + index) % free.length] ?? NONE;
      return { ...structuredClone(day), weekday: weekdays[index] };
    });
    const isTurned = held.some((rule) => listTexts(rule, 'often').includes(EACH_WEEK));
    turn += isTurned && count % free.length === 0 ? count + 1 : count;
  }
}

/** "Do it Mon and Thu. Tue and Fri legs: …" */
function placeFree(week: PlanWeek, free: readonly PlanDay[], { weekdays }: Schedule) {
  const [only, ...others] = free;
  const taken = week.days.flatMap(({ weekday }) => weekday ?? []);
  // "Push, pull, legs on Mon, Wed and Fri. Abs on Mon and Fri"
  const areListed = week.days.every(({ weekday, head }) => !weekday || head.weekdays.length > 1);
  if (taken.length > 0 && others.length > 0 && areListed && weekdays.length === free.length)
    for (const [index, day] of free.entries()) day.weekday = weekdays[index];
  if (!only || others.length > 0 || taken.length === 0 || weekdays.some((one) => taken.includes(one))) return;
  const [first, ...further] = weekdays;
  only.weekday = first;
  week.days.push(...further.map((weekday) => ({ ...structuredClone(only), weekday })));
}

/** "6x a week, Sunday off" leaves six days. */
function listWeekdays(schedule: Schedule, off: readonly number[], week: number): readonly number[] {
  const { weekdays, isEveryOther, timesAWeek } = schedule;
  if (weekdays.length > 0) return weekdays;
  if (isEveryOther) {
    // After Sunday comes Tuesday.
    const isOdd = week % 2 === 1 || timesAWeek > 0;
    return (isOdd ? [1, 3, 5, 7] : [2, 4, 6]).slice(0, timesAWeek || undefined);
  }
  const others = ALL_DAYS.filter((weekday) => !off.includes(weekday));
  return off.length > 0 && others.length === schedule.timesAWeek ? others : ofPlan(schedule);
}

/** "Full body, Mon Wed Fri" names the plan and no session. */
const ofPlan = ({ named }: Schedule): number[] => {
  const [only, ...others] = named;
  return only && others.length === 0 && !only.isExercise && !isRestDay(only.title) ? only.weekdays : [];
};

const NONE: PlanDay = { head: { weekdays: [], title: '', name: '' }, notes: [], entries: [] };

/** "Every day: stretches" and "Monday also: squats" are one session on Monday. */
function joinDaily(week: PlanWeek) {
  const daily = week.days.filter(({ head }) => head.weekdays.length === ALL_DAYS.length);
  const others = week.days.filter((day) => !daily.includes(day));
  for (const day of others) {
    const same = daily.filter(({ weekday }) => weekday && weekday === day.weekday);
    day.entries.unshift(...same.flatMap(({ entries }) => entries));
    week.days = week.days.filter((one) => !same.includes(one));
  }
}

/** "Abs on Mon, Wed and Fri" below a week of days ends these days. */
function joinListed(week: PlanWeek) {
  const isListed = ({ head }: PlanDay) => head.weekdays.length > 1;
  const joined = new Set<PlanDay>();
  for (const [index, day] of week.days.entries()) {
    const isOther = (one: PlanDay, at: number) =>
      one.weekday === day.weekday &&
      one.entries.length > 0 &&
      one.head.weekdays.join() !== day.head.weekdays.join() &&
      (!isListed(one) || at < index);
    const other = isListed(day) && day.weekday ? week.days.find(isOther) : undefined;
    if (!other) continue;
    if (week.days.indexOf(other) < index) other.entries.push(...day.entries);
    else other.entries.unshift(...day.entries);
    day.entries = [];
    joined.add(day);
  }
  week.days = week.days.filter((day) => !joined.has(day));
}

/** "Fri: upper A" is the upper A of Monday, or one that is written down below all days. */
function copyNamed(week: PlanWeek) {
  const used = new Set<PlanDay>();
  for (const day of week.days) {
    const { title } = day.head;
    if (day.entries.length > 0 || !title || isRestDay(title)) continue;
    // "Mon: upper (heavy)"
    const plain = title.replace(/\s*\(.+\)$/, '');
    const same = week.days.find(
      (one) => one.entries.length > 0 && isCalledSo(`${one.head.title} ${one.head.name}`, plain),
    );
    if (!same) continue;
    day.entries = structuredClone(same.entries);
    // "Monday: Day 1" is called by what "Day 1 - Squat & push" says.
    if (same.head.title && same.head.weekdays.length === 0 && plain === title)
      day.head = { ...day.head, title: same.head.title };
    if (same.head.weekdays.length === 0 && day.head.weekdays.length > 0) used.add(same);
  }
  week.days = week.days.filter((day) => !used.has(day));
}

function placeNamed(week: PlanWeek, { named }: Schedule) {
  const order = week.days.flatMap(({ entries }) => entries.map(({ exerciseName }) => exerciseName));
  for (const { title, weekdays, isExercise } of named) {
    const [first, ...others] = weekdays;
    if (!first) continue;
    for (const day of week.days.filter(
      ({ weekday, head }) => !weekday && !isExercise && isCalledSo(`${head.name} ${head.title}`, title),
    )) {
      day.weekday = first;
      week.days.push(...others.map((weekday): PlanDay => ({ ...structuredClone(day), weekday })));
    }
    // "Bench Monday, squat Thursday" and "squat + accessories on Monday" part what stands in one list.
    const isMeant = ({ exerciseName, group }: PlanEntry) =>
      isExercise ? isCalled(exerciseName ?? '', title) : group !== undefined && isCalledSo(group.name, title);
    const from = week.days.find((day) => !day.weekday && day.entries.some(isMeant));
    const entries = from?.entries.filter(isMeant) ?? [];
    if (!from || entries.length === 0) continue;
    from.entries = from.entries.filter((entry) => !entries.includes(entry));
    for (const weekday of weekdays) {
      const known = week.days.find((day) => day.weekday === weekday);
      const head = { weekdays: [weekday], title: '', name: '' };
      if (known) {
        known.entries.push(...structuredClone(entries));
        known.entries.sort((a, b) => order.indexOf(a.exerciseName) - order.indexOf(b.exerciseName));
      } else week.days.push({ head, notes: [], entries: structuredClone(entries), weekday });
    }
  }
  if (week.days.some(({ weekday }) => weekday))
    week.days = week.days.filter(
      ({ weekday, entries, notes, head }) =>
        weekday ??
        // "Day 3 off" keeps its place.
        (entries.length > 0 || notes.length > 0 || (head.name !== '' && isRestDay(head.title))),
    );
}
