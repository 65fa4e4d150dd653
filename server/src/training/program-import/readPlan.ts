import type { CanonicalProgram } from '@corvanta/shared/src/training/program-import/CanonicalProgram';
import { hasTag } from './marks/MarkedLine.ts';
import { markPlan } from './marks/markPlan.ts';
import { findOnlyUnit } from './values/findOnlyUnit.ts';
import type { IsExercise, Reading } from './values/Reading.ts';
import { areInPounds } from './work/areInPounds.ts';
import { withoutPieces } from './work/entries.ts';
import { addDaily } from './plan/weeks/addDaily.ts';
import { capitalize } from './plan/program/capitalize.ts';
import { copySets } from './plan/weeks/copySets.ts';
import { composeWeeks } from './plan/weeks/composeWeeks.ts';
import { countWeeks } from './plan/weeks/countWeeks.ts';
import { type Fact, listWork, type PlanLine } from './plan/Fact.ts';
import { type Entry, isMeasured } from './plan/Entry.ts';
import { fillWeights, shareMaxes } from './plan/weeks/fillWeights.ts';
import { giveRests } from './plan/weeks/giveRests.ts';
import { settleGroups } from './plan/facts/groups.ts';
import { growLoads } from './plan/weeks/growLoads.ts';
import { keepNotes, listLost } from './plan/weeks/keepNotes.ts';
import { PERHAPS } from './plan/facts/Now.ts';
import { mendMarks } from './plan/lines/mendMarks.ts';
import { mendWeeks } from './plan/lines/weeks/mendWeeks.ts';
import { nameLifts } from './plan/weeks/nameLifts.ts';
import { placeSessions } from './plan/weeks/placeSessions.ts';
import { areApart } from './plan/weeks/readCalendar.ts';
import { withoutRests } from './plan/facts/readEntries.ts';
import { readFacts } from './plan/facts/readFacts.ts';
import { takeTurns } from './plan/weeks/takeTurns.ts';
import { writeWeek } from './plan/program/writeWeek.ts';

/** The program that a text means. Who reads it several times marks its lines once. */
export function readPlan(
  text: string,
  given: Reading,
  isExercise: IsExercise,
  marked: readonly PlanLine[] = markPlan(text),
): CanonicalProgram {
  const lines = mendWeeks(mendMarks(marked, isExercise));
  const reading = { ...given, ...readUnits(text, lines, given) };
  const { facts, titles } = readFacts(lines, { reading, isExercise });
  settleGroups(listWork(facts));
  const { length, isTold } = countWeeks(lines, facts, reading);
  const weeks = composeWeeks(facts, length, { titles: listSubjects(lines, facts, titles), isExercise });
  for (const week of weeks) takeTurns(week);
  placeSessions(weeks, facts, isTold, areApart(lines));
  addDaily(weeks, facts);
  for (const week of weeks) {
    copySets(week);
    fillWeights(week);
  }
  shareMaxes(weeks);
  growLoads(weeks, facts, isTold);
  giveRests(weeks, facts);
  for (const week of weeks) nameLifts(week);
  const { description, unread } = keepNotes(weeks, facts);
  const isSpanish = SPANISH.test(text);
  const programWeeks = weeks.map((week) => writeWeek(week, isSpanish));
  description.push(...listLost(lines, JSON.stringify([titles, programWeeks, description])));
  return {
    programTitle: capitalize(titles[0] ?? ''),
    programDescription: withoutPieces(description).join('\n') || null,
    programSlug: null,
    author: null,
    className: null,
    totalWeeks: programWeeks.length,
    totalDays: programWeeks.flatMap((week) => week.workoutProgramDays ?? []).length,
    programWeeks,
    unreadLines: unread,
  };
}

const SPANISH =
  /(?<!\p{L})(?:series|semana|lunes|martes|mi[eé]rcoles|jueves|viernes|descanso|repeticiones|sentadillas?|ejercicio|con|de|los|las)(?!\p{L})/iu;

const POOL = /(?<!\d)(\d\d)\s*-?\s*m(?:et\p{L}+)?\s+pool|(?:pool|piscina)\s+(?:is|de|es\s+de)\s+(\d\d)\s*m/iu;

/** In which units a text counts where it names none. */
const readUnits = (text: string, lines: readonly PlanLine[], { weightUnit }: Reading): Partial<Reading> => ({
  weightUnit: findOnlyUnit(text) ?? (areInPounds(lines) ? 'LB' : weightUnit),
  isInYards: /\d\s*(?:yds?|yards?)(?!\p{L})/iu.test(text) && !/\d\s*m(?:et\p{L}+)?(?!\p{L})/iu.test(text),
  poolMetres: Number(POOL.exec(text)?.[1] ?? POOL.exec(text)?.[2]) || undefined,
  isInMiles: /\b(?:miles|millas)\b|\d\s*mi\b/i.test(text) && !/\d\s*km\b/i.test(text),
});

const HELD = /(?<!\p{L})(?:plank|hold|hang|sit|stretch|carry|stand|bridge)s?(?!\p{L})/iu;

/** "40 min easy, or a swim" */
const OTHERWISE = /\s(?:or|o)\s(?:an?\s)?(?:swim|bike|ride|cycle|row|nadar|bici)\p{L}*$/iu;

/** All that tells what a plan is about: its titles, how it begins, and what is run, ridden or swum in it. */
function listSubjects(
  lines: readonly PlanLine[],
  facts: readonly Fact[],
  titles: readonly string[],
): readonly string[] {
  // "Mon: rows 3x8" and "Mon: rest or yoga" say nothing of how Tuesday's 5 km are done.
  const opening = lines
    .slice(0, 2)
    .filter(
      (line) =>
        line.role !== 'work' &&
        !(line.role === 'day' && hasTag(line, 'exercise')) &&
        !hasTag(line, 'reps') &&
        !PERHAPS.test(line.text),
    );
  // What is ridden or swum elsewhere tells how "200 m easy" is done.
  const moved = listWork(facts).filter(
    // "Plank 3x45 s" tells of no run, and "week 3: 3x12" of no planks.
    ({ sets, exerciseName }) => sets.some(isMeasured) && !HELD.test(exerciseName),
  );
  const isRun = ({ exerciseName }: Entry) => /^(?:run|jog)/i.test(exerciseName);
  return [
    ...titles,
    ...opening.map(({ text, marks }) => withoutRests(text, marks)),
    // How far somebody runs on Mondays isn't how long the race is.
    ...moved.filter(isRun).map(({ exerciseName }) => exerciseName),
    ...moved
      .filter((entry) => !isRun(entry))
      .map(({ called }) =>
        called.replace(OTHERWISE, '').replaceAll(/(?<!\p{L})\d+(?!\d|\s*w(?!\p{L}))/giu, ''),
      ),
  ];
}
