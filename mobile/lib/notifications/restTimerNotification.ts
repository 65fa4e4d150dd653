import { cancelNotification, scheduleNotification } from '#/platform/notifications/notifications';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** Marks the notification of a finished rest. The open app shows the end of a rest itself. */
export const REST_TIMER_NOTIFICATION_TYPE = 'RestTimer';

/** Named after the rest's end, so that a rest which outlasts the app keeps its one notification at the next start. */
export const createRestTimerNotificationIdentifier = (endsAtMs: number) => `rest-timer-${endsAtMs}`;

/** Resolves with the identifier, or with null when the phone won't show the notification. */
export async function scheduleRestTimerNotificationAsync(
  identifier: string,
  atMs: number,
  label: string,
): Promise<string | null> {
  const isScheduled = await scheduleNotification({
    identifier,
    title: label,
    atMs,
    isUrgent: true,
    data: { type: REST_TIMER_NOTIFICATION_TYPE },
  }).catch(() => false);
  return isScheduled ? identifier : null;
}

/** It doesn't matter if the notification was shown or cancelled before. */
export const cancelRestTimerNotificationAsync = (identifier: string): Promise<void> =>
  cancelNotification(identifier).catch(reportUnexpected);
