/*
 * Spreads what a plan says once over the entries of its weeks, changing them in place, and returns
 * the lines that somebody should be asked about. Lines are parted into pieces that first fill in
 * aims, rests and maxima. Steps such as "add 2.5 kg each session" are only collected on the way,
 * and grow applies them at the end, so that growth starts from sets that are already filled. An
 * empty list of called names stands for every entry throughout. Lines and growths are tracked in
 * sets by object identity, so a copy of one would not be found there again.
 */
import { cutLine, hasTag, listTexts } from '../marks/MarkedLine.ts';
import { SEVERAL_A_DAY } from '../marks/repairMarks.ts';
import type { Tag } from '../marks/tags.ts';
import { withChangedWeights } from '../work/changeSets.ts';
import { isOfOtherGear } from '../names/findGear.ts';
import { isCalled } from '../names/isCalled.ts';
import { IS_BODYWEIGHT } from '../names/lifts.ts';
import { toUsualName } from '../names/usualNames.ts';
import { isMeasuredIn, isOneWay, MEASURES, type StepUnit } from '../values/measures.ts';
import { countsReps, isLoaded, joinNotes, withRest } from '../work/entries.ts';
import { inDigits, listNumbers } from '../values/numbers.ts';
import { readTimes } from '../values/readAmounts.ts';
import { partRule, type Piece } from '../work/partWork.ts';
import { sayAgain } from './sayAgain.ts';
import type { IsExercise, Reading } from '../values/Reading.ts';
import { swapExercises } from './changeDays.ts';
import { readWeekdays } from './heads.ts';
import { createCheck, OTHERS } from './createCheck.ts';
import type { PlanDay, PlanWeek } from './PlanDay.ts';
import type { Place, PlanEntry, PlanLine } from './Told.ts';
import { isSameDay } from './toDays.ts';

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
  // This is not the opposite of done: a line in here is handed back even when part of it was
  // applied, as with one that says something happens several times a day.
  const unread = new Set<PlanLine>();
  const done = new Set<PlanLine>();
  const growing: Growth[] = [];
  const pieces: { line: Rule; piece: Piece }[] = [];
  // The whole line is kept beside its parts because done is filled with parts, while the later
  // pass asks for whole lines. An unsplit line is its own single part.
  const parted = lines.map((whole) => ({ whole, parts: partBrackets(whole) }));
  for (const line of parted.flatMap(({ parts }) => parts)) {
    // "On Thursday swap bench for incline bench"
    const weekdays = listTexts(line, 'day').flatMap(readWeekdays);
    // Without a weekday in the line all days of all weeks are taken. With one, a day that has no
    // weekday counts as 0 in the comparison.
    const days = weeks.flatMap((week) =>
      week.days.filter(({ weekday = 0 }) => weekdays.length === 0 || weekdays.includes(weekday)),
    );
    // A swap renames entries at once, while pieces are applied only after this loop, so every
    // piece finds the new names, even one from a line further up.
    if (line.role === 'rule' && swapExercises(line, days)) {
      done.add(line);
      continue;
    }
    // Nobody knows when somebody gets to the top of a range.
    const isCycle = hasTag(line, 'step') && listTexts(line, 'same').some((same) => ANEW.test(same));
    const isFurther = hasTag(line, 'sets') && listTexts(line, 'same').some((same) => SAME_LIFT.test(same));
    const isOfFailure = hasTag(line, 'step') && FAILED.test(line.text);
    // Such a line is not parted into pieces, so it neither fills an aim nor becomes a growth.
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
  // The order matters because the first value often wins: maxima and the pauses of rounds are set
  // only where none is known. Pieces with a name go first, general ones next, and rests between
  // exercises last.
  for (const { line, piece } of [
    ...pieces.filter(isOfSome),
    ...others.filter((one) => !isBetween(one)),
    ...others.filter(isBetween),
  ]) {
    // A growth is only noted here and already counts as done. Whether it reached an entry is known
    // after grow, and the return value asks for that separately.
    const growth = readStep(line, piece);
    if (growth) growing.push(growth);
    // The piece is applied even when it has a growth, since "start at 40 kg, add 2.5 kg" also
    // holds a load to begin with.
    if (applyPiece(weeks, line, piece, growth !== undefined, reading, isExercise) || growth) done.add(line);
  }
  // One part that was understood is enough for the whole bracketed line to count as done.
  for (const { whole, parts } of parted) if (parts.some((part) => done.has(part))) done.add(whole);
  for (const line of lines) {
    const isSeveralTimesADay = listTexts(line, 'often').some((often) => SEVERAL_A_DAY.test(often));
    // "Go for a long walk at the weekend"
    const isOther =
      hasTag(line, 'day') &&
      line.marks.some(({ tag, text }) => tag === 'exercise' && listMeant(weeks, [text]).length === 0);
    // The last condition asks only for tags that could have changed sets. A line with nothing but
    // a note or a title isn't handed back for doing nothing.
    if (
      isSeveralTimesADay ||
      isOther ||
      (!done.has(line) && hasTag(line, 'sets', 'reps', 'load', 'rest', 'step', 'time', 'distance', 'rounds'))
    )
      unread.add(line);
  }
  // This has to follow the loop over the pieces, because growth is keyed by the values that an
  // entry has by now.
  const used = new Set(grow(weeks, growing, reading));
  // "When you get 8 add 2.5 kg" stays beside the exercise that it is said of.
  for (const growth of growing)
    if (growth.called.length > 0 && !used.has(growth) && growth.line.role === 'work') {
      // Only lines that came with the work itself get this note, and only where grow found no use
      // for them. Having it, they count as used and are not asked about.
      const note = [growth.text, growth.often].filter(Boolean).join(' ');
      change(weeks, growth.called, (entry) => ({
        ...entry,
        exerciseNotes: joinNotes(entry.exerciseNotes, note),
      }));
      used.add(growth);
    }
  // One line can give several growths, and a single used one is enough to keep it from being
  // handed back.
  const isUsed = (line: PlanLine) => growing.some((growth) => growth.line === line && used.has(growth));
  return [
    ...lines.filter((line) => unread.has(line)),
    ...new Set(growing.flatMap(({ line }) => (isUsed(line) ? [] : line))),
  ];
}

