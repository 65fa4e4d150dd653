import { finishWorkout } from './finishWorkout.ts';
import { test } from './harness.ts';

test('a program leads from one day to the next, also to one that is a run', async ({
  signedIn: app,
  server,
}) => {
  const start = (name: string) => app.getByRole('button', { name, exact: true });
  await app.goto(`${server.url}/p/run-and-lift`);
  await start('Start program').click();
  await start('Start Strength for Runners A').click();
  await app.getByRole('button', { name: 'Weight, Set 1' }).first().click();
  await app.keyboard.type('20');
  await app.getByRole('checkbox', { name: 'Done, Set 1' }).first().click();
  await finishWorkout(app);

  await app.goto(`${server.url}/p/run-and-lift`);
  await app.getByText('1 of 12 workouts').waitFor();
  await start('Start Tempo Run').click();
  await app.getByRole('button', { name: 'Exercise options' }).first().waitFor();
  await app.getByText('Running', { exact: true }).first().waitFor();
});
