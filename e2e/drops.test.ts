import { expect } from 'vitest';
import { test } from './harness.ts';

test('a drop is timed on the throne, logged with what it was like, and counted', async ({
  server,
  signedIn,
}) => {
  await signedIn.goto(`${server.url}/poop`);
  await signedIn.getByRole('tab', { name: 'Throne' }).click();
  await signedIn.getByRole('button', { name: 'Take a seat' }).click();
  await signedIn.getByRole('button', { name: 'Pause' }).waitFor();
  // The timer outlives the page.
  await signedIn.reload();
  await signedIn.getByRole('tab', { name: 'Throne' }).click();
  await signedIn.getByRole('button', { name: 'Done: log it' }).click();
  await signedIn.getByRole('radio', { name: '5 of 5, Legendary' }).click();
  await signedIn.getByRole('textbox', { name: 'Name of the place' }).fill('Home');
  await signedIn.getByRole('button', { name: 'Log it', exact: true }).click();
  await signedIn.getByRole('tab', { name: 'Drops' }).click();
  await signedIn.getByText(/·\s+Home/).waitFor();
  await signedIn.getByRole('tab', { name: 'Insights' }).click();
  await expect.poll(() => signedIn.getByText('Days in a row').isVisible()).toBe(true);
});

test('a secret word, described as a workout, opens the log', async ({ server, signedIn }) => {
  await signedIn.goto(`${server.url}/describe-workout`);
  const words = signedIn.getByRole('textbox', { name: 'Describe your workout' });
  await words.fill('Poop');
  await signedIn.getByRole('button', { name: 'Make the workout' }).click();
  await signedIn.getByRole('button', { name: 'Open', exact: true }).click();
  await signedIn.getByRole('tab', { name: 'Throne' }).waitFor();
  // From now on it is one of the person's workspaces, with their tab bar over all of it.
  await signedIn.getByRole('tab', { name: 'Drops' }).click();
  await signedIn.getByRole('button', { name: 'Log a drop' }).click();
  await signedIn.getByRole('radio', { name: '5 of 5, Legendary' }).click();
  await signedIn.getByRole('button', { name: 'Log it', exact: true }).click();
  await signedIn.getByRole('button', { name: 'Log it' }).waitFor({ state: 'detached' });
});
