/*
 * Turns the text of a training plan into a CanonicalProgram. Marked lines are first sifted:
 * finales, remarks, outings and rests are set apart, and what remains is told as statements, some
 * with a `weeks` function that answers for a given plan length. Those functions are rewritten
 * before the layout asks them, so the week numbering has to be settled first. After that the
 * laid-out weeks are shared state that one step after another works on, which makes the order of
 * calls matter. Lines that changed nothing are kept beside the plan or listed as unread.
 */
import type { CanonicalProgram } from '@corvanta/shared/src/program-import/CanonicalProgram';
import { findPlace } from './plan/findPlace.ts';
import { findUnheard } from './plan/findUnheard.ts';
import { listWeekdays } from './plan/heads.ts';
import { isAdvice } from './plan/isAdvice.ts';
import { withRemarks } from './plan/withRemarks.ts';
import { findOnlyUnit } from './values/findOnlyUnit.ts';
import { hasRemarks } from './marks/noteRemarks.ts';
import { hasTag, listTexts, withoutTags } from './marks/MarkedLine.ts';
import { markPlan } from './marks/markPlan.ts';
import { applyRules } from './plan/rules/applyRules.ts';
import { capitalize } from './plan/capitalize.ts';
import type { PlanWeek } from './plan/PlanDay.ts';
import { endWithRace, takeFinales } from './plan/runs/endWithRace.ts';
import { fillWeights } from './plan/fillWeights.ts';
import { hearOften } from './plan/days/hearOften.ts';
import { isOnlyPerhaps, keepBeside, PERHAPS } from './plan/rules/keepBeside.ts';
import { keepOften } from './plan/days/keepOften.ts';
import { layOut, leaveOutDays, leaveOutLighter } from './plan/layOut.ts';
import { nameLifts } from './plan/nameLifts.ts';
import { nameSessions } from './plan/lines/nameSessions.ts';
import { partByWeek } from './plan/lines/partByWeek.ts';
import { restInWeeks } from './plan/lines/restInWeeks.ts';
import { joinLiftDays } from './plan/days/joinLiftDays.ts';
import { isOuting, isWeekly, type Outing, partOuting, toOuting } from './plan/days/outings.ts';
import { placeDays } from './plan/days/placeDays.ts';
import { readLength } from './plan/readLength.ts';
import { readRests, withoutRests, withoutTurns } from './plan/days/restDays.ts';
import { frameSessions } from './plan/runs/frameSessions.ts';
import { readRunRemarks } from './plan/runs/readRunRemarks.ts';
import { writeOutRuns } from './plan/runs/writeOutRuns.ts';
import { listByFeel } from './plan/runs/runKinds.ts';
import { runRaces } from './plan/runs/runRaces.ts';
import { isSwum, withSwimParts } from './plan/lines/swimParts.ts';
import { takeTurns } from './plan/lines/takeTurns.ts';
import { tellPlan } from './plan/telling/tellPlan.ts';
import type { Place, PlanLine, Told } from './plan/Told.ts';
import { tellRunRemarks } from './plan/runs/tellRunRemarks.ts';
import { toProgramDays } from './plan/days/toProgramDays.ts';
import { areInPounds } from './work/areInPounds.ts';
import { withoutPieces } from './work/entries.ts';
import { listNumbers } from './values/numbers.ts';
import type { IsExercise, Reading } from './values/Reading.ts';

/**
 * Caps the layout, whatever length the text gives: 80 weeks come out as 52.
 */
const MOST_WEEKS = 52;
/**
 * One match anywhere in the text keeps "bike" and "swim" out of the titles, so a plan that mixes
 * sports is not taken for one of them.
 */
const RUN = /\b(?:runs?|running|jog(?:ging)?|strides|marathon|correr|carrera|rodaje)\b/i;
/**
 * One of these words standing alone is enough. The lookarounds test for letters of any script
 * because `\b` takes an accented letter for the end of a word.
 */
const SPANISH =
  /(?<!\p{L})(?:series|semana|lunes|martes|mi[eé]rcoles|jueves|viernes|descanso|repeticiones|sentadillas?|ejercicio|con|de|los|las)(?!\p{L})/iu;

