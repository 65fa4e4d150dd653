import type {
  ChatConversationDto,
  ChatMessageDto,
  ChatReactions,
  ChatUserDto,
} from '@corvanta/shared/src/chat/ChatRecords';
import { CLAUDE_USER_ID } from '@corvanta/shared/src/chat/claudeUserId';
import type { ChatConversation, ChatMessage, ChatState, ChatUser } from './ChatState';
import { changeChat, localId } from './chatStore';
import { withUnsentReactions } from './outbox';
import { isStillRemoved } from './removedConversations';

/** The server's records as the store keeps them. */

export const mapUser = (user: ChatUserDto): ChatUser => ({
  id: localId(user.userId),
  displayName: user.userId === CLAUDE_USER_ID ? 'Ziv' : user.displayName,
  username: user.username,
  avatarColor: user.avatarColor,
  avatarUri: user.avatarUrl ?? null,
  online: user.online,
  lastSeenAt: user.lastSeenAt,
  verified: user.isBot,
  isBot: user.isBot,
  followsMe: true,
  iFollow: true,
  creatorProfileId: user.creatorProfileId,
});

export const usersFromMembers = (members: readonly ChatUserDto[]): Record<string, ChatUser> =>
  Object.fromEntries(members.map((member) => [localId(member.userId), mapUser(member)]));

/** What only this device knows of a conversation stays. */
export const mapConversation = (
  record: ChatConversationDto,
  previous: ChatConversation | undefined,
): ChatConversation => ({
  pinned: previous?.pinned,
  archived: previous?.archived,
  assistantStatus: previous?.assistantStatus,
  assistantRecovery: previous?.assistantRecovery,
  assistantDraft: previous?.assistantDraft,
  id: record.id,
  kind: record.kind,
  title: record.title ?? undefined,
  avatarColor: record.avatarColor ?? undefined,
  memberIds: record.members.map(({ userId }) => localId(userId)),
  adminIds: record.adminIds.map(localId),
  createdBy: localId(record.createdBy),
  createdAt: record.createdAt,
  lastActivityAt: record.lastActivityAt,
  unreadCount: record.unreadCount,
  muted: record.muted,
  notifyLevel: record.notifyLevel,
  isRequest: record.isRequest,
  isBot: record.isBot === true || record.members.some((one) => one.isBot || one.userId === CLAUDE_USER_ID),
  squadId: record.squadId ?? undefined,
});

export const mapMessage = (message: ChatMessageDto): ChatMessage => ({
  ...message,
  senderId: localId(message.senderId),
  ...(message.deletedFor && { deletedFor: message.deletedFor.map(localId) }),
  ...(message.reactions && {
    reactions: withUnsentReactions(message.id, mapReactionUserIds(message.reactions, localId)),
  }),
  ...(message.stickerOverlays && {
    stickerOverlays: message.stickerOverlays.map((overlay) => ({
      ...overlay,
      byUserId: localId(overlay.byUserId),
    })),
  }),
});

export const mapReactionUserIds = (reactions: ChatReactions, map: (id: string) => string): ChatReactions =>
  Object.fromEntries(Object.entries(reactions).map(([emoji, ids]) => [emoji, ids.map(map)]));

/** The state with a conversation and its members as the server has them. */
export function withConversation(state: ChatState, record: ChatConversationDto): ChatState {
  if (isStillRemoved(record)) return state;
  const conversation = mapConversation(record, state.conversations[record.id]);
  return {
    ...state,
    users: { ...state.users, ...usersFromMembers(record.members) },
    conversations: { ...state.conversations, [record.id]: conversation },
  };
}

export const ingestConversationDto = (record: ChatConversationDto) =>
  changeChat((state) => withConversation(state, record));
