import { addDaysYmd, todayIso } from '@corvanta/shared/src/utils/localDay';
import { mondayFirstOf } from '@corvanta/shared/src/utils/weekday';
import { expect } from 'vitest';
import { seedAccounts } from '../server/src/seeds/seedAccounts.ts';
import { test, testNewPhone } from './harness.ts';
import { hold } from './hold.ts';
import { keepSecret } from './keepSecret.ts';
import { openOwnSettings } from './openOwnSettings.ts';

const PASSWORD = 'correct horse battery';
const DAYS = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'];

test(
  'a plan made without signal leads to a run that ticks itself off, and two devices agree on it',
  { timeout: 240_000 },
  async ({ signedIn: app, phone, server }) => {
    const { database } = server.context;
    const stored = () => database.prepare('SELECT token, revision FROM running_plans').all();
    const button = (name: string) => app.getByRole('button', { name, exact: true });
    await phone.grantPermissions(['geolocation']);
    await app.clock.install();
    let latitude = 48.137;
    const move = () =>
      phone.setGeolocation({ latitude: (latitude += 0.0001), longitude: 11.575, accuracy: 5 });

    await app.getByRole('tab', { name: 'Train' }).click();
    await app.getByRole('tab', { name: 'Cardio' }).click();
    await app.getByRole('button', { name: /^Run plan/ }).click();
    await button('Save plan').waitFor();
    await phone.setOffline(true);
    // The first weeks have three runs, whatever more days there are.
    const today = mondayFirstOf(new Date());
    const runDays = [0, 2, 4].map((ahead) => DAYS[(today + ahead) % 7] ?? '');
    for (const name of [...runDays, ...DAYS.filter((one) => !runDays.includes(one))]) {
      const day = app.getByRole('checkbox', { name });
      if ((await day.isChecked()) !== runDays.includes(name)) await day.click();
    }
    await button('Save plan').click();
    await app.getByRole('heading', { name: '10 km in 12 weeks' }).waitFor();
    await phone.setOffline(false);
    await app.reload();
    await expect.poll(stored).toHaveLength(1);

    await button("See today's run").click();
    await button('Start').last().click();
    await expect.poll(async () => (await move(), app.getByText('GPS Strong').isVisible())).toBe(true);
    await button('Start').last().click();
    await button('Pause').waitFor();
    await app.clock.fastForward('30:00'); // less than half of the planned time would not count
    await move();
    await button('Pause').click();
    await hold(app, 'Hold to finish');
    await button('Save').click();
    await button('Done').click();
    await app.goto(`${server.url}/run-plan`);
    await app.getByRole('img', { name: 'Done' }).waitFor();
    const sessions = database.prepare('SELECT session_id FROM running_plan_sessions');
    await expect.poll(() => sessions.all()).toHaveLength(1);

    // Another device makes it a plan for five kilometres while this one has no signal.
    await phone.setOffline(true);
    await button('Change the plan').click();
    await app.getByRole('tab', { name: 'Hilly' }).click();
    await button('Save plan').click();
    await button('Change the plan').waitFor();
    database.exec("UPDATE running_plans SET token = replace(token, '10k', '5k'), revision = revision + 1");
    await phone.setOffline(false);
    await app.reload();
    await app.getByText(/^This plan changed on another device/).waitFor();
    await app.getByRole('heading', { name: '5 km in 12 weeks' }).waitFor();
    expect(stored()).toEqual([{ token: expect.stringContaining('_5k_'), revision: expect.any(Number) }]);

    // Whoever hardly ran is warned before the race, and not after it.
    const warning = app.getByText(/short for such a race/);
    await app.clock.fastForward(70 * 86_400_000);
    await app.reload();
    await warning.waitFor();
    await app.clock.fastForward(14 * 86_400_000);
    await app.reload();
    await app.getByText('You have reached the end of this plan').waitFor();
    expect(await warning.count()).toBe(0);
  },
);

testNewPhone(
  'a stranger can look at a friend’s plan, begins it with what they run themselves, and it follows how they fare',
  async ({ app, server }) => {
    await seedAccounts(server.context, PASSWORD);
    const button = (name: string) => app.getByRole('button', { name, exact: true });
    const begun = addDaysYmd(todayIso(), -40);
    await keepSecret(app, 'cv-walkthroughs', 'off'); // a tour would lie over what the test presses
    await app.goto(`${server.url}/run-plan?plan=1_half_14_${begun}_136_240_100_0_regular`);
    await app.getByRole('heading', { name: 'Half marathon in 14 weeks' }).waitFor();
    await button('Change the plan').click();
    await app.getByRole('tab', { name: 'Hilly' }).click();
    await button('Use these settings').click();
    await button('Sign in to save this plan').click();
    await app.getByRole('textbox', { name: 'Email, phone, or username' }).fill('fresh');
    await app.getByRole('textbox', { name: 'Password' }).fill(PASSWORD);
    await button('Sign in').click();
    await button('Make this my plan').click();
    await app.getByText('90 min', { exact: true }).first().waitFor(); // in a week, and not their friend's four hours
    await app.clock.install();
    await button('Save plan').click();
    await button('Change the plan').waitFor();
    await app.clock.fastForward(7 * 86_400_000);
    await app.reload();
    await app.getByRole('button', { name: /^How was week 1/ }).click();
    await app.getByRole('switch', { name: 'Something hurt' }).click();
    await button('Save').click();
    await app.getByText('Recovery', { exact: true }).first().waitFor();
    const plans = server.context.database.prepare(
      "SELECT title, token FROM running_plans JOIN accounts USING (user_id) WHERE user_name = 'fresh'",
    );
    await expect
      .poll(() => plans.all())
      .toEqual([
        { title: 'Half marathon in 14 weeks', token: expect.stringMatching(/^3_half_.*_0,0,0,0,1$/) },
      ]);
    await button('Go back').click();
    await openOwnSettings(app);
    await button('Sign out').click();
    await app.getByRole('textbox', { name: 'Password' }).waitFor();
    await app.goto(`${server.url}/run-plan`);
    await app.getByRole('heading', { name: 'Make a run plan' }).waitFor();
  },
);
