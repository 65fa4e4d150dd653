import { requestNotificationPermissionOnlyAsync } from '#/lib/notifications/notificationPermission';
import type { FastingReminder } from './fastingReminders';
import { changeLocalPreferences } from './localPreferences';
import { resyncLocalReminders } from './resyncLocalReminders';

/** Resolves to whether reminders can be shown. They come as soon as the person allows them. */
export async function chooseFastingReminder(fastingReminder: FastingReminder): Promise<boolean> {
  await changeLocalPreferences({ fastingReminder });
  void resyncLocalReminders('preferences');
  return fastingReminder === 'none' || (await requestNotificationPermissionOnlyAsync()) !== 'denied';
}
