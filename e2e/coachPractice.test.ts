import { join } from 'node:path';
import type { CoachingClient, MyCoaching } from '@corvanta/shared/src/coaching/CoachingRecords';
import { expect } from 'vitest';
import { MEDIA_FOLDER } from '../server/src/content/content.ts';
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
