import type { Page } from 'playwright-core';
import type { RunningServer } from '../server/src/start.ts';

/** Makes an account as a person would. */
export async function signUp(app: Page, server: RunningServer, userName: string) {
  const fill = (label: string, text: string) => app.getByRole('textbox', { name: label }).fill(text);
  const press = (name: string) => app.getByRole('button', { name, exact: true }).click();
  await app.getByRole('link', { name: 'Create an account' }).click();
  await fill('Handle', userName);
  await fill('Email', `${userName}@example.com`);
  await fill('Password', 'correct horse battery');
  await press('Create account');
  await app.getByRole('textbox', { name: 'Code' }).waitFor();
  const code = server.context.database.prepare('SELECT code FROM outbox ORDER BY id DESC').get()?.code;
  await fill('Code', String(code));
  await app.getByRole('textbox', { name: 'Code' }).waitFor({ state: 'hidden' });
}
