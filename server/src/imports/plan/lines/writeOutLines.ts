/*
 * Runs the lines of a plan through a fixed chain of passes until each says its own week and day.
 * Phases are settled first and lift days named, then each pass in the list takes what the one
 * before it returned. After that single lines are split into several, and a last pass goes over
 * the whole result. The order matters: partWorkouts gives up as soon as a line is a day, so it has
 * to run before partByOften, which turns heads into days. Likewise restInParts counts only work
 * lines, and withParts, which changes such roles, comes after it.
 */
import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import type { IsExercise } from '../../values/Reading.ts';
import { backToWeek } from './backToWeek.ts';
import { buildEffort } from './buildEffort.ts';
import { countUp } from './countUp.ts';
import { countWeeks } from './countWeeks.ts';
import { isFrame } from '../runs/frameSessions.ts';
import { writeOutDays } from '../heads.ts';
import { nameLiftDays } from './nameLiftDays.ts';
import { mendDays } from './mendDays.ts';
import { openMainLifts } from './openMainLifts.ts';
import { partByOften, partWorkouts } from './partWorkouts.ts';
import { nameFurther } from './nameFurther.ts';
import { nameNextWeeks } from './nameNextWeeks.ts';
import { nameWeeks } from './nameWeeks.ts';
import { noteLegends } from './noteLegends.ts';
import { partFrames } from './partFrames.ts';
import { partHeads, partRounds, shareDays } from './partHeads.ts';
import { partLastWeek } from './partLastWeek.ts';
import { partPhases } from './partPhases.ts';
import { partNumbers } from './partNumbers.ts';
import { partPairs } from './partPairs.ts';
import { withoutEnd } from '../readLength.ts';
import { readShares, repeatSets } from './repeatSets.ts';
import { restInParts } from './restInParts.ts';
import { settleLine } from './settleLine.ts';
import { PHASE } from '../telling/tellWeek.ts';
import { withParts } from './toPlanUnits.ts';
import type { PlanLine } from '../Told.ts';

/** What people leave out because it stands elsewhere. */
const WRITTEN_OUT: readonly ((lines: readonly PlanLine[]) => readonly PlanLine[])[] = [
  (lines) => lines.map(settleLine).flatMap(backToWeek),
  countWeeks,
  nameWeeks,
  nameNextWeeks,
  partPhases,
  mendDays,
  partWorkouts,
  partByOften,
  noteLegends,
  (lines) => lines.flatMap(buildEffort).map(withoutEnd).map(partNumbers),
  (lines) => lines.flatMap(partFrames),
  writeOutDays,
  countUp,
  readShares,
  openMainLifts,
  repeatSets,
  restInParts,
  shareDays,
  withParts,
];

const IS_OVER = /(?<!\p{L})(?:done|finished|completed?|over|terminad[ao]|acabad[ao]|hech[ao])(?!\p{L})/iu;

/** "Block 1 (4 weeks): squat 3x12" is no day, and "phase 1 done, nice work" no further phase. */
const toPhase = (line: PlanLine): PlanLine =>
  line.role === 'week' &&
  !hasTag(line, 'week', 'exercise') &&
  PHASE.test(line.text) &&
  IS_OVER.test(line.text)
    ? { ...line, role: 'talk', marks: [] }
    : withLength(line);

/**
 * "Block 1 (4 weeks)" becomes a week, because its first mark names a phase and the "often" mark
 * holds nothing but a number of weeks. "4 times a week" does not fit the pattern, so a day with
 * that stays a day.
 */
const withLength = (line: PlanLine): PlanLine =>
  line.role === 'day' &&
  PHASE.test(line.marks[0]?.text ?? '') &&
  listTexts(line, 'often').some((often) => /^\W*\d+\W*(?:we?e?ks?|semanas?)\W*$/i.test(often))
    ? { ...line, role: 'week' }
    : line;

/** The lines of a plan, each of which says one thing of one week and one day. */
export function writeOutLines(lines: readonly PlanLine[], isExercise: IsExercise): PlanLine[] {
  const named = nameLiftDays(lines.map(toPhase), isExercise);
  // Talk, titles and frames skip the splitting and stay whole. For other lines each step takes the
  // pieces of the one before, so one line can end as many, still in their order.
  const written = WRITTEN_OUT.reduce((held, writeOut) => writeOut(held), named).flatMap((line) =>
    line.role === 'talk' || line.role === 'title' || isFrame(line)
      ? line
      : partLastWeek(line)
          .flatMap(partHeads)
          .flatMap(partRounds)
          .flatMap((one) => partPairs(one, isExercise)),
  );
  return nameFurther(written);
}
