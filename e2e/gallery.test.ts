import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { test } from './harness.ts';
import { openGallery } from './openHiddenMenu.ts';

const closeDemo = (app: Page) =>
  app
    .getByRole('button', { name: /^Close/ })
    .last()
    .click();

test(
  'a design for listening keeps its session to itself',
  { timeout: 120_000 },
  async ({ signedIn: app }) => {
    await openGallery(app);
    await app.getByRole('tab', { name: 'Voice' }).click();
    expect(await app.getByText('Goal shaping').isVisible()).toBe(false);
    await app.getByText('Ledger', { exact: true }).click();
    await app.getByRole('button', { name: 'Start voice' }).click();
    await app.getByRole('button', { name: /^Undo Bench press/ }).click();
    await app.getByText('0 logged').waitFor();

    await app.getByRole('tab', { name: 'Food' }).click();
    await app.getByRole('button', { name: 'Start voice' }).click();
    await app.getByRole('button', { name: /^Undo Boiled eggs/ }).waitFor();
    await app.getByText('Log 3 foods').waitFor();
    expect(await app.getByRole('button', { name: /Bench press/ }).count()).toBe(0);
    await app.getByRole('button', { name: 'Stop voice' }).first().click();
    await app.getByText('1 logged').waitFor({ state: 'detached' });
    await closeDemo(app);
    await app.getByText('Strung dock').waitFor();
  },
);

test(
  'people sign, follow and come back, and nothing comes of it',
  { timeout: 120_000 },
  async ({ signedIn: app }) => {
    const changes: string[] = [];
    app.on('request', (request) => {
      if (request.method() !== 'GET') changes.push(new URL(request.url()).pathname);
    });
    await openGallery(app);

    await app.getByText('Reminder priming').click();
    await app.getByRole('button', { name: 'Turn on my reminder' }).click();
    await app.getByRole('button', { name: 'Allow', exact: true }).click();
    await app.getByText(/^Monday and Thursday at 6:00 PM\. That is the only push/).waitFor();
    await closeDemo(app);

    await app.getByText('Friends already here').click();
    await app.getByRole('button', { name: 'Follow Mia Torres' }).click();
    await app.getByRole('button', { name: 'Unfollow Mia Torres' }).waitFor();
    await closeDemo(app);

    const pact = app.getByText('Commitment pact');
    await pact.scrollIntoViewIfNeeded();
    const place = await pact.boundingBox();
    await pact.click();
    await app.getByRole('button', { name: 'Now sign it' }).click();
    const promise = app.getByRole('button', { name: 'I promise' });
    expect(await promise.isDisabled()).toBe(true);
    const pad = await app.getByRole('img', { name: 'Sign here' }).boundingBox();
    if (!pad) throw new Error('There is nothing to sign on.');
    await app.mouse.move(pad.x + 40, pad.y + 60);
    await app.mouse.down();
    await app.mouse.move(pad.x + 120, pad.y + 90, { steps: 8 });
    await app.mouse.up();
    await promise.click();
    await app.getByRole('button', { name: 'Done' }).click();
    await expect.poll(() => pact.boundingBox()).toEqual(place);

    await app.getByText('Comeback offer').click();
    await app.getByRole('button', { name: 'That I can do' }).click();
    await app.getByLabel('Skip celebration').click();
    await app.getByText(/^Welcome back\. In this example/).waitFor();
    expect(changes.filter((path) => /follow|workout|remind|goal|program/i.test(path))).toEqual([]);
  },
);
