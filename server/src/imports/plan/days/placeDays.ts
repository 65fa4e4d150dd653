import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import type { Mark } from '../../marks/tags.ts';
import { inDigits, listNumbers } from '../../values/numbers.ts';
import { isEmpty } from '../../work/entries.ts';
import { EVERY_OTHER, isExcepted, isRestDay, readWeekdays, toEveryOther } from '../heads.ts';
import { isCalledSo } from './isCalledSo.ts';
import { listOptional } from './listOptional.ts';
import type { PlanDay, PlanWeek } from '../PlanDay.ts';
import { isLift, keepOn, shareLeft } from './shareLifts.ts';
import type { Place, PlanLine } from '../Told.ts';

type Rule = PlanLine & Place;

interface Schedule {
  /** "Workout A" is on Mondays and Thursdays. */
  named: { title: string; weekdays: number[]; isExercise: boolean }[];
  weekdays: number[];
  timesAWeek: number;
  /** "Couch to 5k, Mon/Wed/Sat" names the plan and no session. */
  ofPlan: number[];
  /** "Tuesdays and Saturdays, rotate three workouts" */
  isInTurn: boolean;
  /** "Tuesday and Thursday, and Saturday if you can", which stands above that Saturday. */
  optional: Map<number, string>;
}

const A_WEEK =
  /(?:per|an?|each|every|this|por|a\s+la|esta|x|\/)\s*(?:we?e?k|semana)|(?:days?|sessions?|d[ií]as|sesiones)(?!\p{L})/iu;

/** "A/B/A one week, B/A/B the next" */
const LETTERS_IN_TURN = /^(?:[AB](?:\W{0,2}[AB]){2,3}|A\W?B\W?C(?:\W?A)?)$/;
/** "Week 1: A, B, A" names them one by one. */
export function readLetters(line: PlanLine): string | undefined {
  const titles = listTexts(line, 'title');
  const all = hasTag(line, 'day') ? [] : [titles.join('')];
  const inWords = /(?<!\p{L})(?:A\W{0,2}B\W{0,2}A|B\W{0,2}A\W{0,2}B)B?(?!\p{L})/u.exec(line.text) ?? [];
  return [...titles, ...all, ...inWords].find((title) => LETTERS_IN_TURN.test(title));
}
/** "Next week starts with B" */
const NEXT_STARTS =
  /(?<!\p{L})(?:(?:next|following)\s+week|week\s+after|semana\s+(?:siguiente|que\s+viene)|(?:pr[oó]xima|siguiente)\s+semana)\s+(?:you\s+|we\s+|se\s+)?(?:starts?|begins?|empieza\p{L}*|empezamos)\s+(?:with|on|con|por)\s+(?:the\s+|el\s+|la\s+)?(?:workout\s+|d[ií]a\s+)?B(?!\p{L})/iu;
const RUN = /^(?:run|jog|walk)(?:ning|ging|ing)?$/i;
const IN_TURN = /altern|rotat|rotando|turn/i;
const ALL_DAYS = [1, 2, 3, 4, 5, 6, 7];
/** "Twice a day" */
const A_DAY = /(?:(?:per|an?|each|every)\s+day|al\s+d[ií]a|daily)(?!\p{L})/iu;

/** "Each day once a week" */
const ONCE_A_WEEK = /(?:once|1\s*x|una\s+vez)\s+(?:an?|per|por|a\s+la)\s+(?:week|semana)/iu;

/** "Do each of them twice a week" */
const OF_EACH =
  /(?<!\p{L})(?:each|both)\s+(?:(?:of\s+)?(?:them|these|the\s+two|workouts?|sessions?|days?|one)\s+)?(?:twice|two\s+times|2\s*x)\s|(?:twice|2\s*x)\s+a\s+week\s+each/iu;

const DAYS_A_WEEK = /[2-6]\s+(?:days?|d[ií]as)\s+(?:an?|per|each|every|por|a\s+la)\s+(?:week|semana)/iu;

