import type { Once } from '@corvanta/shared/src/api/client';
import { removeCreatorSquadItem } from '@corvanta/shared/src/api/client/removeCreatorSquadItem.generated';
import type { ChatConversationDto } from '@corvanta/shared/src/chat/ChatRecords';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import type { ChatConversation, ChatMessage, ChatState, MessagePageInfo } from './ChatState';
import { chatApi } from './chatApi';
import { ingestConversationDto } from './chatRecords';
import {
  changeChat,
  changeConversation,
  dropAnswers,
  getChatState,
  onChatReset,
  requestIsCurrent,
  serverIdFor,
  setMessages,
  setMyGuid,
  takeTicket,
} from './chatStore';
import { claudeReplies, isClaudeConversation } from './claudeReplies';
import {
  getActiveConversationId,
  refreshConversations,
  refreshMessages,
  setActiveConversation,
} from './loading';
import { setMessagePageInfo } from './messagePages';
import { closeConversationPane, getConversationPane } from './conversationPane';
import { dropUnsentOf } from './outbox';
import { ensureRealtimeSlot } from './live/realtimeSlot';
import {
  forgetRemoval,
  isStillRemoved,
  markClearing,
  markRemoved,
  onConversationLost,
} from './removedConversations';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

export const directConversationIdForUser = ({ conversations }: ChatState, userId: string) =>
  Object.values(conversations).find(({ kind, memberIds }) => kind === 'dm' && memberIds.includes(userId))?.id;

/** Finds or begins the conversation with somebody. Returns its id. */
export async function startDirectConversation(userId: string): Promise<string> {
  const known = directConversationIdForUser(getChatState(), userId);
  if (known) {
    ensureRealtimeSlot();
    return known;
  }
  return openConversation(() => chatApi.startDirect(serverIdFor(userId)));
}

/** Makes a group of the person and others. Returns its id. */
export const startGroupConversation = (title: string, userIds: string[], once: Once) =>
  openConversation(() => chatApi.startGroup(title.trim(), userIds.map(serverIdFor), once));

async function openConversation(ask: () => Promise<ChatConversationDto>): Promise<string> {
  const ticket = takeTicket();
  const record = await ask();
  if (!requestIsCurrent(ticket)) throw new Error('The chat session changed.');
  forgetRemoval(record.id);
  ingestConversationDto(record);
  ensureRealtimeSlot();
  void refreshMessages(record.id);
  return record.id;
}

const squadChannels = new Map<string, string>();
const resolving = new Map<string, Promise<string>>();
onChatReset(() => {
  squadChannels.clear();
  resolving.clear();
});

export const getSquadConversationId = (squadId: string) =>
  squadChannels.get(squadId) ??
  Object.values(getChatState().conversations).find((conversation) => conversation.squadId === squadId)?.id;

function resolveSquadChannel(squadId: string): Promise<string> {
  const running = resolving.get(squadId);
  if (running) return running;
  const resolve = async () => {
    const ticket = takeTicket();
    try {
      const record = await chatApi.squadChannel(squadId);
      if (!requestIsCurrent(ticket)) throw new Error('The chat session changed.');
      ingestConversationDto(record);
      squadChannels.set(squadId, record.id);
      return record.id;
    } finally {
      if (requestIsCurrent(ticket)) resolving.delete(squadId);
    }
  };
  const started = resolve();
  resolving.set(squadId, started);
  return started;
}

/** The conversation of a squad's members. A known one is there at once. */
export async function openSquadChannel(squadId: string): Promise<string> {
  const known = getSquadConversationId(squadId);
  const resolved = resolveSquadChannel(squadId);
  resolved.catch(reportUnexpected); // a known channel is only brought up to date
  const conversationId = known ?? (await resolved);
  forgetRemoval(conversationId);
  ensureRealtimeSlot();
  void refreshMessages(conversationId);
  return conversationId;
}

export function prefetchSquadChannel(squadId: string | undefined, userId: string | undefined) {
  if (!squadId || !userId) return;
  setMyGuid(userId);
  if (!getSquadConversationId(squadId)) resolveSquadChannel(squadId).catch(reportUnexpected);
}

/** Shows a change of a conversation at once, and takes it back when the server refuses it. */
async function changeAtServer(
  conversationId: string,
  change: (conversation: ChatConversation) => Partial<ChatConversation>,
  send: () => Promise<unknown>,
) {
  const ticket = takeTicket(conversationId);
  const former = getChatState().conversations[conversationId];
  if (!former) return;
  const changes = change(former);
  changeConversation(conversationId, changes);
  try {
    await send();
  } catch (failure) {
    if (requestIsCurrent(ticket)) {
      const names = Object.keys(changes) as (keyof ChatConversation)[];
      changeConversation(conversationId, Object.fromEntries(names.map((name) => [name, former[name]])));
    }
    throw failure;
  }
}

/** These reject when the server refuses. What was shown is then as before. */

export const removeMember = (conversationId: string, userId: string) =>
  changeAtServer(
    conversationId,
    ({ memberIds, adminIds }) => ({
      memberIds: memberIds.filter((id) => id !== userId),
      adminIds: adminIds.filter((id) => id !== userId),
    }),
    () => chatApi.removeMember(conversationId, serverIdFor(userId)),
  );

