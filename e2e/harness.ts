import { execFileSync } from 'node:child_process';
import { join } from 'node:path';
import { type Browser, type BrowserContext, type Page, chromium } from 'playwright-core';
import { type RunningServer, start } from '../server/src/start.ts';
import { test as base, expect } from 'vitest';
import { root } from '../scripts/tools.ts';
import { openSignedIn } from './openSignedIn.ts';

export const PHONE = { width: 390, height: 844 };

const browserPath = () =>
  process.env['CHROMIUM'] ??
  execFileSync(
    'sh',
    ['-c', 'command -v chromium || command -v chromium-browser || command -v google-chrome'],
    {
      encoding: 'utf8',
    },
  ).trim();

export const launchBrowser = (args: string[] = []) =>
  chromium.launch({ executablePath: browserPath(), args });

type Fixtures = {
  /** Shared by the tests of a worker, since a launch takes a second. */
  $worker: { browser: Browser };
  $test: {
    /** A server of this test's own, with an empty database and the built app. */
    server: RunningServer;
    /** A phone of this test's own: its storage is empty at the start and survives reloads. */
    phone: BrowserContext;
    /** The app, opened at its start screen. */
    app: Page;
    /** The app after signing in as "runa". */
    signedIn: Page;
  };
};

/** A test of the running app. It fails when the page throws, whatever else it saw. */
export const test = base.extend<Fixtures>({
  browser: [
    async ({}, lend) => {
      const browser = await launchBrowser();
      await lend(browser);
      await browser.close();
    },
    { scope: 'worker' },
  ],
  server: async ({}, lend) => {
    const server = await start({ page: process.env['PAGE'] ?? join(root, '.build/web-test') });
    await lend(server);
    await server.close();
  },
  phone: async ({ browser }, lend) => {
    const phone = await browser.newContext({ viewport: PHONE, hasTouch: true, locale: 'en-US' });
    await lend(phone);
    await phone.close();
  },
  app: async ({ phone, server }, lend) => {
    await lendPage(phone, lend, (app) => app.goto(server.url));
  },
  signedIn: async ({ phone, server }, lend) => {
    await lendPage(phone, lend, (app) => openSignedIn(app, server));
  },
});

async function lendPage(
  phone: BrowserContext,
  lend: (app: Page) => Promise<void>,
  open: (app: Page) => Promise<unknown>,
) {
  const thrown: Error[] = [];
  phone.on('weberror', (error) => thrown.push(error.error()));
  const app = await phone.newPage();
  await open(app);
  await lend(app);
  expect(thrown).toEqual([]);
}
