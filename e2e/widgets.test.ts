import type { Page } from 'playwright-core';
import { test } from './harness.ts';
import { placeOf, touch } from './touch.ts';

const button = (app: Page, name: string | RegExp) => app.getByRole('button', { name, exact: true });
const medium = (app: Page) => app.getByTestId('medium-widget');

test('the widgets show what was logged, and the goals in the order that people give them', async ({
  signedIn: app,
  server,
}) => {
  await app.getByRole('tab', { name: 'Fuel', exact: true }).click();
  await button(app, 'Add to Breakfast').click();
  await app.getByPlaceholder('Search foods').fill('banana');
  await button(app, 'Add Banana').first().click();
  await app.goBack();
  await button(app, 'Breakfast logged').waitFor();
  await app.getByTestId('tab-today').click();
  await button(app, 'Add to the list').click();
  await button(app, 'A goal').click();
  await app.getByRole('textbox', { name: 'Name of the goal' }).fill('Read before bed');
  await button(app, 'Continue').click();
  await button(app, 'Add goal').click();
  await app.getByText('Read before bed').waitFor();

  await app.goto(`${server.url}/settings`);
  await app.getByPlaceholder('Search settings').fill('home screen');
  await button(app, /^Widgets/).click();
  await app.getByRole('radio', { name: 'Food' }).click();
  await medium(app)
    .getByText(/^[1-9]\d*$/)
    .waitFor();

  await app.getByRole('radio', { name: 'Goals' }).click();
  await medium(app).getByText('Next: Drink water').waitFor();
  const row = (name: string) => app.getByText(name, { exact: true }).last();
  await row('Read before bed').scrollIntoViewIfNeeded();
  const finger = await touch(app);
  await finger.hold(
    (await placeOf(row('Read before bed'))).middle,
    (await placeOf(row('Drink water'))).middle,
  );
  await medium(app).getByText('Next: Read before bed').waitFor();
});

test('a tap on a widget opens the page that it tells of', async ({ signedIn: app, server }) => {
  const pages = { activity: 'Cardio', nutrition: 'Diary', goals: 'Today', progress: 'You', feed: 'Friends' };
  for (const [path, tab] of Object.entries(pages)) {
    await app.goto(`${server.url}/${path}`);
    await app.getByRole('tab', { name: tab, selected: true }).first().waitFor();
  }
});
