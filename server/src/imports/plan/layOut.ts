import { hasTag, listTexts } from '../marks/MarkedLine.ts';
import type { Mark } from '../marks/tags.ts';
import { dropEffort, isLoaded, withoutNote } from '../work/entries.ts';
import { listNumbers } from '../values/numbers.ts';
import { isRestDay } from './heads.ts';
import { BACK_TO_REPS } from './lines/backToWeek.ts';
import type { PlanDay, PlanWeek } from './PlanDay.ts';
import { sayAgain } from './sayAgain.ts';
import { sayCondition, withoutCondition } from './rules/sayCondition.ts';
import type { PlanEntry, PlanLine, Told } from './Told.ts';
import { tellRise } from './rules/tellRise.ts';
import { toDays, isSameDay, NO_HEAD } from './toDays.ts';
import { tellSets, type Context } from './tellSets.ts';
import { changeEntry, changeDays, findMeant, BACK, ADDED, OF_SETS, TESTED } from './changeDays.ts';

/** Of a week that is no more than "+10 kg" the weight. */
function readAdded(own: readonly Told[]): number | undefined {
  const [only, ...others] = own.filter(({ is }) => is !== 'note');
  const [, amount] =
    (only?.is === 'change' &&
      others.length === 0 &&
      /^\+\s*([\d.]+)/.exec(listTexts(only.line, 'step').join())) ||
    [];
  return amount && only?.is === 'change' && !hasTag(only.line, 'same') ? Number(amount) : undefined;
}

