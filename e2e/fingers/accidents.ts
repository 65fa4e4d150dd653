import type { BrowserContext, Page } from 'playwright-core';
import type { Fingers, Hands } from './recording.ts';

/** A change may wait a second to be saved; the rest is for a busy machine. */
const SAVED_AFTER_MS = 3000;

/** Comes and goes while people record. */
export const network: Fingers[string] = {
  weight: 6,
  move: ({ phone, chance }) => reachServer(phone, chance.happens(0.5)),
};

/** What takes the screen away, whatever is recorded. It must come back with the same on it. */
export const accidents: Fingers = {
  reload: {
    weight: 6,
    move: ({ app }) => app.reload(),
  },
  crash: { weight: 2, move: crash },
  endBrowser: { weight: 2, move: endBrowser },
  otherTab: {
    weight: 4,
    move: ({ app }) => app.getByRole('tab', { name: 'Today', exact: true }).click(),
  },
};

/** The app's own files stay within reach, as on a phone. */
export async function reachServer(phone: BrowserContext, isReachable: boolean) {
  await phone.unroute('**/api/**');
  if (!isReachable) await phone.route('**/api/**', (route) => route.abort());
}

/** The app sends what waits when it is online again, and not only after its next pause. */
export async function comeBackOnline(phone: BrowserContext) {
  await reachServer(phone, true);
  await phone.setOffline(true);
  await phone.setOffline(false);
}

/** As when the phone's system ends the app: nothing more runs in it. */
async function crash(hands: Hands) {
  const { phone, app, server } = hands;
  await app.waitForTimeout(SAVED_AFTER_MS);
  const session = await phone.newCDPSession(app);
  const crashed = app.waitForEvent('crash');
  session.send('Page.crash').catch(() => {}); // nobody is left to answer
  await crashed;
  await app.close();
  hands.app = await newApp(phone);
  await hands.app.goto(server.url);
}

async function endBrowser(hands: Hands) {
  await hands.app.waitForTimeout(SAVED_AFTER_MS);
  await hands.phone.close();
  hands.phone = await hands.openPhone();
  hands.app = await newApp(hands.phone);
  await hands.app.goto(hands.server.url);
}

export async function newApp(phone: BrowserContext): Promise<Page> {
  const app = await phone.newPage();
  // A browser takes a while to notice that the last tab has died.
  await app.addLocatorHandler(app.getByText('Corvanta is open in another tab'), () =>
    app.getByRole('button', { name: 'Try again' }).click(),
  );
  return app;
}
