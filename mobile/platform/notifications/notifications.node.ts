import type { TimedNotification } from './notifications';

export type { TimedNotification } from './notifications';

const waiting = new Map<string, TimedNotification>();
let answer: Promise<boolean> = Promise.resolve(true);

export async function scheduleNotification(notification: TimedNotification): Promise<boolean> {
  const isTaken = await answer;
  if (isTaken) waiting.set(notification.identifier, notification);
  return isTaken;
}

export async function cancelNotification(identifier: string): Promise<void> {
  waiting.delete(identifier);
}

/** For tests: what the phone would still show. */
export const waitingNotifications = () => [...waiting.values()];

/** For tests: when and what the phone answers to what is scheduled from now on. */
export function answerSchedulingWith(next: Promise<boolean>) {
  answer = next;
}