/**
 * The program that a text means. Who reads it several times marks its lines once, and finds once which of them change
 * nothing and are told where people need them.
 */
export function readPlan(
  text: string,
  given: Reading,
  isExercise: IsExercise,
  marked: readonly PlanLine[] = markPlan(text),
  unheard: readonly PlanLine[] = listUnheard(text, given, isExercise, marked),
): CanonicalProgram {
  // Finales leave the lines here, so that no step in between takes them for ordinary sessions, and
  // come back in endWithRace once the weeks stand.
  const { lines: regular, finales } = takeFinales(restInWeeks(marked));
  const written = writeOutRuns(regular);
  // The keys are the line objects of `written`, so `has` works only with those very objects and
  // not with the copies made below.
  const remarks = readRunRemarks(written);
  // Remarks and "perhaps" lines lose their marks, so nothing downstream reads a session out of
  // them. They are copied rather than altered, because `written` must still hold the originals
  // when they are kept beside the plan.
  const lines = nameSessions(
    written.map((line) =>
      remarks.has(line) || isOnlyPerhaps(line) ? { ...line, role: 'talk', marks: [], isTold: true } : line,
    ),
  );
  // A unit that the text settles wins over the guess from the weights, and that wins over the
  // given one. Yards and miles count only if no metres or kilometres stand against them: "4x50
  // yds" is in yards, "4x50 yds, then 400 m" is not.
  const reading = {
    ...given,
    weightUnit: findOnlyUnit(text) ?? (areInPounds(lines) ? 'LB' : given.weightUnit),
    isInYards: /\d\s*(?:yds?|yards?)(?!\p{L})/iu.test(text) && !/\d\s*m(?:et\p{L}+)?(?!\p{L})/iu.test(text),
    isInMiles: /\b(?:miles|millas)\b|\d\s*mi\b/i.test(text) && !/\d\s*km\b/i.test(text),
  };
  const length = readLength(lines, reading);
  const isLifted = lines.some(
    (line) => hasTag(line, 'exercise') && hasTag(line, 'sets') && hasTag(line, 'reps'),
  );
  // Weekly lines are outings only beside real lifting, that is, where some line has an exercise,
  // sets and reps. The same test splits `parted` twice, once for the sessions and once for the
  // outings, so each line lands on exactly one side.
  const isOutside = (line: PlanLine) => isOuting(line) || (isLifted && isWeekly(line));
  // Without any week tag this is -Infinity, as Math.max gets no arguments. It counts only where
  // readLength found nothing.
  const listed = Math.max(...lines.flatMap((line) => listTexts(line, 'week').flatMap(listNumbers)));
  const parted = partByWeek(lines, length ?? listed).flatMap(partOuting);
  const sessions = withoutTurns(hearOften(parted.filter((line) => !isOutside(line))))
    .map(withoutRests)
    .map(takeTurns);
  const { told, rules } = tellPlan(withSwimParts(sessions, isExercise), reading, isExercise);
  // Must come before `named` is counted: a plan of weeks 9 to 11 would otherwise be laid out as
  // eleven weeks instead of three.
  startWithFirst(told, rules.lines);
  // The highest week that any statement or rule names, and at least 1.
  const named = Math.max(1, ...[...told, ...rules.lines].flatMap(({ weeks }) => weeks?.(length ?? 1) ?? []));
  turnAround(told, named);
  // Only a plan longer than its named weeks can go round, and a single named week is no wave.
  if (length && length > named && named > 1 && REPEATED.test(text)) goRound(told, named);
  const isRidden =
    /\b(?:ftp|vatios|watts|grupeta|sportive|turbo|rides?|cycling|spin|bici|ciclismo)\b/i.test(text) &&
    !RUN.test(text);
  // Besides the titles found by the rules, the first two lines of the text serve as hints, unless
  // they only say "perhaps".
  const titles = [
    ...rules.titles,
    ...(isRidden ? ['bike'] : []),
    ...(isSwum(lines) && !RUN.test(text) ? ['swim'] : []),
    ...marked.slice(0, 2).flatMap((line) => (PERHAPS.test(line.text) ? [] : line.text)),
  ];
  const context = { reading, isExercise, titles };
  const weeks = layOut(told, Math.min(MOST_WEEKS, Math.max(named, length ?? 1)), context);
  const isTwice = TWICE_ROUND.test(text);
  // Doubling comes before placeDays, since runTwice leaves a week alone as soon as one of its days
  // has a weekday.
  if (isTwice || SIX_DAYS.test(text)) for (const week of weeks) runTwice(week, isTwice);
  placeDays(weeks, rules.lines);
  for (const week of weeks) joinLiftDays(week);
  for (const week of weeks) keepOften(week, text);
  leaveOutDays(weeks, told);
  for (const week of weeks) fillWeights(week);
  // "After week 4 add 2.5 kg, and we go again"
  const later = told.flatMap((one) =>
    (one.is === 'change' || one.is === 'sets') &&
    one.weeks?.(weeks.length).every((week) => week > weeks.length)
      ? one.line
      : [],
  );
  runRaces(weeks, titles, reading, isExercise);
  endWithRace(weeks, finales, reading, isExercise);
  const applied = applyRules(weeks, rules.lines, reading, isExercise);
  // The elements are evaluated from top to bottom, so frameSessions and tellRunRemarks get weeks
  // that applyRules has already been through. `later` also holds a change whose list of weeks is
  // empty, because `every` is true of an empty list.
  const unread = [
    ...applied.unread,
    // Behind what grows: a warm-up stays as it is.
    ...frameSessions(weeks, rules.frames, reading, isExercise),
    ...tellRunRemarks(
      weeks,
      remarks,
      reading,
      marked.flatMap((line) => listByFeel(line.text)),
    ),
    ...later,
  ];
  leaveOutLighter(weeks, told, context);
  for (const week of weeks) nameLifts(week);
  // Compares texts, not objects: the keys come from the rewritten lines, while `unheard` was found
  // from `marked`.
  const isRemark = ({ text: said }: PlanLine) => [...remarks.keys()].some((one) => one.text === said);
  const toTalk = (said: string): PlanLine => ({
    role: 'talk',
    text: said,
    marks: [],
    isApart: true,
    depth: 0,
  });
  const harder = weeks.flatMap((week) => (week.isEasier ? [] : week.number));
  const ofAll = keepBeside(
    weeks,
    [
      ...unread,
      ...written.filter((line) => isOnlyPerhaps(line) && !remarks.has(line)),
      ...unheard.filter((line) => !isRemark(line)),
      ...rules.notes.filter(isAdvice).map(toTalk),
    ].map((line) => {
      const placed = findPlace(line, marked, told, rules);
      // Nothing is added in an easier week.
      const isRise = hasTag(line, 'step') && listTexts(line, 'often').some((often) => EACH_TIME.test(often));
      // With week 4 of four an easier one, "add 1 kg each week" belongs to weeks 1, 2 and 3. A
      // place that already names its weeks keeps them, and so does the plan if all its weeks are
      // easier.
      return isRise && !placed.weeks && harder.length > 0 ? { ...placed, weeks: () => harder } : placed;
    }),
  );
  const isSpanish = SPANISH.test(text);
  const outings = parted.filter(isOutside).map((line) => toOuting(line, reading, isExercise, isSpanish));
  const rests = readRests(text, outings);
  const programWeeks = weeks.map((week) => ({
    weekNumber: week.number,
    weekTitle: capitalize(week.title) || null,
    weekContent: [...new Set(week.notes)].join('\n') || null,
    workoutProgramDays: toProgramDays(week, rests, outings, isSpanish),
  }));
  // An outing that some day's description already contains is not told again in the description of
  // the program.
  const isTold = ({ text: said }: Outing) =>
    programWeeks.some(({ workoutProgramDays }) =>
      workoutProgramDays.some(({ workoutDescription }) => workoutDescription?.includes(said)),
    );
  // Lines are sorted by where their text first stands in the plan. One that is not found there
  // word for word gets -1 and comes first.
  const program = {
    programTitle: capitalize(rules.titles.find(Boolean) ?? ''),
    programDescription: describe(
      [...rules.notes, ...outings.filter((one) => !isTold(one)).map((one) => one.text)],
      [
        ...ofAll,
        ...remarks.keys(),
        ...lines.filter((line) => line.role === 'rule' && hasRemarks(withoutTags(line, 'note'))),
      ].toSorted((one, other) => text.indexOf(one.text) - text.indexOf(other.text)),
    ),
    programSlug: null,
    author: null,
    className: null,
    totalWeeks: programWeeks.length,
    totalDays: programWeeks.flatMap((week) => week.workoutProgramDays).length,
    programWeeks,
    unreadLines: listUnread(lines, told, unread),
  };
  const trained = weeks.flatMap(({ days }) => days.flatMap(({ weekday }) => weekday ?? []));
  // Drops a "keep" line only if the plan has weekdays, the line names some, and none of them is
  // trained. With sessions on Monday and Wednesday, "Keep Friday light" goes and "Keep Monday
  // light" stays.
  const isOfOtherDay = ({ text: said }: PlanLine) => {
    const named = KEPT.test(said) ? listWeekdays(said) : [];
    return trained.length > 0 && named.length > 0 && !named.some((weekday) => trained.includes(weekday));
  };
  return withRemarks(
    program,
    ofAll.flatMap((line) => (isOfOtherDay(line) ? [] : line.text.trim())),
  );
}

