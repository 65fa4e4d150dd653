import { join } from 'node:path';
import { expect } from 'vitest';
import { root } from '../scripts/tools.ts';
import { signedIn as signIn } from '../server/src/testing/signedIn.ts';
import { findRuna } from './findRuna.ts';
import { PHONE, test } from './harness.ts';
import { keepSecret } from './keepSecret.ts';

test('somebody shows who they are, and a friend reads their page and copies their code', async ({
  signedIn: app,
  server,
  browser,
}) => {
  const press = (name: string) => app.getByRole('button', { name, exact: true }).last().click();
  await app.getByRole('tab', { name: 'You' }).click();
  const { creatorProfileId } = findRuna(server); // her handle changes
  await press('Edit profile');
  await app.getByLabel('Name', { exact: true }).fill('Runa Berg');
  await app.getByLabel('Handle').fill('runa berg!');
  await app.getByLabel('About you', { exact: true }).fill('Up before the birds.');
  const choosing = app.waitForEvent('filechooser');
  await press('Choose a picture');
  await (await choosing).setFiles(join(root, 'content/media/bodies/front-1.jpg'));

  // Leaving now would lose it, also by a reload.
  const asked = app.waitForEvent('dialog');
  await app.evaluate(() => void setTimeout(() => location.reload()));
  await (await asked).dismiss();
  await press('Go back');
  await app.getByText('Discard Changes?').waitFor();
  await press('Cancel');
  await press('Save');
  await app.getByText('@runaberg').waitFor();
  await app.getByText('Up before the birds.').waitFor();

  await press('Edit profile');
  await app.getByRole('button', { name: /^Links and pages/ }).click();
  await press('Add a link');
  await app.getByLabel('Title').fill('My shop');
  await press('Done');
  await app.getByText('A title and URL are required.').waitFor();
  await press('OK');
  await app.getByLabel('Address').fill('example.com/runa');
  await app.getByLabel('Discount code').fill('RUNA10');
  await press('Done');

  await press('Write a page');
  await app.getByLabel('Title').fill('My mornings');
  const text = app.getByRole('textbox', { name: 'Text of the page' });
  await text.click();
  await press('Heading');
  await text.pressSequentially('Before six');
  await text.press('Enter');
  await text.pressSequentially('Two easy sets.');
  await press('Done');
  await app.getByRole('switch', { name: 'Show them on your profile' }).click();
  await press('More for My mornings');
  await app.getByText('Earlier').click();
  await press('Save');
  await app.getByRole('heading', { name: 'Edit profile' }).waitFor();

  const phone = await browser.newContext({ viewport: PHONE, hasTouch: true, locale: 'en-US' });
  const friend = await phone.newPage();
  const { accessToken } = signIn(server, 'mia');
  await friend.goto(`${server.url}/api/health`);
  await keepSecret(friend, 'cv-access-token', accessToken);
  await friend.goto(`${server.url}/creator/${creatorProfileId}`);
  await friend.getByRole('button', { name: 'Copy the code RUNA10' }).click();
  const titles = await friend.getByTestId('links').innerText();
  expect(titles.indexOf('My mornings')).toBeLessThan(titles.indexOf('My shop'));
  await friend.getByText('My mornings').click();
  await friend.getByRole('heading', { name: 'Before six' }).waitFor();
  await friend.getByText('Two easy sets.').waitFor();
  await phone.close();
});

test('a profile that is discarded while its photo is sent stays as it was', async ({
  signedIn: app,
  server,
}) => {
  const press = (name: string) => app.getByRole('button', { name, exact: true }).last().click();
  await app.goto(`${server.url}/profile`);
  await press('Edit profile');
  let letGo = () => {};
  const isHeld = new Promise<void>((done) => (letGo = done));
  await app.route('**/media-assets*', async (route) => {
    await isHeld;
    await route.continue();
  });
  const choosing = app.waitForEvent('filechooser');
  await press('Choose a picture');
  await (await choosing).setFiles(join(root, 'content/media/bodies/front-1.jpg'));
  const name = app.getByLabel('Name', { exact: true });
  await name.fill('Nobody');
  await press('Save');
  await expect.poll(() => name.isEditable()).toBe(false);
  await press('Go back');
  await press('Discard');
  const isSent = app.waitForResponse('**/media-assets*');
  letGo();
  await (await isSent).finished();

  await press('Edit profile'); // asks the server anew
  await name.waitFor();
  expect(await name.inputValue()).toBe('runa');
});
