/*
 * Times single key presses in a form of 30 text questions, once for the client who answers it and
 * once for the coach who writes it. Both jobs take the same path: openWithForm signs in and stores
 * the form on the server, the page that shows it is loaded by its address, and typeInFirstField
 * types and returns the result. The form has to be stored before that page is loaded.
 */
import type { Page } from 'playwright-core';
import type { BenchJob } from '../../scripts/benchJob.ts';
import { openCoaching } from '../../server/src/coaching/openCoaching.ts';
import { openFormStore } from '../../server/src/coaching/formStore.ts';
import { inTransaction } from '../../server/src/database/inTransaction.ts';
import type { RunningServer } from '../../server/src/start.ts';
import { signedIn } from '../../server/src/testing/signedIn.ts';
import { findRuna } from '../findRuna.ts';
import { measureApp } from './measureApp.ts';
import { openSignedIn } from '../openSignedIn.ts';
import { timeOfKeyPresses } from './timeOfKeyPresses.ts';

/**
 * place counts from 0, so the first block has the id "question-0" but the label "Question 1",
 * which the client's job looks for.
 */
const BLOCKS = Array.from({ length: 30 }, (_none, place) => ({
  id: `question-${place}`,
  kind: 'TEXT',
  label: `Question ${place + 1}`,
  helpText: null,
  required: false,
  options: [],
}));

/** Signs somebody in who has written a long questionnaire, or got one from their coach. */
async function openWithForm(app: Page, server: RunningServer, side: 'coach' | 'client') {
  await openSignedIn(app, server);
  const { userId } = findRuna(server);
  const other = signedIn(server, 'mia').userId;
  // The person from findRuna takes the side under test and mia the other: for 'client', coachId is
  // mia's id.
  const [coachId, clientId] = side === 'coach' ? [userId, other] : [other, userId];
  inTransaction(server.context, () => {
    const { relationships, accept } = openCoaching(server.context);
    relationships.saveCoach(coachId, 'cara', 'Cara');
    const about = { name: 'Everything', description: null, isOnboarding: true, blocks: BLOCKS };
    openFormStore(server.context).saveTemplate({
      ...about,
      id: 'long',
      coachId,
      version: 1,
      archivedAt: null,
    });
    accept(relationships.ask(coachId, clientId));
  });
}

/**
 * Hidden matches are passed over, and of several visible ones the last in the document is pressed.
 */
const press = (app: Page, name: string | RegExp) =>
  app.getByRole('button', { name }).locator('visible=true').last().click();

async function typeInFirstField(app: Page, name: string) {
  // Without exact, "Question 1" would also match "Question 10" to "Question 19".
  await app.getByRole('textbox', { name, exact: true }).click();
  await app.waitForTimeout(1000); // the sheet stands still
  // These 16 characters give 16 times, and the ninth smallest is returned.
  return timeOfKeyPresses(app, 'everything hurts');
}

export const jobs: BenchJob[] = [
  {
    name: 'key press while answering 30 questions, in ms',
    atMost: 16,
    run: () =>
      measureApp(async (app, server) => {
        await openWithForm(app, server, 'client');
        await app.goto(`${server.url}/my-coach`);
        await press(app, /^Everything/);
        return typeInFirstField(app, 'Question 1');
      }),
  },
  {
    name: 'key press while writing 30 questions, in ms',
    atMost: 16,
    run: () =>
      measureApp(async (app, server) => {
        await openWithForm(app, server, 'coach');
        await app.goto(`${server.url}/hub/coaches/setup`);
        await press(app, 'Edit form: Everything');
        await press(app, '1. Question 1');
        return typeInFirstField(app, 'Question');
      }),
  },
];
