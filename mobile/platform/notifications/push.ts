import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { isRunningInExpoGo } from 'expo';
import Constants from 'expo-constants';
import { isDevice } from 'expo-device';
import { getExpoPushTokenAsync } from 'expo-notifications';

/** False where no server can reach the app while it is closed. */
export const canReceivePushes: boolean = true;

/** Whether the app runs inside the development app, whose pushes are not ours. */
export const isInSandboxApp = isRunningInExpoGo();

export const isPhysicalDevice = isDevice;

/** Whose pushes this build takes: `extra.eas.projectId` in the app's configuration. */
export const pushProjectId = readProjectId(Constants.expoConfig?.extra?.['eas']);

/** Asks the push service for this device's address. */
export const requestPushToken = async (projectId: string) =>
  (await getExpoPushTokenAsync({ projectId })).data;

function readProjectId(settings: unknown): string | undefined {
  return isRecord(settings) && typeof settings.projectId === 'string' ? settings.projectId : undefined;
}
