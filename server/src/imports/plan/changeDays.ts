import { toEnglishExercise } from '../names/spanishExercises.ts';
import { hasTag, listTexts, withoutTags } from '../marks/MarkedLine.ts';
import type { Mark } from '../marks/tags.ts';
import { isCalled } from '../names/isCalled.ts';
import { readWeightChange } from '../values/readWeightChange.ts';
import { inDigits, listNumbers } from '../values/numbers.ts';
import { partRule } from '../work/partWork.ts';
import { readWork } from '../work/readWork.ts';
import { createCheck, OTHERS } from './createCheck.ts';
import { exchangeExercises } from './exchangeExercises.ts';
import { toTest, toTests } from './toTests.ts';
import { MANNERS } from './isMeant.ts';
import { isRestDay, readWeekdays, readWeeks } from './heads.ts';
import { isCalledSo } from './isCalledSo.ts';
import type { PlanDay, PlanWeek } from './PlanDay.ts';
import { changeBy, sayAgain } from './sayAgain.ts';
import type { DayHead, PlanEntry, PlanLine } from './Told.ts';
import { isSameDay } from './toDays.ts';
import { type Context, createNameCheck, isActivity } from './tellSets.ts';

/** "Back to 12 km" is how it began. */
export const BACK = /(?<!\p{L})(?:back|return|vuelve|volvemos)(?!\p{L}|\s*off)/iu;

const NOT = /^\W*(?:no|without|skip|remove|leave\s+out|sin|quita)(?!\p{L})/iu;

const OF_SETS = /(?<!\p{L})(?:sets?|series?|rounds?|rondas?|vueltas?)(?!\p{L})/iu;

const ONLY_AMOUNT = /^(?:\+\s*|(?:add|sube|suma|a[nñ]ade|plus|up)\s+)?\d+(?:[.,]\d+)?$/i;

const ONLY = /^\W*(?:only|just|s[oó]lo|solamente)\W*$/i;

const SWAPPED = /^\W*(?:swap|replace|change|switch|cambia|sustituye)/i;

const ELSE = /(?<!\p{L})(?:else|rest|others?|dem[aá]s|resto)(?!\p{L})/iu;

const NEW = /^\W*(?:add|a[nñ]ad\p{L}*|suma|incorpora|include|incluye)\W*$/iu;

export const ADDED = /add|\+|more|up|plus|m[aá]s|sub|sum|a[nñ]ad/i;

const TESTED = /(?<!\p{L})(?:tests?|testing|max(?:es)?|m[aá]ximos|prueba)(?!\p{L})/iu;

const AT_END = /(?<!\p{L})(?:end\s+of|after\s+week|final\s+de|fin\s+de|tras\s+la)\s/iu;

export const findMeant = ({ days }: PlanWeek, head: DayHead | undefined): PlanDay[] => {
  const own = head ? days.filter((day) => isSameDay(day.head, head)) : [];
  return own.length > 0 ? own : days;
};

/** "Giros" are the "giros de muñeca" that are done already. */
function findNameCheck(days: readonly PlanDay[], { exerciseName, line }: PlanEntry) {
  const check = createNameCheck(days, exerciseName ?? '');
  const [written] = listTexts(line, 'exercise');
  // "Long run 8 km" is one of several runs.
  const isCalledSo = createCheck(days);
  const called =
    written && MANNERS.test(written)
      ? days.flatMap((day) => day.entries.filter((_entry, index) => isCalledSo(written, day, index)))
      : [];
  if (called.length > 0) return (one: PlanEntry) => called.includes(one);
  const isShort = (one: PlanEntry) =>
    written !== undefined &&
    listTexts(one.line, 'exercise').some((name) =>
      name.toLowerCase().startsWith(`${written.toLowerCase()} `),
    );
  return days.some(({ entries }) => entries.some(check)) ? check : isShort;
}

/** New sets of a known exercise keep what they don't tell. Others come to it. */
export function changeEntry(days: readonly PlanDay[], entry: PlanEntry, context: Context, isAdded = false) {
  const name = entry.exerciseName ?? '';
  // "Add split squats" beside squats brings another exercise.
  const isMeant = isAdded
    ? ({ exerciseName }: PlanEntry) => isCalled(exerciseName ?? '', name)
    : findNameCheck(days, entry);
  const isKnown = days.some((day) => day.entries.some(isMeant));
  for (const day of days) {
    // "Same, but swim on Wednesday" is done in place of the run.
    if (!isKnown && days.length === 1 && [...day.entries, entry].every(isActivity)) day.entries = [];
    if (isKnown)
      day.entries = day.entries.map((one) => (isMeant(one) ? sayAgain(one, entry.line, context) : one));
    else day.entries.push(structuredClone(entry));
  }
}