/** Each week of a plan with its days. */
export function layOut(told: readonly Told[], length: number, context: Context): PlanWeek[] {
  const common = told.filter(({ weeks }) => !weeks);
  // What stands behind the weeks comes to all that they tell.
  const firstOfWeek = told.findIndex((one) => one.is === 'entries' && one.weeks);
  const isListed = told.some(
    (one, index) => one.is === 'entries' && !one.weeks && (firstOfWeek < 0 || index < firstOfWeek),
  );
  const weeks: PlanWeek[] = [];
  const lightest = findLightest(told, length);
  for (let number = 1; number <= length; number += 1) {
    const own = told.filter((one) => one.weeks?.(length).includes(number));
    const regular = weeks.findLast(({ isEasier, isFirst }) => !isEasier && !isFirst);
    const hasDays = own.some(({ is }) => is === 'day');
    const hasEntries = own.some(({ is }) => is === 'entries');
    const isSame = own.some((one) => one.is === 'change' && !one.day && hasTag(one.line, 'same'));
    // "Week 4: deload", and below it all that is done
    const hasChange = own.some(
      (one) => one.is === 'change' && !(hasEntries && one.line.marks.every(isLighterWeek)),
    );
    // "+5 kg" in week 2 and "+10 kg" in week 3 are both more than in week 1.
    const added = readAdded(own);
    const last = weeks.at(-1);
    const start = added && last?.added && added > last.added ? last.start : regular;
    const isNew = !regular || (!isSame && hasDays) || (!hasChange && !isListed && hasEntries);
    const structure = own.filter(
      (one) => one.is !== 'sets' && !(one.is === 'entries' && (isListed || hasChange) && !hasDays),
    );
    const steps = own.flatMap((one) =>
      one.is === 'change' || one.is === 'sets'
        ? listTexts(one.line, 'step')
        : one.is === 'week'
          ? one.title
          : [],
    );
    // "Up 5 kg and back to 8 reps" is no easier week.
    const isRaised = steps.some((step) => /\d/.test(step) && ADDED.test(step) && !BACK.test(step));
    const isOfEarlier = own.some(
      (one) => one.is === 'change' && listTexts(one.line, 'same').some((same) => BACK_TO_WEEK.test(same)),
    );
    const isBack = !isRaised && (isOfEarlier || steps.some((step) => BACK.test(step) && !OF_SETS.test(step)));
    const week: PlanWeek = {
      number,
      title:
        [...new Set(own.flatMap((one) => (one.is === 'week' ? one.title : [])))].join(' ') ||
        (steps.find((step) => LIGHTER_WEEK.test(step)) ?? '').replace(/^(?:an?|una)\s+/i, ''),
      notes: [],
      days: isNew
        ? toDays(
            told.filter((one) => !one.weeks || structure.includes(one)),
            context,
          )
        : structuredClone(start?.days ?? []),
      isBack,
      startsReps: own.some(
        (one) => (one.is === 'change' || one.is === 'sets') && BACK_TO_REPS.test(one.line.text),
      ),
      keepsWeights: own.some(
        (one) =>
          (one.is === 'change' || one.is === 'sets') &&
          (SAME_WEIGHTS.test(one.line.text) || isOnlyShorter(one.line)),
      ),
      added,
      start,
      isAgain: own.find(({ is, day }) => day && !['day', 'note', 'off'].includes(is))?.is === 'change',
      // "The first week only 2 sets" is over in the second, and "the first two weeks easy" in the third.
      isFirst: own.some(
        (one) =>
          isOfFirst(one, length) ||
          isOnlyThen(one) ||
          isOfSome(one, length) ||
          (isListed && isFirstEffort(one, told, length)),
      ),
      isEasier: isBack || steps.some((step) => EASIER.test(step)),
    };
    for (const one of isNew ? [] : told) {
      const isOver = one.weeks?.(length).includes(number - 1) && !one.weeks(length).includes(number);
      if (one.is === 'change' && isOver)
        for (const entry of week.days.flatMap(({ entries }) => entries))
          entry.exerciseNotes = withoutNote(entry.exerciseNotes, tellRise(one.line));
    }
    // "Friday: same as Monday"
    const ofDays = isNew ? common.filter((one) => one.is === 'change' && one.day) : [];
    for (const one of [...ofDays, ...own]) {
      // A change for several weeks is made in the first of them.
      const isRepeated = one.is === 'change' && (one.isOfEach || hasTag(one.line, 'often'));
      const isFurther =
        !isRepeated && !isNew && one.weeks?.(length).includes(number - 1) && !weeks.at(-1)?.isEasier;
      if (one.is === 'note' && (!isNew || (number > 1 && isListed && !one.day))) week.notes.push(one.text);
      // What nobody could do in the week before is told again.
      if (
        (one.is === 'change' || one.is === 'sets') &&
        isFurther &&
        weeks.at(-1)?.notes.includes(one.line.text.trim())
      )
        week.notes.push(one.line.text.trim());
      if (one.is === 'sets')
        sayCondition(one.line, week, () =>
          tellSets(findMeant(week, one.day), { ...one, line: withoutCondition(one.line) }, context),
        );
      else if (one.is === 'entries' && !structure.includes(one))
        for (const entry of one.entries) changeEntry(findMeant(week, one.day), entry, context);
      else if (
        one.is === 'change' &&
        !(isNew && isToldBelow(own, one) && !isSame && !one.day) &&
        !isFurther &&
        !(isRepeated && number === 1)
      ) {
        const before = tellSetsOf(week);
        sayCondition(one.line, week, () => changeDays(week, one.line, weeks, context, one.day));
        const rise = isSaidAgain(one.line) && findRise(told.slice(0, told.indexOf(one)));
        if (rise) changeDays(week, rise.line, weeks, context, rise.day);
        // What nobody could do is told.
        const isOpen =
          listTexts(one.line, 'step').some((step) => !LIGHTER_WEEK.test(step)) ||
          (isSame && hasTag(one.line, 'note'));
        if (isOpen && tellSetsOf(week) === before) week.notes.push(one.line.text.trim());
      }
    }
    // "Same weights, one more rep" tells them who find their own.
    const areWeighed = week.days.some(({ entries }) =>
      entries.some(({ exerciseData }) => exerciseData?.some(isLoaded)),
    );
    if (week.keepsWeights && !areWeighed)
      for (const one of own)
        if (one.is === 'change' && SAME_WEIGHTS.test(one.line.text)) week.notes.push(one.line.text.trim());
    for (const one of week.isEasier || number === lightest ? told : [])
      if (one.is === 'lighter') {
        changeDays(week, one.line, weeks, context);
        week.keepsWeights ||= SAME_WEIGHTS.test(one.line.text);
      }
    // What was said of the weeks before is too hard for an easier one.
    const isHardByWeek = told.some(
      (one) => (one.is === 'sets' || one.is === 'change') && one.weeks && hasTag(one.line, 'effort'),
    );
    if (
      week.isEasier &&
      isHardByWeek &&
      !own.some((one) => (one.is === 'sets' || one.is === 'change') && hasTag(one.line, 'effort'))
    )
      for (const entry of week.days.flatMap(({ entries }) => entries)) dropEffort(entry);
    weeks.push(week);
  }
  for (const week of weeks) leaveOutSilent(week, weeks, told);
  if (length > 1) {
    partLoads(weeks, context);
    partLoads(weeks, context, 'effort');
  }
  return weeks;
}

const OF_FIRST =
  /(?<!\p{L})(?:first|1st|primer\p{L}*)\s+(?:\S+\s+)?(?:we?e?ks?|semanas?)(?!\p{L})|(?:we?e?ks|semanas)\s+primer/iu;

/** Whether it is said of the first weeks alone. */
function isOfFirst(one: Told, length: number): boolean {
  if ((one.is !== 'change' && one.is !== 'sets') || one.line.role !== 'rule') return false;
  const weeks = one.weeks?.(length) ?? [];
  const isOnlyFirst = one.is === 'change' && weeks.join() === '1';
  return isOnlyFirst || (weeks[0] === 1 && weeks.length < length && OF_FIRST.test(one.line.text));
}