/** "Start with the empty bar (deadlift 40 kg, row 30 kg)": within the brackets stands what differs. */
function partBrackets(line: Rule): Rule[] {
  // The first group includes the opening bracket, so its length is where the inside begins. In the
  // example above it is 26 long: the inside runs from 26 to 51, and the outer part from 0 to 25,
  // without the bracket.
  const [, before = '', within = ''] = /^([^()]+\()([^()]+)\)\W*$/.exec(line.text) ?? [];
  const inner = within ? cutLine(line, before.length, before.length + within.length) : undefined;
  const outer = cutLine(line, 0, before.length - 1);
  // The line is split only if the outside has a load and no exercise, and the inside has both. Any
  // other bracket stays part of its line.
  return inner &&
    hasTag(inner, 'exercise') &&
    hasTag(inner, 'load') &&
    hasTag(outer, 'load') &&
    !hasTag(outer, 'exercise')
    ? [inner, outer]
    : [line];
}

/** "Add 2.5 kg each session" */
function readStep(line: Rule, { names, said }: Piece): Growth | undefined {
  // The last step with an amount, or with a word for staying the same, is the one that counts. One
  // that begins with "up to" is passed over, because it tells the end and not the amount.
  const step = said.findLast(
    ({ tag, text }) =>
      tag === 'step' &&
      /\d|one|an?\s|una?\s|half\s+an?\s|medio\s|same|stay|igual|mantien/i.test(text) &&
      !/^\W*(?:up\s+to|until|hasta|m[aá]x)/i.test(text),
  );
  if (!step) return undefined;
  // How often is taken from the piece itself first, and from anywhere in the line only if the
  // piece doesn't tell, so that two steps in one line can keep their own rhythm.
  const often = said.find(({ tag }) => tag === 'often')?.text ?? listTexts(line, 'often').join(' ');
  const first = said.find(({ tag }) => tag === 'step') ?? step;
  // The limit is sought in the whole line, as it may stand outside the step: "add 2.5 kg each
  // session up to 100 kg" gives "100 kg", which readGrowth turns into a number.
  const [, limit] =
    /(?:until|up\s+to|hasta|m[aá]x\p{L}*)\D{0,25}(\d+(?:[.,]\d+)?\s*\p{L}*)/iu.exec(line.text) ?? [];
  return {
    line,
    text: line.text.slice(first.start, step.end),
    called: listCalled(names),
    // "Add 5 lbs per workout"
    often: often || (/(?:per|each|every|cada|por)\s+\p{L}+$/iu.exec(step.text)?.[0] ?? ''),
    limit,
    isEffort: hasTag(line, 'effort'),
    isOfOthers: names.some(({ text }) => REST_OF_ALL.test(text)),
  };
}

