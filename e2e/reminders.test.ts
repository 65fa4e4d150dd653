import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { RunningServer } from '../server/src/start.ts';
import { test } from './harness.ts';
import { keepSecret } from './keepSecret.ts';

/** Stands in for the browser's notifications, which a page cannot see or press. */
async function watchNotifications(app: Page) {
  await app.addInitScript(() => {
    const shown: { title: string; element: EventTarget }[] = [];
    class WatchedNotification extends EventTarget {
      static permission = 'granted';
      static requestPermission = async () => 'granted';
      close = () => {};
      constructor(title: string) {
        super();
        shown.push({ title, element: this });
      }
    }
    Object.assign(window, { Notification: WatchedNotification, shownNotifications: shown });
  });
  type Watched = { shownNotifications: { title: string; element: EventTarget }[] };
  return {
    titles: () =>
      app.evaluate(() => (window as unknown as Watched).shownNotifications.map(({ title }) => title)),
    tap: (title: string) =>
      app.evaluate((wanted) => {
        const { shownNotifications } = window as unknown as Watched;
        shownNotifications.find((one) => one.title === wanted)?.element.dispatchEvent(new Event('click'));
      }, title),
  };
}

const chooseReminders = (app: Page, { context }: RunningServer, preferences: object) => {
  const person = context.database.prepare("SELECT user_id FROM accounts WHERE user_name = 'runa'").get();
  return keepSecret(app, `cv-reminder-preferences.${String(person?.user_id)}`, JSON.stringify(preferences));
};

const isOn = (app: Page, name: string) => app.getByRole('heading', { name, exact: true }).first().waitFor();

test('reminders come while the tab is open, and a tap on one leads to its place', async ({
  signedIn: app,
  server,
}) => {
  const notifications = await watchNotifications(app);

  const due = new Date(Date.now() + 3 * 60_000);
  const time = due.toTimeString().slice(0, 5);
  await chooseReminders(app, server, {
    remindersEnabled: true,
    reminderDays: [0, 1, 2, 3, 4, 5, 6],
    reminderTime: time,
    mealReminderTimes: { LUNCH: time },
    weighInReminderEnabled: true,
    weighInReminderDay: due.getDay(),
    weighInReminderTime: time,
    glp1Reminder: { enabled: true, frequency: 'daily', time, medication: 'Ozara' },
  });
  await app.clock.install();
  await app.reload();
  await isOn(app, 'Today');
  expect(await notifications.titles()).toEqual([]);

  // Nobody sees when the app has planned them. Should the first day pass before, the next ones bring the same.
  await expect
    .poll(async () => {
      await app.clock.fastForward('24:00:00');
      return [...new Set(await notifications.titles())].toSorted();
    })
    .toEqual(['How was lunch?', 'Ozara time', 'Time to train', 'Weekly weigh-in']);
  await notifications.tap('Weekly weigh-in');
  await isOn(app, 'Weight');
  await notifications.tap('Time to train');
  await isOn(app, 'Train');
});

test('a push shows by its type, and a tap on it opens what it is about', async ({ signedIn: app }) => {
  const notifications = await watchNotifications(app);
  await app.evaluate(() => localStorage.setItem('corvanta-simulated-pushes', 'on'));
  await app.reload();
  await isOn(app, 'Today');

  const push = (title: string, data: object) =>
    app.evaluate((detail) => dispatchEvent(new CustomEvent('corvanta-push', { detail })), { title, data });
  await push('Ada likes your workout', { type: 'WorkoutLike', deepLinkData: 'w1' });
  await push('Ada wrote a comment', { type: 'Comment', deepLinkData: 'w1' });
  expect(await notifications.titles()).toEqual(['Ada wrote a comment']);
  await notifications.tap('Ada wrote a comment');
  await isOn(app, 'Workout');
});
