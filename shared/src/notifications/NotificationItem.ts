import type { NotificationTypeEnum } from '../api/valueSets/notificationTypeEnum.generated.ts';
import type { PublicProfile } from '../account/PublicProfile.ts';

/** Something that others did and that concerns the person. */
export interface NotificationItem {
  notificationId: string;
  notificationType?: NotificationTypeEnum;
  createdAt?: string;
  isRead?: boolean;
  /** The workout, activity, post, squad or form that it is about. */
  relatedEntityId?: string | null;
  workoutReference?: { workoutId?: string } | null;
  /** Who caused it. */
  actorCreatorProfile?: PublicProfile | null;
  /** JSON with what only some types tell. */
  metadata?: string | null;
}

/** How many notifications the person has not seen. */
export type UnreadCount = number;