const REST_OF_ALL = /(?<!\p{L})(?:others?|rest|else|resto|dem[aá]s|otr[oa]s)(?!\p{L})/iu;

/**
 * Words for "all others" are dropped here, so a piece that names nothing else ends up with an
 * empty list and reaches every entry.
 */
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
  // The piece's marks replace those of the line, while its text stays whole for the checks that
  // read it, such as the one for other gear.
  const fill = (marks: Piece['said']) =>
    fillAims(weeks, { ...line, marks: [...marks] }, called, reading, isExercise);
  // Beside a step only effort and load are filled in, as they tell where it starts. The step
  // itself is left to grow.
  if (isGrowing)
    return has('effort', 'load') && fill(said.filter(({ tag }) => tag === 'effort' || tag === 'load'));
  // "(+ = last set as many as you can)" explains a sign that stands in the sets.
  if (has('kind') && has('reps')) return /^\W*\+\s*[=:]/.test(line.text) || endWith(weeks, called);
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
  // Shares are no maxima, and "1RM" is taken out first because its 1 would be read as a number.
  const each = said.flatMap(({ tag, text }) =>
    tag === 'best' && !text.includes('%') ? listNumbers(text.replace(/1\s?rm/i, '')) : [],
  );
  // "Maxes 200 / 130 / 230" are those of the three lifts of a meet.
  const isOfMeet = called.length === 0 && each.length === MEET_LIFTS.length;
  // All maxima are set before some() looks at the results. Asking directly with some() would stop
  // after the first lift that was found.
  return (isOfMeet ? each : each.slice(0, 1))
    .map((max, index) => knowMax(weeks, max, isOfMeet ? MEET_LIFTS.slice(index, index + 1) : called))
    .some(Boolean);
}

const BETWEEN_EXERCISES = /(?:between|entre)\s+(?:the\s+|each\s+|los\s+|cada\s+)?(?:exercises?|ejercicios?)/i;
/** "Once you get all reps" */
const CONDITION = /^\W*(?:if|once|when|as\s+long|si|cuando|siempre\s+que)(?!\p{L})/iu;
/**
 * The order is that in which the maxima are written: 200 / 130 / 230 gives 200 to the squat, 130
 * to the bench press and 230 to the deadlift.
 */
const MEET_LIFTS = ['squat', 'bench press', 'deadlift'];
/** "Then add 2.5 kg and start again" */
const ANEW = /again|anew|over|de\s+nuevo|otra\s+vez/i;
/** "Then 5x10 of the same lift at 50%" */
const SAME_LIFT = /same\s+(?:lift|exercise|movement)(?!s)|mismo\s+ejercicio(?!s)/i;
/** "If you miss reps three times in a row take off 10%" */
const FAILED =
  /^\W*(?:if|when|si|cuando)\s+(?:you\s+)?(?:miss|fail|stall|get\s+stuck|fallas|no\s+(?:llegas|completas)|te\s+atascas)/iu;
