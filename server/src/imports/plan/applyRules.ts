import { hasTag, listTexts } from '../marks/MarkedLine.ts';
import { EXPLAINED } from '../marks/compareMarks.ts';
import { SEVERAL_A_DAY } from '../marks/repairMarks.ts';
import type { Mark, Tag } from '../marks/tags.ts';
import { isOfOtherGear } from '../names/findGear.ts';
import { isCalled } from '../names/isCalled.ts';
import { IS_BODYWEIGHT } from '../names/lifts.ts';
import { toUsualName } from '../names/usualNames.ts';
import { countsReps, isLoaded, joinNotes, withRest } from '../work/entries.ts';
import { listNumbers } from '../values/numbers.ts';
import { readTimes } from '../values/readAmounts.ts';
import { partRule, type Piece } from '../work/partWork.ts';
import { sayAgain } from './sayAgain.ts';
import type { IsExercise, Reading } from '../values/Reading.ts';
import { swapExercises } from './changeDays.ts';
import { readWeekdays } from './heads.ts';
import { listMeant, OTHERS } from './createCheck.ts';
import { grow, toUnit, type Growth } from './grow.ts';
import { isOfOthers, noteOthers } from './noteOthers.ts';
import type { PlanWeek } from './PlanDay.ts';
import type { Place, PlanEntry, PlanLine } from './Told.ts';

type Rule = PlanLine & Place;

const OF_LAST =
  /(?<!\p{L})(?:after\s+the\s+last|al\s+(?:acabar|terminar)\s+(?:la|cada)\s+(?:vuelta|ronda)|tras\s+el\s+[uú]ltimo)(?!\p{L})/iu;
const OF_ROUNDS = /round|block|bloque|ronda|vuelta|super|circuit|pair|biserie/i;

/** What a plan says once for all that it is about. Lines that change nothing are told, so that somebody can be asked. */
export function applyRules(
  weeks: readonly PlanWeek[],
  lines: readonly Rule[],
  reading: Reading,
  isExercise: IsExercise,
): PlanLine[] {
  const unread = new Set<PlanLine>();
  const done = new Set<PlanLine>();
  const growing: Growth[] = [];
  const pieces: { line: Rule; piece: Piece }[] = [];
  const ofOthers = lines.filter(isOfOthers);
  for (const line of lines) {
    if (ofOthers.includes(line)) continue;
    // "On Thursday swap bench for incline bench"
    const weekdays = listTexts(line, 'day').flatMap(readWeekdays);
    const days = weeks.flatMap((week) =>
      week.days.filter(({ weekday = 0 }) => weekdays.length === 0 || weekdays.includes(weekday)),
    );
    if (line.role === 'rule' && swapExercises(line, days)) {
      done.add(line);
      continue;
    }
    // Nobody knows when somebody gets to the top of a range.
    const isCycle = hasTag(line, 'step') && listTexts(line, 'same').some((same) => ANEW.test(same));
    const isFurther = hasTag(line, 'sets') && listTexts(line, 'same').some((same) => SAME_LIFT.test(same));
    const isOfFailure = hasTag(line, 'step') && FAILED.test(line.text);
    if (isCycle || isFurther || isOfFailure || (hasTag(line, 'step') && TOP_OF_RANGE.test(line.text)))
      unread.add(line);
    else pieces.push(...partRule(line).map((piece) => ({ line, piece })));
  }
  // "Rest 2 min. On planks 1 min." gives planks their own, and all others the rest.
  const isOfSome = ({ piece }: (typeof pieces)[number]) => piece.names.some(({ text }) => !OTHERS.test(text));
  // Who rests 30 s between exercises and a minute between sets rests for a minute.
  const isBetween = ({ piece }: (typeof pieces)[number]) =>
    piece.names.some(({ text }) => BETWEEN_EXERCISES.test(text));
  const others = pieces.filter((one) => !isOfSome(one));
  for (const { line, piece } of [
    ...pieces.filter(isOfSome),
    ...others.filter((one) => !isBetween(one)),
    ...others.filter(isBetween),
  ]) {
    const own = partSteps(line, piece).flatMap((one) => readStep(line, one) ?? []);
    growing.push(...own);
    const isGrowing = own.length > 0;
    if (applyPiece(weeks, line, piece, isGrowing, reading, isExercise) || isGrowing) done.add(line);
  }
  for (const line of lines) {
    const isSeveralTimesADay = listTexts(line, 'often').some((often) => SEVERAL_A_DAY.test(often));
    // "Go for a long walk at the weekend"
    const isOther =
      hasTag(line, 'day') &&
      line.marks.some(({ tag, text }) => tag === 'exercise' && listMeant(weeks, [text]).length === 0);
    // "Alternate bench and press each week"
    const isInTurn =
      listTexts(line, 'exercise').length > 1 &&
      !hasTag(line, 'day') &&
      listTexts(line, 'often').some((often) => /altern/i.test(often));
    if (
      isSeveralTimesADay ||
      isInTurn ||
      isOther ||
      (!done.has(line) && hasTag(line, 'sets', 'reps', 'load', 'rest', 'step', 'time', 'distance', 'rounds'))
    )
      unread.add(line);
  }
  if (!noteOthers(weeks, ofOthers, growing)) for (const line of ofOthers) unread.add(line);
  const used = new Set(grow(weeks, growing, reading));
  // "When you get 8 add 2.5 kg" stays beside the exercise that it is said of.
  for (const growth of growing)
    if (growth.called.length > 0 && !used.has(growth) && growth.line.role === 'work') {
      const note = [growth.text, growth.often].filter(Boolean).join(' ');
      change(weeks, growth.called, (entry) => ({
        ...entry,
        exerciseNotes: joinNotes(entry.exerciseNotes, note),
      }));
      used.add(growth);
    }
  const isUsed = (line: PlanLine) => growing.some((growth) => growth.line === line && used.has(growth));
  return [
    ...lines.filter((line) => unread.has(line)),
    ...new Set(growing.flatMap(({ line }) => (isUsed(line) ? [] : line))),
  ];
}