/** "Keep Monday as it is" is nothing for Wednesday. */
const KEPT = /^\W*(?:(?:and|y)\s+)?(?:keep|leave|mant[eé]n|deja)(?!\p{L})/iu;

/**
 * The empty list handed to the inner readPlan is essential: left out, its default would call
 * listUnheard again, without end.
 */
export const listUnheard = (
  text: string,
  given: Reading,
  isExercise: IsExercise,
  marked: readonly PlanLine[],
): PlanLine[] => findUnheard(text, marked, (other, lines) => readPlan(other, given, isExercise, lines, []));

const EACH_TIME =
  /(?<!\p{L})(?:an?|each|every|per|cada|por|al?)\s+(?:\p{L}+\s+)?(?:week|session|workout|time|semana|sesi[oó]n|entreno|vez)(?!\p{L})/iu;

/** Push, pull, legs, and "run it twice a week" or "PPL x2" */
const TWICE_ROUND =
  /(?<!\p{L})(?:ppl|push\W+pull\W+legs|upper\W+lower)\s*(?:x\s*2|2\s*x|twice)(?!\p{L})|(?<!\p{L})(?:run|do|repeat|go)\s+(?:through\s+)?(?:it|this|them|both|the\s+(?:cycle|rotation|split))(?:\s+all)?(?:\s+through)?\s+(?:twice|2x|x2)|(?<!\p{L})(?:twice|2\s*x)\s+(?:through|over)\s+(?:an?|the|each|every)\s+week|(?<!\p{L})(?:haz|repite)(?:lo|la)?\s+(?:todo\s+)?dos\s+veces(?!\p{L})/iu;
