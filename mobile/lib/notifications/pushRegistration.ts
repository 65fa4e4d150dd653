import { getNotificationPreferences } from '@corvanta/shared/src/api/client/getNotificationPreferences.generated';
import { registerPushDevice } from '@corvanta/shared/src/api/client/registerPushDevice.generated';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { askForNotificationPermission, hasNotifications } from '#/platform/notifications/notifications';
import {
  canReceivePushes,
  isInSandboxApp,
  isPhysicalDevice,
  pushProjectId,
  requestPushToken,
} from '#/platform/notifications/push';
import { ensureAndroidNotificationChannels } from './notificationChannels';
import { getNotificationPermissionStatus } from './notificationPermission';

let pushToken: string | null = null;

/** The address for the server's pushes to this device, or null when there is none. Asks for permission first. */
export async function registerForPushNotificationsAsync(): Promise<string | null> {
  if (!hasNotifications) {
    console.info('[Notifications] Native modules not available, skipping push registration');
    return null;
  }
  if (isInSandboxApp) {
    console.info('[Notifications] Development sandbox detected, skipping push registration');
    return null;
  }
  try {
    pushToken = await getPushToken();
    return pushToken;
  } catch (error) {
    if (!isPhysicalDevice || String(error).includes('MISSING_INSTANCEID_SERVICE')) {
      console.info(
        '[Notifications] Push token unavailable (emulator without Google Play Services), skipping',
      );
    } else {
      console.warn('[Notifications] Failed to register for push notifications:', error);
    }
    return null;
  }
}

async function getPushToken() {
  await ensureAndroidNotificationChannels();
  const known = await getNotificationPermissionStatus();
  const status = known === 'granted' ? known : await askForNotificationPermission();
  if (status !== 'granted') {
    console.info('[Notifications] Permission not granted');
    return null;
  }
  if (!canReceivePushes) return null;
  if (!pushProjectId) {
    console.error('[Notifications] No push project identifier was found in the app configuration');
    return null;
  }
  const token = await requestPushToken(pushProjectId);
  console.info('[Notifications] Push token obtained');
  return token;
}

/** Tells the server where to send pushes. Call it after `registerForPushNotificationsAsync` has returned a token. */
export async function registerDeviceWithAPI(): Promise<void> {
  if (!pushToken)
    throw new Error('Call registerForPushNotificationsAsync first: this device has no push token.');
  await registerPushDevice({ token: pushToken });
}

/** Keeps a device that may notify registered for whoever is signed in, without asking. Never fails. */
export async function registerAllowedDevice(): Promise<void> {
  if (!canReceivePushes || (await getNotificationPermissionStatus()) !== 'granted') return;
  const token = await registerForPushNotificationsAsync();
  // Without a connection it is told at the next start.
  if (token) await registerDeviceWithAPI().catch(() => {});
}

/** Which notifications the account wants, or null when the server can't say. */
export async function fetchServerPreferences(): Promise<Record<string, unknown> | null> {
  try {
    return toRecord(toRecord(await getNotificationPreferences()).data);
  } catch {
    return null;
  }
}
