/*
 * Times key presses in the exercise search of a newly started, empty workout. The page and server
 * come from measureApp, and timeOfKeyPresses turns the typing of one phrase into the figure that
 * is held against the limit.
 */
import type { Page } from 'playwright-core';
import type { BenchJob } from '../../scripts/benchJob.ts';
import type { RunningServer } from '../../server/src/start.ts';
import { measureApp } from './measureApp.ts';
import { openSignedIn } from '../openSignedIn.ts';
import { timeOfKeyPresses } from './timeOfKeyPresses.ts';

async function searchPicker(app: Page, server: RunningServer) {
  await openSignedIn(app, server);
  await app.getByRole('tab', { name: 'Train', exact: true }).click();
  await app.getByRole('button', { name: 'Start an empty workout' }).last().click();
  // The list has to stand before typing starts, or its loading would count as slow keys.
  await app.getByRole('checkbox', { name: 'Barbell Squat' }).first().waitFor();
  await app.getByRole('textbox', { name: 'Search exercises' }).click();
  return timeOfKeyPresses(app, 'bench press');
}

export const jobs: BenchJob[] = [
  { name: 'a key press in the exercise picker, in ms', atMost: 8, run: () => measureApp(searchPicker) },
];
