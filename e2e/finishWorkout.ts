import type { Page } from 'playwright-core';

/** Ends the open workout, and goes back from what it came to. */
export async function finishWorkout(app: Page) {
  await app.getByRole('button', { name: 'Finish', exact: true }).click();
  await app.getByRole('dialog').getByRole('button', { name: 'Finish' }).click();
  await app.getByRole('button', { name: 'Continue', exact: true }).waitFor();
  await app.goBack();
}
