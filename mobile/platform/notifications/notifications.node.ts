import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import type {
  ArrivedNotification,
  NotificationChannel,
  PlannedNotification,
  Presentation,
} from './notification';
import type { PermissionAnswer } from '../permission/permission';

/** A phone for tests: they answer its questions, push to it, tap on what it shows and read what it has planned. */
export const notificationPhone = {
  /** What the phone reports, and what the person would answer when asked. */
  permission: 'granted' as PermissionAnswer,
  answer: 'granted' as PermissionAnswer,
  questions: 0,
  channels: [] as NotificationChannel[],

  /** A notification arrives while the app is open: what the person notices of it. */
  receive: (arrived: ArrivedNotification): Presentation => handle(arrived),
  tap: (tapped: ArrivedNotification) => void taps.tell(tapped),
};

export const hasNotifications: boolean = true;

const waiting = new Map<string, PlannedNotification>();
const shown = new Set<string>();
let answer: Promise<boolean> = Promise.resolve(true);

export async function scheduleNotification(notification: PlannedNotification): Promise<boolean> {
  const isTaken = (await answer) && notificationPhone.permission === 'granted';
  if (isTaken) waiting.set(notification.identifier, notification);
  return isTaken;
}

export async function withdrawPlannedNotification(identifier: string): Promise<void> {
  waiting.delete(identifier);
}

export async function cancelNotification(identifier: string): Promise<void> {
  await withdrawPlannedNotification(identifier);
  shown.delete(identifier);
}

export const getPlannedNotifications = async (): Promise<string[]> => [...waiting.keys()];

/** For tests: what the phone would still show. */
export const waitingNotifications = () => [...waiting.values()];

/** For tests: the time of a notification has come, and it stays until it is read or withdrawn. */
export function showWaiting(identifier: string) {
  if (waiting.delete(identifier)) shown.add(identifier);
}

export const shownNotifications = () => [...shown];

/** For tests: how the phone answers to notifications that are scheduled from now on. */
export function answerSchedulingWith(next: Promise<boolean>) {
  answer = next;
}

export async function createNotificationChannel(channel: NotificationChannel): Promise<void> {
  notificationPhone.channels.push(channel);
}

export const readNotificationPermission = async (): Promise<PermissionAnswer> => notificationPhone.permission;

export async function askForNotificationPermission(): Promise<PermissionAnswer> {
  notificationPhone.questions += 1;
  notificationPhone.permission = notificationPhone.answer;
  return notificationPhone.answer;
}

let handle: (arrived: ArrivedNotification) => Presentation = () => ({ shows: true, sounds: true });

export function setArrivalHandler(handler: typeof handle) {
  handle = handler;
}

const taps = createListeners<[tapped: ArrivedNotification]>();

export const onNotificationTap = taps.add;
