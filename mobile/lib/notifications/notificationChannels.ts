import type { NotificationChannel } from '#/platform/notifications/notification';
import { createNotificationChannel, hasNotifications } from '#/platform/notifications/notifications';

const ATTENTION = { vibrationPattern: [0, 250, 250, 250], lightColor: '#FFD200' };

const CHANNELS: readonly NotificationChannel[] = [
  { id: 'default', name: 'Default', importance: 'max', ...ATTENTION },
  {
    id: 'social',
    name: 'Social',
    description: 'High fives, followers, and social activity',
    importance: 'default',
  },
  {
    id: 'reminders',
    name: 'Reminders',
    description: 'Workout, meal logging, and weigh-in reminders',
    importance: 'default',
  },
  {
    id: 'streak',
    name: 'Streak Alerts',
    description: 'Alerts when your streak is at risk',
    importance: 'high',
  },
  {
    id: 'messages',
    name: 'Messages',
    description: 'Direct messages and group chats',
    importance: 'high',
    ...ATTENTION,
  },
];

/** What comes on a channel that does not exist ends up under "Miscellaneous" in Android's settings. Never fails. */
export async function ensureAndroidNotificationChannels(): Promise<void> {
  if (!hasNotifications) return;
  try {
    for (const channel of CHANNELS) await createNotificationChannel(channel);
  } catch (error) {
    console.warn('[Notifications] Failed to set up Android channels:', error);
  }
}
