import { join } from 'node:path';
import type { CoachingClient, MyCoaching } from '@corvanta/shared/src/coaching/CoachingRecords';
import { expect } from 'vitest';
import { MEDIA_FOLDER } from '../server/src/api/content/content.ts';
import { callApi } from '../server/src/testing/callApi.ts';
import { signedIn as signIn } from '../server/src/testing/signedIn.ts';
import { findRuna } from './findRuna.ts';
import { test } from './harness.ts';

test('a new coach tries coaching with demo clients, and greets real ones with a film', async ({
  signedIn: app,
  server,
}) => {
  const coach = findRuna(server);
  await app.goto(`${server.url}/hub/coaches`);
  await app.getByRole('button', { name: 'Start coaching' }).click();
  await app.getByRole('button', { name: /^Try it with demo clients/ }).click();
  await app.getByText('1 of', { exact: false }).waitFor();
  await app.getByRole('button', { name: /Ada Brandt/ }).click();
  await app.getByRole('heading', { name: 'Ada Brandt', exact: true }).waitFor();
  await app.getByRole('button', { name: 'Go back' }).locator('visible=true').click();

  await app.getByRole('button', { name: /^Write your welcome/ }).click();
  const choose = async (film: string) => {
    const [chooser] = await Promise.all([
      app.waitForEvent('filechooser'),
      app.getByRole('button', { name: /^Add a welcome video/ }).click(),
    ]);
    await chooser.setFiles(join(MEDIA_FOLDER, film));
  };
  await choose('films/two-minutes-awake.mp4');
  await app.getByText('This video is longer than a minute.', { exact: false }).waitFor();
  await choose('stories/swings-film.mp4');
  await app.getByText('New clients see it on your page.').waitFor();
  const client = signIn(server, 'mia');
  await callApi(server, 'PUT', `/coaches/${coach.creatorProfileId}`, { ...coach, body: { slug: 'runa' } });
  await callApi(server, 'POST', '/coaches/by-slug/runa/answer', { ...client, body: { accept: true } });
  const { data: mine } = await callApi<MyCoaching>(server, 'GET', '/coaching/mine', client);
  expect(mine.welcomeVideo?.ratio).toBeCloseTo(720 / 1280);

  await app.getByRole('button', { name: 'Remove them all' }).click();
  await app.getByRole('button', { name: 'Remove', exact: true }).locator('visible=true').last().click();
  await app.getByText('Demo clients removed').first().waitFor();
  const { data: left } = await callApi<CoachingClient[]>(server, 'GET', '/coaching/clients', coach);
  expect(left.map(({ client: { userName } }) => userName)).toEqual(['mia']);
});

test('a coach reaches every contact, and an emptied page leads back to the one before', async ({
  signedIn: app,
  server,
}) => {
  const coach = findRuna(server);
  await callApi(server, 'PUT', `/coaches/${coach.creatorProfileId}`, { ...coach, body: { slug: 'runa' } });
  const contacts = Array.from({ length: 60 }, (_, place) => ({
    email: `${100 + place}@example.com`,
    firstName: `Person ${100 + place}`,
  }));
  await callApi(server, 'POST', '/coaching/contacts/import', { ...coach, body: { contacts } });
  await app.goto(`${server.url}/coach/contacts`);
  await app.getByRole('button', { name: 'Person 100', exact: true }).hover();
  const last = app.getByRole('button', { name: 'Person 159', exact: true });
  await expect
    .poll(async () => {
      await app.mouse.wheel(0, 2000);
      return last.count();
    })
    .toBe(1);
  await app.getByRole('textbox', { name: 'Search your contacts' }).fill('person 158');
  await last.waitFor({ state: 'detached' });
  await app.getByRole('button', { name: 'Invite Person 158' }).waitFor();

  const question = {
    id: 'how',
    kind: 'TEXT',
    label: 'How was it?',
    helpText: null,
    required: false,
    options: [],
  };
  for (let place = 0; place < 13; place += 1) {
    const form = { name: `Form ${place}`, description: null, isOnboarding: false, blocks: [question] };
    await callApi(server, 'POST', '/coaching/forms', {
      ...coach,
      body: { ...form, formId: `form-${place}` },
    });
  }
  await app.goto(`${server.url}/hub/coaches/setup`);
  await app.getByRole('button', { name: 'Next page' }).click();
  await app.getByRole('button', { name: 'Archive form: Form 0' }).click();
  await app.getByRole('button', { name: 'Archive form: Form 12' }).waitFor();
});
