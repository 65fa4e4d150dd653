import { expect } from 'vitest';
import { addRun } from './addRun.ts';
import { test } from './harness.ts';

test('a run plays again with its figures, and from any moment of it', async ({ signedIn: app, server }) => {
  const { fitnessActivityId } = addRun(server, 'Harbour run', 2)();
  await app.goto(`${server.url}/a/${fitnessActivityId}`);
  await app.getByRole('button', { name: 'Replay', exact: true }).click();

  const distance = app.getByText(/^\d\.\d\d km$/).last();
  const kilometres = async () => Number.parseFloat((await distance.textContent()) ?? '');
  await expect.poll(kilometres).toBeGreaterThan(0);
  const before = await kilometres();
  await expect.poll(kilometres).toBeGreaterThan(before);
  await app.getByRole('button', { name: 'Pause', exact: true }).click();

  const moment = app.getByLabel('Moment of the replay');
  const { width = 0, height = 0 } = (await moment.boundingBox()) ?? {};
  await moment.click({ position: { x: width - 1, y: height / 2 } });
  await expect.poll(kilometres).toBe(5);
  await moment.click({ position: { x: 1, y: height / 2 } });
  await expect.poll(kilometres).toBeLessThan(0.1);
});

test('a run without its way says that there is nothing to replay', async ({ signedIn: app, server }) => {
  const { fitnessActivityId } = addRun(server, 'Treadmill', 2, null)();
  await app.goto(`${server.url}/replay/${fitnessActivityId}`);
  await app.getByText('There is no way to replay').waitFor();
});
