import { randomUUID } from 'node:crypto';
import type { NotificationTypeEnum } from '@corvanta/shared/src/api/valueSets/notificationTypeEnum.generated';
import type { ServerContext } from '../context.ts';
import { wantsNotification } from './preferences.ts';

export type NewNotification = {
  notificationType: NotificationTypeEnum;
  /** The workout, activity, squad or form that it is about. */
  relatedEntityId?: string;
  metadata?: Record<string, unknown>;
  /** The creator profile of the person who caused it. */
  actorCreatorProfileId?: string;
  workoutId?: string;
};

/** Removes notifications whose reason no longer exists. */
export function withdraw(
  { database }: ServerContext,
  userId: string,
  types: readonly NotificationTypeEnum[],
  actor: { creatorProfileId: string },
) {
  const remove = database.prepare(
    'DELETE FROM notifications WHERE user_id = ? AND type = ? AND actor_id = ?',
  );
  for (const type of types) remove.run(userId, type, actor.creatorProfileId);
}

/** Puts a notification into a person's inbox, unless they have switched its kind off. */
export function notify(context: ServerContext, userId: string, notification: NewNotification) {
  if (!wantsNotification(context, userId, notification.notificationType)) return;
  const { database, now } = context;
  database
    .prepare(
      `INSERT INTO notifications (notification_id, user_id, created_at, type, related_entity_id, metadata, actor_id, workout_id)
       VALUES (?, ?, ?, ?, ?, ?, ?, ?)`,
    )
    .run(
      randomUUID(),
      userId,
      now(),
      notification.notificationType,
      notification.relatedEntityId ?? null,
      notification.metadata ? JSON.stringify(notification.metadata) : null,
      notification.actorCreatorProfileId ?? null,
      notification.workoutId ?? null,
    );
}
