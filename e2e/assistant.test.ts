import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { findBarriers } from './findBarriers.ts';
import { test } from './harness.ts';

const ask = async (page: Page, text: string) => {
  await page.getByRole('textbox', { name: 'Message' }).fill(text);
  await page.getByRole('button', { name: 'Send', exact: true }).click();
};
const openZiv = async (page: Page) => {
  await page
    .getByRole('button', { name: /^Messages/ })
    .first()
    .click();
  await page.getByText('Ziv', { exact: true }).first().click();
};

test('Ziv logs a meal into the diary, and after a restart it can not be logged again', async ({
  server,
  signedIn: app,
}) => {
  server.moods.assistant = { delay: 0 };
  await openZiv(app);
  await app.getByText('Tell Ziv what you ate').click();
  await ask(app, 'Two eggs and toast for lunch');
  await app.getByRole('link', { name: 'Open Lunch in the diary' }).waitFor();
  expect(await findBarriers(app)).toEqual([]);

  // A question with answers to press is answered once.
  await ask(app, 'What should I train today?');
  await app.getByRole('button', { name: /^Today's workout/ }).click();
  await app.getByText('It waits in Train. Have a good one!').last().waitFor();
  await app.reload();
  await openZiv(app);
  await app.getByText("I'll do today's workout.").last().waitFor();
  expect(await app.getByRole('button', { name: /^Today's workout/ }).isEnabled()).toBe(false);

  await app.getByRole('link', { name: 'Open Lunch in the diary' }).first().click();
  await app.getByText('Toast').filter({ visible: true }).first().waitFor();
});

test('an answer that never comes can be asked for again', async ({ server, signedIn: app }) => {
  server.moods.assistant = { delay: 0, does: 'nothing' };
  await openZiv(app);
  await app.clock.install();
  const isAsked = app.waitForResponse(
    (answer) => answer.request().method() === 'POST' && answer.url().endsWith('/messages'),
  );
  await ask(app, 'How has my training been going lately?');
  await isAsked;
  await app.getByText('Ziv is thinking…').waitFor();
  await app.clock.runFor(30_000);
  server.moods.assistant = { delay: 0, does: 'answer in silence' };
  await app.getByRole('button', { name: 'Try again' }).click();
  await app.clock.runFor(10_000);
  await app
    .getByText(/no finished workout/)
    .last()
    .waitFor();
  expect(await app.getByText('How has my training been going lately?').count()).toBe(1);
});
