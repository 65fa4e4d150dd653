import {
  BackgroundTaskResult,
  BackgroundTaskStatus,
  getStatusAsync,
  registerTaskAsync,
  unregisterTaskAsync,
} from 'expo-background-task';
import { defineTask, isAvailableAsync, isTaskRegisteredAsync } from 'expo-task-manager';

/** Call this while the script loads: a phone that wakes the app for a task looks for the task right then. */
export function defineBackgroundTask(name: string, run: () => Promise<void>) {
  defineTask(name, async () => {
    await run();
    return BackgroundTaskResult.Success;
  });
}

export const canRunBackgroundTasks = async (): Promise<boolean> =>
  (await isAvailableAsync()) && (await getStatusAsync()) === BackgroundTaskStatus.Available;

/** The phone runs the task from time to time, also after a restart, but not more often than the interval says. */
export const registerBackgroundTask = (name: string, minimumIntervalMinutes: number): Promise<void> =>
  registerTaskAsync(name, { minimumInterval: minimumIntervalMinutes });

export async function unregisterBackgroundTask(name: string): Promise<void> {
  if (await isTaskRegisteredAsync(name)) await unregisterTaskAsync(name);
}
