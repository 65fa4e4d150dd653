import { readMetadata } from '@corvanta/shared/src/notifications/readMetadata';

/** What a notification tells the app. It comes from outside, so each field is checked by itself. */
export interface PushNotificationData {
  type?: string | undefined;
  /** Its meaning depends on the type: the id of what the notification is about. */
  deepLinkData?: string | undefined;
  roomId?: string | undefined;
  avatarUrl?: string | undefined;
  conversationId?: string | undefined;
  /** What a comment or a high five is about: "WORKOUT", "ACTIVITY" or "POST". */
  feedItemType?: string | undefined;
}

/** Older pushes give their type and their room only in the general fields. */
export function readNotificationData(data: Record<string, unknown>): PushNotificationData {
  const deepLinkData = readText(data['deepLinkData']);
  return {
    type: readText(data['type']) ?? readText(data['deepLinkType']),
    deepLinkData,
    roomId: readText(data['roomId']) ?? deepLinkData,
    avatarUrl: readText(data['avatarUrl']),
    conversationId: readText(data['conversationId']),
    feedItemType: readText(data['feedItemType']) ?? readText(readMetadata(data['metadata'])['feedItemType']),
  };
}

export const readText = (value: unknown): string | undefined =>
  typeof value === 'string' && value !== '' ? value : undefined;
