import { expect } from 'vitest';
import { getLibrary } from '../server/src/training/library/library.ts';
import { test } from './harness.ts';

test('a person connects their watch, sends it a workout, reads their nights and deletes all of it', async ({
  signedIn: app,
  phone,
  server,
}) => {
  const button = (name: string) => app.getByRole('button', { name, exact: true });
  const [workout] = getLibrary().workouts;
  await app.goto(`${server.url}/garmin`);
  const question = phone.waitForEvent('page');
  await button('Connect').click();
  await (await question).getByRole('button', { name: 'Agree' }).click();
  await app.getByText("You're connected to Garmin").waitFor();
  await button('OK').click();

  await app.goto(`${server.url}/w/${workout?.workoutId}`);
  const send = app.getByRole('button', { name: /^Send to your watch/ });
  await send.click();
  await button('Not now').click();
  const sent = server.context.database.prepare('SELECT kind, entity_id AS id FROM garmin_pushes');
  expect(sent.all()).toEqual([]);
  await send.click();
  await button('Agree and send').click();
  await app.getByText(/^It is in Garmin Connect™ now/).waitFor();
  expect(sent.all()).toEqual([{ kind: 'WORKOUT', id: workout?.workoutId }]);
  await button('Done').click();
  await send.click();
  await button('Remove').click();
  await expect.poll(() => sent.all()).toEqual([]);

  await app.goto(`${server.url}/recovery`);
  await app.getByLabel('Data from Garmin').last().waitFor();
  await app.goto(`${server.url}/garmin`);
  await app.getByText('Delete all Garmin data').click();
  await button('Delete').click();
  await app.getByText('Finishing your deletion').waitFor();
  await app.getByText(/^We deleted [1-9]\d* Garmin activities and stopped/).waitFor();
  await button('OK').click();
  await button('Connect').click();
  await app.getByText('Your deletion is still finishing').waitFor();
  await app.goto(`${server.url}/recovery`);
  await app.getByText('Nothing from your wearable in the last 7 days').waitFor();
});
