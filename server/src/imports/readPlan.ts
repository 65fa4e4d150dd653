import type { CanonicalProgram } from '@corvanta/shared/src/program-import/CanonicalProgram';
import { findLost } from './findLost.ts';
import { findOnlyUnit } from './values/findOnlyUnit.ts';
import { hasTag, listTexts } from './marks/MarkedLine.ts';
import { hasRemarks } from './marks/noteRemarks.ts';
import { markPlan } from './marks/markPlan.ts';
import { ANEW, applyRules } from './plan/applyRules.ts';
import { capitalize } from './plan/capitalize.ts';
import { findLength } from './plan/findLength.ts';
import { fillOtherDays, isOfOtherDays } from './plan/fillOtherDays.ts';
import { freeSessions } from './plan/freeSessions.ts';
import { layOut, leaveOutDays } from './plan/layOut.ts';
import { countFirstWeeks } from './plan/partOften.ts';
import { partBehind } from './plan/partBehind.ts';
import { changeOnDays } from './plan/changeOnDays.ts';
import { effortByWeek } from './plan/effortByWeek.ts';
import { joinExceptions } from './plan/joinExceptions.ts';
import { partByWeek } from './plan/partByWeek.ts';
import { partMainLift } from './plan/partMainLift.ts';
import { nameFirstWeeks } from './plan/leftOut.ts';
import { lengthenPhases } from './plan/lengthenPhases.ts';
import { nameSwaps } from './plan/nameSwaps.ts';
import { nameTitle } from './plan/nameTitle.ts';
import { partGrowth } from './plan/partGrowth.ts';
import { joinLiftDays } from './plan/joinLiftDays.ts';
import { placeDays } from './plan/placeDays.ts';
import { frameSessions } from './plan/frameSessions.ts';
import { restInWeeks } from './plan/restInWeeks.ts';
import { runRaces } from './plan/runRaces.ts';
import { isSwum, withSwimParts } from './plan/swimParts.ts';
import { takeTurns } from './plan/takeTurns.ts';
import { tellPlan } from './plan/tellPlan.ts';
import type { Place, PlanLine, Told } from './plan/Told.ts';
import { toDays } from './plan/toDays.ts';
import { toProgramDays } from './plan/toProgramDays.ts';
import { areInPounds } from './work/areInPounds.ts';
import type { IsExercise, Reading } from './values/Reading.ts';
import { inDigits, listNumbers } from './values/numbers.ts';
import { readSpan } from './values/readAmounts.ts';

const MOST_WEEKS = 52;
const RUN = /\b(?:runs?|running|correr|carrera|rodaje)\b/i;
const SPANISH =
  /(?<!\p{L})(?:series|semana|lunes|martes|mi[eé]rcoles|jueves|viernes|descanso|repeticiones|sentadillas?|ejercicio|con|de|los|las)(?!\p{L})/iu;

