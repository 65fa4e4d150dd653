import { cutLine, hasTag, joinLines, listTexts } from '../../marks/MarkedLine.ts';
import { SEVERAL_A_DAY } from '../../marks/rereadMark.ts';
import type { Tag } from '../../marks/tags.ts';
import { isOfOtherGear } from '../../names/findGear.ts';
import { isCalled } from '../../names/isCalled.ts';
import { IS_BODYWEIGHT } from '../../names/lifts.ts';
import { saysTools } from '../../names/saysTools.ts';
import { takesWeight } from '../../names/takesWeight.ts';
import { toUsualName } from '../../names/usualNames.ts';
import { countsReps, isLoaded, joinNotes } from '../../work/entries.ts';
import { isOneWay, isRun } from '../../values/measures.ts';
import { OF_REPS, readTimes } from '../../values/readAmounts.ts';
import { type Loads, readLoads } from '../../values/readLoads.ts';
import { readMaxes } from '../../values/readMaxes.ts';
import { partRule, type Piece } from '../../work/partWork.ts';
import { sayAgain } from '../sayAgain.ts';
import type { IsExercise, Reading } from '../../values/Reading.ts';
import { swapExercises } from '../changeDays.ts';
import { readWeekdays } from '../heads.ts';
import { OTHERS } from '../createCheck.ts';
import { IN_PAIRS, pairUp } from '../telling/pairUp.ts';
import type { PlanWeek } from '../PlanDay.ts';
import { giveRests, restAlone, restOthers } from './giveRests.ts';
import { changeMeant, listCalled, listMeant } from './changeMeant.ts';
import { growWeights, type Growth, readStep, type Rule } from './growWeights.ts';
import { joinSteps } from './joinSteps.ts';
import { hasVagueRest, nameRestDays, settleRests } from './settleRests.ts';
import { nameListed } from './nameListed.ts';
import { isOpenForOthers, isOpenRise } from './openRise.ts';
import { tellRise } from './tellRise.ts';
import type { PlanEntry, PlanLine } from '../Told.ts';

const OF_LAST =
  /(?<!\p{L})(?:after\s+the\s+last|al\s+(?:acabar|terminar)\s+(?:la|cada)\s+(?:vuelta|ronda)|tras\s+el\s+[uú]ltimo)(?!\p{L})/iu;
interface Applied {
  /** They change nothing, so that somebody can be asked. */
  unread: PlanLine[];
  used: ReadonlySet<PlanLine>;
}

