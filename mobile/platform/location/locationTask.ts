import type { LocationSample } from '@corvanta/shared/src/activity/geo/LocationSample';
import {
  hasStartedLocationUpdatesAsync,
  isBackgroundLocationAvailableAsync,
  LocationActivityType,
  startLocationUpdatesAsync,
  stopLocationUpdatesAsync,
} from 'expo-location';
import { defineTask, isAvailableAsync } from 'expo-task-manager';
import type { LocationNotice, LocationOptions } from './locationOptions';
import { toPhoneOptions } from './phoneOptions';

/** Call this while the script loads: a phone that wakes the app for a task looks for the task right then. */
export function defineLocationTask(name: string, run: (samples: LocationSample[]) => Promise<void>) {
  defineTask<{ locations?: LocationSample[] }>(name, async ({ data, error }) => {
    if (!error && data.locations) await run(data.locations);
  });
}

export const canUpdateLocationInBackground = async (): Promise<boolean> =>
  (await isAvailableAsync()) && (await isBackgroundLocationAvailableAsync());

/**
 * Sends positions to the task until it is stopped, also while another app is open or after the phone has ended this
 * one.
 */
export const startLocationUpdates = (
  name: string,
  options: LocationOptions,
  { title, body }: LocationNotice,
): Promise<void> =>
  startLocationUpdatesAsync(name, {
    ...toPhoneOptions(options),
    activityType: LocationActivityType.Fitness,
    pausesUpdatesAutomatically: false,
    showsBackgroundLocationIndicator: true,
    foregroundService: { notificationTitle: title, notificationBody: body },
  });

export async function stopLocationUpdates(name: string): Promise<void> {
  if (await hasStartedLocationUpdatesAsync(name)) await stopLocationUpdatesAsync(name);
}