/** What a week says of the one that it is like: "same as week 1, but squats 3x3" and "deload, half the sets". */
export function changeDays(
  week: PlanWeek,
  line: PlanLine,
  before: readonly PlanWeek[],
  context: Context,
  head?: DayHead,
) {
  const same = listTexts(line, 'same').join(' ');
  // "Weeks 4-6: repeat weeks 1-3"
  const wanted = readWeeks(same)?.(0) ?? [];
  const model = /week|wk|semana|que\s+la\s+\d/i.test(same)
    ? before.find(({ number }) => number === wanted[(week.number - 1) % wanted.length])
    : undefined;
  if (model && !head) week.days = structuredClone(model.days);
  const own = head ? week.days.find((one) => isSameDay(one.head, head)) : undefined;
  if (own && same) copyDay(own, same, week.days, model, before.at(-1));
  // "Same, a little heavier"
  if (own?.isLikeBefore) own.notes.push(...listTexts(line, 'note'));
  if (TESTED.test([...listTexts(line, 'step'), ...listTexts(line, 'note')].join(' '))) {
    // "End of week 6 = test day" comes behind what the week does.
    if (AT_END.test(line.text)) return;
    // "Last week test your max push-ups" leaves the others as they are.
    const tested = listTexts(line, 'exercise').map((name) => createNameCheck(week.days, name));
    const isTested = (entry: PlanEntry) => tested.some((isCalledSo) => isCalledSo(entry));
    const days = own ? [own] : week.days;
    if (days.some(({ entries }) => entries.some(isTested)))
      for (const day of days)
        day.entries = day.entries.map((entry) => (isTested(entry) ? toTest(entry) : entry));
    else if (own) own.entries = toTests([own], context).flatMap(({ entries }) => entries);
    else week.days = toTests(week.days, context);
  }
  // "Friday - upper A again, 2.5 kg more"
  if (own && !same && own.head.title && own.entries.length === 0)
    own.entries = structuredClone(findCalled(own, week.days)?.entries ?? []);
  if (REPS_OF_START.test(same)) restoreReps(week, before[0]);
  const meant = own ? [own] : week.days;
  const swapped = swapExercises(line, meant);
  const pieces = partRule(withoutTags(line, 'same', 'title', 'day', 'week'));
  for (const { names, said } of pieces) {
    const all = [...names, ...said].toSorted((a, b) => a.start - b.start);
    const [first, last] = [all[0], all.at(-1)];
    if (!first || !last || said.length === 0) continue;
    const called = names.filter(({ tag }) => tag === 'exercise').map(({ text }) => text);
    const step = swapped ? '' : said.flatMap(({ tag, text }) => (tag === 'step' ? text : [])).join(' ');
    const isToldApart = (entry: PlanEntry) =>
      pieces.some(
        (other) =>
          other.names !== names &&
          other.said.some(({ tag, text }) => tag === 'step' && kindOf(text) === kindOf(step)) &&
          other.names.some(({ tag, text }) => tag === 'exercise' && createNameCheck(meant, text)(entry)),
      );
    const parts = names.flatMap(({ tag, text }) => (tag === 'of' && !OTHERS.test(text) ? text : []));
    const check = createCheck(meant);
    const checks = called.map((name) => createNameCheck(meant, name));
    const isOfOthers = names.some(({ tag, text }) => tag === 'of' && ELSE.test(text));
    const isMeant = (entry: PlanEntry): boolean => {
      const day = meant.find(({ entries }) => entries.includes(entry));
      // "5x5 on the first exercise, everything else 3x8"
      const isTaken = (mark: Mark) =>
        !names.includes(mark) && day && check(mark.text, day, day.entries.indexOf(entry));
      if (isOfOthers) return !pieces.some((other) => other.names.some(isTaken));
      if (parts.length > 0 && day) return parts.some((part) => check(part, day, day.entries.indexOf(entry)));
      if (called.length > 0) return checks.some((isCalledSo) => isCalledSo(entry));
      // "+2.5 kg on everything, deadlifts +5"
      return !(names.length > 0 && isToldApart(entry));
    };
    if (NOT.test(step) && called.length + parts.length > 0) {
      for (const day of meant) day.entries = day.entries.filter((entry) => !isMeant(entry));
      continue;
    }
    // "Only the first exercise each day"
    const isOnly = said.some(({ tag, text }) => tag === 'step' && ONLY.test(text));
    if (isOnly && called.length + parts.length > 0) {
      for (const day of meant) day.entries = day.entries.filter(isMeant);
      continue;
    }
    // "Go up to 6 on the 50 m" changes no distance.
    const isKnownWay = ({ tag, text }: Mark) =>
      step !== '' &&
      (tag === 'distance' || tag === 'time') &&
      meant.some(({ entries }) => entries.some((entry) => listTexts(entry.line, tag).includes(text)));
    const told = said.filter(
      (mark) => mark.tag !== 'step' && mark.tag !== 'often' && mark.tag !== 'note' && !isKnownWay(mark),
    );
    // "Squats and rows 5x8 with 10 kg more" changes what is known.
    const areKnown = checks.every((isCalledSo) => meant.some(({ entries }) => entries.some(isCalledSo)));
    const isChanged = areKnown && /\d/.test(step);
    if (
      called.length > 0 &&
      !isChanged &&
      told.some(({ tag }) => tag !== 'sets') &&
      (!step || ADDED.test(step))
    ) {
      const [entry] = readWork({ text: line.text, marks: all }, context.reading, context.isExercise);
      if (entry) changeEntry(meant, entry, context, NEW.test(step));
      continue;
    }
    const steps = said.filter(
      ({ tag, text }) =>
        tag === 'step' && /\d|hal[fv]|mitad|one|an?\s|una?\s|another|otra/i.test(inDigits(text)),
    );
    for (const { text, start } of swapped ? [] : steps) {
      if (BACK.test(text) && !OF_SETS.test(text)) {
        setBack(meant, text);
        continue;
      }
      const next = steps.find((one) => one.start > start)?.start ?? last.end;
      const written = inDigits(line.text.slice(steps.length > 1 ? start : first.start, next));
      // "Add 2.5 to bench"
      const unit = ONLY_AMOUNT.test(text) ? context.reading.weightUnit : '';
      const change = readWeightChange(unit ? `+${listNumbers(text)[0]} ${unit}` : written);
      // "Add a bit of weight"
      if (Object.keys(change).length === 1 && !change.isDeload) continue;
      if ((change.volume ?? 1) < 1 || (change.way ?? 1) < 1 || (change.by?.amount ?? 1) < 0)
        week.isEasier = true;
      for (const day of meant)
        day.entries = day.entries.map((entry) => (isMeant(entry) ? changeBy(entry, change) : entry));
    }
    // 60% of no weight is none, and "back to RPE 6" is said of the lifts that have one.
    const areTried =
      called.length + parts.length === 0 &&
      meant.some(({ entries }) => entries.some((entry) => hasTag(entry.line, 'effort')));
    const listToldOf = ({ line: own }: PlanEntry) =>
      told.filter(
        ({ tag, text }) =>
          (tag !== 'load' || !text.includes('%') || hasTag(own, 'load')) &&
          (tag !== 'effort' || !areTried || hasTag(own, 'effort')) &&
          // "6k" is said of the run, and of no lift.
          (tag !== 'distance' || called.length > 0 || !hasTag(own, 'reps')),
      );
    for (const day of meant)
      day.entries = day.entries.map((entry) => {
        const marks = isMeant(entry) ? listToldOf(entry) : [];
        return marks.length > 0 ? sayAgain(entry, { ...line, marks }, context) : entry;
      });
  }
}

