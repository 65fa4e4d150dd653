import type { Page } from 'playwright-core';

/** Fingers pick exercises without the network, too, and a device has none until their catalogue has arrived. */
export async function waitForExercises(app: Page, url: string) {
  await app.goto(`${url}/dududaru`);
  await app.getByText('Ab Wheel Rollout').waitFor();
  await app.goto(url);
}
