import { isActivity } from '../../names/isActivity.ts';
import { toEnglishExercise } from '../../names/spanishExercises.ts';
import { listDaysOf, type Often } from '../../values/readOften.ts';
import { inDigits } from '../../values/numbers.ts';
import type { Weeks } from '../../values/readWeeks.ts';
import { ALL_DAYS, SPREAD } from '../../values/readWeekdays.ts';
import { type Entry, isAimed, isMeasured, isOpen } from '../Entry.ts';
import { type Fact, type Head, listWork, onWeekdays } from '../Fact.ts';
import { OTHER_DAYS } from '../lines/days/nameOthers.ts';
import { isEvent, isRestDay } from './readHead.ts';

const SOME_OF =
  /(\d)\s+(?:(?:of|de)\s+(?:the|your|los|tus)\s+)?(?:other|remaining|otros|dem[aá]s)|(\d)\s+(?:of|de)\s+(?:the|your|los|tus)\s+(?:(?:days?|d[ií]as?)\s+(?:off|libres?|de\s+descanso)|(?:rest|off|free)\s+days?)/i;

/** How often all weeks train. */
const listOften = (facts: readonly Fact[]): Often[] =>
  facts.flatMap((fact) => (fact.is === 'often' && !fact.weeks ? fact.often : []));

/** "On the other days" are those that nothing else is told for. */
export function placeOthers(facts: readonly Fact[]): Fact[] {
  const placed = new Set<Head>();
  for (const { head, line } of facts.filter((fact) => fact.head && OTHER_DAYS.test(fact.head.name))) {
    const told = facts
      .flatMap((fact) => [fact.head?.weekdays ?? [], (fact.is === 'often' && fact.often.weekdays) || []])
      // Beside what is done every day there are others.
      .filter((weekdays) => weekdays.length < ALL_DAYS.length)
      .flat();
    const times = facts.flatMap((fact) => (fact.is === 'often' ? (fact.often.timesAWeek ?? []) : []));
    const taken = told.length > 0 ? told : (SPREAD[Math.max(0, ...times)] ?? []);
    if (!head?.name || taken.length === 0) continue;
    const left = ALL_DAYS.filter((weekday) => !taken.includes(weekday));
    // "Cardio on three of the other days"
    const [, one, other] = SOME_OF.exec(inDigits(line.text)) ?? [];
    const weekdays = left.slice(0, Number(one ?? other ?? left.length));
    Object.assign(head, { name: '', weekdays, isOff: true });
    placed.add(head);
  }
  // They tell no day by which the plan is ordered.
  return facts.filter(({ is, head }) => is !== 'day' || !head || !placed.has(head));
}

const LONGEST = 52;
const spanOf = ({ weeks }: Fact): string => weeks?.(LONGEST).join() ?? '';
const LAST_DAY = /^\W*(?:(?:on|the|el)\s+)*(?:last|final|[uú]ltimo)\s+(?:day|d[ií]a)\W*$/iu;

/** Of Tuesdays and Saturdays "run 25 min, then 5 km on the last day" has one run each, and "squats on Saturday" leaves the run on both. */
export function partWeekDays(facts: readonly Fact[]) {
  const often = listOften(facts);
  const weekdays = ALL_DAYS.filter((weekday) => often.some((one) => one.weekdays?.includes(weekday)));
  const opened = facts.flatMap(({ head }) => head?.weekdays ?? []);
  const last = weekdays.at(-1) ?? Math.max(...(opened.length > 0 ? opened : ALL_DAYS));
  for (const { head } of facts)
    if (head && LAST_DAY.test(head.name)) Object.assign(head, { name: '', weekdays: [last] });
  const ofWeeks = facts.filter(({ weeks }) => weeks);
  for (const own of Map.groupBy(ofWeeks, spanOf).values()) {
    const told = own.filter(isWhole);
    const events = own.filter(({ head }) => isEvent(head?.title ?? ''));
    const taken = [...told, ...events].flatMap(({ head }) => head?.weekdays ?? []);
    const left = weekdays.filter((weekday) => !taken.includes(weekday));
    const areRuns = listWork(told).every(isMoved);
    const areFree =
      weekdays.length === 0 && areRuns && !facts.some(({ is, weeks }) => is === 'day' && !weeks);
    // Of three runs a week, the race is one.
    const times = Math.max(1, ...often.map(({ timesAWeek = 1 }) => timesAWeek)) - taken.length;
    const head: Head = {
      id: -2,
      weekdays: areRuns ? left : weekdays,
      name: '',
      title: '',
      ...(areFree && { timesAWeek: Math.max(1, times) }),
    };
    if (taken.length > 0 && (left.length > 0 || areFree)) for (const fact of told) fact.head ??= head;
  }
}

