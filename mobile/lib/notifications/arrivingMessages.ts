import { getT } from '#/lib/localization/chosenLanguage';
import { createSlot } from '#/lib/stores/createSlot';
import type { ArrivedNotification } from '#/platform/notifications/notification';
import { readNotificationData, readText } from './PushNotificationData';

/** Features that show pushes in their own way connect here. */

export interface ChatNotifications {
  getPreferences: () => { messagesEnabled: boolean; playSound: boolean };
  /** Whether the person wants to hear of such a message there. */
  isWanted: (conversationId: string, text: string) => boolean;
  isThreadOnScreen: (conversationId: string) => boolean;
  /** Fetches the conversations again. It may have to load the chat's code first. */
  refreshConversations: () => Promise<unknown>;
}

export interface ChallengeInvite {
  roomId: string;
  message: string;
  avatarUri?: string | undefined;
}

const chat = createSlot<ChatNotifications>({
  getPreferences: () => ({ messagesEnabled: true, playSound: true }),
  isWanted: () => true,
  isThreadOnScreen: () => false,
  refreshConversations: () => Promise.resolve(),
});
export const connectChatNotifications = chat.fill;
export const getChatNotifications = chat.get;

/** Empty until a feature can show an invite in the app. */
const challenges = createSlot<{ showInvite?: (invite: ChallengeInvite) => unknown }>({});
export const connectChallengeInvites = challenges.fill;
export const getChallengeInvites = challenges.get;

const CHALLENGE_TYPES = new Set<string | undefined>(['ChallengeInvite', 'PushupChallenge']);

/** Returns null for other notifications, and for a challenge without a room. */
export function readChallengeInvite({ body, data }: ArrivedNotification): ChallengeInvite | null {
  const { type, roomId, avatarUrl } = readNotificationData(data);
  if (!CHALLENGE_TYPES.has(type) || !roomId) return null;
  const t = getT();
  const message = readText(body) ?? t('You were challenged to a pushup battle. Jump in!');
  return { roomId, message, avatarUri: avatarUrl };
}
