import { CLAUDE_USER_ID } from '@corvanta/shared/src/chat/claudeUserId';
import type { ChatMessage, ChatState } from '../store/ChatState';
import { CURRENT_USER_ID } from '../store/chatStore';
import { isClaudeConversation } from '../store/claudeReplies';

export const THINKING = 'Ziv is thinking…';

/** An answer that hasn't come by then may never come. */
export const RECOVERY_AGE_MS = 20_000;

/** What the assistant's messages answer. */
export function claudeReplyCoverage(messages: readonly ChatMessage[]) {
  const replies = messages.filter(({ senderId }) => senderId === CLAUDE_USER_ID);
  const answered = new Set(replies.flatMap(({ claudeTriggerMessageId: id }) => id ?? []));
  const latest = (times: number[]) => Math.max(-Infinity, ...times);
  return {
    answered,
    /** Answers that name no message answer all before them. */
    legacyReplyAt: latest(replies.flatMap((reply) => (reply.claudeTriggerMessageId ? [] : reply.createdAt))),
    latestAnsweredTriggerAt: latest(
      messages.flatMap(({ id, senderId, createdAt }) =>
        senderId === CURRENT_USER_ID && answered.has(id) ? createdAt : [],
      ),
    ),
  };
}

/** The person's messages that the assistant hasn't answered yet, the oldest first. */
export function listWaiting(messages: readonly ChatMessage[]): ChatMessage[] {
  const { answered, legacyReplyAt, latestAnsweredTriggerAt } = claudeReplyCoverage(messages);
  return messages.filter(
    (message) =>
      message.senderId === CURRENT_USER_ID &&
      message.kind !== 'system' &&
      message.status !== 'failed' &&
      !message.deletedForEveryone &&
      !message.deletedFor?.includes(CURRENT_USER_ID) &&
      !answered.has(message.id) &&
      message.createdAt > legacyReplyAt &&
      message.createdAt >= latestAnsweredTriggerAt,
  );
}

export const newestMessageIsClaudeReply = (messages: readonly ChatMessage[]) =>
  messages.some(({ senderId }) => senderId === CLAUDE_USER_ID) && listWaiting(messages).length === 0;

/** Brings what a conversation says of the assistant's work in line with its messages. */
export function reconcileClaudeActivity(
  state: ChatState,
  conversationId: string,
  now = Date.now(),
): ChatState {
  const conversation = state.conversations[conversationId];
  if (!conversation || !isClaudeConversation(state, conversationId)) return state;
  const messages = state.messagesByConversation[conversationId] ?? [];
  const newest = listWaiting(messages).at(-1);
  const { assistantStatus, assistantDraft, assistantRecovery = false } = conversation;
  const isStalled = newest !== undefined && !assistantStatus && now - newest.createdAt >= RECOVERY_AGE_MS;
  const next = {
    assistantStatus: !newest || isStalled ? undefined : (assistantStatus ?? THINKING),
    assistantRecovery: newest !== undefined && (isStalled || assistantRecovery),
    assistantDraft: newest && !isDraftAnswered(messages, assistantDraft) ? assistantDraft : undefined,
  };
  const isSame =
    next.assistantStatus === assistantStatus &&
    next.assistantRecovery === assistantRecovery &&
    next.assistantDraft === assistantDraft;
  if (isSame) return state;
  const changed = { ...conversation, ...next };
  return { ...state, conversations: { ...state.conversations, [conversationId]: changed } };
}

function isDraftAnswered(
  messages: readonly ChatMessage[],
  draft: ChatState['conversations'][string]['assistantDraft'],
): boolean {
  const trigger = messages.find(({ id }) => id === draft?.triggerMessageId);
  if (!trigger) return false;
  const { answered, legacyReplyAt, latestAnsweredTriggerAt } = claudeReplyCoverage(messages);
  return (
    answered.has(trigger.id) ||
    trigger.createdAt <= legacyReplyAt ||
    trigger.createdAt < latestAnsweredTriggerAt
  );
}
