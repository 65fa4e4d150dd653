import { loadChosenLanguage } from '#/lib/localization/chosenLanguage';
import {
  canRunBackgroundTasks,
  defineBackgroundTask,
  registerBackgroundTask,
  unregisterBackgroundTask,
} from '#/platform/background/backgroundTasks';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const TASK_NAME = 'cv-reminder-resync';
const MINIMUM_INTERVAL_MINUTES = 360;

/** Call this at every start, even when the phone wakes the app only for this task. */
export const defineReminderBackgroundTask = () =>
  defineBackgroundTask(TASK_NAME, async () => {
    // Nothing has loaded the texts of the person's language: no screen is there.
    await loadChosenLanguage();
    const { resyncLocalReminders } = await import('./resyncLocalReminders');
    await resyncLocalReminders('background');
  });

/** Plans reach a week ahead. The phone renews them in the background if the app isn't opened. Never fails. */
export async function registerReminderBackgroundTask(): Promise<void> {
  try {
    if (await canRunBackgroundTasks()) await registerBackgroundTask(TASK_NAME, MINIMUM_INTERVAL_MINUTES);
  } catch {
    // The reminders are still renewed whenever the app is opened.
  }
}

export const unregisterReminderBackgroundTask = (): Promise<void> =>
  unregisterBackgroundTask(TASK_NAME).catch(reportUnexpected);