function readSchedule(rules: readonly Rule[], week: PlanWeek): Schedule {
  const count = week.days.length;
  const isDone = (name: string) =>
    week.days.some(({ entries }) => entries.some(({ exerciseName }) => isLift(exerciseName ?? '', name)));
  // "Run on Tuesday and Sunday" above runs with walks between them
  const isRunning = week.days.every(({ entries }) =>
    entries.every(({ exerciseName }) => RUN.test(exerciseName ?? '')),
  );
  const schedule: Schedule = {
    named: [],
    weekdays: [],
    timesAWeek: 0,
    ofPlan: [],
    isInTurn: false,
    optional: new Map(),
  };
  for (const line of rules) {
    // "Do it on Tuesdays, and go for a walk at the weekend" names no exercise of the session.
    const told = withoutStart(
      line.text,
      line.marks.filter(({ tag }) => tag === 'day'),
    );
    // "Mon A, Wed B, next week Mon B, Wed A"
    const end = line.marks.find(({ tag, start }) => tag === 'week' && start > (told[0]?.start ?? Infinity));
    const days = told.filter(({ start }) => start < (end?.start ?? Infinity));
    const titles = line.marks.filter(
      ({ tag, text, start }) =>
        start < (end?.start ?? Infinity) &&
        (tag === 'title' || (tag === 'exercise' && !isRunning && !hasTag(line, 'step') && isDone(text))),
    );
    // "Mon/Wed/Fri, alternate A and B" gives none of them a day of its own.
    const letters = readLetters(line);
    const isInTurn =
      letters !== undefined ||
      listTexts(line, 'often').some((often) => IN_TURN.test(often)) ||
      (end !== undefined && beginsAsItEnds(titles));
    schedule.isInTurn ||= isInTurn || NEXT_STARTS.test(line.text);
    if (letters) schedule.timesAWeek = letters.replaceAll(/\W/g, '').length;
    // "Two workouts, A and B, on Monday, Wednesday and Friday" are done in turn.
    const shared = readWeekdays(days[0]?.text ?? '');
    const areShared =
      line.role === 'rule' &&
      days.length === 1 &&
      shared.length > 1 &&
      titles.length > 1 &&
      titles.every(({ tag }) => tag === 'title') &&
      titles.length === count;
    if (areShared) {
      schedule.weekdays = shared;
      schedule.isInTurn ||= shared.length > count;
    } else if (titles.length > 0 && days.length > 0 && line.role === 'rule' && !isInTurn) {
      const isTitleFirst = (titles[0]?.start ?? 0) < (days[0]?.start ?? 0);
      for (const day of days) schedule.ofPlan = longer(schedule.ofPlan, readWeekdays(day.text));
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
    } else if (days.length > 1 && ORDINAL.test(line.text) && line.role === 'rule')
      schedule.named.push(...nameByOrder(line, days, week));
    else if (
      days.length > 0 &&
      (isInTurn || !hasTag(line, 'step', 'rest') || isListOfDays(line) || areCounted(line, days))
    )
      schedule.weekdays = longer(schedule.weekdays, readDays(line.text, days));
    for (const weekday of listOptional(line, days)) schedule.optional.set(weekday, line.text.trim());
    // "Once a day, 5 days a week"
    const isCounted = listTexts(line, 'often').some((often) => DAYS_A_WEEK.test(inDigits(often)));
    for (const often of line.marks.filter(({ tag }) => tag === 'often')) {
      const said = inDigits(withCount(often, line.text));
      if (
        !ONCE_A_WEEK.test(often.text) &&
        (A_DAY.test(said) || readWeekdays(said).length === ALL_DAYS.length) &&
        schedule.weekdays.length === 0 &&
        !isCounted
      )
        schedule.weekdays = ALL_DAYS;
      if (EVERY_OTHER.test(said) && schedule.weekdays.length === 0)
        schedule.weekdays = toEveryOther(week.number);
      // "Week 1: 2 runs"
      const isOfWeek =
        line.weeks !== undefined && /^\d(?:\s+(?:runs?|rides?|sessions?))?$/i.test(said.trim());
      if (
        (!A_WEEK.test(said) && !isOfWeek) ||
        A_DAY.test(said) ||
        /we?e?ks|semanas|(?:every|cada)\s+\d+\p{L}*\s+ses/iu.test(said)
      )
        continue;
      const times = Math.min(2 * ALL_DAYS.length, listNumbers(said)[0] ?? 0);
      // "Do each day twice a week"
      const isOfEach =
        OF_EACH.test(line.text) ||
        listTexts(line, 'of').some((of) => /^(?!.*(?:between|entre)).*(?:each|every|both|cada)/i.test(of));
      schedule.timesAWeek = Math.max(schedule.timesAWeek, isOfEach ? times * count : times);
    }
  }
  return schedule;
}

