import type { ApiAnswer, Once } from '@corvanta/shared/src/api/client';
import { acceptChat } from '@corvanta/shared/src/api/client/acceptChat.generated';
import { addChatMembers } from '@corvanta/shared/src/api/client/addChatMembers.generated';
import { blockChatUser } from '@corvanta/shared/src/api/client/blockChatUser.generated';
import { clearAgenticChatConversation } from '@corvanta/shared/src/api/client/clearAgenticChatConversation.generated';
import { deleteChatMessage } from '@corvanta/shared/src/api/client/deleteChatMessage.generated';
import { getBlockedChatUsers } from '@corvanta/shared/src/api/client/getBlockedChatUsers.generated';
import { getChatContact } from '@corvanta/shared/src/api/client/getChatContact.generated';
import { getChatContacts } from '@corvanta/shared/src/api/client/getChatContacts.generated';
import { getChatConversations } from '@corvanta/shared/src/api/client/getChatConversations.generated';
import { getChatMessages } from '@corvanta/shared/src/api/client/getChatMessages.generated';
import { leaveChat } from '@corvanta/shared/src/api/client/leaveChat.generated';
import { markChatRead } from '@corvanta/shared/src/api/client/markChatRead.generated';
import { muteChat } from '@corvanta/shared/src/api/client/muteChat.generated';
import { openSquadChat } from '@corvanta/shared/src/api/client/openSquadChat.generated';
import { placeChatSticker } from '@corvanta/shared/src/api/client/placeChatSticker.generated';
import { removeChatMember } from '@corvanta/shared/src/api/client/removeChatMember.generated';
import { removeChatSticker } from '@corvanta/shared/src/api/client/removeChatSticker.generated';
import { sendChatMessage } from '@corvanta/shared/src/api/client/sendChatMessage.generated';
import { setChatAdmin } from '@corvanta/shared/src/api/client/setChatAdmin.generated';
import { setChatReaction } from '@corvanta/shared/src/api/client/setChatReaction.generated';
import { setChatTyping } from '@corvanta/shared/src/api/client/setChatTyping.generated';
import { startChatConversation } from '@corvanta/shared/src/api/client/startChatConversation.generated';
import { unblockChatUser } from '@corvanta/shared/src/api/client/unblockChatUser.generated';
import { updateChatConversation } from '@corvanta/shared/src/api/client/updateChatConversation.generated';
import type { ChatMoment, ChatSendBody, StickerOverlay } from '@corvanta/shared/src/chat/ChatRecords';
import { getFailureMessage, getFailureStatus } from '#/lib/client/apiErrors';

/** The server refused something. What it says is meant for the person. */
export class ChatApiError extends Error {
  override readonly name = 'ChatApiError';
  readonly status: number;
  readonly userMessage: string | undefined;

  constructor(status: number, cause: unknown) {
    const message = getFailureMessage(cause);
    super(message, { cause });
    this.status = status;
    this.userMessage = status < 500 ? message || undefined : undefined;
  }
}

/** Hands out the payload. A refusal becomes a `ChatApiError`; what failed on the way stays what it is. */
async function ask<Data>(answer: Promise<ApiAnswer<Data>>): Promise<Data> {
  return (await refuse(answer)).data;
}

async function refuse<Answer>(answer: Promise<Answer>): Promise<Answer> {
  try {
    return await answer;
  } catch (failure) {
    const status = getFailureStatus(failure);
    throw status === undefined ? failure : new ChatApiError(status, failure);
  }
}

interface Paging {
  limit: number;
  cursor?: string | null | undefined;
}

/** The chat's calls to the server. Ids are the server's own. */
export const chatApi = {
  contacts: ({ signal, ...params }: Paging & { search?: string; signal?: AbortSignal | undefined }) =>
    ask(getChatContacts({ ...params }, { signal })),
  contact: (userId: string) => ask(getChatContact(userId)),
  conversations: (params: Paging) => ask(getChatConversations({ ...params })),
  messages: (
    conversationId: string,
    params: { limit: number; after?: string | null; before?: string | null },
  ) => ask(getChatMessages(conversationId, params)),
  send: (
    conversationId: string,
    body: ChatSendBody,
    clientMessageId: string,
    { replyToId, moment }: { replyToId?: string | undefined; moment?: ChatMoment | undefined },
  ) => ask(sendChatMessage(conversationId, { ...body, clientMessageId, replyToId, moment })),
  typing: (conversationId: string, isTyping: boolean) => refuse(setChatTyping(conversationId, { isTyping })),
  markRead: (conversationId: string) => refuse(markChatRead(conversationId)),
  deleteMessage: (messageId: string) => refuse(deleteChatMessage(messageId)),
  react: (messageId: string, emoji: string, added: boolean) =>
    ask(setChatReaction(messageId, { emoji, added })),
  upsertStickerOverlay: (messageId: string, { id, ...overlay }: StickerOverlay) =>
    ask(placeChatSticker(messageId, id, overlay)),
  removeStickerOverlay: (messageId: string, overlayId: string) =>
    refuse(removeChatSticker(messageId, overlayId)),

  startDirect: (userId: string) => ask(startChatConversation({ userId }, { once: {} })),
  startGroup: (title: string, memberIds: string[], once: Once) =>
    ask(startChatConversation({ title, memberIds }, { once })),
  rename: (conversationId: string, title: string) =>
    ask(updateChatConversation(conversationId, { title }, { once: {} })),
  squadChannel: (squadId: string) => ask(openSquadChat(squadId)),
  mute: (conversationId: string, muted: boolean) => refuse(muteChat(conversationId, { muted })),
  accept: (conversationId: string) => refuse(acceptChat(conversationId)),
  leave: (conversationId: string) => refuse(leaveChat(conversationId, { once: {} })),
  clear: (conversationId: string) => refuse(clearAgenticChatConversation(conversationId)),
  addMembers: (conversationId: string, userIds: string[]) =>
    refuse(addChatMembers(conversationId, { userIds })),
  removeMember: (conversationId: string, userId: string) => refuse(removeChatMember(conversationId, userId)),
  setAdmin: (conversationId: string, userId: string, admin: boolean) =>
    refuse(setChatAdmin(conversationId, userId, { admin })),

  blocked: () => ask(getBlockedChatUsers()),
  block: (userId: string) => refuse(blockChatUser(userId)),
  unblock: (userId: string) => refuse(unblockChatUser(userId)),
};
