import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import { nextOccurrence } from './nextOccurrence';
import type {
  ArrivedNotification,
  NotificationChannel,
  PlannedNotification,
  Presentation,
} from './notification';
import type { PermissionAnswer } from '../permission/permission';
import { onSimulatedPush } from './simulatedPushes';

export const hasNotifications = typeof Notification !== 'undefined';

const timers = new Map<string, ReturnType<typeof setTimeout>>();
const shownNow = new Map<string, Notification>();

/** Browsers keep no schedule, so notifications come only while the app's tab is open. */
export async function scheduleNotification(notification: PlannedNotification): Promise<boolean> {
  if ((await readNotificationPermission()) !== 'granted') return false;
  await withdrawPlannedNotification(notification.identifier);
  startTimer(notification, Date.now());
  return true;
}

function startTimer(notification: PlannedNotification, afterMs: number) {
  const atMs =
    'atMs' in notification
      ? notification.atMs
      : nextOccurrence(notification.every, new Date(afterMs)).getTime();
  const arrive = () => {
    timers.delete(notification.identifier);
    // A timer may be early by a moment, which must not count as the next occurrence.
    if ('every' in notification) startTimer(notification, Math.max(atMs, Date.now()));
    receive(notification, notification.identifier);
  };
  timers.set(notification.identifier, setTimeout(arrive, atMs - Date.now()));
}

export async function withdrawPlannedNotification(identifier: string): Promise<void> {
  clearTimeout(timers.get(identifier));
  timers.delete(identifier);
}

export async function cancelNotification(identifier: string): Promise<void> {
  await withdrawPlannedNotification(identifier);
  shownNow.get(identifier)?.close();
  shownNow.delete(identifier);
}

export const getPlannedNotifications = async (): Promise<string[]> => [...timers.keys()];

/** Only Android has channels. */
export const createNotificationChannel = async (_channel: NotificationChannel): Promise<void> => {};

export const readNotificationPermission = async (): Promise<PermissionAnswer> =>
  hasNotifications ? toAnswer(Notification.permission) : 'undetermined';

export const askForNotificationPermission = async (): Promise<PermissionAnswer> =>
  hasNotifications ? toAnswer(await Notification.requestPermission()) : 'undetermined';

const toAnswer = (permission: NotificationPermission) =>
  permission === 'default' ? 'undetermined' : permission;

let handle: (arrived: ArrivedNotification) => Presentation = () => ({ shows: true, sounds: true });

export function setArrivalHandler(handler: typeof handle) {
  handle = handler;
}

const taps = createListeners<[tapped: ArrivedNotification]>();

export const onNotificationTap = taps.add;

function receive(arrived: ArrivedNotification, tag = '') {
  const isWatched = document.visibilityState === 'visible';
  const { shows, sounds } = isWatched ? handle(arrived) : { shows: true, sounds: true };
  if (shows) present(arrived, { tag, silent: !sounds });
}

function present(arrived: ArrivedNotification, options: NotificationOptions) {
  try {
    const shown = new Notification(arrived.title ?? '', { ...options, body: arrived.body ?? '' });
    if (options.tag) shownNow.set(options.tag, shown);
    shown.addEventListener('click', () => {
      window.focus();
      shown.close();
      taps.tell(arrived);
    });
  } catch {
    // Browsers on phones show notifications only for installed pages.
  }
}

onSimulatedPush(receive);
