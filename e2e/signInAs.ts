import type { Page } from 'playwright-core';
import { keepSecret } from './keepSecret.ts';

export const SEED_PASSWORD = 'correct horse battery';

/** Signs one of the seeded people in. The page has the app's address. */
export async function signInAs(app: Page, userName: string) {
  const { origin } = new URL(app.url());
  await keepSecret(app, 'cv-walkthroughs', 'off'); // a tour would lie over what is looked at
  await app.goto(`${origin}/login`);
  await app.getByRole('textbox', { name: 'Email, phone, or username' }).fill(userName);
  await app.getByRole('textbox', { name: 'Password' }).fill(SEED_PASSWORD);
  await app.getByRole('button', { name: 'Sign in', exact: true }).click();
}
