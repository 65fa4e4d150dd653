import {
  canRunBackgroundTasks,
  defineBackgroundTask,
  registerBackgroundTask,
  unregisterBackgroundTask,
} from '#/platform/background/backgroundTasks';

const TASK_NAME = 'cv-reminder-resync';
const MINIMUM_INTERVAL_MINUTES = 360;

/** To be called at every start, also when the phone wakes the app for this task alone. */
export const defineReminderBackgroundTask = () =>
  defineBackgroundTask(TASK_NAME, async () => {
    const { resyncLocalReminders } = await import('./resyncLocalReminders');
    await resyncLocalReminders('background');
  });

/** Plans reach a week ahead; the phone renews them while nobody opens the app. Never fails. */
export async function registerReminderBackgroundTask(): Promise<void> {
  try {
    if (await canRunBackgroundTasks()) await registerBackgroundTask(TASK_NAME, MINIMUM_INTERVAL_MINUTES);
  } catch {
    // The reminders are still renewed whenever the app is opened.
  }
}

export const unregisterReminderBackgroundTask = (): Promise<void> =>
  unregisterBackgroundTask(TASK_NAME).catch(() => {});
