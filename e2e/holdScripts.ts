import type { BrowserContext } from 'playwright-core';

/** Keeps the app's scripts away from a phone, as a slow line does, until the returned function is called. */
export async function holdScripts(phone: BrowserContext) {
  let arrive = () => {};
  const arrival = new Promise<void>((resolve) => (arrive = resolve));
  await phone.route('**/*.js', async (request) => {
    await arrival;
    await request.continue();
  });
  return arrive;
}
