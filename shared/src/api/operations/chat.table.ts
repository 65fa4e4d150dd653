import type { OperationTable } from './operation.ts';

/** Conversations between people. */
export const chatOperations = {
  getChatContacts: {
    call: 'GET /chat/contacts',
    takes: 'params',
    answer: { type: 'ChatContactsPage', from: 'chat/ChatRecords' },
  },
  getChatContact: {
    call: 'GET /chat/contacts/{userId}',
    answer: { type: 'ChatUserDto', from: 'chat/ChatRecords' },
  },
  getBlockedChatUsers: {
    call: 'GET /chat/blocked',
    answer: { type: 'ChatUserDto[]', from: 'chat/ChatRecords' },
  },
  blockChatUser: { call: 'PUT /chat/blocked/{userId}' },
  unblockChatUser: { call: 'DELETE /chat/blocked/{userId}' },

  getChatConversations: {
    call: 'GET /chat/conversations',
    takes: 'params',
    answer: { type: 'ChatConversationsPage', from: 'chat/ChatRecords' },
  },
  startChatConversation: {
    call: 'POST /chat/conversations',
    takes: 'data',
    once: true,
    answer: { type: 'ChatConversationDto', from: 'chat/ChatRecords' },
  },
  openSquadChat: {
    call: 'POST /chat/squads/{squadId}/conversation',
    answer: { type: 'ChatConversationDto', from: 'chat/ChatRecords' },
  },
  updateChatConversation: {
    call: 'PATCH /chat/conversations/{conversationId}',
    takes: 'data',
    once: true,
    answer: { type: 'ChatConversationDto', from: 'chat/ChatRecords' },
  },
  markChatRead: { call: 'POST /chat/conversations/{conversationId}/read' },
  setChatTyping: { call: 'POST /chat/conversations/{conversationId}/typing', takes: 'data' },
  muteChat: { call: 'PUT /chat/conversations/{conversationId}/mute', takes: 'data' },
  acceptChat: { call: 'POST /chat/conversations/{conversationId}/accept' },
  leaveChat: { call: 'POST /chat/conversations/{conversationId}/leave', once: true },

  addChatMembers: { call: 'POST /chat/conversations/{conversationId}/members', takes: 'data' },
  removeChatMember: { call: 'DELETE /chat/conversations/{conversationId}/members/{userId}' },
  setChatAdmin: { call: 'PUT /chat/conversations/{conversationId}/members/{userId}', takes: 'data' },

  getChatMessages: {
    call: 'GET /chat/conversations/{conversationId}/messages',
    takes: 'params',
    answer: { type: 'ChatMessagePage', from: 'chat/ChatRecords' },
  },
  sendChatMessage: {
    call: 'POST /chat/conversations/{conversationId}/messages',
    takes: 'data',
    answer: { type: 'ChatSendResult', from: 'chat/ChatRecords' },
  },
  deleteChatMessage: { call: 'DELETE /chat/messages/{messageId}' },
  setChatReaction: {
    call: 'PUT /chat/messages/{messageId}/reactions',
    takes: 'data',
    answer: { type: 'ChatReactions', from: 'chat/ChatRecords' },
  },
  placeChatSticker: {
    call: 'PUT /chat/messages/{messageId}/stickers/{overlayId}',
    takes: 'data',
    answer: { type: 'StickerOverlay', from: 'chat/ChatRecords' },
  },
  removeChatSticker: { call: 'DELETE /chat/messages/{messageId}/stickers/{overlayId}' },
} satisfies OperationTable;
