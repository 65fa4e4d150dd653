/*
 * Opens the settings page of a signed-in person and times the key presses in its search field.
 */
import type { Page } from 'playwright-core';
import type { BenchJob } from '../../scripts/benchJob.ts';
import type { RunningServer } from '../../server/src/start.ts';
import { measureApp } from './measureApp.ts';
import { openSignedIn } from '../openSignedIn.ts';
import { timeOfKeyPresses } from './timeOfKeyPresses.ts';

async function searchSettings(app: Page, server: RunningServer) {
  await openSignedIn(app, server);
  await app.goto(`${server.url}/settings`);
  await app.getByRole('textbox', { name: 'Search settings' }).click();
  // The text has 15 characters, so the result is the eighth smallest of 15 times, and one slow
  // press can't decide it.
  return timeOfKeyPresses(app, 'weight reminder');
}

export const jobs: BenchJob[] = [
  { name: 'a key press in the search of settings, in ms', atMost: 16, run: () => measureApp(searchSettings) },
];