const isMoved = ({ exerciseName }: Entry): boolean =>
  !exerciseName || isActivity(toEnglishExercise(exerciseName) ?? exerciseName);

/** Whether it says what is done and how much of it. "Week 1: 3x5" is for exercises that stand elsewhere. */
const isWhole = (fact: Fact): boolean =>
  fact.is === 'work' &&
  !fact.when &&
  fact.entries.every(({ exerciseName, sets }) => sets.some(exerciseName ? isAimed : isMeasured));

/** Whether something holds in weeks that another one is told for. */
const isIn = (weeks: Weeks | undefined, others: Weeks | undefined): boolean =>
  !weeks || !others || weeks(LONGEST).some((week) => others(LONGEST).includes(week));

/** "Heel slides 2x10" above "squats 2x10, once a day" is done on the same days, unless its weeks tell others. */
export function joinDaily(facts: readonly Fact[]) {
  const daily = facts.find((fact) => fact.is === 'work' && fact.head?.weekdays.length === ALL_DAYS.length);
  if (!daily || facts.some(({ is }) => is === 'day')) return;
  for (const fact of facts) {
    const isTold = facts.some(({ is, weeks }) => is === 'often' && isIn(weeks, fact.weeks));
    if (fact.is === 'work' && !isTold) fact.head ??= daily.head;
  }
}

/** Squats and lunges twice a week are done on other days than Thursday's run. */
const spreadBeside = (weekdays: readonly number[], taken: readonly number[]): readonly number[] =>
  ALL_DAYS.map((shift) => weekdays.map((weekday) => ((weekday + shift - 2) % ALL_DAYS.length) + 1)).find(
    (days) => !days.some((day) => taken.includes(day)),
  ) ?? weekdays;

/** "Do it Mon and Thu. Tue and Fri legs: squat" and "circuit on Tuesdays, run on Saturdays: 5 km": what names no day is for those that tell nothing else. */
export function giveDays(facts: readonly Fact[]) {
  const worked = [...new Set(facts.flatMap(({ is, head }) => (is !== 'day' && head) || []))];
  const taken = worked.flatMap((head) => head.weekdays);
  const open = facts.flatMap(({ is, head, weeks }) =>
    is === 'day' && head && !weeks && !isRestDay(head.title)
      ? head.weekdays.filter((weekday) => !taken.includes(weekday))
      : [],
  );
  const often = listOften(facts);
  const free = often.flatMap((one) => one.taken ?? []);
  const loose = listWork(facts.filter((fact) => fact.is === 'work' && !fact.when && !fact.head));
  const placed = listWork(facts.filter(({ head }) => head));
  const areApart = loose.filter((entry) => !isMoved(entry)).length > 1 && placed.every(isMoved);
  const told = often
    .flatMap((one) => (areApart && !one.weekdays ? spreadBeside(listDaysOf(one), taken) : listDaysOf(one)))
    .filter((weekday) => !free.includes(weekday));
  // "Do that on Monday. Tuesday stays as it was."
  const [named, others] = told.length > 0 ? [told, [...taken, ...open]] : [open, taken];
  const isApart =
    others.length > 0 &&
    named.length > 0 &&
    worked.every(({ weekdays }) => weekdays.length > 0) &&
    !named.some((weekday) => others.includes(weekday));
  // "Every day: bridges, rows (only Mon and Thu), planks"
  const isOwn = told.length > 0 && worked.length > 0 && worked.every(({ id }) => id === 0);
  if (!isApart && !isOwn) return;
  const head = onWeekdays([...new Set(named)]);
  // "Week 1: 5x5" is for lifts that only their days name, or for what is done beside those of each week.
  const always = facts.filter((fact) => fact.is === 'work' && fact.head && !fact.weeks);
  const isBeside = always.length > 0 && !listWork(always).some(isOpen);
  for (const fact of facts)
    if (fact.is === 'work' && (!fact.when || fact.line.role === 'part') && (!fact.weeks || isBeside))
      fact.head ??= head;
}