const STARTS =
  /(?<!\p{L})(?:start(?:s|ing)?|begin(?:s|ning)?|from|desde|empez\p{L}+|empieza\p{L}*|a\s+partir\s+del?)\s+(?:(?:on|this|next|el|este|pr[oó]ximo)\s+)*$/iu;
/** "Starting Monday. Mon/Wed/Sat" tells first when the plan begins. */
function withoutStart(text: string, days: readonly Mark[]): readonly Mark[] {
  const left = days.filter(
    (day) => readWeekdays(day.text).length > 1 || !STARTS.test(text.slice(0, day.start)),
  );
  return left.length > 0 ? left : days;
}

const COUNTED =
  /^(?:visits?|sessions?|workouts?|classes|days?|times|frequency|visitas?|sesiones|entrenos|d[ií]as|veces|frecuencia)\s*(?:per|a|each|\/|por|a\s+la)\s*(?:week|semana)\W*$/iu;
/** "Visits per week: 2" */
const withCount = ({ text, end }: Mark, line: string): string =>
  COUNTED.test(text) ? `${/^\W*(\d)/.exec(line.slice(end))?.[1] ?? ''} ${text}` : text;

/** "The first 4 weeks" are no session. */
const ORDINAL =
  /(?<!\p{L})(?:first|second|third|primer[oa]?|segund[oa]|tercer[oa]?)(?!\p{L}|\s+(?:\S+\s+)?(?:we?e?ks?|months?|semanas?|mes(?:es)?)(?!\p{L}))/iu;
const ORDER = [/first|primer/i, /second|segund/i, /third|tercer/i];

/** "The first one on Monday and Thursday, the second on Tuesday and Friday" */
const nameByOrder = ({ text }: Rule, days: readonly Mark[], week: PlanWeek): Schedule['named'] =>
  days.flatMap((day, index) => {
    const before = text.slice(days[index - 1]?.end ?? 0, day.start);
    const head = week.days[ORDER.findIndex((ordinal) => ordinal.test(before))]?.head;
    return head
      ? { title: `${head.name} ${head.title}`, weekdays: readWeekdays(day.text), isExercise: false }
      : [];
  });

/** "Mon A, Wed B, Fri A, next week start with B" */
const beginsAsItEnds = (titles: readonly Mark[]): boolean =>
  titles.length > 2 && titles[0]?.text === titles.at(-1)?.text && titles[0]?.text !== titles[1]?.text;

/** "Mon, Wed and Fri", and then "the last one on Sunday" */
const longer = (known: number[], told: number[]): number[] => (told.length >= known.length ? told : known);

function isListOfDays({ text, marks: [first] }: Rule): boolean {
  return (
    first?.tag === 'day' && /^\W*$/.test(text.slice(0, first.start)) && readWeekdays(first.text).length > 1
  );
}

/** "Nothing heavy, twice a week (say Tuesday and Thursday)" */
const areCounted = (line: Rule, days: readonly Mark[]): boolean =>
  listTexts(line, 'often').some(
    (often) =>
      A_WEEK.test(often) &&
      listNumbers(inDigits(often))[0] === days.flatMap((day) => readWeekdays(day.text)).length,
  );

/** "Every day except Sunday" */
function readDays(text: string, days: readonly Mark[]): number[] {
  const left = days.filter(({ start }) => isExcepted(text, start));
  const off = left.flatMap((day) => readWeekdays(day.text));
  return days
    .flatMap((day) => (left.includes(day) ? [] : readWeekdays(day.text)))
    .filter((weekday) => !off.includes(weekday));
}

