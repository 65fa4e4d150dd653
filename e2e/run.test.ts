import { expect } from 'vitest';
import { test } from './harness.ts';
import { hold } from './hold.ts';

const START = { latitude: 48.137, longitude: 11.575 };
const METRE = 1 / 111_195;

test(
  'a run outlives a pause, a reload and a day without signal, and reaches the server once',
  { timeout: 240_000 },
  async ({ signedIn: app, phone, server }) => {
    await phone.grantPermissions(['geolocation']);
    /** Somebody runs north, eight metres with each position. */
    let steps = 0;
    const run = async () => {
      steps += 1;
      await phone.setGeolocation({ ...START, latitude: START.latitude + steps * 8 * METRE, accuracy: 5 });
    };
    await run();
    const button = (name: string) => app.getByRole('button', { name, exact: true });
    /** The large figure: the distance so far. */
    const distance = async () =>
      Number(
        await app
          .getByText(/^\d\.\d\d$/)
          .first()
          .textContent(),
      );
    const runUntil = (metres: number) =>
      expect
        .poll(async () => (await run(), await distance()), { interval: 1000, timeout: 60_000 })
        .toBeGreaterThanOrEqual(metres / 1000);

    await app.getByRole('tab', { name: 'Train' }).click();
    await app.getByRole('tab', { name: 'Cardio' }).click();
    await button('Record').click();
    await button('Run').click();
    await expect.poll(async () => (await run(), app.getByText('GPS Strong').isVisible())).toBe(true);
    await button('Start').click();
    await button('Pause').waitFor();
    await runUntil(20);

    await button('Pause').click();
    const before = await distance();
    await app.reload();
    await button('Resume').waitFor();
    expect(await distance()).toBe(before);
    await button('Resume').click();
    await phone.setOffline(true);
    await runUntil(before * 1000 + 10);

    await button('Close the recorder').click();
    await button('Back to your recording').click();
    await button('Pause').click();
    await hold(app, 'Hold to finish');
    await app.getByRole('textbox', { name: 'Title' }).fill('Along the river');
    await phone.setOffline(false);
    await app.reload();
    await expect.poll(() => app.getByRole('textbox', { name: 'Title' }).inputValue()).toBe('Along the river');
    await app.getByRole('switch', { name: 'Show in the feed' }).click();
    await phone.setOffline(true);
    await button('Save').click();
    await button('Done').click();

    await phone.setOffline(false);
    const activities = server.context.database.prepare('SELECT activity FROM fitness_activities');
    await expect.poll(() => activities.all(), { timeout: 30_000 }).toHaveLength(1);
    expect(JSON.parse(String(activities.get()?.activity))).toMatchObject({
      title: 'Along the river',
      activityType: 'RUN',
      showInFeed: false,
    });
    // The next recording begins with the same choice.
    const shows = "settings ->> '$.userPrivateMeta.showRecordingsInFeed'";
    const choice = server.context.database.prepare(
      `SELECT ${shows} AS shows FROM accounts WHERE user_name = 'runa'`,
    );
    await expect.poll(() => choice.get(), { timeout: 30_000 }).toEqual({ shows: 0 });
  },
);
