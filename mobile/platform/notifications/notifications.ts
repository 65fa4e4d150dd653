import {
  addNotificationResponseReceivedListener,
  AndroidImportance,
  cancelScheduledNotificationAsync,
  clearLastNotificationResponse,
  dismissNotificationAsync,
  getAllScheduledNotificationsAsync,
  getLastNotificationResponse,
  getPermissionsAsync,
  type NotificationContent,
  type NotificationResponse,
  requestPermissionsAsync,
  SchedulableTriggerInputTypes,
  scheduleNotificationAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
} from 'expo-notifications';
import type {
  ArrivedNotification,
  NotificationChannel,
  PlannedNotification,
  Presentation,
} from './notification';
import { toFinalAnswer } from '../permission/permission';

/** False where nothing can be shown at all, whatever people allow. */
export const hasNotifications: boolean = true;

/** Returns true once the phone has accepted the notification, and false while the person allows none. */
export async function scheduleNotification(notification: PlannedNotification): Promise<boolean> {
  const { granted } = await getPermissionsAsync();
  if (!granted) return false;
  const { identifier, title, body = null, data, isUrgent } = notification;
  await scheduleNotificationAsync({
    identifier,
    content: {
      title,
      body,
      data,
      sound: 'default',
      ...(isUrgent && { interruptionLevel: 'timeSensitive' }),
    },
    trigger: toTrigger(notification),
  });
  return true;
}

function toTrigger(notification: PlannedNotification) {
  const { channelId = 'default', isUrgent } = notification;
  if ('atMs' in notification) {
    return {
      type: SchedulableTriggerInputTypes.DATE,
      date: notification.atMs,
      channelId,
      // Some makers' phones save their battery and tell of all else minutes late.
      ...(isUrgent && { delivery: 'alarmClock' }),
    } as const;
  }
  const { hour, minute, weekday } = notification.every;
  if (weekday === undefined) {
    return { type: SchedulableTriggerInputTypes.DAILY, hour, minute, channelId } as const;
  }
  // The phone counts Sunday as 1.
  return {
    type: SchedulableTriggerInputTypes.WEEKLY,
    weekday: weekday + 1,
    hour,
    minute,
    channelId,
  } as const;
}

/** Withdraws a notification that is still to come. */
export const withdrawPlannedNotification = (identifier: string): Promise<void> =>
  cancelScheduledNotificationAsync(identifier);

/** Withdraws a notification, also one that is shown already. */
export async function cancelNotification(identifier: string): Promise<void> {
  await withdrawPlannedNotification(identifier);
  await dismissNotificationAsync(identifier);
}

/** The identifiers of all notifications that are still to come. */
export const getPlannedNotifications = async (): Promise<string[]> =>
  (await getAllScheduledNotificationsAsync()).map(({ identifier }) => identifier);

const IMPORTANCE = {
  default: AndroidImportance.DEFAULT,
  high: AndroidImportance.HIGH,
  max: AndroidImportance.MAX,
};

/** One that exists is updated, as far as people have not changed it themselves. */
export async function createNotificationChannel({ id, importance, ...channel }: NotificationChannel) {
  await setNotificationChannelAsync(id, { ...channel, importance: IMPORTANCE[importance] });
}

export const readNotificationPermission = async () => toFinalAnswer(await getPermissionsAsync());

/** Shows the system's question, unless the phone already has a final answer. */
export const askForNotificationPermission = async () => toFinalAnswer(await requestPermissionsAsync());

/** Decides what the person notices of notifications that arrive while the app is open. The last handler counts. */
export function setArrivalHandler(handler: (arrived: ArrivedNotification) => Presentation) {
  setNotificationHandler({
    handleNotification: async ({ request }) => {
      const { shows, sounds } = handler(toArrived(request.content));
      return {
        shouldShowBanner: shows,
        shouldShowList: shows,
        shouldPlaySound: sounds,
        shouldSetBadge: false,
      };
    },
  });
}

const toArrived = ({ title, body, data }: NotificationContent): ArrivedNotification => ({
  title,
  body,
  data: data ?? {},
});

let lastTap = '';

/** Reports the tap that opened the app, then each later one. Returns a function that stops it. */
export function onNotificationTap(listener: (tapped: ArrivedNotification) => void): () => void {
  const take = (response: NotificationResponse) => {
    const { date, request } = response.notification;
    // The phone may report the tap that opened the app twice.
    const tap = `${request.identifier} ${date}`;
    if (tap === lastTap) return;
    lastTap = tap;
    clearLastNotificationResponse();
    listener(toArrived(request.content));
  };
  const opening = getLastNotificationResponse();
  if (opening) take(opening);
  const subscription = addNotificationResponseReceivedListener(take);
  return () => subscription.remove();
}