/** Gives sessions the weekdays that the plan names, and repeats them as often as it says. */
export function placeDays(weeks: PlanWeek[], rules: readonly Rule[]) {
  let turn = 0;
  for (const week of weeks) {
    // Only a plan of one week is told on.
    const whole = weeks.length === 1 ? structuredClone(week) : week;
    copyNamed(week);
    const isOf = (rule: Rule, number: number) => !rule.weeks || rule.weeks(weeks.length).includes(number);
    // "Week 1: Mon A, Wed B, week 2: Mon B, Wed A" goes on in turn.
    const planned = rules.filter((rule) => rule.weeks && hasTag(rule, 'day') && hasTag(rule, 'title'));
    const last = Math.max(0, ...planned.flatMap((rule) => rule.weeks?.(weeks.length) ?? []));
    const number = last > 0 && week.number > last ? ((week.number - 1) % last) + 1 : week.number;
    const held = rules.filter((rule) => isOf(rule, planned.includes(rule) ? number : week.number));
    const schedule = readSchedule(held, week);
    week.days = week.days.flatMap((day) => {
      const [weekday, ...others] = listOwnDays(day, week.number);
      return [{ ...day, weekday }, ...others.map((other) => ({ ...structuredClone(day), weekday: other }))];
    });
    // "Strength Mon/Wed/Fri" above "Mon: squats" is no further session.
    const isTold = ({ weekday }: PlanDay) =>
      week.days.some((one) => one.weekday === weekday && one.entries.length > 0);
    week.days = week.days.filter((day) => day.entries.length > 0 || !day.weekday || !isTold(day));
    joinDaily(week);
    placeNamed(week, schedule);
    const free = week.days.filter(
      ({ weekday, entries, isOnce }) => !weekday && !isOnce && entries.length > 0,
    );
    const off = week.days.flatMap(({ weekday, head, entries }) =>
      weekday && entries.length === 0 && isRestDay(head.title) ? weekday : [],
    );
    const placed = week.days.filter(({ weekday, entries }) => weekday && entries.length > 0);
    // "Do it on Monday and Friday. On Tuesday go for a walk."
    const areOthers =
      schedule.weekdays.length > 0 && placed.every(({ weekday = 0 }) => !schedule.weekdays.includes(weekday));
    if (schedule.isInTurn && free.length === 0 && placed.length > 0) {
      if (weeks.length === 1) weeks.push({ ...structuredClone(whole), number: 2 });
      if (week.number % 2 === 0) swapSessions(week);
    }
    const isPlaced = week.days.filter(({ weekday }) => weekday).length > off.length;
    if (free.length === 0 || (isPlaced && !areOthers)) continue;
    const { timesAWeek, isInTurn } = schedule;
    const named = listWeekdays(schedule, off);
    const weekdays = free.length === 1 && named.length > 0 ? fillUp(named, timesAWeek) : named;
    const count = weekdays.length || (timesAWeek > free.length || isInTurn ? timesAWeek : 0);
    if (count === 0 || (count < free.length && !isInTurn)) continue;
    // A, B and A need a second week with B, A and B.
    if (isInTurn && weeks.length === 1)
      for (let number = 2; ((number - 1) * count) % free.length > 0; number += 1)
        weeks.push({ ...structuredClone(whole), number });
    const sessions = Array.from({ length: count }, (_none, index): PlanDay => {
      const day = structuredClone(free[(turn + index) % free.length] ?? NONE);
      const said = schedule.optional.get(weekdays[index] ?? 0);
      return { ...day, notes: [...day.notes, ...(said ? [said] : [])], weekday: weekdays[index] };
    });
    week.days = [...sessions, ...placed];
    turn += count;
  }
}

/** "Mon A, Wed B, Fri A, and the next week B, A, B" */
function swapSessions(week: PlanWeek) {
  const letterOf = ({ head }: PlanDay) => /(?:^|\s)([AB])$/.exec(`${head.name} ${head.title}`.trim())?.[1];
  const sessions = week.days.filter(({ entries }) => entries.length > 0);
  week.days = week.days.map((day) => {
    const letter = letterOf(day);
    const other = sessions.find((one) => letter && letterOf(one) && letterOf(one) !== letter);
    return other ? { ...structuredClone(other), weekday: day.weekday } : day;
  });
}

const WEEKEND = /^\W*(?:the\s+)?weekend\W*$|^\W*(?:el\s+)?(?:finde|fin\s+de\s+semana)\W*$/i;
const EACH_SECOND = toEveryOther(1).join();
function listOwnDays(day: PlanDay, week: number): readonly number[] {
  const { weekdays } = day.head;
  if (weekdays.join() === EACH_SECOND) return toEveryOther(week);
  return isOfOneDay(day) ? weekdays.slice(0, 1) : weekdays;
}

/** "Weekend: 5k run" is one run, and one may walk on both days. */
const isOfOneDay = ({ head, entries }: PlanDay): boolean =>
  WEEKEND.test(head.name) && entries.some(({ exerciseName }) => !/^walk/i.test(exerciseName ?? ''));

/** "Three runs a week, Tuesday with us and two on your own" leaves a day between them. */
function fillUp(named: readonly number[], count: number): readonly number[] {
  const days = [...named];
  for (const weekday of ALL_DAYS) {
    const isFree = days.every((day) => ![0, 1, 6].includes(Math.abs(day - weekday)));
    if (days.length < count && isFree) days.push(weekday);
  }
  return days.toSorted((a, b) => a - b);
}