/** Three sessions "x2 a week", "mon-sat" or "repeat, Sunday off" are six. */
const SIX_DAYS =
  /(?<!\p{L})(?:repeat|twice|again|x\s*2|2\s*x|repite|dos\s+veces)(?!\p{L}|\s+(?:an?|per|each|por|a\s+la)\s)[^\n\d]{0,20}(?<!\p{L})(?:sun(?:day)?s?|domingos?)\s+(?:is\s+|are\s+)?(?:off|rest|free|libres?|descans\p{L}*)(?!\p{L})|(?:^|\n)\W*(?:x\s*2|2\s*x|twice)\s+(?:an?|per|each)\s+week(?!\p{L})|(?<!\p{L})(?:mon(?:day)?s?\s*(?:-|–|to)\s*sat|lunes\s+a\s+s[aá]bado)/iu;
/**
 * Twice three days makes six, which still fits into a week.
 */
const MOST_DAYS_OF_HALF = 3;

/**
 * If the text is sure, two or three days are doubled, otherwise exactly three. The copies are
 * deep, so a later step that changes one day does not change its twin. structuredClone throws on
 * functions, so a day must not hold any.
 */
function runTwice(week: PlanWeek, isSure: boolean) {
  const least = isSure ? 2 : MOST_DAYS_OF_HALF;
  const isOpen = week.days.length >= least && week.days.length <= MOST_DAYS_OF_HALF;
  if (isOpen && week.days.every(({ weekday, head }) => !weekday && head.weekdays.length === 0))
    week.days = [...week.days, ...structuredClone(week.days)];
}

