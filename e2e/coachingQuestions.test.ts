import type { CoachingFormTemplate } from '@corvanta/shared/src/coaching/forms/CoachingForm';
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { callApi } from '../server/src/testing/callApi.ts';
import { signedIn as signIn } from '../server/src/testing/signedIn.ts';
import { findRuna } from './findRuna.ts';
import { PHONE, test } from './harness.ts';
import { keepSecret } from './keepSecret.ts';

const press = (app: Page, name: string | RegExp) =>
  app.getByRole('button', { name, exact: true }).locator('visible=true').last().click();

test('a new client answers in two sittings, and a notification leads the coach to the answers', async ({
  signedIn: app,
  server,
  browser,
}) => {
  const coach = findRuna(server);
  const client = signIn(server, 'mia');
  await callApi(server, 'PUT', `/coaches/${coach.creatorProfileId}`, {
    accessToken: coach.accessToken,
    body: { slug: 'cara', displayName: 'Cara' },
  });
  await app.goto(`${server.url}/hub/coaches/setup`);
  await press(app, /First talk/);
  await press(app, 'Add: Written answer');
  await press(app, 'Save');
  await app.getByText('Number 7 has no text yet.').waitFor();
  await app.getByRole('textbox', { name: 'Question' }).fill('What do you love?');
  // What isn't saved waits behind its row.
  await press(app, 'Close');
  await press(app, /Finish your new questionnaire/);
  await press(app, 'Save');
  await app.getByText('6 questions · New clients get this').waitFor();
  const { data: forms } = await callApi<CoachingFormTemplate[]>(server, 'GET', '/coaching/forms', coach);
  expect(forms.map(({ blocks }) => blocks.at(-1)?.label)).toEqual(['What do you love?']);

  await callApi(server, 'POST', '/coaches/by-slug/cara/answer', {
    accessToken: client.accessToken,
    body: { accept: true },
  });
  const phone = await browser.newContext({ viewport: PHONE, hasTouch: true, locale: 'en-US' });
  const other = await phone.newPage();
  await other.goto(`${server.url}/api/health`);
  await keepSecret(other, 'cv-access-token', client.accessToken);
  await keepSecret(other, 'cv-walkthroughs', 'off');
  await other.goto(`${server.url}/my-coach`);
  await press(other, /First talk/);
  await other.getByRole('radio', { name: 'Three' }).click();
  await press(other, 'Save, and go on later');
  await other.getByText('Answers saved').first().waitFor();
  await press(other, /First talk/);
  await other.getByRole('textbox', { name: 'What do you love?' }).fill('Cake');
  // Closed without saving, and the app with it: the words are still there.
  await press(other, 'Close');
  await other.getByText('Finish editing').waitFor();
  await other.reload();
  await press(other, /First talk/);
  await press(other, 'Send to your coach');
  await other.getByText('Answer "What should be different in three months?" before submitting.').waitFor();
  await other.getByRole('textbox', { name: /three months/ }).fill('More energy');
  await press(other, 'Send to your coach');
  await other.getByText('Sent to your coach').first().waitFor();
  await phone.close();

  await app.goto(server.url);
  await press(app, /^Messages/);
  await app.getByRole('tab', { name: 'Activity' }).locator('visible=true').last().click();
  await press(app, /submitted First talk/);
  for (const answer of ['More energy', 'Three', 'Cake'])
    await app.getByText(answer, { exact: true }).waitFor();
});

test('a questionnaire whose answer got lost is saved once, with what was added since', async ({
  signedIn: app,
  server,
}) => {
  const coach = findRuna(server);
  await callApi(server, 'PUT', `/coaches/${coach.creatorProfileId}`, {
    accessToken: coach.accessToken,
    body: { slug: 'cara', displayName: 'Cara' },
  });
  await app.goto(`${server.url}/hub/coaches/setup`);
  await press(app, /Weekly look back/);
  Object.assign(server.moods, { dropAnswers: true, only: '/coaching/forms' });
  await press(app, 'Save');
  await app.getByRole('button', { name: 'Look whether it was saved' }).waitFor();
  server.moods.dropAnswers = false;
  await press(app, 'Add: Written answer');
  await app.getByRole('textbox', { name: 'Question' }).fill('What next?');
  await press(app, 'Save');
  await app.getByText('6 questions').waitFor();
  const { data: forms } = await callApi<CoachingFormTemplate[]>(server, 'GET', '/coaching/forms', coach);
  expect(forms.map(({ blocks, version }) => [blocks.at(-1)?.label, version])).toEqual([['What next?', 2]]);
});

test('a client starts in the colours of their coach, and keeps what they choose of them', async ({
  signedIn: app,
  server,
}) => {
  const { accessToken, creatorProfileId } = signIn(server, 'mia');
  const ask = (method: string, path: string, body: object, who = accessToken) =>
    callApi(server, method, path, { accessToken: who, body });
  await ask('PUT', `/coaches/${creatorProfileId}`, { slug: 'mia', displayName: 'Mia' });
  await ask('PUT', '/coaching/settings', { allowedThemes: ['teal', 'coral'], appTheme: 'teal' });
  await ask('POST', '/coaches/by-slug/mia/answer', { accept: true }, findRuna(server).accessToken);
  const chosen = (name: string) => app.getByRole('radio', { name, checked: true }).waitFor();
  await app.goto(`${server.url}/appearance`);
  await chosen('Teal');
  expect(await app.getByRole('radio', { name: 'Gold' }).count()).toBe(0);
  await app.getByRole('radio', { name: 'Coral' }).click();
  await chosen('Coral');
  await app.reload();
  await app.getByText('Colours from your coach').waitFor();
  await chosen('Coral');
});
