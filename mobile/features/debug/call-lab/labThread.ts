import { CLAUDE_USER_ID } from '@corvanta/shared/src/chat/claudeUserId';
import { CURRENT_USER_ID } from '#/features/chat/store/chatStore';
import type { ChatMessage } from '#/features/chat/store/ChatState';
import type { CallResult } from './createLabCall';
import { recapFor } from './landedLogs';

const CONVERSATION_ID = 'lab-ziv-call';

/** One counter for all threads, so that no id comes twice while the app runs. */
let messages = 0;

function write(senderId: string, content: Partial<ChatMessage>, now: number): ChatMessage {
  messages += 1;
  return {
    id: `${CONVERSATION_ID}-${messages}`,
    conversationId: CONVERSATION_ID,
    senderId,
    kind: 'text',
    createdAt: now,
    status: 'read',
    ...content,
  };
}

export const fromZiv = (text: string, now = Date.now()) => write(CLAUDE_USER_ID, { text }, now);
export const fromPerson = (text: string, now = Date.now()) => write(CURRENT_USER_ID, { text }, now);

/** What a call leaves in the thread: how long it took, and what was noted. */
export function messagesAfterCall(
  { script, answered, seconds, landed }: CallResult,
  now = Date.now(),
): ChatMessage[] {
  if (!answered) return [];
  const whole = Math.max(0, Math.floor(seconds));
  const length = `${Math.floor(whole / 60)}:${String(whole % 60).padStart(2, '0')}`;
  const summary = write(CLAUDE_USER_ID, { kind: 'system', systemText: `Call with Ziv · ${length}` }, now);
  const recap = recapFor(script, landed);
  return recap ? [summary, write(CLAUDE_USER_ID, recap, now)] : [summary];
}
