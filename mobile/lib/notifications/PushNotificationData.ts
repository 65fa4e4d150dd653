/**
 * What a notification tells the app, whether the server pushed it or the app planned it. It comes from outside, so each
 * field is read on its own.
 */
export interface PushNotificationData {
  type?: string | undefined;
  /** A text of the type's own: the id of what the notification is about. */
  deepLinkData?: string | undefined;
  roomId?: string | undefined;
  avatarUrl?: string | undefined;
  conversationId?: string | undefined;
}

/** Older pushes name their type and their room by the general fields alone. */
export function readNotificationData(data: Record<string, unknown>): PushNotificationData {
  const deepLinkData = readText(data['deepLinkData']);
  return {
    type: readText(data['type']) ?? readText(data['deepLinkType']),
    deepLinkData,
    roomId: readText(data['roomId']) ?? deepLinkData,
    avatarUrl: readText(data['avatarUrl']),
    conversationId: readText(data['conversationId']),
  };
}

export const readText = (value: unknown): string | undefined =>
  typeof value === 'string' && value !== '' ? value : undefined;