/** The program that a text means. Who reads it several times marks its lines once. */
export function readPlan(
  text: string,
  given: Reading,
  isExercise: IsExercise,
  lines: readonly PlanLine[] = markPlan(text),
): CanonicalProgram {
  const reading = {
    ...given,
    weightUnit: findOnlyUnit(text) ?? (areInPounds(lines) ? 'LB' : given.weightUnit),
    isInMiles: /\b(?:miles|millas)\b/i.test(text) && !/\d\s*km\b/i.test(text),
  };
  const length = readLength(lines, reading) ?? findLength(lines);
  const parted = restInWeeks(lengthenPhases(nameTitle(lines, isExercise), length))
    .map(nameFirstWeeks)
    .map(nameSwaps)
    .flatMap(partGrowth)
    .flatMap(partMainLift)
    .flatMap(partBehind)
    .flatMap((line) => partByWeek(line, length))
    .flatMap((line) => effortByWeek(line, length))
    .map(joinExceptions);
  const { told, rules } = tellPlan(withSwimParts(parted.map(takeTurns), isExercise), reading, isExercise);
  freeSessions(told);
  const own = startWithNamed([...told, ...rules.lines, ...rules.frames], lines);
  if (!own) startWithFirst(told);
  // "Week 1: Mon and Thu", "week 2: Mon, Wed and Fri" only tell when.
  const planned = rules.lines.filter((line) => hasTag(line, 'day', 'often'));
  const last = Math.max(1, ...[...told, ...planned].flatMap(({ weeks }) => weeks?.(length ?? 1) ?? []));
  const named = length ? last : Math.max(last, ...told.map(findOpenStart));
  turnAround(told, named);
  if (length && length > named && named > 1 && REPEATED.test(text)) goRound(told, named);
  const isRidden =
    /\b(?:ftp|vatios|watts|grupeta|sportive|turbo|rides?|cycling|spin|bici|ciclismo)\b/i.test(text) &&
    !RUN.test(text) &&
    !lines.some((line) => hasWay(line, 0, SHORTEST_RIDE));
  const titles = [
    ...rules.titles,
    ...(isRidden ? ['bike'] : []),
    ...(isSwum(lines) && !RUN.test(text) && !lines.some((line) => hasWay(line, LONGEST_SWIM, Infinity))
      ? ['swim']
      : []),
    ...lines.slice(0, 2).map((line) => line.text),
  ];
  const context = { reading, isExercise, titles };
  const ofSessions = told.filter((one) => !isOfOtherDays(one));
  const weeks = layOut(ofSessions, Math.min(MOST_WEEKS, Math.max(named, length ?? 1)), context);
  placeDays(weeks, rules.lines);
  rules.notes.push(...fillOtherDays(weeks, toDays(told.filter(isOfOtherDays), context)));
  for (const week of weeks) joinLiftDays(week);
  leaveOutDays(weeks, told);
  // "After week 4 add 2.5 kg, and we go again"
  const later = told.flatMap((one) =>
    (one.is === 'change' || one.is === 'sets') &&
    one.weeks?.(weeks.length).every((week) => week > weeks.length)
      ? one.line
      : [],
  );
  runRaces(weeks, titles, reading, isExercise);
  const unread = [
    ...applyRules(weeks, changeOnDays(weeks, rules.lines, context), reading, isExercise),
    // Behind what grows: a warm-up stays as it is.
    ...frameSessions(weeks, rules.frames, reading, isExercise),
    ...later,
  ];
  const programWeeks = weeks.map((week) => ({
    weekNumber: week.number,
    weekTitle: capitalize(week.title) || null,
    weekContent: week.notes.join('\n') || null,
    workoutProgramDays: toProgramDays(week, SPANISH.test(text)),
  }));
  const program = {
    programTitle: capitalize(rules.titles.find(Boolean) ?? ''),
    programDescription: describe(rules.notes, [
      ...unread,
      ...lines.filter((line) => line.role === 'rule' && (hasRemarks(line) || saysOnlyHow(line))),
    ]),
    programSlug: null,
    author: null,
    className: null,
    totalWeeks: programWeeks.length,
    totalDays: programWeeks.flatMap((week) => week.workoutProgramDays).length,
    programWeeks,
    unreadLines: listUnread(lines, told, unread),
  };
  const said = [program.programDescription, ...new Set(findLost(lines, program))];
  return { ...program, programDescription: said.filter(Boolean).join('\n') || null };
}

/** "All easy" */
const saysOnlyHow = (line: PlanLine) =>
  hasTag(line, 'note', 'of') && line.marks.every(({ tag }) => ['note', 'of', 'day'].includes(tag));

/** "We'll review after week 6" */
const REVIEWED =
  /(?<!\p{L})(?:review|re-?assess|re-?test|check\s+in|revis\p{L}+)\s[^.]*?(?:after|in|tras|en|a\s+las)\s+(?:(?:week|la\s+semana|las)\s+)?(\d{1,2})(?=\W*$|\s+(?:weeks|semanas))/iu;

const MOST_TOLD_WEEKS = 12;

/** "From the third week on" needs three. */
function findOpenStart(one: Told): number {
  // "After week 4 add 2.5 kg and start again" is for whoever goes round once more.
  if (('line' in one && ANEW.test(one.line.text)) || (one.is === 'note' && one.isOfWeek)) return 1;
  const all = one.weeks?.(MOST_WEEKS) ?? [];
  const [first = 1] = all;
  return all.at(-1) === MOST_WEEKS && first <= MOST_TOLD_WEEKS ? first : 1;
}