/** What a plan says once for all that it is about. */
export function applyRules(
  weeks: readonly PlanWeek[],
  lines: readonly Rule[],
  reading: Reading,
  isExercise: IsExercise,
): Applied {
  const unread = new Set<PlanLine>();
  const done = new Set<PlanLine>();
  const growing: Growth[] = [];
  const pieces: { line: Rule; piece: Piece }[] = [];
  const parted = lines.map((whole) => ({
    whole,
    parts: partSentences(whole)
      .map(nameListed)
      .map(joinSteps)
      .map(nameRestDays)
      .flatMap(partBrackets)
      .flatMap(settleRests),
  }));
  for (const line of parted.flatMap(({ parts }) => parts)) {
    // "On Thursday swap bench for incline bench"
    const weekdays = listTexts(line, 'day').flatMap(readWeekdays);
    const days = weeks.flatMap((week) =>
      week.days.filter(({ weekday = 0 }) => weekdays.length === 0 || weekdays.includes(weekday)),
    );
    if (line.role === 'rule' && swapExercises(line, days)) {
      done.add(line);
      continue;
    }
    if (IN_PAIRS.test(line.text)) {
      pairUp(weeks);
      done.add(line);
    }
    // Nobody knows when somebody gets to the top of a range.
    const isCycle =
      hasTag(line, 'step') &&
      listTexts(line, 'same').some((same) => ANEW.test(same)) &&
      !line.marks.some(({ tag, start }) => tag === 'often' && UNTIL.test(line.text.slice(0, start)));
    const isFurther = hasTag(line, 'sets') && listTexts(line, 'same').some((same) => SAME_LIFT.test(same));
    const isOfFailure = hasTag(line, 'step') && FAILED.test(line.text);
    const steps = listTexts(line, 'step');
    const isLater = hasTag(line, 'rounds', 'sets') && !hasTag(line, 'step') && WHEN_EASY.test(line.text);
    // "After that you can go up to the 14s"
    const isOfLater = hasTag(line, 'load') && AFTER_THAT.test(line.text);
    const [sure = ''] = line.text.split(AT_LEAST);
    const isVague =
      steps.some((step) => A_LITTLE.test(step)) &&
      !steps.some((step) => /\d/.test(step) && sure.includes(step));
    if (
      isCycle ||
      isFurther ||
      isOfFailure ||
      isVague ||
      isLater ||
      isOfLater ||
      hasVagueRest(line) ||
      (hasTag(line, 'step') && TOP_OF_RANGE.test(line.text)) ||
      (line.role === 'rule' && isOpenRise(line))
    )
      unread.add(line);
    else pieces.push(...partRule(line).map((piece) => ({ line, piece })));
  }
  // "Rest 2 min. On planks 1 min." gives planks their own, and all others the rest.
  const isOfSome = ({ piece }: (typeof pieces)[number]) => piece.names.some(({ text }) => !OTHERS.test(text));
  // Who rests 30 s between exercises and a minute between sets rests for a minute.
  const isBetween = ({ piece }: (typeof pieces)[number]) =>
    piece.names.some(({ text }) => BETWEEN_EXERCISES.test(text));
  const others = pieces.filter((one) => !isOfSome(one));
  const inOrder = [
    ...pieces.filter(isOfSome),
    ...others.filter((one) => !isBetween(one)),
    ...others.filter(isBetween),
  ];
  // How the last set ends is told behind what all of them are.
  const isOfEnd = ({ piece }: (typeof pieces)[number]) => piece.said.some(({ tag }) => tag === 'kind');
  for (const { line, piece } of inOrder.toSorted((a, b) => Number(isOfEnd(a)) - Number(isOfEnd(b)))) {
    const growth = readStep(line, piece);
    if (growth) growing.push(growth);
    if (applyPiece(weeks, line, piece, growth !== undefined, reading, isExercise) || growth) done.add(line);
  }
  restAlone(weeks, pieces, reading);
  restOthers(weeks, pieces, reading);
  for (const { whole, parts } of parted) if (parts.some((part) => done.has(part))) done.add(whole);
  for (const line of lines) {
    const isSeveralTimesADay = listTexts(line, 'often').some((often) => SEVERAL_A_DAY.test(often));
    // "Go for a long walk at the weekend"
    const isOther =
      hasTag(line, 'day') &&
      line.marks.some(({ tag, text }) => tag === 'exercise' && listMeant(weeks, [text]).length === 0);
    if (
      isSeveralTimesADay ||
      isOther ||
      (!done.has(line) && hasTag(line, 'sets', 'reps', 'load', 'rest', 'step', 'time', 'distance', 'rounds'))
    )
      unread.add(line);
  }
  const sure = growing.filter(({ line }) => !isOpenRise(line));
  const grown = growWeights(weeks, sure, reading);
  const used = new Set(grown.used);
  // "When you get 8 add 2.5 kg" stays beside the exercise that it is said of.
  for (const growth of growing)
    if (growth.called.length > 0 && !used.has(growth) && growth.line.role === 'work') {
      const note = tellRise(growth.line);
      const own = weeks.filter(({ number }) => growth.line.weeks?.(weeks.length).includes(number) ?? true);
      changeMeant(own, growth.called, (entry) => ({
        ...entry,
        exerciseNotes: joinNotes(entry.exerciseNotes, note),
      }));
      used.add(growth);
    }
  for (const { line } of grown.open)
    for (const { whole, parts } of parted)
      if (whole === line || parts.includes(line)) for (const one of [whole, line]) done.delete(one);
  const isUsed = (line: PlanLine) => growing.some((growth) => growth.line === line && used.has(growth));
  return {
    unread: [
      ...parted.flatMap(({ whole, parts }) =>
        unread.has(whole) ? whole : parts.filter((part) => unread.has(part) || isOpenForOthers(part)),
      ),
      ...new Set(growing.flatMap(({ line }) => (isUsed(line) ? [] : line))),
    ],
    used: done,
  };
}

/** "Rest 2 min. Add 5 kg each week" and "add 5 kg each time. if you miss, drop 10%" */
const SENTENCE_END =
  /(?<=[\p{L}\d)])(?:[.;]\s+(?=\p{Lu}|(?:if|when|si|cuando)\s)|,\s+(?=(?:the\s+)?last\s+set\s))/gu;

function partSentences(line: Rule): Rule[] {
  if (line.role !== 'rule') return [line];
  const places = [...line.text.matchAll(SENTENCE_END)].map(({ index }) => index + 1);
  const parts = [0, ...places].map((from, at) => cutLine(line, from, places[at]));
  return parts.every(({ marks }) => marks.length > 0) ? parts : [line];
}

