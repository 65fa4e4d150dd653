import { THRONE_TIMER_NOTIFICATION_TYPE } from '#/lib/notifications/throneTimerNotification';
import { getT } from '#/lib/localization/chosenLanguage';
import { createTurns } from '#/lib/turns/createTurns';
import {
  askForNotificationPermission,
  cancelNotification,
  createNotificationChannel,
  scheduleNotification,
} from '#/platform/notifications/notifications';
import { throneTimerBody } from './throneTimer';

/** There is one timer, so its notification has one name: whatever was planned before gives way. */
const IDENTIFIER = 'throne-timer';
const CHANNEL = {
  id: 'throne-timer-v1',
  importance: 'high' as const,
  vibrationPattern: [0, 250, 150, 350],
};

const inTurn = createTurns();
let latest = 0;

interface Planned {
  fireAtMs: number;
  presetSeconds: number;
}

/** Plans the notification of the timer as it is now, or none. Only the newest wish counts. */
export function planThroneNotification(planned: Planned | null): Promise<void> {
  latest += 1;
  const wish = latest;
  return inTurn(async () => {
    if (wish !== latest) return;
    try {
      await cancelNotification(IDENTIFIER);
      if (!planned || planned.fireAtMs <= Date.now()) return;
      const permission = await askForNotificationPermission();
      if (permission !== 'granted' || wish !== latest) return;
      const t = getT();
      const name = t('Throne Timer');
      const description = t('Alerts when the throne timer runs out');
      await createNotificationChannel({ ...CHANNEL, name, description });
      await scheduleNotification({
        identifier: IDENTIFIER,
        channelId: CHANNEL.id,
        isUrgent: true,
        title: name,
        body: t(throneTimerBody(planned.presetSeconds)),
        data: { type: THRONE_TIMER_NOTIFICATION_TYPE },
        atMs: planned.fireAtMs,
      });
    } catch (failure) {
      console.warn('[ThroneTimerNotifications] Failed to schedule:', failure);
    }
  });
}
