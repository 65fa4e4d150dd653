import {
  cancelScheduledNotificationAsync,
  getPermissionsAsync,
  SchedulableTriggerInputTypes,
  scheduleNotificationAsync,
} from 'expo-notifications';

export interface TimedNotification {
  /** A second one with the same identifier takes the first one's place. */
  identifier: string;
  title: string;
  atMs: number;
  /** What the app is told when the notification arrives or is opened. */
  data: { type: string };
}

/** True once the phone has taken the notification; false while the person allows none. */
export async function scheduleNotification({
  identifier,
  title,
  atMs,
  data,
}: TimedNotification): Promise<boolean> {
  const { granted } = await getPermissionsAsync();
  if (!granted) return false;
  await scheduleNotificationAsync({
    identifier,
    content: { title, data, sound: true },
    trigger: { type: SchedulableTriggerInputTypes.DATE, date: atMs, channelId: 'default' },
  });
  return true;
}

export const cancelNotification = (identifier: string): Promise<void> =>
  cancelScheduledNotificationAsync(identifier);