const findCalled = (own: PlanDay, days: readonly PlanDay[]): PlanDay | undefined =>
  days.find(
    ({ head, entries }) => entries.length > 0 && isCalledSo(`${head.name} ${head.title}`, own.head.title),
  );

const REPS_OF_START =
  /(?:back|vuelve|volvemos).*(?:reps|repetitions|repeticiones)|(?:starting|original|first)\s+reps/iu;

/** "Back to the reps of the beginning" */
function restoreReps(week: PlanWeek, first: PlanWeek | undefined) {
  for (const [index, { entries }] of week.days.entries())
    for (const entry of entries) {
      const model = first?.days[index]?.entries.find(
        ({ exerciseName }) => exerciseName === entry.exerciseName,
      );
      const reps = model?.exerciseData?.[0]?.setMeasurements?.find((one) => one.measurementCode === 'REPS');
      for (const { setMeasurements } of reps ? (entry.exerciseData ?? []) : [])
        for (const one of setMeasurements ?? [])
          if (one.measurementCode === 'REPS') one.measurementValue = reps?.measurementValue ?? null;
    }
}

/** What a step changes, whatever its amount. */
function kindOf(step: string): string {
  const { by, ...others } = readWeightChange(step);
  return [...Object.keys(others), by?.unit].join();
}

