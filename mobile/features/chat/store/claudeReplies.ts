import { CLAUDE_USER_ID } from '@corvanta/shared/src/chat/claudeUserId';
import type { ChatMoment } from '@corvanta/shared/src/chat/ChatRecords';
import { createSlot } from '#/lib/stores/createSlot';
import type { ChatMessage, ChatState } from './ChatState';

/** What follows the assistant's answers. Until it exists, conversations with it are like any other. */
export interface ClaudeReplies {
  /** The state with the assistant's progress in a conversation brought in line with its messages. */
  reconcileClaudeActivity: (state: ChatState, conversationId: string) => ChatState;
  /** Called after each change of a conversation's messages: waits for an answer, or no longer. */
  followClaudeReply: (conversationId: string) => void;
  /** Called when a conversation was emptied. */
  clearClaudeReply: (conversationId: string) => void;
  /** Called when the assistant's conversation is opened. */
  prefetchClaudeLocation: () => void;
  /** Called before a question is sent: sees to it that the server knows what it is about, and says what goes along. */
  prepareQuestion: (message: ChatMessage) => Promise<ChatMoment>;
}

export const claudeReplies = createSlot<ClaudeReplies>({
  reconcileClaudeActivity: (state) => state,
  followClaudeReply: () => {},
  clearClaudeReply: () => {},
  prefetchClaudeLocation: () => {},
  prepareQuestion: async () => ({}),
});

export function isClaudeConversation({ conversations, users }: ChatState, conversationId: string): boolean {
  const conversation = conversations[conversationId];
  if (!conversation) return false;
  const isClaude = (id: string) =>
    id === CLAUDE_USER_ID || users[id]?.isBot === true || users[id]?.username === 'claude';
  return conversation.isBot || conversation.memberIds.some(isClaude);
}