const TOP_OF_RANGE =
  /(?<!\p{L})(?:top\s+(?:of|end)|upper\s+end|rep\s+range|parte\s+alta|tope|rango)(?!\p{L})/iu;

/**
 * Places are returned as day and index, not as entries, so that change can put a new object there.
 * They hold only until somebody adds or removes entries. The check is made anew for each week from
 * that week's own days.
 */
function listMeant(weeks: readonly PlanWeek[], called: readonly string[]): { day: PlanDay; index: number }[] {
  return weeks.flatMap(({ days }) => {
    const isMeant = createCheck(days);
    return days.flatMap((day) =>
      day.entries.flatMap((_entry, index) =>
        called.length === 0 || called.some((name) => isMeant(name, day, index)) ? { day, index } : [],
      ),
    );
  });
}

/**
 * The result tells whether any entry was meant, not whether it became different: an entry that
 * already tells its own aims is returned as it was and still counts.
 */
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

/**
 * Splitting "Paused bench press" by this gives an empty string and "bench press". A name without
 * the prefix stays in one piece, so there is no second part to compare.
 */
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
  // A maximum that is already known stays, so a later and more general line can't replace it.
  return change(weeks, called, (entry) => ({ ...entry, trainingMaxKg: entry.trainingMaxKg ?? kg }));
}

/** In "1a" and "1b" the letters are places within a pair, and "after b" is behind it. */
const IN_PAIR = /^\W*\d\s?[a-d]\b/i;
const AFTER_PAIR = /^(?:after|behind|tras|despu[eé]s\s+de)\s+(?:the\s+)?[b-d]$/i;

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
  // The first time is the rest, and further ones make it a list. No time at all, or one of 0, ends
  // here with false.
  const [seconds, ...others] = readTimes(text, reading);
  if (!seconds) return false;
  // "Rest: 3', 2', 1'" is one for each exercise.
  if (others.length > 0) {
    // A list fits only days with exactly as many entries: three times go in order to the three
    // exercises of a day, and a day with four is left alone.
    const all = [seconds, ...others];
    for (const { days } of weeks)
      for (const day of days)
        if (day.entries.length === all.length)
          day.entries = day.entries.map((entry, index) => withRest(entry, all[index] ?? seconds));
    return true;
  }
  // "2 min after A, 1 min after B" are supersets.
  const isWithin = weeks.some(({ days }) =>
    days.some(({ entries }) => entries.some(({ line }) => IN_PAIR.test(line.text))),
  );
  // "After b2" becomes "B" and so means "Superset B". Where lines begin with "1a" or "1b" letters
  // aren't read this way, because there they are places within a pair.
  const letters = (isWithin ? [] : names).flatMap(
    (name) =>
      /^(?:after\s+|behind\s+|tras\s+|despu[eé]s\s+de\s+)?([a-f])\d?$/i
        .exec(name.trim())?.[1]
        ?.toUpperCase() ?? [],
  );
  if (letters.length > 0) {
    // Rests that name their superset replace a pause that is already there, unlike the general
    // ones below.
    for (const { group } of weeks.flatMap(({ days }) => days.flatMap(({ entries }) => entries)))
      if (group && letters.some((letter) => group.name === `Superset ${letter}`)) group.pause = seconds;
    return true;
  }
  // A rest between rounds belongs to the group and not to its exercises, so the entries outside a
  // group get nothing from it. A pause that is already set stays.
  if (names.some((name) => OF_ROUNDS.test(name) || (isWithin && AFTER_PAIR.test(name)))) {
    for (const { days } of weeks)
      for (const { entries } of days)
        for (const { group } of entries)
          if (group && group.type !== 'SECTION' && group.type !== 'WARMUP') group.pause ??= seconds;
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
    // Reps, time and distance stand for each other: an exercise that tells its own 30 s isn't
    // given the 10 reps said of all.
    const isAim = (tag: Tag) => ['reps', 'time', 'distance'].includes(tag);
    const told = line.marks.filter(
      ({ tag }) =>
        tag !== 'note' && !entry.line.marks.some((own) => own.tag === tag || (isAim(own.tag) && isAim(tag))),
    );
    // A load is given only to what is lifted for reps or carried, and neither to bodyweight
    // exercises nor to those done with gear other than the line speaks of.
    const isHeld =
      (entry.exerciseData?.some(countsReps) || /carry/i.test(entry.exerciseName ?? '')) &&
      !IS_BODYWEIGHT.test(entry.exerciseName ?? '') &&
      !isOfOtherGear(entry, line.text);
    // Sets that already have a weight keep it, even where the entry's own line has no load tag.
    const meant = told.filter(({ tag }) => tag !== 'load' || (isHeld && !entry.exerciseData?.some(isLoaded)));
    if (meant.length === 0) return entry;
    return sayAgain(entry, { ...line, marks: meant }, context);
  });
}

