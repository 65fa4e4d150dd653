/*
 * Sends the plan's lines through a fixed chain of passes, each working on what the one before
 * returned. The nested calls hand on the whole list, while the flatMap passes at the end take
 * single lines and can make several out of one.
 */
import { mendAmounts } from './amounts/mendAmounts.ts';
import { mendLoads } from './amounts/mendLoads.ts';
import { mendMaxes } from './amounts/mendMaxes.ts';
import { mendNumbers } from './amounts/mendNumbers.ts';
import { openNumbered } from './amounts/openNumbered.ts';
import { settleAmounts } from './amounts/settleAmounts.ts';
import { nameLiftDays } from './days/nameLiftDays.ts';
import { mendLines } from './mendLines.ts';
import { mendNames } from './names/mendNames.ts';
import { partAdvice, partPause, partPerhaps } from './partSentences.ts';
import { partTurns } from './turns/partTurns.ts';
import type { PlanLine } from '../Fact.ts';
import type { Context } from '../facts/readEntries.ts';

/** Settles what the words of each line mean beside those around it, before any of them is read. */
export function settleLines(lines: readonly PlanLine[], context: Context): PlanLine[] {
  // Runs from the inside out, mendNumbers first. `all` is what mendLines returned, so partTurns
  // sees the next line before it is parted.
  return mendLines(
    mendNames(
      settleAmounts(
        mendAmounts(mendLoads(mendMaxes(openNumbered(lines.map(mendNumbers).map(nameLiftDays))))),
      ),
      context.isExercise,
    ),
    context.reading,
  )
    .flatMap((line, index, all) => partTurns(line, all[index + 1]))
    .flatMap(partAdvice)
    .flatMap(partPerhaps)
    .flatMap(partPause);
}
