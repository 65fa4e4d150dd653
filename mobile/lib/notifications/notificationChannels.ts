import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { getT } from '#/lib/localization/chosenLanguage';
import type { NotificationChannel } from '#/platform/notifications/notification';
import { createNotificationChannel, hasNotifications } from '#/platform/notifications/notifications';

const ATTENTION = { vibrationPattern: [0, 250, 250, 250], lightColor: '#FFD200' };

interface Channel extends Omit<NotificationChannel, 'name' | 'description'> {
  name: Phrase;
  description?: Phrase;
}

const CHANNELS: readonly Channel[] = [
  { id: 'default', name: phrase('Default'), importance: 'max', ...ATTENTION },
  {
    id: 'social',
    name: phrase('Social'),
    description: phrase('High fives, followers, and social activity'),
    importance: 'default',
  },
  {
    id: 'reminders',
    name: phrase('Reminders'),
    description: phrase('Workout, meal logging, and weigh-in reminders'),
    importance: 'default',
  },
  {
    id: 'streak',
    name: phrase('Streak Alerts'),
    description: phrase('Alerts when your streak is at risk'),
    importance: 'high',
  },
  {
    id: 'messages',
    name: phrase('Messages'),
    description: phrase('Direct messages and group chats'),
    importance: 'high',
    ...ATTENTION,
  },
];

/**
 * Android shows notifications of a missing channel as "Miscellaneous", so all channels are created first. Never
 * fails.
 */
export async function ensureAndroidNotificationChannels(): Promise<void> {
  if (!hasNotifications) return;
  try {
    const t = getT();
    for (const { name, description, ...channel } of CHANNELS) {
      await createNotificationChannel({
        ...channel,
        name: t(name),
        ...(description && { description: t(description) }),
      });
    }
  } catch (error) {
    console.warn('[Notifications] Failed to set up Android channels:', error);
  }
}
