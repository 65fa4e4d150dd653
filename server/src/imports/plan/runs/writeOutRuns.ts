/*
 * Sends the lines of a plan through a fixed chain of rewriting steps, each working on what the one
 * before it returned.
 */
import type { PlanLine } from '../Told.ts';
import { addRepeats } from './addRepeats.ts';
import { joinSessions } from './joinSessions.ts';
import { nameSwims } from './nameSwims.ts';
import { runBare } from './runBare.ts';
import { writeOutAgain } from './writeOutAgain.ts';
import { writeOutChoices } from './writeOutChoices.ts';
import { writeOutSections } from './writeOutSections.ts';
import { writeOutWalks } from './writeOutWalks.ts';

/**
 * The order counts: writeOutWalks gives numbered rows below a "Week |" head the role 'week', by
 * which writeOutSections later finds the weeks it joins.
 */
const WRITTEN_OUT: readonly ((lines: readonly PlanLine[]) => readonly PlanLine[])[] = [
  nameSwims,
  runBare,
  writeOutWalks,
  writeOutChoices,
  joinSessions,
  writeOutSections,
  writeOutAgain,
  addRepeats,
];

/** What plans of runs, rides and swims leave out because it stands elsewhere. */
export const writeOutRuns = (lines: readonly PlanLine[]): readonly PlanLine[] =>
  WRITTEN_OUT.reduce((held, writeOut) => writeOut(held), lines);
