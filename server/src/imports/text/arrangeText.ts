/*
 * Chains the passes that turn raw text into ordered lines. Tables are written out while the text
 * is still whole, and each later pass takes the lines the one before it returned, so nested calls
 * run from the inside out.
 */
import { announceDays, splitSentences, writeNumbering } from '../lines/planLines.ts';
import { doInTurn } from './doInTurn.ts';
import { gatherRests } from './gatherRests.ts';
import { joinDetails } from './joinDetails.ts';
import { joinNumbered } from './joinNumbered.ts';
import { nestWeeks } from './nestWeeks.ts';
import { numberWeeks } from './numberWeeks.ts';
import { namePartsBelowTotal } from './partsBelowTotal.ts';
import { joinSameWeeks, partWeeks } from './partWeeks.ts';
import { arrangeSchedule } from './schedules.ts';
import { roundsOfDays } from './roundsOfDays.ts';
import { tellWhen } from './tellWhen.ts';
import { partWeeksBehindLifts } from './weeksBehindLifts.ts';
import { writeToldMove } from './toldMoves.ts';
import { writeDeloads } from './writeDeloads.ts';
import { writeOutTables } from './writeOutTables.ts';

/** The text as lines that say one thing each, in the order of its weeks and days. */
export function arrangeText(text: string): readonly string[] {
  const lines = writeNumbering(writeOutTables(text).split('\n'));
  const written = nestWeeks(joinNumbered(joinDetails(namePartsBelowTotal(lines))));
  // `gatherRests` knows a count of rounds only when it fills its line, and looks for rests in the
  // lines next to it, so sentences have to be split first.
  const sentences = gatherRests(written.flatMap(numberWeeks).map(writeToldMove).flatMap(splitSentences));
  const said = roundsOfDays(tellWhen(joinSameWeeks(sentences)).flatMap(partWeeks));
  return doInTurn(partWeeksBehindLifts(announceDays(arrangeSchedule(writeDeloads(said)))));
}