const SHORTEST_RIDE = 12;
const LONGEST_SWIM = 4;
/** Whether a line goes so many kilometres without a word of how: nobody rides 5 km, or swims them. */
const hasWay = (line: PlanLine, from: number, to: number) =>
  !hasTag(line, 'exercise', 'sets', 'step') &&
  listTexts(line, 'distance').some((way) => {
    const [kilometres = 0] = /\d\s*k/i.test(way) ? listNumbers(way) : [];
    return kilometres > from && kilometres < to;
  });

/** "After 4 weeks we test" */
const TESTED =
  /(?:after|in|tras|en)\s+(\d{1,2})\s+(?:weeks|semanas)[^.]*(?<!\p{L})(?:(?:re-?)?test|review|re-?assess|check|revis\p{L}+|probamos|(?:start|begin)\s+(?:again|over)|empe\p{L}+\s+de\s+nuevo|vuelv\p{L}+\s+a\s+empezar)(?!\p{L})/iu;

/** All that is said of the plan, once. */
function describe(notes: readonly string[], lines: readonly PlanLine[]): string | null {
  const all = [...new Set([...notes, ...lines.map(({ text }) => text.trim())])];
  return all.filter((one) => !all.some((other) => other !== one && other.includes(one))).join('\n') || null;
}

const WEEKS_FROM_TO = /(?:weeks?|wks?|semanas?)\s+(\d{1,2})\s*(?:-|–|to|a|al)\s*(\d{1,2})(?!\d)/iu;
const HERE = /(?<!\p{L})(?:here|aqu[ií]|this\s+is|te\s+paso)(?!\p{L})/iu;

/** "Here are weeks 5-8" above all begins a plan with week 5. */
function startWithNamed(told: readonly Place[], lines: readonly PlanLine[]): boolean {
  const intro = lines
    .slice(0, 3)
    .find(
      ({ role, text }) =>
        (role === 'talk' || (role === 'rule' && HERE.test(text))) && WEEKS_FROM_TO.test(text),
    );
  const [, from, to] = WEEKS_FROM_TO.exec(intro?.text ?? '') ?? [];
  const [first, last] = [Number(from), Number(to)];
  const all = told.flatMap(({ weeks }) => weeks?.(last) ?? []);
  if (!intro || first < 2 || all.some((week) => week < first || week > last)) return false;
  for (const one of told) {
    const { weeks } = one;
    if (weeks) one.weeks = () => weeks(last).map((week) => week - first + 1);
  }
  return true;
}

/** Somebody may paste no more than "week 2". */
function startWithFirst(told: readonly Told[]) {
  const isWhole = told.some(({ is, weeks }) => !weeks && is !== 'day' && is !== 'note');
  const first = Math.min(...told.flatMap(({ weeks }) => weeks?.(0).filter((week) => week > 0) ?? []));
  for (const one of isWhole || !Number.isFinite(first) ? [] : told) {
    const { weeks } = one;
    if (weeks && first > 1) one.weeks = (length) => weeks(length + first - 1).map((week) => week - first + 1);
    // "Same as week 9"
    if (one.is === 'change' && first > 1)
      one.line = {
        ...one.line,
        marks: one.line.marks.map((mark) =>
          mark.tag === 'same' && /week|semana/i.test(mark.text)
            ? { ...mark, text: mark.text.replaceAll(/\d+/g, (week) => String(Number(week) - first + 1)) }
            : mark,
        ),
      };
  }
}

/** "Not after 16 weeks" */
const AFTER_WEEKS =
  /\d+\s+(?:weeks|semanas)\s+(?:out|to\s+go|para)|(?:after|past|from|beyond|tras|a\s+partir\s+de)\s+(?:las\s+)?\d+\s+(?:weeks|semanas)/i;
const REPEATED = /(?<!\p{L})(?:repeat|repite|repetir|again|run\s+it\s+twice|otra\s+vez)/iu;

