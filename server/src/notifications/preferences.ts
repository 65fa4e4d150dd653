import type { NotificationTypeEnum } from '@corvanta/shared/src/api/valueSets/notificationTypeEnum.generated';
import { NOTIFICATION_CHOICES } from '@corvanta/shared/src/notifications/notificationChoices.table';
import type { ServerContext } from '../context.ts';
import { readRecord } from '../api/input.ts';

export function readPreferences({ database }: ServerContext, userId: string): Record<string, unknown> {
  const row = database
    .prepare('SELECT preferences FROM notification_preferences WHERE user_id = ?')
    .get(userId);
  return row ? readRecord(JSON.parse(String(row.preferences))) : {};
}

export function wantsNotification(context: ServerContext, userId: string, type: NotificationTypeEnum) {
  const choice = NOTIFICATION_CHOICES.find(({ types }) => types.includes(type));
  return !choice || readPreferences(context, userId)[choice.name] !== false;
}
