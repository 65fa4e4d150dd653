import { requestNotificationPermissionOnlyAsync } from '#/lib/notifications/notificationPermission';
import type { FastingReminder } from './fastingReminders';
import { changeLocalPreferences } from './localPreferences';
import { resyncLocalReminders } from './resyncLocalReminders';

/** Resolves to whether reminders can be shown. */
export async function chooseFastingReminder(fastingReminder: FastingReminder): Promise<boolean> {
  await changeLocalPreferences({ fastingReminder });
  const isAllowed =
    fastingReminder === 'none' || (await requestNotificationPermissionOnlyAsync()) !== 'denied';
  // The phone takes no plan before the person has allowed notifications.
  void resyncLocalReminders('preferences');
  return isAllowed;
}
