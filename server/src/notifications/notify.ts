import { randomUUID } from 'node:crypto';
import type { NotificationTypeEnum } from '@corvanta/shared/src/api/valueSets/notificationTypeEnum.generated';
import { openAccess } from '../access/access.ts';
import { relations } from '../access/relations.table.ts';
import { findAccount } from '../account/accounts.ts';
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
  /** Now when left out. */
  happenedAt?: number;
};

/** Removes notifications of one person whose reason no longer exists. */
export function withdraw(
  context: ServerContext,
  userId: string,
  types: readonly NotificationTypeEnum[],
  actor: { creatorProfileId: string },
) {
  for (const type of types) {
    remove(context, 'user_id = ? AND type = ? AND actor_id = ?', userId, type, actor.creatorProfileId);
  }
}

/** Removes from somebody's inbox all that another person has done. */
export const withdrawBetween = (
  context: ServerContext,
  userId: string,
  actor: { creatorProfileId: string },
) => remove(context, 'user_id = ? AND actor_id = ?', userId, actor.creatorProfileId);

/** Removes from all inboxes what was told of a record that is no longer there for others. */
export const withdrawAbout = (context: ServerContext, type: NotificationTypeEnum, relatedEntityId: string) =>
  remove(context, 'related_entity_id = ? AND type = ?', relatedEntityId, type);

/** The same of what was said under it, but for those who still read that there: its owner, and their coach. */
export const withdrawTalk = (context: ServerContext, relatedEntityId: string, ownerId: string) =>
  remove(
    context,
    `related_entity_id = ? AND type = 'Comment' AND user_id <> ?
       AND NOT ${relations.coach.replace(':caller', 'notifications.user_id').replace(':owner', '?')}`,
    relatedEntityId,
    ownerId,
    ownerId,
  );

/** Removes a comment from all inboxes. Older notifications name it by what it says alone. */
export const withdrawComment = (
  context: ServerContext,
  { commentId, feedItemId, told }: { commentId: string; feedItemId: string; told: string },
) =>
  remove(
    context,
    `type = 'Comment' AND related_entity_id = ?
       AND (metadata ->> 'commentId' = ? OR metadata ->> 'commentId' IS NULL AND metadata ->> 'text' = ?)`,
    feedItemId,
    commentId,
    told,
  );

/** Removes from all inboxes what somebody has done. */
export const withdrawFrom = (context: ServerContext, actor: { creatorProfileId: string }) =>
  remove(context, 'actor_id = ?', actor.creatorProfileId);

function remove({ database, live }: ServerContext, which: string, ...values: string[]) {
  const removed = database
    .prepare(`DELETE FROM notifications WHERE ${which} RETURNING user_id`)
    .all(...values)
    .map((row) => String(row.user_id));
  for (const userId of new Set(removed)) live.tell(userId, { type: 'notifications' });
}

/** Puts a notification into a person's inbox, unless they have switched its kind off, or are apart from who caused it. */
export function notify(context: ServerContext, userId: string, notification: NewNotification) {
  const { notificationType, actorCreatorProfileId: value } = notification;
  const actor = value && findAccount(context, { column: 'creator_profile_id', value });
  if (actor && openAccess(context).is('apart', actor.userId, userId)) return;
  if (!wantsNotification(context, userId, notificationType)) return;
  const { database, live, now } = context;
  database
    .prepare(
      `INSERT INTO notifications (notification_id, user_id, created_at, type, related_entity_id, metadata, actor_id, workout_id)
       VALUES (?, ?, ?, ?, ?, ?, ?, ?)`,
    )
    .run(
      randomUUID(),
      userId,
      notification.happenedAt ?? now(),
      notificationType,
      notification.relatedEntityId ?? null,
      notification.metadata ? JSON.stringify(notification.metadata) : null,
      value ?? null,
      notification.workoutId ?? null,
    );
  live.tell(userId, { type: 'notifications' });
}
