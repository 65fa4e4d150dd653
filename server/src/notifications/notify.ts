import { randomUUID } from 'node:crypto';
import type { NotificationTypeEnum } from '@corvanta/shared/src/api/valueSets/notificationTypeEnum.generated';
import type { ServerContext } from '../context.ts';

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

/** Puts a notification into a person's inbox. */
export function notify({ database, now }: ServerContext, userId: string, notification: NewNotification) {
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
