/*
 * Applies what one line says of a week, or of one of its days, to the entries there. changeDays
 * first brings in the sets of the week or day that the line compares with, then turns entries into
 * tests, and only after that adds, swaps, removes, raises or overwrites, because each of these
 * works on the entries that the step before has left. For every piece of the line a check picks
 * the entries that are meant, and the first kind of change that fits may end the piece. Entries
 * are replaced or altered within the week that is passed in, while copied ones are cloned so that
 * earlier weeks stay as they were.
 */
import { hasTag, listTexts, onlyTags, withoutTags } from '../marks/MarkedLine.ts';
import { IS_BODYWEIGHT } from '../names/lifts.ts';
import { readWeightChange, type WeightChange } from '../values/readWeightChange.ts';
import { inDigits, listNumbers } from '../values/numbers.ts';
import { countsReps, isLoaded, joinNotes } from '../work/entries.ts';
import { partRule, type Piece } from '../work/partWork.ts';
import { toUsualName } from '../names/usualNames.ts';
import { isRun, MEASURES } from '../values/measures.ts';
import { readWork } from '../work/readWork.ts';
import { addExercises, listLifted } from './addExercises.ts';
import { createCheck, FURTHER, OTHERS, readException } from './createCheck.ts';
import { toTest, toTests } from './toTests.ts';
import { readWeekdays } from './heads.ts';
import type { PlanDay, PlanWeek } from './PlanDay.ts';
import { changeBy, sayAgain } from './sayAgain.ts';
import type { DayHead, PlanEntry, PlanLine } from './Told.ts';
import { fitAims } from './rules/fitAims.ts';
import { createSetsCheck } from './rules/createSetsCheck.ts';
import { tellRise } from './rules/tellRise.ts';
import { isSameDay } from './toDays.ts';
import { type Context, createNameCheck } from './tellSets.ts';

/** "Back to 12 km" is how it began. */
export const BACK = /(?<!\p{L})(?:back|return|vuelve|volvemos)(?!\p{L}|\s*off)/iu;

/** "Heavier, back to the starting reps" */
const RESTARTED =
  /(?<!\p{L})(?:back|return|vuelve|volvemos)\s+(?:to|a)\s+(?:(?:the|your|las)\s+)?(?:(?:starting|original|initial|first|usual|normal|written)\s+rep\p{L}*|repeticiones\s+(?:iniciales|del\s+principio|de\s+la\s+(?:primera\s+semana|semana\s+1)))(?!\p{L})/iu;

/** "The first two exercises on each day" */
const OF_EACH_DAY =
  /^\W*(?:(?:on|of|in|de|en)\s+)?(?:each|every|cada)\s+(?:days?|sessions?|workouts?|d[ií]as?|sesi[oó]n)\W*$/iu;

const NOT = /^\W*(?:no|without|skip|remove|leave\s+out|sin|quita)(?!\p{L})/iu;

export const OF_SETS = /(?<!\p{L})(?:sets?|series?|rounds?|rondas?|vueltas?)(?!\p{L})/iu;

/**
 * An amount without a unit, such as "add 5" or "another 5". It is then read in the weight unit of
 * the reading.
 */
const ONLY_AMOUNT =
  /^(?:\+\s*|(?:add|sube|suma|a[nñ]ade|plus|up)\s+)?(?:another\s+|otr[oa]s\s+)?\d+(?:[.,]\d+)?$/i;

/** "Week 3 add another 5" is said of what grew before. */
const ANOTHER = /(?<!\p{L})(?:another|otr[oa]s?)(?!\p{L})/iu;

const ONLY = /^\W*(?:only|just|s[oó]lo|solamente)\W*$/i;

const SWAPPED = /^\W*(?:swap|replace|change|switch|cambia|sustituye)/i;

export const ADDED = /add|\+|more|heavier|longer|up|plus|m[aá]s|s[uú]b|s[uú]m|a[nñ][aá]d/i;