/** "Back to 8 reps" is how some began, and where nobody did it is said of all. */
function setBack(days: readonly PlanDay[], step: string) {
  const [end] = listNumbers(step);
  const all = days
    .flatMap(({ entries }) => entries)
    .flatMap(({ exerciseData }) => exerciseData ?? [])
    .flatMap(({ setMeasurements }) => setMeasurements ?? []);
  const isKnown = all.some(({ measurementValue }) => measurementValue === end);
  if (end === undefined || isKnown || !/rep/i.test(step)) return;
  for (const one of all) if (one.measurementCode === 'REPS') one.measurementValue = end;
}

const INSTEAD = /^\W*(?:instead\s+of|rather\s+than|in\s+place\s+of|en\s+(?:vez|lugar)\s+de(?:l)?)\W*$/i;

/** "Swap dips for push-ups" and "push-ups instead of dips" keep the sets. */
export function swapExercises({ text, marks }: PlanLine, days: readonly PlanDay[]): boolean {
  const start = marks.findIndex(({ tag, text: step }) => tag === 'step' && SWAPPED.test(step));
  const behind = marks.slice(start + 1).filter(({ tag }) => tag === 'exercise');
  // "Next week press and bench swap"
  const exercises = start > 0 && behind.length === 0 ? marks.filter(({ tag }) => tag === 'exercise') : behind;
  if (start >= 0 && exchangeExercises(text, exercises, days)) return true;
  const other = exercises.findIndex(
    ({ start: at }, index) => index > 0 && INSTEAD.test(text.slice(exercises[index - 1]?.end, at)),
  );
  const [from, to] = other > 0 ? [exercises[other], exercises[other - 1]] : exercises;
  if ((start < 0 && other < 0) || !from || !to) return false;
  // "Swap bench for incline bench and squats for hack squats"
  const pairs = other > 0 ? [from, to] : exercises;
  for (const [index, { text: name }] of pairs.entries()) {
    const next = pairs[index + 1];
    if (index % 2 === 1 || !next) continue;
    const isMeant = createNameCheck(days, toEnglishExercise(name) ?? name);
    for (const day of days)
      for (const entry of day.entries.filter(isMeant))
        entry.exerciseName = toEnglishExercise(next.text) ?? next.text;
  }
  return true;
}

/** "Same", without the name of another day */
const BARE = /^\W*(?:the\s+|lo\s+)?(?:same|igual|mism[oa])(?:\s+(?:but|pero))?\W*$/i;

function copyDay(
  day: PlanDay,
  same: string,
  days: readonly PlanDay[],
  model: PlanWeek | undefined,
  last: PlanWeek | undefined,
) {
  // "Week 3: Mon same but 3x10, Thu same but 3x10"
  const above = days[days.indexOf(day) - 1];
  const before = last?.days.find(({ head, entries }) => entries.length > 0 && isSameDay(head, day.head));
  if (BARE.test(same) && before && day.entries.length === 0 && (!above || above.isLikeBefore)) {
    day.entries = structuredClone(before.entries);
    day.head = { ...day.head, title: day.head.title || before.head.title };
    day.isLikeBefore = true;
    return;
  }
  const [weekday] = readWeekdays(same);
  const said = same.toLowerCase();
  const isMeant = ({ head }: PlanDay) =>
    weekday
      ? head.weekdays.includes(weekday)
      : [head.name, head.title].some((name) => name && said.includes(name.toLowerCase()));
  const other = model
    ? model.days.find(({ head }) => isSameDay(head, day.head))
    : (days.find((one) => one !== day && isMeant(one)) ??
      // "Thursday: same again"
      (isRestDay(day.head.title)
        ? undefined
        : days.slice(0, days.indexOf(day)).findLast(({ entries }) => entries.length > 0)));
  if (other && day.entries.length === 0) day.entries = structuredClone(other.entries);
}