export const setGroupAdmin = (conversationId: string, userId: string, admin: boolean) =>
  changeAtServer(
    conversationId,
    ({ adminIds }) => {
      const others = adminIds.filter((id) => id !== userId);
      return { adminIds: admin ? [...others, userId] : others };
    },
    () => chatApi.setAdmin(conversationId, serverIdFor(userId), admin),
  );

export const addMembers = (conversationId: string, userIds: string[]) =>
  changeAtServer(
    conversationId,
    ({ memberIds }) => ({ memberIds: [...new Set([...memberIds, ...userIds])] }),
    () => chatApi.addMembers(conversationId, userIds.map(serverIdFor)),
  );

export const renameGroup = (conversationId: string, title: string) =>
  changeAtServer(
    conversationId,
    () => ({ title: title.trim() }),
    () => chatApi.rename(conversationId, title.trim()),
  );

export const setMuted = (conversationId: string, muted: boolean) =>
  changeAtServer(
    conversationId,
    () => ({ muted }),
    () => chatApi.mute(conversationId, muted),
  );

export const acceptRequest = (conversationId: string) =>
  changeAtServer(
    conversationId,
    () => ({ isRequest: false }),
    () => chatApi.accept(conversationId),
  );

interface RemovalSnapshot {
  conversation: ChatConversation | undefined;
  messages: ChatMessage[] | undefined;
  messagePage: MessagePageInfo | undefined;
}

const takeSnapshot = (conversationId: string): RemovalSnapshot => {
  const state = getChatState();
  return {
    conversation: state.conversations[conversationId],
    messages: state.messagesByConversation[conversationId],
    messagePage: state.messagePagesByConversation[conversationId],
  };
};

const restoreConversationSnapshot = (
  conversationId: string,
  { conversation, messages, messagePage }: RemovalSnapshot,
) =>
  changeChat((state) => {
    if (!conversation) return state;
    const next = {
      ...state,
      conversations: { ...state.conversations, [conversationId]: conversation },
    };
    const withMessages = messages ? setMessages(next, conversationId, messages) : next;
    return messagePage ? setMessagePageInfo(withMessages, conversationId, messagePage) : withMessages;
  });

/** Takes a conversation out of the store. Late answers don't bring it back. */
export function removeConversationLocal(conversationId: string) {
  const lastActivityAt = getChatState().conversations[conversationId]?.lastActivityAt;
  if (lastActivityAt !== undefined) markRemoved(conversationId, lastActivityAt);
  dropAnswers(conversationId);
  changeChat((state) => {
    const { [conversationId]: _conversation, ...conversations } = state.conversations;
    const { [conversationId]: _messages, ...messagesByConversation } = state.messagesByConversation;
    const { [conversationId]: _page, ...messagePagesByConversation } = state.messagePagesByConversation;
    return { ...state, conversations, messagesByConversation, messagePagesByConversation };
  });
  if (getActiveConversationId() === conversationId) setActiveConversation(null);
  if (getConversationPane()?.conversationId === conversationId) closeConversationPane();
}
onConversationLost(removeConversationLocal);

async function leave(
  conversationId: string,
  send: () => Promise<unknown> = () => chatApi.leave(conversationId),
) {
  const snapshot = takeSnapshot(conversationId);
  const session = takeTicket();
  removeConversationLocal(conversationId);
  try {
    // After a lost answer the server knows the person there no longer.
    await send().catch((failure: unknown) => {
      if (toRecord(failure).status !== 404) throw failure;
    });
    dropUnsentOf(conversationId);
  } catch (failure) {
    if (requestIsCurrent(session) && isStillRemoved({ id: conversationId, lastActivityAt: 0 })) {
      forgetRemoval(conversationId);
      restoreConversationSnapshot(conversationId, snapshot);
    }
    throw failure;
  }
}

/** Both show the conversation again when the server refuses. */
export const leaveGroup = (conversationId: string) => leave(conversationId);
export function declineRequest(conversationId: string) {
  const squadId = getChatState().conversations[conversationId]?.squadId;
  // Whoever stays a member is asked again with the next message.
  return leave(
    conversationId,
    squadId ? () => removeCreatorSquadItem(squadId, 'me', { once: {} }) : undefined,
  );
}

/** Puts a conversation away, or empties the one with the assistant. Rejects when that fails; then it is as before. */
export const deleteConversation = (conversationId: string) =>
  isClaudeConversation(getChatState(), conversationId) ? clear(conversationId) : leave(conversationId);

async function clear(conversationId: string) {
  const snapshot = takeSnapshot(conversationId);
  const session = takeTicket();
  markClearing(conversationId, true);
  clearConversationLocal(conversationId);
  try {
    await chatApi.clear(conversationId);
  } catch (failure) {
    if (requestIsCurrent(session)) restoreConversationSnapshot(conversationId, snapshot);
    throw failure;
  } finally {
    if (requestIsCurrent(session)) markClearing(conversationId, false);
  }
  dropUnsentOf(conversationId);
  void refreshConversations({ force: true });
}

export function clearConversationLocal(conversationId: string) {
  dropAnswers(conversationId);
  claudeReplies.get().clearClaudeReply(conversationId);
  changeConversation(conversationId, {
    unreadCount: 0,
    assistantStatus: undefined,
    assistantDraft: undefined,
    assistantRecovery: false,
  });
  changeChat((state) =>
    setMessagePageInfo(setMessages(state, conversationId, []), conversationId, {
      olderCursor: null,
      newestCursor: null,
      hasOlder: false,
      loadingInitial: false,
      refreshing: false,
      loadedAt: Date.now(),
    }),
  );
}
