/*
 * Times a first visit over a slow line: until there is text, until the greeting can be pressed,
 * and from signing in to the first set. Each job goes through visit, which starts a server and an
 * empty browser, slows the line and then hands the page to the job. What a job does inside timeOf
 * counts; starting, seeding and anything before it does not.
 */
import type { Page } from 'playwright-core';
import type { BenchJob } from '../../scripts/benchJob.ts';
import { seedAccounts } from '../../server/src/seeds/seedAccounts.ts';
import { start } from '../../server/src/start.ts';
import { launchBrowser } from '../harness.ts';

const PASSWORD = 'correct horse battery';

/** A train between two towns: 400 kbit a second. */
const SLOW_LINE = { offline: false, latency: 400, downloadThroughput: 50_000, uploadThroughput: 50_000 };

/** On a slow line, with a phone that has nothing of the app yet. */
async function visit(measure: (app: Page, url: string) => Promise<number>) {
  const { PAGE } = process.env;
  const server = await start(PAGE ? { page: PAGE } : {});
  await seedAccounts(server.context, PASSWORD);
  const browser = await launchBrowser();
  const app = await browser.newPage({ viewport: { width: 390, height: 844 }, locale: 'en-US' });
  const devtools = await app.context().newCDPSession(app);
  // Sent before the first navigation, so that the document and its scripts already come at this
  // speed. DevTools counts in bytes: 50,000 a second times 8 makes 400,000 bits.
  await devtools.send('Network.emulateNetworkConditions', SLOW_LINE);
  const figure = await measure(app, server.url);
  await Promise.all([browser.close(), server.close()]);
  return figure;
}

async function timeOf(work: () => Promise<unknown>) {
  const started = performance.now();
  await work();
  return performance.now() - started;
}

export const jobs: BenchJob[] = [
  {
    name: 'something to read on a first visit by a slow line, in ms',
    atMost: 2000,
    run: () =>
      visit((app, url) =>
        timeOf(async () => {
          // Returns as soon as the response has begun, so the waiting is left to the next line.
          await app.goto(url, { waitUntil: 'commit' });
          // An empty or blank body gives an empty string, which is falsy, and the wait goes on.
          await app.waitForFunction(() => document.body?.innerText.trim());
        }),
      ),
  },
  {
    name: 'the greeting, ready to be pressed, on a first visit by a slow line, in ms',
    atMost: 6000,
    run: () =>
      visit((app, url) =>
        timeOf(async () => {
          await app.goto(url, { waitUntil: 'commit' });
          // A trial waits until the button is visible, still and enabled, but does not press it.
          await app.getByRole('button', { name: 'Get started' }).click({ trial: true });
        }),
      ),
  },
  {
    name: 'from signing in to the first set by a slow line, in ms',
    atMost: 25_000,
    run: () =>
      visit(async (app, url) => {
        const button = (name: string) => app.getByRole('button', { name, exact: true }).first();
        app.setDefaultTimeout(90_000);
        await app.goto(`${url}/login`, { waitUntil: 'commit' });
        await app.getByRole('textbox', { name: 'Email, phone, or username' }).fill('fresh');
        await app.getByRole('textbox', { name: 'Password' }).fill(PASSWORD);
        // The login page is loaded and filled in by now, so the clock covers the sign-in and what
        // follows.
        return timeOf(async () => {
          await button('Sign in').click();
          await app.getByRole('tab', { name: 'Train', exact: true }).click();
          await button('Start Full Body').click();
          await button('Log set 1').waitFor();
        });
      }),
  },
];
