import type { PermissionAnswer } from '#/platform/permission/permission';
import {
  askForNotificationPermission,
  hasNotifications,
  readNotificationPermission,
} from '#/platform/notifications/notifications';
import { ensureAndroidNotificationChannels } from './notificationChannels';

export type NotificationPermissionStatus = PermissionAnswer;

/** Reads the phone's setting without asking the person. */
export async function getNotificationPermissionStatus(): Promise<NotificationPermissionStatus> {
  try {
    return await readNotificationPermission();
  } catch (error) {
    console.warn('[Notifications] Failed to check existing permissions:', error);
    return 'undetermined';
  }
}

/** Asks the person, unless their answer is final. Never fails, and doesn't ask for a push token. */
export async function requestNotificationPermissionOnlyAsync(): Promise<NotificationPermissionStatus> {
  if (!hasNotifications) {
    console.info('[Notifications] Native modules not available, skipping permission request');
    return 'undetermined';
  }
  const status = await getNotificationPermissionStatus();
  if (status !== 'undetermined') return status;
  await ensureAndroidNotificationChannels();
  try {
    return await askForNotificationPermission();
  } catch (error) {
    console.warn('[Notifications] Failed to request notification permission:', error);
    return 'undetermined';
  }
}
