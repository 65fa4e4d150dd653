import type { NotificationItem } from '@corvanta/shared/src/notifications/NotificationItem';
import type { ComponentType } from 'react';
import { createSlot } from '#/lib/stores/createSlot';

interface NotificationPlaces {
  /** What can be answered to a challenge, as long as it is open. */
  ChallengeInvitePills?: ComponentType<{ notification: NotificationItem }>;
  /** Opens the form that a client has filled in. Returns false where there is none. */
  openCoachingForm?: (notification: NotificationItem) => boolean;
}

export const notificationPlaces = createSlot<NotificationPlaces>({});