/** "6x a week, Sunday off" leaves six days. */
function listWeekdays(schedule: Schedule, off: readonly number[]): readonly number[] {
  if (schedule.weekdays.length > 0) return schedule.weekdays;
  const others = ALL_DAYS.filter((weekday) => !off.includes(weekday));
  return off.length > 0 && others.length === schedule.timesAWeek ? others : listDaysOfPlan(schedule);
}

const listDaysOfPlan = ({ named: [only, ...others], ofPlan }: Schedule): number[] =>
  only && others.length === 0 && !only.isExercise && !isRestDay(only.title) ? ofPlan : [];

const NONE: PlanDay = { head: { weekdays: [], title: '', name: '' }, notes: [], entries: [] };

/** "Every day: stretches" and "Monday also: squats" are one session on Monday. */
function joinDaily(week: PlanWeek) {
  const daily = week.days.filter(({ head }) => head.weekdays.length === ALL_DAYS.length);
  const others = week.days.filter((day) => !daily.includes(day));
  for (const day of others) {
    const same = daily.filter((one) => one.weekday && one.weekday === day.weekday && week.days.includes(one));
    day.entries.unshift(...same.flatMap(({ entries }) => entries));
    week.days = week.days.filter((one) => !same.includes(one));
  }
}

/** "Sat: run", and below all days "Run: 5 km easy" */
const nameOfOpen = ({ entries: [only, ...others], weekday, head }: PlanDay): string =>
  only && others.length === 0 && (weekday ?? head.weekdays.length) > 0 && only.exerciseData?.every(isEmpty)
    ? (listTexts(only.line, 'exercise')[0] ?? '')
    : '';

/** "Fri: upper A" is the upper A of Monday, or one that is written down below all days. */
function copyNamed(week: PlanWeek) {
  const used = new Set<PlanDay>();
  for (const day of week.days) {
    const title = day.head.title || nameOfOpen(day);
    if ((day.entries.length > 0 && day.head.title) || !title || isRestDay(title)) continue;
    // "Mon: upper (heavy)"
    const plain = title.replace(/\s*\(.+\)$/, '');
    const done = week.days.filter((one) => one !== day && one.entries.length > 0);
    // "Mon: gym (full body)" above "Full body"
    const [part, ...others] = done.filter(
      ({ head }) => head.weekdays.length === 0 && head.title && isCalledSo(title, head.title),
    );
    const same =
      done.find(({ head }) => isCalledSo(`${head.title} ${head.name}`, plain)) ??
      (others.length === 0 ? part : undefined);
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
  const lifts = named.filter(({ isExercise }) => isExercise);
  const isParted = new Set(lifts.map(({ weekdays }) => weekdays.join())).size > 1;
  for (const { title, weekdays, isExercise } of named) {
    const [first, ...others] = weekdays;
    if (!first) continue;
    for (const day of week.days.filter(
      ({ weekday, head }) => !weekday && !isExercise && isCalledSo(`${head.name} ${head.title}`, title),
    )) {
      day.weekday = first;
      week.days.push(...others.map((weekday): PlanDay => ({ ...structuredClone(day), weekday })));
    }
    if (!isExercise) continue;
    // "Bench Monday, squat Thursday" parts what stands in one list.
    const from = week.days.find(
      (day) => !day.weekday && day.entries.some(({ exerciseName }) => isLift(exerciseName ?? '', title)),
    );
    const entries = from?.entries.filter(({ exerciseName }) => isLift(exerciseName ?? '', title)) ?? [];
    if (!from && isParted) keepOn(week, title, weekdays);
    if (!from || entries.length === 0) continue;
    from.entries = from.entries.filter((entry) => !entries.includes(entry));
    for (const weekday of weekdays) {
      const known = week.days.find((day) => day.weekday === weekday);
      const head = { weekdays: [weekday], title: '', name: '' };
      if (known) known.entries.push(...structuredClone(entries));
      else week.days.push({ head, notes: [], entries: structuredClone(entries), weekday });
    }
  }
  if (isParted) shareLeft(week);
  if (week.days.some(({ weekday }) => weekday))
    week.days = week.days.filter(
      ({ weekday, entries, notes, head }) =>
        weekday ?? (entries.length > 0 || notes.length > 0 || isRestDay(head.title)),
    );
}