const IN_TURN = /(?<!\p{L})(?:then|until|till?|up\s+to|luego|despu[eé]s|hasta|or|o)(?!\p{L})/iu;

/** "2 reps less and 5% more each week" are two things that grow. */
function partSteps({ text }: Rule, piece: Piece): Piece[] {
  const steps = piece.said.filter((mark) => mark.tag === 'step');
  const units = new Set(steps.map((step) => (/\d/.test(step.text) ? toUnit(step.text) : undefined)));
  if (steps.length < 2 || units.size < steps.length || units.has(undefined) || IN_TURN.test(text))
    return [piece];
  return steps.map((step) => ({
    ...piece,
    said: piece.said.filter((mark) => mark.tag !== 'step' || mark === step),
  }));
}

/** "Add 2.5 kg each session" */
function readStep(line: Rule, { names, said }: Piece): Growth | undefined {
  const step = said.findLast(
    ({ tag, text }) =>
      tag === 'step' &&
      /\d|one|an?\s|una?\s|half\s+an?\s|medio\s|same|stay|igual|mantien/i.test(text) &&
      !/^\W*(?:up\s+to|until|hasta|m[aá]x)|^\D+\s(?:up\s+to|until|hasta)\s/i.test(text),
  );
  // "2 sessions a week + 1 at home"
  if (
    !step ||
    (/^\+\s*\d$/.test(step.text) && /sessions?|days|d[ií]as|sesi/i.test(listTexts(line, 'often').join(' ')))
  )
    return undefined;
  // "3 days a week, 3x5, +2.5 kg every session"
  const often =
    said.find((mark) => isHowOften(mark) && mark.start >= step.end)?.text ??
    said.find(isHowOften)?.text ??
    line.marks.flatMap((mark) => (isHowOften(mark) ? mark.text : [])).join(' ');
  const first = said.find(({ tag }) => tag === 'step') ?? step;
  const [, limit] =
    /(?:until|up\s+to|hasta|m[aá]x\p{L}*)\D{0,25}(\d+(?:[.,]\d+)?(?!\s*(?:weeks|semanas|days|d[ií]as))\s*\p{L}*)/iu.exec(
      line.text,
    ) ?? [];
  return {
    line,
    text: line.text.slice(first.start, step.end),
    called: listCalled(names),
    // "Add 5 lbs per workout"
    often: often || (/(?:per|each|every|cada|por)\s+\p{L}+$/iu.exec(step.text)?.[0] ?? ''),
    limit,
    isEffort: hasTag(line, 'effort'),
  };
}

/** "Each session", and not "for the first 3 weeks" */
const isHowOften = ({ tag, text }: Mark): boolean =>
  tag === 'often' && (!/weeks|semanas/i.test(text) || /(?:each|every|per|cada)\s/i.test(text));

