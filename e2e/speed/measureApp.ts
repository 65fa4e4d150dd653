import type { Page } from 'playwright-core';
import { type RunningServer, start } from '../../server/src/start.ts';
import { launchBrowser } from '../harness.ts';

const { PAGE } = process.env;

/** As many times slower a cheap phone's processor is than this machine's. */
const CHEAP_PHONE = 6;

export async function slowDownToCheapPhone(app: Page) {
  const devtools = await app.context().newCDPSession(app);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: CHEAP_PHONE });
}

/** Measures one value in the built app, with a server and a browser of its own. The page has the app's address. */
export async function measureApp(
  measure: (app: Page, server: RunningServer) => Promise<number>,
  prepare: (server: RunningServer) => unknown = () => {},
): Promise<number> {
  // What's new would lie over the app.
  const server = await start({ moods: { noNews: true }, ...(PAGE && { page: PAGE }) });
  await prepare(server);
  const browser = await launchBrowser();
  const app = await browser.newPage({ viewport: { width: 390, height: 844 } });
  // The app itself stays closed: left in the middle of its start, it would hold the database for whoever signs in.
  await app.goto(`${server.url}/api/health`);
  try {
    return await measure(app, server);
  } catch (failure) {
    const shown = await app.locator('body').innerText();
    throw new Error(`At ${app.url()} the page showed: ${shown.slice(0, 500)}`, { cause: failure });
  } finally {
    await Promise.all([browser.close(), server.close()]);
  }
}
