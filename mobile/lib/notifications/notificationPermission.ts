import type { PermissionAnswer } from '#/platform/permission/permission';
import {
  askForNotificationPermission,
  hasNotifications,
  readNotificationPermission,
} from '#/platform/notifications/notifications';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { ensureAndroidNotificationChannels } from './notificationChannels';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

export type NotificationPermissionStatus = PermissionAnswer;

const STATUS_KEY = 'notification-permission-status';

/** Reads the phone's setting without asking the person. */
export async function getNotificationPermissionStatus(): Promise<NotificationPermissionStatus> {
  try {
    return await readStatus();
  } catch (error) {
    console.warn('[Notifications] Failed to check existing permissions:', error);
    return 'undetermined';
  }
}

/** Asks the person, unless they have answered before. Never fails, and doesn't ask for a push token. */
export async function requestNotificationPermissionOnlyAsync(): Promise<NotificationPermissionStatus> {
  if (!hasNotifications) {
    console.info('[Notifications] Native modules not available, skipping permission request');
    return 'undetermined';
  }
  const status = await getNotificationPermissionStatus();
  if (status !== 'undetermined') return status;
  await ensureAndroidNotificationChannels();
  try {
    return await askForPermission();
  } catch (error) {
    console.warn('[Notifications] Failed to request notification permission:', error);
    return 'undetermined';
  }
}

/** Has the system ask the person. It asks only while there is no final answer. */
export async function askForPermission(): Promise<NotificationPermissionStatus> {
  return keepStatus(await askForNotificationPermission());
}

/** A new Android 13 reports "denied" before the first question, so that counts only after an answer. */
async function readStatus(): Promise<NotificationPermissionStatus> {
  const reported = await readNotificationPermission();
  if (reported !== 'denied') return keepStatus(reported);
  const known = await keyValueStore.get(STATUS_KEY).catch(() => null);
  return known === 'granted' || known === 'denied' ? keepStatus('denied') : 'undetermined';
}

async function keepStatus(status: NotificationPermissionStatus) {
  await keyValueStore.set(STATUS_KEY, status).catch(reportUnexpected);
  return status;
}
