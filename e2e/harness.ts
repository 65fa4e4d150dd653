import { execFileSync } from 'node:child_process';
import { createServer } from 'node:net';
import { join } from 'node:path';
import { type Browser, type BrowserContext, type Page, chromium } from 'playwright-core';
import { type RunningServer, start } from '../server/src/start.ts';
import { test as base, expect } from 'vitest';
import { root } from '../scripts/tools.ts';
import { openSignedIn } from './openSignedIn.ts';
import { keepUsedPhones, type UsedPhones } from './usedPhone.ts';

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

const LOOK = { viewport: PHONE, hasTouch: true, locale: 'en-US' };

/** A phone that keeps what it has in a folder, until it is opened there again. */
export const openPhone = (folder: string) =>
  chromium.launchPersistentContext(folder, { executablePath: browserPath(), ...LOOK });

type Browsers = {
  /** Shared by the tests of a worker, since a launch takes a second. */
  $worker: { browser: Browser };
};

type OnPhone = {
  $test: {
    /** A server of this test's own, with the built app. */
    server: RunningServer;
    /** A phone of this test's own, whose storage survives reloads. */
    phone: BrowserContext;
    /** The app on it, where "runa" has signed in. */
    signedIn: Page;
  };
};

const withBrowser = base.extend<Browsers>({
  browser: [
    async ({}, lend) => {
      const browser = await launchBrowser();
      await lend(browser);
      await browser.close();
    },
    { scope: 'worker' },
  ],
});

const openServer = (port?: number) =>
  start({
    page: process.env['PAGE'] ?? join(root, '.build/web-test'),
    moods: { noNews: true },
    ...(port && { port }),
  });

/**
 * A test of the running app on a phone that "runa" has used before: all code and records are there. Only the first start
 * shows what comes when, so its tests are `testNewPhone`. Both fail when the page throws, whatever else they saw.
 */
export const test = withBrowser.extend<OnPhone & { $worker: { port: number; usedPhones: UsedPhones } }>({
  port: [async ({}, lend) => lend(await findPort()), { scope: 'worker' }],
  usedPhones: [
    async ({}, lend) => {
      const phones = await keepUsedPhones(openPhone);
      await lend(phones);
      await phones.drop();
    },
    { scope: 'worker' },
  ],
  server: async ({ port }, lend) => {
    const server = await openServer(port);
    await lend(server);
    await server.close();
  },
  phone: async ({ usedPhones, server }, lend) => {
    const phone = await usedPhones.take(server);
    await lend(phone);
    await phone.close();
  },
  signedIn: async ({ phone, server }, lend) => {
    await lendPage(phone, lend, async (app) => {
      await app.goto(server.url);
      await app.getByRole('tab', { name: 'You' }).waitFor();
    });
  },
});

/** A test on a phone that is empty at the start, and a server that knows nobody. */
export const testNewPhone = withBrowser.extend<OnPhone & { $test: { app: Page } }>({
  server: async ({}, lend) => {
    const server = await openServer();
    await lend(server);
    await server.close();
  },
  phone: async ({ browser }, lend) => {
    const phone = await browser.newContext(LOOK);
    await lend(phone);
    await phone.close();
  },
  /** The app, opened at the sign-in. */
  app: async ({ phone, server }, lend) => {
    await lendPage(phone, lend, (app) => app.goto(`${server.url}/login`));
  },
  signedIn: async ({ phone, server }, lend) => {
    await lendPage(phone, lend, (app) => openSignedIn(app, server));
  },
});

/** A free port below those that the system gives to whoever asks for any. */
async function findPort(): Promise<number> {
  const port = 20_000 + Math.floor(12_000 * Math.random());
  const isFree = await new Promise<boolean>((resolve) => {
    const probe = createServer()
      .once('error', () => resolve(false))
      .listen(port, '127.0.0.1', () => probe.close(() => resolve(true)));
  });
  return isFree ? port : findPort();
}

async function lendPage(
  phone: BrowserContext,
  lend: (app: Page) => Promise<void>,
  open: (app: Page) => Promise<unknown>,
) {
  const thrown: Error[] = [];
  phone.on('weberror', (error) => thrown.push(error.error()));
  const [app = await phone.newPage()] = phone.pages();
  // A browser remembers only 250 requests by itself, and a first start makes more.
  await app.addInitScript(() => performance.setResourceTimingBufferSize(1000));
  await open(app);
  await lend(app);
  expect(thrown).toEqual([]);
}
