import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { test } from './harness.ts';

const EXPORT = `Date,Name,Type,Quantity,Units,Calories
3/4/2024,Soup,Lunch,1,bowl,210
${toLocalYmd()},Porridge,Breakfast,250,grams,300
`;

async function choose(app: Page, name: string, text: string) {
  const chooser = app.waitForEvent('filechooser');
  await app.getByRole('button', { name: /^Choose a/ }).click();
  await (await chooser).setFiles({ name, mimeType: 'text/csv', buffer: Buffer.from(text) });
}

test("another app's diary arrives on the days that the person confirms, and only once", async ({
  signedIn: app,
  server,
}) => {
  await app.goto(`${server.url}/settings/nutrition`);
  await app.getByRole('button', { name: /^Import a food diary/ }).click();
  await choose(app, 'notes.csv', 'Nothing,to eat\n1,2');
  await app.getByText('Nothing we could read').waitFor();
  await app.getByRole('button', { name: 'OK' }).click();

  await choose(app, 'export.csv', EXPORT);
  const start = app.getByRole('button', { name: 'Import 2 entries' });
  expect(await start.isDisabled()).toBe(true);
  await app.getByRole('button', { name: /^The day comes first Apr 3, 2024/ }).click();
  await start.click();
  await app.getByText('2 entries from 2 days.').waitFor();
  const days = server.context.database
    .prepare("SELECT payload ->> 'entryDate' AS day FROM sync_rows WHERE table_name = 'diary_entries'")
    .all();
  expect(days.map(({ day }) => day)).toContain('2024-04-03');

  await app.getByRole('button', { name: 'Done' }).click();
  await app.getByRole('button', { name: /^Import a food diary/ }).click();
  await choose(app, 'export.csv', EXPORT);
  await app.getByRole('button', { name: /^The day comes first/ }).click();
  await start.click();
  await app.getByText('Nothing new').waitFor();

  await app.goto(server.url);
  await app.getByRole('tab', { name: 'Fuel', exact: true }).click();
  await app.getByText('Porridge', { exact: true }).waitFor();
});
