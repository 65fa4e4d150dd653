import type { ChatMessage } from '../ChatState';
import { changeChat, updateMessageLocal } from '../chatStore';
import { keepUnsent } from '../outbox';

/** Changes a message that the server doesn't have yet, on the screen and for the next start. */
export function changeUnsent(message: ChatMessage, changes: Partial<ChatMessage>): ChatMessage {
  const changed = { ...message, ...changes };
  changeChat((state) => updateMessageLocal(state, message.conversationId, message.id, () => changed));
  keepUnsent(changed);
  return changed;
}