const NOT = /^\W*(?:no|without|skip|leave\s+out|sin)\W*$/iu;
const ONWARDS = /(?<!\p{L})(?:from|desde|a\s+partir)(?!\p{L})/iu;
const THEN_BACK =
  /(?<!\p{L})(?:then|luego|despu[eé]s)\s+(?:\p{L}+\s+)*?(?:back|return|vuelve|volvemos)\s+(?:to|a)\s+(?:the\s+|lo\s+)?(?:normal|usual)/iu;
/** "No bench in week 3", "test your squat in week 3" and "week 3: 2 sets, then back to normal" are over in the fourth. */
const isOnlyThen = (one: Told): boolean =>
  (one.is === 'change' || one.is === 'sets') &&
  !ONWARDS.test(one.line.text) &&
  (THEN_BACK.test(one.line.text) ||
    (one.is === 'change' &&
      [...listTexts(one.line, 'step'), ...listTexts(one.line, 'note')].some(
        (said) => TESTED.test(said) || (one.line.role === 'rule' && NOT.test(said)),
      )));

/** "4 sets in weeks 2 and 4" says nothing of the third. */
function isOfSome(one: Told, length: number): boolean {
  const weeks = one.weeks?.(length) ?? [];
  const [first = 0, last = 0] = [weeks[0], weeks.at(-1)];
  return (
    (one.is === 'change' || one.is === 'sets') &&
    hasTag(one.line, 'sets', 'step') &&
    listTexts(one.line, 'step').every((step) => OF_SETS.test(step) && !ADDED.test(step)) &&
    first > 1 &&
    last - first >= weeks.length
  );
}

/** "Saturday: long run" above all weeks is a day of rest in the one that says nothing of Saturday. */
function leaveOutSilent(week: PlanWeek, weeks: readonly PlanWeek[], told: readonly Told[]) {
  const isTold = ({ head }: PlanDay) =>
    told.some(
      ({ day, weeks: own }) => day && own?.(weeks.length).includes(week.number) && isSameDay(day, head),
    );
  const isDoneElsewhere = ({ head }: PlanDay) =>
    weeks.some(({ days }) => days.some((one) => one.entries.length > 0 && isSameDay(one.head, head)));
  week.days = week.days.filter(
    (day) =>
      day.entries.length + day.notes.length > 0 ||
      isRestDay(day.head.title) ||
      isTold(day) ||
      !isDoneElsewhere(day),
  );
}

/** Among "65%, 75%, 85%" and the like "40%, 50%, 60%" is the deload, whether or not it is called so. */
function findLightest(told: readonly Told[], length: number): number | undefined {
  const tops = Array.from({ length }, (_none, index) => {
    const loads = told.flatMap((one) =>
      one.is === 'sets' && one.weeks?.(length).includes(index + 1) ? listTexts(one.line, 'load') : [],
    );
    return Math.max(...loads.filter((load) => load.includes('%')).flatMap(listNumbers));
  });
  const [least = 0, next = 0] = tops.toSorted((a, b) => a - b);
  return least > 0 && least <= LIGHT * next ? tops.indexOf(least) + 1 : undefined;
}
const LIGHT = 0.8;

/** What is done, and not what was said of it. */
const tellSetsOf = ({ days }: PlanWeek): string =>
  JSON.stringify(
    days.map(({ entries }) => entries.map(({ exerciseName, exerciseData }) => [exerciseName, exerciseData])),
  );

/** "4x6 at 70/75/80%" has one weight for each of three weeks. */
function partLoads(weeks: readonly PlanWeek[], context: Context, tag: 'load' | 'effort' = 'load') {
  const takeOwn = (entry: PlanEntry, number: number): PlanEntry => {
    const [load = '', ...others] = listTexts(entry.line, tag);
    const each = /^\s*2\s*[x×]|\d\s*(?:[-–]|(?:or|to|o|a)\s)\s*\d/i.test(load) ? [] : listNumbers(load);
    const [sets] = listTexts(entry.line, 'sets').flatMap(listNumbers);
    if (others.length > 0 || !sets || sets === each.length || each.length !== weeks.length) return entry;
    const text = `${each[number - 1]} ${/\D*$/.exec(load)?.[0]}`;
    return sayAgain(entry, { text, marks: [{ tag, text, start: 0, end: text.length }] }, context);
  };
  for (const { days, number } of weeks)
    for (const day of days) day.entries = day.entries.map((entry) => takeOwn(entry, number));
}