/**
 * A step as it was read, before its amount is known. The text is kept as written because it also
 * goes into the notes of the entries.
 */
interface Growth {
  line: Rule;
  text: string;
  called: readonly string[];
  often: string;
  /** Where it ends. */
  limit?: string | undefined;
  /**
   * Gives the unit where the step names none: "add 0.5" in a line about effort is then RPE and not
   * weight.
   */
  isEffort?: boolean;
  /** "For the others": whatever another rule names is left out. */
  isOfOthers: boolean;
}

const EACH_TIME = /session|workout|time|train|sesi|entren|vez|d[ií]a|day|lift/i;
/**
 * Periods longer than one week. "Every other week" counts as 2, and "every 3 weeks" takes its
 * number from the text.
 */
const PERIOD = /(?:every|cada)\s+(?:other|2|two|second|dos|3|three|tres|4|four|cuatro)/i;
/**
 * A step that matches has no amount. It changes nothing, but counts as used and keeps more general
 * weight rules away from its exercises.
 */
const STAYS = /same|stay|keep|unchanged|igual|mantien|mism/i;

/**
 * The first match wins, so the order decides: "one more set of 8 reps" is SETS because that stands
 * before REPS, and "5 s more rest" is REST before the seconds are looked at.
 */
const UNITS: readonly (readonly [RegExp, StepUnit])[] = [
  [/rpe|rir|point|punto|effort|esfuerzo/i, 'RPE'],
  [/(?<!\p{L})(?:rest|descans\p{L}*)(?!\p{L})/iu, 'REST'],
  [/%/, '%'],
  [
    /(?<!\p{L})(?:sets?|series?|rounds?|rondas?|vueltas?|intervals?|reps?\s+of\s+\d+\s*m|repeats?|hills?|cuestas?)(?!\p{L})/iu,
    'SETS',
  ],
  [/(?<!\p{L})(?:reps?|repetici\p{L}*|repes?)(?!\p{L})/iu, 'REPS'],
  [/\d\s*(?:lbs?|pounds?|libras?)(?!\p{L})/iu, 'LB'],
  [/\d\s*(?:kgs?|kilos?)(?!\p{L})/iu, 'KG'],
  [/\d\s*(?:km?|kilom\p{L}*)(?!\p{L})/iu, 'KM'],
  [/\d\s*(?:mins?|minut\p{L}*|['’])(?!\p{L})/iu, 'MIN'],
  [/\d\s*(?:mi|miles?|millas?)(?!\p{L})/iu, 'MI'],
  [/\d\s*(?:s|secs?|seconds?|segs?|segundos?|["”])(?!\p{L})/iu, 'S'],
  [/\d\s*m(?:et\p{L}*)?(?!\p{L})/iu, 'M'],
];
const toUnit = (text: string): StepUnit | undefined => UNITS.find(([words]) => words.test(text))?.[1];
const LESS = /less|off|drop|cut|reduc|lower|fewer|down|minus|^\W*[-–−]|menos|quita|baja|resta/i;

/** What grows, and by how much: "+2.5 kg", "one more set", "half a point". */
function readGrowth({ text, limit = '', isEffort }: Growth, weightUnit: 'KG' | 'LB') {
  const said = inDigits(text);
  // Without a number the step is 1, or 0.5 if it says half.
  const [amount = /half|medio/i.test(said) ? 0.5 : 1] = listNumbers(said);
  const unit = toUnit(said) ?? (isEffort ? 'RPE' : weightUnit);
  // Fewer repetitions in reserve are harder.
  const isLess = LESS.test(said) && unit !== 'RPE';
  const [end] = listNumbers(limit);
  const endUnit = toUnit(limit) ?? unit;
  // Brings a limit in another unit to that of the step, by the quotient of their factors. If that
  // is not a finite number above zero, the limit keeps its number.
  const size = MEASURES[endUnit][1] / MEASURES[unit][1];
  return {
    amount: isLess ? -amount : amount,
    unit,
    isAdded: true,
    limit: end === undefined ? undefined : end * (Number.isFinite(size) && size > 0 ? size : 1),
  };
}

/** Lets the weights grow from the first week with the same sets, and tells by which rules. Who names fewer exercises is meant more closely. */
function grow(
  weeks: readonly PlanWeek[],
  growing: readonly Growth[],
  { weightUnit }: Reading,
): ReadonlySet<Growth> {
  // The week in which each key was first seen, from which weekly steps are counted. The map beside
  // it counts the sessions for steps that come each time.
  const first = new Map<string, number>();
  const times = new Map<string, number>();
  /** How far each one has grown before a week that keeps its weights. */
  const reached = new Map<string, number>();
  const read = growing.map((growth) => {
    // "Tue - 30 min easy, add 5 min a week"
    const { day: own } = growth.line.role === 'rule' ? {} : growth.line;
    const meant = listMeant(weeks, growth.called).filter(({ day }) => !own || isSameDay(day.head, own));
    // Entries are held by identity. They must not be replaced before their week is worked through,
    // or no rule would find them.
    const places = new Set(meant.map(({ day, index }) => day.entries[index]));
    const by = STAYS.test(growth.text) ? undefined : readGrowth(growth, weightUnit);
    return { ...growth, growth, by, places };
  });
  // An entry named by any rule is taken from the rules for "the others", before a week is looked
  // at.
  const named = new Set(read.flatMap(({ called, places }) => (called.length > 0 ? [...places] : [])));
  for (const { isOfOthers, places } of read) if (isOfOthers) for (const entry of named) places.delete(entry);
  const used = new Set(read.flatMap(({ by, growth }) => (by ? [] : growth)));
  for (const week of weeks) {
    // Whoever wrote down how the weight grows isn't helped by more.
    const all = week.days.flatMap(({ entries }) => entries);
    // If an exercise has different weights on two days of the same week, its rise from session to
    // session is already written down, and a step for each session would come on top.
    const isToldByDay = (entry: PlanEntry) =>
      all.some((one) => one.exerciseName === entry.exerciseName && tellWeights(one) !== tellWeights(entry));
    // The new entries are gathered first and assigned only after the whole week. Until then the
    // comparison between days, the places and the search for the day all need the old objects.
    const changed = week.days.map((day) =>
      day.entries.map((entry) => {
        // Rules that name fewer entries come first, and those that name none come last.
        const meant = read
          .filter(({ places }) => places.has(entry))
          .toSorted(
            (a, b) =>
              (a.called.length === 0 ? Infinity : a.places.size) -
              (b.called.length === 0 ? Infinity : b.places.size),
          );
        // Holds the units that are settled for this entry. With 2.5 kg for all and 5 kg for
        // squats, a squat gets 5 kg and not 7.5.
        const done = new Set<string>();
        let grown = entry;
        for (const { by, text, often, growth } of meant) {
          const code = by?.unit ?? 'KG';
          if (done.has(code)) continue;
          // The nearer rule takes its unit even if it adds nothing, and one without an amount
          // takes KG, so "squats stay the same" shuts out a general +2.5 kg.
          done.add(code);
          // "Build the ride by 10%"
          const isWay = by?.unit === '%' && !isMeasuredIn(entry, 'KG') && isOneWay(entry);
          if (!by || !(isMeasuredIn(entry, by.unit) || isWay)) continue;
          used.add(growth);
          const isEachTime = EACH_TIME.test(often) && !/week|semana/i.test(often);
          if (isEachTime && isToldByDay(entry)) continue;
          const every = PERIOD.test(often)
            ? /other|2|two|second|dos/i.test(often)
              ? 2
              : (listNumbers(often)[0] ?? 1)
            : 1;
          // Steps for each session share one count over all days with the same exercise and
          // values, while weekly ones count for each day of the week. As the values are part of
          // the key, newly written weights begin again at 0.
          const key = `${entry.exerciseName}|${isEachTime ? '' : week.days.indexOf(week.days.find((one) => one.entries.includes(entry)) as PlanDay)}|${tellValues(entry, by.unit)}`;
          if (!first.has(key)) first.set(key, week.number);
          // Weeks that go back don't count. First seen in week 1, now in week 6, with one such
          // week between and a step every 2 weeks: (6 - 1 - 1) / 2 = 2 steps.
          const further = isEachTime
            ? (times.get(key) ?? 0)
            : Math.floor(
                (week.number -
                  (first.get(key) ?? week.number) -
                  weeks.filter(({ isBack, number }) => isBack && number < week.number).length) /
                  every,
              );
          if (isEachTime) times.set(key, further + 1);
          // With +2.5 kg a week, week 3 has had 2 steps and so +5 kg. An easier week 4 repeats
          // these 5 kg if it keeps its weights, and otherwise has no rise.
          const kept = week.keepsWeights ? (reached.get(key) ?? 0) : 0;
          const before = week.isEasier ? kept : further;
          reached.set(key, before);
          const condition = listTexts(growth.line, 'note').find((note) => CONDITION.test(note)) ?? '';
          const note = [text, often, condition].filter(Boolean).join(' ');
          // The note is added in the first week too, where nothing has grown yet, so that somebody
          // can read there what is to come.
          grown = { ...grown, exerciseNotes: joinNotes(grown.exerciseNotes, note) };
          // Steps are multiplied and not compounded: 10% after 2 steps is a factor of 1.2. The
          // limit goes along with the amount.
          if (before > 0)
            grown = withChangedWeights(
              grown,
              isWay
                ? { isDeload: false, way: 1 + (by.amount * before) / 100 }
                : { isDeload: false, by: { ...by, amount: by.amount * before } },
            );
        }
        return grown;
      }),
    );
    for (const [index, day] of week.days.entries()) day.entries = changed[index] ?? day.entries;
  }
  return used;
}

const listValues = ({ exerciseData }: PlanEntry, code: string) =>
  (exerciseData ?? []).flatMap(({ setMeasurements }) =>
    (setMeasurements ?? []).flatMap((one) => (one.measurementCode === code ? one.measurementValue : [])),
  );
/**
 * Each distinct weight is told once, in the order of the sets, so 3 sets and 5 sets at the same
 * weight count as equal.
 */
const tellWeights = (entry: PlanEntry) => [...new Set(listValues(entry, 'WEIGHT'))].join();
const tellValues = (entry: PlanEntry, unit: StepUnit) =>
  [...new Set(listValues(entry, MEASURES[unit][0]))].join();
