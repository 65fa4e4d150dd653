/*
 * Times how long the editor takes to show one day of a program across all its 52 weeks.
 * writeProgram stores such a program for the seeded account before it signs in; timeOfOneDay opens
 * it by its address, then opens and leaves the day three times and keeps the best.
 */
import { buildProgramWeeks } from '@corvanta/shared/src/training/programs/editing/buildProgramWeeks';
import { randomUUID } from 'node:crypto';
import type { Page } from 'playwright-core';
import type { BenchJob } from '../../scripts/benchJob.ts';
import { findAccount } from '../../server/src/account/accounts.ts';
import { getLibrary } from '../../server/src/training/library/library.ts';
import { openWrittenPrograms } from '../../server/src/training/programs/writtenPrograms.ts';
import type { RunningServer } from '../../server/src/start.ts';
import { measureAs } from './measureAs.ts';

/**
 * Made once, as the stored program and the address that opens it must agree.
 */
const PROGRAM_ID = randomUUID();

/** A program of a year, written by the person who signs in. */
function writeProgram({ context }: RunningServer) {
  const author = findAccount(context, { column: 'user_name', value: 'fresh' });
  // The library's first program is the pattern: its own weeks are built out to 52, and it gets a
  // new id and author.
  const [program] = getLibrary().programs;
  if (!author || !program) throw new Error('There is nobody, or nothing, to write.');
  openWrittenPrograms(context).save(author.userId, {
    ...program,
    workoutProgramId: PROGRAM_ID,
    createdBy: author.userId,
    programWeeks: buildProgramWeeks({
      weeks: program.programWeeks,
      length: 52,
      deloadEvery: 4,
      stepsOf: () => ({}),
      createId: randomUUID,
    }),
  });
}

async function timeOfOneDay(app: Page) {
  await app.goto(new URL(`/edit-program/${PROGRAM_ID}`, app.url()).href);
  const open = app.getByText('All weeks', { exact: true }).last();
  const firstTarget = app.getByRole('button', { name: /^Edit .* in Week 1:/ }).first();
  let best = Infinity;
  // The first times also fetch the screen's code, and have it made ready.
  for (let time = 0; time < 3; time += 1) {
    best = Math.min(best, await open.evaluate(timeToShowTargets));
    await app.getByRole('button', { name: 'Go back' }).last().click();
    // Targets left in the document would end the next round's wait at once.
    await firstTarget.waitFor({ state: 'detached' });
  }
  return best;
}

/**
 * Playwright sends this function to the page as text, so it can use nothing from this module,
 * neither imports nor constants.
 */
async function timeToShowTargets(pressed: Element) {
  const start = performance.now();
  (pressed as HTMLElement).click();
  // Finds the same buttons as firstTarget, so the two must change together. The colon keeps Week
  // 10 and later out.
  while (!document.querySelector('[role=button][aria-label^="Edit "][aria-label*=" in Week 1:"]')) {
    await new Promise(requestAnimationFrame);
  }
  await new Promise(requestAnimationFrame); // the frame that it is drawn in has been handed over
  return performance.now() - start;
}

export const jobs: BenchJob[] = [
  {
    name: 'one day of a program across 52 weeks, in ms',
    atMost: 100,
    run: () => measureAs('fresh', timeOfOneDay, writeProgram),
  },
];
