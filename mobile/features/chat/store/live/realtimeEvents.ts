import type { ChatEvent } from '@corvanta/shared/src/chat/ChatEvent';
import { getAppPhase } from '#/platform/app-state/appState';
import { maybeCelebratePoopUnlock } from '#/shell/visibility/poopUnlock';
import type { ChatMessage } from '../ChatState';
import { isChatThreadOnScreen } from '../activeThread';
import { mapMessage, withConversation } from '../chatRecords';
import { changeChat, CURRENT_USER_ID, getChatState, localId, setMessages } from '../chatStore';
import { claudeReplies } from '../claudeReplies';
import { clearConversationLocal, removeConversationLocal } from '../conversations';
import { getActiveConversationId, refreshConversations, refreshMessages } from '../loading';
import { markRead } from '../markRead';
import { mergeMessages } from '../mergeMessages';
import { showReactions, applySticker } from '../reactions';
import { onRealtimeConnected, onRealtimeEvent } from './realtimeSlot';
import { forgetRemoval, isBeingCleared } from '../removedConversations';
import { noteTyping } from '../typing';

// What happened while the device was away isn't told again.
onRealtimeConnected(() => {
  void refreshConversations({ force: true });
  const active = getActiveConversationId();
  if (active !== null) void refreshMessages(active, { force: true });
});

onRealtimeEvent((event) => {
  switch (event.type) {
    case 'message.created':
      return applyRealtimeMessage(event);
    case 'message.changed':
      return applyChange(mapMessage(event.message));
    case 'receipts.updated':
      return applyReceipts(event);
    case 'conversation.changed':
      return changeChat((state) => withConversation(state, event.conversation));
    case 'conversation.cleared':
      // Here it is empty already, and the person may have written anew.
      return isBeingCleared(event.conversationId) ? undefined : clearConversationLocal(event.conversationId);
    case 'conversation.removed':
      return removeConversationLocal(event.conversationId);
    case 'presence.updated':
      return applyPresence(event);
    case 'typing.updated':
      return noteTyping(event.conversationId, event.userId, event.isTyping);
    case 'reaction.updated':
      return showReactions(event.conversationId, event.messageId, event.reactions);
    case 'sticker.overlay.upsert': {
      const overlay = { ...event.overlay, byUserId: localId(event.overlay.byUserId) };
      return applySticker(event.conversationId, event.messageId, overlay.id, overlay);
    }
    case 'sticker.overlay.remove':
      return applySticker(event.conversationId, event.messageId, event.overlayId, undefined);
  }
});

function applyRealtimeMessage(event: Extract<ChatEvent, { type: 'message.created' }>) {
  const { conversationId } = event.message;
  if (isBeingCleared(conversationId)) return;
  forgetRemoval(conversationId);
  const arrived = [event.message, event.reply].flatMap((message) => (message ? mapMessage(message) : []));
  const isSeen = isChatThreadOnScreen(conversationId) && getAppPhase() === 'active';
  changeChat((state) => {
    const known = state.messagesByConversation[conversationId] ?? [];
    const next = setMessages(state, conversationId, mergeMessages(known, arrived));
    const listed = event.conversation ? withConversation(next, event.conversation) : next;
    const conversation = listed.conversations[conversationId];
    if (!conversation) return listed;
    // The server has counted it in the record that it sent along, or in a list that was quicker.
    const isNew =
      !event.conversation &&
      arrived.some(
        ({ id, senderId, kind, createdAt, deletedForEveryone }) =>
          senderId !== CURRENT_USER_ID &&
          kind !== 'system' &&
          !deletedForEveryone &&
          createdAt >= conversation.lastActivityAt &&
          !known.some((message) => message.id === id),
      );
    const changed = {
      ...conversation,
      unreadCount: isSeen ? 0 : conversation.unreadCount + Number(isNew),
      lastActivityAt: Math.max(conversation.lastActivityAt, event.message.createdAt),
    };
    const conversations = { ...listed.conversations, [conversationId]: changed };
    return claudeReplies.get().reconcileClaudeActivity({ ...listed, conversations }, conversationId);
  });
  maybeCelebratePoopUnlock(arrived);
  for (const { senderId } of arrived) noteTyping(conversationId, senderId, false);
  claudeReplies.get().followClaudeReply(conversationId);
  if (isSeen) markRead(conversationId, { force: true });
  if (!getChatState().conversations[conversationId]) void refreshConversations({ force: true });
}

/** Something about a message that this device has loaded. Others come with their page. */
const applyChange = (message: ChatMessage) =>
  changeChat((state) => {
    const known = state.messagesByConversation[message.conversationId] ?? [];
    if (!known.some(({ id }) => id === message.id)) return state;
    return setMessages(state, message.conversationId, mergeMessages(known, [message]));
  });

const RANKS = ['sent', 'delivered', 'read'];

const applyReceipts = ({ conversationId, status, upTo }: Extract<ChatEvent, { type: 'receipts.updated' }>) =>
  changeChat((state) => {
    const known = state.messagesByConversation[conversationId];
    const isBehind = (message: ChatMessage) =>
      message.senderId === CURRENT_USER_ID &&
      message.createdAt <= upTo &&
      RANKS.includes(message.status) &&
      RANKS.indexOf(message.status) < RANKS.indexOf(status);
    if (!known?.some(isBehind)) return state;
    const ticked = known.map((message) => (isBehind(message) ? { ...message, status } : message));
    return setMessages(state, conversationId, ticked);
  });

const applyPresence = ({ userId, online, lastSeenAt }: Extract<ChatEvent, { type: 'presence.updated' }>) =>
  changeChat((state) => {
    const user = state.users[userId];
    return user ? { ...state, users: { ...state.users, [userId]: { ...user, online, lastSeenAt } } } : state;
  });