/** "Start with the empty bar (deadlift 40 kg, row 30 kg)": within the brackets stands what differs. */
function partBrackets(line: Rule): Rule[] {
  const [, before = '', within = ''] = /^([^()]+\()([^()]+)\)\W*$/.exec(line.text) ?? [];
  const inner = within ? cutLine(line, before.length, before.length + within.length) : undefined;
  const outer = cutLine(line, 0, before.length - 1);
  return inner &&
    hasTag(inner, 'exercise') &&
    hasTag(inner, 'load') &&
    hasTag(outer, 'load') &&
    !hasTag(outer, 'exercise')
    ? [inner, outer]
    : [line];
}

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
    fillAims(weeks, { ...line, marks: [...marks] }, called, reading, isExercise);
  if (isGrowing)
    return has('effort', 'load') && fill(said.filter(({ tag }) => tag === 'effort' || tag === 'load'));
  // "(+ = last set as many as you can)" explains a sign that stands in the sets.
  if (has('kind') && has('reps')) return /^\W*\+\s*[=:]/.test(line.text) || endWith(weeks, called);
  // "Accessories: RPE 8, rest 60 s"
  const isFilled = has('rest') && has('effort') && fill(said.filter(({ tag }) => tag === 'effort'));
  if (has('rest') && !has('time', 'reps', 'sets')) {
    const areRested = giveRests(
      weeks,
      // "As much rest as you need, 90 s at least"
      said.find(({ tag, text }) => tag === 'rest' && readTimes(text, reading).length > 0)?.text ?? '',
      // "Do them back to back, then rest for a minute"
      hasTag(line, 'turn') || NONE_WITHIN.test(line.text) || (OF_LAST.test(line.text) && !isOfOne)
        ? ['rounds']
        : names.map(({ text }) => text),
      reading,
    );
    return areRested || isFilled;
  }
  if (has('sets', 'reps', 'time', 'distance', 'load', 'effort', 'rounds')) return fill(said);
  if (!has('best')) return false;
  const each = said.flatMap(({ tag, text }) =>
    tag === 'best' && !text.includes('%') ? readMaxes(text, reading) : [],
  );
  // "Maxes 200 / 130 / 230" are those of the three lifts of a meet.
  const isOfMeet = called.length === 0 && each.length === MEET_LIFTS.length;
  return (isOfMeet ? each : each.slice(0, 1))
    .map((max, index) => knowMax(weeks, max, isOfMeet ? MEET_LIFTS.slice(index, index + 1) : called))
    .some(Boolean);
}

/** "No rest between 1 and 2, then 90 s" */
const NONE_WITHIN =
  /(?:^|[:.;])\W*(?:no|sin)\s+(?:rest|descans\p{L}*)(?!\p{L}).*(?:(?:then|luego|despu[eé]s)\s+\d|\d[^,]*\s(?:after|afterwards|despu[eé]s|al\s+acabar)\W*$)/iu;
const BETWEEN_EXERCISES = /(?:between|entre)\s+(?:the\s+|each\s+|los\s+|cada\s+)?(?:exercises?|ejercicios?)/i;
const MEET_LIFTS = ['squat', 'bench press', 'deadlift'];
/** "One more rep each week until week 4" */
const UNTIL = /(?<!\p{L})(?:until|till?|up\s+to|hasta)\s+(?:the\s+|la\s+)?$/iu;
/** "Then add 2.5 kg and start again" */
const ANEW = /again|anew|over|de\s+nuevo|otra\s+vez/i;
/** "Then 5x10 of the same lift at 50%" */
const SAME_LIFT = /same\s+(?:lift|exercise|movement)(?!s)|mismo\s+ejercicio(?!s)/i;
/** "If you miss reps three times in a row take off 10%" */
const FAILED =
  /^\W*(?:if|when|si|cuando)\s+(?:(?:you|i)\s+)?(?:miss|fail|stall|get\s+stuck|fall[ao]s?|no\s+(?:llegas|completas)|te\s+atascas)/iu;
const AFTER_THAT = /^\W*(?:after\s+that|afterwards|later|despu[eé]s|luego|m[aá]s\s+adelante)(?!\p{L})/iu;
/** "When that feels easy do it three times" */
const WHEN_EASY = /^\W*(?:when|once|if|cuando|si)\s.*(?:easy|easier|f[aá]cil|ready|listo|feel\s+good)/iu;
/** "Add a little weight" leaves open how much. */
const A_LITTLE = /(?<!\p{L})(?:an?\s+(?:little|bit|touch|tad)|some|un\s+(?:poco|poquito))(?!\p{L})/iu;
/** "A little more, even if it's 1 kg" */
const AT_LEAST = /(?<!\p{L})(?:even\s+if|at\s+least|aunque|al\s+menos|por\s+lo\s+menos)(?!\p{L})/iu;
const TOP_OF_RANGE =
  /(?<!\p{L})(?:top\s+(?:of|end)|upper\s+end|rep\s+range|parte\s+alta|tope|rango|(?<!(?:start|begin|starting)\s)at\s+\d+(?:\s+reps?)?,?\s+(?:add|go\s+up|put|\+))(?!\p{L})/iu;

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
  // "Training max 140" above a squat cycle is none of the leg curls behind it.
  const isShare = (entry: PlanEntry) =>
    called.length > 0 || JSON.stringify(entry.exerciseData).includes('%"');
  return changeMeant(weeks, called, (entry) =>
    isShare(entry) ? { ...entry, trainingMaxKg: entry.trainingMaxKg ?? kg } : entry,
  );
}

