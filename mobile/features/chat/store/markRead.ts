import { chatApi } from './chatApi';
import { changeConversation, getChatState } from './chatStore';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** The person has seen all messages of a conversation. */
export function markRead(conversationId: string, { force = false } = {}) {
  const unreadCount = getChatState().conversations[conversationId]?.unreadCount ?? 0;
  if (unreadCount === 0 && !force) return;
  changeConversation(conversationId, { unreadCount: 0 });
  // The next message says it again, and so does the next visit.
  chatApi.markRead(conversationId).catch(reportUnexpected);
}