const listCalled = (names: Piece['names']) =>
  names.map(({ text }) => text).filter((name) => !OTHERS.test(name));

/** Tells whether it changed anything. */
function applyPiece(
  weeks: readonly PlanWeek[],
  line: PlanLine,
  { names, said }: Piece,
  isGrowing: boolean,
  reading: Reading,
  isExercise: IsExercise,
): boolean {
  const has = (...tags: readonly Tag[]) => said.some(({ tag }) => tags.includes(tag));
  const called = listCalled(names);
  // "3 min after the first exercise, 90 s after the others, none after the last"
  const isOfOne = names.some(({ text }) => !OF_LAST.test(text));
  const fill = (marks: Piece['said']) =>
    fillAims(
      weeks,
      { ...line, marks: [...marks] },
      called.length === 0 && marks.every(isOfMax) && listMeant(weeks, MAIN_LIFTS).length > 0
        ? MAIN_LIFTS
        : called,
      reading,
      isExercise,
    );
  if (isGrowing)
    return has('effort', 'load') && fill(said.filter(({ tag }) => tag === 'effort' || tag === 'load'));
  // "(+ = last set as many as you can)" explains a sign that stands in the sets.
  if (has('kind') && has('reps')) return EXPLAINED.test(line.text) || endWith(weeks, called);
  if (has('rest') && !has('time', 'reps', 'sets'))
    return giveRests(
      weeks,
      // "As much rest as you need, 90 s at least"
      said.find(({ tag, text }) => tag === 'rest' && readTimes(text, reading).length > 0)?.text ?? '',
      // "Do them back to back, then rest for a minute"
      hasTag(line, 'turn') || (OF_LAST.test(line.text) && !isOfOne)
        ? ['rounds']
        : names.map(({ text }) => text),
      reading,
    );
  if (has('sets', 'reps', 'time', 'distance', 'load', 'effort', 'rounds')) return fill(said);
  if (!has('best')) return false;
  const each = said.flatMap(({ tag, text }) =>
    tag === 'best' && !text.includes('%')
      ? listNumbers(text.replace(/1\s?rm/i, '')).filter((max) => max >= LEAST_MAX)
      : [],
  );
  // "Maxes 200 / 130 / 230" are those of the three lifts of a meet.
  const isOfMeet = called.length === 0 && each.length === MEET_LIFTS.length;
  return (isOfMeet ? each : each.slice(0, 1))
    .map((max, index) => knowMax(weeks, max, isOfMeet ? MEET_LIFTS.slice(index, index + 1) : called))
    .some(Boolean);
}

const MAIN_LIFTS = ['main lifts'];
/** "Start at 70% of your max" is for what people know their maximum of. */
const isOfMax = ({ tag, text }: Mark) => tag === 'best' || (tag === 'load' && text.includes('%'));
const ALWAYS = /(?<!\p{L})(?:always|siempre)(?!\p{L})/iu;
const BETWEEN_EXERCISES = /(?:between|entre)\s+(?:the\s+|each\s+|los\s+|cada\s+)?(?:exercises?|ejercicios?)/i;
/** "2-3 accessories" are no maximum. */
const LEAST_MAX = 15;
const MEET_LIFTS = ['squat', 'bench press', 'deadlift'];
/** "Then add 2.5 kg and start again" */
export const ANEW = /again|anew|over|de\s+nuevo|otra\s+vez/i;
/** "Then 5x10 of the same lift at 50%" */
const SAME_LIFT = /same\s+(?:lift|exercise|movement)(?!s)|mismo\s+ejercicio(?!s)/i;
/** "If you miss reps three times in a row take off 10%" */
const FAILED =
  /^\W*(?:if|when|si|cuando)\s+(?:you\s+)?(?:miss|fail|stall|get\s+stuck|fallas|no\s+(?:llegas|completas)|te\s+atascas)/iu;
const TOP_OF_RANGE =
  /(?<!\p{L})(?:top\s+(?:of|end)|upper\s+end|rep\s+range|parte\s+alta|tope|rango)(?!\p{L})/iu;

function change(
  weeks: readonly PlanWeek[],
  called: readonly string[],
  by: (entry: PlanEntry) => PlanEntry,
): boolean {
  const meant = listMeant(weeks, called);
  for (const { day, index } of meant) {
    const entry = day.entries[index];
    if (entry) day.entries[index] = by(entry);
  }
  return meant.length > 0;
}

