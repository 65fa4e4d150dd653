import type { Page } from 'playwright-core';

/** Starts the workout that everybody has, and logs its first set, which has to be told its weight the first time. */
export async function trainOneSet(app: Page, ...keys: string[]) {
  const button = (name: string) => app.getByRole('button', { name, exact: true });
  await button('Start Full Body').click();
  await button('Log set 1').click();
  for (const key of keys) await button(key).click();
  await app.getByRole('checkbox', { name: 'Done, Set 1', checked: true }).first().waitFor();
}