/** "Three-week wave, repeat twice" */
function goRound(told: readonly Told[], named: number) {
  for (const one of told) {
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
  const firsts = told.flatMap(({ weeks, is }) => (weeks && is !== 'note' ? Math.max(...weeks(last)) : []));
  const isDown =
    firsts.length > 1 &&
    firsts[0] === last &&
    firsts.every((week, index) => index === 0 || week <= (firsts[index - 1] ?? 0)) &&
    firsts.at(-1) === 1 &&
    new Set(firsts).size > 1;
  for (const one of isDown ? told : []) {
    const { weeks } = one;
    if (weeks) one.weeks = (length) => weeks(length).map((week) => last + 1 - week);
  }
}

/** "For 6 weeks" and "a 4-6 week block" */
function readLength(lines: readonly PlanLine[], { pick }: Reading): number | undefined {
  const told = lines
    .flatMap((line) =>
      line.role === 'talk' || line.role === 'week' || AFTER_WEEKS.test(line.text) || countFirstWeeks(line) > 0
        ? []
        : listTexts(line, 'often'),
    )
    .flatMap((often) => {
      const said = inDigits(often);
      if (/(?:each|every|per|cada|por|\/|an?|la)\s*(?:\d+\s*)?(?:we?e?k|semana|sem(?!\p{L}))/iu.test(said))
        return [];
      // "2x week"
      if (/\d\s*(?:x|times|days|sessions|veces|d[ií]as)\s*(?:we?e?k|semana)/iu.test(said)) return [];
      // "Cada mes una serie más"
      if (/^\W*(?:each|every|cada)\s+(?:month|mes)(?!\p{L})/iu.test(said)) return [];
      if (/month|(?<!\p{L})mes(?:es)?(?!\p{L})/iu.test(said))
        return WEEKS_OF_MONTH * (listNumbers(said)[0] ?? 1);
      if (!/we?e?k|semana/i.test(said)) return [];
      const span = readSpan(said);
      return span ? pick(span.low, span.high) : (listNumbers(said)[0] ?? []);
    });
  // "Week A: Mon push, week B: Mon pull"
  if (told.length === 0 && lines.some((line) => listTexts(line, 'week').some((week) => /\s[b]$/i.test(week))))
    return 2;
  const ends = lines.flatMap(({ text }) =>
    [REVIEWED, TESTED].flatMap((end) => listNumbers(end.exec(inDigits(text))?.[1] ?? '')),
  );
  if (told.length + ends.length > 0) return Math.max(...told, ...ends);
  // "Once a week for 2 weeks, then twice" goes on for as long.
  const first = Math.max(0, ...lines.map(countFirstWeeks));
  if (first > 0) return 2 * first;
  // "Programme for August"
  if (lines.some(({ role, text }) => role !== 'work' && OF_MONTH.test(text))) return WEEKS_OF_MONTH;
  // "March's plan for the month", and below it "in the last week 10% less"
  const hasLast = lines.some((line) => listTexts(line, 'week').some((week) => /last|[uú]ltima/i.test(week)));
  return hasLast && lines.some(({ text }) => MONTH.test(text)) ? WEEKS_OF_MONTH : undefined;
}
const OF_MONTH =
  /(?<!\p{L})(?:plan|program(?:me)?|programa|rutina|routine|workouts?|entrenamientos?)\s+(?:for|de|para)\s+(?:january|february|march|april|may|june|july|august|september|october|november|december|enero|febrero|marzo|abril|mayo|junio|julio|agosto|septiembre|octubre|noviembre|diciembre)(?!\p{L})/iu;
const MONTH = /(?<!\p{L})(?:month|mes)(?!\p{L})/iu;
const WEEKS_OF_MONTH = 4;

const HAS_SETS = /(?<!\d)\d{1,2}\s*[x×]\s*\d/;

/** What a person has to look at: lines that ask for something and changed nothing, and talk that looks like sets. */
function listUnread(lines: readonly PlanLine[], told: readonly Told[], rules: readonly PlanLine[]): string[] {
  const notes = told.flatMap((one) => (one.is === 'note' && one.isUnread ? one.text : []));
  const talk = lines.filter(({ role, text }) => role === 'talk' && HAS_SETS.test(text));
  return [...new Set([...notes, ...[...rules, ...talk].map(({ text }) => text.trim())])];
}
