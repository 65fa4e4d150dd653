import { tellConversationNews } from '@corvanta/shared/src/chat/conversationNews';
import { getSticker } from '@corvanta/shared/src/chat/getSticker';
import { useMemo } from 'react';
import { haveSameItems } from '#/utils/haveSameItems';
import { useStorePart } from '#/hooks/useStorePart';
import { getT } from '#/lib/localization/chosenLanguage';
import type { ChatConversation, ChatMessage, ChatState, ChatUser } from './ChatState';
import { chatStore, CURRENT_USER_ID } from './chatStore';
import { otherMemberId } from './otherMemberId';
import { findCorvantaLinks, isBareLinkMessage, nameLink } from './corvantaLinks';
import { messagePageInfo } from './messagePages';

const GROUP_COLOR = '#06B6D4';

const FALLBACK_USER: ChatUser = {
  id: '',
  get displayName() {
    return getT()('Somebody');
  },
  username: '',
  avatarColor: '#64748B',
  avatarUri: null,
  online: false,
  verified: false,
  isBot: false,
  followsMe: false,
  iFollow: false,
  creatorProfileId: null,
};

export const getUser = ({ users }: ChatState, userId: string): ChatUser => users[userId] ?? FALLBACK_USER;

export const otherUser = (state: ChatState, conversation: ChatConversation): ChatUser =>
  getUser(state, otherMemberId(conversation) ?? '');

export type ConversationAvatar =
  | { kind: 'group'; uri: string | undefined; color: string; name: string; memberIds: string[] }
  | { kind: 'person'; uri: string | null; color: string; name: string; isBot: boolean };

export function conversationAvatar(state: ChatState, conversation: ChatConversation): ConversationAvatar {
  if (conversation.kind === 'group') {
    return {
      kind: 'group',
      uri: conversation.avatarUri,
      color: conversation.avatarColor ?? GROUP_COLOR,
      name: conversationTitle(state, conversation),
      memberIds: conversation.memberIds.filter((id) => id !== CURRENT_USER_ID).slice(0, 3),
    };
  }
  return personAvatar(otherUser(state, conversation));
}

export const personAvatar = ({
  avatarUri,
  avatarColor,
  displayName,
  isBot,
}: ChatUser): ConversationAvatar => ({
  kind: 'person',
  uri: avatarUri,
  color: avatarColor,
  name: displayName,
  isBot,
});

export function conversationTitle(state: ChatState, conversation: ChatConversation): string {
  const t = getT();
  if (conversation.kind === 'group') return conversation.title || t('Group');
  return otherMemberId(conversation) ? otherUser(state, conversation).displayName : t('Conversation');
}

/** One line that stands for a message in lists and replies. */
export function messagePreview(message: ChatMessage | undefined): string {
  const t = getT();
  if (!message) return t('Say hi 👋');
  if (message.deletedForEveryone) return t('🚫 This message was deleted');
  if (message.kind === 'system') {
    const line = message.news && tellConversationNews(message.news);
    return line ? t(line) : (message.systemText ?? '');
  }
  const text = describeContent(message);
  return message.senderId === CURRENT_USER_ID ? t('You: {message}', { message: text }) : text;
}

/** The same without saying whose it is. */
export function describeContent({ kind, stickerId = '', text = '' }: ChatMessage): string {
  const t = getT();
  switch (kind) {
    case 'image':
      return t('📷 Photo');
    case 'audio':
      return t('Voice message');
    case 'video':
      return t('Video');
    case 'sticker':
      return getSticker(stickerId)?.glyph ?? t('Sticker');
    case 'system':
    case 'text': {
      const [link] = findCorvantaLinks(text);
      if (!link || !isBareLinkMessage(text, link)) return text;
      return t('🔗 {page}', { page: nameLink(link) });
    }
  }
}

const isVisible = ({ deletedFor }: ChatMessage) => !deletedFor?.includes(CURRENT_USER_ID);

