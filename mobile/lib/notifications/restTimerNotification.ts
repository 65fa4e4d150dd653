import { cancelNotification, scheduleNotification } from '#/platform/notifications/notifications';

/** Marks the notification that a rest is over. The open app shows that itself. */
export const REST_TIMER_NOTIFICATION_TYPE = 'RestTimer';

/** After its end, so that a rest which outlives the app keeps its one notification at the next start. */
export const createRestTimerNotificationIdentifier = (endsAtMs: number) => `rest-timer-${endsAtMs}`;

/** Resolves to the identifier, or to null when the phone will show nothing. */
export async function scheduleRestTimerNotificationAsync(
  identifier: string,
  atMs: number,
  label: string,
): Promise<string | null> {
  const isScheduled = await scheduleNotification({
    identifier,
    title: label,
    atMs,
    data: { type: REST_TIMER_NOTIFICATION_TYPE },
  }).catch(() => false);
  return isScheduled ? identifier : null;
}

/** One that was shown or cancelled before is no failure. */
export const cancelRestTimerNotificationAsync = (identifier: string): Promise<void> =>
  cancelNotification(identifier).catch(() => {});