export const TESTED = /(?<!\p{L})(?:tests?|testing|max(?:es)?|m[aá]ximos|prueba)(?!\p{L})/iu;

/** What is left of "test your squat max" is the squat. */
const OF_TESTS =
  /(?<!\p{L})(?:re-?tests?|tests?|testing|(?:new\s+)?(?:1\s?rm|max(?:es)?|m[aá]ximos?)|your|the|a|new|for|day|week|prueba|tu|el|de|en)(?!\p{L})/giu;

const AT_END = /(?<!\p{L})(?:end\s+of|after\s+week|final\s+de|fin\s+de|tras\s+la)\s/iu;

/**
 * A head that fits no day of the week falls back to all days, so the result is empty only if the
 * week is.
 */
export const findMeant = ({ days }: PlanWeek, head: DayHead | undefined): PlanDay[] => {
  const own = head ? days.filter((day) => isSameDay(day.head, head)) : [];
  return own.length > 0 ? own : days;
};

/** New sets of a known exercise keep what they don't tell. Others come to it. */
export function changeEntry(days: readonly PlanDay[], entry: PlanEntry, context: Context) {
  const name = entry.exerciseName ?? '';
  // The check is made once from all days before any of them changes.
  const isMeant = createNameCheck(days, name);
  const isKnown = days.some((day) => day.entries.some(isMeant));
  for (const day of isKnown ? days : listLifted(days)) {
    // An unknown exercise is cloned for each day that it comes to, so that a later change on one
    // day doesn't reach the others.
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
  const [wanted] = listNumbers(same);
  // The number counts only if the words speak of a week. "Same as week 1" finds week 1 among the
  // earlier ones, and a week that isn't there gives no model.
  const model = /week|wk|semana|que\s+la\s+\d/i.test(same)
    ? before.find(({ number }) => number === wanted)
    : undefined;
  // Without a head the whole week is taken over, and the copy keeps later changes out of the
  // model. With a head only that day is filled, by copyDay.
  if (model && !head) week.days = structuredClone(model.days);
  const own = head ? week.days.find((one) => isSameDay(one.head, head)) : undefined;
  if (own && same)
    copyDay(
      own,
      same,
      week.days,
      model ?? (week.isAgain && ONLY_SAME.test(same) ? before.at(-1) : undefined),
    );
  // A test line doesn't end here unless it is about the end of a week. The entries go on as tests
  // to the steps below.
  if (TESTED.test([...listTexts(line, 'step'), ...listTexts(line, 'note')].join(' '))) {
    // "End of week 6 = test day" comes behind what the week does.
    if (AT_END.test(line.text)) return;
    // "Last week test your max push-ups" leaves the others as they are.
    const inWords = listTexts(line, 'step').flatMap(
      (step) => (TESTED.test(step) && step.replaceAll(OF_TESTS, ' ').trim()) || [],
    );
    // The name may stand in a mark or only within the step: "test your squat max" without its test
    // words leaves "squat".
    const tested = [...listTexts(line, 'exercise'), ...inWords].map((name) =>
      createNameCheck(week.days, name),
    );
    const isTested = (entry: PlanEntry) => tested.some((isCalledSo) => isCalledSo(entry));
    const days = own ? [own] : week.days;
    // Only days that have a tested exercise are touched. If there is none, the named day or the
    // whole week becomes a test instead.
    const named = days.filter(({ entries }) => entries.some(isTested));
    for (const day of named)
      day.entries = day.entries.map((entry) => (isTested(entry) ? toTest(entry) : entry));
    if (named.length === 0 && own) own.entries = toTests([own], context).flatMap(({ entries }) => entries);
    else if (named.length === 0) week.days = toTests(week.days, context);
    // How it is tested, nobody else tells.
    for (const day of named.length > 0 ? named : own ? [own] : week.days)
      day.notes = [...day.notes, line.text.trim().replace(/[,;]$/, '')];
  }
  // This can't be taken earlier, because the week's days may just have been replaced by tests.
  const meant = own ? [own] : week.days;
  // The reps are read again from each entry's own line, so an entry that never told any stays as
  // it is.
  if (RESTARTED.test(line.text))
    for (const day of meant)
      day.entries = day.entries.map((entry) =>
        hasTag(entry.line, 'reps') ? sayAgain(entry, onlyTags(entry.line, 'reps'), context) : entry,
      );
  if (addExercises(line, meant, context)) return;
  // With a swap the words of the step are used up: it is neither a removal nor a rise for the
  // pieces below, though sets told beside it still count.
  const swapped = swapExercises(line, meant);
  // Loads that are really additions have to become steps before the line is parted, or they would
  // overwrite the weight and not raise it.
  const pieces = partRule(addLoads(withoutTags(line, 'same', 'title', 'day', 'week')));
  for (const { names, said } of pieces) {
    // Names and statements are put back in the order of the text, so that the first and last mark
    // give the stretch that the piece covers.
    const all = [...names, ...said].toSorted((a, b) => a.start - b.start);
    const [first, last] = [all[0], all.at(-1)];
    if (!first || !last || said.length === 0) continue;
    // Two lifts may stand in one mark without a comma: "squat bench" becomes "squat" and "bench".
    const called = names.flatMap(({ tag, text }) => (tag === 'exercise' ? text.split(BETWEEN_LIFTS) : []));
    const step = swapped ? '' : said.flatMap(({ tag, text }) => (tag === 'step' ? text : [])).join(' ');
    const parts = names.flatMap(({ tag, text }) =>
      tag === 'of' && !OTHERS.test(text) && !OF_EACH_DAY.test(text) ? text : [],
    );
    const check = createCheck(meant);
    const checks = called.map((name) => createNameCheck(meant, toUsualName(name) ?? name));
    const isOfGrown =
      ANOTHER.test(step) && meant.some(({ entries }) => entries.some(({ changes }) => changes?.length));
    // "Add 2.5 kg to everything, 5 kg on squats"
    const counted = unitOf(said, context);
    // What other pieces of the same line say in the same unit is an exception to this one. In the
    // example squats are left out of the 2.5 kg and get only their 5 kg.
    const ownSteps = pieces.flatMap((piece) =>
      counted && piece.said !== said && unitOf(piece.said, context) === counted ? piece.names : [],
    );
    const left = [
      ...said.flatMap(({ tag, text }) => (tag === 'note' ? readException(text) : [])),
      ...(called.length + parts.length === 0
        ? ownSteps.flatMap(({ tag, text }) => (tag === 'exercise' ? (toUsualName(text) ?? text) : []))
        : []),
    ];
    // Exceptions go before everything else. Then parts of a day count before names, and a piece
    // that names nothing means all but warm-up and cool-down. An entry is looked up in its day by
    // identity, so it has to be asked about before the day gets its new list.
    const isMeant = (entry: PlanEntry): boolean => {
      if (left.some((name) => createNameCheck(meant, name)(entry))) return false;
      const isUnnamed = called.length + parts.length === 0;
      if (isUnnamed && isOfGrown) return Boolean(entry.changes?.length);
      const day = meant.find(({ entries }) => entries.includes(entry));
      if (parts.length > 0 && day) return parts.some((part) => check(part, day, day.entries.indexOf(entry)));
      if (called.length > 0) return checks.some((isCalledSo) => isCalledSo(entry));
      return entry.group?.type !== 'WARMUP' && entry.group?.type !== 'COOLDOWN';
    };
    const [reps] = said.flatMap(({ tag, text }) => (tag === 'reps' ? listNumbers(text) : []));
    // "No 5x10" names sets and not an exercise, so the lift stays and only its sets of 10 go.
    if (NOT.test(step) && reps && called.length + parts.length === 0) {
      for (const day of meant) day.entries = day.entries.map((entry) => withoutReps(entry, reps));
      continue;
    }
    // Removal ends the piece, so nothing else in it is applied to what remains.
    if (NOT.test(step) && called.length + parts.length > 0) {
      const isAssistance = parts.some((part) => FURTHER.test(part));
      for (const day of meant)
        day.entries = day.entries
          .filter((entry) => !isMeant(entry))
          // "5x10 @ 50%" behind the main sets goes, too.
          .map((entry) => (isAssistance ? (entry.parts?.[0] ?? entry) : entry));
      continue;
    }
    // "Only the first exercise each day"
    const isOnly = said.some(({ tag, text }) => tag === 'step' && ONLY.test(text));
    if (isOnly && called.length + parts.length > 0) {
      for (const day of meant) day.entries = day.entries.filter(isMeant);
      continue;
    }
    const told = said.filter(({ tag }) => tag !== 'step' && tag !== 'often' && tag !== 'note');
    // "4x8 on squat and bench, 5 kg heavier" says two things of each.
    const isAlsoRaised = /\d/.test(step);
    // Named exercises with new reps, load or the like are read as work of their own, and one that
    // no day has is added. A mere number of sets goes on to the end of the loop, and so does a
    // step with a number, which has to raise the weight as well.
    if (
      called.length > 0 &&
      told.some(({ tag }) => tag !== 'sets') &&
      (!step || ADDED.test(step)) &&
      !isAlsoRaised
    ) {
      for (const entry of readWork({ text: line.text, marks: all }, context.reading, context.isExercise))
        changeEntry(meant, entry, context);
      continue;
    }
    // Only steps with some amount can be worked out, in digits or words such as "half" or
    // "another".
    const steps = said.filter(
      ({ tag, text }) =>
        tag === 'step' &&
        /\d|hal[fv]|mitad|one|an?(?:other)?\s|(?:un|otr)a?\s/i.test(inDigits(text)) &&
        // "We stay at 4"
        !(called.length === 0 && same && /^\d+$/.test(text)),
    );
    let isWeighed = false;
    for (const { text, start } of swapped ? [] : steps) {
      if (BACK.test(text) && !OF_SETS.test(text)) {
        setBack(meant, text);
        continue;
      }
      // With several steps each is read up to the next one. A single step is read from the start
      // of the piece, as its unit may come before it.
      const next = steps.find((one) => one.start > start)?.start ?? last.end;
      const clause = line.text.slice(steps.length > 1 ? start : first.start, next);
      // The unit may stand further up.
      const written = inDigits(clause.includes(text) ? clause : text);
      // "The second month 4" adds none.
      const isBare =
        /^[\d.,]+$/.test(text) && line.marks.every((mark) => mark.tag !== 'step' || mark.text === text);
      if (isBare) continue;
      // "Add 2.5 to bench"
      const unit = ONLY_AMOUNT.test(text) ? context.reading.weightUnit : '';
      // "Add 2.5" is handed on as "+2.5 kg" if the reading is in kilos.
      const change = readWeightChange(unit ? `+${listNumbers(text)[0]} ${unit}` : written);
      // "Up one notch" is no number, and is told as it stands.
      if (!change.isDeload && Object.keys(change).length === 1) continue;
      // Remembered for the loads below: a percentage that has already changed the weights must not
      // be applied a second time.
      isWeighed ||= change.by?.unit === '%';
      // The mark stays on the week, and the growth of weights reads it later: an easier week gets
      // no new step.
      if ((change.volume ?? 1) < 1 || (change.way ?? 1) < 1 || (change.by?.amount ?? 1) < 0)
        week.isEasier = true;
      const all = meant.flatMap(({ entries }) => entries.filter(isMeant));
      // "+2.5 kg" is said of what has a weight, and only "everything +2.5 kg" of the others.
      const tell = ({ exerciseData }: PlanEntry) => JSON.stringify(exerciseData);
      // Compares the sets before and after to see whether the change does anything to anyone. If
      // it does, entries without a weight get no note from a piece that names nobody.
      const areLoaded = all.some((entry) => tell(changeBy(entry, change)) !== tell(entry));
      const isCounted =
        change.sets && called.length + parts.length === 0 ? createSetsCheck(all, written) : () => true;
      // Each step works on the entries that the one before has left, so the steps of a piece add
      // up in the order of the text.
      for (const day of meant)
        day.entries = day.entries.map((entry) => {
          // Nobody walks in sets.
          if (!isMeant(entry) || !isCounted(entry) || (OF_SETS.test(text) && isRun(entry))) return entry;
          const changed = changeBy(entry, change);
          const isToldOf = names.length > 0 || !areLoaded;
          return isToldOf && isUnweighed(entry, change, called.length > 0) && !TO_SHARE.test(written)
            ? withNote(changed, tellRise(line))
            : changed;
        });
    }
    // "Drop a set and use 80%" has lowered the weights by now.
    const further = isWeighed ? told.filter(({ tag, text }) => tag !== 'load' || !text.includes('%')) : told;
    // "3 sets of everything" and nobody rides three times.
    const isCount = further.every(({ tag }) => tag === 'sets');
    // A share of a weight reaches only entries whose own line has a load. The other marks of the
    // piece still apply to the rest.
    const isShare = ({ tag, text }: (typeof further)[number]) => tag === 'load' && text.includes('%');
    const everyone = meant.flatMap(({ entries }) => entries.filter(isMeant));
    const isCounted =
      isCount && called.length + parts.length === 0 ? createSetsCheck(everyone, line.text) : () => true;
    for (const day of meant)
      day.entries = day.entries.map((entry) => {
        // 60% of no weight is none.
        const own = hasTag(entry.line, 'load') ? further : further.filter((mark) => !isShare(mark));
        return isMeant(entry) && own.length > 0 && !(isCount && isRun(entry)) && isCounted(entry)
          ? sayAgain(entry, fitAims({ ...line, marks: own }, entry, everyone), context)
          : entry;
      });
  }
}

/** What a step counts: "5 kg more" are kilos, and so is "5 more". */
const unitOf = (said: Piece['said'], { reading }: Context) =>
  said.flatMap(({ tag, text }) =>
    tag !== 'step' || !/\d/.test(text)
      ? []
      : ONLY_AMOUNT.test(text)
        ? reading.weightUnit
        : (readWeightChange(`+${text.replace(/^\D+/, '')}`).by?.unit ?? []),
  )[0];

/** "Add a set and 2.5 kg" asks for more weight, too. */
const addLoads = (line: PlanLine): PlanLine => ({
  ...line,
  marks: line.marks.map((mark, index) => {
    // In "add a set and 2.5 kg" the load follows "and", and a step that begins with "add" stands
    // before it, so the kilos are added. A percentage stays a load.
    const isAdded =
      mark.tag === 'load' &&
      !mark.text.includes('%') &&
      /(?:and|plus|&|\+|y)\s*$/i.test(line.text.slice(0, mark.start)) &&
      line.marks
        .slice(0, index)
        .some(({ tag, text }) => tag === 'step' && /^\W*(?:add|plus|\+|sum|sub|a[nñ]ad|agreg)/i.test(text));
    return isAdded ? { ...mark, tag: 'step' as const } : mark;
  }),
});

/** "5 kg more on squat bench and dead" */
const BETWEEN_LIFTS =
  /(?<=^(?:squats?|bench|deads?|deadlifts?))\s+(?=(?:squats?|bench|deads?|deadlifts?)$)/iu;

/** "No 5x10 in week 4" leaves the other sets of a lift. */
function withoutReps(entry: PlanEntry, reps: number): PlanEntry {
  // A lift with 3x5 and 5x10 keeps its 3x5 when the tens go.
  const left = (entry.exerciseData ?? []).filter(
    ({ setMeasurements }) =>
      !setMeasurements?.some((one) => one.measurementCode === 'REPS' && one.measurementValue === reps),
  );
  // If every set has these reps, nothing would be left, and the entry stays whole.
  return left.length > 0 ? { ...entry, exerciseData: left } : entry;
}

/** "Go to 77.5%" is no rise where there is no share. */
const TO_SHARE = /(?<!\p{L})(?:to|at|al?)\s+(?:el\s+)?\d+(?:[.,]\d+)?\s*%/iu;
/** "Add 5 kg" stands beside what has no weight yet. */
const isUnweighed = (
  { exerciseData, exerciseName }: PlanEntry,
  { by }: WeightChange,
  isNamed: boolean,
): boolean =>
  by !== undefined &&
  MEASURES[by.unit][0] === 'WEIGHT' &&
  by.amount > 0 &&
  (isNamed || exerciseData?.some(countsReps) === true) &&
  !exerciseData?.some(isLoaded) &&
  (isNamed || !IS_BODYWEIGHT.test(exerciseName ?? ''));
const withNote = (entry: PlanEntry, note: string): PlanEntry => ({
  ...entry,
  exerciseNotes: joinNotes(entry.exerciseNotes, note),
});

/** "Back to 8 reps" is how some began, and where nobody did it is said of all. */
function setBack(days: readonly PlanDay[], step: string) {
  const [end] = listNumbers(step);
  const all = days
    .flatMap(({ entries }) => entries)
    .flatMap(({ exerciseData }) => exerciseData ?? [])
    .flatMap(({ setMeasurements }) => setMeasurements ?? []);
  // If the number is already among the values of these days, the words only describe what is
  // there, and no set is changed.
  const isKnown = all.some(({ measurementValue }) => measurementValue === end);
  if (end === undefined || isKnown || !/rep/i.test(step)) return;
  // Writes into the measurements themselves, for each set that counts reps and whatever number it
  // had.
  for (const one of all) if (one.measurementCode === 'REPS') one.measurementValue = end;
}

/** "Swap dips for push-ups" keeps the sets. */
export function swapExercises({ marks }: PlanLine, days: readonly PlanDay[]): boolean {
  // The two exercises have to stand behind the word for swapping, the old one first. If there is
  // no such step the index is -1, which the test below turns away.
  const start = marks.findIndex(({ tag, text }) => tag === 'step' && SWAPPED.test(text));
  const [from, to] = marks.slice(start + 1).filter(({ tag }) => tag === 'exercise');
  if (start < 0 || !from || !to) return false;
  for (const day of days)
    for (const entry of day.entries.filter(createNameCheck(days, from.text))) entry.exerciseName = to.text;
  // True means that the line was read as a swap. Only the name is replaced, so sets, rests and
  // notes stay with the entry.
  return true;
}

/** "Wednesday: same", and not "the same as always" */
const ONLY_SAME = /^\W*(?:(?:the\s+)?same(?:\s+again)?|ditto|igual|lo\s+mismo|[ií]dem)\W*$/iu;

function copyDay(day: PlanDay, same: string, days: readonly PlanDay[], model: PlanWeek | undefined) {
  // A weekday in the words decides alone. Names and titles are compared only if there is none.
  const [weekday] = readWeekdays(same);
  const said = same.toLowerCase();
  const isMeant = ({ head }: PlanDay) =>
    weekday
      ? head.weekdays.includes(weekday)
      : [head.name, head.title].some((name) => name && said.includes(name.toLowerCase()));
  // With a model week the day with the same head is taken from there. Otherwise another day of
  // this week is sought by its name, and a bare "same" takes the nearest earlier day that has
  // entries.
  const other = model
    ? model.days.find(({ head }) => isSameDay(head, day.head))
    : (days.find((one) => one !== day && isMeant(one)) ??
      (ONLY_SAME.test(same)
        ? days.slice(0, days.indexOf(day)).findLast(({ entries }) => entries.length > 0)
        : undefined));
  // A day with entries of its own is never overwritten, and the copy lets both days change apart
  // from each other.
  if (other && day.entries.length === 0) day.entries = structuredClone(other.entries);
}
