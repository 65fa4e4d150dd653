import { expect } from 'vitest';
import { changeAccount } from '../server/src/account/accounts.ts';
import { findBarriers } from './findBarriers.ts';
import { findRuna } from './findRuna.ts';
import { PHONE, test } from './harness.ts';

test('dice say what to do, and a finished round counts for the day, also after a reload', async ({
  signedIn: app,
  server,
}) => {
  // Only administrators see them among the tools. Their address opens them for everybody.
  await app.goto(`${server.url}/tools`);
  await app.getByText('Interval Timer').waitFor();
  expect(await app.getByText('Workout dice').count()).toBe(0);
  await app.goto(`${server.url}/dice`);
  await app.getByRole('radio', { name: 'Core' }).click();
  expect(await findBarriers(app)).toEqual([]);

  // The dice decide between a count and a clock. Both end in a round, also on a phone that is turned while they roll.
  await app.getByRole('button', { name: 'Roll the dice' }).click();
  await app.getByText('What will it be?').waitFor();
  await app.setViewportSize({ ...PHONE, height: PHONE.height - 60 });
  const done = app.getByRole('button', { name: 'Done', exact: true });
  const start = app.getByRole('button', { name: 'Start', exact: true });
  await done.or(start).waitFor();
  while (!(await done.isVisible())) {
    await app.getByRole('button', { name: 'Roll again' }).click();
    await app.getByText('What will it be?').waitFor();
    await done.or(start).waitFor();
  }
  await done.click();
  await app.getByText('1 round today').waitFor();
  await app.reload();
  await app.getByText('1 round today').waitFor();
});

test('nothing is thrown while the clock runs, and it ends at its time although the app was asleep', async ({
  signedIn: app,
  server,
}) => {
  await app.clock.install();
  await app.goto(`${server.url}/dice`);
  await app.clock.resume();
  await app.getByRole('radio', { name: 'Core' }).click();
  const start = app.getByRole('button', { name: 'Start', exact: true });
  const done = app.getByRole('button', { name: 'Done', exact: true });
  await app.getByRole('button', { name: 'Roll the dice' }).click();
  await done.or(start).waitFor();
  while (!(await start.isVisible())) {
    await app.getByRole('button', { name: 'Roll again' }).click();
    await app.getByText('What will it be?').waitFor();
    await done.or(start).waitFor();
  }
  await start.click();
  await app.getByRole('button', { name: 'Stop' }).waitFor();
  await app.mouse.click(195, 400);
  await app.getByText('Finish this one first').waitFor();
  await app.clock.fastForward(60_000);
  await app.getByText('1 round today').waitFor();
});

test('administrators find the dice among the tools', async ({ signedIn: app, server }) => {
  const { userId } = findRuna(server);
  changeAccount(server.context, userId, { roles: ['Admin'] });
  await app.goto(`${server.url}/tools`);
  await app.getByText('Workout dice').click();
  await app.getByRole('button', { name: 'Roll the dice' }).waitFor();
});

test('a browser without 3D says so, leads back to the dice alone, and begins with them the next time', async ({
  signedIn: app,
  server,
}) => {
  await app.addInitScript(() => {
    HTMLCanvasElement.prototype.getContext = () => null;
  });
  await app.goto(`${server.url}/dice`);
  await app.getByRole('button', { name: 'Roll with the crew' }).click();
  await app.getByText('The crew could not be loaded').waitFor();
  expect(await app.getByRole('button', { name: 'Roll the dice' }).isDisabled()).toBe(true);
  await app.reload();
  await app.getByRole('button', { name: 'Roll with the crew' }).click();
  await app.getByText('The crew could not be loaded').waitFor();
  await app.getByRole('button', { name: 'Roll alone' }).last().click();
  await app.getByRole('button', { name: 'Roll the dice' }).click();
  await app.getByText('What will it be?').waitFor();
});