const PAUSED = /^paused?\s+/i;

function knowMax(weeks: readonly PlanWeek[], kg: number, called: readonly string[]): boolean {
  // The shares of a paused bench press are those of the usual one.
  for (const { days } of weeks)
    for (const { entries } of days)
      for (const entry of entries) {
        const [, lift] = (entry.exerciseName ?? '').split(PAUSED);
        if (lift && called.some((name) => isCalled(lift, toUsualName(name) ?? name)))
          entry.trainingMaxKg ??= kg;
      }
  return change(weeks, called, (entry) => ({ ...entry, trainingMaxKg: entry.trainingMaxKg ?? kg }));
}

/** "Last set to failure" */
const endWith = (weeks: readonly PlanWeek[], called: readonly string[]): boolean =>
  change(weeks, called, (entry) => ({
    ...entry,
    exerciseData: (entry.exerciseData ?? []).map((set, index, all) =>
      index === all.length - 1 && countsReps(set) && !set.setType ? { ...set, setType: 'failure' } : set,
    ),
  }));

function giveRests(
  weeks: readonly PlanWeek[],
  text: string,
  names: readonly string[],
  reading: Reading,
): boolean {
  const [seconds, ...others] = readTimes(text, reading);
  if (!seconds) return false;
  // "Rest: 3', 2', 1'" is one for each exercise.
  if (others.length > 0) {
    const all = [seconds, ...others];
    for (const { days } of weeks)
      for (const day of days)
        if (day.entries.length === all.length)
          day.entries = day.entries.map((entry, index) => withRest(entry, all[index] ?? seconds));
    return true;
  }
  // "2 min after A, 1 min after B" are supersets.
  const letters = names.flatMap(
    (name) =>
      /^(?:after\s+|behind\s+|tras\s+|despu[eé]s\s+de\s+)?([a-f])\d?$/i
        .exec(name.trim())?.[1]
        ?.toUpperCase() ?? [],
  );
  if (letters.length > 0) {
    for (const { group } of weeks.flatMap(({ days }) => days.flatMap(({ entries }) => entries)))
      if (group && letters.some((letter) => group.name === `Superset ${letter}`)) group.pause = seconds;
    return true;
  }
  if (names.some((name) => OF_ROUNDS.test(name))) {
    // "60 s after each pair" isn't said of a finisher.
    const isOfPairs = names.every((name) => /pair|pareja/i.test(name));
    const isMeant = (type: string) =>
      isOfPairs ? type === 'SUPERSET' : type !== 'SECTION' && type !== 'WARMUP';
    for (const { days } of weeks)
      for (const { entries } of days)
        for (const { group } of entries) if (group && isMeant(group.type)) group.pause ??= seconds;
    return true;
  }
  const called = names.filter((name) => !OTHERS.test(name));
  return change(weeks, called, (entry) => {
    if (entry.group?.type !== 'SUPERSET') return withRest(entry, seconds) as PlanEntry;
    // Between the exercises of a superset nobody rests.
    entry.group.pause ??= seconds;
    return entry;
  });
}

/** Gives exercises what is said of all, unless they tell their own. */
function fillAims(
  weeks: readonly PlanWeek[],
  line: PlanLine,
  called: readonly string[],
  reading: Reading,
  isExercise: IsExercise,
): boolean {
  const context = { reading, isExercise };
  return change(weeks, called, (entry) => {
    const isAim = (tag: Tag) => ['reps', 'time', 'distance'].includes(tag);
    // "Accessories always 3x10" also holds where weeks tell the sets of all.
    const isKept = called.length > 0 && ALWAYS.test(line.text);
    const told = line.marks.filter(
      ({ tag }) =>
        tag !== 'note' &&
        (isKept || !entry.line.marks.some((own) => own.tag === tag || (isAim(own.tag) && isAim(tag)))),
    );
    const isHeld =
      (entry.exerciseData?.some(countsReps) || /carry/i.test(entry.exerciseName ?? '')) &&
      !IS_BODYWEIGHT.test(entry.exerciseName ?? '') &&
      !isOfOtherGear(entry, line.text);
    const meant = told.filter(({ tag }) => tag !== 'load' || (isHeld && !entry.exerciseData?.some(isLoaded)));
    if (meant.length === 0) return entry;
    return sayAgain(entry, { ...line, marks: meant }, context);
  });
}