/** All that is said of the plan, once. */
function describe(notes: readonly string[], lines: readonly PlanLine[]): string | null {
  return withoutPieces([...notes, ...lines.map(({ text }) => text.trim())]).join('\n') || null;
}

/** Somebody may paste no more than "week 2". */
function startWithFirst(told: readonly Told[], rules: readonly Place[]) {
  // A statement without weeks, other than a day or a note, speaks for the whole plan, and then the
  // numbers stay as written.
  const isWhole = told.some(({ is, weeks }) => !weeks && is !== 'day' && is !== 'note');
  const first = Math.min(...told.flatMap(({ weeks }) => weeks?.(0).filter((week) => week > 0) ?? []));
  for (const one of isWhole || !Number.isFinite(first) ? [] : [...told, ...rules]) {
    const { weeks } = one;
    // With 9 as the first week, a length of 3 asks the old function about 11 weeks and moves its
    // answer down by 8, so 9, 10 and 11 become 1, 2 and 3.
    if (weeks && first > 1) one.weeks = (length) => weeks(length + first - 1).map((week) => week - first + 1);
  }
}

/** And not "repeat the circuit", "legs again" or "against the wall" */
const REPEATED =
  /(?<!\p{L})(?:weeks?|wave|cycle|block|semanas?|ciclo|bloque)\W+(?:(?:and|then|y|luego)\s+)*(?:repeat|repite|repetir|run\s+it\s+twice)(?!\p{L})|(?<!\p{L})(?:repeat|repite|run)\s+(?:the|all|el|las|los)\s+(?:\S+\s+)?(?:weeks|wave|cycle|block|semanas|ciclo|bloque)(?!\p{L})/iu;

/** "Three-week wave, repeat twice" */
function goRound(told: readonly Told[], named: number) {
  for (const one of told) {
    // Holds the old function. Read from `one` inside the new function, it would be the new one
    // calling itself.
    const { weeks } = one;
    if (weeks)
      one.weeks = (length) =>
        Array.from({ length }, (_none, index) => index + 1).filter((week) =>
          weeks(named).includes(((week - 1) % named) + 1),
        );
  }
}

/** "3 weeks out", "2 weeks out" and "week 1" count down to a race. */
function turnAround(told: readonly Told[], last: number) {
  // Several days of one week each give the same number, so 3, 3, 2, 1 still counts down. The
  // numbers must start at the last week, never rise and end at 1, and the Set rules out a plan
  // where all of them are 1.
  const firsts = told.flatMap(({ weeks, is }) => (weeks && is !== 'note' ? Math.max(...weeks(last)) : []));
  const isDown =
    firsts.length > 1 &&
    firsts[0] === last &&
    firsts.every((week, index) => index === 0 || week <= (firsts[index - 1] ?? 0)) &&
    firsts.at(-1) === 1 &&
    new Set(firsts).size > 1;
  for (const one of isDown ? told : []) {
    const { weeks } = one;
    // Of three weeks, 3 becomes 1, 2 stays and 1 becomes 3.
    if (weeks) one.weeks = (length) => weeks(length).map((week) => last + 1 - week);
  }
}

/**
 * "3x8" matches and "3 x 20 kg" does not. The `[\d.,]*` in the lookahead is needed for that:
 * without it the match could shrink to "3 x 2", which has "0 kg" and not "kg" behind it.
 */
const HAS_SETS = /(?<!\d)\d{1,2}\s*[x×]\s*\d+(?![\d.,]*\s*(?:kg|lb))/i;

/** What a person has to look at: lines that ask for something and changed nothing, and talk that looks like sets. */
function listUnread(lines: readonly PlanLine[], told: readonly Told[], rules: readonly PlanLine[]): string[] {
  const notes = told.flatMap((one) => (one.is === 'note' && one.isUnread ? one.text : []));
  const talk = lines.filter(({ role, text }) => role === 'talk' && HAS_SETS.test(text));
  // The Set keeps a line that arrives by two of these ways from being shown twice.
  return [...new Set([...notes, ...[...rules, ...talk].map(({ text }) => text.trim())])];
}