/** "Last set to failure" */
const endWith = (weeks: readonly PlanWeek[], called: readonly string[]): boolean =>
  changeMeant(weeks, called, (entry) => ({
    ...entry,
    exerciseData: (entry.exerciseData ?? []).map((set, index, all) =>
      index === all.length - 1 && countsReps(set) && !set.setType
        ? {
            ...set,
            setType: 'failure',
            // Nobody has two left there.
            setMeasurements: (set.setMeasurements ?? []).filter(
              ({ measurementCode: code }) => code !== 'RPE',
            ),
          }
        : set,
    ),
  }));

/** "With both dumbbells" leaves open how heavy they are. */
const ONLY_TOOLS = /^\D*(?:dumbbells?|mancuernas?|kettlebells?)\D*$/i;

/** The exercise with the same weight in all sets. What it is done in twice a day isn't read once more. */
const withLoad = (entry: PlanEntry, line: PlanLine, { each, unit, isPerHand }: Loads): PlanEntry => ({
  ...entry,
  line: joinLines(entry.line, line),
  isWeightPerSide: isPerHand ? true : (entry.isWeightPerSide ?? null),
  exerciseData: (entry.exerciseData ?? []).map((set) => ({
    ...set,
    setMeasurements: [
      { measurementCode: 'WEIGHT', preferredUnit: unit, measurementValue: each[0] ?? null },
      ...(set.setMeasurements ?? []),
    ],
  })),
});

const isToFailure = ({ exerciseData }: PlanEntry) =>
  exerciseData?.some(({ setType }) => setType === 'failure') ?? false;

/** Gives exercises what is said of all, unless they tell their own. */
function fillAims(
  weeks: readonly PlanWeek[],
  line: PlanLine,
  called: readonly string[],
  reading: Reading,
  isExercise: IsExercise,
): boolean {
  const context = { reading, isExercise };
  // "My 8 and 12 kg dumbbells" leave open which are meant.
  const isOfHand = saysTools(line.text);
  const areSeveral =
    isOfHand &&
    !/(?<!\p{L})(?:or|o)(?!\p{L})/iu.test(line.text) &&
    (readLoads(listTexts(line, 'load').join(' '), reading)?.each.length ?? 0) > 1;
  // "Do only 4 sets" is done nowhere in a week of runs.
  let isDone = !line.marks.every(({ tag }) => tag === 'sets');
  const areMeant = changeMeant(weeks, called, (entry) => {
    const isAim = (tag: Tag) => ['reps', 'time', 'distance'].includes(tag);
    const told = line.marks.filter(
      ({ tag }) =>
        tag !== 'note' &&
        !entry.line.marks.some(
          (own) =>
            (own.tag === tag && !(tag === 'load' && ONLY_TOOLS.test(own.text))) ||
            (isAim(own.tag) && isAim(tag)),
        ),
    );
    const isHeld =
      (entry.exerciseData?.some(countsReps) || /carry/i.test(entry.exerciseName ?? '')) &&
      (called.length > 0
        ? !IS_BODYWEIGHT.test(entry.exerciseName ?? '')
        : takesWeight(entry, isOfHand) && !areSeveral) &&
      !isOfOtherGear(entry, line.text);
    const meant = told.filter(({ tag, text }) =>
      tag === 'load'
        ? isHeld && !entry.exerciseData?.some(isLoaded)
        : // Nobody leaves two repetitions of a run or of what goes to failure, or runs three times for "3 sets".
          !(tag === 'effort' && (isToFailure(entry) || (OF_REPS.test(text) && isOneWay(entry)))) &&
          !(tag === 'sets' && isRun(entry)),
    );
    if (meant.length === 0) return entry;
    isDone = true;
    const loads = readLoads(meant[0]?.text ?? '', reading);
    if (meant.length === 1 && meant[0]?.tag === 'load' && loads?.each.length === 1 && loads.unit !== '%')
      return withLoad(entry, { ...line, marks: meant }, loads);
    return sayAgain(entry, { ...line, marks: meant }, context);
  });
  return areMeant && isDone;
}