export const lastVisibleMessage = (state: ChatState, conversationId: string): ChatMessage | undefined =>
  state.messagesByConversation[conversationId]?.findLast(isVisible);

const isWithBlocked = ({ blockedUserIds }: ChatState, conversation: ChatConversation) =>
  conversation.kind === 'dm' && blockedUserIds.includes(otherMemberId(conversation) ?? '');

const isInInbox = (state: ChatState, conversation: ChatConversation) =>
  !conversation.isRequest && !conversation.archived && !isWithBlocked(state, conversation);

/** The assistant and what is pinned stand above all others, and then the newest. */
export const sortConversations = (a: ChatConversation, b: ChatConversation) =>
  Number(b.isBot) - Number(a.isBot) ||
  Number(b.pinned ?? false) - Number(a.pinned ?? false) ||
  b.lastActivityAt - a.lastActivityAt ||
  (a.id < b.id ? -1 : 1);

const listConversations = (state: ChatState, isWanted: (conversation: ChatConversation) => boolean) =>
  Object.values(state.conversations).filter(isWanted).sort(sortConversations);

export const unreadTotal = (state: ChatState): number =>
  listConversations(state, (conversation) => isInInbox(state, conversation)).reduce(
    (sum, { muted, unreadCount }) => sum + (muted ? 0 : unreadCount),
    0,
  );

const useConversations = (isWanted: (state: ChatState, conversation: ChatConversation) => boolean) =>
  useStorePart(
    chatStore,
    (state) => listConversations(state, (conversation) => isWanted(state, conversation)),
    haveSameItems,
  );

export const useInboxConversations = () => useConversations(isInInbox);
export const useRequestConversations = () =>
  useConversations((state, one) => one.isRequest === true && !isWithBlocked(state, one));
export const useGroupConversations = () =>
  useConversations((_state, { kind, archived }) => kind === 'group' && !archived);

const NO_MESSAGES: ChatMessage[] = [];

/** A conversation's messages without those that the person has hidden. */
export function useMessages(conversationId: string): ChatMessage[] {
  const messages =
    useStorePart(chatStore, (state) => state.messagesByConversation[conversationId]) ?? NO_MESSAGES;
  return useMemo(() => (messages.every(isVisible) ? messages : messages.filter(isVisible)), [messages]);
}

export const useMessagePageInfo = (conversationId: string) =>
  useStorePart(chatStore, (state) => messagePageInfo(state, conversationId));

export const useConversation = (conversationId: string): ChatConversation | undefined =>
  useStorePart(chatStore, (state) => state.conversations[conversationId]);

/** Everybody whom the person can write to, by name. */
export const useContacts = () =>
  useStorePart(
    chatStore,
    ({ users, blockedUserIds }) =>
      Object.values(users)
        .filter(({ id }) => id !== CURRENT_USER_ID && id !== 'system' && !blockedUserIds.includes(id))
        .sort((a, b) => a.displayName.localeCompare(b.displayName)),
    haveSameItems,
  );

export interface ConversationMeta {
  title: string;
  avatar: ConversationAvatar;
  isGroup: boolean;
}

/** What a header shows. It stays the same object while that does. */
export function useConversationMeta(conversationId: string): ConversationMeta | null {
  return useStorePart(
    chatStore,
    (state) => {
      const conversation = state.conversations[conversationId];
      if (!conversation) return null;
      return {
        title: conversationTitle(state, conversation),
        avatar: conversationAvatar(state, conversation),
        isGroup: conversation.kind === 'group',
      };
    },
    (a, b) => JSON.stringify(a) === JSON.stringify(b),
  );
}

/** What opens somebody's profile. Nothing for whoever has none, such as the assistant. */
export const profileParamForUser = ({ creatorProfileId }: ChatUser) =>
  creatorProfileId === null ? undefined : { creatorProfileId };
