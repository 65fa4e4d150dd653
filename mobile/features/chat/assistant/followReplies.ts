import { inTime } from '@corvanta/shared/src/utils/inTime';
import { optional } from '#/db/optional';
import { hasPendingLocalSyncChanges } from '#/db/sync/hasPendingLocalSyncChanges';
import { isOnline, triggerBackgroundSync } from '#/lib/connectivity/connectivity';
import type { ChatMessage } from '../store/ChatState';
import { changeChat, changeConversation, getChatState, onChatReset } from '../store/chatStore';
import { isClaudeConversation } from '../store/claudeReplies';
import { refreshMessages } from '../store/loading';
import { askAgain, retryMessage } from '../store/sending';
import {
  listWaiting,
  newestMessageIsClaudeReply,
  reconcileClaudeActivity,
  RECOVERY_AGE_MS,
  THINKING,
} from './waitingMessages';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** The live connection brings the answer. Where it fails, this does. */
const POLL_MS = 3000;
/** After that nobody waits any longer. */
const REPLY_MS = RECOVERY_AGE_MS;

interface Pending {
  /** The message that is waited for. Another one begins the time anew. */
  questionId: string;
  reply: ReturnType<typeof setTimeout>;
  poll: ReturnType<typeof setTimeout> | undefined;
}

const pending = new Map<string, Pending>();
onChatReset(() => {
  for (const id of pending.keys()) clearClaudeReplyTimers(id);
});

const messagesOf = (conversationId: string) => getChatState().messagesByConversation[conversationId] ?? [];
/** The same before and after the server has stored it. */
const keyOf = ({ clientMessageId, id }: ChatMessage) => clientMessageId ?? id;

/** Called after each change: waits for an answer, or no longer. */
export function followClaudeReply(conversationId: string) {
  if (!isClaudeConversation(getChatState(), conversationId)) return;
  changeChat((state) => reconcileClaudeActivity(state, conversationId));
  const messages = messagesOf(conversationId);
  const question = listWaiting(messages).at(-1);
  const isThinking = getChatState().conversations[conversationId]?.assistantStatus !== undefined;
  const wasPending = pending.has(conversationId);
  setClaudeReplyPending(conversationId, isThinking && question ? keyOf(question) : null);
  // What the assistant has logged is on the server, and the diary of this device doesn't have it yet.
  const hasArrived = wasPending && newestMessageIsClaudeReply(messages);
  if (hasArrived && messages.at(-1)?.cards?.length) triggerBackgroundSync(optional.syncDatabase);
}

function setClaudeReplyPending(conversationId: string, questionId: string | null) {
  if (questionId === null) return clearClaudeReplyTimers(conversationId);
  if (pending.get(conversationId)?.questionId === questionId) return;
  clearClaudeReplyTimers(conversationId);
  pending.set(conversationId, {
    questionId,
    reply: setTimeout(giveUp, REPLY_MS, conversationId),
    poll: pollSoon(conversationId),
  });
}

function clearClaudeReplyTimers(conversationId: string) {
  const { reply, poll: next } = pending.get(conversationId) ?? {};
  clearTimeout(reply);
  clearTimeout(next);
  pending.delete(conversationId);
}

/** The time for an answer is over: the conversation says so, and offers another try. */
function giveUp(conversationId: string) {
  clearClaudeReplyTimers(conversationId);
  clearAssistantProgress(conversationId);
  const newest = listWaiting(messagesOf(conversationId)).at(-1);
  // Whatever this device's clock says, it has waited long enough.
  const now = Math.max(Date.now(), (newest?.createdAt ?? 0) + RECOVERY_AGE_MS);
  changeChat((state) => reconcileClaudeActivity(state, conversationId, now));
}

const pollSoon = (conversationId: string) => setTimeout(() => void poll(conversationId), POLL_MS);

async function poll(conversationId: string) {
  await refreshMessages(conversationId, { force: true });
  const waited = pending.get(conversationId);
  if (waited) waited.poll = pollSoon(conversationId);
}

function clearAssistantProgress(conversationId: string) {
  const { assistantStatus, assistantDraft, assistantRecovery } =
    getChatState().conversations[conversationId] ?? {};
  if (!assistantStatus && !assistantDraft && !assistantRecovery) return;
  changeConversation(conversationId, {
    assistantStatus: undefined,
    assistantDraft: undefined,
    assistantRecovery: false,
  });
}

/** For an emptied conversation. */
export function clearClaudeReply(conversationId: string) {
  clearClaudeReplyTimers(conversationId);
  clearAssistantProgress(conversationId);
}

/** Sends what was never answered once more, the same message under the same id. */
export function tryAgain(conversationId: string) {
  const waiting = listWaiting(messagesOf(conversationId));
  changeConversation(conversationId, { assistantStatus: THINKING, assistantRecovery: false });
  followClaudeReply(conversationId);
  for (const { id, status } of waiting) {
    if (status === 'failed') retryMessage(conversationId, id);
    else if (status !== 'sending') void askAgain(conversationId, id);
  }
}

/** The server knows only what was synced, and nobody waits longer for that than for an answer. */
const MOST_SYNC_MS = 5000;

export async function syncBeforeQuestion() {
  if (!isOnline() || !(await hasPendingLocalSyncChanges().catch(() => true))) return;
  await inTime(optional.syncDatabase().catch(reportUnexpected), MOST_SYNC_MS, () => {});
}
