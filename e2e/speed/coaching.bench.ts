import type { Page } from 'playwright-core';
import type { BenchJob } from '../../scripts/benchJob.ts';
import { openCoaching } from '../../server/src/coaching/openCoaching.ts';
import { inTransaction } from '../../server/src/database/inTransaction.ts';
import type { RunningServer } from '../../server/src/start.ts';
import { signedIn } from '../../server/src/testing/signedIn.ts';
import { findRuna } from '../findRuna.ts';
import { measureApp } from './measureApp.ts';
import { openSignedIn } from '../openSignedIn.ts';
import { timeOfKeyPresses } from './timeOfKeyPresses.ts';
import { timeToShow } from './timeToShow.ts';

const CLIENTS = 200;
/** Who came last stands first. */
const FIRST = `person${99 + CLIENTS}`;

/** Opens the library of somebody who coaches many people and has seen them before. */
async function openLibrary(app: Page, server: RunningServer) {
  await openSignedIn(app, server);
  const { userId } = findRuna(server);
  const { relationships, accept } = openCoaching(server.context);
  const people = Array.from({ length: CLIENTS }, (_none, place) => signedIn(server, `person${100 + place}`));
  inTransaction(server.context, () => {
    relationships.saveCoach(userId, 'runa', 'Runa');
    for (const person of people) accept(relationships.ask(userId, person.userId));
  });
  await app.goto(`${server.url}/hub/coaches`);
  await app.getByText(FIRST, { exact: true }).first().waitFor();
  await app.waitForTimeout(3000); // everything is fetched and kept
  await app.goto(`${server.url}/hub/coaches/library`);
  await app.waitForTimeout(3000);
}

export const jobs: BenchJob[] = [
  {
    name: '200 clients show, in ms',
    atMost: 300,
    run: () =>
      measureApp(async (app, server) => {
        await openLibrary(app, server);
        return timeToShow(app.getByRole('tab', { name: 'Clients' }), FIRST);
      }),
  },
  {
    name: 'key press in the search among 200 clients, in ms',
    atMost: 16,
    run: () =>
      measureApp(async (app, server) => {
        await openLibrary(app, server);
        await app.getByRole('tab', { name: 'Clients' }).click();
        await app.getByRole('textbox').locator('visible=true').first().click();
        return timeOfKeyPresses(app, 'person1');
      }),
  },
];
