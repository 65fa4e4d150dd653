import type { Page } from 'playwright-core';

/** Holds a button until it has taken the press for meant. */
export async function hold(app: Page, name: string) {
  const button = app.getByRole('button', { name });
  await button.hover();
  await app.mouse.down();
  await button.waitFor({ state: 'detached' });
  await app.mouse.up();
}