/** Leaves out of easier weeks what is done after the main lifts of all others: "skip the 5x10 on the deload". */
export function leaveOutLighter(weeks: readonly PlanWeek[], told: readonly Told[], context: Context) {
  const lightest = findLightest(told, weeks.length);
  for (const week of weeks)
    for (const one of week.isEasier || week.number === lightest ? told : [])
      if (one.is === 'lighter' && listTexts(one.line, 'step').some((step) => NOT.test(step)))
        changeDays(week, one.line, weeks, context);
}

/** Leaves out what isn't done in single weeks, once all days have their place. */
export function leaveOutDays(weeks: readonly PlanWeek[], told: readonly Told[]) {
  for (const week of weeks)
    for (const one of told) {
      if (one.is !== 'off' || !one.weeks?.(weeks.length).includes(week.number)) continue;
      const { day: head, areOthers = false } = one;
      const isNamed = (day: PlanDay) =>
        head !== undefined &&
        (isSameDay(day.head, head) || (day.weekday !== undefined && head.weekdays.includes(day.weekday)));
      if (areOthers && !week.days.some(isNamed)) continue;
      week.days = head
        ? week.days.filter((day) => isNamed(day) === areOthers)
        : [{ head: { ...NO_HEAD, title: 'Rest' }, notes: [], entries: [] }];
    }
}

/** "Weeks 3-4 add 2.5 kg, weeks 5-6 same again" */
const isSaidAgain = ({ marks }: PlanLine): boolean =>
  marks.length > 0 && marks.every(({ tag, text }) => tag === 'same' && AGAIN.test(text));
const AGAIN = /(?<!\p{L})(?:again|otra\s+vez|de\s+nuevo)(?!\p{L})/iu;

/** The last week's change, where it was a rise. */
function findRise(before: readonly Told[]) {
  const last = before.findLast((one) => one.weeks && one.is !== 'note' && one.is !== 'week');
  const isRise =
    last?.is === 'change' && listTexts(last.line, 'step').some((step) => /\d/.test(step) && ADDED.test(step));
  return isRise ? last : undefined;
}

/** "The first two weeks leave 3 reps in the tank" is over where later weeks tell something else. */
function isFirstEffort(one: Told, told: readonly Told[], length: number): boolean {
  const isEffort = one.is === 'sets' && one.line.marks.every(({ tag }) => tag === 'effort' || tag === 'note');
  const own = isEffort ? (one.weeks?.(length) ?? []) : [];
  const others = told.filter(
    (other) => other !== one && (other.is === 'change' || other.is === 'sets') && other.weeks,
  );
  return (
    own[0] === 1 &&
    others.length > 0 &&
    others.every(
      (other) =>
        (other.is === 'change' || other.is === 'sets') &&
        !hasTag(other.line, 'effort') &&
        other.weeks?.(length).every((week) => week > own.length),
    )
  );
}

/** Whether all that is done follows below "week 4: deload". */
const isToldBelow = (own: readonly Told[], { weeks }: Told) =>
  own.some((one) => one.is === 'entries' && one.weeks === weeks);

const BACK_TO_WEEK = /^back to week \d/;

const EASIER =
  /de-?load|unload|taper|descarga|recover|recupera|eas(?:y|ier)|light(?:er)?(?!\p{L})|suave|liger/iu;

const LIGHTER_WEEK =
  /^(?:an?\s+|una\s+)?(?:(?:de-?load|unload|taper|descarga)(?:\s+week)?|(?:light|easy|lighter|easier|recovery)\s+week|semana\s+(?:m[aá]s\s+)?(?:suave|ligera|de\s+descarga))$/iu;

const isLighterWeek = ({ tag, text }: Mark) => tag === 'step' && LIGHTER_WEEK.test(text);

const HALF_THE_SETS =
  /(?<!\p{L})(?:half|(?:la\s+)?mitad)\s+(?:of\s+)?(?:(?:the|your|de|las)\s+)*(?:sets?|series?)(?!\p{L})/iu;
const LESS_WEIGHT =
  /\d\s*(?:%|kg|lb)|(?<!\p{L})(?:weights?|loads?|pesos?|cargas?|light\p{L}*|liger\p{L}*|suave|easy|rpe|rir)(?!\p{L})/iu;
/** "Deload, half the sets" says nothing of less weight. */
const isOnlyShorter = ({ text }: PlanLine) => HALF_THE_SETS.test(text) && !LESS_WEIGHT.test(text);

/** "Same weights as week 1" takes them back. */
const SAME_WEIGHTS =
  /(?<!\p{L})(?:same|keep|mism\p{L}*|mant\p{L}*)\s+(?:(?:the|your|el|los|las)\s+)*(?:weights?|loads?|pesos?|cargas?)(?!\p{L}|\s+(?:as|que|de)\s+(?:in\s+)?(?:la\s+)?(?:week|semana)\s+1(?!\d))/iu;
